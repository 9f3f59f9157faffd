#pragma once
#include <string>

#include "world/look/ModelLook.h"

// The icon of that name on the ground: what is to be picked up hops on a ring, what grows or was put there stands.
class SpriteLook : public ModelLook {
 public:
  SpriteLook(std::string_view sprite, bool stands) : sprite_(sprite), stands_(stands) {}
  void drawFlat(const WorldView& view, const Seen& seen) override;
  void draw(const WorldView& view, const Seen& seen) override;
  float height() const override { return 0.8f; }

 private:
  std::string sprite_;
  bool stands_;
};
