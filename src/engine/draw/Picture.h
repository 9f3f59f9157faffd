#pragma once
#include <cstdint>
#include <memory>

#include "engine/draw/Painter.h"

struct SDL_Surface;

// Pixels in memory, four bytes each: red, green, blue, alpha.
struct Picture {
  explicit Picture(SDL_Surface* surface);  // takes it over
  ~Picture();
  Picture(const Picture&) = delete;
  Picture& operator=(const Picture&) = delete;

  SDL_Surface* const surface;
  const uint64_t number;  // never given twice: painters keep their copy under it
};
