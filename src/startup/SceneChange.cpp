// From one scene to the next, behind the loading screen.
#include "core/Account.h"
#include "core/DEFINE.h"
#include "core/Dungeons.h"
#include "core/FieldHooks.h"
#include "core/GameOption.h"
#include "core/PlayerState.h"
#include "data/dungeons/TextData_DailyDungeon.h"
#include "data/dungeons/TextData_PartyDungeon.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/draw/Sprites.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Tween.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Layouts.h"
#include "engine/world/Camera.h"
#include "startup/Constants.h"
#include "startup/DataHolder.h"
#include "startup/EndpointUrls.h"
#include "startup/FlowHooks.h"
#include "startup/GameFlow.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/CharacterManage.h"
#include "startup/definitions/MapManage.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/login/ConfirmManager_UpdateScene.h"
#include "ui/framework/UIManager.h"

State<bool> NetworkMain::bLoadWait = starts(true, Life::Run);

namespace {
constexpr float creepsTo = 0.3f, fakedTo = 0.9f;  // how far the bar gets while the scene loads, and while the map does

// The first window that shows items would take a moment for them, and the bag for its cells. Here the player sees the
// loading screen a while yet.
void prepareBag() {
  for (const char* atlas : {"Bundle_Icon", "Bundle_SlotUI"}) Sprites::openAhead(atlas);
  UIManager::instance->start(UIManager::UISet(enum_UICon::UICon_Inven));
}

// What fails in another room costs that call alone: nobody stays behind the loading screen for it.
template <class Operation, class... Args>
void callRoom(const Operation& operation, const Args&... args) {
  guarded("changing the scene", [&] { operation(args...); });
}

Vec3 myPlace() {
  const uint32_t tile = GameMain::MyPosition;
  const float side = GameMain::gameOption.TileSize;
  return {side * float(tile >> 16), 0, side * float(tile & 0xFFFF)};
}
}  // namespace

void SceneProcess::setBar(float progress) {
  if (slider) slider->setValue(progress, true);
}

void SceneProcess::SetLoadingUI(std::string_view Explain, float progress) {
  LoadingUIManager& screen = *_LoadingUIManager;
  screen.Text_DownLoad = Explain;
  screen.SliderContainer.show();
  screen.Slider_Loading.shown(progress != -1);
  if (progress == -1) return;
  screen.Slider_Loading.value(progress);
  screen._Slider_Image.fill(progress);
}

void SceneProcess::showPicture(bool shown) {
  _LoadingUIManager->SetRandomPrefab(shown, EditorDataType);
  SceneObject& picture = *_LoadingUIManager->ProgressBg;
  _strLoadingPrefabName = picture.name;
  slider = picture.get<LoadingUISetting>()->Slider_Loading.control();
  setBar(0);
}

bool SceneProcess::changesScene() { return GameMain::sceneProcess && GameMain::sceneProcess->change_.running(); }
bool SceneProcess::mapOutstanding() { return changesScene() && !GameMain::sceneProcess->readyTold_; }

void SceneProcess::GetLoadingUI() {
  if (const Ref<LoadingUIManager> found = Scenes::findComponent<LoadingUIManager>()) loadingUI = found->object();
  if (!loadingUI) return;
  loadingUI->show();
  _LoadingUIManager = loadingUI->get<LoadingUIManager>();
  _LoadingUIManager->ConfirmManager->hide();
  showPicture(false);
}

void SceneProcess::GoScene_Vovadu_Login() {
  SetLoadingUI("게임로딩", 0);
  ChangeScene("Vovadu_Login", "", "");
}

// A change that begins while another still waits for its server or its map takes that one's place.
void SceneProcess::ChangeScene(std::string sceneName, std::string strLoadngImage, std::string strMapInfoIndex) {
  change_.stop();
  readyTold_ = false;
  change_ = start(StartLoad(std::move(sceneName), std::move(strLoadngImage), std::move(strMapInfoIndex)));
}

