#pragma once
#include "data/TableRow.h"

// What so many kills of a monster give; stats and amounts are lists with "/".
struct NpcBookInfo {
  int iKillCount = 0;
  std::string iAbllity, iStat;
};

struct _TextData_NPCBookInfo {
  int iNpcBook_Index = 0, iNpcBook_Area = 0, iNpcBook_Type = 0, iNpcBook_NpcIndex = 0;
  OrderedMap<int, NpcBookInfo> dic_NpcBookInfo;  // 0 holds nothing; 2 to 5 hold the four levels
  int iNpcBok_WarpInfo = 0;
  int iNpcBook_GroupNumber = 0, iNpcBook_BitNumber = 0;
};

struct TextData_NPCBookInfo {
  OrderedMap<int, _TextData_NPCBookInfo> m_dicTextData_NPCBookInfo;
  OrderedMap<int, int> m_dicTextData_NPCBookInfo_Mapping;  // monster to its entry
  OrderedMap<int, int> m_TapInfo;
  int iMaxAreaCount = 0, iCheckAreaCnt = -1;
  OrderedMap<int, int> dic_Abilitys;  // what the reached levels give together; the book's screens fill it
  bool ReadTextData(const Asset& asset);
  void forgetPlayer() { dic_Abilitys.clear(); }
};

namespace TextDataHolder {
TextData_NPCBookInfo& GetTextData_NPCBookInfo();
}
