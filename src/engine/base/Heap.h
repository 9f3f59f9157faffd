#pragma once

#include <cstddef>

// What the program frees lies scattered, and the system gets little of it by itself.
namespace heap {
void prepare();  // at the start
// Gives back what is free. It takes some 2 to 4 ms, and whoever allocates meanwhile waits, beside the frames too: for
// when the game rests.
void trim();
}  // namespace heap
