#pragma once
#include "engine/Engine.h"
#include "engine/TempFolder.h"
#include "engine/base/MainThread.h"
#include "engine/services/PackageCache.h"
#include "engine/services/Preferences.h"
#include "sandbox/web/WebOperator.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"
#include "support/Client.h"
#include "support/ScriptedServices.h"
#include "ui/dialogs/login/ConfirmManager_Update.h"
#include "ui/dialogs/login/ConfirmManager_UpdateScene.h"

// A device that starts the game against an operator on this machine.
class StartUp : public Client {
 public:
  StartUp() {
    Services::use<Device>(std::unique_ptr<Device>(device = new ScriptedDevice));
    Device::applicationId() = "store.google";
    settings = web.settings();
    settings.googleStoreId = "store.google";
    start();
  }
  ~StartUp() override {
    Engine::stop();
    Services::use<Device>(nullptr);
    BuildSettings::use({});
    Preferences::close();
  }

  // The program begins anew, with what the device has kept.
  void start() {
    Engine::stop();
    resetStates(Life::Run);
    Preferences::open(folder / "preferences");
    PackageCache::open(folder / "packages");
    BuildSettings::use(settings);
    Engine::start(nullptr);
    Scenes::loadNow("Vovadu_Update");
  }

  // Frames run while the network does its work beside them, which may take a minute on a busy machine.
  template <class Done>
  bool runUntil(Done done, int frames = 6000) {
    const auto patience = std::chrono::steady_clock::now() + std::chrono::seconds(frames < 6000 ? 0 : 60);
    for (int i = 0; (i < frames || std::chrono::steady_clock::now() < patience) && !done(); ++i) {
      if (asksBeforeDownload()) click<ConfirmManager_Update>("ClickConfirm");  // who waits for something else agrees
      MainThread::wait(1);
      frame();
    }
    return done();
  }
  static bool asksBeforeDownload() {
    return GameMain::sceneProcess && GameMain::sceneProcess->ConfirmManager_Update->activeInScene();
  }
  bool reachesLogin() {
    return runUntil(
        [] { return Scenes::active() == "Vovadu_Login" && !GameMain::sceneProcess->loadingUI->activeInScene(); });
  }
  // What the start-up tells the player, once it does.
  std::string message() {
    const auto& dialog = GameMain::sceneProcess->_LoadingUIManager->ConfirmManager_UpdateScene;
    return runUntil([&] { return dialog->activeInScene(); }) ? dialog->Text_Content.text() : "";
  }
  size_t downloads() const {
    size_t count = 0;
    for (const HttpRequest& request : web.server.requests()) count += request.path.starts_with("/content/");
    return count;
  }

  TempFolder folder;
  WebOperator web;
  BuildSettings settings;
  ScriptedDevice* device = nullptr;
};
