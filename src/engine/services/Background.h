#pragma once
#include <functional>

// Work that would hold up a frame: writing files, opening packages. It runs on a thread of its own, one piece after
// the other, and touches nothing of the game.
namespace Background {
void run(std::function<void()> work, std::function<void()> then = {});  // `then` on the main thread, in any case
void finish();  // waits until all of it is done; the last thing before the program ends
}  // namespace Background
