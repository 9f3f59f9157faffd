#pragma once
#include <cstdint>
#include <span>

namespace NetworkMain {
bool ItemUpgrade(uint64_t target, uint64_t material, bool bProtected);  // false: refused, and the player knows why
void CheckItemProtect(std::span<const uint64_t> items);                 // may a charm protect all of them?
}  // namespace NetworkMain
