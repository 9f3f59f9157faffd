#pragma once
#include <cstdint>
#include <span>

struct SP_ELEMENT_ENCHANT;
struct SP_FIVE_ELEMENTAL_COMBINE;
struct SP_FIVE_ELEMENT_ENCHANT;
struct SP_ITEM_CHECK_PROTECTED;
struct SP_ITEM_REFORGE;
struct SP_ItemEnchant;
struct SP_RING_ENCHANT;

// What the smith is asked. Each stands with its tab, and so does its answer.
namespace NetworkMain {
bool ItemUpgrade(uint64_t target, uint64_t material, bool bProtected);  // false: refused, and the player knows why
void CheckItemProtect(std::span<const uint64_t> items);                 // may a charm protect all of them?
void ItemReforgeTry(uint64_t target, uint64_t material);
void Item_RingUpgrade(uint64_t target, uint64_t material);
void ItemElementEnchant(uint64_t target, uint64_t material);
void ItemFIVE_ELEMENT_ENCHANT(uint64_t target, uint64_t material, int slot);  // counted from 1
void FiveGem_Combine(std::span<const uint64_t> gems, std::span<const int> counts);
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveItemEnchant(const SP_ItemEnchant& reply);
void ReceiveItemCheckProtected(const SP_ITEM_CHECK_PROTECTED& reply);
void ReceiveItemReforge(const SP_ITEM_REFORGE& reply);
void ReceiveRingEnchant(const SP_RING_ENCHANT& reply);
void ReceiveElementEnchant(const SP_ELEMENT_ENCHANT& reply);
void ReceiveFiveElementEnchant(const SP_FIVE_ELEMENT_ENCHANT& reply);
void ReceiveFiveElementalCombine(const SP_FIVE_ELEMENTAL_COMBINE& reply);
}  // namespace NetworkProcess