Routine SceneProcess::StartLoad(std::string sceneName, std::string strLoadngImage, std::string strMapInfoIndex) {
  const double began = Clock::realTime();
  SetLog("SceneProcess/BeginLoadScene : " + sceneName);
  const bool hub = flow::hubStands();
  if (hub) {
    guarded("UnLoadNpcInfo Fail", [] { GameMain::npcManage.UnLoadNpcInfo(); });
    callRoom(FieldObjectManage::RemoveAllFieldObject);
  } else {
    Log::log("GameMain.instance is null");
  }
  co_await BeginLoadScene(sceneName, strLoadngImage);

  const auto mayLoad = [] { return !NetworkMain::bLoadWait; };
  if (hub && sceneName != "Vovadu_Login") co_await until(mayLoad);
  SetLog("SceneProcess/LoadScene : " + sceneName);
  co_await LoadScene(sceneName);
  SetLog("SceneProcess/EndLoadScene : " + sceneName);
  co_await EndLoadScene(sceneName, strMapInfoIndex);
  Log::log("-----------------MAp  Load time : {:.0f}ms-3------------", (Clock::realTime() - began) * 1000);
}

// --- the loading screen comes

void SceneProcess::stopClosing() {
  closing_.stop();
  Tween::stopAll(_LoadingUIManager->_Fade_Image.object());
  _LoadingUIManager->_Fade_Image.hide();
}

Routine SceneProcess::BeginLoadScene(std::string sceneName, std::string) {
  if (!loadingUI) GetLoadingUI();
  stopClosing();
  loadingUI->show();
  _LoadingUIManager->ConfirmManager->hide();
  _LoadingUIManager->FadeInOutImage.hide();
  showPicture(true);
  // The picture has its own bar, and its own place for what was last said.
  Widget& download = _LoadingUIManager->SliderContainer;
  _LoadingUIManager->ProgressBg->get<LoadingUISetting>()->Text_DownLoad =
      download.shown() ? _LoadingUIManager->Text_DownLoad.text() : "";
  download.hide();
  if (sceneName == "Vovadu_Login") {
    for (Ref<SceneObject>* old : {&Manager, &NetworkManager, &PlayUI})
      if (*old) (*old)->destroy();
    if (UIManager) {
      ::UIManager::AllUIClose(true);
      // The next character's are built anew: they remember nothing of this one.
      for (const enum_UICon key : ::UIManager::dic_UICon.keys()) ::UIManager::UIReleace(key);
    }
  } else {
    _LoadingUIManager->ProgressBg->get<LoadingUISetting>()->SetText(true);
    if (!Manager || !NetworkManager || !Canvas || !Canvas_UICover) Log::error("UI Null");
  }
  co_await nextFrame;
}

Routine SceneProcess::LoadScene(std::string sceneName) {
  Log::log("{}", sceneName);
  co_await nextFrame;
  if (sceneName != "Vovadu_Login") {  // the old map goes before the new one comes: two don't fit a small device
    fakeProgress_.stop();
    setBar(0);
    const Later<bool> empty = Scenes::load("Vovadu_Unload");
    co_await empty;
  }
  const Later<bool> loading = Scenes::load(sceneName);
  setBar(0);
  float t = 0, value = 0;
  while (!loading.done()) {
    t += Clock::frameTime() * 0.5f;
    value = std::min(value + (creepsTo - value) * clamp01(t), creepsTo);
    setBar(value);
    co_await nextFrame;
  }
  FakeProgressCall();
}

void SceneProcess::FakeProgressCall() {
  fakeProgress_.stop();
  fakeProgress_ = start(FakeProgress());
}
Routine SceneProcess::FakeProgress() {
  setBar(creepsTo);
  float t = 0;
  while (slider && slider->value > 0 && slider->value < fakedTo) {
    t += Clock::frameTime() * 0.05f;
    setBar(creepsTo + (0.91f - creepsTo) * clamp01(t));
    co_await nextFrame;
  }
}

// --- the new scene is made ready

