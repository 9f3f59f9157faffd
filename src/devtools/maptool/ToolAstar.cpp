#include "devtools/maptool/ToolAstar.h"

#include "engine/base/OrderedMap.h"

namespace {
constexpr int most = 1000;  // tiles that a search looks around from

struct ToolAstarNode {
  Cell position, parent;  // the start is its own parent
  float Distance = 0, TargetDistance = 0;
  float Weight() const { return Distance + TargetDistance; }
};
int GetKey(Cell cell) { return int(uint32_t(cell.x) << 16 | uint32_t(cell.y)); }
float between(Cell a, Cell b) {
  const int x = a.x - b.x, y = a.y - b.y;
  return std::sqrt(float(x * x + y * y));
}
}  // namespace

void ToolAstar::FindPath(Cell start, Cell goal, int Scope) {
  ClearPath();
  _Goal = goal, _Scope = std::max(Scope, 0);
  // Among equally good tiles the first in the order of this map is taken, so that the same ways come out each time.
  OrderedMap<int, ToolAstarNode> open, closed;
  open[GetKey(start)] = {start, start, 0, between(start, goal)};
  while (!open.empty() && int(closed.size()) < most) {
    ToolAstarNode now = open.begin()->second;
    for (const auto& [key, node] : open)
      if (node.Weight() < now.Weight()) now = node;
    const Cell at = now.position;
    for (int x = at.x > 0 ? -1 : 0; x <= 1; ++x)
      for (int y = at.y > 0 ? -1 : 0; y <= 1; ++y) {
        const Cell next{at.x + x, at.y + y};
        const bool outside = size > 0 && (next.x >= size || next.y >= size);
        if (next == at || outside || !CheckTileAccessible(at, x, y) || closed.contains(GetKey(next))) continue;
        const float cost = now.Distance + between(at, next);
        const ToolAstarNode* known = open.find(GetKey(next));
        if (!known || cost < known->Distance) open.set(GetKey(next), {next, at, cost, between(next, goal)});
      }
    open.erase(GetKey(at));
    closed[GetKey(at)] = now;
    if (std::abs(at.x - goal.x) > _Scope || std::abs(at.y - goal.y) > _Scope) continue;
    for (Cell step = at; step != start; step = closed.at(GetKey(step)).parent) _Path.push_back(step);
    return;
  }
}

std::optional<Cell> ToolAstar::GetNextToolNode(Cell CurrentPos) {
  if (_Path.empty()) return {};
  if (!CheckTileAccessible(_Path.back(), 0, 0)) FindPath(CurrentPos, _Goal, _Scope);
  if (_Path.empty()) return {};
  const Cell next = _Path.back();
  _Path.pop_back();
  return next;
}
