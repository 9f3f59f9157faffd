#include "features/dungeons/party/PartyMessages.h"

#include "core/Party.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/dungeons/TextData_PartyDungeon.h"
#include "features/dungeons/party/PartyWindows.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/Talks.h"
#include "net/Handler.h"
#include "startup/FlowHooks.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/hud/HudPanel.h"

State<dungeons::OfParty> dungeons::proposed = fresh, dungeons::rewarded = fresh;

namespace {
using namespace NetworkProcess;
const net::Reply onSetting(&ReceivePartyDungeonSetting), onAnswer(&ReceivePartyDungeonConfirmResult),
    onStart(&ReceivePartyDungeonStart), onCancel(&ReceivePartyDungeonCancel), onReward(&ReceivePartyDungeonReward),
    onOut(&ReceivePartyDungeonOut), onRevival(&ReceivePartyDungeonRessurcetion);
const net::Handler onQuestion(&ReceivePartyDungeonConfirm), onTalk(&ReceivePartyDungeonTalk),
    onTime(&ReceivePartyDungeonTimeStart), onTimeStop(&ReceivePartyDungeonTimeStop), onClear(&ReceivePartyDungeonClear),
    onTarget(&ReceivePartyDungeonTarget);
enum Talk { Begins = 1, NextStage = 2, BossKilled = 6 };
State<CharId> leaver = freshPerRun;  // who has left last: another character of his gets no result of it

// The stage says it by its time, the boss's bar by itself.
const net::Handler onFail(+[](const SP_PARTY_DUNGEON_FAIL&) {}), onBoss(+[](const SP_PARTY_DUNGEON_BOSS_INFO&) {});

template <class P>
void ask(const char* name, const P& packet) {
  Log::log("{} : ", name);
  request(UILock::None, packet);
}

std::vector<int> numbers(const std::vector<std::string>& texts) {
  std::vector<int> all;
  for (const std::string& text : texts) all.push_back(std::atoi(text.c_str()));
  return all;
}
}  // namespace

void dungeons::arriveWithParty() {
  NetworkMain::bDungeonReady = false;
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (!map || map->MapType != enum_MapType::PartyDungeon || proposed.index == 0) return;
  GameMain::enteredDungeon = {Enum_DungeonType::Party, proposed.index, proposed.difficulty};
}

// --- before it begins

void NetworkMain::PartyDungeon_Setting(int dIndex, int difficulty) {
  dungeons::proposed = {dIndex, difficulty};
  ask("CP_PARTY_DUNGEON_SETTING",
      CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = dIndex, .i32PartyDungeonDifficulty = difficulty});
}
void NetworkProcess::ReceivePartyDungeonSetting(const SP_PARTY_DUNGEON_SETTING& reply) {
  if (failed(reply.result)) return;
  if (auto* screen = shown<UICon_Dungeon>()) screen->_Control_Dungeon_Party->getReady(reply);
}

void NetworkProcess::ReceivePartyDungeonConfirm(const SP_PARTY_DUNGEON_CONFIRM& question) {
  dungeons::proposed = {question.i32PartyDungeonIndex, question.i32PartyDungeonDifficulty};
  UIManager::ConfirmWin_ReadyMessage(&PartyDungeonConfirmf, question.dwCharName, question.i32PartyDungeonIndex,
                                     question.i32PartyDungeonDifficulty);
}
void NetworkProcess::PartyDungeonConfirmf(int result) {
  NetworkMain::bDungeonReady = result == 0;
  ask("CP_PARTY_DUNGEON_CONFIRM_RESULT",
      CP_PARTY_DUNGEON_CONFIRM_RESULT{.i32PartyDungeonIndex = dungeons::proposed.index,
                                      .i32PartyDungeonDifficulty = dungeons::proposed.difficulty,
                                      .result = result});
}
void NetworkProcess::ReceivePartyDungeonConfirmResult(const SP_PARTY_DUNGEON_CONFIRM_RESULT& answer) {
  if (auto* screen = shown<UICon_Dungeon>())
    screen->_Control_Dungeon_Party->control_CreatePartyDungeon->PlayerStateSetting(answer.result, answer.i32Charunique);
}

void NetworkMain::PartyDungeon_Start() {
  bDungeonReady = false;
  ask("CP_PARTY_DUNGEON_START", CP_PARTY_DUNGEON_START{});
}
void NetworkProcess::ReceivePartyDungeonStart(const SP_PARTY_DUNGEON_START& reply) {
  constexpr int foughtPlayers = 105;
  if (reply.result == 0) return;
  if (reply.result == foughtPlayers) toast(tr("UI.ENTERDUNGEON.ERROR.PKCOOLTIME"));
  if (auto* screen = shown<UICon_Dungeon>()) screen->_Control_Dungeon_Party->control_CreatePartyDungeon->refused();
}

void NetworkMain::PartyDungeon_Cancle() {  // he may be on his way to another map, or out of the game
  bDungeonReady = false;
  Log::log("CP_PARTY_DUNGEON_CANCLE : ");
  SendPacket(CP_PARTY_DUNGEON_CANCLE{});
}
void NetworkProcess::ReceivePartyDungeonCancel(const SP_PARTY_DUNGEON_CANCLE&) {
  NetworkMain::bDungeonReady = false;
  if (auto* screen = shown<UICon_Dungeon>()) screen->_Control_Dungeon_Party->control_CreatePartyDungeon->calledOff();
  if (party::PartyState == PartyState::PartyMember) {
    if (auto* question = shown<UICon_Confirm_ReadyMessage>()) question->Reject();
    toast(tr("SYSTEM.ERROR.PartyDungeon.CancleReady"));
  }
  dungeons::proposed = {};
}

// --- inside

