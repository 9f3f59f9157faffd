// From the first screen to the first map.
#include "core/PlayerState.h"
#include "engine/scene/Scenes.h"
#include "login/character/CreateCharManager.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/SelectCharManager.h"
#include "net/NetworkMain.h"
#include "sandbox/walk/Walk.h"
#include "startup/BuildSettings.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/login/ConfirmManager_Update.h"

void Walk::arrive() {
  Finger& f = finger_;
  const auto atLogin = [] { return Scenes::active() == "Vovadu_Login" && GameMain::LoginUIMnanger; };
  const auto atServers = [&] { return f.free("Touch") || f.free("Button_Type1_Connect"); };

  step("start", [&] { f.wait("the first screen", [] { return !Scenes::active().empty(); }); });
  const auto asked = [] { return GameMain::sceneProcess->ConfirmManager_Update->activeInScene(); };
  f.wait("the login scene", [&] { return atLogin() || asked(); });
  if (asked()) {  // there is much to fetch
    step("download", [&] {});
    f.tap("Button_Confirm");
    f.wait("the login scene after the download", atLogin);
  }
  if (!BuildSettings::current().openingFilm.empty()) {
    step("film", [&] {
      f.waitFor("OpeningVideoSkipBtn");
      f.rest(3);
    });
    f.tap("OpeningVideoSkipBtn");
  }
  // A device that has signed in before does so by itself.
  f.wait("the terms or the sign-in", [&] { return f.free("Button_Agree") || f.free("Button_Social0") || atServers(); });
  if (f.free("Button_Agree")) {
    step("terms", [&] { f.text("Text_GameTitle"); });
    f.tap("Button_Agree");
  }
  f.wait("the sign-in", [&] { return f.free("Button_Social0") || atServers(); });
  if (!atServers()) {
    step("sign-in", [&] { f.rest(0.3); });
    f.tap("Button_Social0");
  }
  f.wait("the servers", atServers);
  if (!f.free("Button_Type1_Connect")) {
    step("server", [&] {});
    f.tap("Server");
  }
  step("servers", [&] {
    f.waitFor("Button_Type1_Connect");
    f.rest(0.5);
    f.text("Text_ServerName");
  });
  f.tap("Button_Type1_Connect");
  f.wait("the characters or their making", [&] { return f.free("Button_Create") || f.free("_Button_Back"); });
  if (!f.free("Button_Create")) {
    step("characters", [&] {
      f.rest(2);
      f.text("Text_CharName");
    });
    f.tap("_Text_Add");
    f.waitFor("Button_Create");
  }
  step("creation", [&] { f.rest(2); });
  step("new character", [&] {
    f.tap(fmt::format("SelectJobButton{}", settings_.job - 1));
    f.rest(1.6);
    f.tap("Button_GenderWoman");
    f.rest(1.8);
    if (settings_.name.empty()) settings_.name = "협객" + std::to_string(std::time(nullptr) % 1000000);
    f.type("InputBg", settings_.name);
    f.text("Text_Explan");
  });
  step("leaving", [&] {
    f.tap("Button_Create");
    f.wait("the way into the world", [] { return NetworkMain::currentOrder == ProcessOrder::mapLoad; });
    f.rest(0.5);
  });
  step("loading", [&] {
    f.wait("the loading screen", [] { return !GameMain::LoginUIMnanger; });
    f.rest(0.6);
  });
  step("map", [&] {
    f.wait("the place's name", [&] { return f.find("_MapNameText") != nullptr; });
    arriveAt(1001);
  });
}
