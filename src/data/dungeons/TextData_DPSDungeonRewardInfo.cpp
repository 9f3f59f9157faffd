#include "data/dungeons/TextData_DPSDungeonRewardInfo.h"

#include "data/RewardCells.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_DPSDungeonRewardInfo", TextData_DPSDungeonRewardInfo, GetTextData_DPSDungeonRewardInfo)

bool TextData_DPSDungeonRewardInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_DPSDungeonRewardInfo x;
    r >> x.iIndex >> x.iDungeon_Index >> x.iType >> x.iRankStart >> x.iRankEnd;
    x.rewardDicList = readRewards(r);
    m_dicTextData_DPSDungeonReward.set(x.iIndex, std::move(x));
  });
}
