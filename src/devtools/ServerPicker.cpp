#include "devtools/ServerPicker.h"

#include "devtools/Tools.h"
#include "engine/services/Preferences.h"
#include "login/DeveloperHooks.h"
#include "login/scene/LoginUIMnanger.h"
#include "net/NetworkMain.h"
#include "startup/BuildSettings.h"
#include "world/sound/SoundService.h"

bool login::pickServer(SceneObject& screens) {
  if (!devtools::allowed()) return false;
  const Ref<SceneObject> known = screens.child("ConfirmManager_TestServer");
  SceneObject& object = known ? *known : SceneObject::create("ConfirmManager_TestServer", &screens);
  object.stretch();
  object.need<ConfirmManager_TestServer>().Open();
  return true;
}

void ConfirmManager_TestServer::Open() {
  _TestServerList = {{"라이브 서버", ""}};  // the one that the start has stored
  static const char* const known[] = {"내부테스트 서버", "내부테스트 서버 6층", "QA 서버"};
  for (const std::string& address : BuildSettings::current().developerServers) {
    const size_t number = _TestServerList.size();
    const std::string name = number <= std::size(known) ? known[number - 1] : fmt::format("개발자 {}", number - 3);
    _TestServerList.push_back({fmt::format("{} ({})", name, address), address});
  }
  std::vector<std::string> names;
  for (const TestServerData& server : _TestServerList) names.push_back(server._Name);
  _Dropdown.options(names);
  _Dropdown.value(0);
  show();
}

void ConfirmManager_TestServer::ClickSelectServer() {
  const TestServerData& server = _TestServerList.at(size_t(_Dropdown.value()));
  if (!server._IP.empty()) {
    Preferences::set("SERVER_IP", server._IP);
    Preferences::set("SERVER_PORT", server._Port);
  }
  CNetworkManager& network = NetworkMain::network_manager();
  network.SERVER_IP = Preferences::text("SERVER_IP");
  network.SERVER_PORT = Preferences::number("SERVER_PORT");
  GameMain::LoginUIMnanger->ConnectServer();
  GameMain::SoundEffect("Sound_UI_Confirm", false, true);
  hide();
}
