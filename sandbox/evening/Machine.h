#pragma once
#include "engine/draw/Input.h"
#include "engine/draw/Painter.h"

// What he plays on: it opens a window that nobody sees, plays sounds that nobody hears, and tells the game of his hands
// as a system does.
namespace machine {
void start();
std::unique_ptr<Painter> window(int width, int height);
void tell(const InputEvent& event);
}  // namespace machine
