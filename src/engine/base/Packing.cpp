#include "engine/base/Packing.h"

#include <zstd.h>

#include <memory>
#include <new>

namespace {
size_t checked(size_t result) {
  if (ZSTD_isError(result)) throw std::bad_alloc();  // nothing else fails with bytes of its own
  return result;
}
}  // namespace

std::string packing::packed(std::string_view bytes, size_t atOnce) {
  constexpr int level = 5;  // a higher one takes twice as long for a few percent
  const std::unique_ptr<ZSTD_CCtx, size_t (*)(ZSTD_CCtx*)> context(ZSTD_createCCtx(), ZSTD_freeCCtx);
  if (!context) throw std::bad_alloc();
  std::string all, one(ZSTD_compressBound(std::min(atOnce, bytes.size())), 0);
  for (; !bytes.empty(); bytes.remove_prefix(std::min(atOnce, bytes.size())))
    all.append(one, 0,
               checked(ZSTD_compressCCtx(context.get(), one.data(), one.size(), bytes.data(),
                                         std::min(atOnce, bytes.size()), level)));
  all.shrink_to_fit();
  return all;
}

size_t packing::sizeOfFirst(std::string_view packed) { return ZSTD_getFrameContentSize(packed.data(), packed.size()); }

std::string_view packing::unpackFirst(std::string_view packed, void* to) {
  // Making one takes as long as unpacking a small picture.
  static thread_local std::unique_ptr<ZSTD_DCtx, size_t (*)(ZSTD_DCtx*)> context(nullptr, ZSTD_freeDCtx);
  if (!context) context.reset(ZSTD_createDCtx());
  if (!context) throw std::bad_alloc();
  const size_t bytes = checked(ZSTD_findFrameCompressedSize(packed.data(), packed.size()));
  checked(ZSTD_decompressDCtx(context.get(), to, sizeOfFirst(packed), packed.data(), bytes));
  return packed.substr(bytes);
}
