#include "sandbox/art/Atlases.h"

#include <atomic>
#include <numeric>
#include <thread>

#include "engine/draw/Picture.h"
#include "engine/services/Json.h"
#include "sandbox/art/Png.h"

namespace {
// Pictures with fewer tones than the eye tells apart take half the room; small ones do with 32 of each colour.
uint32_t thrifty(const Color& color, int size) {
  const uint32_t all = color.rgba();
  return size > 192 ? (all & 0xFCFCFCFC) | (all >> 6 & 0x03030303) : (all & 0xF8F8F8F8) | (all >> 5 & 0x07070707);
}
}  // namespace

std::string encodeThrifty(const InkSheet& sheet) {
  std::vector<uint32_t> pixels;
  pixels.reserve(sheet.pixels().size());
  for (const Color& pixel : sheet.pixels()) pixels.push_back(pixel.a > 0 ? thrifty(pixel, sheet.pixelsHigh()) : 0);
  return packPng(sheet.pixelsWide(), sheet.pixelsHigh(), pixels);
}

void addOnce(NamedPictures& all, NamedPicture picture) {
  const auto same = [&](const NamedPicture& known) { return known.name == picture.name; };
  if (!picture.name.empty() && picture.name != "0" && std::none_of(all.begin(), all.end(), same))
    all.push_back(std::move(picture));
}

std::vector<InkSheet> paintAll(const NamedPictures& pictures) {
  std::vector<InkSheet> icons(pictures.size(), InkSheet(0, 0));
  std::atomic<size_t> next = 0;
  std::vector<std::jthread> painters;
  for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); ++i)
    painters.emplace_back([&] {
      for (size_t at; (at = next++) < pictures.size();) icons[at] = pictures[at].paint(pictures[at].size);
    });
  painters.clear();
  return icons;
}

namespace {
constexpr int width = 2048, gap = 2;  // neighbours don't mix when a sprite is drawn smaller

struct Place {
  int left = 0, top = 0;
};
struct Sheet {
  std::vector<Place> places;
  int height = 0;
};
// In rows, the large ones first, so that rows are full.
Sheet arrange(const NamedPictures& pictures) {
  std::vector<size_t> order(pictures.size());
  std::iota(order.begin(), order.end(), size_t(0));
  std::stable_sort(order.begin(), order.end(), [&](size_t a, size_t b) { return pictures[a].size > pictures[b].size; });
  Sheet sheet{std::vector<Place>(pictures.size())};
  int x = 0, y = 0;
  for (const size_t i : order) {
    const NamedPicture& picture = pictures[i];
    if (x + picture.width() > width) x = 0, y = sheet.height + gap;
    sheet.places[i] = {x, y};
    sheet.height = std::max(sheet.height, y + picture.size);
    x += picture.width() + gap;
  }
  return sheet;
}

std::vector<uint32_t> paintSheet(const Sheet& sheet, const NamedPictures& pictures) {
  const std::vector<InkSheet> icons = paintAll(pictures);
  std::vector<uint32_t> pixels(size_t(width) * size_t(sheet.height));
  for (size_t i = 0; i < icons.size(); ++i) {
    const NamedPicture& picture = pictures[i];
    const bool stretched = picture.border > 0;  // then fewer tones would show as stripes
    for (int y = 0; y < picture.size; ++y)
      for (int x = 0; x < picture.width(); ++x)
        if (const Color& pixel = icons[i].pixels()[size_t(y * picture.width() + x)]; pixel.a > 0)
          pixels[size_t(sheet.places[i].top + y) * width + size_t(sheet.places[i].left + x)] =
              stretched ? pixel.rgba() : thrifty(pixel, picture.size);
  }
  return pixels;
}
}  // namespace

std::vector<Asset> drawAtlas(const std::string& atlas, const NamedPictures& pictures, bool scenes) {
  const Sheet sheet = arrange(pictures);
  Json sprites;
  for (size_t i = 0; i < pictures.size(); ++i) {
    const NamedPicture& picture = pictures[i];
    Json part = Json::list({sheet.places[i].left, sheet.places[i].top, picture.width(), picture.size});
    if (picture.border > 0) part.add(double(picture.border));
    sprites.set(picture.name, part);
    for (const std::string& name : picture.alsoNamed) sprites.set(name, part);
  }
  const std::string name = atlas + "_Sheet";
  const std::vector<uint32_t> whole = paintSheet(sheet, pictures);
  return {{name, "sprite",
           scenes ? encodeJpg(*makePicture(width, sheet.height, whole)) : packPng(width, sheet.height, whole)},
          {atlas, "atlas", Json().set("picture", name).set("sprites", sprites).write()}};
}
