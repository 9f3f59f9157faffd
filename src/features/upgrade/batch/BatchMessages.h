#pragma once
#include <cstdint>
#include <span>

struct SP_ITEMMULTIENCHANT;

// Several items take a step at once, with a stone each.
namespace NetworkMain {
void ItemMultiUpgrade(std::span<const uint64_t> items, uint64_t material, bool bProtected);
}
namespace NetworkProcess {
void ReceiveItemMultiEnchant(const SP_ITEMMULTIENCHANT& reply);
}
