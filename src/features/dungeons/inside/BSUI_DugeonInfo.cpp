#include "features/dungeons/inside/BSUI_DugeonInfo.h"

#include "core/Countdown.h"
#include "core/Guild.h"
#include "core/Player.h"
#include "core/ServerTime.h"
#include "features/castle/CastleCycle.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/tower/TowerMessages.h"
#include "features/saving/SaveModeCon.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/hud/Siege.h"
#include "world/sound/SoundService.h"

HUD_PANEL(BSUI_DugeonInfo, "BSUI_DugeonInfo", 76)
HUD_PANEL(BSUI_TimeOut, "BSUI_TimeOut", 77)

namespace {
using Kind = Enum_DungeonType;

void showClock(Widget& label, const dungeons::Clock& clock, bool inWords = false) {
  dungeons::showLeft(label, clock.left, inWords);
  if (clock.urgent) dungeons::colored(label, false);
}
}  // namespace

void BSUI_DugeonInfo::onBuilt() {
  callEvery("draw", 0, 1, [this] { draw(); });
}
void BSUI_DugeonInfo::TimeDungeonOutResult() {
  cancelOlderQuestions();
  cancelCalls("leave");
  leaves_ = true;
}
void BSUI_DugeonInfo::OnMapEntered() {
  dungeons::arrived();
  TimeDungeonOutResult();
  leaves_ = false;
  warned_ = 0;
  draw();
}

void BSUI_DugeonInfo::draw() {
  const dungeons::OnMap* here = dungeons::here();
  DungeonCon.shown(here && !here->caption);
  if (!DungeonCon.shown()) return;
  const Kind kind = here->kind;
  const bool climbed = kind == Kind::Infinity && dungeons::towerCleared;
  const std::vector<dungeons::Clock> clocks = climbed ? std::vector<dungeons::Clock>{} : here->clocks();
  drawTime(kind, clocks);
  NextButtonCon.shown(climbed && dungeons::mayClimbOn());
  CooperateDungeonCon.shown(kind == Kind::Cooper);
  LawnesslessDungeonCon.shown(kind == Kind::Lawnessless);
  MunpaRaidCon.shown(kind == Kind::MunpaRaid && dungeons::guildRaidStage != 0);
  if (MunpaRaidCon.shown())
    Text_MunpaRaidGoal = tr(fmt::format("UI.MUNPA_RAID.GOAL.{}", int(dungeons::guildRaidStage)));
  DPSDungeonCon.shown(kind == Kind::DPS);
  constexpr int rounds = 8;
  RankingDungeonCon.shown(kind == Kind::Ranking && GameMain::rankingDungeonCurRound > 0);
  Text_RankingDungeonRound = fmt::format("{} / {}", int(GameMain::rankingDungeonCurRound), rounds);
  Text_RankinDungeonRemainNPC = fmt::format("남은 몬스터 {}마리", int(GameMain::rankingDungeonNPCCount));
  _CastleCon.shown(kind == Kind::Castle && secondsUntil(NetworkProcess::_uBattleStartTime) == 0);
  _CastlePointCon.shown(_CastleCon.shown());
  drawRaid();
  if (kind == Kind::Cooper) drawCooperation();
  Text_LawnesslessCurrentScore = grouped(dungeons::lawlessScore._i3Score);
  Text_LawnesslessCurrentRank = grouped(dungeons::lawlessScore._i32Rank);
  Text_Score = grouped(GameMain::DPSDungeonCurScore);
  if (kind == Kind::Castle) drawSiege(clocks[0].left);
}

void BSUI_DugeonInfo::drawTime(Kind kind, const std::vector<dungeons::Clock>& clocks) {
  BasicTimeCon.shown(!clocks.empty() && !(kind == Kind::Castle && BaseScreenUI::siegeTimeShows()));
  ChargeTimeCon.shown(clocks.size() > 1);
  const bool inWords = kind == Kind::Dungeon || kind == Kind::Cooper;
  if (!clocks.empty()) {
    Text_BasicTimeT = clocks[0].label;
    showClock(Text_BasicTime, clocks[0], inWords);
    if (kind == Kind::Daily && clocks[0].left > 0) Text_BasicTime = clockText(clocks[0].left);
  }
  if (clocks.size() > 1) showClock(Text_ChargeTime, clocks[1], inWords);

  uint32_t left = 0;  // time that was paid for follows what is free
  for (const dungeons::Clock& clock : clocks) left += clock.left;
  if (kind == Kind::Dungeon && !clocks.empty()) leaveInTime(left);
}

// When his time is over, he has three seconds. Time that is added meanwhile keeps him, and so does an end that nobody
// has told yet, as after a lost line.
void BSUI_DugeonInfo::leaveInTime(uint32_t left) {
  constexpr double grace = 3;
  if (left > 0) {
    leaves_ = false;
    cancelCalls("leave");
    if (SaveModeCon* saving = UIManager::saveMode()) saving->SetRemainDungeonTime(left);
  } else if ((GameMain::dungeonEndTimeStamp != 0 || GameMain::dungeonEndTimeStamp_Charge != 0) &&
             !std::exchange(leaves_, true)) {
    callLater("leave", grace, &NetworkMain::DungeonOut);
  }
}

