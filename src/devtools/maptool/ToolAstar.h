#pragma once
#include <deque>
#include <functional>
#include <optional>
#include <vector>

#include "engine/world/TileMap.h"

// Finds the map tool's ways, apart from the game's own search: straight steps cost 1, slanting ones the root of 2.
class ToolAstar {
 public:
  std::function<bool(Cell from, int x, int y)>
      CheckTileAccessible;  // may a step lead there? (0, 0): may one stand here?
  int size = 0;             // of the map; 0: it has no edge

  // Up to so many tiles beside the goal will do. No way leaves `_Path` empty.
  void FindPath(Cell start, Cell goal, int Scope);
  // The next tile; where it has been closed meanwhile, another way is looked for once. None: there is none.
  std::optional<Cell> GetNextToolNode(Cell CurrentPos);
  void ClearPath() { _Path.clear(), used_ = 0; }
  const std::vector<Cell>& path() const { return _Path; }

 private:
  struct ToolAstarNode {
    Cell _Position;
    const ToolAstarNode* _ParentNode = nullptr;  // from which it is reached; none: the start
    float Distance = 0, TargetDistance = 0;      // from the start, and straight on to the goal
    float Weight() const { return Distance + TargetDistance; }
  };
  ToolAstarNode& NewNode(Cell cell);
  std::deque<ToolAstarNode> _Nodepool;  // each search begins with them anew
  size_t used_ = 0;
  std::vector<Cell> _Path;  // the next one last, without the start
  Cell _Goal;
  int _Scope = 0;
};
