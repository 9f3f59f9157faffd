#pragma once
#include <functional>
#include <string_view>
#include <vector>

#include "engine/world/Camera.h"

// An upright capsule that taps and rays can hit; off when its component is disabled.
class Collider : public Component, public Listed<Collider> {
 public:
  Vec3 center;  // from the object's place
  float radius = 0.5f, height = 2;
  void onCopied(const Component& original) override;
};

// The ground: a height for each place, answered without casting a ray.
class Ground : public Component, public Listed<Ground> {
 public:
  std::function<float(float x, float z)> height = [](float, float) { return 0.0f; };
  void onCopied(const Component& original) override;
};

struct RayHit {
  Ref<SceneObject> object;
  Vec3 point, normal;
  float distance = 0;
};
// Nearest first; `layers` one bit each.
std::vector<RayHit> castRay(const Ray& ray, float farthest, uint32_t layers = ~0u);
float groundHeight(float x, float z, float otherwise = 0);

// A rectangle that tells who enters and leaves it, once a fixed step: upright in the x/y plane, or on the ground, where
// its y runs along the world's z. The two kinds never meet.
class Area2D : public Component, public Listed<Area2D> {
 public:
  Vec2 center, size{1, 1};
  bool onGround = false;
  std::function<void(Area2D&other)> entered, left;  // `other.object().tag` says what it is
  Rect bounds() const;
  void onFixedStep() override;
  void onDisabled() override;
  void onCopied(const Component& original) override;

 private:
  std::vector<Ref<Area2D>> inside_;
};
