/*
 * Loads the item table into one map by item index and answers small questions about a single row:
 * its name, its explanation, whether it is a potion, its frame grade. While loading, rows of
 * certain detail types are also noted as the first health potion, the lucky charm, the ring stone,
 * or in the stone maps. Those maps point at rows of the main map, so the rows must stay in place.
 */
#include "data/items/TextData_ItemInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_ItemInfo", TextData_ItemInfo, GetTextData_ItemInfo)

namespace {
// Eight pairs of columns, a stat and its values. An unused pair has stat 0, and its value column
// must still be skipped or the later columns would shift. iFirstStat stays -1 when the first pair
// is unused, even if a later one is filled.
void readStats(TableRow& r, _TextData_ItemInfo_New& x) {
  for (int pair = 0; pair < 8; ++pair) {
    int stat = 0;
    r >> stat;
    if (stat == 0) {
      r.skip();
      continue;
    }
    if (pair == 0) x.iFirstStat = stat;
    std::vector<int> values;
    r >> values;
    if (!x.dicItem_Stats.add(stat, std::move(values)))
      r.fail(fmt::format("_TextData_ItemInfo 옵션 중복{} / {}", x.iItem_Index, stat));
  }
}
}  // namespace

bool TextData_ItemInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_ItemInfo_New x;
    r >> x.iItem_Index >> translated(x.strItem_Name) >> translated(x.strItem_Explain) >> x.iItem_EquipType >>
        x.iItem_EquipLoc >> x.iItem_BaseType >> x.iItem_DetailType >> x.iItem_ItemRank >> x.strItem_Sprite >>
        x.strItem_Model >> x.iItem_Job >> x.iItem_UseLimitLevel >> x.iItem_RegistLimitLevel >> x.iSpecialIndex;
    // A lone "0" marks an item without an explanation, and must not reach the screen as text.
    if (x.strItem_Explain == "0") x.strItem_Explain.clear();
    readStats(r, x);
    r >> x.iItem_OverlapMaxCnt >> x.iItem_Weight >> x.iItem_ReuseTime >> x.iItem_ShareReuseTime >>
        x.iItem_DurationTime >> x.iItem_UsageType >> x.iItem_UsageTime >> x.iItem_SellingType >> x.iItem_SellingPrice >>
        x.iItem_DealType >> x.iItem_SetInfoID >> x.iItem_AutoQuickSlot >> x.iItem_GetType >> x.iItem_Broadcast >>
        x.iItem_UseLog >> x.iItem_UseSuJib >> x.iItem_SafeUpgrade >> x.iOverLabGroupNum >>
        optionally(x._i32Client_ETCOption);
    std::vector<int> points, makeTabs;
    r >> points >> makeTabs;
    // Points are keyed by their place in the list: 5 and 7 become {0: 5, 1: 7}.
    for (size_t i = 0; i < points.size(); ++i) x.dicItem_Point.add(int(i), points[i]);
    if (makeTabs.size() < 2) r.fail("the crafting tabs are a main and a sub tab");
    x._iMakeMainTab = makeTabs[0];
    x._iMakeSubTab = makeTabs[1];

    // Index and type are copied out first because x is moved into the map on the way.
    const int index = x.iItem_Index;
    const ItemDetailType type{x.iItem_DetailType};
    r.add(m_dicTextData_ItemInfo_New, index, std::move(x));
    const _TextData_ItemInfo_New* row = find(index);
    // The test for -1 keeps the first potion; the two indexes below are overwritten by each later
    // match.
    if (type == ItemDetailType::HEALTHPOTION && HpPotion == -1) HpPotion = index;
    if (type == ItemDetailType::EnchantStorn_Lucky) _iEnchantLuckyItemIndex = index;
    if (type == ItemDetailType::EnchantStorn_Ring) _iEnchantCashIndex = index;
    if (type == ItemDetailType::EnchantStorn_Whepone || type == ItemDetailType::EquipDegrade)
      m_dicTextData_ItemInfoEnchant.add(index, row);
    if (type == ItemDetailType::StatChange) m_dicTextData_ItemInfoCreation.add(index, row);
  });
}

std::string _TextData_ItemInfo_New::GetName(bool bBoundType) const {
  return bBoundType ? strItem_Name + translation("UI.ITEMNAME.TAG.BOUND") : strItem_Name;
}

std::string _TextData_ItemInfo_New::GetExplain() const {
  return replaced(replaced(strItem_Explain, "|", "\n"), " ", "\u00A0");  // a phrase doesn't wrap inside
}

bool _TextData_ItemInfo_New::CheckCanPotionRegist() const {
  const ItemDetailType type{iItem_DetailType};
  return type == ItemDetailType::HEALTHPOTION || type == ItemDetailType::MANAPOTION;
}

// An item with options from the special creation table gets frame 1 whatever its rank, so rank 4
// gives 1 there and 4 otherwise.
int _TextData_ItemInfo_New::GetBaseCusumGrade() const {
  return CheckUniqueIndexUseSpecialTextData() == 1 ? 1 : iItem_ItemRank;
}
