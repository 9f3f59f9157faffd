#pragma once
#include "world/look/ModelLook.h"

// What all that stands in the world has in common, so that it looks lit by one sun.
namespace light {
inline constexpr Vec2 shadowWay{0.86f, -0.51f};  // along x and z: where shadows fall

// On a dark map whoever is as near to it as it is large steps into its light.
class Lamp : public ModelLook {
 public:
  void drawFlat(const WorldView& view, const Seen& seen) override;  // as wide as `seen.scale`
  void draw(const WorldView&, const Seen&) override {}
  float height() const override { return 4; }
};
}  // namespace light
