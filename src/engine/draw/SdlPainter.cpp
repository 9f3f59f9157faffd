#include "engine/draw/SdlPainter.h"

#include "engine/draw/Calm.h"
#include "engine/draw/PixelCopy.h"

namespace {
constexpr float farthest = 1e6f;  // pixels; beyond, whole numbers overflow
constexpr int largestRadius = 512;

// As std::lround, without a call for each corner and colour.
int nearest(float number) { return int(double(number) + std::copysign(0.5, double(number))); }
int pixel(float at) { return nearest(std::clamp(finite(at), -farthest, farthest)); }
Uint8 byte(float part) { return Uint8((part > 0 ? std::min(part, 1.0f) : 0) * 255 + 0.5f); }
SDL_Color sdlColor(Color c) { return {byte(c.r), byte(c.g), byte(c.b), byte(c.a)}; }

SDL_Rect inset(SDL_Rect r, int by) {
  return {r.x + by, r.y + by, std::max(0, r.w - 2 * by), std::max(0, r.h - 2 * by)};
}

// As lerp, which takes care to hit each end: some hundred times a frame.
Color colorAt(int row, int rows, int height, Color top, Color bottom) {
  const float part = (float(row) + float(rows) / 2) / float(std::max(1, height));
  return {top.r + (bottom.r - top.r) * part, top.g + (bottom.g - top.g) * part, top.b + (bottom.b - top.b) * part,
          top.a + (bottom.a - top.a) * part};
}
// In how many steps a colour runs through so many rows, each of `levels` out of 255. Up to 4 aren't seen.
int bandsOf(int rows, Color top, Color bottom, float levels) {
  const float most = std::max(
      {std::abs(top.r - bottom.r), std::abs(top.g - bottom.g), std::abs(top.b - bottom.b), std::abs(top.a - bottom.a)});
  return std::clamp(int(std::ceil(most * 255 / levels)), 1, std::max(1, rows));
}
// Between round corners. Where that is a single column, it comes with them.
int widthBetween(const SDL_Rect& area, int radius) {
  const int wide = area.w - 2 * radius;
  return wide == 1 ? 0 : wide;
}
int middleOf(const SDL_Rect& area, int radius) { return area.w - 2 * radius - widthBetween(area, radius); }
void tint(SDL_Texture* texture, Color color) {
  const SDL_Color c = sdlColor(color);
  SDL_SetTextureColorMod(texture, c.r, c.g, c.b);
  SDL_SetTextureAlphaMod(texture, c.a);
}

// What of a convex shape lies in the area.
std::vector<Vec2> cutTo(const SDL_Rect& area, std::vector<Vec2> corners) {
  const Vec2 low{float(area.x), float(area.y)}, high{float(area.x + area.w), float(area.y + area.h)};
  const std::function<float(Vec2)> inside[] = {
      [&](Vec2 p) { return p.x - low.x; }, [&](Vec2 p) { return high.x - p.x; }, [&](Vec2 p) { return p.y - low.y; },
      [&](Vec2 p) { return high.y - p.y; }};
  for (const auto& distance : inside) {
    std::vector<Vec2> kept;
    for (size_t i = 0; i < corners.size(); ++i) {
      const Vec2 a = corners[i], b = corners[(i + 1) % corners.size()];
      const float da = distance(a), db = distance(b);
      if (da >= 0) kept.push_back(a);
      if ((da >= 0) != (db >= 0)) kept.push_back(a + (b - a) * (da / (da - db)));
    }
    corners = std::move(kept);
  }
  return corners;
}

std::vector<Vec2> rimOf(int corners) {  // about a middle, one away from it
  std::vector<Vec2> rim;
  for (int i = 0; i < corners; ++i) {
    const float angle = 360 * degreesToRadians * float(i) / float(corners);
    rim.push_back({std::cos(angle), std::sin(angle)});
  }
  return rim;
}

// Windows are dark, and pure reds and blues and dark greens sink into them: letters without an outline are raised until
// they can be read, dark grey ones where a text marks them so: those stand back, but aren't gone.
Color readable(Color color, bool marked) {
  constexpr float least = 0.33f, leastGrey = 0.54f;  // of white's light; of white
  const auto light = [&] {
    return 0.2126f * std::pow(color.r, 2.2f) + 0.7152f * std::pow(color.g, 2.2f) + 0.0722f * std::pow(color.b, 2.2f);
  };
  const float most = std::max({color.r, color.g, color.b}), range = most - std::min({color.r, color.g, color.b});
  if (marked && range < 0.05f)
    return {std::max(color.r, leastGrey), std::max(color.g, leastGrey), std::max(color.b, leastGrey), color.a};
  const bool darkGreen = color.g == most && range >= 0.2f && light() < 0.2f;
  if (!darkGreen && (range < 0.5f || light() >= least)) return color;
  color = {color.r / most, color.g / most, color.b / most, color.a};
  while (light() < least)  // red comes last: blue would turn violet
    color = {std::lerp(color.r, 1.0f, 0.03f), std::lerp(color.g, 1.0f, 0.05f), std::lerp(color.b, 1.0f, 0.05f),
             color.a};
  return color;
}
}  // namespace

