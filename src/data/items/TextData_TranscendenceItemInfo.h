#pragma once
#include "data/TableRow.h"
#include "data/items/ItemEnums.h"

// How an item and a material become a higher item.
struct _TextData_TranscendenceItemInfo {
  int iIndex = 0, iType = 0, iDetailTab = 0, iJob = 0;
  int iMainItemIndex = 0, iSuccessIndex = 0, MaterialIndex = 0, MaterialCount = 0;
  int iMoney = 0, iSuccessPercent = 0, SubItemValue = 0, FailDecrease = 0;
  bool Broadcast = false;
  bool Makeable = false;  // the screen's own note: the player has all it takes
};

struct TextData_TranscendenceItemInfo {
  using Rows = std::vector<_TextData_TranscendenceItemInfo*>;
  OrderedMap<int, _TextData_TranscendenceItemInfo> m_dicTemp;                    // as they stand in the content
  OrderedMap<int, _TextData_TranscendenceItemInfo*> m_dicTranscendenceItemInfo;  // as the screen lists them
  OrderedMap<int, Rows> m_dicTabMapping;                                         // by what the made item is

  bool ReadTextData(const Asset& asset);
  void SetMapping();  // the items must be there
  static bool CheckParts(ItemDetailType MainItem, ItemDetailType MaterialItem);
};

namespace TextDataHolder {
TextData_TranscendenceItemInfo& GetTextData_TranscendenceItemInfo();
}
