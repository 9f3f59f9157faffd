#include "data/dungeons/TextData_BossRaidInfo.h"

#include "data/TableRegistry.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"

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
  const auto& list = m_ListTextData_DifficultyIndex;
  return std::find(list.begin(), list.end(), iDungeonIndex) != list.end();
}

namespace {
std::string hoursText(std::chrono::seconds time) {
  return fmt::format("{}{}", time.count() / 3600 % 24, translation("UI.TEXT_HOUR_TIME"));
}
int minutesOf(std::chrono::seconds time) { return int(time.count() / 60 % 60); }
std::string withMinutes(std::chrono::seconds time) {
  const int minutes = minutesOf(time);
  return hoursText(time) + (minutes ? fmt::format(" {}{}", minutes, translation("UI.TEXT_MIN")) : "");
}
}  // namespace

std::chrono::seconds TextData_BossRaidInfo::GetDungeonLocalTime(int iHourTime, int iMinTime) const {
  constexpr int serverAhead = 9 * 3600, day = 24 * 3600;
  int seconds = iHourTime * 3600 + iMinTime * 60;
  if (TextDataHolder::GetTextData_Define().has("LocalTime")) seconds += int(Clock::utcOffset()) - serverAhead;
  return std::chrono::seconds(seconds < 0 ? seconds + day : seconds);
}

std::string TextData_BossRaidInfo::GetStr_LocalDungeonTime(int iStartHours, int iStartMins, int iEndHours, int iEndMins,
                                                           bool bLineChange) const {
  const auto start = GetDungeonLocalTime(iStartHours, iStartMins), end = GetDungeonLocalTime(iEndHours, iEndMins);
  const char* to = minutesOf(start) == 0 ? " ~ " : bLineChange ? " ~\n" : " ~";
  return withMinutes(start) + to + withMinutes(end);
}

std::string TextData_BossRaidInfo::GetStr_LocalDungeonStartTime(int iStartHours, int iStartMins) const {
  return withMinutes(GetDungeonLocalTime(iStartHours, iStartMins));
}
