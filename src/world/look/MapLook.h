#pragma once
#include <array>
#include <memory>
#include <optional>

#include "engine/scene/Component.h"
#include "engine/scene/Listed.h"
#include "world/look/Drawings.h"
#include "world/look/MapPlan.h"
#include "world/look/SceneryDrawing.h"
#include "world/look/WorldView.h"

// The ground of a map and what stands on it.
class MapLook : public Component, public Listed<MapLook> {
 public:
  void show(std::shared_ptr<const MapPlan> plan, float tileSize);

  // Covered by a window it draws nothing, but all is ready when that closes, wherever he has gone meanwhile.
  void drawGround(const WorldView& view, bool covered);
  // Long things come in columns, each with its own depth, so that people pass behind and before them.
  struct Column {
    float depth;
    size_t thing;
    Rect part;  // of its picture
  };
  struct Sought {  // nothing may hide him
    Vec3 foot;
    Vec3 body;  // where it shows
  };
  void addColumns(const WorldView& view, const std::vector<Sought>& sought, std::vector<Column>& columns);
  float depthOf(Vec3 foot, float away, const std::vector<Column>& columns) const;  // of somebody among them
  void draw(const WorldView& view, const Column& column) const;
  Color light() const { return plan_->light; }

 private:
  struct Spot {  // most things stand far away, and no more of them is read
    Vec3 at;
    float reach;
  };
  struct Standing {
    const SceneryDrawing* drawing = nullptr;  // of this frame, as the next two: where it shows, and how far away
    Rect area{};
    float away = 0;
    struct {
      Vec2 foot;
      float lean = 0, high = 0;
    } wall;  // it runs across its area; its height is 0 for all else
    float alpha = 1;
    double seenAt = 0;  // while nobody looks it changes all the same
    bool hides(Vec3 body) const;
  };
  enum class Place { Away, Near, Seen };  // of a piece of the ground; the near ones may be seen soon
  Place placeOf(const WorldView& view, int pieceX, int pieceY, float near, const std::array<Vec3, 4>& corners) const;
  const SceneryDrawing* drawingOf(const WorldView& view, const MapThing& thing) const;
  bool place(const WorldView& view, size_t number);  // false: it doesn't show
  void addColumnsOf(size_t number, std::vector<Column>& columns) const;
  static void fade(Standing& thing, const std::vector<Sought>& sought, const std::vector<int>& before);
  bool holds(size_t number, Vec3 foot) const;  // within its walls, or beneath its roof

  struct Piece {
    std::shared_ptr<Picture> picture;
    size_t bytes = 0;
  };
  const Piece* pieceAt(int pieceX, int pieceY);  // none until it is drawn
  void drawPiece(const WorldView& view, const Piece& piece, int pieceX, int pieceY) const;
  std::shared_ptr<const MapPlan> plan_ = std::make_shared<MapPlan>();
  float tile_ = 1;
  std::vector<Spot> spots_;  // one for each thing of the plan, as the next ones
  std::vector<Standing> standing_;
  Drawings<Piece> ground_{160 << 20};
};
