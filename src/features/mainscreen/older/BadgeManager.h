#pragma once
#include "engine/scene/SceneObject.h"

// Marks what is new on the older main screen: each button of its menu, the one that unfolds it, and those beside it.
// The screens mark their own tabs.
class BadgeManager {
 public:
  void attach(SceneObject& screen);
  void CheckMenuIcon();
  static void Every10SecondsBadgeCheck();  // what searches the whole bag: can a relic be begun?

  // What no other store keeps: the server has told something about this button, or the player has opened it since.
  static void told(std::string_view button, bool on);
  static void seen(std::string_view button) { told(button, false); }
  static bool isTold(std::string_view button);

 private:
  Ref<SceneObject> Image_Badge_Menu_Icon;
  std::vector<Ref<SceneObject>> badges_;  // as the buttons are listed
};
