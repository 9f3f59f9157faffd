#pragma once
#include <SDL.h>

// Copies part of a texture onto a screen in memory: stretched, turned, tinted and blended in one go. The drawing
// library does each by itself, in fresh memory. Tint and opacity are the texture's own; its pixels have red first, or
// are all white as letters are. False: it can't be done like that.
struct PixelCopy {
  SDL_Surface& screen;
  SDL_Rect clip;
  SDL_Rect part, to;
  double turned = 0;  // degrees, clockwise about the middle
  int flip = SDL_FLIP_NONE;
  bool of(SDL_Texture* texture) const;
};

// The same for a texture over triangles, all in one tint.
struct MeshCopy {
  SDL_Surface& screen;
  SDL_Rect clip;
  const SDL_Vertex* corners;
  const int* triangles;
  int count;  // of their corners
  bool of(SDL_Texture* texture) const;
};
