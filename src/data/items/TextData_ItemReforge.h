#pragma once
#include "data/StatFuntion.h"
#include "data/TableRow.h"

struct ItemLiveData_New;

enum class DictionaryType { First = 0, Second = 1, Third = 2 };

// The three stats that reforging adds to an item, each by how often it was reforged.
struct ReforgeData {
  using Line = OrderedMap<int, OrderedMap<int, int>>;  // the one stat, then count to value
  Line dic_Stat_First, dic_Stat_Second, dic_Stat_Third;

  void AddValue(DictionaryType _Type, int _i32AblityKey, int _i32AddKey, int _i32AddValue);
  const Line* GetDictionary(DictionaryType _Type) const;
  Line* GetDictionary(DictionaryType _Type);
};

struct TextData_ItemReforge {
  using Stats = OrderedMap<int, StatFuntion::Item_GetStr_Diff>;
  OrderedMap<int, OrderedMap<int, OrderedMap<int, ReforgeData>>> dic_ItemreforgeData;  // item, grade, 6 - quality
  std::vector<int> list_ItemType;
  int iMaxForgeCount = 0;

  bool ReadTextData(const Asset& asset);

  bool ItemTypeCheck(int _i32ItemType) const;
  bool ItemIndexCheck(int _i32ItemIndex) const { return dic_ItemreforgeData.contains(_i32ItemIndex); }
  bool ItemMaxForgeCheck(const ItemLiveData_New& item) const;
  bool ItemCurForgeCheck(const ItemLiveData_New& item) const;

  const ReforgeData* GetReforgeData(int _i32ItemIndex, int _i32ItemGrade, int _i32ItemQuality) const;
  int GetReforgeData_Stat(const ReforgeData& _Data, DictionaryType _Type) const;                   // -1: none
  int GetReforgeData_Value(const ReforgeData& _Data, int _i32CurVal, DictionaryType _Type) const;  // -1: none

  // What the reforges so far give. For an owned item also its own hit or avoid rate, when asked for.
  Stats GetItem_StatDiff_New(int itemindex, int Quality, int _i32BasicValue) const;
  Stats GetItem_StatDiff_New(const ItemLiveData_New& livedata, bool AddHitrate) const;
};

namespace TextDataHolder {
TextData_ItemReforge& GetTextData_ItemReforge();
}
