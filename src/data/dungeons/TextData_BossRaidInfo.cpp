#include "data/dungeons/TextData_BossRaidInfo.h"

#include "data/TableRegistry.h"
#include "engine/base/Lists.h"

TABLE("Vovadu_BossRaidInfo", TextData_BossRaidInfo, GetTextData_BossRaidInfo)

bool TextData_BossRaidInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_BossRaidInfo x;
    r >> x.iindex >> x.iDungeon_Floor >> x.iMapIndex >> x.iBoss_Index >> x.strBoss_Name >> x.strBoss_Image >>
        x.iBoss_Type >> x.iEntrance_CostType >> x.iEntrance_Cost >> x.iDungeon_DropListID >> x.iDungeon_StartH >>
        x.iDungeon_StartM >> x.iDungeon_EndH >> x.iDungeon_EndM >> x.iBoss_SpwanX >> x.iBoss_SpwanY >>
        x.iBoss_SpwanTimeH >> x.iBoss_SpwanTimeM >> x.iBoss_SpwanTimeD >> x.iBoss_LimitTime >> x.iDungeon_LimitLevel >>
        x.iDungeon_LimitLevelMax >> x.iDungeon_LimitIndex >> x.iDungeon_MaxCount >> x.iDungeon_ExitTime >>
        x.iBoss_WarpX >> x.iBoss_WarpY >> x.iHPWeight >> x.iExitMapIndex >> x.iExitWarpX >> x.iExitWarpY >>
        x.iDungeon_Difficulty;
    const auto* last = m_dic_BossRaidDungeon_LastFloor.find(x.iindex);
    if (!last || last->iDungeon_Floor < x.iDungeon_Floor) m_dic_BossRaidDungeon_LastFloor.set(x.iindex, x);
    if (x.iDungeon_Difficulty != 0 && !GetDungeonDifficultyChange(x.iindex))
      m_ListTextData_DifficultyIndex.push_back(x.iindex);
    m_dicTextData_BossRaidDungeonInfo[x.iindex].set(x.iDungeon_Floor, x);
  });
}

const _TextData_BossRaidInfo* TextData_BossRaidInfo::GetDungeonInfoByDifficulty(int dungeonIdx, int difficulty) const {
  if (const Floors* floors = GetDungeonInfo(dungeonIdx))
    for (const auto& [floor, row] : *floors)
      if (row.iDungeon_Difficulty == difficulty) return &row;
  return nullptr;
}

bool TextData_BossRaidInfo::GetDungeonDifficultyChange(int iDungeonIndex) const {
  return holds(m_ListTextData_DifficultyIndex, iDungeonIndex);
}
