#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

// What one kind of alchemy takes and gives. The maps go by item rank, 2 to 6.
struct _TextData_Alchemy {
  int iIndex = 0, iBelonging = 0, iPointMin = 0, iPointMax = 0, iResetCost = 0;
  SmallMap<int, int> dic_EssentialRank;  // how many items of the rank it takes,
  std::vector<int> List_EssentialRank;   // and the rank of each of them
  SmallMap<int, int> dic_OutltemRank, dic_ProbRank;
  int iProbMax = 0;
  std::vector<int> List_GachaRate;  // of the ranks that can come out
};

struct TextData_Alchemy {
  OrderedMap<int, _TextData_Alchemy> m_dicTextData_AlchemyDraw;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_Alchemy& GetTextData_Alchemy();
}
