#pragma once
#include <cstdint>

// Chance as players see it; tests seed it.
namespace Random {
void seed(uint64_t value);
int below(int end);                      // [0, end)
int between(int first, int end);         // [first, end)
float between(float first, float last);  // [first, last]
}  // namespace Random
