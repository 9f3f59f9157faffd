#include "core/MainProcess.h"

#include "core/AppHooks.h"
#include "core/Dungeons.h"
#include "core/FieldHooks.h"
#include "core/HudHooks.h"
#include "core/Hub.h"
#include "core/PlayerState.h"
#include "net/NetworkMain.h"
#include "startup/FlowHooks.h"
#include "startup/definitions/MapManage.h"

State<bool> GameMain::bInit = fresh, GameMain::bGameLoop = starts(true, Life::Run);
State<RoutineHandle> GameMain::_ZonPlayCo = freshPerRun;
State<int> GameMain::ZonePlayTime = freshPerRun;

namespace {
bool isWilderness() {
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* here = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
  return here && !here->bVillage;
}
}  // namespace

// What a change of scene needs of the hub and the connection.
void flow::buildHub() {
  GameMain::build();
  if (!NetworkMain::instance) NetworkMain::create();
}
bool flow::hubStands() { return bool(GameMain::instance); }
void flow::startMapLoadEnd() { GameMain::instance->start(GameMain::MapLoadEnd()); }
bool flow::inField() { return NetworkMain::currentOrder == ProcessOrder::regen; }
void flow::SetNetKey(const std::array<int32_t, 3>& key) { NetworkMain::SetNetKey(key); }
void flow::disconnect() { NetworkMain::disconnected(Loss::Parting); }

Routine GameMain::MainProcess() {
  co_await nextFrame;
  // On the hub: the login screens, whose routine this is, go when the world comes.
  const RoutineHandle zone = instance->start(ConnectZone());
  co_await zone;
  co_await nextFrame;
}

Routine GameMain::ConnectZone() {
  app::SetLog("GameMain/ConnectZone Start");
  app::SetLog("GameMain/PC ResetPool End");
  app::SetLog("GameMain/NPC ResetPool End");
  NetworkMain::Connect();
  do {
    co_await endOfFrame;
  } while (NetworkMain::currentOrder != ProcessOrder::regen);
}

Routine GameMain::MapLoadEnd() {
  app::SetLog("SceneProcess/MapLoadEnd");
  co_await MapEnter();
  _ZonPlayCo.stop();
  _ZonPlayCo = instance->start(ZonePlay());
  if (std::exchange(_bDungeonOutAutoPlay, false) && isWilderness()) hud::ClickAuto(true);
  co_await nextFrame;
}

Routine GameMain::MapEnter() {
  MapStart();
  co_await nextFrame;
}

void GameMain::MapStart() {
  if (hud::isActive()) AutoManager::AutoStart();
  if (!std::exchange(bInit, true)) hud::UIInit_FirstTimeOnly();
  field::enablePlayerControl(true);
}

Routine GameMain::ZonePlay() {
  Log::warning("In ZonePlay {}", ++ZonePlayTime);
  while (bGameLoop) {
    co_await seconds(0.5);
    guarded("the loop on the map", GameMainLoop);
    co_await nextFrame;
  }
  co_await nextFrame;
  Log::warning("out ZonePlay");
  --ZonePlayTime;
}

void GameMain::GameMainLoop() { field::CheckRemeveApplyBuff(); }

void GameMain::MapLoadProcess() { app::StartFadeOutAndIn(2, Recive_FadeOutEnd, Recive_FadeInStart); }
void GameMain::Recive_FadeOutEnd() { flow::SendMapLoadReady(); }
void GameMain::Recive_FadeInStart() { instance->start(MapLoadEnd()); }
