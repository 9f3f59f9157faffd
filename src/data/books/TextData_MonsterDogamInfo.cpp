#include "data/books/TextData_MonsterDogamInfo.h"

#include "data/TableRegistry.h"
#include "engine/base/Lists.h"

TABLE("Vovadu_MonsterDogamList", TextData_MonsterDogamInfo, GetTextData_MonsterDogamInfo)

bool TextData_MonsterDogamInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    const auto index = readNumber<int>(r.cell(0));
    if (!index) return Log::error("TextData_MonsterDogamInfo Error - {} / {}", r.number(), r.cell(0));
    if (*index < 0) return;
    _TextData_MonsterDogamInfo x;
    r >> x.iMonster_BookIndex >> x.iMainTab >> x.iSubTab >> x.strMonster_Name >> x.strMonster_HomeGround >>
        x.iMonster_npcIndex >> x.iCollection_ItemIndex >> x.iCollection_NeedCount >> x.iReward_ItemType >>
        x.iReward_ItemIndex >> x.iReward_Count >> x.iCollect_Date >> x.iReset_Date >> x.iComplete_RewardType >>
        x.iComplete_Reward >> x.iComplete_RewardCount >> x.iWarp >> lines(x.strMonster_Explain) >> x.iDungeonIdx;
    r.add(m_dicTextData_MonsterInfo, x.iMonster_BookIndex, x);
    addOnce(m_dicTextData_MonsterDogamTabInfo[x.iMainTab], x.iSubTab);
    addOnce(list_monsterItemInfo, x.iCollection_ItemIndex);
  });
}

std::vector<_TextData_MonsterDogamInfo*> TextData_MonsterDogamInfo::GetEachMonstersFromSubTab(int tab) {
  std::vector<_TextData_MonsterDogamInfo*> monsters;
  for (auto& [index, row] : m_dicTextData_MonsterInfo)
    if (row.iSubTab == tab) monsters.push_back(&row);
  return monsters;
}

void TextData_MonsterDogamInfo::forgetPlayer() {
  for (auto& [index, monster] : m_dicTextData_MonsterInfo) {
    monster.iCollectedCount = 0;
    monster.bReceive = monster.bNeedBadge = monster.bCompleted = false;
  }
}
