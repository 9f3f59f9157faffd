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

// A graphics device draws in one go what lies on one texture and is blended alike; in memory nothing is gained by that.
bool drawsInBatches(SDL_Renderer* renderer);

// A place on a page that many small pictures share. A page goes with the last picture on it.
struct Patch {
  std::shared_ptr<SDL_Texture> page;
  SDL_Rect place{};
  explicit operator bool() const { return page != nullptr; }
};

// Filled in rows, each new page is larger than the last. What is large has a texture of its own, in memory everything.
class Pages {
 public:
  Pages(SDL_Renderer* renderer, uint32_t format)
      : renderer_(renderer), format_(format), shares_(drawsInBatches(renderer)) {}
  Patch place(int width, int height);                                     // with pixels that are to be written
  static void write(const Patch& patch, int top, const PixelRows& rows);  // of the pages' format
  Patch add(const SDL_Surface* surface);                                  // none without one

 private:
  std::shared_ptr<SDL_Texture> make(int width, int height) const;
  SDL_Rect placeFor(int width, int height);
  void turn(int width, int height);  // to a page with room for that much

  SDL_Renderer* renderer_;
  uint32_t format_;
  bool shares_;
  std::shared_ptr<SDL_Texture> page_;
  int width_ = 1024, height_ = 64;  // of the page
  int x_ = 0, y_ = 0, row_ = 0;     // where the next one goes, and how high its row is
};

// The letters of one piece of text, white, to be tinted when they are drawn.
struct DrawnPiece {
  Patch letters, outline;
  int width = 0, height = 0, ascent = 0;
  int outlineWidth = 0;  // pixels by which the outline stands out on each side
  bool whole = true;     // false: there was no memory for it
};

// A quarter of a circle each; white.
enum class CornerKind { Filled, Soft };

// Those of a panel, in its own colours: an edge over what lies inside.
struct PanelCorners {
  int radius, middle;
  int edgeWidth, inset;        // how far from the rim the inside begins
  int height;                  // of the inside: from its top to its bottom the colour changes
  uint32_t top, bottom, edge;  // 0xRRGGBBAA
  bool operator==(const PanelCorners&) const = default;
};
struct PanelCornersHash {
  size_t operator()(const PanelCorners& key) const;
};

// What one renderer keeps ready to copy.
class Textures {
 public:
  explicit Textures(SDL_Renderer* renderer) : renderer_(renderer) {}
  bool goesOn = false;  // each frame is followed by the next: pictures may come in turn
  static constexpr size_t all = std::numeric_limits<size_t>::max();
  size_t left = all;  // bytes that this frame may still make ready

  const Patch& of(const std::shared_ptr<Picture>& picture);  // empty where there is no room for it
  void makeReady(const std::vector<std::shared_ptr<Picture>>& pictures);
  // Pieces in the layout's order. Valid until the next call.
  const std::vector<DrawnPiece>& of(const TextLayout& layout, float scale, bool outlined);
  // A whole circle. `width` is that of the blur; `middle` is 1 with a row and a column between its quarters, else 0.
  SDL_Texture* corners(CornerKind kind, int radius, int width, int middle);
  SDL_Texture* corners(const PanelCorners& panel);
  const Patch& shades(Color top, Color bottom);  // one above the other, to be stretched

  void forgetUnseen();  // at the end of the next frame
  void endFrame();      // lets go of pictures that nobody shows any more
  void restPictures();  // they needn't keep their pixels beside these textures

 private:
  struct KeptPicture {
    std::weak_ptr<Picture> picture;
    Patch patch;
    int seen = 0;  // in which frame
  };
  void forget(int before, size_t mostBytes, int butOf = -1);
  void forgetFormer();
  bool onceASecond() const { return frames_ % 60 == 0; }  // what there was no memory for is tried again
  template <class Cache, class Key>
  auto* kept(Cache& cache, const Key& key) const {
    auto* const known = cache.find(key);
    return known && (*known || !onceASecond()) ? known : nullptr;
  }
  Patch copyOf(Picture& picture);
  std::vector<DrawnPiece> draw(const TextLayout& layout, float scale, bool outlined);

  SDL_Renderer* renderer_;
  Pages picturePages_{renderer_, SDL_PIXELFORMAT_RGBA32}, textPages_{renderer_, SDL_PIXELFORMAT_ARGB8888};
  std::unordered_map<uint64_t, KeptPicture> pictures_;
  RecentCache<uint64_t, std::vector<DrawnPiece>> texts_{48u << 20};
  RecentCache<uint64_t, Texture> corners_{16u << 20};
  RecentCache<PanelCorners, Texture, PanelCornersHash> panels_{8u << 20};
  RecentCache<uint64_t, Patch> shades_{100};
  int tidied_ = -1, world_ = -1;    // in which frame; in which one the world showed last
  int frames_ = 0, settled_ = 900;  // until then a new scene is still being drawn
  bool forgetting_ = false;
};
