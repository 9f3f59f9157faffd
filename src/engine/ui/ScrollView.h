#pragma once
#include <functional>
#include <vector>

#include "engine/scene/Listed.h"
#include "engine/ui/Pointer.h"

// A window on something larger: its own rectangle shows a part of `content()`, which hangs from the upper left corner.
// Fingers, the wheel and code move it; listeners hear of it once in the frame, after everything else has moved.
class ScrollView : public Component, public PointerTarget, public Listed<ScrollView> {
 public:
  bool horizontal = false, vertical = true;
  float sensitivity = 60;           // units for a notch of the wheel
  Vec2 velocity;                    // units a second, dying out
  float keptAfterASecond = 0.135f;  // of the velocity
  float slowest = 5;                // what is slower stands still
  float give = 0;                   // of a movement past an end, from where it glides back; 0: it stops at the end
  std::vector<std::function<void(Vec2)>> scrolled;  // with the normalized position

  SceneObject& content() const { return *content_; }
  void setContentSize(Vec2 size);  // 0: as large as the window

  Vec2 offset() const;              // units that are hidden to the left and above
  void setOffset(Vec2 offset);      // kept inside the content
  Vec2 normalizedPosition() const;  // 0 left and bottom, 1 right and top
  void setNormalizedPosition(Vec2 position);
  void glideTo(Vec2 offset, float seconds);  // until something else moves it
  void stop() { velocity = {}, glide_ = {}; }
  bool moving() const { return dragging_ || velocity != Vec2{} || glide_.length > 0; }

  void onAttached() override;
  void onEnabled() override;
  void onDisabled() override;
  void onCopied(const Component& original) override;
  bool onPotentialDrag(PointerEvent&) override;
  bool onBeginDrag(PointerEvent&) override;
  bool onDrag(PointerEvent&) override;
  bool onEndDrag(PointerEvent&) override;
  bool onWheel(PointerEvent&) override;

  static void settleAll(float seconds);  // the frame loop: inertia, then one event for each view that moved

 private:
  struct Glide {
    Vec2 from, to;
    float time = 0, length = 0;
  };
  Vec2 room() const;  // how far the offset can go
  Vec2 inside(Vec2 offset) const;
  void place(Vec2 offset);
  void move(Vec2 way);
  void glide(float seconds);
  Glide glide_;
  Ref<SceneObject> content_;
  bool dragging_ = false, moved_ = false;
  Vec2 toldOffset_, toldSize_, toldWindow_;
};
