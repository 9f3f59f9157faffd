#pragma once
#include <functional>

// Work that would hold up a frame: writing files, opening packages. It runs on a thread of its own, one piece after
// the other, and touches nothing of the game.
namespace Background {
void run(std::function<void()> work, std::function<void()> then = {});  // `then` on the main thread, in any case
// The same for what the next frame waits for and takes a few milliseconds at most: it passes all that is being drawn.
void runSoon(std::function<void()> work, std::function<void()> then = {});
void finish();  // waits until all of it is done; the last thing before the program ends
}  // namespace Background
