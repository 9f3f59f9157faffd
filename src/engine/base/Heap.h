#pragma once

#include <cstddef>

// What the program frees lies scattered, and the system gets little of it by itself.
namespace heap {
void prepare();  // at the start
// So many pieces of up to this size come and go with each frame: they are used again, as fresh ones cost more than
// their use.
void reuse(size_t bytes, size_t atOnce);
// Gives back what is free. It takes some 2 to 4 ms, and whoever allocates meanwhile waits, beside the frames too: for
// when the game rests.
void trim();
}  // namespace heap
