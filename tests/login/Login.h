#pragma once
#include "Pictures.h"
#include "engine/base/Clock.h"
#include "login/account/Returns.h"
#include "login/character/CreateCharManager.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/LoginCharView.h"
#include "login/select/SelectCharManager.h"
#include "login/select/SelectServerManager.h"
#include "login/session/Login.h"
#include "sandbox/game/GameServer.h"
#include "startup/StartUp.h"

// A player before the login's screens, with the operator's web service and game server on this machine.
class Login : public StartUp {
 public:
  Login() {
    net::tapSending({});                               // over the wire
    Clock::setWall(std::chrono::system_clock::now());  // the operator's tokens end by his clock
    web.gameServer("127.0.0.1", server.port());
    server.with([](GameServer::World& world) { world.time.beginInTheMorning(); });
    if (pictureFolder()) {
      Engine::start(picturePainter());
      Engine::drawBehindCanvases(drawWorld);
      Scenes::loadNow("Vovadu_Update");
    }
  }
  ~Login() override { hangUp(); }

  // No frame comes before the server has done what it was asked: on a busy machine his patience would end meanwhile.
  template <class Done>
  bool runUntil(Done done, int frames = 6000) {
    return StartUp::runUntil(
        [&] {
          server.with([](GameServer::World&) {});
          return done();
        },
        frames);
  }
  void hangUp() {
    NetworkMain::disconnected(Loss::Parting);
    runUntil([] { return !NetworkMain::network_manager().is_connected(); }, 500);
  }

  // --- on the way
  LoginUIMnanger& scene() { return *GameMain::LoginUIMnanger; }
  bool reads(const std::string& text) {  // the login's window says so
    return runUntil([&] {
      return GameMain::LoginUIMnanger && scene().ConfirmManager->activeInScene() &&
             scene().ConfirmManager->Text_Content.text().find(text) != std::string::npos;
    });
  }
  void answer(bool yes) { click(yes ? "ClickConfirm" : "ClickCancel", in<ConfirmManager_Login>()); }
  bool comes(const std::string& control) {
    return runUntil([&] { return this->control(control) != nullptr; });
  }
  bool atTitle() { return comes("Button_Social0"); }
  bool atServers() {
    return runUntil([&] {
      return GameMain::LoginUIMnanger && scene().LoginUI_SelectServer.shownInScene() &&
             scene().SelectServerManager->SInfo;
    });
  }
  bool seesCharacters() {
    return GameMain::LoginUIMnanger && scene().SelectCharManager->activeInScene() &&
           scene().SelectCharManager->_SelectChar_Cashing;
  }
  bool atCharacters() {
    return runUntil([&] { return seesCharacters(); });
  }
  bool atCreation() {
    return runUntil([&] {
      return GameMain::LoginUIMnanger && scene().CreateCharManager->activeInScene() &&
             !scene().CreateCharManager->previewLoads;
    });
  }
  static bool seesTheMap() {
    return Scenes::active() == "Map_Scene_Game" && NetworkMain::currentOrder == ProcessOrder::regen &&
           !GameMain::sceneProcess->_LoadingUIManager->covers();
  }
  bool onMap() { return runUntil(seesTheMap); }
  void signIn() {
    Preferences::set("AgreementCheck", 1);
    ASSERT_TRUE(atTitle());
    tap("Button_Social0");
    ASSERT_TRUE(atServers());
  }
  void connectTo(int server) {
    login::SelectedServer = server;
    scene().SelectServerManager->SetServerSelectBtn(false);
    click("ScreenTouch", in<SelectServerManager>());
  }
  void createFirstCharacter(const char* name) {
    signIn();
    connectTo(11);
    ASSERT_TRUE(atCreation());
    write("InputBg", name);
    click("CreateChar", in<CreateCharManager>());
  }

  GameServer server;
};
