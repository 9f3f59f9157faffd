#include "devtools/maptool/ToolAstar.h"

#include "engine/base/OrderedMap.h"

namespace {
int GetKey(Cell cell) { return int(uint32_t(cell.x) << 16 | uint32_t(cell.y)); }
float between(Cell a, Cell b) {
  const int x = a.x - b.x, y = a.y - b.y;
  return std::sqrt(float(x * x + y * y));
}
}  // namespace

ToolAstar::ToolAstarNode& ToolAstar::NewNode(Cell cell) {
  if (used_ == _Nodepool.size()) _Nodepool.emplace_back();
  return _Nodepool[used_++] = {._Position = cell, .TargetDistance = between(cell, _Goal)};
}

void ToolAstar::FindPath(Cell start, Cell goal, int Scope) {
  constexpr int most = 1000;  // tiles that a search looks around from
  ClearPath();
  _Goal = goal, _Scope = std::max(Scope, 0);
  // Among equally good tiles the first in the order of this map is taken, so that the same ways come out each time.
  OrderedMap<int, ToolAstarNode*> open, closed;
  open[GetKey(start)] = &NewNode(start);
  while (!open.empty() && int(closed.size()) < most) {
    const ToolAstarNode* now = open.begin()->second;
    for (const auto& [key, node] : open)
      if (node->Weight() < now->Weight()) now = node;
    const Cell at = now->_Position;
    for (int x = at.x > 0 ? -1 : 0; x <= 1; ++x)
      for (int y = at.y > 0 ? -1 : 0; y <= 1; ++y) {
        const Cell next{at.x + x, at.y + y};
        const bool outside = size > 0 && (next.x >= size || next.y >= size);
        if (next == at || outside || !CheckTileAccessible(at, x, y) || closed.contains(GetKey(next))) continue;
        const float cost = now->Distance + between(at, next);
        ToolAstarNode*& known = open[GetKey(next)];
        if (known && known->Distance <= cost) continue;
        if (!known) known = &NewNode(next);
        known->Distance = cost, known->_ParentNode = now;
      }
    closed[GetKey(at)] = open.at(GetKey(at));
    open.erase(GetKey(at));
    if (std::abs(at.x - goal.x) > _Scope || std::abs(at.y - goal.y) > _Scope) continue;
    for (; now->_ParentNode; now = now->_ParentNode) _Path.push_back(now->_Position);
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
