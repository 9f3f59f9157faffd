#include "sandbox/art/Atlases.h"

#include <atomic>
#include <numeric>
#include <thread>

#include "engine/draw/Picture.h"
#include "engine/services/Json.h"

namespace {
constexpr int width = 1024, gap = 2;  // neighbours don't mix when a sprite is drawn smaller

// On all cores: each picture stands for itself.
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
    const int size = pictures[i].size;
    if (x + size > width) x = 0, y = sheet.height + gap;
    sheet.places[i] = {x, y};
    sheet.height = std::max(sheet.height, y + size);
    x += size + gap;
  }
  return sheet;
}

std::shared_ptr<Picture> paintSheet(const Sheet& sheet, const NamedPictures& pictures) {
  const std::vector<InkSheet> icons = paintAll(pictures);
  std::vector<uint32_t> pixels(size_t(width) * size_t(sheet.height));
  for (size_t i = 0; i < icons.size(); ++i)
    for (int y = 0; y < pictures[i].size; ++y)
      for (int x = 0; x < pictures[i].size; ++x)
        if (const Color& pixel = icons[i].pixels()[size_t(y * pictures[i].size + x)]; pixel.a > 0)
          pixels[size_t(sheet.places[i].top + y) * width + size_t(sheet.places[i].left + x)] = pixel.rgba();
  return makePicture(width, sheet.height, pixels);
}
}  // namespace

std::vector<Asset> drawAtlas(const std::string& atlas, const NamedPictures& pictures) {
  const Sheet sheet = arrange(pictures);
  Json sprites;
  for (size_t i = 0; i < pictures.size(); ++i) {
    const NamedPicture& picture = pictures[i];
    Json part = Json::list({sheet.places[i].left, sheet.places[i].top, picture.size, picture.size});
    if (picture.border > 0) part.add(double(picture.border));
    sprites.set(picture.name, part);
    for (const std::string& name : picture.alsoNamed) sprites.set(name, part);
  }
  const std::string name = atlas + "_Sheet";
  return {{name, "sprite", encodePng(*paintSheet(sheet, pictures))},
          {atlas, "atlas", Json().set("picture", name).set("sprites", sprites).write()}};
}
