#pragma once
#include "engine/draw/Input.h"
#include "engine/ui/Canvas.h"

// A finger at a place of the screen, as the device tells it: counted from the top.
inline void feedTouch(InputPhase phase, Vec2 at, int finger = 1) {
  Input::feed({.kind = InputKind::Touch, .phase = phase, .id = finger, .position = {at.x, Screen::size().y - at.y}});
}
