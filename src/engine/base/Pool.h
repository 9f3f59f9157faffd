#pragma once
#include <cstddef>

// Memory for the many small things that every frame visits: side by side, so that they fill the fewest cache lines.
// The test build takes each from the system, so that the sanitizer sees a use after the end.
namespace Pool {
void* take(size_t size);
void give(void* place, size_t size);

template <class T>
struct Allocator {
  using value_type = T;
  Allocator() = default;
  template <class Other>
  Allocator(const Allocator<Other>&) {}
  T* allocate(size_t count) { return static_cast<T*>(take(count * sizeof(T))); }
  void deallocate(T* place, size_t count) { give(place, count * sizeof(T)); }
  bool operator==(const Allocator&) const { return true; }
};
}  // namespace Pool
