#include "world/look/MapPlan.h"

#include "engine/services/Json.h"

namespace {
constexpr std::string_view surfaces = ".,~#=", plants = "PLBuboi";  // in the order of their enumerations

void readRow(MapPlan& plan, int y, const std::string& row) {
  Surface surface = Surface::Grass;
  for (int x = 0; x < std::min(plan.size, int(row.size())); ++x) {
    const char letter = row[size_t(x)];
    if (const size_t found = surfaces.find(letter); found != std::string_view::npos) surface = Surface(found);
    plan.surfaces[size_t(y * plan.size + x)] = surface;
    if (const size_t found = plants.find(letter); found != std::string_view::npos)
      plan.things.push_back({.kind = MapThing::Kind(found), .x = x, .y = y, .variant = (x * 7 + y * 13) % 3});
  }
}

MapThing building(const Json& row) {
  const std::string kind = row.item(0).text();
  return {.kind = kind == "wall"       ? MapThing::Wall
                  : kind == "pavilion" ? MapThing::Roof
                                       : MapThing::House,
          .x = row.item(1).number(),
          .y = row.item(2).number(),
          .width = row.item(3).number(1),
          .height = row.item(4).number(1),
          .variant = row.item(5).number()};
}
void build(MapPlan& plan, const MapThing& one) {
  plan.things.push_back(one);
  if (one.kind != MapThing::Roof) return;
  for (const int x : {one.x, one.x + one.width - 1})
    for (const int y : {one.y, one.y + one.height - 1}) plan.things.push_back({.kind = MapThing::Post, .x = x, .y = y});
}
}  // namespace

Surface MapPlan::at(int x, int y) const {
  if (size == 0) return Surface::Grass;
  return surfaces[size_t(std::clamp(y, 0, size - 1)) * size_t(size) + size_t(std::clamp(x, 0, size - 1))];
}

const std::string& MapPlan::tile(int x, int y) const {
  if (tiles_.empty()) return names_[0];
  const bool inside = x >= 0 && y >= 0 && x < size && y < size;
  return names_[inside ? tiles_[size_t(y) * size_t(size) + size_t(x)] : 1];
}

float MapPlan::inSnow(float x, float y) const {
  float deepest = -1e6f;
  for (const Rect& one : snow)
    deepest = std::max(deepest, std::min({x - one.x, y - one.y, one.x + one.width - x, one.y + one.height - y}));
  return deepest;
}

void MapPlan::name(MapThing area, const std::string& tile) {
  const size_t known = size_t(std::find(names_.begin(), names_.end(), tile) - names_.begin());
  if (known == names_.size()) names_.push_back(tile);
  const bool blocksToo = tile == names_[1] || tile.find("Fishing") != tile.npos;
  for (int y = std::max(area.y, 0); y < std::min(area.y + area.height, size); ++y)
    for (int x = std::max(area.x, 0); x < std::min(area.x + area.width, size); ++x) {
      uint8_t& one = tiles_[size_t(y) * size_t(size) + size_t(x)];
      if (one != 1 || blocksToo) one = uint8_t(known);
    }
}

std::shared_ptr<const MapPlan> MapPlan::read(std::string_view json) {
  const Json map = Json::parse(json);
  auto plan = std::make_shared<MapPlan>();
  Color::parse(map["light"].text(), plan->light);
  std::vector<Json> rows = map["ground"].items();
  for (const Json& row : rows) plan->size = std::max({plan->size, int(rows.size()), int(row.text().size())});
  rows.resize(size_t(plan->size));
  plan->surfaces.resize(rows.size() * rows.size());
  for (int y = 0; y < plan->size; ++y) readRow(*plan, y, rows[size_t(y)].text());
  for (const Json& row : map["scenery"].items()) build(*plan, building(row));
  for (const Json& area : map["snow"].items())
    plan->snow.push_back({float(area.item(0).number()), float(area.item(1).number()), float(area.item(2).number()),
                          float(area.item(3).number())});
  for (const Json& one : map["effects"].items())
    plan->effects.push_back({one.item(0).text(), one.item(1).number(), one.item(2).number()});
  for (MapThing& thing : plan->things) thing.snowy = plan->inSnow(float(thing.x) + 0.5f, float(thing.y) + 0.5f) > 0;

  plan->tiles_.resize(plan->surfaces.size(), 1);  // nobody walks where nothing is drawn
  for (int y = 0; y < plan->size; ++y)
    for (int x = 0; x < std::min(plan->size, int(rows[size_t(y)].text().size())); ++x)
      plan->tiles_[size_t(y * plan->size + x)] = plan->at(x, y) == Surface::Water;
  for (const MapThing& thing : plan->things)
    if (thing.kind != MapThing::Roof) plan->name(thing, "Block");
  for (const Json& area : map["areas"].items()) plan->name(building(area), area.item(0).text());
  return plan;
}
