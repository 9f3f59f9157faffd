#pragma once
#include <SDL.h>

#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/draw/Picture.h"
#include "engine/draw/RecentCache.h"
#include "engine/draw/TextLayout.h"

struct TextureCloser {
  void operator()(SDL_Texture* texture) const { SDL_DestroyTexture(texture); }
};
using Texture = std::unique_ptr<SDL_Texture, TextureCloser>;

// The letters of one piece of text, white, to be tinted when they are drawn.
struct DrawnPiece {
  Texture letters, outline;
  int width = 0, height = 0, ascent = 0;
  int outlineWidth = 0;  // pixels by which the outline stands out on each side
};

// A quarter of a circle each, for the corners of panels; white.
enum class CornerKind { Filled, Ring, Soft };

// What one renderer keeps ready to copy.
class Textures {
 public:
  explicit Textures(SDL_Renderer* renderer) : renderer_(renderer) {}

  SDL_Texture* of(const std::shared_ptr<Picture>& picture);
  // Pieces in the layout's order. Valid until the next call.
  const std::vector<DrawnPiece>& of(const TextLayout& layout, float scale, bool outlined);
  // A whole circle with one row and column more in its middle, for the sides. `width` is that of the ring or of the
  // blur.
  SDL_Texture* corners(CornerKind kind, int radius, int width);

  void endFrame();  // lets go of pictures that nobody shows any more

 private:
  struct KeptPicture {
    std::weak_ptr<Picture> picture;
    Texture texture;
  };
  Texture fromSurface(SDL_Surface* surface) const;
  std::vector<DrawnPiece> draw(const TextLayout& layout, float scale, bool outlined) const;

  SDL_Renderer* renderer_;
  std::unordered_map<uint64_t, KeptPicture> pictures_;
  RecentCache<uint64_t, std::vector<DrawnPiece>> texts_{48u << 20};
  RecentCache<uint64_t, Texture> corners_{16u << 20};
  int frames_ = 0;
};
