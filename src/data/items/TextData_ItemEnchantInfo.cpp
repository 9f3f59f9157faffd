/*
 * Loads the enhancement steps by group, grade and level, and finds a step or the level reachable
 * without risk. Loading also notes, per group and grade, the levels at which an item can break.
 */
#include "data/items/TextData_ItemEnchantInfo.h"

#include "data/TableRegistry.h"
#include "data/items/TextData_ItemInfo.h"

TABLE("Vovadu_ItemEnchantInfo", TextData_ItemEnchantInfo, GetTextData_ItemEnchantInfo,
      &TextData_ItemEnchantInfo::ReadTextData_New)

int _TextData_ItemEnchantInfo_New::GetMaterialIndex_With_GropIndex() const {
  // Groups 1 to 4 map to items 3901 to 3904, so group 2 needs 3902; other groups give 0.
  return iEnchant_ItemGrop >= 1 && iEnchant_ItemGrop <= 4 ? 3900 + iEnchant_ItemGrop : 0;
}

bool TextData_ItemEnchantInfo::ReadTextData_New(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_ItemEnchantInfo_New x;
    r >> x.iEnchant_ItemGrop >> x.iEnchant_Upgrade >> x.iEnchant_Rank >> x.iEnchant_Cost >> x.iEnchant_Per_Up >>
        x.iEnchant_Per_Perfect >> x.iEnchant_Per_Keep >> x.iEnchant_Per_Fail >> x.iEnchant_Per_Zero >>
        x.iEnchant_Per_Distruction >> notZero(x.iEnchant_Broadcast);
    if (r.more()) r >> translatedLines(x.StrUpgradeMsg);
    // Needs the group column, so it follows the reads.
    x.iEnchant_Material_ItemIndex = x.GetMaterialIndex_With_GropIndex();
    if (x.iEnchant_Per_Distruction > 0)
      m_dicTextData_ItemEnchantBreak[x.iEnchant_ItemGrop].add(x.iEnchant_Rank, x.iEnchant_Upgrade);
    m_dicTextData_ItemEnchantInfo_New[x.iEnchant_ItemGrop][x.iEnchant_Rank].add(x.iEnchant_Upgrade, x);
  });
}

const _TextData_ItemEnchantInfo_New* TextData_ItemEnchantInfo::GetTextData(int MaterialItemIndex, int ItemRank,
                                                                           int TryUpgradeValue) const {
  // The material's iSpecialIndex selects the group. A miss at any stage ends in null.
  const auto* stone = TextDataHolder::GetTextData_ItemInfo().find(MaterialItemIndex);
  const auto* grades = stone ? m_dicTextData_ItemEnchantInfo_New.find(stone->iSpecialIndex) : nullptr;
  const auto* levels = grades ? grades->find(ItemRank) : nullptr;
  return levels ? levels->find(TryUpgradeValue) : nullptr;
}

int TextData_ItemEnchantInfo::GetSafeStep(int iSpecialIndex, int iItemRank) const {
  const auto* grades = m_dicTextData_ItemEnchantInfo_New.find(iSpecialIndex);
  const auto* levels = grades ? grades->find(iItemRank) : nullptr;
  int safe = 0;
  // Takes the last level visited whose two success chances together reach certain; an uncertain
  // level in between doesn't end the search. The sum is made in 64 bits so it can't overflow. With
  // no such level the answer is 0.
  if (levels)
    for (const auto& [level, step] : *levels)
      if (int64_t(step.iEnchant_Per_Up) + step.iEnchant_Per_Perfect >= step.certain) safe = level;
  return safe;
}
