#include "engine/draw/PixelCopy.h"

#include <bit>
#include <cstring>

#include "engine/base/Math.h"

namespace {
// The channels of two pixels, each with room for a product.
using Two = uint16_t __attribute__((vector_size(16)));
using Signed = int16_t __attribute__((vector_size(16)));
using Bytes = uint8_t __attribute__((vector_size(16)));
using Words = uint64_t __attribute__((vector_size(16)));

template <class T>
T read(const void* at) {
  T value;
  std::memcpy(&value, at, sizeof value);
  return value;
}
Two two(uint64_t pixels) {
  return std::bit_cast<Two>(__builtin_shufflevector(std::bit_cast<Bytes>(Words{pixels, 0}), Bytes{}, 0, 16, 1, 17, 2,
                                                    18, 3, 19, 4, 20, 5, 21, 6, 22, 7, 23));
}
uint64_t packed(Two pixels) {
  using Half = uint8_t __attribute__((vector_size(8)));
  return std::bit_cast<uint64_t>(__builtin_convertvector(pixels, Half));
}

// How much of the first pixel and of the second, out of 256.
struct Weights {
  uint16_t of[256][8];
  constexpr Weights() : of{} {
    for (int part = 0; part < 256; ++part)
      for (int i = 0; i < 8; ++i) of[part][i] = uint16_t(i < 4 ? 256 - part : part);
  }
};
alignas(16) constexpr Weights weights;

// Between two neighbours each, so far on the way to the second.
Two between(Two first, int part, Two second, int itsPart) {
  first *= read<Two>(weights.of[part]), second *= read<Two>(weights.of[itsPart]);
  return (__builtin_shufflevector(first, second, 0, 1, 2, 3, 8, 9, 10, 11) +
          __builtin_shufflevector(first, second, 4, 5, 6, 7, 12, 13, 14, 15)) >>
         8;
}
Two twice(SDL_Color tint) {  // out of 256
  const Two all{tint.r, tint.g, tint.b, tint.a, tint.r, tint.g, tint.b, tint.a};
  return all + (all >> 7);
}

constexpr uint64_t alphas = 0xFF000000FF000000;

// Blends a row with what lies below it, two pixels at a time. `next` finds them (the second only if it is asked for),
// and tells whether there is anything to see.
template <class Next>
void layRow(uint8_t* to, int count, Two tint, Next next) {
  for (; count > 0; count -= 2, to += 8) {
    const bool both = count > 1;
    Two colors;
    if (!next(both, colors)) continue;
    colors = colors * tint >> 8;
    const Two alpha = __builtin_shufflevector(colors, colors, 3, 3, 3, 3, 7, 7, 7, 7), most = alpha + (alpha >> 7);
    colors = __builtin_shufflevector(colors, colors, 2, 1, 0, 3, 6, 5, 4, 7);  // the screen has blue first
    const Two below = two(both ? read<uint64_t>(to) : read<uint32_t>(to));
    const uint64_t mixed = packed((colors * most + below * (256 - most)) >> 8);
    std::memcpy(to, &mixed, both ? 8 : 4);
  }
}

void copyPlain(const uint8_t* from, Two tint, uint8_t* to, int count) {
  layRow(to, count, tint, [&](bool both, Two& colors) {
    const auto pixels = both ? read<uint64_t>(from) : read<uint32_t>(from);
    from += 8;
    colors = two(pixels);
    return (pixels & alphas) != 0;
  });
}

// Places in the texture count in parts of 65,536 of a pixel.
constexpr double whole = 65536;
struct Texels {
  const uint8_t* first;
  int width, height, pitch;
  Two tint;
};

// A row between two of the texture's, with its ends once more.
const uint8_t* rowBetween(const Texels& from, int y) {
  static std::vector<uint8_t> row;
  const int last = from.height - 1, above = std::clamp(y >> 16, 0, last), below = std::clamp((y >> 16) + 1, 0, last),
            part = y >> 9 & 127, bytes = from.width * 4;
  row.resize(size_t(bytes) + 8);
  const uint8_t *const a = from.first + above * from.pitch, *const b = from.first + below * from.pitch;
  uint8_t* __restrict const to = row.data() + 4;
  for (int i = 0; i < bytes; ++i) to[i] = uint8_t((a[i] * uint16_t(128 - part) + b[i] * uint16_t(part)) >> 7);
  std::memcpy(row.data(), to, 4);
  std::memcpy(to + bytes, to + bytes - 4, 4);
  return to;
}
void copyStretched(const uint8_t* from, Two tint, uint8_t* to, int count, int x, int step) {
  const auto at = [&](int place) { return read<uint64_t>(from + std::ptrdiff_t(place >> 16) * 4); };
  layRow(to, count, tint, [&](bool both, Two& colors) {
    const int second = both ? x + step : x;
    const uint64_t here = at(x), there = at(second);
    colors = between(two(here), x >> 8 & 255, two(there), second >> 8 & 255);
    x = second + step;
    return ((here | there) & alphas) != 0;
  });
}

void copyTurned(const Texels& texels, uint8_t* to, int count, int x, int y, int stepX, int stepY) {
  const int mostX = ((texels.width - 1) << 16) - 1, mostY = std::max(((texels.height - 1) << 16) - 1, 0);
  const int next = texels.height > 1 ? texels.pitch : 0;
  uint64_t seen = 0;
  const auto sample = [&](int atX, int atY) {
    atX = std::clamp(atX, 0, mostX), atY = std::clamp(atY, 0, mostY);
    const uint8_t* const at = texels.first + std::ptrdiff_t(atY >> 16) * texels.pitch + std::ptrdiff_t(atX >> 16) * 4;
    const auto above = read<uint64_t>(at), below = read<uint64_t>(at + next);
    seen |= above | below;
    const Two first = two(above);
    return first + std::bit_cast<Two>(std::bit_cast<Signed>(two(below) - first) * int16_t(atY >> 9 & 127) >> 7);
  };
  layRow(to, count, texels.tint, [&](bool both, Two& colors) {
    const int x2 = both ? x + stepX : x, y2 = both ? y + stepY : y;
    seen = 0;
    colors =
        between(sample(x, y), std::clamp(x, 0, mostX) >> 8 & 255, sample(x2, y2), std::clamp(x2, 0, mostX) >> 8 & 255);
    x = x2 + stepX, y = y2 + stepY;
    return (seen & alphas) != 0;
  });
}

// Narrows `first` to `last` to where a value that begins with `at` and grows by `step` lies between 0 and `most`.
void keepInside(double at, double step, double most, int& first, int& last) {
  if (std::abs(step) < 1e-6) {
    if (at < 0 || at >= most) last = first;
    return;
  }
  constexpr double grain = 1e-3;  // edges at a right angle may run along the pixels' middles, and mustn't be torn
  const double a = -at / step - grain, b = (most - at) / step - grain;
  first = std::max(first, int(std::ceil(std::clamp(std::min(a, b), -1e6, 1e6))));
  last = std::min(last, int(std::ceil(std::clamp(std::max(a, b), -1e6, 1e6))));
}

// A triangle's outline. Neighbours share a side, and reckon it alike: between them lies no gap.
class Outline {
 public:
  explicit Outline(const std::array<SDL_FPoint, 3>& corners) {
    for (size_t i = 0; i < 3; ++i) {
      SDL_FPoint a = corners[i], b = corners[(i + 1) % 3];
      if (a.y > b.y) std::swap(a, b);
      sides_[i] = {double(a.y), double(b.y), double(a.x), double(b.x - a.x) / std::max(double(b.y - a.y), 1e-9)};
    }
  }
  // The first pixel of this row whose middle lies within, and the one behind the last.
  std::pair<int, int> row(int y, const SDL_Rect& seen) const {
    const double middle = y + 0.5, end = seen.x + seen.w;
    double left = end, right = seen.x;
    for (const Side& one : sides_) {
      if (middle < one.top || middle >= one.bottom) continue;
      const double x = one.x + (middle - one.top) * one.slope;
      left = std::min(left, x), right = std::max(right, x);
    }
    return {int(std::ceil(std::max(left, double(seen.x)) - 0.5)), int(std::ceil(std::min(right, end) - 0.5))};
  }

