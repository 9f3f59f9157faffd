#pragma once
#include <functional>
#include <memory>

#include "engine/base/Math.h"
#include "engine/scene/SceneObject.h"

enum class Ease {
  Linear,
  InQuad,
  OutQuad,
  InOutQuad,
  InCubic,
  OutCubic,
  InOutCubic,
  InSine,
  OutSine,
  InOutSine,
  OutBack,
  OutBounce
};
float eased(Ease ease, float t);

// A value on its way from one end to the other. It starts at `from` at once, even when it waits first; it goes on
// while its object is hidden, and is gone without a word when the object is.
//   tween(panel, 1, 0, 0.5f, [=](float a) { panel.alpha(a); }).delay(0.2f).then([=] { panel.hide(); });
class Tween {
 public:
  struct Motion;
  explicit Tween(std::shared_ptr<Motion> motion) : motion_(std::move(motion)) {}
  Tween() = default;
  Tween& ease(Ease ease);
  Tween& delay(double seconds);
  Tween& loop(int times, bool backAndForth = false);  // -1: for ever
  Tween& then(std::function<void()> done);            // in a later frame; not when stopped
  void stop();                                        // stays where it is
  void rewind();                                      // back to the start, and stops
  bool running() const;

  static void stopAll(const SceneObject& target);
  static void frame();
  static void clear();

 private:
  std::shared_ptr<Motion> motion_;
};
Tween tween(SceneObject& target, float from, float to, double seconds, std::function<void(float)> set);
Tween shake(SceneObject& target, float strength, double seconds, int times = 10);  // comes to rest where it was