void NetworkProcess::ReceivePartyDungeonTalk(const SP_PARTY_DUNGEON_TALK& news) {
  GameMain::icur_Stage_Claer_Type = news.type;
  GameMain::enteredDungeon = {Enum_DungeonType::Party, news.i32PartyDungeonIndex, news.i32PartyDungeonDifficulty};
  const auto* levels = TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon.find(news.i32PartyDungeonIndex);
  const _TextData_PartyDungeon* row = levels ? levels->find(news.i32PartyDungeonDifficulty) : nullptr;
  if (news.type == BossKilled) {
    GameMain::bpartyDungeon_Clear = true;
    return talkThen(row ? numbers(row->iBossKill_NPCTalkID) : std::vector<int>{}, &PartyDungeon_Out);
  }
  const size_t stage = size_t(news.type) - Begins;
  if ((news.type == Begins || news.type == NextStage) && row && stage < row->iAfterWarp_NPCTalkID.size())
    talkThen(numbers(row->iAfterWarp_NPCTalkID[stage]), [] {});
}

// Seconds, or the time when they end.
void NetworkProcess::ReceivePartyDungeonTimeStart(const SP_PARTY_DUNGEON_TIME_START& news) {
  constexpr uint32_t year = 365 * 24 * 3600;
  const uint32_t time = news.ui32DungeonLimitTime;
  GameMain::uDungeon_Limit_TimeStamp = time == 0 || time > year ? time : GameMain::GetTImestampNowRealTime() + time;
}
void NetworkProcess::ReceivePartyDungeonTimeStop(const SP_PARTY_DUNGEON_TIME_STOP&) {
  GameMain::uDungeon_Limit_TimeStamp = 0;
}
void NetworkProcess::ReceivePartyDungeonClear(const SP_PARTY_DUNGEON_CLEAR& news) {
  constexpr int silent = 1;
  if (news.type != silent) UIManager::StageClearAlarmRepeat();
}
void NetworkProcess::ReceivePartyDungeonTarget(const SP_PARTY_DUNGEON_TARGET& news) {
  GameMain::curGoal_Count = news.i32CurCount;
  GameMain::maxGoal_Count = news.i32TargetCount;
  GameMain::curTarget_ID = news.i32TargetIndex;
  QuestTapCon::Update_QuestCon();
}

void NetworkMain::PartyDungeonResurrcetion() { ask("CP_PARTY_DUNGEON_RESSURCETION", CP_PARTY_DUNGEON_RESSURCETION{}); }
void NetworkProcess::ReceivePartyDungeonRessurcetion(const SP_PARTY_DUNGEON_RESSURCETION& reply) {
  GameMain::uDungeon_Resurrcetion_Time = reply.uiRemainResurrcetionTime;
  if (auto* fallen = shown<UIcon_Death_PartyDungeon>()) fallen->wait(reply.uiRemainResurrcetionTime);
}

// --- its end

void NetworkProcess::PartyDungeon_Out() {
  NetworkMain::bDungeonReady = false;
  ask("CP_PARTY_DUNGEON_OUT", CP_PARTY_DUNGEON_OUT{});
}
void NetworkProcess::ReceivePartyDungeonOut(const SP_PARTY_DUNGEON_OUT&) {
  NetworkMain::bDungeonReady = false;
  EnteredDungeon& here = GameMain::enteredDungeon;
  dungeons::rewarded = {here.of(Enum_DungeonType::Party), here.level};
  dungeons::proposed = {};
  GameMain::bpartyDungeon_Clear = GameMain::icur_Stage_Claer_Type == BossKilled;  // not the one before
  if (here.kind == Enum_DungeonType::Party) here = {};
  GameMain::curGoal_Count = GameMain::maxGoal_Count = GameMain::curTarget_ID = 0;
  GameMain::uDungeon_Limit_TimeStamp = 0;
  TextDataHolder::GetTextData_PartyDungeon().bPartyDungeonEndCheck = true;
  leaver = PlayData::_CharUnique;
}

void NetworkMain::PartyDungeon_Reward(int count) {
  ask("CP_PARTY_DUNGEON_REWARD", CP_PARTY_DUNGEON_REWARD{.i32Count = count});
}

void dungeons::offerReward() {
  const bool waits = TextDataHolder::GetTextData_PartyDungeon().bPartyDungeonEndCheck && GameMain::bpartyDungeon_Clear;
  if (waits && !SceneProcess::changesScene() && !shown<UICon_Confirm_PartyDungeon_ResultCount>())
    UIManager::Confirm_PartyDungeonResultCount();
}
namespace {
// Whose line was lost over his choice finds it again; on another map the scene asks him.
struct RewardChoice : HudPanel {
  void OnWorldEntered() override { dungeons::offerReward(); }
};
HUD_PANEL(RewardChoice, "", 96)
}  // namespace

void flow::PartyDungeon_Reward(int count) {
  if (leaver == PlayData::_CharUnique) NetworkMain::PartyDungeon_Reward(count);
}
void NetworkProcess::ReceivePartyDungeonReward(const SP_PARTY_DUNGEON_REWARD& reward) {
  TextDataHolder::GetTextData_PartyDungeon().bPartyDungeonEndCheck = false;
  GameMain::bpartyDungeon_Clear = false;
  UIManager::UIClose(enum_UICon::UICon_Confirm_PartyDungeon_ResultCount);
  const std::vector<int> items(reward.i32RewardIndex.begin(), reward.i32RewardIndex.end());
  const std::vector<int> counts(reward.i32RewardCount.begin(), reward.i32RewardCount.end());
  UIManager::Confirm_PartyDungeonClearCheck(reward.i32Result, items, std::vector<bool>(items.size()), counts);
}