SDL_Rect SdlPainter::pixels(Rect area) const {
  const Vec2 first = pixels(Vec2{area.x, area.y}), last = pixels(Vec2{area.x + area.width, area.y + area.height});
  const int x = pixel(first.x), y = pixel(first.y);
  return {x, y, std::max(pixel(last.x) - x, int(area.width > 0)), std::max(pixel(last.y) - y, int(area.height > 0))};
}

void SdlPainter::useRenderer(SDL_Renderer* renderer, bool goesOn) {
  renderer_ = renderer;
  batches_ = drawsInBatches(renderer);
  textures_ = std::make_unique<Textures>(renderer);
  textures_->goesOn = goesOn;
}
void SdlPainter::closeRenderer() {
  copies_.clear();
  changed_.reset();
  textures_.reset();
  if (renderer_) SDL_DestroyRenderer(renderer_);
  renderer_ = nullptr;
}

void SdlPainter::clear(Color background) {
  textures_->left = Textures::all;
  clips_.clear();
  useClip();
  const SDL_Color color = sdlColor(background);
  SDL_SetRenderDrawColor(renderer_, color.r, color.g, color.b, 255);
  SDL_RenderClear(renderer_);
}

void SdlPainter::pushClip(Rect area) {
  SDL_Rect clip = pixels(area), outer = clips_.empty() ? whole() : clips_.back();
  if (!SDL_IntersectRect(&clip, &outer, &clip)) clip = {outer.x, outer.y, 0, 0};
  clips_.push_back(clip);
  useClip();
}
void SdlPainter::popClip() {
  if (!clips_.empty()) clips_.pop_back();
  useClip();
}
void SdlPainter::useClip() {
  visible_ = clips_.empty() ? whole() : clips_.back();
  SDL_RenderSetClipRect(renderer_, clips_.empty() ? nullptr : &clips_.back());
}

