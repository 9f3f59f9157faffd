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
  return {.kind = row.item(0).text() == "wall" ? MapThing::Wall : MapThing::House,
          .x = row.item(1).number(),
          .y = row.item(2).number(),
          .width = row.item(3).number(1),
          .height = row.item(4).number(1),
          .variant = row.item(5).number()};
}
}  // namespace

Surface MapPlan::at(int x, int y) const {
  if (size == 0) return Surface::Grass;
  return surfaces[size_t(std::clamp(y, 0, size - 1)) * size_t(size) + size_t(std::clamp(x, 0, size - 1))];
}

std::shared_ptr<const MapPlan> MapPlan::read(std::string_view json) {
  const Json map = Json::parse(json);
  auto plan = std::make_shared<MapPlan>();
  Color::parse(map["light"].text(), plan->light);
  const std::vector<Json> rows = map["ground"].items();
  plan->size = int(rows.size());
  plan->surfaces.resize(rows.size() * rows.size());
  for (int y = 0; y < plan->size; ++y) readRow(*plan, y, rows[size_t(y)].text());
  for (const Json& row : map["scenery"].items()) plan->things.push_back(building(row));
  return plan;
}
