#pragma once
#include <set>
#include <vector>

#include "engine/draw/Input.h"

class Routine;

// What the player's hands did in this frame, for game code that asks instead of being called. Controls on a canvas get
// their taps and letters by themselves (see ui/Pointer.h).
struct Touch {
  int64_t id = 0;
  InputPhase phase = InputPhase::Moved;  // Began and Ended are each true in exactly one frame, however short the tap
  Vec2 position, delta;                  // pixels, from the lower left corner
  bool overCanvas = false;               // it began on a canvas, not in the world
};

namespace InputState {
bool wentDown(Key key);              // in this frame
const std::set<Key>& pressedKeys();  // all that did
const std::set<Key>& heldKeys();
bool isTyping();                      // the keys belong to a text
const std::vector<Touch>& touches();  // the mouse's left button counts as one while no finger is down
// What goes with the player's next tap waits for its end. The tap that has just brought it doesn't count.
Routine nextTap();

void readDevices();  // the frame loop: takes the events and hands them on
void forget();       // nothing is held any more
}  // namespace InputState
