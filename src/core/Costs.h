#pragma once
#include "data/CostType.h"
#include "engine/Precompiled.h"
#include "engine/draw/Painter.h"

// What shop and event rewards are priced in.
NAMED_ENUM(enum_CoinType, int, Coin = 0, Pay_Dia = 1, Free_Dia = 2, SANGPYEONGTONGBO = 3, REAL_MONEY = 4, Item = 5,
           MapaePart = 6, Mileage = 7)
// Items that serve as money.
NAMED_ENUM(CoinItemIndex, int, Merits = 5001, Heughyeolgong = 5003, BangpaCoin = 5004, Junbul_Merits = 5007,
           Hwanghyeolgong = 5008, Confirmed_Heughyeolgong = 5009, AwakeCost = 5010)

// Whatever a price is paid in: its name, its picture, how much of it the player has.
namespace UIManager {
int GetPriceTypeItemindex(enum_CostType coinType);  // the item that stands for it; 0: none
int64_t GetValueOfPriceType(enum_CostType coinType);
bool CheckCost(enum_CostType type, int cost);  // can the player pay? Of an item only the first stack counts
std::string GetName_Goods(enum_CostType type);
std::string GetCostIconStr(enum_CostType type);
std::string GetCostIconStr(enum_CoinType type, int iIndex);
Sprite GetSprite_Goods(enum_CostType type);
Sprite GetSprite_Goods(enum_CoinType type, int iIndex);
bool IsCoinType(int index);  // is this item money?

// The same for a kind that comes as a number.
inline int GetPriceTypeItemindex(int coinType) { return GetPriceTypeItemindex(enum_CostType(coinType)); }
inline int64_t GetValueOfPriceType(int coinType) { return GetValueOfPriceType(enum_CostType(coinType)); }
inline std::string GetName_Goods(int type) { return GetName_Goods(enum_CostType(type)); }
inline Sprite GetSprite_Goods(int type) { return GetSprite_Goods(enum_CostType(type)); }
}  // namespace UIManager
