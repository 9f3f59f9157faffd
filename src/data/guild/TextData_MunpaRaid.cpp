#include "data/guild/TextData_MunpaRaid.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_MunpaRaid", TextData_MunpaRaid, GetTextData_MunpaRaidInfo)

bool TextData_MunpaRaid::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_MunpaRaid x;
    r >> x.iIndex >> x.iMapIndex >> x.iLevel >> x.strDungeon_BossName >> x.strDungeon_ImageName >> x.iSpawnRank >>
        x.iSpawnType >> x.iSpawnTime >> x.strExplain >> x.iCost_Diamond >> x.iCost_Money >> x.iExitTime >>
        x.iNeedContribution >> x.iDungeonIdx;
    for (int reward = 0; reward < 4; ++reward) {
      r >> x.iRewardItem.emplace_back() >> x.iRewardItemValue.emplace_back();
      x.bRewardItemBoundType.push_back(false);
    }
    auto& difficulties = m_dicTextData_MunpaRaidInfo[x.iIndex];
    difficulties.add(x.iLevel, x);
    m_dicTextData_MunpaRaidInfo_Each.add(x.iIndex, difficulties.find(x.iLevel));
  });
}

void TextData_MunpaRaid::forgetPlayer() {
  for (auto& [boss, levels] : m_dicTextData_MunpaRaidInfo)
    for (auto& [level, raid] : levels) raid.iRemainCnt = raid.iCurrentPoint = 0, raid.iCurrentState = -1;
}
