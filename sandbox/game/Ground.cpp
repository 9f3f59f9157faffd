#include <mutex>
#include <queue>

#include "engine/services/Json.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Field.h"
#include "world/look/MapPlan.h"

namespace sandbox {

const Ground& Ground::of(int map) {
  static std::mutex busy;
  const std::scoped_lock lock(busy);
  static std::map<int, std::unique_ptr<Ground>> known;
  std::unique_ptr<Ground>& ground = known[map];
  if (!ground) ground.reset(new Ground(map));
  return *ground;
}

Ground::Ground(int map) {
  const std::string json = planOf(map);
  const auto plan = MapPlan::read(json);
  size_ = plan->size;
  blocked_.resize(size_t(size_) * size_t(size_));
  const auto block = [this](int x, int y) {
    if (x >= 0 && y >= 0 && x < size_ && y < size_) blocked_[size_t(y * size_ + x)] = true;
  };
  for (int y = 0; y < size_; ++y)
    for (int x = 0; x < size_; ++x)
      if (plan->at(x, y) == Surface::Water) block(x, y);
  for (const MapThing& thing : plan->things)
    if (thing.kind != MapThing::Roof)  // one walks in under it
      for (int y = 0; y < thing.height; ++y)
        for (int x = 0; x < thing.width; ++x) block(thing.x + x, thing.y + y);
  const Json whole = Json::parse(json);
  for (const Json& row : whole["areas"].items())
    areas_.push_back(
        {row.item(0).text(), row.item(1).number(), row.item(2).number(), row.item(3).number(1), row.item(4).number(1)});
}

bool Ground::blocked(Cell at) const {
  if (size_ == 0) return false;  // a map without a plan is a meadow
  return at.x < 0 || at.y < 0 || at.x >= size_ || at.y >= size_ || blocked_[size_t(at.y * size_ + at.x)];
}

std::string Ground::area(Cell at) const {
  for (const Area& area : areas_)
    if (at.x >= area.x && at.y >= area.y && at.x < area.x + area.width && at.y < area.y + area.height) return area.name;
  return {};
}

Cell Ground::gate(int map) const {
  for (const Area& area : areas_) {
    if (area.name != fmt::format("OutWarp_{}", map)) continue;
    constexpr int part = 128;  // of a large map
    const Cell middle{area.x + area.width / 2, area.y + area.height / 2},
        inside{middle.x / part * part + part / 2, middle.y / part * part + part / 2};
    for (int away = 2; away < 10; ++away) {  // towards its part's middle, past the gate itself
      const Cell at = free({middle.x + away * (inside.x > middle.x ? 1 : -1) * (area.width < area.height),
                            middle.y + away * (inside.y > middle.y ? 1 : -1) * (area.width >= area.height)});
      if (this->area(at) != area.name) return at;
    }
  }
  return free({size_ / 2, size_ / 2});
}

// Short ways only: who is further away than that finds none.
Cell Ground::step(Cell from, Cell to) const {
  constexpr int reach = 20, side = 2 * reach + 1;
  if (from == to || distance(from, to) > reach) return from;
  std::array<int8_t, side * side> away;
  away.fill(-1);
  const auto place = [&](Cell at) -> int8_t* {
    const int x = at.x - to.x + reach, y = at.y - to.y + reach;
    return x < 0 || y < 0 || x >= side || y >= side ? nullptr : &away[size_t(y * side + x)];
  };
  std::queue<Cell> open;  // from the goal back, so that the first neighbour it reaches is the next step
  open.push(to);
  *place(to) = 0;
  while (!open.empty()) {
    const Cell at = open.front();
    open.pop();
    for (int way = 0; way < 8; ++way) {
      constexpr int dx[] = {0, 0, 1, -1, 1, 1, -1, -1}, dy[] = {1, -1, 0, 0, 1, -1, 1, -1};
      const Cell next{at.x + dx[way], at.y + dy[way]};
      if (next == from) return at;
      int8_t* const known = place(next);
      if (!known || *known >= 0 || blocked(next)) continue;
      *known = 1;
      open.push(next);
    }
  }
  return from;
}

Cell Ground::free(Cell near, const std::function<bool(Cell)>& taken) const {
  for (int away = 0; away < 20; ++away)
    for (int y = -away; y <= away; ++y)
      for (int x = -away; x <= away; ++x)
        if (const Cell at{near.x + x, near.y + y}; distance(at, near) == away && !blocked(at) && !(taken && taken(at)))
          return at;
  return near;
}

uint32_t packed(Cell at) { return uint32_t(at.x) << 16 | uint32_t(at.y); }
Cell unpacked(uint32_t position) { return {int(position >> 16), int(position & 0xFFFF)}; }

int directionTo(Cell from, Cell to) {  // against the clock from (+1, +1)
  constexpr int ways[3][3] = {{4, 3, 2}, {5, towardsViewer, 1}, {6, 7, 0}};
  const auto sign = [](int value) { return (value > 0) - (value < 0); };
  return ways[sign(to.x - from.x) + 1][sign(to.y - from.y) + 1];
}

}  // namespace sandbox
