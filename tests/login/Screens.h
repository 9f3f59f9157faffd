#pragma once
#include "data/TableRegistry.h"
#include "engine/Engine.h"
#include "engine/TempFolder.h"
#include "engine/content/Localization.h"
#include "engine/media/Sound.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Canvas.h"
#include "login/character/CreateCharManager.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/scene/Vovadu_login_title_Controler.h"
#include "login/select/LoginCharView.h"
#include "login/select/Panel_ServerSelect_New.h"
#include "login/select/SelectCharManager.h"
#include "login/select/SelectServerManager.h"
#include "login/session/Login.h"
#include "startup/FlowHooks.h"
#include "support/Client.h"
#include "support/ScriptedServices.h"

// The login's screens alone; the test plays the server and the services of the device.
class LoginScreens : public Client {
 public:
  LoginScreens() {
    tables::clearAll();  // as they are before any content has come
    Sounds::forgetAll();
    Preferences::open(folder / "preferences");
    Canvas& canvas = Canvas::create("Canvas_Login", 5);
    SceneObject& screens = SceneObject::create("LoginUI", &canvas.object());
    screens.stretch();
    flow::buildLogin(screens);
    frames(2);
  }
  ~LoginScreens() override {
    Engine::stop();
    Preferences::close();
    Localization::clear();
  }

  LoginUIMnanger& scene() { return *GameMain::LoginUIMnanger; }
  bool asks() { return scene().ConfirmManager->activeInScene(); }
  std::string says() { return asks() ? scene().ConfirmManager->Text_Content.text() : ""; }
  void answer(bool yes) { click(yes ? "ClickConfirm" : "ClickCancel", in<ConfirmManager_Login>()); }

  struct Server {
    int number;
    const char* name;
    uint32_t state = 0;
  };
  static constexpr uint32_t referred = 1 << 4, closedToNew = 1 << 5, nameEvent = 1 << 7, offline = 1 << 13;
  static constexpr uint32_t characters(uint32_t count) { return count << 8; }
  void servers(const std::vector<Server>& all, int suggested = 0) {
    login::bLogoCheck = true;
    for (size_t i = 0; i < all.size(); ++i)
      receive(
          SP_ChannelInfo{.SelectedServer = suggested ? suggested : all[0].number,
                         .totalCnt = int(all.size()),
                         .curChannel = int(i) + 1,
                         .ChannelInfo = {.Index = all[i].number, .ServerName = all[i].name, .uState = all[i].state}});
  }
  void characterList(std::vector<CharSelect> all, int slots) {
    login::m_dicCharInfo.clear();
    for (size_t i = 0; i < all.size(); ++i)
      receive(
          SP_CharINFO{.CharCnt = int(all.size()), .CharSlotCnt = slots, .CurCharNum = int(i) + 1, .charInfo = all[i]});
    advance(1.5);
  }

  TempFolder folder;
  ScriptedServices services;
};
