#pragma once
#include "engine/base/State.h"
#include "engine/ui/View.h"

// The main screen is made of panels. Each has its own file and its node in assets/layouts/MainScreen.json, and fetches
// what it shows when it is told that this has changed; nobody else knows it:
//   class Currencies : public HudPanel { … void OnPurseChanged() override; };
//   HUD_PANEL(Currencies, "UI_SaveMode_GoldCon", 20)     // in the .cpp: the class, its node, when it is told
// Without a node ("") it has the whole screen. An empty node is filled by the layout of the panel's own name. Any other
// View can be a panel too; it is told nothing.
class HudPanel : public View {
 public:
  virtual void OnWorldEntered() {}  // after each entry into the world: ask the server for what it shows
  virtual void OnMapEntered() {}    // each time the player's character comes to a map
  virtual void OnPurseChanged() {}
  virtual void OnLevelChanged() {}   // or the experience
  virtual void OnHealthChanged() {}  // or inner power, shield, combat power
  virtual void OnItemsChanged() {}   // or quick slots, potions, skills
};
void tellHud(void (HudPanel::*changed)());  // does nothing while there is no main screen

// The main screen stands from a character's first map until he signs out, so the next one finds nothing of his.
namespace BaseScreenUI {
extern State<Ref<SceneObject>> screen;
extern State<bool> lineWasLost;               // until the player is back on a map
extern State<std::vector<Ref<View>>> panels;  // in the order in which they are told
void build();
void remove();
void define(int place, std::string node, View& (*add)(SceneObject& node));
template <class T>
T* panel() {  // none: there is no main screen
  for (const Ref<View>& one : panels)
    if (T* found = dynamic_cast<T*>(one.get())) return found;
  return nullptr;
}
}  // namespace BaseScreenUI

struct HudPanelDefinition {
  HudPanelDefinition(int place, const char* node, View& (*add)(SceneObject& node)) {
    BaseScreenUI::define(place, node, add);
  }
};
#define HUD_PANEL(Class, Node, Place)                           \
  static const HudPanelDefinition hudPanel_##Class{Place, Node, \
                                                   [](SceneObject& node) -> View& { return node.add<Class>(); }};
