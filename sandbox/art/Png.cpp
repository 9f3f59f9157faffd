#include "sandbox/art/Png.h"

#include <zlib.h>

#include <stdexcept>

namespace {
std::string bigEndian(uint32_t value) { return {char(value >> 24), char(value >> 16), char(value >> 8), char(value)}; }
std::string chunk(const std::string& name, const std::string& content) {
  const std::string checked = name + content;
  const uLong sum = crc32(0, reinterpret_cast<const Bytef*>(checked.data()), uInt(checked.size()));
  return bigEndian(uint32_t(content.size())) + checked + bigEndian(uint32_t(sum));
}
}  // namespace

std::string packPng(int width, int height, const std::vector<uint32_t>& rgba) {
  std::string rows;
  rows.reserve((size_t(width) * 4 + 1) * size_t(height));
  for (size_t i = 0; i < rgba.size(); ++i) {
    if (i % size_t(width) == 0) rows += '\0';
    rows += bigEndian(rgba[i]);
  }
  uLongf size = compressBound(uLong(rows.size()));
  std::string packed(size, '\0');
  if (compress2(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(rows.data()),
                uLong(rows.size()), Z_BEST_COMPRESSION) != Z_OK)
    throw std::runtime_error("a picture can't be packed");
  packed.resize(size);
  const std::string colors("\x08\x06\0\0\0", 5);  // 8 bits each of red, green, blue and alpha
  return "\x89PNG\r\n\x1a\n" + chunk("IHDR", bigEndian(uint32_t(width)) + bigEndian(uint32_t(height)) + colors) +
         chunk("IDAT", packed) + chunk("IEND", "");
}
