#pragma once
#include "world/look/MapPlan.h"
#include "world/look/ModelLook.h"

// What can be struck down though it never moves: a gate, a tower. It is drawn as what stands on the map.
class BuildingLook : public ModelLook {
 public:
  explicit BuildingLook(const MapThing& thing, float size = 1) : thing_(thing), size_(size) {}
  void drawFlat(const WorldView& view, const Seen& seen) override;
  void draw(const WorldView& view, const Seen& seen) override;
  float height() const override { return 3.4f * size_; }

 private:
  MapThing thing_;
  float size_;
};
