#pragma once
#include <vector>

#include "engine/world/TileMap.h"

// Finds the way over the tiles, eight directions from each, also between two that touch at a corner. It looks at no
// more than 1,000 tiles, all within 49 of the start.
class AStar {
 public:
  // The way as a stack: the start lies at the back, before it the first step; none is empty. With a `reach` it ends on
  // the first tile so close to the goal, whose own size counts too. `near`: where no way leads to the goal, the one to
  // the closest tile that was found.
  std::vector<Cell> Algorithm(Cell start, Cell goal, bool near, int reach = 0, int goalSize = 0);
  int looked = 0;  // at so many tiles

 private:
  struct Node {
    Cell Position;
    Node* Parent = nullptr;
    int G = 0, H = 0, slot = -1;  // among the open ones
    bool known = false, closed = false;
    int F() const { return G + H; }
  };
  Node* GetNode(Cell cell);  // none: too far from the start, or nobody can go there
  void ExamineNeighbours(Node& current);
  void open(Node& node);
  void close(Node& node);
  Node* best() const;  // none: all are closed
  static std::vector<Cell> CreatePath(const Node* end);

  Cell startPos, goalPos;
  std::vector<Node> nodes_;
  // The open ones. A new one takes the place that was freed last; among equals the first place wins.
  std::vector<Node*> slots_;
  std::vector<int> free_;
};
