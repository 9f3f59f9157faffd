#include "engine/draw/Textures.h"

#include "engine/base/Heap.h"
#include "engine/services/Background.h"

namespace {
constexpr int largestPage = 2048, ownTextureFrom = 512 * 256;  // pixels

bool isLarge(int width, int height) {
  return width * height >= ownTextureFrom || std::max(width, height) > largestPage / 2;
}

struct SurfaceCloser {
  void operator()(SDL_Surface* surface) const { SDL_FreeSurface(surface); }
};
using Surface = std::unique_ptr<SDL_Surface, SurfaceCloser>;

Texture newTexture(SDL_Renderer* renderer, uint32_t format, int width, int height) {
  const int access = drawsInBatches(renderer) ? SDL_TEXTUREACCESS_STATIC : SDL_TEXTUREACCESS_STREAMING;
  Texture texture(SDL_CreateTexture(renderer, format, access, width, height));
  if (!texture) return texture;
  SDL_SetTextureBlendMode(texture.get(), SDL_BLENDMODE_BLEND);
  SDL_SetTextureScaleMode(texture.get(), SDL_ScaleModeLinear);
  return texture;
}

float softness(float within, float width) {  // how dark a shadow is so many pixels from its rim
  const float t = clamp01(within / std::max(1.0f, width));
  return t * t * (3 - 2 * t);
}

// How much of a pixel lies inside, seen from the circle's middle.
float coverage(CornerKind kind, float distance, float radius, float width) {
  switch (kind) {
    case CornerKind::Filled: return clamp01(radius - distance + 0.5f);
    case CornerKind::Soft: return softness(radius - distance, width);
  }
  return 0;
}
}  // namespace

bool drawsInBatches(SDL_Renderer* renderer) {
  SDL_RendererInfo info;
  return SDL_GetRendererInfo(renderer, &info) == 0 && !(info.flags & SDL_RENDERER_SOFTWARE);
}

std::shared_ptr<SDL_Texture> Pages::make(int width, int height) const {
  return newTexture(renderer_, format_, width, height);
}

void Pages::turn(int width, int height) {
  do {
    if (height_ < width_)
      height_ *= 2;
    else if (width_ < largestPage)
      width_ *= 2;
  } while (width > width_ || height > height_);
  page_ = make(width_, height_);
  if (!page_) width_ = 1024, height_ = 64;  // there may be memory for a small one
  x_ = y_ = row_ = 0;
}

SDL_Rect Pages::placeFor(int width, int height) {
  if (x_ + width > width_) x_ = 0, y_ += row_, row_ = 0;
  if (!page_ || width > width_ || y_ + height > height_) turn(width, height);
  const SDL_Rect place{x_, y_, width, height};
  x_ += width;
  row_ = std::max(row_, height);
  return place;
}

Patch Pages::place(int width, int height) {
  if (!shares_ || isLarge(width, height)) return {make(width, height), {0, 0, width, height}};
  const SDL_Rect place = placeFor(width + 2, height + 2);
  return {page_, {place.x + 1, place.y + 1, width, height}};
}

void Pages::write(const Patch& patch, int top, const PixelRows& rows) {
  SDL_Rect place{patch.place.x, patch.place.y + top, rows.width, rows.height};
  if (place.x == 0) return void(SDL_UpdateTexture(patch.page.get(), &place, rows.first, rows.pitch));  // alone on it
  // Stretching mixes neighbours: its own edge stands once more around it.
  const int above = top == 0, below = top + rows.height == patch.place.h;
  static std::vector<uint32_t> framed;
  framed.clear();
  for (int y = -above; y < rows.height + below; ++y) {
    const auto* row = reinterpret_cast<uint32_t*>(rows.first + std::clamp(y, 0, rows.height - 1) * rows.pitch);
    framed.push_back(row[0]);
    framed.insert(framed.end(), row, row + rows.width);
    framed.push_back(row[rows.width - 1]);
  }
  place = {place.x - 1, place.y - above, rows.width + 2, rows.height + above + below};
  SDL_UpdateTexture(patch.page.get(), &place, framed.data(), place.w * 4);
}

Patch Pages::add(const SDL_Surface* surface) {
  if (!surface) return {};
  const Patch patch = place(surface->w, surface->h);
  if (patch) write(patch, 0, {static_cast<uint8_t*>(surface->pixels), surface->w, surface->h, surface->pitch});
  return patch;
}

const Patch& Textures::of(const std::shared_ptr<Picture>& picture) {
  static const Patch later;
  auto known = pictures_.find(picture->number);
  if (known == pictures_.end()) {
    constexpr size_t quicker = 3;  // copying than unpacking
    const bool rests = picture->resting();
    const size_t bytes = size_t(picture->width) * size_t(picture->height) * 4;
    if (goesOn && (left == 0 || (rests && bytes > left))) return Picture::wake(picture), later;
    if (isLarge(picture->width, picture->height)) forgetFormer();
    known = pictures_.emplace(picture->number, KeptPicture{picture}).first;
    guarded("making a picture ready", [&] { known->second.patch = copyOf(*picture); });
    left -= std::min(left, rests ? bytes : bytes / quicker);
  }
  known->second.seen = frames_;
  return known->second.patch;
}

