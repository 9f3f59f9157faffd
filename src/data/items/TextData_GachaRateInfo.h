#pragma once
#include "data/TableRow.h"

// Something that can come out of a draw. A draw's results are one group.
struct _TextData_GachaRateInfo {
  int iGacha_Index = 0;
  std::string strGacha_Name;
  int iGacha_Type = 0;  // 0 item, 1 tablet, 2 guardian beast, 3 zodiac stone, 4 transformation
  int iGacha_Group = 0;
  int iGacha_RandomIDX = 0;  // in the table of its type
  bool bGacha_BoundType = false;
  int iGacha_UponCnt = 0;
  int iGacha_Percent = 0;  // of a million
};

struct TextData_GachaRateInfo {
  OrderedMap<int, _TextData_GachaRateInfo> m_dicTextData_GachaRateInfo;
  OrderedMap<int, std::vector<const _TextData_GachaRateInfo*>> m_dicMapping;  // by group
  bool ReadTextData(const Asset& asset);

 private:
  std::deque<_TextData_GachaRateInfo> repeated_;  // whose numbers were taken: their groups have them all the same
};

namespace TextDataHolder {
TextData_GachaRateInfo& GetTextData_GachaRateInfo();
}
