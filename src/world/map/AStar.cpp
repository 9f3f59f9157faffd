#include "world/map/AStar.h"

#include "engine/world/CellDistance.h"
#include "world/map/Tiles.h"

namespace {
constexpr int farthest = 49, side = 2 * farthest + 1, most = 1000;
}  // namespace

std::vector<Cell> AStar::Algorithm(Cell start, Cell goal, bool near, int reach, int goalSize) {
  looked = 0;
  if (distance(start, goal) <= 1 && !GameMain::IsTileAvailable(goal)) return {};
  if (reach > 0 && distance(start, goal) <= reach + goalSize) return {};
  startPos = start, goalPos = goal;
  nodes_.assign(size_t(side * side), {});
  slots_.clear(), free_.clear();

  Node* current = &nodes_[nodes_.size() / 2];
  current->Position = start;
  current->known = true;
  open(*current);
  const Node *const first = current, *nearest = first;
  for (; current && looked < most; ++looked) {
    ExamineNeighbours(*current);
    close(*current);
    if (nearest == first || current->H < nearest->H) nearest = current;
    current = best();
    if (current && (current->Position == goal || (reach > 0 && distance(current->Position, goal) <= reach + goalSize)))
      return CreatePath(current);
  }
  return near && nearest != first ? CreatePath(nearest) : std::vector<Cell>();
}

AStar::Node* AStar::GetNode(Cell cell) {
  if (distance(cell, startPos) > farthest) return nullptr;
  Node& node = nodes_[size_t((cell.y - startPos.y + farthest) * side + cell.x - startPos.x + farthest)];
  if (!node.known) {
    node.known = true;
    node.Position = cell;
    node.closed = !GameMain::IsTileAvailable(cell);
  }
  return node.closed ? nullptr : &node;
}

void AStar::ExamineNeighbours(Node& current) {
  for (int x = 1; x >= -1; --x)
    for (int y = 1; y >= -1; --y) {
      Node* const next = GetNode({current.Position.x + x, current.Position.y + y});
      const int cost = current.G + (x != 0 && y != 0 ? 14 : 10);
      if (!next || next == &current || (next->slot >= 0 && cost >= next->G)) continue;
      next->Parent = &current;
      next->G = cost;
      next->H = 10 * (std::abs(next->Position.x - goalPos.x) + std::abs(next->Position.y - goalPos.y));
      if (next->slot < 0) open(*next);
    }
}

void AStar::open(Node& node) {
  if (free_.empty()) {
    node.slot = int(slots_.size());
    slots_.push_back(&node);
  } else {
    node.slot = free_.back();
    free_.pop_back();
    slots_[size_t(node.slot)] = &node;
  }
}
void AStar::close(Node& node) {
  node.closed = true;
  slots_[size_t(node.slot)] = nullptr;
  free_.push_back(node.slot);
  if (free_.size() == slots_.size()) slots_.clear(), free_.clear();
}
AStar::Node* AStar::best() const {
  Node* best = nullptr;
  for (Node* node : slots_)
    if (node && (!best || node->F() < best->F())) best = node;
  return best;
}

std::vector<Cell> AStar::CreatePath(const Node* end) {
  std::vector<Cell> path;
  for (; end; end = end->Parent) path.push_back(end->Position);
  return path;
}
