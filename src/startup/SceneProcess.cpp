#include "startup/SceneProcess.h"

#include "core/AppHooks.h"
#include "core/TableHooks.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/content/Localization.h"
#include "engine/media/Sound.h"
#include "engine/media/Video.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Device.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Looks.h"
#include "startup/BuildSettings.h"
#include "startup/CoversWall.h"
#include "startup/InkLandscape.h"
#include "startup/LoadingUIManager.h"
#include "startup/OutputSize.h"
#include "startup/OwnPictures.h"
#include "ui/dialogs/login/ConfirmManager_Update.h"
#include "ui/dialogs/login/ConfirmManager_UpdateScene.h"

State<Ref<SceneProcess>> GameMain::sceneProcess = freshPerRun;

Vec2 outputSize(Vec2 screen) {
  constexpr float width = 1920, height = 1080, usual = 1.7777778f;
  const float shape = screen.x / screen.y;
  if (std::abs(shape - usual) <= 0.01f) return {width, height};
  if (shape > usual) return {width, std::nearbyint(width / shape)};
  return {std::nearbyint(shape * height), height};
}

void drawOwnPictures() {
  Looks::define("loading.groove", {{0.02f, 0.02f, 0.04f, 0.75f}, {0.55f, 0.45f, 0.27f, 0.9f}, 8, 1.5f});
  Looks::define("loading.gold", {{0.93f, 0.76f, 0.42f, 1}, {1, 0.92f, 0.70f, 1}, 6, 1});
  Looks::define("loading.white", {{1, 1, 1, 1}, {1, 1, 1, 1}, 0, 0});
  if (!Engine::painter() || Sprites::hasAtlas("StartUp")) return;
  Sprites::add("StartUp", {"Ink_Dawn", InkLandscape::dawn.draw(1280, 720)});
  InkLandscape::night.drawAhead("StartUp", "Ink_Night", 1280, 720);
  std::vector<uint32_t> shade(128);  // from clear to dark, downwards
  for (size_t y = 0; y < shade.size(); ++y) shade[y] = uint32_t(y * y * 225 / (127 * 127));
  Sprites::add("StartUp", {"loading.shade", makePicture(1, int(shade.size()), shade)});
}

// A phone's screen has more pixels than its chip can fill sixty times a second, and unfolded it has others. Elsewhere
// the window has its own size.
void SceneProcess::fitOutput() {
  const Vec2 screen = Screen::size();
  if (std::exchange(fitted_, screen) == screen || !Services::get<Device>().facts().handheld) return;
  fitted_ = outputSize(screen);
  if (Engine::painter()) Engine::painter()->resize(int(fitted_.x), int(fitted_.y));
  Screen::resize(int(fitted_.x), int(fitted_.y));
}

void SceneProcess::onBuilt() {
  if (const auto texts = Files::read(Folders::project() + "/assets/texts/StartUp.csv")) Localization::import(*texts);
  drawOwnPictures();
  if (const Ref<SceneObject> picture = object().descendant("Image_Landscape")) picture->add<CoversWall>();
  const BuildSettings& build = BuildSettings::current();
  SERVER_IP = enum_SERVER_IP(build.server);
  EditorDataType = enum_EditorDataType(build.contentSource);
  iVersion_Season = build.seasonVersion;
  iVersion_Client = ClientVer = build.clientVersion;
  iVersion_Store = build.storeVersion;
  iVersion_SVN = build.sourceVersion;
  iVersion_Bundle = BundleVer = build.contentVersion;
  strBundleURL = build.packageAddress;
  packageFolder = build.packageFolder;
  bundleBase64Key = build.packageKey;
  bundleBase64Iv = build.packageIv;
  _TestJWT = build.testTokens;
  _SERVER_IP = build.developerServers;
  const size_t live = size_t(enum_SERVER_IP::라이브_서버);
  _SERVER_IP.resize(std::max(_SERVER_IP.size(), live));
  _SERVER_IP.insert(_SERVER_IP.begin() + long(live), "GetVersion");

  loadingUI = object().descendant("LoadingUI");
  _LoadingUIManager = loadingUI->need<LoadingUIManager>();
  loadingUI->hide();
  ConfirmManager_Update = object().descendant("ConfirmManager_Update")->need<::ConfirmManager_Update>();
  ConfirmManager_Update->hide();
  Text_Version = GetVersionString();

  _VideoMuteObj = _LoadingUIManager->_VideoMuteObj.object();
  _LoadingUIManager->_VideoMuteObj.onClick([this] { ClickBundleVideoSoundOnOff(); });
  Films::folder = packageFolder.empty() ? Folders::content : packageFolder;
  Sounds::addFolder(Films::folder);  // there is music before any content has come
  const auto film = [this](const char* place, const std::string& clip) {
    const Ref<SceneObject> screen = object().descendant(place);
    screen->add<CoversWall>();
    Video& player = screen->add<Video>();
    player.clip = clip;
    return &player;
  };
  film("OpeningVideoPlayer", build.openingFilm);
  PostProcess_Tutorial = object().descendant("PostProcess_Tutorial");
  BundleVideoPlayer = film("BundleVideo", build.downloadFilm);
  BundleVideoPlayer->loop = true;
  BundleVideoPlayer->ended.add([this] {
    if (!BundleVideoPlayer->underway()) StopBundleVideo();  // it was damaged
  });
}

