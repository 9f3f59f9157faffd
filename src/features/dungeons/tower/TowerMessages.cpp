#include "features/dungeons/tower/TowerMessages.h"

#include "core/Counts.h"
#include "core/Hub.h"
#include "core/HudHooks.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/dungeons/TextData_InfinityTower.h"
#include "engine/services/Preferences.h"
#include "features/dungeons/Dungeons.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "features/quests/QuestTapCon.h"
#include "net/Handler.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Openers.h"
#include "ui/hud/TimeLimits.h"
#include "ui/items/Reward.h"
#include "world/auto/AutoPlay.h"

State<bool> dungeons::towerCleared = fresh;

namespace {
using namespace NetworkProcess;
const net::Reply onInfo(&ReceiveInfinityTowerInfo), onEntry(&ReceiveInfinityTowerEnter),
    onSkip(&ReceiveInfinityTowerSkip);
const net::Handler onCount(&ReceiveInfinityTowerNpcCount), onResult(&ReceiveInfinityTowerResult),
    onTime(&ReceiveInfinityTowerTimeStart), onTimeGone(&ReceiveInstanceMapTimeDel);

State<bool> RequestInfo = fresh;  // the player has just opened the tower: he is led to his floor
State<int> wonFloor = fresh;      // the server may have told of the next one already
constexpr int swept = 635;        // a result that only concerns floors swept without a fight

// Whoever keeps going does so also when his line was lost behind a victory, whose result doesn't come again.
State<bool> resultIsDue = fresh;
void climbOnWithoutResult() {
  const bool isAsked = UIManager::CheckUIActive(enum_UICon::UICon_Confirm_InfinityTower);
  if (resultIsDue && !isAsked && dungeons::towerCleared && dungeons::keepsGoing())
    UIManager::Confirm_InfityTower_Result(0, {}, {}, {}, 0);
}
}  // namespace

bool dungeons::keepsGoing() { return Preferences::number("InfinityTower_KeepGoing") != 0; }
void dungeons::keepGoing(bool on) { Preferences::set("InfinityTower_KeepGoing", int(on)); }
bool dungeons::mayClimbOn() {
  const auto& floors = TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower;
  const auto* next = floors.find(wonFloor ? wonFloor + 1 : GameMain::icur_Floor);
  return next && !GameMain::bclear_MaxFloor && GameMain::icurrent_Count > 0 &&
         player::level() >= next->i32RecommnedMyungHo;
}

void NetworkMain::SetTowerInfo() {
  RequestInfo = true;
  Log::log("CP_INFINITYTOWER_INFO : ");
  request(UILock::None, CP_INFINITYTOWER_INFO{});
}
void NetworkProcess::ReceiveInfinityTowerInfo(const SP_INFINITYTOWER_INFO& info) {
  GameMain::icur_Floor = info.i32CurrentFloor;
  GameMain::imax_Floor = info.i32MaxFloor;
  GameMain::icurrent_Count = countOf(info.i32EnterCount);
  GameMain::bclear_MaxFloor = bool(info.bMaxClear);
  if (auto* screen = shown<UICon_Dungeon>()) screen->Control_Dungeon_InfinityTower->showTower(RequestInfo);
  RequestInfo = false;
}

void NetworkMain::TowerEnter(int iFloor, int iResult) {
  Log::log("CP_INFINITYTOWER_ENTER : {} / {}", iFloor, iResult);
  request(UILock::None, CP_INFINITYTOWER_ENTER{.i32SelectFloor = iFloor, .iType = iResult});
}
void NetworkProcess::ReceiveInfinityTowerEnter(const SP_INFINITYTOWER_ENTER& reply) {
  if (reply.iResult == swept || failed(reply.iResult)) return;
  dungeons::towerCleared = false;
  if (reply.iType == NetworkMain::Leave) {
    if (AutoPlay::autoPlaytoggle) GameMain::_bDungeonOutAutoPlay = true;
    return;
  }
  --GameMain::icurrent_Count;
  dungeons::closeScreens();
}

void NetworkProcess::ReceiveInfinityTowerNpcCount(const SP_INFINITYTOWER_NPC_COUNT& news) {
  GameMain::icur_TargetCount = news.i32CurCount;
  GameMain::imax_TargetCount = news.i32MaxCount;
  if (news.i32MaxCount > 0 && news.i32CurCount >= news.i32MaxCount && player::isAlive()) {
    dungeons::towerCleared = resultIsDue = true;  // after a lost line nothing else says so
    GameMain::instance->callLater("climbs on", 3, climbOnWithoutResult);
  }
  QuestTapCon::Update_QuestCon();
  QuestTapCon::InstanceProgressEffect();
}
void NetworkProcess::ReceiveInfinityTowerTimeStart(const SP_INFINITYTOWER_TIME_START& news) {
  GameMain::utower_EndTimeStamp = news.ui32Tower_EndTimeStamp;
  dungeons::towerCleared = false;
  QuestTapCon::Update_QuestCon();
  if (dungeons::keepsGoing()) hud::ClickAuto(true);
}

// Who lies on the ground has won nothing.
void NetworkProcess::ReceiveInfinityTowerResult(const SP_INFINITYTOWER_RESULT& result) {
  const bool sweeping = result.iType == swept;
  if (!sweeping && !player::isAlive()) return;
  const std::vector<int> items(result.iItemID.begin(), result.iItemID.end());
  const std::vector<int> counts(result.iItemCount.begin(), result.iItemCount.end());
  if (!sweeping) {
    resultIsDue = false;
    GameMain::utower_EndTimeStamp = 0;
    wonFloor = result.iFloor;
    dungeons::towerCleared = true;  // whatever takes the reward window over
  }
  if (!sweeping && dungeons::keepsGoing()) {
    UIManager::Confirm_InfityTower_Result(0, items, counts, std::vector<bool>(items.size()), result.iRewardEXP);
    return;
  }
  const auto seen = [sweeping](auto&&...) {
    if (auto* screen = sweeping ? shown<UICon_Dungeon>() : nullptr)
      screen->Control_Dungeon_InfinityTower->uICon_InfinityTower_Skip->Close();
  };
  UIManager::ConfirmWin_Reward(tr(sweeping ? "UI.REWARD.SUBJUGATION_TITLE" : "UI.REWARD.TRAINING_TITLE"),
                               tr("UI.REWARD.TRAINING_CONTENT", {{"!$", std::to_string(result.iFloor)}}), seen, items,
                               std::vector<bool>(items.size()), ui::numbersOn(items, counts),
                               {{enum_CostType::Coin, 0}}, result.iRewardEXP, false);
}

void NetworkMain::ClickSkip(int iFloor, int iCount) {
  RequestInfo = false;
  Log::log("CP_INFINITYTOWER_SKIP : {} / {}", iFloor, iCount);
  request(UILock::None, CP_INFINITYTOWER_SKIP{.i32SelectFloor = iFloor, .i32Count = iCount});
}
void NetworkProcess::ReceiveInfinityTowerSkip(const SP_INFINITYTOWER_SKIP& reply) { failed(reply.iResult); }

void NetworkProcess::ReceiveInstanceMapTimeDel(const SP_INSTANCEMAP_TIME_DEL&) {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  if (!map || map->MapType != enum_MapType::TrainingCave) return;
  GameMain::utower_EndTimeStamp = 0;
  if (auto* limit = BaseScreenUI::panel<Quest_TimeLimit>()) limit->OffTimeLimit();
}
