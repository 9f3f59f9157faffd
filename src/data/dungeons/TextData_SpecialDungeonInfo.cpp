#include "data/dungeons/TextData_SpecialDungeonInfo.h"

#include "core/Settings.h"
#include "data/TableRegistry.h"
#include "engine/base/Lists.h"

TABLE("Vovadu_SpecialDungeonInfo", TextData_SpecialDungeonInfo, GetTextData_SpecialDungeonInfo)

std::vector<int> openDays(uint32_t bits) {
  std::vector<int> days;
  for (int day = 1; day <= 7; ++day)
    if (bits >> (day - 1) & 1) days.push_back(day);
  return days;
}

bool TextData_SpecialDungeonInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    Row x;
    uint32_t days;
    r >> x.iDungeon_Index >> x.iDungeon_Floor >> x.iDungeon_Type >> x.iDungeon_MapID >>
        translated(x.strDungeon_MapName) >> x.strDungeon_UIBg >> x.iDungeon_LimitLevel >> x.iDungeon_LimitLevelMax >>
        x.iDungeon_CostType >> x.iDungeon_Cost >> x.iDungeon_StartH >> x.iDungeon_StartM >> x.iDungeon_EndH >>
        x.iDungeon_EndM >> x.iDungeon_BasicTime >> x.iDungeon_Charging_Item >> x.iDungeon_DropListID >>
        x.iDungeon_WarpX >> x.iDungeon_WarpY >> days >> x.uEventStartTimestamp >> x.uEventEndTimestamp >>
        x.iDungeon_Difficulty;
    x.listDungeon_dow = openDays(days);

    const Floors* known = m_dicTextData_AllSpecialDungeonInfo.find(x.iDungeon_Index);
    auto* dungeons = m_dicTextData_SpecialDungeonInfo.find(x.iDungeon_Type);
    if (known && !(dungeons && dungeons->contains(x.iDungeon_Index))) r.fail("the dungeon has another type already");
    Floors& floors = m_dicTextData_AllSpecialDungeonInfo[x.iDungeon_Index];
    r.add(floors, x.iDungeon_Floor, x);
    m_dicTextData_SpecialDungeonInfo[x.iDungeon_Type].add(x.iDungeon_Index, &floors);

    const Row* row = floors.find(x.iDungeon_Floor);
    const Row*& last = m_dic_SpecialDungeon_LastFloor[x.iDungeon_Index];
    if (!last || last->iDungeon_Floor < x.iDungeon_Floor) last = row;
    if (x.iDungeon_Difficulty != 0 && !GetDungeonDifficultyChange(x.iDungeon_Index))
      m_ListTextData_DifficultyIndex.push_back(x.iDungeon_Index);
  });
}

std::string TextData_SpecialDungeonInfo::GetDungeonMapName(int iMapIndex, int iDungeonType) const {
  if (const Dungeons* dungeons = GetDungeonInfo(iDungeonType))
    for (const auto& [index, floors] : *dungeons)
      for (const auto& [floor, row] : *floors)
        if (row.iDungeon_MapID == iMapIndex) return row.strDungeon_MapName;
  return {};
}

bool TextData_SpecialDungeonInfo::GetDungeonDifficultyChange(int iDungeonIndex) const {
  return holds(m_ListTextData_DifficultyIndex, iDungeonIndex);
}

const _TextData_SpecialDungeonInfo* TextData_SpecialDungeonInfo::GetDungeonInfoByDifficulty(
    Enum_DungeonType dungeonType, int dungeonIdx, int difficulty) const {
  const Dungeons* dungeons = GetDungeonInfo(int(dungeonType));
  if (dungeons && dungeons->contains(dungeonIdx))
    for (const auto& [floor, row] : *dungeons->at(dungeonIdx))
      if (row.iDungeon_Difficulty == difficulty) return &row;
  return nullptr;
}

uint32_t TextData_SpecialDungeonInfo::GetOut_InBits(uint32_t targetVar, uint32_t initVar, int shift) {
  return GameMain::GetOut_InBits(targetVar, initVar, shift);
}