void SdlPainter::fill(const SDL_Rect* areas, int count, Color color) {
  const SDL_Color c = sdlColor(color);
  areas_.clear();
  for (int i = 0; i < count; ++i)  // SDL draws an empty one a pixel wide
    if (areas[i].w > 0 && areas[i].h > 0) areas_.push_back(areas[i]);
  if (c.a == 0 || areas_.empty()) return;
  SDL_SetRenderDrawColor(renderer_, c.r, c.g, c.b, c.a);
  SDL_SetRenderDrawBlendMode(renderer_, c.a == 255 && !batches_ ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
  SDL_RenderFillRects(renderer_, areas_.data(), int(areas_.size()));
}

void SdlPainter::gradient(const SDL_Rect& area, Color top, Color bottom) {
  if (!isVisible(area)) return;
  // Each shade is a fill. Where it changes with every row, a few of them share one.
  constexpr int shared = 4;
  const int shades =
      std::clamp((area.h + shared - 1) / shared, bandsOf(area.h, top, bottom, 4), bandsOf(area.h, top, bottom, 1));
  constexpr int many = 16;  // what has to be blended anyway is rather stretched in one go
  if (shades > many && std::max(top.a, bottom.a) < 1)
    if (const Patch& strip = textures_->shades(top, bottom)) {
      tint(strip.page.get(), colors::white);
      return copy(strip.page.get(), strip.place, area);
    }
  for (int i = 0; i < shades; ++i) {
    const int first = area.h * i / shades, high = area.h * (i + 1) / shades - first;
    const SDL_Rect rows{area.x, area.y + first, area.w, high};
    if (isVisible(rows)) fill(rows, colorAt(first, high, area.h, top, bottom));
  }
}

bool SdlPainter::copyHere(SDL_Texture* texture, const SDL_Rect& from, const SDL_Rect& to, float turned, int flip) {
  SDL_Surface* const pixels = screen();
  if (!pixels) return false;
  SDL_RenderFlush(renderer_);
  return PixelCopy{*pixels, visible_, from, to, -double(turned), flip}.of(texture);
}

void SdlPainter::copy(SDL_Texture* texture, SDL_Rect from, SDL_Rect to) {
  if (!copyHere(texture, from, to)) SDL_RenderCopy(renderer_, texture, &from, &to);
}

// Copies the four quarters of a circle into the area's corners.
void SdlPainter::roundCorners(SDL_Texture* circle, int radius, const SDL_Rect& area) {
  if (!circle) return;
  const int between = widthBetween(area, radius), wide = between > 0 ? radius : area.w;
  const int lower = area.w - radius - between;  // the circle's first row beneath its middle
  for (const auto& [from, to] : {std::pair{0, area.y}, std::pair{lower, area.y + area.h - radius}}) {
    copy(circle, {0, from, wide, radius}, {area.x, to, wide, radius});
    if (between > 0) copy(circle, {radius, from, radius, radius}, {area.x + area.w - radius, to, radius, radius});
  }
}
SDL_Texture* SdlPainter::roundCorners(CornerKind kind, int radius, int width, const SDL_Rect& area, Color color) {
  SDL_Texture* const circle = textures_->corners(kind, radius, width, middleOf(area, radius));
  if (circle) tint(circle, color);
  roundCorners(circle, radius, area);
  return circle;
}

void SdlPainter::panel(Rect place, float radius, Color top, Color bottom, Color edge, float thickness) {
  const SDL_Rect area = pixels(place);
  if (!isVisible(area)) return;
  const int round = std::min({pixel(std::max(0.0f, radius) * scale_), area.w / 2, area.h / 2, largestRadius});
  int ring = thickness > 0 && edge.a > 0 ? std::max(1, pixel(thickness * scale_)) : 0;
  ring = std::min({ring, area.w / 2, area.h / 2});

  // Under an opaque edge the inside reaches half way, so that nothing shines through between them.
  const int by = edge.a >= 1 ? ring / 2 : ring;
  const SDL_Rect inside = inset(area, by);
  const int corner = round > 0 ? std::max(round, ring) : 0, between = corner > 0 ? widthBetween(area, corner) : area.w;
  if (corner > 0) {
    // One that fades keeps its corners: they are as opaque as it ever is.
    const float opaque = std::max({top.a, bottom.a, ring > 0 ? edge.a : 0});
    if (!(opaque > 0)) return;
    const auto part = [&](Color color) { return color.withAlpha(color.a / opaque).rgba(); };
    SDL_Texture* const corners = textures_->corners({.radius = corner,
                                                     .middle = middleOf(area, corner),
                                                     .edgeWidth = ring,
                                                     .inset = by,
                                                     .height = top == bottom ? 1 : inside.h,
                                                     .top = part(top),
                                                     .bottom = part(bottom),
                                                     .edge = ring > 0 ? part(edge) : 0});
    if (corners) tint(corners, colors::white.withAlpha(opaque));
    roundCorners(corners, corner, area);
  }

  const int beside = std::max(0, corner - by);  // rows of the inside that lie between the corners
  const SDL_Rect rows[] = {{area.x + corner, inside.y, between, beside},
                           {inside.x, inside.y + beside, inside.w, inside.h - 2 * beside},
                           {area.x + corner, inside.y + inside.h - beside, between, beside}};
  if (top == bottom)
    fill(rows, 3, top);
  else
    for (const SDL_Rect& part : rows)
      gradient(part, colorAt(part.y - inside.y, 0, inside.h, top, bottom),
               colorAt(part.y - inside.y + part.h, 0, inside.h, top, bottom));
  if (ring == 0) return;
  const int high = std::max(corner, ring);
  const SDL_Rect sides[] = {{area.x + corner, area.y, between, ring},
                            {area.x + corner, area.y + area.h - ring, between, ring},
                            {area.x, area.y + high, ring, area.h - 2 * high},
                            {area.x + area.w - ring, area.y + high, ring, area.h - 2 * high}};
  fill(sides, 4, edge);
}

// Copies nine parts: corners as they are, `edge` wide on the screen, the rest stretched.
void SdlPainter::slices(SDL_Texture* texture, const SDL_Rect& part, int border, const SDL_Rect& area, int edge) {
  edge = std::min({edge, area.w / 2, area.h / 2});
  const int fromX[] = {part.x, part.x + border, part.x + part.w - border, part.x + part.w};
  const int fromY[] = {part.y, part.y + border, part.y + part.h - border, part.y + part.h};
  const int toX[] = {area.x, area.x + edge, area.x + area.w - edge, area.x + area.w};
  const int toY[] = {area.y, area.y + edge, area.y + area.h - edge, area.y + area.h};
  for (int row = 0; row < 3; ++row)
    for (int column = 0; column < 3; ++column) {
      const SDL_Rect from{fromX[column], fromY[row], fromX[column + 1] - fromX[column], fromY[row + 1] - fromY[row]};
      const SDL_Rect to{toX[column], toY[row], toX[column + 1] - toX[column], toY[row + 1] - toY[row]};
      if (from.w > 0 && from.h > 0 && to.w > 0 && to.h > 0) copy(texture, from, to);
    }
}

void SdlPainter::shadow(Rect place, float radius, float blur, Color color) {
  const int soft = std::clamp(pixel(blur * scale_), 1, largestRadius);
  const SDL_Rect area = inset(pixels(place), -soft);
  if (!isVisible(area) || color.a <= 0) return;
  const int corner = std::min({pixel(std::max(0.0f, radius) * scale_) + soft, area.w / 2, area.h / 2, largestRadius});
  const int width = std::min(2 * soft, corner);
  SDL_Texture* const circle = roundCorners(CornerKind::Soft, corner, width, area, color);
  // The panel covers the middle. Each side is what lies between two corners, stretched.
  const int wide = widthBetween(area, corner), high = area.h - 2 * corner;
  const int far = 2 * corner + middleOf(area, corner) - width;
  if (circle && wide > 0) {
    copy(circle, {corner - 1, 0, 1, width}, {area.x + corner, area.y, wide, width});
    copy(circle, {corner - 1, far, 1, width}, {area.x + corner, area.y + area.h - width, wide, width});
  }
  if (circle && high > 0) {
    copy(circle, {0, corner - 1, width, 1}, {area.x, area.y + corner, width, high});
    copy(circle, {far, corner - 1, width, 1}, {area.x + area.w - width, area.y + corner, width, high});
  }
}

// Filled from its first corner. Its rim fades out over a pixel, between `inner` and `outer` pixels outside its corners.
void SdlPainter::feathered(std::vector<Vec2> corners, float inner, float outer, Color color) {
  for (Vec2& corner : corners)
    corner = {std::clamp(finite(corner.x), -farthest, farthest), std::clamp(finite(corner.y), -farthest, farthest)};
  const SDL_Rect near = inset(visible_, -8);
  const Rect all{float(near.x), float(near.y), float(near.w), float(near.h)};
  if (std::any_of(corners.begin(), corners.end(), [&](Vec2 c) { return !all.contains(c); }))
    corners = cutTo(near, std::move(corners));
  const int count = int(corners.size());
  if (count < 3 || color.a <= 0) return;
  float doubleArea = 0;
  for (int i = 0; i < count; ++i) {
    const Vec2 a = corners[size_t(i)], b = corners[size_t((i + 1) % count)];
    doubleArea += a.x * b.y - b.x * a.y;
  }
  const float side = doubleArea < 0 ? -1.0f : 1.0f;
  auto normal = [&](int i) {  // of the side behind this corner
    const Vec2 along = corners[size_t((i + 1) % count)] - corners[size_t(i)];
    return Vec2{along.y, -along.x} * (side / std::max(1e-4f, along.length()));
  };
  const SDL_Color solid = sdlColor(color), none{solid.r, solid.g, solid.b, 0};
  vertices_.clear();
  indices_.clear();
  Vec2 before = normal(count - 1);
  for (int i = 0; i < count; ++i) {
    const Vec2 at = corners[size_t(i)], after = normal(i), both = before + after;
    before = after;
    // Sharp corners would reach far out.
    const Vec2 outwards = both / std::max(0.5f, (both.x * both.x + both.y * both.y) / 2);
    const Vec2 in = at + outwards * inner, out = at + outwards * outer;
    vertices_.push_back({{in.x, in.y}, solid, {}});
    vertices_.push_back({{out.x, out.y}, none, {}});
    const int next = (i + 1) % count;
    if (i >= 1 && i + 1 < count) indices_.insert(indices_.end(), {0, 2 * i, 2 * i + 2});
    indices_.insert(indices_.end(), {2 * i, 2 * i + 1, 2 * next + 1, 2 * i, 2 * next + 1, 2 * next});
  }
  SDL_SetRenderDrawBlendMode(renderer_, SDL_BLENDMODE_BLEND);
  SDL_RenderGeometry(renderer_, nullptr, vertices_.data(), int(vertices_.size()), indices_.data(),
                     int(indices_.size()));
}

void SdlPainter::polygon(const std::vector<Vec2>& corners, Color color) {
  std::vector<Vec2> placed;
  placed.reserve(corners.size());
  for (Vec2 corner : corners) placed.push_back(pixels(corner));
  feathered(std::move(placed), 0, 1, color);  // solid up to its edge: neighbouring tiles show no gap
}

void SdlPainter::line(Vec2 from, Vec2 to, float thickness, Color color) {
  const Vec2 a = pixels(from), b = pixels(to), along = b - a;
  if (along.length() < 1e-3f) return;
  const float width = thickness * scale_;
  const Vec2 aside = Vec2{-along.y, along.x} * (std::max(1.0f, width) / 2 / along.length());
  feathered({a + aside, b + aside, b - aside, a - aside}, -0.5f, 0.5f,
            color.withAlpha(color.a * std::min(1.0f, width)));
}

void SdlPainter::circle(Vec2 center, float radius, Color color) {
  const Vec2 middle = pixels(center);
  const float r = radius * scale_;
  if (!(r > 0) || !isVisible({pixel(middle.x - r) - 1, pixel(middle.y - r) - 1, pixel(2 * r) + 2, pixel(2 * r) + 2}))
    return;
  constexpr float finest = 4;  // half a pixel more or less shows at the end of a thin line
  if (const int round = pixel(r); r >= finest && round <= largestRadius) {
    const SDL_Rect area{pixel(middle.x - float(round)), pixel(middle.y - float(round)), 2 * round, 2 * round};
    return void(roundCorners(CornerKind::Filled, round, 0, area, color));
  }
  static const std::vector<Vec2> small = rimOf(12), large = rimOf(120);
  std::vector<Vec2> rim = r < finest ? small : large;
  for (Vec2& corner : rim) corner = middle + corner * r;
  feathered(std::move(rim), -0.5f, 0.5f, color);
}

void SdlPainter::sprite(const Sprite& sprite, Rect place, Color color, float turned) {
  if (!sprite.picture || color.a <= 0) return;
  int flip = SDL_FLIP_NONE;
  if (place.width < 0)
    place = {place.x + place.width, place.y, -place.width, place.height}, flip |= SDL_FLIP_HORIZONTAL;
  if (place.height < 0)
    place = {place.x, place.y + place.height, place.width, -place.height}, flip |= SDL_FLIP_VERTICAL;
  const SDL_Rect area = pixels(place);
  if (turned == 0 && !isVisible(area)) return;
  const Patch& patch = textures_->of(sprite.picture);
  if (!patch) return;
  SDL_Texture* texture = patch.page.get();
  tint(texture, color);
  SDL_Rect part{pixel(sprite.part.x), pixel(sprite.part.y), pixel(sprite.part.width), pixel(sprite.part.height)};
  if (part.w <= 0 || part.h <= 0) part = {0, 0, sprite.picture->width, sprite.picture->height};
  part.x += patch.place.x;
  part.y += patch.place.y;
  const int border = std::min({pixel(sprite.border), part.w / 2, part.h / 2});
  if (turned = finite(turned); turned != 0 || flip != SDL_FLIP_NONE) {
    if (!copyHere(texture, part, area, turned, flip))
      SDL_RenderCopyEx(renderer_, texture, &part, &area, -double(turned), nullptr, SDL_RendererFlip(flip));
  } else if (border > 0)
    slices(texture, part, border, area, std::max(1, pixel(float(border) * scale_)));
  else
    copy(texture, part, area);
}

void SdlPainter::mesh(const std::shared_ptr<Picture>& picture, const std::vector<Corner>& corners,
                      const std::vector<int>& triangles) {
  const Patch& patch = textures_->of(picture);
  if (!patch) return;
  int width = 0, height = 0;
  SDL_QueryTexture(patch.page.get(), nullptr, nullptr, &width, &height);
  vertices_.clear();
  Color last;
  SDL_Color its = sdlColor(last);
  for (const Corner& corner : corners) {
    const Vec2 at = pixels(corner.at);
    const SDL_FPoint part{(float(patch.place.x) + corner.part.x) / float(width),
                          (float(patch.place.y) + corner.part.y) / float(height)};
    if (!(corner.tint == last)) its = sdlColor(last = corner.tint);
    vertices_.push_back({{at.x, at.y}, its, part});
  }
  indices_.clear();
  for (size_t i = 0; i + 2 < triangles.size(); i += 3)  // of a large piece of ground most lies beyond the screen
    if (isVisible(triangles.data() + i))
      indices_.insert(indices_.end(), {triangles[i], triangles[i + 1], triangles[i + 2]});
  if (indices_.empty()) return;
  if (SDL_Surface* const to = screen()) {
    SDL_RenderFlush(renderer_);
    if (MeshCopy{*to, visible_, vertices_.data(), indices_.data(), int(indices_.size())}.of(patch.page.get())) return;
  }
  tint(patch.page.get(), colors::white);
  SDL_RenderGeometry(renderer_, patch.page.get(), vertices_.data(), int(vertices_.size()), indices_.data(),
                     int(indices_.size()));
}

bool SdlPainter::isVisible(const int* triangle) const {
  const SDL_FPoint a = vertices_[size_t(triangle[0])].position, b = vertices_[size_t(triangle[1])].position,
                   c = vertices_[size_t(triangle[2])].position;
  return std::max({a.x, b.x, c.x}) >= float(visible_.x) &&
         std::min({a.x, b.x, c.x}) <= float(visible_.x + visible_.w) &&
         std::max({a.y, b.y, c.y}) >= float(visible_.y) && std::min({a.y, b.y, c.y}) <= float(visible_.y + visible_.h);
}

// In memory nothing is smoothed while it is stretched: there the copy is soft in its full size.
SDL_Texture* SdlPainter::soFar(int soft, bool grey) {
  const auto surface = [](int width, int height) {
    return std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)>(
        SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888), SDL_FreeSurface);
  };
  int across = 0, down = 0;
  SDL_GetRendererOutputSize(renderer_, &across, &down);  // of what is drawn into now
  const auto whole = surface(across, down);
  if (!whole || SDL_RenderReadPixels(renderer_, nullptr, whole->format->format, whole->pixels, whole->pitch) != 0)
    return nullptr;
  if (grey) {
    auto* const first = static_cast<uint32_t*>(whole->pixels);
    std::for_each(first, first + whole->w * whole->h, [](uint32_t& pixel) {
      const uint32_t light = ((pixel >> 16 & 255) * 77 + (pixel >> 8 & 255) * 150 + (pixel & 255) * 29) >> 8;
      pixel = (pixel & 0xFF000000) | light * 0x010101;
    });
  }
  if (soft > 1) {
    const auto less = surface(std::max(1, whole->w / soft), std::max(1, whole->h / soft));
    if (!less) return nullptr;
    for (int y = 0; y < less->h; ++y)
      for (int x = 0; x < less->w; ++x) {
        uint32_t sums[4] = {};
        for (int i = 0; i < soft; ++i) {
          const auto* row = static_cast<const uint8_t*>(whole->pixels) + (y * soft + i) * whole->pitch + x * soft * 4;
          for (int k = 0; k < soft * 4; ++k) sums[k % 4] += row[k];
        }
        auto* to = static_cast<uint8_t*>(less->pixels) + y * less->pitch + x * 4;
        for (int k = 0; k < 4; ++k) to[k] = uint8_t(sums[k] / uint32_t(soft * soft));
      }
    SDL_SoftStretchLinear(less.get(), nullptr, whole.get(), nullptr);
  }
  changed_.reset(SDL_CreateTextureFromSurface(renderer_, whole.get()));
  return changed_.get();
}

