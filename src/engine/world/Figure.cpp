#include "engine/world/Figure.h"

#include "engine/draw/Sprites.h"
#include "engine/media/Particles.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Collider.h"
#include "engine/world/TileMap.h"

namespace {
Vec2 fromTop(Vec3 screen) { return {screen.x, Screen::size().y - screen.y}; }

Color tileColor(const std::string& name, Cell cell) {
  uint32_t hash = 2166136261u;
  for (char c : name) hash = (hash ^ uint8_t(c)) * 16777619u;
  const float shade = (cell.x + cell.y) % 2 ? 0.03f : 0;  // a chequerboard shows movement
  if (name.find("Block") != std::string::npos) return {0.20f + shade, 0.19f + shade, 0.20f + shade, 1};
  return {0.24f + float(hash & 0x1F) / 400 + shade, 0.32f + float(hash >> 8 & 0x1F) / 300 + shade, 0.20f + shade, 1};
}

struct Cells {
  Cell first, last;
};
// Those that the camera may see: all when it looks up to the horizon.
Cells seenCells(const Camera& camera, const TileMap& map) {
  const Cells all{map.first(), {map.first().x + map.width() - 1, map.first().y + map.height() - 1}};
  Cells seen{all.last, all.first};
  const Vec2 screen = Screen::size();
  for (Vec2 corner : {Vec2{0, 0}, Vec2{screen.x, 0}, Vec2{0, screen.y}, screen}) {
    const Ray ray = camera.rayThrough(corner);
    const float far = (map.grid.origin.y - ray.from.y) / ray.direction.y;
    if (!std::isfinite(far) || far < 0) return all;
    const Cell cell = map.grid.at(ray.at(far));
    seen.first = {std::min(seen.first.x, cell.x), std::min(seen.first.y, cell.y)};
    seen.last = {std::max(seen.last.x, cell.x), std::max(seen.last.y, cell.y)};
  }
  return {{std::max(seen.first.x, all.first.x), std::max(seen.first.y, all.first.y)},
          {std::min(seen.last.x, all.last.x), std::min(seen.last.y, all.last.y)}};
}

void drawTiles(Painter& painter, const Camera& camera, const TileMap& map) {
  const Cells seen = seenCells(camera, map);
  const Vec2 screen = Screen::size(), margin = screen * 0.1f;
  const Rect near{-margin.x, -margin.y, screen.x + 2 * margin.x, screen.y + 2 * margin.y};
  for (int y = seen.first.y; y <= seen.last.y; ++y)
    for (int x = seen.first.x; x <= seen.last.x; ++x) {
      const Cell cell{x, y};
      const std::string& name = map.tile(cell);
      if (name.empty()) continue;
      const Vec3 middle = camera.toScreen(map.grid.center(cell));
      if (middle.z < 0 || !near.contains(middle.xy())) continue;
      std::vector<Vec2> corners;
      for (Cell step : {Cell{0, 0}, Cell{1, 0}, Cell{1, 1}, Cell{0, 1}})
        corners.push_back(fromTop(camera.toScreen(map.grid.corner({cell.x + step.x, cell.y + step.y}))));
      painter.polygon(corners, tileColor(name, cell));
    }
}

void drawFigure(Painter& painter, const Camera& camera, const Figure& figure) {
  const Vec3 foot = figure.object().position();
  const Vec2 low = fromTop(camera.toScreen(foot)), high = fromTop(camera.toScreen(foot + Vec3{0, figure.height, 0}));
  const float size =
      std::max((camera.toScreen(foot + camera.object().right()) - camera.toScreen(foot)).length() * figure.width, 2.0f);
  const Rect box{low.x - size / 2, high.y, size, std::max(low.y - high.y, 2.0f)};
  switch (figure.shape) {
    case Figure::Shape::Body:
      painter.circle({low.x, low.y}, size * 0.45f, {0, 0, 0, 0.3f * figure.color.a});
      painter.panel({box.x + size * 0.1f, box.y + size * 0.55f, size * 0.8f, box.height - size * 0.5f}, size * 0.35f,
                    figure.color, lerp(figure.color, colors::black.withAlpha(figure.color.a), 0.4f), 2);
      painter.circle({low.x, box.y + size * 0.35f}, size * 0.32f,
                     lerp(figure.color, Color{1, 0.9f, 0.8f, figure.color.a}, 0.7f));
      break;
    case Figure::Shape::Disc: painter.circle({low.x, (low.y + high.y) / 2}, size / 2, figure.color); break;
    case Figure::Shape::Ring:
      painter.panel({low.x - size / 2, low.y - size / 4, size, size / 2}, size / 4, colors::clear, figure.color, 3);
      break;
    case Figure::Shape::Box:
      painter.panel(box, 3, figure.color, lerp(figure.color, colors::black.withAlpha(figure.color.a), 0.4f), 2);
      break;
    case Figure::Shape::Picture:
      if (const Sprite* sprite = Sprites::find(figure.spriteName)) painter.sprite(*sprite, box, figure.color);
      break;
  }
  if (figure.label.empty()) return;
  const float letters = Screen::size().y / 48;
  painter.text(figure.label, {low.x - 200, box.y - letters * 1.6f, 400, letters * 1.4f},
               {.size = letters, .align = Align::Center, .rich = false, .wrap = false, .shadow = true}, figure.color.a);
}
}  // namespace

void drawWorld(Painter& painter) {
  const Camera* camera = Camera::main();
  if (!camera) return;
  for (TileMap* map : Listed<TileMap>::all())
    if (map->enabledInScene() && camera->shows(map->object())) drawTiles(painter, *camera, *map);
  std::vector<std::pair<float, Figure*>> seen;
  for (Figure* figure : Listed<Figure>::all())
    if (figure->enabledInScene() && camera->shows(figure->object())) {
      const Vec3 at = camera->toScreen(figure->object().position());
      if (at.z > 0) seen.emplace_back(-at.z, figure);
    }
  std::stable_sort(seen.begin(), seen.end(), [](auto& a, auto& b) { return a.first < b.first; });
  for (auto& [depth, figure] : seen) drawFigure(painter, *camera, *figure);
  Particles::drawWorld(painter);
}
