/*
 * Loads item options from two assets that share one column layout. The older map uses a single
 * packed key and backs GetData; the newer one nests type, grade and number, with a second map by
 * plain index.
 */
#include "data/items/TextData_ItemCreationInfo.h"

#include "data/TableRegistry.h"
#include "data/items/TextData_ItemInfo.h"

TABLE("Vovadu_ItemCreationInfo", TextData_ItemCreationInfo, GetTextData_ItemCreationInfo,
      &TextData_ItemCreationInfo::ReadTextData_Third, &TextData_ItemCreationInfo::ReadTextData_New)

namespace {
_TextData_ItemCreationInfo readOption(TableRow& r) {
  _TextData_ItemCreationInfo x;
  r >> x.iIndex >> x.iType >> x.iRank >> x.iTypeIndex >> x.iOption >> x.iValue >> x.iPerCent >> x.strOptionRank_Effect;
  return x;
}
}  // namespace

bool TextData_ItemCreationInfo::ReadTextData_Third(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    _TextData_ItemCreationInfo x = readOption(r);
    x.iTransIndex = GetKey(x.iType, x.iRank, x.iTypeIndex);
    // The first row of a key stays; a later one is only logged.
    if (!dicTextData_ItemCreationInfo.add(x.iTransIndex, x)) Log::log("{}", x.iTransIndex);
  });
}

bool TextData_ItemCreationInfo::ReadTextData_New(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    const _TextData_ItemCreationInfo x = readOption(r);
    r.add(dicTextData_indexKey_ItemCreationInfo, x.iIndex, x);
    // Here set lets the last row of a place win.
    dicTextData_ItemCreationInfo_New[x.iType][x.iRank].set(x.iTypeIndex, x);
  });
}

int TextData_ItemCreationInfo::GetKey(int iType, int iRank, uint32_t TypeIndex) {
  // Type 4, grade 3, number 12 gives 403012. Numbers from 1000 up would run into the grade digits.
  // Unsigned arithmetic keeps an overflow defined.
  return int(uint32_t(iType) * 100000u + uint32_t(iRank) * 1000u + TypeIndex);
}

// The unnamed argument has no effect; type and grade come from the item's own row.
const _TextData_ItemCreationInfo* TextData_ItemCreationInfo::GetData(int _iItemIndex, int, uint32_t TypeIndex) const {
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(_iItemIndex);
  if (!item) return nullptr;
  return dicTextData_ItemCreationInfo.find(GetKey(item->iItem_DetailType, item->iItem_ItemRank, TypeIndex));
}
