#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <string_view>

// Pixels of drawn pictures in a third of their room or less, made for being unpacked in no time: a window may show a
// hundred of them for the first time in one frame.
struct PixelRows {
  uint8_t* first;     // red, green, blue, alpha
  int width, height;  // in pixels
  int pitch;          // bytes from row to row
};
struct PackedPixels {
  std::string bytes;
  bool opaque = true;  // each covers what lies below it
};
PackedPixels packPixels(const PixelRows& from);

// Gives them back from the top, as many rows at a time as there is room for.
class Unpacking {
 public:
  explicit Unpacking(std::string_view packed) : next_(reinterpret_cast<const uint8_t*>(packed.data())) {}
  void rows(const PixelRows& to);  // as wide as they were

  struct Pixel {
    uint8_t r = 0, g = 0, b = 0, a = 0;
    bool operator==(const Pixel&) const = default;
    size_t number() const { return (r * 3u + g * 5u + b * 7u + a * 11u) % 64; }
  };
  using Seen = std::array<Pixel, 64>;  // each under its number

 private:
  const uint8_t* next_;
  Seen seen_{};
  Pixel pixel_;
  int run_ = 0;
};
