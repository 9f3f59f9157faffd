#pragma once
#include "engine/draw/Input.h"
#include "engine/draw/Painter.h"

// What he plays on: it opens a window that nobody sees, plays sounds that nobody hears, and tells the game of his hands
// as a system does.
namespace machine {
void start();
std::unique_ptr<Painter> window(int width, int height);
void tell(const InputEvent& event);
void useMouse(bool his);  // in place of his first finger; its keyboard has all keys
void watch(bool his);     // he looks at it, frame after frame: that takes long
void loseCard();          // its graphics card begins anew, without a picture
}  // namespace machine
