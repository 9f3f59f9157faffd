#include "engine/draw/PackedPixels.h"

#include <cstring>

// Each pixel is told by the first of these that says it, in one byte or a few. The upper two bits tell them apart.
//   00nnnnnn  the one kept under that number, of those seen before
//   01rrggbb  a little other than the one before: each colour by -2 to 1
//   10gggggg  rrrrbbbb: green by -32 to 31, red and blue by -8 to 7 more than green
//   11nnnnnn  the one before, so many times and once more
//   11111101  alpha;   11111110  red, green, blue;   11111111  red, green, blue, alpha
namespace {
constexpr uint8_t known = 0x00, little = 0x40, more = 0x80, again = 0xC0, fades = 0xFD, color = 0xFE, whole = 0xFF;
constexpr int longestRun = fades - again;

using Pixel = Unpacking::Pixel;
using Seen = Unpacking::Seen;

void tell(const Pixel& pixel, const Pixel& before, Seen& seen, std::string& packed) {
  const auto add = [&](int byte) { packed += char(uint8_t(byte)); };
  Pixel& kept = seen[pixel.number()];
  if (kept == pixel) return add(known | int(pixel.number()));
  kept = pixel;
  const int r = int8_t(pixel.r - before.r), g = int8_t(pixel.g - before.g), b = int8_t(pixel.b - before.b);
  if (pixel.a != before.a) {
    if ((r | g | b) == 0) return add(fades), add(pixel.a);
    return add(whole), add(pixel.r), add(pixel.g), add(pixel.b), add(pixel.a);
  }
  const auto within = [](int value, int reach) { return value >= -reach && value < reach; };
  if (within(r, 2) && within(g, 2) && within(b, 2)) return add(little | (r + 2) << 4 | (g + 2) << 2 | (b + 2));
  if (within(g, 32) && within(r - g, 8) && within(b - g, 8))
    return add(more | (g + 32)), add((r - g + 8) << 4 | (b - g + 8));
  add(color), add(pixel.r), add(pixel.g), add(pixel.b);
}
}  // namespace

PackedPixels packPixels(const PixelRows& from) {
  PackedPixels all;
  std::string& packed = all.bytes;
  packed.reserve(size_t(from.width) * size_t(from.height));
  Seen seen{};
  Pixel before;
  int run = 0;
  const auto endRun = [&] {
    if (run > 0) packed += char(uint8_t(again | (run - 1)));
    run = 0;
  };
  for (int y = 0; y < from.height; ++y)
    for (int x = 0; x < from.width; ++x) {
      Pixel pixel;
      std::memcpy(&pixel, from.first + y * from.pitch + x * 4, sizeof pixel);
      all.opaque &= pixel.a == 255;
      if (pixel == before) {
        if (++run == longestRun) endRun();
        continue;
      }
      endRun();
      tell(pixel, before, seen, packed);
      before = pixel;
    }
  endRun();
  packed.shrink_to_fit();
  return all;
}

void Unpacking::rows(const PixelRows& to) {
  // Their own copies: what is written might be these, for all that the compiler knows.
  const uint8_t* next = next_;
  Pixel pixel = pixel_;
  int run = run_;
  for (int y = 0; y < to.height; ++y)
    for (int x = 0; x < to.width; ++x) {
      if (run > 0) {
        --run;
      } else {
        const uint8_t first = *next++;
        if (first >= fades) {
          if (first != fades) pixel.r = *next++, pixel.g = *next++, pixel.b = *next++;
          if (first != color) pixel.a = *next++;
        } else if (first >= again) {
          run = first - again;
        } else if (first >= more) {
          const int green = first - more - 32, others = *next++;
          pixel.g += uint8_t(green);
          pixel.r += uint8_t(green + (others >> 4) - 8);
          pixel.b += uint8_t(green + (others & 15) - 8);
        } else if (first >= little) {
          pixel.r += uint8_t((first >> 4 & 3) - 2);
          pixel.g += uint8_t((first >> 2 & 3) - 2);
          pixel.b += uint8_t((first & 3) - 2);
        } else {
          pixel = seen_[first];
        }
        if (first < again || first >= fades) seen_[pixel.number()] = pixel;
      }
      std::memcpy(to.first + y * to.pitch + x * 4, &pixel, sizeof pixel);
    }
  next_ = next, pixel_ = pixel, run_ = run;
}
