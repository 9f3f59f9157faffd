#pragma once
#include "engine/scene/Listed.h"
#include "engine/scene/Scenes.h"

struct Ray {
  Vec3 from, direction;  // direction of length 1
  Vec3 at(float distance) const { return from + direction * distance; }
};

// Looks along its object's z axis. Screen places are pixels from the lower left corner.
class Camera : public Component, public Listed<Camera> {
 public:
  bool orthographic = true;
  float orthographicSize = 5;  // half the height that it sees
  float fieldOfView = 60;      // degrees, upright
  int order = 0;               // the highest that is shown is the main one
  uint32_t layers = ~0u;       // those that it shows, one bit each

  Vec3 toScreen(Vec3 world) const;    // z: how far in front; below 0 it is behind
  Vec2 toViewport(Vec3 world) const;  // 0 to 1
  Ray rayThrough(Vec2 pixels) const;
  bool shows(const SceneObject& object) const { return Layers::contains(layers, object.layer); }
  static Camera* main();
  void onCopied(const Component& original) override;
};
