#include "engine/base/Pool.h"

#include <cstdint>
#include <memory>
#include <new>
#include <vector>

#ifdef __SANITIZE_ADDRESS__
void* Pool::take(size_t size) { return ::operator new(size); }
void Pool::give(void* place, size_t) { ::operator delete(place); }
#else
namespace {
constexpr size_t step = 16, largest = 512, line = 64, block = 1 << 16;
struct Store {
  std::vector<void*> free[largest / step + 1];
  std::vector<std::unique_ptr<char[]> > blocks;
};
Store& store() {
  static auto* one = new Store;
  return *one;
}
}  // namespace

void* Pool::take(size_t size) {
  if (size > largest) return ::operator new(size);
  auto& free = store().free[(size + step - 1) / step];
  if (free.empty()) {
    const size_t each = (size + step - 1) / step * step;
    store().blocks.push_back(std::make_unique<char[]>(block + line));
    const auto begin = (reinterpret_cast<uintptr_t>(store().blocks.back().get()) + line - 1) / line * line;
    for (size_t at = block / each; at-- > 0;) free.push_back(reinterpret_cast<void*>(begin + at * each));
  }
  void* place = free.back();
  free.pop_back();
  return place;
}
void Pool::give(void* place, size_t size) {
  if (size > largest) return ::operator delete(place);
  store().free[(size + step - 1) / step].push_back(place);
}
#endif
