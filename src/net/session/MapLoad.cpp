#include "net/session/MapLoad.h"

#include "core/AppHooks.h"
#include "core/PlayerState.h"
#include "engine/scene/Scenes.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/session/LoginScene.h"
#include "net/session/ServerClock.h"
#include "net/session/WorldHooks.h"
#include "startup/DataHolder.h"
#include "startup/FlowHooks.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/MapManage.h"
#include "ui/framework/UIManager.h"
#include "ui/services/DirectionArrows.h"
#include "world/sound/SoundService.h"

State<std::map<NetworkMain_Temp_Value, float>> NetworkMain::_dic_TempValue_Save = freshPerRun;
State<bool> GameMain::_bTutorialClear = fresh;

namespace {
void route(const SP_MapLoad& map) {
  if (map.mapIndex <= 0) return Log::warning("SM_MAPLOAD : refused, there is no map {}", map.mapIndex);
  login::shown() ? login::enter(map) : NetworkProcess::ReceiveMapLoad(map);
}

const net::Handler onMapLoad(route), onTempBlock(&NetworkProcess::ReceiveTempBlock);

bool isCastle(const MapInfo* map) { return map && map->MapType == enum_MapType::CastleMap; }

// The map stands already; only the player's place on it is another.
void moveWithinMap() {
  const Ref<SceneProcess> start = GameMain::sceneProcess;
  const Ref<LoadingUIManager> screen = start ? start->_LoadingUIManager : nullptr;
  NetworkMain::_dic_TempValue_Save[NetworkMain_Temp_Value::Warp_FadeType] = 0;
  if (!screen) return NetworkProcess::SendMapLoadReady();
  screen->show();
  if (!SceneProcess::changesScene()) screen->SetRandomPrefab(false, start->EditorDataType);
  screen->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
}

void moveToMap(int index) {
  const MapInfo* const old = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  GameMain::MyMapIndex = index;
  const bool castle = isCastle(GameMain::mapManage.GetMapInfo(index)) || isCastle(old);
  GameMain::StopBGM();
  SceneProcess& start = *GameMain::sceneProcess;
  start.ChangeScene("Map_Scene_Game", castle ? "Loading_Castle" : start.GetRandomString(), fmt::format("{:04}", index));
}
}  // namespace

void NetworkProcess::ReceiveMapLoad(const SP_MapLoad& map) {
  const bool same = map.mapIndex == GameMain::MyMapIndex;
  UIManager::UILock_Off(UILock::Connect);  // the choice of a character waited for this
  GameMain::StropVoice();
  field::mapObjectsExpected();
  flow::lockPlayer();
  hud::Clear_On_MapLoad();
  if (GameMain::MyMapIndex != 0)
    field::fadeOutMyPC();
  else
    UIManager::ClearDirectionArrow();  // it still leads whoever played before
  GameMain::MyPosition = map.position;
  same ? moveWithinMap() : moveToMap(map.mapIndex);
  constexpr int firstAfterTutorial = 1001;
  if (map.mapIndex >= firstAfterTutorial) GameMain::_bTutorialClear = true;  // his quests may come later
  UIManager::DirectionArrowCheck();
}

void NetworkProcess::SendMapLoadReady() {
  SendTimeStampRequest();
  NetworkMain::SendPacket(CP_MapLoad_End{});
  Log::log("CM_MAPLOAD_END");
  app::SetLog("NetworkMain/CP_MapLoad_End");
}
void flow::SendMapLoadReady() { NetworkProcess::SendMapLoadReady(); }

void NetworkProcess::ReceiveTempBlock(const SP_TempBlock& block) {
  const int x = UncombineX(block._poition), y = UncombineY(block._poition);
  if (!field::occupyTile(x, y)) Log::error("Manual occupied adding failed(1)  :  {} {}", x, y);
}
