#include "core/Costs.h"

#include "core/Icons.h"
#include "core/Items.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Lists.h"

namespace {
const std::vector<int>& eventCoins() { return TextDataHolder::GetTextData_Define().List_EventCost_Value; }
int eventCoin(size_t place) { return place < eventCoins().size() ? eventCoins()[place] : 0; }
}  // namespace

int UIManager::GetPriceTypeItemindex(enum_CostType coinType) {
  switch (coinType) {
    case enum_CostType::Merits: return int(CoinItemIndex::Merits);
    case enum_CostType::Heughyeolgong: return int(CoinItemIndex::Heughyeolgong);
    case enum_CostType::Hwanghyeolgong: return int(CoinItemIndex::Hwanghyeolgong);
    case enum_CostType::Confirmed_Heughyeolgong: return int(CoinItemIndex::Confirmed_Heughyeolgong);
    case enum_CostType::AwakeCost: return int(CoinItemIndex::AwakeCost);
    case enum_CostType::BangpaCoin: return int(CoinItemIndex::BangpaCoin);
    case enum_CostType::Junbul_Merits: return int(CoinItemIndex::Junbul_Merits);
    case enum_CostType::EventCoin_1: return eventCoin(0);
    case enum_CostType::EventCoin_2: return eventCoin(1);
    case enum_CostType::EventCoin_3: return eventCoin(3);  // the third coin stands fourth in the operator's list
    default: return 0;
  }
}

int64_t UIManager::GetValueOfPriceType(enum_CostType coinType) {
  switch (coinType) {
    case enum_CostType::Coin: return GameMain::money;
    case enum_CostType::Silver: return GameMain::silver;
    case enum_CostType::Gold: return GameMain::rubies;
    case enum_CostType::Mileage: return GameMain::mileage;
    case enum_CostType::PetEXP: return GameMain::PetExp;
    case enum_CostType::RelicEnergy: return GameMain::relicEnergy;
    case enum_CostType::SkillExp: return GameMain::skillExp;
    default: break;
  }
  const int item = GetPriceTypeItemindex(coinType);
  int64_t owned = 0;
  for (const auto& [unique, one] : GameMain::inventoryItems_New)
    if (item != 0 && one.index == item) owned += one.qtx;
  return owned;
}

bool UIManager::CheckCost(enum_CostType type, int cost) {
  switch (type) {
    case enum_CostType::Coin:
    case enum_CostType::Silver:
    case enum_CostType::Gold:
    case enum_CostType::Mileage: return GetValueOfPriceType(type) >= cost;
    case enum_CostType::Merits:
    case enum_CostType::Heughyeolgong:
    case enum_CostType::AwakeCost: return GameMain::GetMainItemInvenCnt_AmountItem(GetPriceTypeItemindex(type)) >= cost;
    default: return false;
  }
}

std::string UIManager::GetName_Goods(enum_CostType type) {
  switch (type) {
    case enum_CostType::Coin: return tr("SYSTEM.Money_Coin");
    case enum_CostType::Silver: return tr("SYSTEM.Money_Silver");
    case enum_CostType::Gold: return tr("SYSTEM.Money_Gold");
    case enum_CostType::PetEXP: return "신수 경험치";
    default: break;
  }
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(GetPriceTypeItemindex(type));
  return item ? item->GetName(false) : tr(nameOrNumber(type));
}

std::string UIManager::GetCostIconStr(enum_CostType type) {
  switch (type) {
    case enum_CostType::Coin:
    case enum_CostType::Coin_TrainingCenter: return "Goods_00";
    case enum_CostType::Silver:  // one sign stands for both
    case enum_CostType::Gold: return "Goods_02";
    case enum_CostType::Mileage: return "Mileage";
    case enum_CostType::Heughyeolgong: return "ITEM05003";
    case enum_CostType::PetEXP: return "ITEM07204";
    case enum_CostType::BangpaCoin: return "ITEM05004";
    case enum_CostType::RelicEnergy: return "Icon_Relic";
    case enum_CostType::SkillExp: return "Exp_Icon_Skill";
    default: break;
  }
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(GetPriceTypeItemindex(type));
  return item ? item->strItem_Sprite : "Goods_00";
}

std::string UIManager::GetCostIconStr(enum_CoinType type, int iIndex) {
  switch (type) {
    case enum_CoinType::Coin: return "Goods_00";
    case enum_CoinType::Pay_Dia:
    case enum_CoinType::Free_Dia: return "Goods_02";
    case enum_CoinType::Item: return fmt::format("ITEM{:05}", iIndex);
    case enum_CoinType::MapaePart: return "ITEM00001";
    case enum_CoinType::Mileage: return "Mileage";
    default: return "";
  }
}

Sprite UIManager::GetSprite_Goods(enum_CostType type) {
  return GetSprite(GetCostIconStr(type), AtlasType::BundleUIAtlas);
}
Sprite UIManager::GetSprite_Goods(enum_CoinType type, int iIndex) {
  return GetSprite(GetCostIconStr(type, iIndex),
                   type == enum_CoinType::Item ? AtlasType::BundleIconAtlas : AtlasType::BundleUIAtlas);
}

bool UIManager::IsCoinType(int index) {
  const auto& coins = eventCoins();
  return !nameOf(CoinItemIndex(index)).empty() || holds(coins, index);
}