Routine SceneProcess::EndLoadScene(std::string sceneName, std::string strMapInfoIndex) {
  const bool login = sceneName == "Vovadu_Login", packages = EditorDataType != enum_EditorDataType::리소스폴더에서;
  if (login)
    co_await prepareLoginScene();
  else
    co_await prepareFieldScene(strMapInfoIndex);

  if (loadingUI && loadingUI->activeInScene()) {
    if (!login) callRoom(flow::showPlayScreens, true);
    if (packages) {
      const auto mapReady = [login] { return login || flow::mapIsReady(); };
      DataHolder::Instance().mapInfoDic.add(sceneName, true);
      co_await until(mapReady);
    }
    if (!login) {
      guarded("the first quest", [] { DataHolder::Instance().InitQuestClick(); });
      guarded("the bag", prepareBag);
    }
    if (login && flow::loginBackgroundShown()) {  // it opens out of the dark by itself
      takePictureAway();
      hideLoadingUI();
    } else {
      closing_ = start(loadingUIOff());
    }
  }
  start(DailyDungeonCheck());
  start(PartyDungeonCheck());
}

Routine SceneProcess::prepareFieldScene(std::string mapIndex) {
  if (!Manager || !NetworkManager || !Canvas || !UIManager) Log::error("UI Null");
  if (PlayUI) PlayUI->show();
  if (UIManager) UIManager->show();
  Log::log("MapContainer 넣었음");
  if (const Ref<SceneObject> spare = Scenes::find("MainCamera_IsometricPixelPerfect")) spare->hide();

  const int map = std::atoi(mapIndex.c_str());
  const bool packages = EditorDataType != enum_EditorDataType::리소스폴더에서;
  if (packages && !GameMain::mapManage.GetMapInfo(map)) {
    ask(0, "지역 정보를 불러올 수 없습니다.\n서버 선택 화면으로 돌아갑니다.", "알림",
        [this](bool) { leaveForServerSelect(); });
    change_.stop();
    co_await nextFrame;  // nothing below runs
  }
  if (packages) {
    const auto take = [mapIndex](const Asset* objects) {
      if (objects)
        guarded("the map's ground", [&] { flow::setMapObjects(*objects); });
      else
        Log::warning(" GameMain.instance.globalGrid.MapInfoControl 이 없습니다. : Map_{}_Object", mapIndex);
    };
    co_await _GetBundle(map, take);
  }
  callRoom(flow::placeMyCharacter, myPlace());
  co_await nextFrame;
  readyTold_ = true;
  flow::SendMapLoadReady();

  const auto placed = [] { return flow::inField(); };
  co_await until(placed);
  if (Camera_UI) {
    Camera_UI->orthographicSize = DEFINE::CameraSize;
    Camera_UI->layers &= ~layerBit("Default");
  }
  callRoom(flow::startMapLoadEnd);
}

void SceneProcess::leaveForServerSelect() {
  Preferences::set("GoServerSelect", 1);
  GameMain::CharJWT.clear();  // its session would lead to that map again
  start(GameMain::FadeLogout());
}

void SceneProcess::takeLoginScene() {
  const auto take = [](Ref<SceneObject>& place, const char* name) {
    if (const Ref<SceneObject> found = Scenes::find(name)) {
      place = found;
      Scenes::keep(*found);
    }
  };
  take(Manager, "Manager");
  take(NetworkManager, "NetworkManager");
  if (Canvas) Canvas->destroy();
  take(Canvas, "Canvas_Login");
  if (Canvas) Canvas->name = "Canvas";

  // Those of the last login still bear the names that the new ones are found by.
  const Ref<SceneObject> oldCover = Canvas_UICover, oldBlur = Canvas_UI_Blur;
  if (oldCover) oldCover->name = "Canvas_UICover_Destory";
  if (oldBlur) oldBlur->name = "Canvas_UI_Blur_Destory";
  take(Canvas_UICover, "Canvas_UICover");
  take(Canvas_UI_Blur, "Canvas_UI_Blur");
  if (oldCover && oldCover != Canvas_UICover) oldCover->destroy();
  if (oldBlur && oldBlur != Canvas_UI_Blur) oldBlur->destroy();

  const auto camera = [](Ref<Camera>& place, const char* name) {
    if (place) return;
    const Ref<SceneObject> found = Scenes::find(name);
    if (!found) return;
    place = found->get<Camera>();
    Scenes::keep(*found);
  };
  camera(Camera_UI, "Camera_UI");
  camera(Camera_UI_Blur, "Camera_UI_Blur");
  PlayUI = nullptr;
  UIManager = ::UIManager::instance ? &::UIManager::instance->object() : nullptr;
  LoginUI = Scenes::find("LoginUI");
}

