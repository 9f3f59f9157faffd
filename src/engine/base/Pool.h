#pragma once
#include <cstddef>

// Memory for the many small things that every frame visits: side by side, each on cache lines of its own.
// The test build takes each from the system, so that the sanitizer sees a use after the end.
namespace Pool {
void* take(size_t size);
void give(void* place, size_t size);
}  // namespace Pool
