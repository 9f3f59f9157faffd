#include "world/look/MapLook.h"

#include "engine/base/Clock.h"
#include "engine/draw/InTurn.h"
#include "world/look/GroundDrawing.h"
#include "world/look/StrokeDrawing.h"

namespace {
constexpr int piecesBeyond = 4;   // the ground doesn't end where the map does
constexpr float finestUnit = 80;  // of a sight: near cameras look at people, not at houses

Drawings<SceneryDrawing>& scenery() {  // maps share it
  static auto* one = new Drawings<SceneryDrawing>(160 << 20);
  return *one;
}

// How far it bends here what grows, in parts of its height.
float wind(Vec3 place) {
  constexpr float speed = 2.41f, worldFrequency = 0.047f, bendAmount = 0.047f;
  return bendAmount * float(std::sin(Clock::gameTime() * speed + (place.x + place.z) * worldFrequency));
}

uint64_t keyOf(int pieceX, int pieceY) {
  return uint64_t(uint32_t(pieceX)) << 33 | uint64_t(worldParts.grass) << 32 | uint32_t(pieceY);
}

// Pictures are stretched without perspective, so a piece of the ground is cut into triangles: two for each tile, or
// half as many for the field's cameras. Theirs lie between rows of corners that are equally far away: along a row a
// picture is stretched evenly, however long a triangle is.
struct Net {
  std::vector<Vec2> corners;  // tiles
  std::vector<int> triangles;

  explicit Net(bool field) {
    struct Knot {
      int aside, corner;
    };
    std::vector<Knot> row;
    for (int away = 0; away <= 2 * pieceTiles; ++away) {
      const std::vector<Knot> last = std::exchange(row, {});
      for (int x = std::max(0, away - pieceTiles); x <= std::min(away, pieceTiles); ++x) {
        const int y = away - x;
        const bool shared = x % pieceTiles == 0 || y % pieceTiles == 0;  // with the next piece
        if (field && !shared && (x - y) % 3 != 0) continue;
        row.push_back({x - y, int(corners.size())});
        corners.push_back({float(x), float(field ? y : pieceTiles - y)});
      }
      for (size_t i = 0, k = 0; away > 0 && (i + 1 < last.size() || k + 1 < row.size());) {
        const bool further = k + 1 == row.size() ||
                             (i + 1 < last.size() &&
                              std::abs(last[i + 1].aside - row[k].aside) <= std::abs(last[i].aside - row[k + 1].aside));
        triangles.insert(triangles.end(),
                         {last[i].corner, row[k].corner, further ? last[i + 1].corner : row[k + 1].corner});
        ++(further ? i : k);
      }
    }
  }
};
}  // namespace

void MapLook::show(std::shared_ptr<const MapPlan> plan, float tileSize) {
  plan_ = std::move(plan);
  tile_ = tileSize;
  ground_ = Drawings<Piece>(160 << 20);
  drawStrokesAhead();
  standing_.assign(plan_->things.size(), {});
  spots_.clear();
  for (const MapThing& thing : plan_->things) {
    const float width = float(thing.width), height = float(thing.height);
    spots_.push_back(
        {{(float(thing.x) + width / 2) * tile_, 0, (float(thing.y) + height / 2) * tile_}, 6 + width + height});
  }
}

// --- ground

void MapLook::drawGround(const WorldView& view, bool covered) {
  const float side = float(pieceTiles) * tile_, near = view.screen.y / 12;
  int left = -piecesBeyond, right = plan_->size / pieceTiles + piecesBeyond, top = left, bottom = right;
  if (const auto area = view.ground(near)) {  // of a large map few pieces lie there
    left = std::max(left, int(std::floor(area->x / side)));
    right = std::min(right, int(std::ceil((area->x + area->width) / side)));
    top = std::max(top, int(std::floor(area->y / side)));
    bottom = std::min(bottom, int(std::ceil((area->y + area->height) / side)));
  }
  std::vector<Vec3> corners, next;  // of the pieces in a row, and of the row behind it
  std::vector<std::shared_ptr<Picture>> soon;
  for (int y = top; y <= bottom; ++y, corners.swap(next)) {
    next.clear();
    for (int x = left; x <= right; ++x) next.push_back(view.on({float(x) * side, 0, float(y) * side}));
    for (size_t i = 0; i + 1 < corners.size(); ++i) {
      const int x = left + int(i);
      const Place place = placeOf(view, x, y - 1, near, {corners[i], corners[i + 1], next[i], next[i + 1]});
      if (place == Place::Away) continue;
      const Piece* const piece = place == Place::Seen ? pieceAt(x, y - 1) : ground_.ready(keyOf(x, y - 1));
      if (piece && place == Place::Seen && !covered)
        drawPiece(view, *piece, x, y - 1);
      else if (piece)
        soon.push_back(piece->picture);
    }
  }
  for (size_t i = 0; covered && i < spots_.size(); ++i)
    if (place(view, i)) soon.push_back(standing_[i].drawing->picture);
  // The painter forgets what nobody sees for long, and who comes back sees a whole row of pieces at once.
  makeReady(view.painter, soon);
}

