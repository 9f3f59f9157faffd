#include "net/session/Connection.h"

#include "core/Account.h"
#include "core/AppHooks.h"
#include "core/Hub.h"
#include "core/Texts.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "engine/services/Preferences.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/session/LoginScene.h"
#include "startup/FlowHooks.h"
#include "ui/dialogs/Openers.h"
#include "ui/framework/UILock.h"

State<bool> NetworkProcess::_ItemLock = freshPerRun;

namespace {
const net::Handler onClose(&NetworkProcess::ReceiveClose), onKill(&NetworkProcess::ReceiveDuplicateKill);
const net::Reply onReturn(&NetworkProcess::ReceiveLogout);

void note(bool confirmed) { Log::log("SelectChar_ConfirmRecive : {}", confirmed ? "True" : "False"); }
void leave(bool confirmed) {
  note(confirmed);
  app::ForceQuit();
}
}  // namespace

void NetworkProcess::ResetLock() { _ItemLock = false; }
void app::ResetLock() { NetworkProcess::ResetLock(); }
bool NetworkProcess::NetworkCheck() { return false; }

void NetworkProcess::ReceiveClose(const SP_Close& close) {
  flow::disconnect();
  Disconnect(close.iType);
}

void NetworkProcess::Disconnect(int itype) {
  constexpr int anotherDevice = 1, playsOnOffline = 2;
  NetworkMain::loss = itype == playsOnOffline ? Loss::OfflinePlay : Loss::Parting;
  if (itype == playsOnOffline) return GameMain::InvokeOpenOfflineSuccesMessage();
  const std::string text = tr(itype == anotherDevice ? "SYSTEM.NEW.DEVICE.LOGIN" : "SYSTEM.SERVER.DISCONNECTED");
  if (login::shown()) return login::tell(text, DisConnect_ConfirmRecive);
  UIManager::ConfirmWin_ConnectType(enum_BtnType::OneBtn, DisConnect_ConfirmRecive2, text, "", "", "알림", "확인",
                                    "취소");
}

void NetworkProcess::SendDuplicateKill() {
  Log::log("CM_DUPLICATE_KILL");
  NetworkMain::SendPacket(CP_DuplicateKill{.token = Preferences::text("Token_JWT")});
}

void NetworkProcess::ReceiveDuplicateKill(const SP_DuplicateKill& result) {
  if (result.iResult != 0) return app::ForceQuit();
  if (login::shown()) {
    flow::disconnect();
    return login::waitForOtherSession(3);
  }
  NetworkMain::network_manager().disconnect();
  NetworkMain::Reconnect();  // in the world the session is taken up again
}

void NetworkProcess::SendLogout(int Type) {
  Log::log("CM_RETURN_CHARSELECT");
  NetworkMain::SendPacket(CP_RETURN_CHARSELECT{._i32Type = Type});
  UIManager::UILock_On(UILock::Disconnect);
}
void NetworkProcess::ReceiveLogout(const SP_RETURN_CHARSELECT& result) {
  if (result._i32Result != 0)
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(result._i32Result);
  else
    result._i32Type != 0 ? GameMain::Logout() : GameMain::GoCharSelect();
}

void NetworkProcess::LoginScene_ConfirmRecive(bool) { GameMain::GoServerSelect(); }
void NetworkProcess::Connect_ConfirmRecive(bool bConfirm) {
  note(bConfirm);
  bConfirm ? SendDuplicateKill() : app::ForceQuit();
}
void NetworkProcess::New_DisConnect_ConfirmRecive(bool confirm, bool, int, int, int, const std::string&) {
  leave(confirm);
}
void NetworkProcess::DisConnect_ConfirmRecive(bool bConfirm) { leave(bConfirm); }
void NetworkProcess::DisConnect_ConfirmRecive2(bool confirm, bool, int, int, int, const std::string&) {
  leave(confirm);
}
void NetworkProcess::Normal_ConfirmRecive(bool bConfirm) { note(bConfirm); }
void NetworkProcess::Normal_ConfirmRecive(bool confirm, bool, int, int, int, const std::string&) { note(confirm); }
void NetworkProcess::Error_ConfirmRecive(bool, bool, int, int, int, const std::string&) {}
void NetworkProcess::ConfirmReceive_OfflineResult() {}
