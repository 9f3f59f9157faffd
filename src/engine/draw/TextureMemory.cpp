#include "engine/draw/TextureMemory.h"

#include <SDL.h>

#include <algorithm>
#include <cstring>
#include <optional>

#include "engine/services/Background.h"
#ifdef __linux__
#include <sys/mman.h>
#endif

namespace {
constexpr size_t room = size_t(512) << 20;  // of addresses: memory is taken for what is used
constexpr size_t largePage = 2 << 20, smallPage = 4 << 10, part = 64 << 10, unit = 1 << 10;
constexpr size_t head = 64;  // before each block, for its size

size_t roundedUp(size_t size, size_t to) { return (size + to - 1) / to * to; }
size_t roundedDown(size_t size, size_t to) { return size / to * to; }
}  // namespace

LargeBlocks::LargeBlocks() {
#ifdef __linux__
  void* const got =
      mmap(nullptr, room + largePage, PROT_READ | PROT_WRITE, MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE, -1, 0);
  if (got == MAP_FAILED) return;
  first_ = reinterpret_cast<char*>(roundedUp(uintptr_t(got), largePage));
  madvise(first_, room, MADV_HUGEPAGE);
  free_[0] = room;
  used_.resize(room / part);
#endif
}

bool LargeBlocks::holds(const void* block) const { return first_ && block >= first_ && block < first_ + room; }

size_t LargeBlocks::sizeOf(const void* block) {
  size_t size = 0;
  std::memcpy(&size, static_cast<const char*>(block) - head, sizeof size);
  return size;
}

void* LargeBlocks::take(size_t bytes, bool atEnd) {
  if (bytes > room || free_.empty()) return nullptr;
  const size_t size = roundedUp(bytes + head, unit);
  const auto gap =
      atEnd ? std::prev(free_.end()) : std::ranges::find_if(free_, [&](const auto& one) { return one.second >= size; });
  if (gap == free_.end() || gap->second < size) return nullptr;
  auto left = free_.extract(gap);
  const size_t from = atEnd ? left.key() + left.mapped() - size : left.key();
  if (!atEnd) left.key() += size;
  left.mapped() -= size;
  if (left.mapped() > 0) free_.insert(std::move(left));
  use(from, size);
#ifdef MADV_POPULATE_WRITE
  if (!atEnd) {  // in one go: each page by itself takes longer than all else that is done with it
    const size_t first = roundedDown(from, smallPage);
    madvise(first_ + first, roundedUp(from + size, smallPage) - first, MADV_POPULATE_WRITE);
  }
#endif
  std::memcpy(first_ + from, &size, sizeof size);
  return first_ + from + head;
}

void LargeBlocks::free(void* block) {
  const size_t size = sizeOf(block);
  const auto gap = free_.emplace(size_t(static_cast<char*>(block) - head - first_), size).first;
  use(gap->first, size);
  if (const auto next = std::next(gap); next != free_.end() && gap->first + size == next->first)
    gap->second += next->second, free_.erase(next);
  if (gap == free_.begin()) return;
  if (const auto before = std::prev(gap); before->first + before->second == gap->first)
    before->second += gap->second, free_.erase(gap);
}

void LargeBlocks::use(size_t from, size_t size) {
  const size_t end = from + size;
  std::fill(&used_[from / part], &used_[(end - 1) / part] + 1, call_);
  // Of a large page that the system had, all is there as soon as some of it is written.
  constexpr size_t parts = largePage / part;
  std::replace(&used_[from / largePage * parts], &used_[(end - 1) / largePage * parts] + parts, 0, call_);
}

std::vector<std::span<char>> LargeBlocks::next(size_t bytes) {
  std::vector<std::span<char>> found;
  for (const auto& [from, size] : free_) {
    const size_t end = (from + size) / part;
    for (size_t i = roundedUp(from, part) / part; i < end && bytes >= part; ++i) {
      const size_t first = i;
      for (; i < end && used_[i] == 0 && bytes >= part; ++i) used_[i] = call_, bytes -= part;
      if (i > first) found.emplace_back(first_ + first * part, (i - first) * part);
    }
  }
  return found;
}

void LargeBlocks::giveBack() {
#ifdef __linux__
  constexpr int few = 3;
  for (const auto& [from, size] : free_) {
    const size_t end = (from + size) / part;
    for (size_t i = roundedUp(from, part) / part; i < end; ++i) {
      const size_t first = i;
      bool some = false;
      for (; i < end && call_ - used_[i] >= few; ++i) some |= std::exchange(used_[i], 0) != 0;
      if (!some) continue;
      const size_t start = first * part, stop = i * part;
      madvise(first_ + start, stop - start, MADV_DONTNEED);
      // The system would make a large page whole again while some of it is in use.
      const size_t outer = roundedDown(start, largePage), inner = roundedUp(start, largePage);
      madvise(first_ + outer, roundedUp(stop, largePage) - outer, MADV_NOHUGEPAGE);
      if (inner < roundedDown(stop, largePage))
        madvise(first_ + inner, roundedDown(stop, largePage) - inner, MADV_HUGEPAGE);
    }
  }
  ++call_;
#endif
}

namespace {
constexpr size_t large = 32 << 10;

LargeBlocks& blocks() {
  static auto* one = new LargeBlocks;
  return *one;
}
thread_local std::optional<TextureMemory::For> taking;

SDL_malloc_func otherMalloc;
[[maybe_unused]] SDL_calloc_func otherCalloc;
[[maybe_unused]] SDL_realloc_func otherRealloc;
[[maybe_unused]] SDL_free_func otherFree;
}  // namespace

void TextureMemory::prepare() {
#if defined(__linux__) && !defined(__SANITIZE_ADDRESS__)  // which watches the ends of its own blocks alone
  if (otherMalloc) return;
  blocks();
  SDL_GetMemoryFunctions(&otherMalloc, &otherCalloc, &otherRealloc, &otherFree);
  SDL_SetMemoryFunctions(
      [](size_t bytes) {
        void* const block = taking && bytes >= large ? blocks().take(bytes, taking == Copies) : nullptr;
        return block ? block : otherMalloc(bytes);
      },
      otherCalloc, otherRealloc, [](void* block) { blocks().holds(block) ? blocks().free(block) : otherFree(block); });
#endif
}
void TextureMemory::makeRoom() {
#ifdef MADV_POPULATE_WRITE
  constexpr size_t enough = 12 << 20;  // what is left of it goes back within seconds
  if (!otherMalloc) return;
  Background::runSoon([next = blocks().next(enough)] {
    for (const auto& one : next) madvise(one.data(), one.size(), MADV_POPULATE_WRITE);
  });
#endif
}
void TextureMemory::onceASecond() {
  if (otherMalloc) blocks().giveBack();
}
TextureMemory::TextureMemory(For what) { taking = what; }
TextureMemory::~TextureMemory() { taking.reset(); }
