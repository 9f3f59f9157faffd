#pragma once
#include <SDL_stdinc.h>

// While one lives, pictures, letters and sounds get no memory.
class NoMemory {
 public:
  NoMemory() {
    SDL_GetMemoryFunctions(&malloc_, &calloc_, &realloc_, &free_);
    SDL_SetMemoryFunctions(
        [](size_t size) { return isSmall(size) ? malloc_(size) : nullptr; },
        [](size_t count, size_t size) { return isSmall(count * size) ? calloc_(count, size) : nullptr; },
        [](void* old, size_t size) { return isSmall(size) ? realloc_(old, size) : nullptr; }, free_);
  }
  ~NoMemory() { SDL_SetMemoryFunctions(malloc_, calloc_, realloc_, free_); }
  NoMemory(const NoMemory&) = delete;
  NoMemory& operator=(const NoMemory&) = delete;

 private:
  static bool isSmall(size_t size) { return size < 2000; }
  static inline SDL_malloc_func malloc_;
  static inline SDL_calloc_func calloc_;
  static inline SDL_realloc_func realloc_;
  static inline SDL_free_func free_;
};
