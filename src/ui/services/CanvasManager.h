#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Listed.h"
#include "engine/scene/SceneObject.h"
#include "net/Unique.h"

// The name plates and bars of those in the field. They are drawn on the screen, over their owner, and go back to it
// when it leaves.
struct HeadUp {
  Ref<SceneObject> canvas;  // none: this kind of object has none
  Ref<SceneObject> target;  // the point that it follows
  Ref<SceneObject> home;    // where it hangs otherwise
};
namespace field {
HeadUp headUpOf(FieldId unique);
}

namespace CanvasManager {
inline Ref<SceneObject> FieldCheck_Canvas(FieldId unique) { return field::headUpOf(unique).canvas; }
inline Ref<SceneObject> FieldCheck_Pos(FieldId unique) { return field::headUpOf(unique).target; }
inline Ref<SceneObject> FieldCheck_Parent(FieldId unique) { return field::headUpOf(unique).home; }
void CanvasIn(FieldId unique);
void CanvasOut(FieldId unique);
bool CanvasCheck(FieldId unique);
}  // namespace CanvasManager

// Keeps its object over a point of the world.
class FollowCanvas : public Component, public Listed<FollowCanvas> {
 public:
  Ref<SceneObject> go_Name;  // while it is hidden nothing moves; none: always
  void SetTargetTr(SceneObject* Target, FieldId ui32_unique);
  void onLateFrame() override;
  void onDisabled() override { tr_Target = nullptr; }

 private:
  void place();
  Ref<SceneObject> tr_Target;
  FieldId unique;
};
