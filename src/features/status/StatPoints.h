#pragma once
#include <array>

namespace NetworkProcess {
// What each base stat is to be, in CHARACTER_STAT's order, and how many points that takes.
void SendCharStatUp(const std::array<int, 6>& totals, int spent);
}  // namespace NetworkProcess