void BSUI_DugeonInfo::drawCooperation() {
  const SP_COOP_DUNGEON_SCORE& score = dungeons::cooperation;
  const bool gathers = score._i32CurrentScore < score._i32MaxScore || score._i32MaxScore == 0;
  const bool done = score._i32MaxBossCount > 0 && score._i32CurrentBossCount >= score._i32MaxBossCount;
  Image_CooperateGage.fill(score._i32MaxScore ? float(score._i32CurrentScore) / float(score._i32MaxScore) : 0);
  CooperateGageCon.shown(gathers);
  CooperateBossCon.shown(!gathers);
  Text_CooperateBossCount = fmt::format("{} / {}", score._i32CurrentBossCount, score._i32MaxBossCount);
  Text_CooperateComment = tr(done      ? "UI.COOPERATE_DUNGEON.COMMENT_BOSS_CLEAR"
                             : gathers ? "UI.COOPERATE_DUNGEON.COMMENT_GAGE"
                                       : "UI.COOPERATE_DUNGEON.COMMENT_BOSS_KILL");
}

void BSUI_DugeonInfo::drawRaid() {
  const dungeons::OnMap* here = dungeons::here();
  const bool raid = here && here->kind == Kind::BossRaid;
  BossRaidDungeonCon.shown(raid && GameMain::bossRaidDungeonPlayerCount > 0);
  Text_BossRaidHeadCount = fmt::format("{}명", int(GameMain::bossRaidDungeonPlayerCount));
  for (size_t i = 0; i < _ListItem_Rank.size(); ++i) {
    const dungeons::RaidRank& one = dungeons::raidRanks[i];
    _ListItem_Rank[i].object().setActive(raid && !one.name.empty());
    _ListItem_Rank[i].Set(one.rank, one.name, one.share);
  }
}
void Listitem_BSUI_BossRaidRank::Set(int rank, const std::string& nickName, float perCent) {
  Text_Rank = rank;
  Text_NickName = nickName;
  Text_Percent = fmt::format("{:.1f}%", perCent);
  Image_Gage.fill(perCent / 100);
}

// --- sieges

void BSUI_DugeonInfo::drawSiege(uint32_t left) {
  const uint32_t mine = player::guild().MunpaUnique;
  int rank = 0, points = 0;
  for (const auto& [place, guild] : NetworkProcess::_Dic_CastlePointRanking)
    if (mine != 0 && guild.u32MunpaUnique == mine) rank = place, points = guild.i32Point;
  _Text_CastleDefenseT = tr("UI.CASTLE_DEFENSE.TEAM_TITLE");
  _Text_CastlePointT = tr("UI.CASTLE_POINT.TITLE");
  _Text_CastleRankingT = tr("UI.CASTLE_RANKING.TITLE");
  _Text_CastleDefense = NetworkProcess::_strDefenceName;
  _Text_CastleRanking = tr("UI.CASTLE_RANKING.MY_RANKING", {{"<RANKING>", std::to_string(rank)}});
  _Text_CastlePoint = tr("UI.CASTLE_POINT.MY_POINT", {{"<POINT>", grouped(points)}});

  // An hour and half a minute before it begins; who comes later hears only what is still ahead.
  if (NetworkProcess::_uBattleStartTime <= GameMain::GetTImestampNowRealTime()) return;
  const uint32_t before = std::exchange(warned_, left);
  for (const auto& [at, text] : {std::pair{3600u, "UI.SIEGE.STATE.MSG.1"}, {30u, "UI.SIEGE.STATE.MSG.2"}})
    if (before >= at && left < at) {
      toastGood(tr(text));
      GameMain::SoundEffect("Narration_Siege01_Soon", false, false);
    }
}

// --- buttons

void BSUI_DugeonInfo::ClickTimeDungeonOut() { dungeons::leave(); }
void BSUI_DugeonInfo::ClickNextInfinityDungeon() {
  ask(*this, "다음 층으로 이동하시겠습니까?", [] { NetworkMain::TowerEnter(GameMain::icur_Floor, NetworkMain::GoOn); });
}
void BSUI_DugeonInfo::Click_DPSDungeon_RankingList() { UIManager::Confirm_DPSDungeonRankList(); }
void BSUI_DugeonInfo::ClickLawlessRanking() { UIManager::UIOpen(enum_UICon::UICon_AnarchyRanking); }
void BSUI_DugeonInfo::ClickCastleRanking() { UIManager::Confirm_CastleRankingInfo(); }

// --- the open field

void BSUI_TimeOut::onBuilt() {
  callEvery("draw", 0, 1, [this] { draw(); });
}
void BSUI_TimeOut::draw() {
  const dungeons::OnMap* here = dungeons::here();
  const bool mine = here && here->caption;
  _Obj_ExitButon.shown(mine);
  if (mine) _Text_ExitButton = tr(here->caption);
  const std::vector<dungeons::Clock> clocks = mine ? here->clocks() : std::vector<dungeons::Clock>{};
  for (size_t i = 0; i < _Obj_Parent.size(); ++i) {
    _Obj_Parent[i].shown(i < clocks.size());
    if (i >= clocks.size()) continue;
    _Text_Left[i] = clocks[i].label;
    showClock(_Text_Right[i], clocks[i]);
  }
}
void BSUI_TimeOut::OnClickEscape() { dungeons::leave(); }
