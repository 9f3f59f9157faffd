#pragma once
#include <string>

#include "world/look/ModelLook.h"

// What lies on the ground to be picked up: the icon of that name, hopping on a ring.
class SpriteLook : public ModelLook {
 public:
  explicit SpriteLook(std::string_view sprite) : sprite_(sprite) {}
  void drawFlat(const WorldView& view, const Seen& seen) override;
  void draw(const WorldView& view, const Seen& seen) override;
  float height() const override { return 0.8f; }

 private:
  std::string sprite_;
};
