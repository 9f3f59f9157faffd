#include "devtools/TileMarks.h"

#include "core/GameOption.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "startup/Constants.h"
#include "world/look/WorldView.h"
#include "world/map/Tiles.h"

void devtools::markTile(const WorldView& view, Cell tile, Color color) {
  const float half = GameMain::gameOption.TileSize * 0.42f;
  const Vec3 middle = GameMain::CelltoWorld(tile);
  std::vector<Vec2> corners;
  for (const Vec2 way : {Vec2{-1, -1}, Vec2{-1, 1}, Vec2{1, 1}, Vec2{1, -1}}) {
    const Vec3 at = view.on(middle + Vec3{way.x * half, 0.05f, way.y * half});
    if (at.z < 1) return;
    corners.push_back(at.xy());
  }
  view.painter.polygon(corners, color);
}
std::optional<Cell> devtools::tileUnder(Vec2 pixels) {
  const auto hits = castRay(Camera::main()->rayThrough(pixels), 1000, Define::LAYERMASK_TERRAIN());
  return hits.empty() ? std::nullopt : std::optional(GameMain::WorldToCell(hits[0].point));
}

Seen devtools::GroundMarks::seen() const {
  const SceneObject& camera = Camera::main()->object();
  const Vec3 ahead = camera.forward();
  return {.foot = camera.position() + ahead * (camera.position().y / std::max(-ahead.y, 0.2f))};
}
void devtools::GroundMarks::Look::drawFlat(const WorldView& view, const Seen& seen) {
  if (its.marks) its.marks(view, GameMain::WorldToCell(seen.foot));
}