void SceneProcess::resetMainCamera() {
  const Ref<Camera> main = mainCamera();
  if (!main) return;
  if (basicCullingMask == 0) basicCullingMask = main->layers & ~layerBit("UI") & ~layerBit("UI_Blur");
  main->layers = basicCullingMask;
  main->orthographic = false;
  main->fieldOfView = 20;
}

Routine SceneProcess::prepareLoginScene() {
  UpdateScreen.hide();
  takeLoginScene();
  if (LoginUI) LoginUI->hide();
  if (MainCamera_Login) MainCamera_Login->show();
  resetMainCamera();
  if (GameMain::_LoadingUI) {
    _LoadingUIManager = GameMain::_LoadingUI;
    loadingUI = _LoadingUIManager->object();
    loadingUI->show();
    _LoadingUIManager->SetStringPrefab(true, EditorDataType, _strLoadingPrefabName);
    slider = _LoadingUIManager->ProgressBg->get<LoadingUISetting>()->Slider_Loading.control();
    setBar(1);
  }
  co_await nextFrame;

  if (LoginUI) LoginUI->show();
  callRoom(flow::showPlayScreens, false);
  GameMain::sceneProcess = this;
  flow::SetNetKey(DEFINE_URL::netKey);
  if (Preferences::number("GoCharSelect") == 1 || Preferences::number("GoServerSelect") == 1) {
    callRoom(flow::SetLoginBGEffects, false, true);
  } else {
    co_await showOpeningVideo();
    callRoom(flow::CreateLoginBGEffects);
  }
  callRoom(flow::LoginStart);
  Layouts::readAhead();  // the player signs in meanwhile
  if (Camera_UI) {
    Camera_UI->orthographicSize = 90;
    Camera_UI->layers |= layerBit("Default");
  }
  NetworkMain::bLoadWait = true;
  TextDataHolder::GetTextData_DailyDungeon().Dungeon_Setting(false);
  TextDataHolder::GetTextData_PartyDungeon().PartyDungeon_Setting(false);
}

// --- the loading screen goes

void SceneProcess::takePictureAway() {
  _LoadingUIManager->ProgressBg->hide();
  _LoadingUIManager->SliderContainer.hide();
  if (Painter* painter = Engine::painter()) painter->forgetUnseen();  // the login's, the last map's, this screen's
}
void SceneProcess::hideLoadingUI() {
  if (!_LoadingUIManager->covers()) loadingUI->hide();
}

Routine SceneProcess::loadingUIOff() {
  setBar(1);
  co_await seconds(0.5);
  Widget& sheet = _LoadingUIManager->_Fade_Image;
  sheet.show();
  sheet.object().setLastSibling();
  const auto fade = [&sheet](float alpha) { sheet.alpha(alpha); };
  const auto done = [this] {
    _LoadingUIManager->_Fade_Image.hide();
    hideLoadingUI();
  };
  const auto clear = [this, fade, done] {
    takePictureAway();
    tween(_LoadingUIManager->_Fade_Image.object(), 1, 0, 0.5, fade).ease(Ease::Linear).then(done);
  };
  tween(sheet.object(), 0, 1, 0.5, fade).ease(Ease::Linear).then(clear);
}

// --- rewards of a dungeon that was just left

Routine SceneProcess::DailyDungeonCheck() {
  co_await nextFrame;
  if (std::exchange(TextDataHolder::GetTextData_DailyDungeon().bDungeonClearCheck, false)) flow::Daily_Dungeon_Reward();
}
Routine SceneProcess::PartyDungeonCheck() {
  co_await nextFrame;
  bool& ended = TextDataHolder::GetTextData_PartyDungeon().bPartyDungeonEndCheck;
  if (!ended) co_return;
  if (GameMain::bpartyDungeon_Clear) {  // who doesn't choose his reward is asked again on the next map
    ::UIManager::Confirm_PartyDungeonResultCount();
  } else {
    ended = false;
    flow::PartyDungeon_Reward(0);
  }
}
