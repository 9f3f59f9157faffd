#include "data/companions/TextData_ZodiacStoneInfo.h"

#include "data/FixedList.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_ZodiacStoneinfo", TextData_ZodiacStoneInfo, GetTextData_ZodiacStoneInfo)

bool TextData_ZodiacStoneInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_ZodiacStoneInfo x;
    r >> x.iIndex >> x.iType >> x.strZodiacName >> x.strIconName >> x.strStoneImageName >> x.iGrade >>
        inPlaces(x.iSetStatus) >> inPlaces(x.iSetStatus_Value) >> x.iBroadCast;
    r.add(m_dicTextData_ZodiacStoneInfo, x.iIndex, x);
  });
}

std::vector<const _TextData_ZodiacStoneInfo*> TextData_ZodiacStoneInfo::GetZodiacIndexWithRank_NoneCollect(int rank) const {
  std::vector<const _TextData_ZodiacStoneInfo*> stones;
  for (const auto& [index, row] : m_dicTextData_ZodiacStoneInfo)
    if (row.iGrade == rank) stones.push_back(&row);
  return stones;
}
