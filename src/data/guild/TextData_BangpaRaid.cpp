#include "data/guild/TextData_BangpaRaid.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_Bangpa_Raid", TextData_BangpaRaid, GetTextData_BangpaRaid)

bool TextData_BangpaRaid::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_BangpaRaid x;
    r >> x.i32BossIndex >> x.i32MapIndex >> x.strBossName >> x.strBossIcon >> x.strBossBackIcon >> x.i32SummonClass >>
        x.i32MaxJoinCnt >> x.i32RecommendMyungho >> x.i32UnLockLv >> x.ui32LimitTime >> x.strTargetExpain >>
        x.i32ConsumeCoin >> x.i32ConsumeGold >> x.ui32ExitTime;
    for (int reward = 0; reward < 3; ++reward) {
      int item = 0, count = 0;
      r >> item >> count;
      if (item > 0) x.dic_RewardItem.set(item, count);
    }
    r >> x.i32MinContribution >> x.i32DropIndex >> x.strTitle >> x.strTarget >> x.i32TargetVal;
    r.add(dic_BangpaRaidInfo, x.i32BossIndex, std::move(x));
  });
}

bool TextData_BangpaRaid::RaidMapCheck(int _i32MapIndex) const {
  return std::any_of(dic_BangpaRaidInfo.begin(), dic_BangpaRaidInfo.end(),
                     [&](const auto& raid) { return raid.second.i32MapIndex == _i32MapIndex; });
}

bool TextData_BangpaRaid::mayClassSummon(int boss, int guildClass) const {
  const _TextData_BangpaRaid* raid = Return_RaidInfo(boss);
  if (!raid) return false;
  switch (raid->i32SummonClass) {
    case 0: return true;
    case 1: return guildClass >= 1;
    case 2: return guildClass == 1 || guildClass == 2;
    case 3: return guildClass == 1;
    default: return false;
  }
}
