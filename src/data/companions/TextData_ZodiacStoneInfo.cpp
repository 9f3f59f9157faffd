#include "data/companions/TextData_ZodiacStoneInfo.h"

#include "core/Growth.h"
#include "data/FixedList.h"
#include "data/TableRegistry.h"
#include "engine/base/Lists.h"

TABLE("Vovadu_ZodiacStoneinfo", TextData_ZodiacStoneInfo, GetTextData_ZodiacStoneInfo)

bool TextData_ZodiacStoneInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_ZodiacStoneInfo x;
    r >> x.iIndex >> x.iType >> x.strZodiacName >> x.strIconName >> x.strStoneImageName >> x.iGrade >>
        inPlaces(x.iSetStatus) >> inPlaces(x.iSetStatus_Value) >> x.iBroadCast;
    r.add(m_dicTextData_ZodiacStoneInfo, x.iIndex, std::move(x));
  });
}

std::vector<const _TextData_ZodiacStoneInfo*> TextData_ZodiacStoneInfo::GetZodiacIndexWithRank_NoneCollect(
    int rank) const {
  std::vector<const _TextData_ZodiacStoneInfo*> stones;
  for (const auto& [index, row] : m_dicTextData_ZodiacStoneInfo)
    if (row.iGrade == rank) stones.push_back(&row);
  return stones;
}

std::vector<const _TextData_ZodiacStoneInfo*> TextData_ZodiacStoneInfo::GetZodiacIndexWithRank(int rank) const {
  std::vector<const _TextData_ZodiacStoneInfo*> stones;
  for (const auto& [index, held] : GameMain::_dic_Zodiac_HoldData)
    if (const auto* row = m_dicTextData_ZodiacStoneInfo.find(index); row && row->iGrade == rank) stones.push_back(row);
  return stones;
}

OrderedMap<int, ZodiacEffectData> TextData_ZodiacStoneInfo::GetZodiacGahoEffWithRank(int rank) const {
  const std::vector<int>& registered = GameMain::_list_Zodiac_RegistData;
  OrderedMap<int, ZodiacEffectData> blessings;
  for (const _TextData_ZodiacStoneInfo* row : GetZodiacIndexWithRank_NoneCollect(rank)) {
    if (!holds(registered, row->iIndex)) continue;
    blessings.add(row->iIndex, {row->iIndex,
                                row->iType,
                                row->iGrade,
                                {row->iSetStatus.begin(), row->iSetStatus.end()},
                                {row->iSetStatus_Value.begin(), row->iSetStatus_Value.end()}});
  }
  return blessings;
}
