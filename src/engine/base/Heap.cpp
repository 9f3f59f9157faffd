#include "engine/base/Heap.h"

#ifdef __GLIBC__
#include <malloc.h>

#include <algorithm>
#include <utility>

static std::pair<size_t, size_t> reused;  // of which size, and how many

void heap::prepare() {
  mallopt(M_MMAP_THRESHOLD, 1 << 20);  // else it grows, and what the start needed for its packages stays taken
  reused = {};
}
void heap::reuse(size_t bytes, size_t atOnce) {
  if (const std::pair now(bytes, atOnce); std::exchange(reused, now) == now) return;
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
