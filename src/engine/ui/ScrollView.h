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
  float sensitivity = 60;                           // units for a notch of the wheel
  Vec2 velocity;                                    // units a second, dying out
  float keptAfterASecond = 0.135f;                  // of the velocity
  std::vector<std::function<void(Vec2)>> scrolled;  // with the normalized position

  SceneObject& content() const { return *content_; }
  void setContent(SceneObject& content) { content_ = content; }
  void setContentSize(Vec2 size);  // 0: as large as the window

  Vec2 offset() const;              // units that are hidden to the left and above
  void setOffset(Vec2 offset);      // kept inside the content
  Vec2 normalizedPosition() const;  // 0 left and bottom, 1 right and top
  void setNormalizedPosition(Vec2 position);
  void stop() { velocity = {}; }

  void onAttached() override;
  void onEnabled() override;
  void onDisabled() override;
  void onCopied(const Component& original) override;
  bool onPointerDown(PointerEvent&) override;
  bool onPotentialDrag(PointerEvent&) override;
  bool onBeginDrag(PointerEvent&) override;
  bool onDrag(PointerEvent&) override;
  bool onEndDrag(PointerEvent&) override;
  bool onWheel(PointerEvent&) override;

  static void settleAll(float seconds);  // the frame loop: inertia, then one event for each view that moved

 private:
  Vec2 room() const;  // how far the offset can go
  Ref<SceneObject> content_;
  bool dragging_ = false, moved_ = false;
  Vec2 toldOffset_, toldSize_, toldWindow_;
};