MapLook::Place MapLook::placeOf(const WorldView& view, int pieceX, int pieceY, float near,
                                const std::array<Vec3, 4>& corners) const {
  float left = 1e9f, right = -1e9f, top = 1e9f, bottom = -1e9f;
  int behind = 0;  // corners
  for (const Vec3 at : corners) {
    left = std::min(left, at.x), right = std::max(right, at.x);
    top = std::min(top, at.y), bottom = std::max(bottom, at.y);
    behind += at.z < 1;
  }
  if (behind == 0) {
    if (view.shows({left, top, right - left, bottom - top})) return Place::Seen;
    return view.shows({left - near, top - near, right - left + 2 * near, bottom - top + 2 * near}) ? Place::Near
                                                                                                   : Place::Away;
  }
  for (int i = 0; behind < 4 && i < pieceTiles * pieceTiles; ++i) {  // it passes below the viewer
    const int x = pieceX * pieceTiles + i % pieceTiles, y = pieceY * pieceTiles + i / pieceTiles;
    const Vec3 at = view.on({float(x) * tile_, 0, float(y) * tile_});
    if (at.z > 1 && view.shows({at.x, at.y, 1, 1})) return Place::Seen;
  }
  return Place::Away;
}

const MapLook::Piece* MapLook::pieceAt(int pieceX, int pieceY) {
  const bool grass = worldParts.grass;
  return ground_.find(keyOf(pieceX, pieceY), [plan = plan_, pieceX, pieceY, grass] {
    return Piece{::drawGround(*plan, pieceX, pieceY, grass),
                 size_t(pieceTiles * tilePixels * pieceTiles * tilePixels) * 4};
  });
}

void MapLook::drawPiece(const WorldView& view, const Piece& piece, int pieceX, int pieceY) const {
  static const Net fields(true), others(false);
  const Net& net = view.fromField() ? fields : others;
  const Vec2 first{float(pieceX * pieceTiles), float(pieceY * pieceTiles)};
  std::vector<Painter::Corner> corners;
  std::vector<float> away;
  corners.reserve(net.corners.size()), away.reserve(net.corners.size());
  for (const Vec2 corner : net.corners) {
    const Vec3 at = view.on({(first.x + corner.x) * tile_, 0, (first.y + corner.y) * tile_});
    corners.push_back({at.xy(), corner * tilePixels, plan_->light});
    away.push_back(at.z);
  }
  if (std::ranges::min(away) >= 1) return view.painter.mesh(piece.picture, corners, net.triangles);
  std::vector<int> triangles;  // without those behind the viewer
  for (size_t i = 0; i < net.triangles.size(); i += 3) {
    const int* const its = &net.triangles[i];
    if (std::all_of(its, its + 3, [&](int corner) { return away[size_t(corner)] >= 1; }))
      triangles.insert(triangles.end(), its, its + 3);
  }
  view.painter.mesh(piece.picture, corners, triangles);
}

// --- what stands on it

const SceneryDrawing* MapLook::drawingOf(const WorldView& view, const MapThing& thing) const {
  const uint64_t form = uint64_t(thing.kind) | uint64_t(thing.width) << 4 | uint64_t(thing.height) << 12 |
                        uint64_t(thing.variant) << 20 | uint64_t(thing.snowy) << 33;
  const float unit = view.drawnUnit * std::min(1.0f, finestUnit / view.sight.unit);
  return scenery().find(
      form << 30 | view.drawings(), form << 30 | formerDrawings(view),
      [thing, tile = tile_, sight = view.sight, unit] { return drawThing(thing, tile, sight, unit); });
}

// Who steers sees himself and his foes behind things. Where several stand before somebody, each covers less of him.
void MapLook::fade(Standing& thing, const std::vector<Sought>& sought, const std::vector<int>& before) {
  constexpr float seen = 0.6f;
  constexpr float pace = 0.5f;  // of its opacity, a second
  float wanted = 1;
  for (size_t who = 0; who < sought.size(); ++who)
    if (thing.hides(sought[who].body)) wanted = std::min(wanted, 1 - std::pow(seen, 1 / float(before[who])));
  const double now = Clock::gameTime();
  const float step = float(now - std::exchange(thing.seenAt, now)) * pace;
  thing.alpha += std::clamp(wanted - thing.alpha, -step, step);
}

bool MapLook::Standing::hides(Vec3 body) const {
  const float up = wall.foot.y + wall.lean * (body.x - wall.foot.x) - body.y;
  if (wall.high > 0 && (up < 0 || up > wall.high)) return false;
  const Rect core{area.x + area.width * 0.2f, area.y + area.height * 0.12f, area.width * 0.6f, area.height * 0.66f};
  return body.z > away && core.contains(body.xy());
}

