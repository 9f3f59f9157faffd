#include "engine/base/Heap.h"

#ifdef __GLIBC__
#include <malloc.h>

void heap::prepare() {
  mallopt(M_MMAP_THRESHOLD, 1 << 20);  // else it grows, and what the start needed for its packages stays taken
}
void heap::trim() { malloc_trim(0); }
#else
void heap::prepare() {}
void heap::trim() {}
#endif
