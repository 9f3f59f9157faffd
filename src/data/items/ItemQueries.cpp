#include "data/items/TextData_ItemInfo.h"

namespace {
bool allows(const _TextData_ItemInfo_New* item, DealBit bit) { return item && (item->iItem_DealType & uint32_t(bit)); }

// The groups of a detail type: one for the lists of equipment, one for changing options.
struct ClassTypes {
  int list, optionChange;
};
ClassTypes classTypes(int detailType) {
  using enum ItemDetailType;
  switch (ItemDetailType(detailType)) {
    case CAP:
    case TOP:
    case BOTTOM:
    case SHOES: return {0, 0};
    case SWORD:
    case BOW:
    case FAN: return {3, 0};
    case MONK:
    case Needle: return {3, 99};
    case GUN:
    case FIST: return {3, 1};
    case SHIELD: return {0, 2};
    case NECKLACE:
    case BRACELET:
    case RING:
    case BELT: return {4, 3};
    case PAULDRONS: return {0, 3};
    case GLOVES: return {0, 99};
    case NORIGAE:
    case TOSHI: return {4, 99};
    case MISFORTUNE_GUARD: return {99, 3};
    case AXE:
    case LEATHER_KNIFE:
    case PICKAXE:
    case FISHING_ROD:
    case SICKLE:
    case HOMI: return {5, 5};
    default: return {99, 99};
  }
}
}  // namespace

bool TextData_ItemInfo::IsCanSellItem(int iItemIndex, bool IsBound) const {
  return !IsBound && allows(find(iItemIndex), DealBit::Sell);
}
bool TextData_ItemInfo::IsCanTradeItem(int iItemIndex, bool IsBound) const {
  return !IsBound && allows(find(iItemIndex), DealBit::Trade);
}
bool TextData_ItemInfo::IsCanStorageItem(int iItemIndex, bool) const {
  return allows(find(iItemIndex), DealBit::Store);
}
bool TextData_ItemInfo::IsCanDeleteItem(int iItemIndex) const { return allows(find(iItemIndex), DealBit::Delete); }
bool TextData_ItemInfo::IsCanWorldTradeItem(int iItemIndex, bool IsBound) const {
  return !IsBound && allows(find(iItemIndex), DealBit::WorldTrade);
}

bool TextData_ItemInfo::IsCanUpgradeItem(int iItemIndex) const {
  const auto* item = find(iItemIndex);
  return item && item->iItem_SafeUpgrade >= 0;
}

bool TextData_ItemInfo::SellTypeCheck(int iItemIndex, int, int iShopType) const {
  const auto* item = find(iItemIndex);
  return item && item->iItem_SellingType == iShopType;
}

int TextData_ItemInfo::GetItemIndex(const std::string& strName) const {
  const std::string name = replaced(strName, "_", " ");
  for (const auto& [index, item] : m_dicTextData_ItemInfo_New)
    if (item.strItem_Name == name) return index;
  return -1;
}

int TextData_ItemInfo::GetItemClassType(int _iIndex) const {
  const auto* item = find(_iIndex);
  return item ? classTypes(item->iItem_DetailType).list : -1;
}

int TextData_ItemInfo::GetItemClassType_OptionChange(int _iIndex) const {
  const auto* item = find(_iIndex);
  return item ? classTypes(item->iItem_DetailType).optionChange : -1;
}

int TextData_ItemInfo::GetSpecialExchangeItemIndex() const {
  for (const auto& [index, item] : m_dicTextData_ItemInfo_New)
    if (item.iItem_DetailType == int(ItemDetailType::SpecialExchange)) return index;
  return 0;
}

int TextData_ItemInfo::GetEnchantMatterIndex(int iType) const {
  if (iType == 1) return _iEnchantCashIndex;
  if (iType != 0 || m_dicTextData_ItemInfoEnchant.empty()) return 0;
  return m_dicTextData_ItemInfoEnchant.begin()->first;
}

int TextData_ItemInfo::GetOptionTradeMatterIndex(int iRank) const {
  const int wanted = iRank >= int(enum_ItemRank_Vovadu::Hero) ? 3 : 1;
  for (const auto& [index, item] : m_dicTextData_ItemInfoCreation)
    if (item->iSpecialIndex == wanted) return index;
  return 0;
}
