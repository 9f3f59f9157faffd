#pragma once
#include "world/look/ModelLook.h"

// A banner behind the saddle, with the mark of the rider's guild.
class FlagLook : public ModelLook {
 public:
  static constexpr float behindSaddle = 0.4f;
  static const Sprite& banner();  // its cloth at the top, as wide as the whole

  explicit FlagLook(float size) : size_(size) {}
  void draw(const WorldView& view, const Seen& seen) override;
  float height() const override { return 3.4f; }

 private:
  float size_;
};
