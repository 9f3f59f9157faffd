#pragma once

#include <cstddef>

// What the program frees lies scattered, and the system gets little of it by itself.
namespace heap {
void prepare();  // at the start
// So many pieces of up to this size come and go with each frame: they are used again, as fresh ones cost more than
// their use.
void reuse(size_t bytes, size_t atOnce);
void trim();  // gives back what is free; takes some 2 ms, beside the frames too
}  // namespace heap