 private:
  struct Side {
    double top, bottom, x, slope;
  } sides_[3];
};

int placeNear(double at) { return int(std::clamp(at, -32000.0, 32000.0) * whole); }

// A way through so many pixels of the texture, where a side may lie just beyond its rim: then it is moved in. False: it
// is longer than the texture.
bool moveIn(int& begins, int step, int steps, int size) {
  const int64_t most = (int64_t(size) << 16) - 1, end = begins + int64_t(steps) * step;
  if (std::abs(end - begins) > most) return false;
  begins += int(std::max<int64_t>(0, -std::min<int64_t>(begins, end)) -
                std::max<int64_t>(0, std::max<int64_t>(begins, end) - most));
  return true;
}

// The nearest pixel of the texture will do: a map's ground is drawn as large as it is seen.
void copyTriangle(const Texels& texels, SDL_Surface& screen, const SDL_Rect& seen, const std::array<SDL_FPoint, 3>& at,
                  const std::array<SDL_FPoint, 3>& part) {
  const auto isNear = [](SDL_FPoint one) { return std::abs(one.x) < 1e6f && std::abs(one.y) < 1e6f; };  // and a number
  if (!std::ranges::all_of(at, isNear)) return;
  const auto texel = [&](size_t i) {
    return std::pair{double(clamp01(part[i].x)) * texels.width, double(clamp01(part[i].y)) * texels.height};
  };
  const auto [beginsX, beginsY] = texel(0);
  const auto side = [&, x = beginsX, y = beginsY](size_t i) {
    const auto [toX, toY] = texel(i);
    return std::array{double(at[i].x - at[0].x), double(at[i].y - at[0].y), toX - x, toY - y};
  };
  const auto p = side(1), q = side(2);
  const double area = p[0] * q[1] - p[1] * q[0];
  if (std::abs(area) < 1e-6) return;
  const double rightX = (p[2] * q[1] - q[2] * p[1]) / area, downX = (q[2] * p[0] - p[2] * q[0]) / area,
               rightY = (p[3] * q[1] - q[3] * p[1]) / area, downY = (q[3] * p[0] - p[3] * q[0]) / area;
  const int stepX = placeNear(rightX), stepY = placeNear(rightY);
  const Outline outline(at);
  const auto [low, high] = std::minmax({at[0].y, at[1].y, at[2].y});
  const int top = std::max(seen.y, int(std::ceil(low - 0.5f))),
            bottom = std::min(seen.y + seen.h, int(std::ceil(high - 0.5f)));
  for (int y = top; y < bottom; ++y) {
    const auto [first, last] = outline.row(y, seen);
    if (first >= last) continue;
    const double aside = first + 0.5 - double(at[0].x), down = y + 0.5 - double(at[0].y);
    int atX = placeNear(beginsX + aside * rightX + down * downX),
        atY = placeNear(beginsY + aside * rightY + down * downY);
    if (!moveIn(atX, stepX, last - first - 1, texels.width) || !moveIn(atY, stepY, last - first - 1, texels.height))
      continue;
    const auto next = [&] {
      const uint8_t* const here =
          texels.first + std::ptrdiff_t(atY >> 16) * texels.pitch + std::ptrdiff_t(atX >> 16) * 4;
      atX += stepX, atY += stepY;
      return uint64_t(read<uint32_t>(here));
    };
    uint8_t* const row = static_cast<uint8_t*>(screen.pixels) + y * screen.pitch + first * 4;
    layRow(row, last - first, texels.tint, [&](bool both, Two& colors) {
      uint64_t those = next();
      if (both) those |= next() << 32;
      colors = two(those);
      return (those & alphas) != 0;
    });
  }
}
}  // namespace

