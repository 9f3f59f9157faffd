#pragma once
#include "engine/base/Math.h"
#include "engine/scene/Component.h"
#include "engine/scene/Listed.h"

class Painter;

// Content lays these over the picture of the world; animations may move their values.

// As through a lens: above 0 the middle bulges, below it the rim does.
class VolumeProfileContoller : public Component, public Listed<VolumeProfileContoller> {
 public:
  float _Intensity = 0, xMultiplier = 1, yMultiplier = 1, scale = 1;
  Vec2 center{0.5f, 0.5f};
  void Setup();
  bool IsActive() const { return enabledInScene() && (_Intensity != 0 || scale != 1); }
  void Render(Painter& painter) const;
};

// What is bright glows.
class VolumeProfileContoller_Bloom : public Component, public Listed<VolumeProfileContoller_Bloom> {
 public:
  float _Intensity = 0;
  void Setup() { _Intensity = std::max(_Intensity, 0.0f); }
  bool IsActive() const { return enabledInScene() && _Intensity > 0; }
  void Render(Painter& painter) const;
};
