#include "sandbox/content/MapPictures.h"

#include "engine/services/Json.h"

namespace {
constexpr int tiles = 128, partsInColumn = 4;
constexpr int width = 1024, height = 512;

constexpr Color building{0.36f, 0.27f, 0.25f};
const std::map<char, Color> colorOf{
    {'.', {0.76f, 0.80f, 0.60f}}, {',', {0.91f, 0.83f, 0.65f}}, {'~', {0.47f, 0.62f, 0.69f}},
    {'#', {0.80f, 0.77f, 0.71f}}, {'=', {0.85f, 0.74f, 0.43f}}, {'P', {0.38f, 0.50f, 0.40f}},
    {'L', {0.48f, 0.59f, 0.41f}}, {'B', {0.88f, 0.66f, 0.66f}}, {'u', {0.62f, 0.69f, 0.47f}},
    {'b', {0.50f, 0.64f, 0.46f}}, {'o', {0.55f, 0.52f, 0.49f}}, {'i', {0.95f, 0.85f, 0.60f}}};

std::vector<Color> tileColors(const Json& map, int part) {
  std::vector<Color> colors(tiles * tiles, colorOf.at('.'));
  const int left = part / partsInColumn * tiles, low = part % partsInColumn * tiles;
  const auto tile = [&](int x, int y) -> Color* {
    const bool here = x >= left && x < left + tiles && y >= low && y < low + tiles;
    return here ? &colors[size_t((y - low) * tiles + x - left)] : nullptr;
  };
  for (int y = low; y < low + tiles; ++y) {
    const std::string row = map["ground"].item(size_t(y)).text();
    for (int x = left; x < std::min(left + tiles, int(row.size())); ++x)
      if (const auto found = colorOf.find(row[size_t(x)]); found != colorOf.end()) *tile(x, y) = found->second;
  }
  for (const Json& thing : map["scenery"].items())
    for (int j = 0; j < thing.item(4).number(1); ++j)
      for (int i = 0; i < thing.item(3).number(1); ++i)
        if (Color* color = tile(thing.item(1).number() + i, thing.item(2).number() + j)) *color = building;
  return colors;
}
}  // namespace

std::shared_ptr<Picture> drawMap(const std::string& mapObject, int part) {
  const std::vector<Color> colors = tileColors(Json::parse(mapObject), part);
  std::vector<uint32_t> pixels;
  for (int row = 0; row < height; ++row)
    for (int column = 0; column < width; ++column) {
      float red = 0, green = 0, blue = 0, inside = 0;
      for (const float within : {0.25f, 0.75f}) {  // two places of a pixel make soft edges
        const float right = (float(column) + within) / width, up = 1 - (float(row) + within) / height;
        const float x = (up + right - 0.5f) * tiles, y = (up - right + 0.5f) * tiles;
        if (x < 0 || y < 0 || x >= tiles || y >= tiles) continue;
        const Color& color = colors[size_t(int(y) * tiles + int(x))];
        red += color.r, green += color.g, blue += color.b, ++inside;
      }
      if (inside == 0) {
        pixels.push_back(0);
        continue;
      }
      const auto channel = [&](float sum) { return uint32_t(sum / inside * 255); };
      pixels.push_back(channel(red) << 24 | channel(green) << 16 | channel(blue) << 8 | uint32_t(inside / 2 * 255));
    }
  return makePicture(width, height, pixels);
}