void Textures::makeReady(const std::vector<std::shared_ptr<Picture>>& pictures) {
  world_ = frames_;
  const size_t before = std::exchange(left, 1);
  for (const auto& picture : pictures) of(picture);
  left = before;
}

Patch Textures::copyOf(Picture& picture) {
  picture.mendRims();
  const Patch patch = picturePages_.place(picture.width, picture.height);
  if (patch) picture.eachRows([&](int top, const PixelRows& rows) { Pages::write(patch, top, rows); });
  return patch;
}

void Textures::restPictures() {
  std::vector<std::shared_ptr<Picture>> all;
  for (const auto& [number, kept] : pictures_)
    if (auto picture = kept.picture.lock(); picture && kept.patch) all.push_back(std::move(picture));
  Picture::rest(all);
}

// A film brings a large new one every moment.
void Textures::forgetFormer() {
  if (std::exchange(tidied_, frames_) == frames_) return;
  std::erase_if(pictures_, [](const auto& kept) { return kept.second.picture.expired(); });
}

void Textures::forgetUnseen() { forgetting_ = true; }

// Of those last seen before that frame. Small ones may share their page, and the pixels of some aren't packed yet.
void Textures::forget(int before, size_t mostBytes, int butOf) {
  std::erase_if(pictures_, [&](const auto& one) {
    const KeptPicture& copy = one.second;
    const auto picture = copy.picture.lock();
    return picture && copy.seen < before && copy.seen != butOf && picture->resting() &&
           copy.patch.page.use_count() == 1 && size_t(picture->width) * size_t(picture->height) * 4 <= mostBytes;
  });
}

void Textures::endFrame() {
  if (std::exchange(forgetting_, false)) {
    forget(frames_, all);  // the new scene takes their memory, and what is left goes back a little later
    texts_.age();
    settled_ = frames_ + 900;
  }
  ++frames_;
  if (!onceASecond()) return;
  // What a new scene was drawn with goes back while the player looks around; no frame waits for that later.
  if (frames_ % 300 == 0 && frames_ < settled_) {
    texts_.age();
    Background::run(heap::trim);
  }
  std::erase_if(pictures_, [](const auto& kept) { return kept.second.picture.expired() || !kept.second.patch; });
  constexpr int longAgo = 120;              // frames
  constexpr size_t backAtOnce = 2'500'000;  // bytes: no frame is late for one
  forget(frames_ - longAgo, backAtOnce, world_);
}

const std::vector<DrawnPiece>& Textures::of(const TextLayout& layout, float scale, bool outlined) {
  const uint64_t key =
      layout.number << 17 | uint64_t(std::lround(std::min(scale, 60.0f) * 1000)) << 1 | uint64_t(outlined);
  const auto* const known = texts_.find(key);
  if (known && (!onceASecond() || std::ranges::all_of(*known, &DrawnPiece::whole))) return *known;
  auto pieces = draw(layout, scale, outlined);
  size_t bytes = 256;
  for (const DrawnPiece& piece : pieces) bytes += size_t(piece.width * piece.height) * (piece.outline ? 8 : 4);
  return texts_.add(key, std::move(pieces), bytes);
}

std::vector<DrawnPiece> Textures::draw(const TextLayout& layout, float scale, bool outlined) {
  std::vector<DrawnPiece> pieces;
  pieces.reserve(layout.pieces.size());
  for (const TextPiece& piece : layout.pieces) {
    DrawnPiece& drawn = pieces.emplace_back();
    const float pixels = piece.size * scale;
    if (pixels < 1 || piece.text.find_first_not_of(' ') == std::string::npos) continue;
    drawn.whole = false;
    const Surface letters(Fonts::draw(piece.text, piece.look, pixels, &drawn.ascent));
    if (!letters) continue;
    drawn.width = letters->w;
    drawn.height = letters->h;
    drawn.letters = textPages_.add(letters.get());
    if (outlined) {
      drawn.outlineWidth = std::max(1, int(std::lround(pixels * 0.06f)));
      drawn.outline = textPages_.add(Surface(Fonts::outlineOf(*letters, drawn.outlineWidth, colors::white)).get());
    }
    drawn.whole = drawn.letters && (drawn.outline || !outlined);
  }
  return pieces;
}

