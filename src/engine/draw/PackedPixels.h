#pragma once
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
std::string packPixels(const PixelRows& from);
void unpackPixels(std::string_view packed, const PixelRows& to);  // of the same size
