#include "features/dungeons/DungeonMessages.h"

#include "core/Countdown.h"
#include "core/Numbers.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/dungeons/TextData_BossRaidRewardInfo.h"
#include "data/dungeons/TextData_DPSDungeonRewardInfo.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "features/castle/CastleNotices.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/inside/BSUI_DugeonInfo.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "net/Handler.h"
#include "net/packets/Guild.h"
#include "net/session/WorldHooks.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/items/Reward.h"
#include "world/auto/AutoPlay.h"

State<std::array<dungeons::RaidRank, 4>> dungeons::raidRanks = fresh;
State<SP_COOP_DUNGEON_SCORE> dungeons::cooperation = fresh;
State<SP_ANARCHY_SCORE> dungeons::lawlessScore = fresh;
State<int> dungeons::guildRaidStage = fresh;

namespace {
using namespace NetworkProcess;
const net::Reply onInfo(&ReceiveDungeonInfo), onStart(&ReceiveDungeonStart), onStep(&ReceiveDungeonProc),
    onRaidInfo(&ReciveBossRaidInfo), onRaidEntry(&ReciveEnterBossRaid), onRaidExit(&ReciveExitBossRaid),
    onRanking(&ReceiveAnarchyRanking);
const net::Handler onRaid(&ReciveBossRaidProcess), onRaidCleared(&ReceiveBossRaidClear),
    onScore(&ReceiveDPSDungeonProcess), onScored(&ReceiveDPSDungeonResult), onCooperation(&ReceiveCooperDungeon),
    onLawless(&ReceiveAnarchyDungeonScore);

State<int> iTempID = fresh, iTempCount = fresh;  // the dungeon and the floor that were asked for last

void showNews() {  // at once, not only with the clock's next second
  if (auto* panel = BaseScreenUI::panel<BSUI_DugeonInfo>()) panel->draw();
}
const net::Handler onGuildRaid(+[](const SP_MUNPA_RAID_TIME_INFO& news) {
  GameMain::bangpaRaidEndTimeStamp = stampAfter(news._dwRaidTime);
  dungeons::guildRaidStage = news._i32Type;
  showNews();
});
const net::After onRaidCall(+[](const SP_BOSS_RAID_ALERT&) {
  if (auto* screen = shown<UICon_Dungeon>()) screen->UpdateUI();
});

using Window = decltype(&UIManager::ConfirmWin_Reward_BossRaid);
void announce(Window window, const char* title, const std::string& line, const dungeons::Items& items) {
  window(tr(title), line, {}, items.indexes, std::vector<bool>(items.indexes.size()),
         ui::numbersOn(items.indexes, items.counts), {{enum_CostType::Coin, 0}}, 0);
}
}  // namespace

// --- what the player asks

void NetworkMain::GetDungeonInfo() {
  Log::log("CM_DUNGEON_INFO : ");
  request(UILock::GetDungeonInfo, CP_Dungeon_Info{});
}
void NetworkMain::DungeonStart(int did, int floor) {
  iTempID = did;
  iTempCount = floor;
  Log::log("CM_DUNGEON_START : {} / {}", did, floor);
  request(UILock::DungeonStart, CP_Dungeon_Start{.iDungeonID = did, .iDungeonFloor = floor});
}
void NetworkMain::DungeonOut() {
  if (!canSend()) return;  // the wait for an answer would cover the screen
  Log::log("CM_DUNGEON_OUT : ");
  request(UILock::DungeonOut, CP_Dungeon_Out{});
}
void NetworkMain::BossRaidInfo() {
  Log::log("CP_BOSS_RAID_INFO : ");
  request(UILock::None, CP_BOSS_RAID_INFO{});
}
void NetworkMain::BossRaid_Enter(int index, int stair) {
  Log::log("CP_ENTER_BOSS_RAID : {} / {}", index, stair);
  request(UILock::None, CP_ENTER_BOSS_RAID{.i32BossIndex = index, .i32Floor = stair});
}
void NetworkMain::BossRaid_Exit() {
  Log::log("CP_EXIT_BOSS_RAID : ");
  request(UILock::None, CP_EXIT_BOSS_RAID{});
}

// --- dungeons

void NetworkProcess::ReceiveDungeonInfo(const SP_Dungeon_Info& info) {
  GameMain::dic_SD_BasicRemainT_Sec.clear();
  GameMain::dic_SD_ChargeRemainT_Sec.clear();
  GameMain::DPSDungeonEnterCnt = info._i32DPSDungeonRemainCount;
  const auto& known = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
  for (const stDungeonTimeInfo& one : info.stDungeonTimeInfo)
    if (known.contains(one.i32DungeonIndex)) {
      GameMain::dic_SD_BasicRemainT_Sec.set(one.i32DungeonIndex, one.ui32RemainTime);
      GameMain::dic_SD_ChargeRemainT_Sec.set(one.i32DungeonIndex, one.ui32RemainTime_plus);
    }
  if (auto* screen = shown<UICon_Dungeon>()) screen->GetDataResult();
}