void MapLook::addColumns(const WorldView& view, const std::vector<Sought>& sought, std::vector<Column>& columns) {
  const auto opened = [&](size_t i) {  // a roof, by who is beneath it
    return plan_->things[i].kind == MapThing::Roof &&
           std::ranges::any_of(sought, [&](const Sought& one) { return holds(i, one.foot); });
  };
  std::vector<size_t> inSight;
  for (size_t i = 0; i < spots_.size(); ++i)
    if (place(view, i) && !opened(i)) inSight.push_back(i);
  std::vector<int> before(sought.size());  // so many things
  for (const size_t i : inSight)
    for (size_t who = 0; who < sought.size(); ++who) before[who] += standing_[i].hides(sought[who].body);
  for (const size_t i : inSight) {
    fade(standing_[i], sought, before);
    addColumnsOf(i, columns);
  }
}

bool MapLook::place(const WorldView& view, size_t number) {
  const Spot& spot = spots_[number];
  const Vec3 at = view.on(spot.at);
  const float room = view.pixels(at.z) * spot.reach;
  if (at.z < 1 || !view.shows({at.x - room, at.y - room, 2 * room, 2 * room})) return false;
  const MapThing& thing = plan_->things[number];
  Standing& one = standing_[number];
  one.drawing = drawingOf(view, thing);
  if (!one.drawing) return false;
  const Vec2 size = one.drawing->size, foot = one.drawing->foot;
  const float scale = view.pixels(at.z) / one.drawing->unit;
  one.area = {at.x - foot.x * scale, at.y - foot.y * scale, size.x * scale, size.y * scale};
  one.away = at.z;
  if (thing.kind == MapThing::Wall) {
    constexpr float tall = 1.6f;
    const Vec3 further = view.on(spot.at + (thing.width > thing.height ? Vec3{1, 0, 0} : Vec3{0, 0, 1}));
    one.wall = {at.xy(), (further.y - at.y) / (further.x - at.x), tall * view.pixels(at.z)};
  }
  return true;
}

// Who stands beside a long thing may be before one of its ends and behind the other. Seen over a corner it is as far
// away as the line between its outer corners: all that stands before or behind it is on one side of that line, however
// far its own picture reaches over it.
void MapLook::addColumnsOf(size_t number, std::vector<Column>& columns) const {
  constexpr float diagonal = 1.41421f, flat = 0.766f;  // seen from 40 degrees above
  const Standing& one = standing_[number];
  const MapThing& thing = plan_->things[number];
  const Vec2 size = one.drawing->size;
  if (thing.kind == MapThing::Roof) {  // over all that stands between its posts
    const float corner = float(thing.width + thing.height) * tile_ / 2 / diagonal;
    return columns.push_back({one.away - corner * flat, number, {0, 0, size.x, size.y}});
  }
  if (thing.width == thing.height) return columns.push_back({one.away, number, {0, 0, size.x, size.y}});
  const float unit = one.drawing->unit, wide = std::round(tile_ / diagonal * unit);
  const float w = float(thing.width) * tile_, d = float(thing.height) * tile_;
  const float corner = (w + d) / 2 / diagonal, slope = (w - d) / (w + d);
  for (float x = 0; x < size.x; x += wide) {
    const float along = std::clamp((x + wide / 2 - one.drawing->foot.x) / unit, -corner, corner);
    columns.push_back({one.away + along * slope * flat, number, {x, 0, std::min(wide, size.x - x), size.y}});
  }
}

// Beasts run to their masters straight through houses: inside, they don't show on the roof.
float MapLook::depthOf(Vec3 foot, float away, const std::vector<Column>& columns) const {
  for (const Column& one : columns)
    if (plan_->things[one.thing].kind == MapThing::House && holds(one.thing, foot))
      away = std::max(away, one.depth + 0.01f);
  return away;
}
bool MapLook::holds(size_t number, Vec3 foot) const {
  const MapThing& thing = plan_->things[number];
  const Vec3 in = foot - spots_[number].at;
  return std::abs(in.x) < float(thing.width) * tile_ / 2 && std::abs(in.z) < float(thing.height) * tile_ / 2;
}

void MapLook::draw(const WorldView& view, const Column& column) const {
  const Standing& one = standing_[column.thing];
  const Vec2 size = one.drawing->size;
  const float scale = one.area.width / size.x;
  const auto show = [&](const Rect& whole, float aside) {
    const Rect& inked = one.drawing->inked;
    const Rect part = common(whole, inked);
    if (part.width <= 0 || part.height <= 0) return;
    const Rect its{part.x - inked.x, part.y - inked.y, part.width, part.height};
    view.painter.sprite(
        {.name = "", .picture = one.drawing->picture, .part = its},
        {one.area.x + part.x * scale + aside, one.area.y + part.y * scale, part.width * scale, part.height * scale},
        plan_->light.withAlpha(one.alpha));
  };
  if (!plan_->things[column.thing].isTree()) return show(column.part, 0);
  // The wind bends it, the more the higher: in bands, each by a pixel less than the one above.
  const float high = one.drawing->foot.y, top = wind(spots_[column.thing].at) * high * scale;
  float from = 0;
  for (float aside = std::round(std::abs(top)); aside >= 0; --aside) {
    const float to = aside > 0 ? std::round(high * (1 - std::sqrt((aside - 0.5f) / std::abs(top)))) : size.y;
    if (to > from) show({0, from, size.x, to - from}, std::copysign(aside, top));
    from = to;
  }
}
