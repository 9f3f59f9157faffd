#include "data/castle/TextData_CastleRewardInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_CastleRewardInfo", TextData_CastleRewardInfo, GetTextData_CastleRewardInfo)

bool TextData_CastleRewardInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_CastleRewardInfo x;
    r >> x.iCastleReward_Index >> x.iCastleReward_Type >> x.iCastleReward_Rank >> x.iCastleReward_BuffIndex >>
        x.iCastleReward_DungeonAvailable;
    while (r.more() && !r.cell(r.next()).empty()) {
      CastleReward reward;
      r >> reward.iCastleReward_Type >> reward.iCastleReward_Value;
      x.Dic_RawrdValue.add(int(x.Dic_RawrdValue.size()), reward);
    }
    r.add(m_dicTextData_CastleRewardInfo, x.iCastleReward_Index, std::move(x));
  });
}
