#include "features/warps/Warps.h"

#include "core/HudHooks.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ScreenChecks.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "data/quests/TextData_QuestInfo.h"
#include "net/Handler.h"
#include "net/packets/Travel.h"
#include "net/session/MapLoad.h"
#include "startup/definitions/CharacterManage.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "world/combat/Combat.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"

using Bit = enum_TryWarpBit;

Listeners<> GameMain::warped;

namespace {
constexpr int bit(Bit one) { return 1 << int(one); }

bool inTutorial() {
  const auto* quest =
      TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(GameMain::mainQuest.iQuestIndex);
  return quest && quest->iQuest_Tutorial == 1 && !GameMain::_bTutorialClear;
}

int tableRefusal(int index) {
  if (index <= 0) return 0;
  const auto* warp = TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(index);
  if (!warp) return bit(Bit::NoneWarpIndex);
  return warp->WarpCheckPoint == TilePoint{} ? bit(Bit::NoneWarpIndex_TextNotFilled) : 0;
}

// --- the answer

void receive(const SP_Warp& warp) {
  if (warp.iResult == 101 || warp.iResult == 103 || warp.iResult == 105)
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(warp.iResult);
  else
    NetworkMain::StopKnowBack();
  if (warp.iResult != 0) return;
  hud::ReleaseAllToggle();
  GameMain::npcManage.UnLoadNpcInfo();
  PlayerControl::Init();
  for (const enum_UICon screen : {enum_UICon::UICon_WorldMap, enum_UICon::UICon_Book_NPC})
    if (UIManager::CheckUIActive(screen)) UIManager::UIClose(screen);
  GameMain::warped.tell();
}
const net::Reply onWarp(receive);
}  // namespace

int GameMain::TryWarp(int WarpIndex, const std::vector<Bit>& except) {
  int refusal = tableRefusal(WarpIndex);
  const auto refuse = [&](bool refused, Bit why) { refusal |= refused ? bit(why) : 0; };
  const MapInfo* map = mapManage.GetMapInfo(MyMapIndex);
  const InnerMapInfo* part = map ? map->innerMap(MyMapNum) : nullptr;
  if (!part) Log::error("GameMain - TryWarp : map {} has no part {}", MyMapIndex, MyMapNum);

  refuse(player::isDead(), Bit::IsDead);
  refuse(part && !part->_b_CanQuestWarp, Bit::CanNotWarpPlaceHere_ByQuest_OnMapInfo);
  refuse(Tendency > 6, Bit::GwangSal);
  refuse(CheckOnTraningTile(), Bit::OnTraning);
  refuse(!UIManager::DungeonCheck(), Bit::OnDungeon);
  refuse(inTutorial(), Bit::OnTutorial);
  refuse(NetworkMain::currentOrder == ProcessOrder::mapLoad, Bit::OnMapLoad);
  refuse(map && map->MapType == enum_MapType::CastleMap, Bit::SiegeField);
  std::string excepted;
  for (const Bit one : except) refusal &= ~bit(one), excepted += " / " + nameOf(one);
  Log::log("GameMain - TryWarp - Result {}{}", refusal, excepted);
  return refusal;
}
int GameMain::TryWarp_ExceptionQuestWarpCheck(std::vector<Bit> except) {
  except.push_back(Bit::CanNotWarpPlaceHere_ByQuest_OnMapInfo);
  return TryWarp(-1, except);
}

void GameMain::TryWarpErrorMsg(int refusal) {
  Log::log("GameMain - TryWarpErrorMsg - Result {}", refusal);
  constexpr std::pair<int, const char*> messages[] = {
      {bit(Bit::IsDead), "1"},
      {bit(Bit::OnTutorial), "2"},
      {bit(Bit::GwangSal), "3"},
      {bit(Bit::CanNotWarpPlaceHere_ByQuest_OnMapInfo), "4"},
      {bit(Bit::NoneWarpIndex_TextNotFilled) | bit(Bit::NoneWarpIndex), "5"},
      {bit(Bit::OnTraning), "7"},
      {bit(Bit::OnDungeon), "8"},
      {bit(Bit::OnMapLoad), "9"},
      {bit(Bit::SiegeField), "12"}};
  for (const auto& [bits, number] : messages)
    if (refusal & bits) return toast(tr(std::string("SYSTEM.ERROR.Warp.") + number));
}

bool NetworkMain::mayWarpNow() {
  const bool free = !PlayerControl::IsMoveStun() && UIManager::DungeonCheck();
  if (!free) toast(tr("SYSTEM.CANT.CURRENT.WARP"));
  return free && currentOrder != ProcessOrder::mapLoad;
}
void NetworkMain::UIWarp(int warpIndex) {
  if (!mayWarpNow()) return;
  Log::log("CM_WARP : {}", warpIndex);
  request(UILock::UIWarp, CP_Warp{.iWarpIndex = warpIndex});
}

void offerWarp(int index) {
  const int refusal = GameMain::TryWarp(index);
  refusal == 0 ? askForWarp(index) : GameMain::TryWarpErrorMsg(refusal);
}
void askForWarp(int index) {
  const auto* warp = TextDataHolder::GetTextData_WarpInfo().m_dicTextData_WarpInfo.find(index);
  if (!warp) return;
  const enum_CostType type = warp->GetCostType();
  const int cost = warp->GetCost();
  const auto go = [index, type, cost](bool yes) {
    if (!yes) return;
    PlayerControl::ClearAllAction();
    if (UIManager::GetValueOfPriceType(type) < cost) return toast(tr("SYSTEM.ERROR.BuyError_2"));
    if (player::isDead()) return toast(tr("SYSTEM.ERROR.Warp.1"));
    NetworkMain::UIWarp(index);
  };
  const char* held = type == enum_CostType::Silver ? "UI.BASIC.CURSILVER"
                     : type == enum_CostType::Gold ? "UI.BASIC.CURGOLD"
                                                   : "UI.BASIC.CURCOIN";
  UIManager::ConfirmWin_Cost(tr("UI.MonsterBook.Explain.Warp.Fee"), cost, tr(held),
                             UIManager::GetValueOfPriceType(type), go,
                             tr("SYSTEM.WARP.MSG", {{"<MAP_NAME>", warp->strWarp_Name}}), type, enum_CostType::Coin);
}
