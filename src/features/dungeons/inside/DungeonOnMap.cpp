#include "features/dungeons/inside/DungeonOnMap.h"

#include "core/Countdown.h"
#include "core/Hub.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/dungeons/TextData_DailyDungeon.h"
#include "data/guild/TextData_MunpaRaid.h"
#include "features/castle/CastleBattle.h"
#include "features/castle/CastleCycle.h"
#include "features/dungeons/DungeonMessages.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/bossarea/BossAreaMessages.h"
#include "features/dungeons/castle/CastleDungeonMessages.h"
#include "features/dungeons/daily/DailyMessages.h"
#include "features/dungeons/party/PartyMessages.h"
#include "features/dungeons/tower/TowerMessages.h"
#include "features/quests/QuestMessages.h"
#include "features/training/cave/Cave.h"
#include "net/packets/Guild.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

namespace {
using dungeons::Clock;
using Clocks = std::vector<Clock>;
using Map = enum_MapType;
using Kind = Enum_DungeonType;

// --- time that is bought comes after what is free

const auto& special() {
  return TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
}
const _TextData_SpecialDungeonInfo* floorHere() {
  const EnteredDungeon& entered = GameMain::enteredDungeon;
  const auto* floors = special().find(entered.of(Kind::Dungeon));
  return floors ? floors->find(entered.level) : nullptr;
}
Clocks ofTime() {
  const auto* row = floorHere();
  const bool charges = row && row->iDungeon_Charging_Item != 0;
  const uint32_t basic = secondsUntil(GameMain::dungeonEndTimeStamp),
                 all = secondsUntil(GameMain::dungeonEndTimeStamp_Charge);
  Clocks clocks{{tr(charges ? "UI.Dungeon.BaseTime" : "UI.Dungeon.DungeonTime"), basic}};
  if (charges) clocks.push_back({"충전", all > basic ? all - basic : 0});
  return clocks;
}

// --- daily dungeons count from the player's arrival, unless the server says how long he has

const _TextData_DailyDungeon* dayHere() {
  const EnteredDungeon& entered = GameMain::enteredDungeon;
  const auto* day = TextDataHolder::GetTextData_DailyDungeon().Return_DailyInfo(entered.of(Kind::Daily), entered.level);
  return day && day->iDungeon_MapIndex == GameMain::MyMapIndex ? day : nullptr;
}
bool isDaily() { return !GameMain::bCurDungeon && dayHere(); }
State<uint32_t> dailyEnd = fresh;
Clocks ofDay() {
  const uint32_t told = GameMain::uDungeon_Limit_TimeStamp;
  return {{tr("UI.Dungeon.DungeonTime"), player::isAlive() ? secondsUntil(told ? told : dailyEnd) : 0}};
}
void leaveDaily() { ask(*GameMain::instance, tr("UI.DUNGEON.OUT.MSG.4"), &NetworkMain::Daily_Dungeon_Out); }

// --- phases follow one another

Clocks ofRaid() {
  constexpr int fight = 2, over = 3;
  const int state = GameMain::bossRaidDungeonState;
  if (state >= over) return {{"퇴장 까지", secondsUntil(GameMain::bossRaidDungeonExitTimeStamp)}};
  if (const uint32_t comes = secondsUntil(GameMain::dungeonEndTimeStamp); comes && state != fight)
    return {{tr("UI.BOSSRAID.SUMMON_TIME"), comes}};
  return {{"남은 시간", secondsUntil(GameMain::bossraidEndTimeStamp)}};
}
Clocks ofScore() {
  constexpr int fight = 2, over = 3;
  const int state = GameMain::DPSDungeonState;
  if (state == over) return {{"퇴장 까지", secondsUntil(GameMain::DPSDungeonQuitTimeStamp), true}};
  if (const uint32_t begins = secondsUntil(GameMain::dungeonEndTimeStamp); begins && state != fight)
    return {{"대기 시간", begins}};
  return {{"제한 시간", secondsUntil(GameMain::DPSDungeonEndTimeStamp), true}};
}
Clocks ofSiege() {
  if (const uint32_t ready = secondsUntil(NetworkProcess::_uBattleStartTime))
    return {{tr("UI.CASTLE_LIMITED.READY_TIME"), ready}};
  return {{tr("UI.CASTLE_LIMITED.TIME"), secondsUntil(NetworkProcess::_uBattleEndTime)}};
}
Clocks ofWorldBattle() {
  const uint32_t basic = secondsUntil(GameMain::worldBangPaEndTimeStamp),
                 all = secondsUntil(GameMain::worldBangPaChargeEndTimeStamp);
  return {{tr("UI.MAIN.DUNGEON.BASIC.TIME"), basic}, {tr("UI.MAIN.DUNGEON.PLUS.TIME"), all > basic ? all - basic : 0}};
}

// --- one clock, one end

Clocks to(uint32_t end) { return {{tr("UI.MAIN.DUNGEON.LIMIT.TIME"), secondsUntil(end)}}; }
Clocks ofGuildRaid() {
  const int stage = dungeons::guildRaidStage;
  return {{tr(stage ? fmt::format("UI.MUNPA_RAID.TIME.{}", stage) : "UI.MAIN.DUNGEON.LIMIT.TIME"),
           secondsUntil(GameMain::bangpaRaidEndTimeStamp)}};
}
Clocks ofCastleDungeon() {
  const int dungeon = TextDataHolder::GetTextData_CastleDungeonInfo().GetMapNumberToIndex(GameMain::MyMapIndex);
  const CastleDungeonData* state = GameMain::Dic_CastleDungeonTime.find(dungeon);
  return {{tr("UI.MAIN.DUNGEON.LIMIT.TIME"), state ? secondsUntil(state->uDungeonTime) : 0}};
}
Clocks none() { return {}; }

// --- what leaving costs

std::string outOfTower() {
  return dungeons::towerCleared
             ? "수련동굴을 나가시겠습니까?"
             : "던전을 포기합니다.\n<color=#FF0000><size=22>던전을 포기하면 해당 층의 보상은 지급되지 "
               "않습니다.</size></color>";
}
std::string outTogether() {
  const SP_COOP_DUNGEON_SCORE& score = dungeons::cooperation;
  const bool done = score._i32MaxBossCount > 0 && score._i32CurrentBossCount >= score._i32MaxBossCount;
  return tr("UI.DUNGEON.OUT.MSG.6") + (done ? "" : "\n" + tr("UI.DUNGEON.OUT.MSG.6_NONE_CLEAR"));
}
std::string outOfRaid() {
  return brokenLines(
      tr(GameMain::_bBossRaidDungeon_Clear ? "UI.BOSSRAID.CONFIRM.DUNGEON_CLEAR" : "UI.BOSSRAID.CONFIRM.GIVE_UP"));
}
void leaveGuildRaid() {
  constexpr int out = 3;
  const EnteredDungeon& entered = GameMain::enteredDungeon;
  request(UILock::None,
          CP_MUNPA_RAID_PROCESS{
              ._i32BossIndex = entered.of(Kind::MunpaRaid), ._i32Raiddiff = entered.level, ._i32Type = out});
}
void leaveSiege() {
  const int castle = GameMain::iNowCastleIndex;
  NetworkMain::SendCastleBattleMap(castle ? castle : 1, BattleWay::Leave);
}

const dungeons::OnMap all[] = {
    {Map::SpecialDungeon, Kind::Daily, ofDay, [] { return tr("UI.DUNGEON.OUT.MSG.2"); }, leaveDaily, isDaily},
    {Map::SpecialDungeon, Kind::Dungeon, ofTime, [] { return tr("UI.DUNGEON.OUT.MSG.1"); }, &NetworkMain::DungeonOut},
    {Map::QuestDungeon, Kind::Dungeon, none, [] { return tr("UI.DUNGEON.OUT.MSG.1"); },
     [] { NetworkMain::QuestProcess(QUEST_MSG_ESCAPE, 0, 0, 0, true); }},
    {Map::PartyDungeon, Kind::Party, [] { return to(GameMain::uDungeon_Limit_TimeStamp); },
     [] { return tr("UI.DUNGEON.OUT.MSG.3"); }, &NetworkProcess::PartyDungeon_Out},
    {Map::TrainingCave, Kind::Infinity, [] { return to(GameMain::utower_EndTimeStamp); }, outOfTower,
     [] { NetworkMain::TowerEnter(GameMain::icur_Floor, NetworkMain::Leave); }, [] { return !cave::here(); }},
    {Map::CooperateDungeon, Kind::Cooper, [] { return to(GameMain::dungeonEndTimeStamp); }, outTogether,
     &NetworkMain::DungeonOut},
    {Map::LawnesslessDungeon, Kind::Lawnessless, [] { return to(GameMain::dungeonEndTimeStamp); },
     [] {
       return std::string(
           "무법 던전에서 나가시겠습니까?\n\n<color=#ff0000>※ 퇴장 시 무법 점수는 초기화되지 "
           "않습니다.</color>");
     },
     &NetworkMain::DungeonOut},
    {Map::BangpaBossRaidField, Kind::MunpaRaid, ofGuildRaid, [] { return tr("UI.DUNGEON.OUT.MSG.7"); }, leaveGuildRaid},
    {Map::MunpaDungeon, Kind::MunpaDungeon, ofCastleDungeon, [] { return tr("UI.DUNGEON.OUT.MSG.0"); },
     [] { NetworkMain::SendCastleDungeonEnter(0, 0, 1); }},
    {Map::BossRaid, Kind::BossRaid, ofRaid, outOfRaid, &NetworkMain::BossRaid_Exit},
    {Map::DPS, Kind::DPS, ofScore, [] { return tr("UI.DUNGEON.OUT.MSG.0"); }, &NetworkMain::DungeonOut},
    {Map::RankingDungeon, Kind::Ranking, [] { return to(GameMain::dungeonEndTimeStamp); },
     [] { return tr("UI.DUNGEON.OUT.MSG.0"); }, &NetworkMain::DungeonOut},
    {Map::CastleMap, Kind::Castle, ofSiege, [] { return tr("UI.CASTLE_MAP.OUT.MSG"); }, leaveSiege,
     [] { return NetworkProcess::_uBattleEndTime != 0; }},
    {Map::BossArea, Kind::Event, none, [] { return tr("UI.BossArea.ExitCheckMsg"); },
     &NetworkMain::BossArea_Request_Out, nullptr, "UI.MAIN.BSUI.BOSSAREA.OUT"},
    {Map::WorldBangPa, Kind::Event, ofWorldBattle, [] { return tr("UI.MAIN.BSUI.WORLDBANGP.OUT"); },
     [] {
       Log::log("CP_WORLDBANGPA_OUT ");
       request(UILock::None, CP_WORLDBANGPA_OUT{});
     },
     nullptr, "UI.MAIN.DUNGEON.EXIT"}};

// Where nobody has said which one it is, as after a lost line, its map does.
EnteredDungeon dungeonOf(int map) {
  for (const auto& [dungeon, floors] : special())
    for (const auto& [floor, row] : floors)
      if (row.iDungeon_MapID == map) return {Kind::Dungeon, dungeon, floor};
  for (const auto& [dungeon, floors] : TextDataHolder::GetTextData_DailyDungeon().dic_DailyDungeon)
    for (const auto& [floor, row] : floors)
      if (row.iDungeon_MapIndex == map) return {Kind::Daily, dungeon, floor};
  for (const auto& [boss, levels] : TextDataHolder::GetTextData_MunpaRaidInfo().m_dicTextData_MunpaRaidInfo)
    for (const auto& [level, row] : levels)
      if (row.iMapIndex == map) return {Kind::MunpaRaid, boss, level};
  return {};
}
}  // namespace

