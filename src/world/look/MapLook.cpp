#include "world/look/MapLook.h"

#include "engine/base/Clock.h"
#include "world/look/GroundDrawing.h"

namespace {
constexpr int piecesBeyond = 4;            // the ground doesn't end where the map does
constexpr float finestUnit = 80.0f / 900;  // of the screen's height: near cameras look at people, not at houses

Drawings<SceneryDrawing>& scenery() {  // maps share it
  static auto* one = new Drawings<SceneryDrawing>(160 << 20);
  return *one;
}
}  // namespace

void MapLook::show(std::shared_ptr<const MapPlan> plan, float tileSize) {
  plan_ = std::move(plan);
  tile_ = tileSize;
  ground_ = Drawings<Piece>(160 << 20);
  standing_.clear();
  for (const MapThing& thing : plan_->things)
    standing_.push_back(
        {{(float(thing.x) + float(thing.width) / 2) * tile_, 0, (float(thing.y) + float(thing.height) / 2) * tile_}});
}

// --- ground

void MapLook::drawGround(const WorldView& view) {
  const int pieces = plan_->size / pieceTiles;
  for (int y = -piecesBeyond; y < pieces + piecesBeyond; ++y)
    for (int x = -piecesBeyond; x < pieces + piecesBeyond; ++x)
      if (isSeen(view, x, y)) drawPiece(view, x, y);
}

bool MapLook::isSeen(const WorldView& view, int pieceX, int pieceY) const {
  const float side = float(pieceTiles) * tile_;
  float left = 1e9f, right = -1e9f, top = 1e9f, bottom = -1e9f;
  int behind = 0;  // corners
  for (const Vec2 corner : {Vec2{0, 0}, Vec2{1, 0}, Vec2{0, 1}, Vec2{1, 1}}) {
    const Vec3 at = view.on({(float(pieceX) + corner.x) * side, 0, (float(pieceY) + corner.y) * side});
    left = std::min(left, at.x), right = std::max(right, at.x);
    top = std::min(top, at.y), bottom = std::max(bottom, at.y);
    behind += at.z < 1;
  }
  if (behind == 0) return view.shows({left, top, right - left, bottom - top});
  for (int i = 0; behind < 4 && i < pieceTiles * pieceTiles; ++i) {  // it passes below the viewer
    const int x = pieceX * pieceTiles + i % pieceTiles, y = pieceY * pieceTiles + i / pieceTiles;
    const Vec3 at = view.on({float(x) * tile_, 0, float(y) * tile_});
    if (at.z > 1 && view.shows({at.x, at.y, 1, 1})) return true;
  }
  return false;
}

// One square for each tile: pictures are stretched without perspective.
void MapLook::drawPiece(const WorldView& view, int pieceX, int pieceY) {
  const uint64_t key = uint64_t(uint32_t(pieceX)) << 32 | uint32_t(pieceY);
  const Piece* piece = ground_.find(key, [plan = plan_, pieceX, pieceY] {
    return Piece{::drawGround(*plan, pieceX, pieceY), size_t(pieceTiles * tilePixels * pieceTiles * tilePixels) * 4};
  });
  if (!piece) return;
  constexpr int row = pieceTiles + 1;
  std::vector<Painter::Corner> corners;
  std::vector<float> away;
  for (int y = 0; y < row; ++y)
    for (int x = 0; x < row; ++x) {
      const Vec3 at = view.on({float(pieceX * pieceTiles + x) * tile_, 0, float(pieceY * pieceTiles + y) * tile_});
      corners.push_back({at.xy(), Vec2{float(x), float(y)} * tilePixels, plan_->light});
      away.push_back(at.z);
    }
  std::vector<int> triangles;
  for (int y = 0; y < pieceTiles; ++y)
    for (int x = 0; x < pieceTiles; ++x) {
      const int first = y * row + x, last = first + row + 1;
      if (std::min(away[size_t(first)], away[size_t(last)]) < 1) continue;  // behind the viewer
      triangles.insert(triangles.end(), {first, first + 1, last, first, last, last - 1});
    }
  view.painter.mesh(piece->picture, corners, triangles);
}

// --- what stands on it

const SceneryDrawing* MapLook::drawingOf(const WorldView& view, const MapThing& thing) {
  const uint64_t form = uint64_t(thing.kind) | uint64_t(thing.width) << 4 | uint64_t(thing.height) << 12 |
                        uint64_t(thing.variant) << 20 | uint64_t(thing.snowy) << 33;
  return scenery().find(form << 30 | view.drawings(), [thing, tile = tile_, sight = view.sight,
                                                       unit = std::min(view.drawnUnit, finestUnit * view.screen.y)] {
    return drawThing(thing, tile, sight, unit);
  });
}

// Who steers sees himself behind things.
void MapLook::fade(const WorldView& view, Standing& thing, Rect area, float away, std::optional<Vec3> player) {
  if (!player) return;
  const Vec3 body = view.on(*player + Vec3{0, 0.9f, 0});
  const Rect core{area.x + area.width * 0.2f, area.y + area.height * 0.12f, area.width * 0.6f, area.height * 0.66f};
  const float wanted = core.contains(body.xy()) && body.z > away ? 0.4f : 1.0f, step = float(Clock::frameTime());
  thing.alpha += std::clamp(wanted - thing.alpha, -step, step);
}

void MapLook::addColumns(const WorldView& view, std::optional<Vec3> player, std::vector<Column>& columns) {
  constexpr float diagonal = 1.41421f, flat = 0.766f;  // houses are seen over a corner, from 40 degrees above
  for (size_t i = 0; i < standing_.size(); ++i) {
    Standing& one = standing_[i];
    const MapThing& thing = plan_->things[i];
    const Vec3 at = view.on(one.at);
    const float room = view.pixels(at.z) * (6 + float(thing.width + thing.height));
    if (at.z < 1 || !view.shows({at.x - room, at.y - room, 2 * room, 2 * room})) continue;
    one.drawing = drawingOf(view, thing);
    if (!one.drawing) continue;
    const Vec2 size = one.drawing->size, foot = one.drawing->foot;
    const float unit = one.drawing->unit, scale = view.pixels(at.z) / unit;
    fade(view, one, {at.x - foot.x * scale, at.y - foot.y * scale, size.x * scale, size.y * scale}, at.z, player);
    if (!thing.isWide()) {
      columns.push_back({at.z, i, {0, 0, size.x, size.y}});
      continue;
    }
    const float w = float(thing.width) * tile_ / 2, d = float(thing.height) * tile_ / 2,
                wide = std::round(tile_ / diagonal * unit);
    for (float x = 0; x < size.x; x += wide) {
      const float along = std::clamp((x + wide / 2 - foot.x) / unit * diagonal, -w - d, w + d);
      const float front = std::max(-2 * w - along, -2 * d + along) / diagonal;  // of its edge there, against its middle
      columns.push_back({at.z + front * flat, i, {x, 0, std::min(wide, size.x - x), size.y}});
    }
  }
}

void MapLook::draw(const WorldView& view, const Column& column) const {
  const Standing& one = standing_[column.thing];
  const Vec3 at = view.on(one.at);
  const float scale = view.pixels(at.z) / one.drawing->unit;
  const Rect& part = column.part;
  const Sprite sprite{.name = "", .picture = one.drawing->picture, .part = part};
  view.painter.sprite(sprite,
                      {at.x + (part.x - one.drawing->foot.x) * scale, at.y - one.drawing->foot.y * scale,
                       part.width * scale, part.height * scale},
                      plan_->light.withAlpha(one.alpha));
}
