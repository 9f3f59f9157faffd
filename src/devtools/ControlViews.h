#pragma once
#include "engine/scene/Component.h"

class Painter;

// What the player's control reckons with, drawn on the ground: the way that was found, tiles on which somebody stands,
// the border of what he sees and what came into it with his last step. On developers' builds End shows and hides it;
// meanwhile Up and Down let him walk on and on, Right lets him count in the chat, Home stops him.
class ControlViews : public Component {
 public:
  static void install();
  void onFrame() override;
  void onDestroyed() override;
  static void draw(Painter& painter);

 private:
  void run(Routine test);
  RoutineHandle test_;
};
