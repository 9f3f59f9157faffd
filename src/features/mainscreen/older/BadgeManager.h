#pragma once
#include "engine/scene/SceneObject.h"

// Marks what is new on the older menu's buttons, and on the one that unfolds it. Today's marks know what is new.
class BadgeManager {
 public:
  void attach(SceneObject& menu, SceneObject& menuButton);
  void CheckMenuIcon();

 private:
  Ref<SceneObject> Image_Badge_Menu_Icon;
  std::vector<Ref<SceneObject>> Image_Badge_InnerMenu_Icon;
};
