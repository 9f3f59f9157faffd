#pragma once
#include "engine/Precompiled.h"
#include "engine/draw/Painter.h"

struct _TextData_NPCShopInfo_New;
struct NpcShopInfo_Limit;

// What traders ask for their products, and how many of one the player can buy. All that shows, checks or bounds a
// purchase reads these, so that it never disagrees with itself.
namespace shop {
int64_t unitPrice(const _TextData_NPCShopInfo_New& product);   // with the tax of this place
int64_t held(const _TextData_NPCShopInfo_New& product);        // of what it is paid in
Sprite priceSprite(const _TextData_NPCShopInfo_New& product);  // of what it is paid in
std::string priceName(const _TextData_NPCShopInfo_New& product);

// What is bought together with a product: it takes its share of money and room.
struct Listed {
  int64_t price = 0;
  int weight = 0;
};
// How many can be bought: as limit, money and weight allow, without being overloaded when `unburdened`.
// -1: there is no such product.
int mostToBuy(int product, const Listed& others = {}, bool unburdened = false);

void takeLimits(std::span<const NpcShopInfo_Limit> bought);  // in this period, as the server tells; of others none
}  // namespace shop

namespace GameMain {
constexpr int unbounded = 200'000'000;
int GetMaxNum_BaseOnMoney(int ProductId, int64_t ExceptionCoin);  // beside so much that is spent already
int GetMaxNum_BaseOnLimit(int ProductId);                         // in this period
}  // namespace GameMain