// The server tells when he has left. That news can get lost, and no dungeon holds anybody on the open field.
void dungeons::knowWhetherInside() {
  EnteredDungeon& entered = GameMain::enteredDungeon;
  const auto isHere = [](const auto& floor) { return floor.second.iDungeon_MapID == GameMain::MyMapIndex; };
  if (entered.index == 0 && here()) {
    entered = dungeonOf(GameMain::MyMapIndex);
    GameMain::bCurDungeon = entered.of(Kind::Dungeon) != 0;
    TextData_DailyDungeon& days = TextDataHolder::GetTextData_DailyDungeon();
    if (entered.of(Kind::Daily) && days.iDungeonTalkIndex == 0)  // who has won it there is let out after its talk
      days.Find_DungeonTalkIndex(entered.index, entered.level);
  } else if (GameMain::bCurDungeon) {
    const auto* floors = special().find(entered.index);
    GameMain::bCurDungeon =
        entered.kind == Kind::Dungeon && (!floors || std::any_of(floors->begin(), floors->end(), isHere));
  }
}

void dungeons::arrived() {
  knowWhetherInside();
  constexpr uint32_t usual = 5 * 60;
  const auto* day = dayHere();
  dailyEnd = GameMain::GetTImestampNowRealTime() + (day && day->iDungeon_LimitTime ? day->iDungeon_LimitTime : usual);
  arriveWithParty();
}
const dungeons::OnMap* dungeons::here() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  for (const OnMap& one : all)
    if (map && one.map == map->MapType && (!one.here || one.here())) return &one;
  return nullptr;
}
void dungeons::leave() {
  if (const OnMap* one = here()) ask(*GameMain::instance, one->question(), one->leave);
}
void dungeons::leaveNow() {
  if (const OnMap* one = here())
    one->leave();
  else if (cave::here())
    NetworkMain::SendTrainingTry(CaveAct::Leave, cave::fight.floor);
  else
    NetworkMain::DungeonOut();  // a map that is no dungeon, and yet has a way out
}
