#include "data/dungeons/TextData_BossRaidRewardInfo.h"

#include "data/RewardCells.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_BossRaidRewardInfo", TextData_BossRaidRewardInfo, GetTextData_BossRaidRewardInfo)

bool TextData_BossRaidRewardInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_BossRaidRewardInfo x;
    r >> x.iIndex >> x.iBoss_Index >> x.iFloor >> x.iRankStart >> x.iRankEnd;
    x.rewardDicList = readRewards(r);
    m_dicTextData_BossRaidReward.set(x.iIndex, std::move(x));
  });
}
