#include "data/dungeons/TextData_TraningCaveInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_TraningCaveInfo", TextData_TraningCaveInfo, GetTextData_TraningCaveInfo)

bool TextData_TraningCaveInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_TraningCaveInfo x;
    r >> x.iCave_Index >> x.iFloor >> x.iCost >> x.iRecommendedlevel >> x.iLimitTime >> x.iWave;
    const std::vector<int> monsters = readNumbers(r.take());
    std::copy_n(monsters.begin(), std::min(monsters.size(), x.iMonster.size()), x.iMonster.begin());
    x.iRewardItem = readNumbers(r.take());
    x.iRewardCount = readNumbers(r.take());
    x.iRewardCount.resize(x.iRewardItem.size());
    r >> x.iRewardEXP;
    r.add(m_dicTextData_TraningCaveInfo, x.iCave_Index, x);
    m_dicTraningCaveFloor[x.iFloor].push_back(m_dicTextData_TraningCaveInfo.find(x.iCave_Index));
  });
}
