#pragma once

// What the program frees lies scattered, and the system gets little of it by itself.
namespace heap {
void prepare();  // at the start
void trim();     // gives back what is free; takes some 2 ms, beside the frames too
}  // namespace heap
