#include "login/select/SelectServerManager.h"

#include "core/Texts.h"
#include "core/components/WebViewControler.h"
#include "engine/base/TextUnits.h"
#include "engine/services/Device.h"
#include "engine/services/Preferences.h"
#include "login/bridges/InAppWebViewController.h"
#include "login/identity/UICon_Confirm_Security.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/scene/Vovadu_login_title_Controler.h"
#include "login/select/Panel_ServerSelect_New.h"
#include "login/select/SelectCharManager.h"
#include "login/session/Login.h"
#include "net/NetworkMain.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"
#include "ui/framework/UIManager.h"

namespace {
constexpr double refreshAfter = 10;  // seconds
using login::scene;
}  // namespace

void SelectServerManager::onBuilt() {
  Panel_ServerSelect = object().descendant("Panel_ServerSelect")->need<Panel_ServerSelect_New>();
  Panel_ServerSelect->hide();
  Panel_AccountDelConfirm.hide();
  InputContainer.onEndEdit([this](const std::string&) { InputEditEndAccountDel(); });
}

void SelectServerManager::onEnabled() { scene().Vovadu_login_title->show(); }
void SelectServerManager::onDisabled() { cancelCalls("UpdateServerState"); }

const ServerInfo* SelectServerManager::selected() const { return m_dicServerInfo.find(login::SelectedServer); }

void SelectServerManager::SetServerSelectBtn(bool bUpdate) {
  const ServerInfo* server = selected();
  if (!server) return;
  scene().Vovadu_login_title->AllOff();
  SInfo = *server;
  strSelectedServer = server->ServerName;
  // "한양2" belongs to the world "한양".
  strSelectedWorld = u16cut(strSelectedServer, 0, std::max<size_t>(u16len(strSelectedServer), 1) - 1);
  Text_LastConnect = strSelectedServer;
  Text_ServerCondition = tr(ServerInfo::stateKey(server->byState));
  const Color color = Panel_ServerSelect_New::GetServerState_Color(server->byState);
  Text_ServerCondition.textColor(color);
  Image_ServerState.color(color);
  Text_LastServerState = tr(ServerInfo::promptKey(server->byState));
  if (const Ref<SceneProcess> start = GameMain::sceneProcess) {
    Text_ClientVersion = start->GetVersionString();
    start->SetCurServer(strSelectedServer);
    start->SetCurWorld(strSelectedWorld);
  }

  if (!std::exchange(bOneTime, true)) {
    int characters = 0;
    for (const auto& [index, one] : m_dicServerInfo) characters += one.CharCnt;
    if (characters == 0) Panel_ServerSelect_Open();  // a newcomer chooses
  } else if (bUpdate && Panel_ServerSelect->activeSelf()) {
    Panel_ServerSelect_Open();
  }
  cancelCalls("UpdateServerState");
  if (activeInScene()) callLater("UpdateServerState", refreshAfter, [this] { UpdateServerState(); });
}

void SelectServerManager::Panel_ServerSelect_Open() {
  Panel_ServerSelect->show();
  Panel_ServerSelect->Open_New(strSelectedServer, login::SelectedServer);
}

// While the player certifies his phone nothing changes behind his back.
void SelectServerManager::UpdateServerState() {
  if (GameMain::LoginUIMnanger && !scene()._Confirm_Security_CharacterCreate->activeInScene())
    NetworkMain::UpdateServerState();
}
void NetworkMain::UpdateServerState() {
  Log::log("CM_GET_SERVERLIST : ");
  SendPacket(CP_Get_ServerList{});
  UIManager::UILock_Hold(UILock::GetServerList);
}

// --- to the server

void SelectServerManager::refuse(const char* key) {
  scene().tell(tr(key), [this](bool yes) { CharListClick_ConfirmRecive(yes); });
}
void SelectServerManager::CharListClick_ConfirmRecive(bool bConfirm) {
  Log::log("CharListClick_ConfirmRecive : {}", bConfirm ? "True" : "False");
}

void SelectServerManager::ScreenTouch() {
  if (scene().step().wait == LoginStep::Answer) return;  // the first tap is on its way
  if (!SInfo) return refuse("SYSTEM.LOGIN.Server_MaxUserPool_Confirm");
  if (SInfo->byState == ServerInfo::inspection) return refuse("SYSTEM.LOGIN.SERVER_Inspection_Confirm");
  if (SInfo->bCannotCreateChar && SInfo->CharCnt == 0) return refuse("SYSTEM.LOGIN.Server_CharacterLimit_Confirm");
  scene().CreatedCharCnt = SInfo->CharCnt;
  scene().bSetNickEvent = SInfo->bSetNickEvent;
  NetworkProcess::SendSelectServer();
}

void SelectServerManager::ServerSelectFail(int result) {
  ServerInfo* server = m_dicServerInfo.find(login::SelectedServer);
  if (!server) return;
  if (result == 1) server->byState = ServerInfo::inspection;
  if (result == 5) server->byState = ServerInfo::full;
  if (result == 10) server->bCannotCreateChar = true;
  Preferences::set("GoCharSelect", 0);  // the way back ends here
  scene().go({LoginStep::Servers});
  SetServerSelectBtn(true);
}

void SelectServerManager::CharListClick() { refuse("SYSTEM.ERROR.Ready"); }

// --- pages

void SelectServerManager::ClickWebView() {
  GameMain::InAppWebViewControler.OnClickWeb(DEFINE_URL::notice_webView_url, DEFINE_URL::cs_write_url);
}
void SelectServerManager::OpenWebView_lounge() { Services::get<Device>().openAddress(DEFINE_URL::cafe_url_main); }
void SelectServerManager::WebViewClose() { GameMain::WebViewControler.Close(); }
