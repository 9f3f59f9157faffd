#include "data/items/TextData_SpecialItemCreationInfo.h"

#include "data/DamagedIndex.h"
#include "data/TableRegistry.h"
#include "data/items/TextData_ItemInfo.h"

TABLE("Vovadu_SpecialItemCreationInfo", TextData_SpecialItemCreationInfo, GetTextData_SpecialItemCreationInfo)

namespace {
constexpr int highestLevel = 10;
}

bool TextData_SpecialItemCreationInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SpecialItemCreationInfo x;
    x._i32Index = indexOrZero(r);
    r >> x._i32DetailType >> x._i32Grade >> x._i32TypeIndex >> x._i32ItemOption;
    for (int level = 0; level <= highestLevel; ++level) {
      int value;
      r >> value;
      if (value > 0) x._i32LastValue = value;
      x._Dic_EachUpgrade_Stat.add(level, value);
    }
    x._i32FirstValue = x._Dic_EachUpgrade_Stat.at(0);
    if (x._i32FirstValue == 0) Log::log("_TextData_SpecialItemCreationInfo 0강효과가 없음{}", x._i32Index);
    try {
      x._i32TransKey = GetKey(x._i32DetailType, x._i32Grade, uint32_t(x._i32TypeIndex));
      r.add(m_dic_textData_SpecialItemCreationInfo, x._i32TransKey, x);
      _m_dic_DetailTypeCheck.insert(x._i32DetailType);
    } catch (const Failure&) {
      Log::error("m_dic_textData_SpecialItemCreationInfo Error {}", x._i32Index);
    }
  });
}

int TextData_SpecialItemCreationInfo::GetKey(int iType, int iRank, uint32_t TypeIndex) {
  const int64_t key = int64_t(iType) * 100000 + int64_t(iRank) * 1000 + TypeIndex;
  if (TypeIndex > uint32_t(INT32_MAX) || key != int(key)) throw Failure("no key for such a special effect");
  return int(key);
}

const _TextData_SpecialItemCreationInfo* TextData_SpecialItemCreationInfo::GetData_WithFromServerUnique(
    int _iItemIndex, uint32_t TypeIndex) const {
  const auto* item = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(_iItemIndex);
  if (!item) return nullptr;
  return m_dic_textData_SpecialItemCreationInfo.find(GetKey(item->iItem_DetailType, item->iItem_ItemRank, TypeIndex));
}

bool TextData_SpecialItemCreationInfo::bHasData_WithItemIndex(int itemIndex) const {
  const auto* item = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(itemIndex);
  return item && _m_dic_DetailTypeCheck.contains(item->iItem_DetailType);
}

int _TextData_SpecialItemCreationInfo::valueAt(int level) const {
  return _Dic_EachUpgrade_Stat.get(level, level > highestLevel ? _i32LastValue : 0);
}

std::optional<StatFuntion::Item_GetStr_Diff> TextData_SpecialItemCreationInfo::GetItem_StatDiff_New(
    int i32ItemIndex, int i32Reinforcement, int i32TransIndex) const {
  const auto* row = m_dic_textData_SpecialItemCreationInfo.find(i32TransIndex);
  if (!row || !bHasData_WithItemIndex(i32ItemIndex)) return {};
  return StatFuntion::Item_GetStr_Diff(row->_i32ItemOption, row->valueAt(i32Reinforcement), 0);
}

std::vector<StatFuntion::Item_GetStr_Diff> TextData_SpecialItemCreationInfo::GetItem_StatDiff_New(
    int i32ItemIndex, int i32Reinforcement, std::span<const int> i32TransIndex) const {
  std::vector<StatFuntion::Item_GetStr_Diff> stats;
  for (int key : i32TransIndex)
    if (const auto stat = GetItem_StatDiff_New(i32ItemIndex, i32Reinforcement, key)) stats.push_back(*stat);
  return stats;
}
