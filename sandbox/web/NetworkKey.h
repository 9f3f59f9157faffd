#pragma once
#include <array>
#include <cstdint>
#include <string>

// Web service and game server use the same.
inline constexpr std::array<int32_t, 3> sampleNetworkKey{0x1A2B3C4D, 0x0F1E2D3C, -0x12345678};

// The three texts in which the packets' key travels: one of them carries it, the others are decoys.
std::array<std::string, 3> scrambleNetworkKey(const std::array<int32_t, 3>& key, uint32_t seed);