void NetworkProcess::ReceiveDungeonStart(const SP_Dungeon_Start& reply) {
  if (failed(reply.iResult)) return;
  GameMain::dungeonEndTimeStamp = stampAfter(reply.uRemainSec);
  GameMain::dungeonEndTimeStamp_Charge = reply.uRemainSecAdd ? stampAfter(reply.uRemainSec + reply.uRemainSecAdd) : 0;
  GameMain::enteredDungeon = {Enum_DungeonType::Dungeon, iTempID, iTempCount};
  GameMain::bCurDungeon = true;
  GameMain::DPSDungeonState = 0;
  dungeons::cooperation = {};
  dungeons::closeScreens();
}

void NetworkProcess::ReceiveDungeonProc(const SP_Dungeon_Proc& news) {
  constexpr int left = 0, charged = 325;
  if (news.iResult == left) {
    GameMain::bCurDungeon = false;
    if (AutoPlay::autoPlaytoggle) GameMain::_bDungeonOutAutoPlay = true;
    if (auto* panel = BaseScreenUI::panel<BSUI_DugeonInfo>()) panel->TimeDungeonOutResult();
  }
  if (news.iResult != charged) return;
  const auto& all = TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo;
  const auto* floors = all.find(news.iDungeonID);
  const _TextData_SpecialDungeonInfo* dungeon = floors ? floors->find(1) : nullptr;
  if (!dungeon) return;
  const bool here = GameMain::MyMapIndex == dungeon->iDungeon_MapID;
  // The news bring all that is left. What is basic of it runs down in the dungeon itself.
  const uint32_t* basic = GameMain::dic_SD_BasicRemainT_Sec.find(news.iDungeonID);
  const uint32_t basicLeft = here && GameMain::bCurDungeon ? secondsUntil(GameMain::dungeonEndTimeStamp)
                             : basic                       ? *basic
                                                           : 0;
  if (uint32_t* const paid = GameMain::dic_SD_ChargeRemainT_Sec.find(news.iDungeonID); paid && basic)
    *paid = news.uVar > basicLeft ? news.uVar - basicLeft : 0;
  if (here) GameMain::dungeonEndTimeStamp_Charge = GameMain::GetTImestampNowRealTime() + news.uVar;  // 0: it is over
  const bool onlyPaid = basic && *basic == 0;
  if (here && GameMain::dungeonEndTimeStamp == 0 && !onlyPaid)  // nobody has said before how long he may stay
    GameMain::dungeonEndTimeStamp = GameMain::dungeonEndTimeStamp_Charge;
  showNews();
  if (auto* screen = shown<UICon_Dungeon>()) screen->UpdateUI();
}

// News of any kind come with this, perhaps a new day: the tab is told of it, and keeps what he is about to do there.
void hud::specialDungeonTimesChanged() {
  if (auto* screen = shown<UICon_Dungeon>()) screen->UpdateSuho();
}

// --- boss raids

void NetworkProcess::ReciveBossRaidInfo(const SP_BOSS_RAID_INFO& info) {
  GameMain::bossRaidDungeonEnterCount = info.i32RemainEnterCount;
  GameMain::bossRaidDungeonEnterDefultCount = info.i32DefaultEnterCount;
  if (auto* screen = shown<UICon_Dungeon>()) screen->GetDataResult();
}
void NetworkProcess::ReciveEnterBossRaid(const SP_ENTER_BOSS_RAID& reply) {
  if (failed(reply.i32Result)) return;
  GameMain::_bBossRaidDungeon_Clear = false;
  GameMain::bossRaidDungeonState = 0;
  dungeons::raidRanks = {};
  dungeons::closeScreens();
}
void NetworkProcess::ReciveExitBossRaid(const SP_EXIT_BOSS_RAID& reply) { failed(reply.i32Result); }

void NetworkProcess::ReciveBossRaidProcess(const SP_BOSS_RAID_PROCESS& news) {
  GameMain::bossRaidDungeonState = news._i32CurrentState;
  const uint32_t end = stampAfter(news._dwRemainTime);
  switch (news._i32CurrentState) {
    case 0: return;
    case 1: GameMain::dungeonEndTimeStamp = end; break;
    case 2: GameMain::bossraidEndTimeStamp = end; break;
    case 4: GameMain::bossRaidDungeonExitTimeStamp = end; break;
    default: break;
  }
  GameMain::bossRaidDungeonPlayerCount = std::max(news._i32UseCnt, 0);
  const auto share = [&](int64_t damage) {
    return news.i32TotalDamamge > 0 ? float(double(damage) * 100 / double(news.i32TotalDamamge)) : 0;
  };
  dungeons::raidRanks[0] = {news.stMyRank._i32Rank, player::name(), share(news.stMyRank.i64Damage)};
  for (size_t i = 0; i < news.stRank.size(); ++i)
    dungeons::raidRanks[i + 1] = {news.stRank[i]._i32Rank, news.stRank[i].strName, share(news.stRank[i].i64Damage)};
  showNews();
}