bool PixelCopy::of(SDL_Texture* texture) const {
  SDL_Rect from{};
  SDL_QueryTexture(texture, nullptr, nullptr, &from.w, &from.h);
  if (to.w <= 0 || to.h <= 0 || !SDL_IntersectRect(&from, &part, &from)) return true;
  const double angle = turned * double(degreesToRadians), c = std::cos(angle), s = std::sin(angle);
  const double halfX = to.w / 2.0, halfY = to.h / 2.0, middleX = to.x + halfX, middleY = to.y + halfY;
  const double reachX = std::abs(c) * halfX + std::abs(s) * halfY, reachY = std::abs(s) * halfX + std::abs(c) * halfY;
  SDL_Rect area{int(std::floor(middleX - reachX)), int(std::floor(middleY - reachY)), 0, 0};
  area.w = int(std::ceil(middleX + reachX)) - area.x, area.h = int(std::ceil(middleY + reachY)) - area.y;
  const SDL_Rect all{0, 0, screen.w, screen.h};
  if (!SDL_IntersectRect(&area, &clip, &area) || !SDL_IntersectRect(&area, &all, &area)) return true;
  if (turned != 0 && from.w < 2) return false;  // neighbours are read in pairs

  void* pixels = nullptr;
  int pitch = 0;
  if (SDL_LockTexture(texture, nullptr, &pixels, &pitch) != 0) return false;
  Uint8 red = 255, green = 255, blue = 255, alpha = 255;
  SDL_GetTextureColorMod(texture, &red, &green, &blue);
  SDL_GetTextureAlphaMod(texture, &alpha);
  const Texels texels{.first = static_cast<uint8_t*>(pixels) + from.y * pitch + from.x * 4,
                      .width = from.w,
                      .height = from.h,
                      .pitch = pitch,
                      .tint = twice({red, green, blue, alpha})};

  // How far one pixel to the right, and one down, leads in the texture. Between the middles of two pixels both show.
  const double wide = (flip & SDL_FLIP_HORIZONTAL ? -1.0 : 1.0) * from.w / to.w,
               high = (flip & SDL_FLIP_VERTICAL ? -1.0 : 1.0) * from.h / to.h;
  const double rightX = c * wide, rightY = -s * high, downX = s * wide, downY = c * high;
  const auto place = [](double at) { return int(std::floor(at * whole)); };
  for (int y = 0; y < area.h; ++y) {
    const double aside = area.x + 0.5 - middleX, down = area.y + y + 0.5 - middleY;
    const double atX = from.w / 2.0 + aside * rightX + down * downX, atY = from.h / 2.0 + aside * rightY + down * downY;
    uint8_t* const row = static_cast<uint8_t*>(screen.pixels) + (area.y + y) * screen.pitch + area.x * 4;
    if (turned != 0) {
      int first = 0, last = area.w;
      keepInside(atX, rightX, from.w, first, last), keepInside(atY, rightY, from.h, first, last);
      if (first < last)
        copyTurned(texels, row + first * 4, last - first, place(atX + first * rightX - 0.5),
                   place(atY + first * rightY - 0.5), place(rightX), place(rightY));
    } else if (wide == 1 && high == 1) {
      copyPlain(texels.first + int(atY) * pitch + int(atX) * 4, texels.tint, row, area.w);
    } else {
      copyStretched(rowBetween(texels, place(atY - 0.5)), texels.tint, row, area.w, place(atX - 0.5), place(rightX));
    }
  }
  SDL_UnlockTexture(texture);
  return true;
}

bool MeshCopy::of(SDL_Texture* texture) const {
  const SDL_Color tint = corners[triangles[0]].color;
  for (int i = 0; i < count; ++i)
    if (const SDL_Color its = corners[triangles[i]].color; std::memcmp(&its, &tint, sizeof tint) != 0) return false;
  SDL_Rect seen{0, 0, screen.w, screen.h};
  if (!SDL_IntersectRect(&seen, &clip, &seen)) return true;
  Texels texels{.tint = twice(tint)};
  void* pixels = nullptr;
  SDL_QueryTexture(texture, nullptr, nullptr, &texels.width, &texels.height);
  if (SDL_LockTexture(texture, nullptr, &pixels, &texels.pitch) != 0) return false;
  texels.first = static_cast<uint8_t*>(pixels);
  for (int i = 0; i + 2 < count; i += 3) {
    const SDL_Vertex &a = corners[triangles[i]], &b = corners[triangles[i + 1]], &c = corners[triangles[i + 2]];
    copyTriangle(texels, screen, seen, {a.position, b.position, c.position}, {a.tex_coord, b.tex_coord, c.tex_coord});
  }
  SDL_UnlockTexture(texture);
  return true;
}