void SceneProcess::onCreated() {
  GameMain::sceneProcess = this;
  Services::get<Device>().stayAwake();
  fitOutput();
}

void SceneProcess::onStarted() {
  SetLog("SceneProcess/Start");
  callLater("GameStart", 1, [this] { GameStart(); });
  Services::get<Device>().turnLandscape();
  Image_Update.hide();
  GameRatingScreen.hide();
  MainCamera_Login = Scenes::find("MainCamera_Login");
  if (MainCamera_Login) Scenes::keep(*MainCamera_Login);
}

// Other programs may have turned the screen meanwhile.
void SceneProcess::onPaused(bool) { Services::get<Device>().turnLandscape(); }

void SceneProcess::onDestroyed() {
  if (GameMain::sceneProcess == this) GameMain::sceneProcess = nullptr;
}

void SceneProcess::SetLog(std::string_view strLog, bool, bool) const {
  Log::log("{} / RSSTime : {:.3f}", strLog, Clock::realTime());
}

std::string SceneProcess::GetVersionString() const {
  return fmt::format("Ver.{}.{}.{}.{}.{}", iVersion_Season, iVersion_Client, iVersion_Store, iVersion_Bundle,
                     iVersion_SVN);
}

void SceneProcess::AfterUpdate_Set() {
  for (Control* control : Scenes::all<Control>())
    if (!control->textKey.empty()) Widget(*control).key(std::string(control->textKey));
}

// --- the first steps

void SceneProcess::GameStart() {
  Text_Log.hide();
  Text_UpdateScene.show();
  Text_UpdateScene = "";
  const std::string server = GetServerIP();
  Preferences::set("GoCharSelect", 0);
  Preferences::set("GoServerSelect", 0);
  if (server == "GetVersion") {
    start(GetVersion());
    return;
  }
  Preferences::set("SERVER_IP", server);
  Preferences::set("SERVER_PORT", 14001);
  start(UpdateProcess());
}

Routine SceneProcess::UpdateProcess() {
  SetLog("SceneProcess/UpdateProcess Start");
  Scenes::keep(object());
  co_await GameRatingScreenStart();
  GameRatingScreen.hide();
  UpdateAndLogin_AudioPlay(true);
  if (EditorDataType == enum_EditorDataType::리소스폴더에서)
    start(LoadDataFromResources());
  else
    start(DownLoad_Assetbundle_list());
}

Routine SceneProcess::GameRatingScreenStart() {
  GameRatingScreen.show();
  co_await seconds(3.2);
}

// --- messages that end the start-up

void SceneProcess::ask(int buttons, std::string_view text, std::string_view title, std::function<void(bool)> answer) {
  if (!loadingUI) GetLoadingUI();
  loadingUI->show();
  ConfirmManager_UpdateScene& dialog = *_LoadingUIManager->ConfirmManager_UpdateScene;
  dialog.show();
  dialog.SetConfirm(buttons, text, std::move(answer), title);
}

void SceneProcess::stopStartUp(std::string_view message) {
  stopRoutines();
  StopBundleVideo();
  ask(0, message, "알림", [this](bool yes) { CheckInternet_ConfirmRecive(yes); });
}
void SceneProcess::CheckInternet() { stopStartUp("인터넷 연결이 끊어졌습니다."); }

void SceneProcess::CheckInternet_ConfirmRecive(bool) { app::ForceQuit(); }
void SceneProcess::DisConnect_ConfirmRecive(bool) { app::ForceQuit(); }
void SceneProcess::SoftUpdate_ConfirmRecive(bool confirm) {
  if (!confirm) {
    start(UpdateProcess());
    return;
  }
  StoreOpen();
  app::ForceQuit();
}

void app::SetLog(std::string_view line) {
  if (GameMain::sceneProcess) GameMain::sceneProcess->SetLog(line);
}
std::string app::CurWorldName() { return GameMain::sceneProcess ? GameMain::sceneProcess->GetCurWorld() : ""; }