SDL_Texture* Textures::corners(CornerKind kind, int radius, int width, int middle) {
  const uint64_t key = uint64_t(kind) << 41 | uint64_t(middle) << 40 | uint64_t(radius) << 20 | uint64_t(width);
  if (const Texture* known = kept(corners_, key)) return known->get();
  const int half = radius + middle, side = radius + half;
  Texture circle = newTexture(renderer_, SDL_PIXELFORMAT_ARGB8888, side, side);
  if (!circle) return corners_.add(key, nullptr).get();
  // Measured from the corner's own circle: the middle row and column lie on both sides' edge.
  auto fromMiddle = [&](int at) { return at == radius ? 0.0f : float(std::abs(at - radius)) - 0.5f; };
  const auto alphaAt = [&](float distance) {
    return uint8_t(std::lround(255 * coverage(kind, distance, float(radius), float(width))));
  };
  const float rim = float(std::max(0, radius - width - 1)), beyond = float(radius + 1);  // only between them it changes
  std::vector<uint32_t> pixels(size_t(side * side), 0xFFFFFF);
  for (int y = 0; y < half; ++y) {  // its quarters are alike
    const float down = fromMiddle(y);
    // From which column on it may be inside a circle of that size.
    const auto reaches = [&](float size) {
      const float square = size * size - down * down;
      return square < 0 ? half : std::clamp(int(float(radius) - std::sqrt(square)), 0, half);
    };
    const int whole = std::min(reaches(rim) + 1, half);
    uint32_t* const row = &pixels[size_t(y * side)];
    for (int x = std::max(reaches(beyond) - 1, 0); x < whole; ++x)
      row[x] |= uint32_t(alphaAt(std::hypot(fromMiddle(x), down))) << 24;
    std::fill(row + whole, row + half, uint32_t(alphaAt(0)) << 24 | 0xFFFFFF);
    std::reverse_copy(row, row + radius, row + half);
    std::copy_n(row, side, &pixels[size_t((side - 1 - y) * side)]);
  }
  SDL_UpdateTexture(circle.get(), nullptr, pixels.data(), side * 4);
  return corners_.add(key, std::move(circle), size_t(side * side * 4)).get();
}

size_t PanelCornersHash::operator()(const PanelCorners& key) const {
  uint64_t hash = uint64_t(key.radius) << 42 | uint64_t(key.height) << 22 | uint64_t(key.edgeWidth) << 12 |
                  uint64_t(key.inset) << 2 | uint64_t(key.middle);
  for (const uint32_t color : {key.top, key.bottom, key.edge}) hash = (hash ^ color) * 0x9e3779b97f4a7c15u;
  return hash ^ hash >> 32;
}

SDL_Texture* Textures::corners(const PanelCorners& panel) {
  if (const Texture* known = kept(panels_, panel)) return known->get();
  const int side = 2 * panel.radius + panel.middle;
  Texture circle = newTexture(renderer_, SDL_PIXELFORMAT_RGBA32, side, side);
  if (!circle) return panels_.add(panel, nullptr).get();
  const auto color = [](uint32_t rgba) {
    const auto part = [rgba](int shift) { return float(rgba >> shift & 0xFF) / 255; };
    return Color{part(24), part(16), part(8), part(0)};
  };
  const Color top = color(panel.top), bottom = color(panel.bottom), edge = color(panel.edge);
  const float radius = float(panel.radius), width = float(panel.edgeWidth), inner = radius - float(panel.inset);
  const float plain =
      std::max(0.0f, std::min(inner, radius - width) - 0.5f);  // so near the middle only the inside shows
  const int half = side / 2 + 1;
  std::vector<uint32_t> pixels(size_t(side * side));
  for (int y = 0; y < side; ++y) {
    const bool lower = y >= panel.radius + panel.middle;
    const float row = float(lower ? side - 1 - y : y) + 0.5f, part = (row - float(panel.inset)) / float(panel.height);
    const Color inside = lerp(top, bottom, clamp01(lower ? 1 - part : part));
    const float down = std::max(0.0f, radius - row);
    const int rim = down < plain ? std::min(int(radius - std::sqrt(plain * plain - down * down)) + 1, half) : half;
    uint32_t* const pixel = &pixels[size_t(y * side)];
    for (int x = 0; x < rim; ++x) {
      const float distance = std::hypot(std::max(0.0f, radius - float(x) - 0.5f), down);
      const float over = clamp01(radius - distance + 0.5f) * clamp01(distance - (radius - width) + 0.5f) * edge.a;
      const float under = clamp01(inner - distance + 0.5f) * inside.a * (1 - over), all = over + under;
      pixel[x] = SDL_SwapBE32(lerp(edge, inside, all > 0 ? under / all : 0).withAlpha(all).rgba());
    }
    std::fill(pixel + rim, pixel + half, SDL_SwapBE32(inside.rgba()));
    std::reverse_copy(pixel, pixel + side / 2, pixel + side - side / 2);
  }
  SDL_UpdateTexture(circle.get(), nullptr, pixels.data(), side * 4);
  return panels_.add(panel, std::move(circle), size_t(side * side * 4 + 2000)).get();
}

const Patch& Textures::shades(Color top, Color bottom) {
  const uint64_t key = uint64_t(top.rgba()) << 32 | bottom.rgba();
  if (const Patch* known = kept(shades_, key)) return *known;
  constexpr int count = 64;
  const Patch strip = picturePages_.place(1, count);
  uint32_t pixels[count];
  for (int i = 0; i < count; ++i) pixels[i] = SDL_SwapBE32(lerp(top, bottom, (float(i) + 0.5f) / float(count)).rgba());
  if (strip) Pages::write(strip, 0, {reinterpret_cast<uint8_t*>(pixels), 1, count, 4});
  return shades_.add(key, strip);
}
