#include "engine/draw/Textures.h"

#include <SDL_ttf.h>

namespace {
struct SurfaceCloser {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, SurfaceCloser>;

uint8_t* pixelAt(SDL_Surface* surface, int x, int y) {
  return static_cast<uint8_t*>(surface->pixels) + y * surface->pitch + x * 4;
}

// Stretching mixes neighbours: a clear pixel takes the colour next to it, so that no dark rim shows.
Surface withoutDarkRims(SDL_Surface* source) {
  Surface copy(SDL_DuplicateSurface(source));
  if (!copy) return copy;
  for (int y = 0; y < source->h; ++y)
    for (int x = 0; x < source->w; ++x) {
      if (pixelAt(source, x, y)[3] != 0) continue;
      int sum[3] = {}, count = 0;
      for (int ny = std::max(0, y - 1); ny <= std::min(source->h - 1, y + 1); ++ny)
        for (int nx = std::max(0, x - 1); nx <= std::min(source->w - 1, x + 1); ++nx) {
          const uint8_t* near = pixelAt(source, nx, ny);
          if (near[3] == 0) continue;
          for (int part = 0; part < 3; ++part) sum[part] += near[part];
          ++count;
        }
      for (int part = 0; part < 3 && count > 0; ++part) pixelAt(copy.get(), x, y)[part] = uint8_t(sum[part] / count);
    }
  return copy;
}

// How much of a pixel lies inside, seen from the circle's middle.
float coverage(CornerKind kind, float distance, float radius, float width) {
  switch (kind) {
    case CornerKind::Filled: return clamp01(radius - distance + 0.5f);
    case CornerKind::Ring: return clamp01(radius - distance + 0.5f) * clamp01(distance - (radius - width) + 0.5f);
    case CornerKind::Soft: {
      const float t = clamp01((radius - distance) / std::max(1.0f, width));
      return t * t * (3 - 2 * t);
    }
  }
  return 0;
}
}  // namespace

Texture Textures::fromSurface(SDL_Surface* surface) const {
  Texture texture(surface ? SDL_CreateTextureFromSurface(renderer_, surface) : nullptr);
  if (!texture) return texture;
  SDL_SetTextureBlendMode(texture.get(), SDL_BLENDMODE_BLEND);
  SDL_SetTextureScaleMode(texture.get(), SDL_ScaleModeLinear);
  return texture;
}

SDL_Texture* Textures::of(const std::shared_ptr<Picture>& picture) {
  auto [it, isNew] = pictures_.try_emplace(picture->number);
  if (isNew) it->second = {picture, fromSurface(withoutDarkRims(picture->surface).get())};
  return it->second.texture.get();
}

void Textures::endFrame() {
  if (++frames_ % 60) return;
  std::erase_if(pictures_, [](const auto& kept) { return kept.second.picture.expired(); });
}

const std::vector<DrawnPiece>& Textures::of(const TextLayout& layout, float scale, bool outlined) {
  const uint64_t key =
      layout.number << 17 | uint64_t(std::lround(std::min(scale, 60.0f) * 1000)) << 1 | uint64_t(outlined);
  if (auto* known = texts_.find(key)) return *known;
  auto pieces = draw(layout, scale, outlined);
  size_t bytes = 256;
  for (const DrawnPiece& piece : pieces) bytes += size_t(piece.width * piece.height) * (piece.outline ? 8 : 4);
  return texts_.add(key, std::move(pieces), bytes);
}

std::vector<DrawnPiece> Textures::draw(const TextLayout& layout, float scale, bool outlined) const {
  std::vector<DrawnPiece> pieces;
  pieces.reserve(layout.pieces.size());
  for (const TextPiece& piece : layout.pieces) {
    DrawnPiece& drawn = pieces.emplace_back();
    const float pixels = piece.size * scale;
    TTF_Font* font = pixels >= 1 ? Fonts::font(piece.look, pixels) : nullptr;
    if (!font || piece.text.find_first_not_of(' ') == std::string::npos) continue;
    const SDL_Color white{255, 255, 255, 255};
    Surface letters(TTF_RenderUTF8_Blended(font, piece.text.c_str(), white));
    if (!letters) continue;
    drawn.width = letters->w;
    drawn.height = letters->h;
    drawn.ascent = TTF_FontAscent(font);
    drawn.letters = fromSurface(letters.get());
    if (!outlined) continue;
    drawn.outlineWidth = std::max(1, int(std::lround(pixels * 0.06f)));
    if (TTF_Font* wide = Fonts::font(piece.look, pixels, drawn.outlineWidth))
      drawn.outline = fromSurface(Surface(TTF_RenderUTF8_Blended(wide, piece.text.c_str(), white)).get());
  }
  return pieces;
}

SDL_Texture* Textures::corners(CornerKind kind, int radius, int width) {
  const uint64_t key = uint64_t(kind) << 40 | uint64_t(radius) << 20 | uint64_t(width);
  if (Texture* known = corners_.find(key)) return known->get();
  const int side = 2 * radius + 1;
  Surface surface(SDL_CreateRGBSurfaceWithFormat(0, side, side, 32, SDL_PIXELFORMAT_RGBA32));
  if (!surface) return nullptr;
  // Measured from the corner's own circle: the middle row and column lie on both sides' edge.
  auto fromMiddle = [&](int at) { return at == radius ? 0.0f : float(std::abs(at - radius)) - 0.5f; };
  for (int y = 0; y < side; ++y)
    for (int x = 0; x < side; ++x) {
      uint8_t* pixel = pixelAt(surface.get(), x, y);
      pixel[0] = pixel[1] = pixel[2] = 255;
      const float distance = std::hypot(fromMiddle(x), fromMiddle(y));
      pixel[3] = uint8_t(std::lround(255 * coverage(kind, distance, float(radius), float(width))));
    }
  return corners_.add(key, fromSurface(surface.get()), size_t(side * side * 4)).get();
}
