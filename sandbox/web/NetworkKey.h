#pragma once
#include <array>
#include <cstdint>
#include <string>

// The three texts in which the packets' key travels: one of them carries it, the others are decoys.
std::array<std::string, 3> scrambleNetworkKey(const std::array<int32_t, 3>& key, uint32_t seed);
