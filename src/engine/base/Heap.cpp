#include "engine/base/Heap.h"

#ifdef __GLIBC__
#include <malloc.h>

#include <algorithm>
#include <utility>

void heap::prepare() {
  mallopt(M_MMAP_THRESHOLD, 1 << 20);  // else it grows, and what the start needed for its packages stays taken
}
void heap::reuse(size_t bytes, size_t atOnce) {
  static std::pair<size_t, size_t> last;
  if (const std::pair now(bytes, atOnce); std::exchange(last, now) == now) return;
  constexpr size_t least = 1 << 20, most = 32 << 20, beside = 2 << 20;
  const size_t largest = std::clamp(bytes + bytes / 8, least, most);
  mallopt(M_MMAP_THRESHOLD, int(largest));
  mallopt(M_TRIM_THRESHOLD, int(largest * atOnce + beside));
}
void heap::trim() { malloc_trim(0); }
#else
void heap::prepare() {}
void heap::reuse(size_t, size_t) {}
void heap::trim() {}
#endif