void SdlPainter::redraw(const std::vector<Corner>& corners, const std::vector<int>& triangles, int soft, bool grey) {
  const Vec2 all = size();
  SDL_Texture* const copy = soFar(std::clamp(soft, 1, std::max(1, std::min({32, int(all.x), int(all.y)}))), grey);
  if (!copy) return;
  vertices_.clear();
  for (const Corner& corner : corners) {
    const Vec2 at = pixels(corner.at), from = pixels(corner.part);
    vertices_.push_back({{at.x, at.y}, sdlColor(corner.tint), {clamp01(from.x / all.x), clamp01(from.y / all.y)}});
  }
  SDL_SetTextureBlendMode(copy, SDL_BLENDMODE_BLEND);
  SDL_RenderGeometry(renderer_, copy, vertices_.data(), int(vertices_.size()), triangles.data(), int(triangles.size()));
}

// Each colour is stretched a little more than the one before.
void SdlPainter::partColors(float by) {
  SDL_Texture* const copy = soFar(1, false);
  if (!copy) return;
  const Vec2 all = size();
  fill(whole(), colors::black);
  SDL_SetTextureBlendMode(copy, SDL_BLENDMODE_ADD);
  float cut = 0;
  for (const Color one : {Color{0, 0, 1, 1}, Color{0, 1, 0, 1}, Color{1, 0, 0, 1}}) {
    const int x = pixel(all.x * cut), y = pixel(all.y * cut);
    const SDL_Rect from{x, y, int(all.x) - 2 * x, int(all.y) - 2 * y}, to = whole();
    tint(copy, one);
    SDL_RenderCopy(renderer_, copy, &from, &to);
    cut += by / 2;
  }
  tint(copy, colors::white);
}

