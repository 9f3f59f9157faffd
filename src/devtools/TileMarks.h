#pragma once
#include "engine/world/TileMap.h"
#include "world/look/ModelLook.h"

namespace devtools {
void markTile(const WorldView& view, Cell tile, Color color);  // on the ground
std::optional<Cell> tileUnder(Vec2 pixels);                    // none: the camera sees no ground there

// Whatever a tool draws flat on the ground, around the place that the camera sees.
class GroundMarks : public Visible {
 public:
  std::function<void(const WorldView& view, Cell middle)> marks;
  ModelLook& look() const override { return *look_; }
  Seen seen() const override;

 private:
  struct Look : ModelLook {
    explicit Look(const GroundMarks& its) : its(its) {}
    void drawFlat(const WorldView& view, const Seen& seen) override;
    void draw(const WorldView&, const Seen&) override {}
    float height() const override { return 1000; }  // never out of sight
    const GroundMarks& its;
  };
  std::unique_ptr<Look> look_ = std::make_unique<Look>(*this);
};
}  // namespace devtools
