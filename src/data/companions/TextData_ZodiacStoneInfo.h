#pragma once
#include "data/TableRow.h"

struct _TextData_ZodiacStoneInfo {
  int iIndex = 0, iType = 0;
  std::string strZodiacName, strIconName, strStoneImageName;
  int iGrade = 0;
  std::array<int, 3> iSetStatus{}, iSetStatus_Value{};  // stats of the whole set, and their values
  int iBroadCast = 0;
};

// The blessing of a registered stone.
struct ZodiacEffectData {
  int iIndex = 0, iType = 0, iGrade = 0;
  std::vector<int> List_EffIndex, List_EffValue;
};

struct TextData_ZodiacStoneInfo {
  OrderedMap<int, _TextData_ZodiacStoneInfo> m_dicTextData_ZodiacStoneInfo;
  bool ReadTextData(const Asset& asset);
  std::vector<const _TextData_ZodiacStoneInfo*> GetZodiacIndexWithRank_NoneCollect(int rank) const;  // all of a grade
  std::vector<const _TextData_ZodiacStoneInfo*> GetZodiacIndexWithRank(int rank) const;              // those held
  OrderedMap<int, ZodiacEffectData> GetZodiacGahoEffWithRank(int rank) const;                        // those registered
};

namespace TextDataHolder {
TextData_ZodiacStoneInfo& GetTextData_ZodiacStoneInfo();
}