void NetworkProcess::ReceiveBossRaidClear(const SP_BOSS_RAID_CLEAR& result) {
  const _TextData_BossRaidRewardInfo* reward = nullptr;
  for (const auto& [index, row] : TextDataHolder::GetTextData_BossRaidRewardInfo().m_dicTextData_BossRaidReward) {
    const auto [first, last] = std::minmax(row.iRankStart, row.iRankEnd);
    if (row.iBoss_Index == result._i32Index && row.iFloor == result._i32Floor && first <= result._i32Rank &&
        result._i32Rank <= last)
      reward = &row;
  }
  if (reward)
    announce(&UIManager::ConfirmWin_Reward_BossRaid, "UI.CONFIRM.REWARD.REWARD_BOSS_RAID",
             fmt::format("◈ 내 순위 {}위 (기여도 {:.1f}%)", result._i32Rank, float(result._i32Contribution) / 10),
             dungeons::itemsOf(reward->rewardDicList));
  toast(tr("UI.BANGPA.RAID.EXIT.ALARM"));
  GameMain::_bBossRaidDungeon_Clear = true;
}

// --- the dungeon that counts damage

void NetworkProcess::ReceiveDPSDungeonProcess(const SP_DPS_DUNGEON_PROCESS& news) {
  GameMain::DPSDungeonState = news._i32State;
  const uint32_t end = stampAfter(news._dwRemainTime);
  if (news._i32State == 1) GameMain::dungeonEndTimeStamp = end;
  if (news._i32State == 2) GameMain::DPSDungeonEndTimeStamp = end;
  if (news._i32State == 3) {
    GameMain::DPSDungeonQuitTimeStamp = end;
    GameMain::dungeonEndTimeStamp = GameMain::DPSDungeonEndTimeStamp = 0;
  }
  GameMain::DPSDungeonCurScore = std::max(news._i32TotalDamage, 0);
}
void NetworkProcess::ReceiveDPSDungeonResult(const SP_DPS_DUNGEON_RESULT& result) {
  const _TextData_DPSDungeonRewardInfo* reward = nullptr;
  for (const auto& [index, row] : TextDataHolder::GetTextData_DPSDungeonRewardInfo().m_dicTextData_DPSDungeonReward)
    if (row.iType == 0 && row.iDungeon_Index == result._i32DungeonIndex) reward = &row;  // whatever the score
  if (reward)
    announce(&UIManager::ConfirmWin_Reward_DPS, "UI.CONFIRM.REWARD.DPS_DUNGEON",
             "◈ 내 점수 " + grouped(result._i32Score), dungeons::itemsOf(reward->rewardDicList));
  toast(tr("UI.BANGPA.RAID.EXIT.ALARM"));
}

// --- together, and against everybody

void NetworkProcess::ReceiveCooperDungeon(const SP_COOP_DUNGEON_SCORE& score) {
  dungeons::cooperation = score;
  showNews();
  if (score._i32Result == 0) return;
  const std::string name = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonMapName(
      GameMain::MyMapIndex, int(Enum_DungeonType::Cooper));
  const char* text = score._i32Result == 1   ? "UI.COOPERATE_DUNGEON.BOSS_APPEAR_NOTICE"
                     : score._i32Result == 2 ? "UI.COOPERATE_DUNGEON.BOSS_APPEAR_NOTICE_KILL"
                                             : nullptr;
  if (text)
    UIManager::Confirm_BossAppearMsg(tr(text, {{"<DUNGEON_NAME>", name}}), false, CastleMsg_EffType::None,
                                     CastleMsg_ImgType::None);
}

void NetworkProcess::ReceiveAnarchyDungeonScore(const SP_ANARCHY_SCORE& score) {
  dungeons::lawlessScore = score;
  showNews();
}
void NetworkProcess::ReceiveAnarchyRanking(const SP_ANARCHY_RANKING& ranking) {
  GameMain::dic_AnarchyRanking.clear();
  for (const stAnarchyDungeonRankInfo& one : ranking.stRankInfo) {
    if (one.i32Rank == 0 || one.wcName.empty()) break;
    GameMain::dic_AnarchyRanking.set(one.i32Rank, one);
  }
}