void SdlPainter::copyText(const Patch& patch, int x, int y, Color color) {
  tint(patch.page.get(), color);
  copy(patch.page.get(), patch.place, {x, y, patch.place.w, patch.place.h});
}

void SdlPainter::copyText(const DrawnPiece& piece, int x, int y, Color top, Color bottom) {
  constexpr int bands = 10;
  // The letters' own height: above and below them is room that few reach into.
  const float first = float(piece.ascent) * 0.15f, span = float(piece.ascent) * 0.85f;
  for (int band = 0; band < bands; ++band) {
    const int from = piece.height * band / bands, high = piece.height * (band + 1) / bands - from;
    if (high == 0) continue;
    tint(piece.letters.page.get(), lerp(top, bottom, clamp01((float(from) + float(high) / 2 - first) / span)));
    copy(piece.letters.page.get(), {piece.letters.place.x, piece.letters.place.y + from, piece.width, high},
         {x, y + from, piece.width, high});
  }
}

void SdlPainter::text(std::string_view text, Rect box, const TextStyle& style, float alpha) {
  const float opacity = style.color.a * clamp01(alpha);
  if (text.empty() || opacity <= 0 || scale_ <= 0) return;
  const auto& layout = layoutText(text, style, box.width, box.height);
  const float top = box.y + layout->top(style.valign, box.height);
  const SDL_Rect lines{visible_.x, pixel(pixels(Vec2{0, top}).y) - 2, 1, pixel(layout->height * scale_) + 4};
  if (!isVisible(lines)) return;

  const bool outlined = style.outline.a > 0;
  const auto& drawn = textures_->of(*layout, scale_, outlined);
  for (const TextLine& line : layout->lines) {
    const float left = box.x + layout->left(line, style.align, box.width);
    for (size_t i = line.firstPiece; i < line.firstPiece + line.pieces; ++i) {
      const DrawnPiece& piece = drawn[i];
      if (!piece.letters) continue;
      const TextPiece& source = layout->pieces[i];
      const Vec2 at = pixels(Vec2{left + source.x, top + line.baseline});
      const int x = pixel(at.x), y = pixel(at.y) - piece.ascent, out = piece.outlineWidth;
      if (!isVisible({x - out, y - out, piece.width + 2 * out + 4, piece.height + 2 * out + 4})) continue;
      const int drop = std::max(1, pixel(source.size * scale_ * 0.06f));
      if (style.shadow) {
        const int by = drop - (piece.outline ? out : 0);
        copyText(piece.outline ? piece.outline : piece.letters, x + by, y + by,
                 colors::black.withAlpha(0.55f * opacity));
      }
      if (piece.outline) copyText(piece.outline, x - out, y - out, style.outline.withAlpha(style.outline.a * opacity));
      const Color own = calm(source.hasColor ? source.color : style.color.withAlpha(1));
      if (!source.hasColor && style.bottom.a > 0)
        copyText(piece, x, y, style.color.withAlpha(opacity), style.bottom.withAlpha(style.bottom.a * opacity));
      else
        copyText(piece.letters, x, y, (outlined ? own : readable(own, source.hasColor)).withAlpha(own.a * opacity));
    }
  }
}
