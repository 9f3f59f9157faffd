#include "engine/base/Heap.h"

#ifdef __GLIBC__
#include <malloc.h>

void heap::prepare() {
  mallopt(M_MMAP_THRESHOLD, 1 << 20);  // else it grows, and what the start needed for its packages stays taken
  mallopt(M_TRIM_THRESHOLD, 4 << 20);  // what one frame frees the next one takes
}
void heap::trim() { malloc_trim(0); }
#else
void heap::prepare() {}
void heap::trim() {}
#endif
