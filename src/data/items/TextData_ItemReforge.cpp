/*
 * Loads what reforging adds to an item and works out the bonus of a given item. Rows are found by
 * item, grade and turned-round quality; each holds three lines, and each line maps one stat to its
 * values by reforge count. GetReforgeData does the lookup, and the first GetItem_StatDiff_New sums
 * the three lines at one count. The second starts from that sum for an owned item and can add its
 * hit or avoid rate.
 */
#include "data/items/TextData_ItemReforge.h"

#include "core/ItemLiveData.h"
#include "data/TableRegistry.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"

TABLE("Vovadu_Itemreforge", TextData_ItemReforge, GetTextData_ItemReforge)

namespace {
constexpr DictionaryType allLines[] = {DictionaryType::First, DictionaryType::Second, DictionaryType::Third};
constexpr int highestCount = 10;
}  // namespace

bool TextData_ItemReforge::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    int row, type, item, grade, quality;
    r >> row >> type;
    r.skip() >> item >> grade >> quality;
    ReforgeData x;
    for (DictionaryType line : allLines) {
      int stat, value;
      r >> stat;
      // Each line takes twelve cells: the stat, then the values for counts 0 to 10. The comma
      // reads the cell before its value is passed on.
      for (int count = 0; count <= highestCount; ++count) x.AddValue(line, stat, count, (r >> value, value));
    }
    // Set only by reading a row, so the limit is 0 while the table is empty.
    iMaxForgeCount = highestCount;
    if (!ItemTypeCheck(type)) list_ItemType.push_back(type);
    dic_ItemreforgeData[item][grade].set(quality, x);
  });
}

void ReforgeData::AddValue(DictionaryType _Type, int _i32AblityKey, int _i32AddKey, int _i32AddValue) {
  if (Line* line = GetDictionary(_Type)) (*line)[_i32AblityKey].set(_i32AddKey, _i32AddValue);
}

const ReforgeData::Line* ReforgeData::GetDictionary(DictionaryType _Type) const {
  switch (_Type) {
    case DictionaryType::First: return &dic_Stat_First;
    case DictionaryType::Second: return &dic_Stat_Second;
    case DictionaryType::Third: return &dic_Stat_Third;
  }
  return nullptr;
}
ReforgeData::Line* ReforgeData::GetDictionary(DictionaryType _Type) {
  // Shares the switch of the const overload; the cast only takes off the const that as_const put
  // on.
  return const_cast<Line*>(std::as_const(*this).GetDictionary(_Type));
}

bool TextData_ItemReforge::ItemTypeCheck(int _i32ItemType) const { return holds(list_ItemType, _i32ItemType); }

const ReforgeData* TextData_ItemReforge::GetReforgeData(int _i32ItemIndex, int _i32ItemGrade,
                                                        int _i32ItemQuality) const {
  // The table counts quality the other way round: 1 is looked up as 5, and 5 as 1. Anything
  // outside 1 to 5 is looked up as 0.
  const int quality = _i32ItemQuality >= 1 && _i32ItemQuality <= 5 ? 6 - _i32ItemQuality : 0;
  const auto* grades = dic_ItemreforgeData.find(_i32ItemIndex);
  const auto* qualities = grades ? grades->find(_i32ItemGrade) : nullptr;
  return qualities ? qualities->find(quality) : nullptr;
}

int TextData_ItemReforge::GetReforgeData_Stat(const ReforgeData& _Data, DictionaryType _Type) const {
  const auto* line = _Data.GetDictionary(_Type);
  // A line holds one stat, so its first key is the answer.
  return line && !line->empty() ? line->begin()->first : -1;
}

int TextData_ItemReforge::GetReforgeData_Value(const ReforgeData& _Data, int _i32CurVal, DictionaryType _Type) const {
  const auto* line = _Data.GetDictionary(_Type);
  return line && !line->empty() ? line->begin()->second.get(_i32CurVal, -1) : -1;
}

TextData_ItemReforge::Stats TextData_ItemReforge::GetItem_StatDiff_New(int itemindex, int Quality,
                                                                       int _i32BasicValue) const {
  Stats stats;
  const auto* item = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(itemindex);
  // An item never reforged gets no stats here, even though the table has a column for count 0.
  if (!item || _i32BasicValue <= 0) return stats;
  const ReforgeData* data = GetReforgeData(itemindex, item->iItem_ItemRank, Quality);
  if (!data) return stats;
  // The result needs no null check, because allLines names just the three lines that GetDictionary
  // knows.
  for (DictionaryType line : allLines)
    for (const auto& [stat, values] : *data->GetDictionary(line)) {
      const int value = values.get(_i32BasicValue);
      // Two lines may bring the same stat. The add then fails and the value goes onto the entry
      // already there, so 5 and 3 show as 8.
      if (value != 0 && !stats.add(stat, {stat, value, 0})) stats.at(stat).AddStat(value);
    }
  return stats;
}

bool TextData_ItemReforge::ItemMaxForgeCheck(const ItemLiveData_New& item) const {
  return iMaxForgeCount >= item._ForgeValue;
}

// Equality passes: at reinforcement 5 a reforge count of 5 holds and 6 doesn't.
bool TextData_ItemReforge::ItemCurForgeCheck(const ItemLiveData_New& item) const {
  return item.reinforcement >= item._ForgeValue;
}

// The single HitRate field counts as hit rate on a weapon and as avoid rate in the avoiding place;
// other places get neither. It is added even when the item has no reforges.
TextData_ItemReforge::Stats TextData_ItemReforge::GetItem_StatDiff_New(const ItemLiveData_New& livedata,
                                                                       bool AddHitrate) const {
  constexpr int weaponPlace = 4, avoidingPlace = 6;
  Stats stats = GetItem_StatDiff_New(livedata.index, livedata._iQuelity, livedata._ForgeValue);
  const auto* item = TextDataHolder::GetTextData_ItemInfo().find(livedata.index);
  if (!AddHitrate || !item) return stats;
  const auto type = ItemDetailType(item->iItem_DetailType);
  // Tools share the weapon's place but get no hit rate. The range relies on the order of
  // ItemDetailType, so a new type put between AXE and HOMI would count as a tool.
  const bool isTool = (type >= ItemDetailType::AXE && type <= ItemDetailType::HOMI) || type == ItemDetailType::BAIT;
  const auto add = [&](Item_Option option) {
    if (!stats.add(int(option), {int(option), livedata.HitRate, 0})) stats.at(int(option)).AddStat(livedata.HitRate);
  };
  if (item->iItem_EquipLoc == weaponPlace && !isTool) add(Item_Option::ITO_HitRate);
  if (item->iItem_EquipLoc == avoidingPlace) add(Item_Option::ITO_Avoid);
  return stats;
}
