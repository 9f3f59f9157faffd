#include "login/session/Login.h"

#include "core/Account.h"
#include "core/AppHooks.h"
#include "core/Dungeons.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "engine/services/Preferences.h"
#include "login/scene/LoginReadyQueue.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/SelectServerManager.h"
#include "login/session/CharacterChoice.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/session/Connection.h"
#include "startup/DataHolder.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"

State<int> login::SelectedServer = freshPerAccount;

namespace {
using net::Handler;
using net::Reply;
const Handler onConnected(+[](const SP_Connected&) { NetworkProcess::Login(); }),
    onLogin(&NetworkProcess::ReceiveLogin), onChannel(&NetworkProcess::ReceiveChannelInfo),
    onRefusal(&NetworkProcess::ReceiveChannelSelect), onJWT(&NetworkProcess::ReceiveJWT);
const Reply onToken(&NetworkProcess::ReceiveCharToken), onQueue(&NetworkProcess::ReceiveLoginReadyQueue),
    onSMS(+[](const SP_REQUEST_ACCOUNT_SMS&reply) { NetworkProcess::ReceiveAccountSMS(reply.i32Result); });

State<std::string> sessionOf = freshPerAccount;  // the account token that CharJWT was given for

// Another account's session must not be taken up.
bool holdsSession() { return !GameMain::CharJWT.empty() && sessionOf == Preferences::text("Token_JWT"); }

template <class P>
P signedBy(std::string_view token) {
  P packet;
  packet._os = NetworkProcess::Get_OS_Type();
  packet.token = token;
  if (const Ref<SceneProcess> start = GameMain::sceneProcess) {
    const auto digests = NetworkProcess::GetBytes(start->TextHashs());
    std::copy(digests.begin(), digests.end(), packet.m_byIntegrityData.begin());
  }
  return packet;
}

void sendCharToken(int type) {
  Log::log("CM_CHARTOKEN");
  auto packet = signedBy<CP_CharToken>(GameMain::CharJWT);
  packet.iType = type;
  NetworkMain::SendPacket(packet);
}

void leaveDungeon() {
  GameMain::bCurDungeon = false;
  GameMain::enteredDungeon = {};
}

// In the scene that the player sees, also while a map loads.
void tellHere(const std::string& text, login::Answer answer) {
  if (login::shown()) return login::tell(text, std::move(answer));
  if (UIManager::instance && UIManager::instance->activeInScene()) tellOfConnection(text, [answer] { answer(true); });
}
void askHere(const std::string& text, login::Answer answer) {
  if (login::shown()) return login::ask(text, std::move(answer));
  if (!UIManager::instance || !UIManager::instance->activeInScene()) return;
  UIManager::ConfirmWin_ConnectType(
      enum_BtnType::TwoBtn, [answer](bool confirmed, auto&&...) { answer(confirmed); }, text, "", "", "알림", "취소",
      "확인");
}

// The server has answered: whoever searched for it has found it. If it says why it sends the player away, it may hang
// up without another word.
void serverAnswered(bool sendsAway) { NetworkMain::loss = sendsAway ? Loss::Parting : Loss::Accident; }

void openForum(bool confirmed) { GameMain::sceneProcess->Cafe_ConfirmRecive(confirmed); }
void openStore(bool confirmed) { GameMain::sceneProcess->Store_ConfirmRecive(confirmed); }
}  // namespace

std::array<uint8_t, 480> NetworkProcess::GetBytes(const std::array<uint8_t, 480>& digests) { return digests; }

void NetworkProcess::Login() {
  DataHolder::Instance().bCheck = false;
  if (holdsSession()) {
    app::SetLog("NetworkMain/Login/CP_CharToken");
    sendCharToken(1);
    leaveDungeon();
    login::bLogoCheck = true;  // no answer to a login will come, and the channels wait for it
  } else {
    Log::log("CM_LOGIN");
    app::SetLog("NetworkMain/Login/CP_Login");
    GameMain::CharJWT.clear();
    login::bLogoCheck = false;
    NetworkMain::SendPacket(signedBy<CP_Login>(Preferences::text("Token_JWT")));
  }
  UIManager::UILock_AllOff();
}

void NetworkProcess::ReceiveLogin(const SP_Login& result) {
  constexpr int locked = 101, addressBanned = 103;  // and maintenance between them
  serverAnswered(result.byResult >= locked && result.byResult <= addressBanned);
  GameMain::_IsManagerAcc = result._ui32AccType == 1;
  DEFINE_URL::service_center_userID = result.dwAccountUID;
  DEFINE_URL::user_pay_money_amount = result._i32AccSumPurchase;
  LoginUIMnanger* const scene = login::scene();
  if (!scene) return;
  scene->IE_LoginStart(result.byResult, result.wcLockComment, result._ui32AccountLockTime, result.i32AccLockType);
}

void NetworkProcess::ReceiveChannelInfo(const SP_ChannelInfo& channel) {
  if (LoginUIMnanger* const scene = login::scene())
    scene->ChannelStart(channel);
  else
    Log::warning("SM_CHANNELINFO : refused, no servers are to be chosen from");
  UIManager::UILock_Off(UILock::GetServerList);
}

void NetworkProcess::SendSelectServer() {
  login::m_dicCharInfo.clear();
  Log::log("SelectServer : {}", login::SelectedServer);
  GameMain::myChannel = login::SelectedServer;
  UIManager::UILock_On(UILock::GetServerList);  // a server that hangs is found out
  UIManager::UILock_AllOff();                   // but the login has a cover of its own
  if (LoginUIMnanger* const scene = login::scene()) scene->waitFor(LoginStep::Answer);
  NetworkMain::SendPacket(CP_ChannelSelect{.channelSelect = login::SelectedServer});
}

void NetworkProcess::ReceiveChannelSelect(const SP_ChannelSelect& refusal) {
  if (refusal.iResult == 0) return;
  UIManager::UILock_Off();
  LoginUIMnanger* const scene = login::scene();
  if (!scene) return;
  scene->refused(refusal.iResult);
  static const std::map<int, const char*> texts{{1, "SYSTEM.SERVER.ERROR.MSG.3"},
                                                {5, "SYSTEM.SERVER.ERROR.MSG.2"},
                                                {10, "SYSTEM.SERVER.ERROR.MSG.1"},
                                                {100, "SYSTEM.SERVER.ERROR.MSG.5"}};
  const auto known = texts.find(refusal.iResult);
  login::tell(
      known != texts.end() ? tr(known->second) : TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(refusal.iResult),
      [](bool confirmed) { Normal_ConfirmRecive(confirmed); });
}

void NetworkProcess::ReceiveJWT(const SP_JWT& token) {
  GameMain::CharJWT = token.szJWT.str();
  sessionOf = Preferences::text("Token_JWT");
  app::SetLog("NetworkMain/CP_CharToken");
  sendCharToken(0);
}

void NetworkProcess::ReceiveCharToken(const SP_CharToken& result) {
  constexpr int accepted = 1, playsElsewhere = 2, nameEvent = 100;
  serverAnswered(result.iResult != accepted && result.iResult != playsElsewhere && result.iResult != nameEvent);
  switch (result.iResult) {
    case 0: return tellHere(tr("SYSTEM.SERVER.DISCONNECTED"), DisConnect_ConfirmRecive);
    case accepted: return;
    case playsElsewhere: return askHere(tr("SYSTEM.ACCOUNT.ERROR.MSG.2"), Connect_ConfirmRecive);
    case 3: return tellHere(tr("SYSTEM.ACCOUNT.ERROR.MSG.1"), openForum);
    case 4: return tellHere(tr("SYSTEM.SERVER.MAINTAINANCE"), openForum);
    case 5: return tellHere(tr("SYSTEM.SERVER.FULL"), LoginScene_ConfirmRecive);
    case 6: return tellHere(tr("SYSTEM.NEW.VERSION.UPDATE"), openStore);
    case 7: return tellHere(tr("SYSTEM.HAVE.UPDATE.DATA"), DisConnect_ConfirmRecive);
    case nameEvent:
      return tellHere(tr("SYSTEM.PLAYERNAME.EVENT.MSG"), [](bool confirmed) { Normal_ConfirmRecive(confirmed); });
    default: return tellHere(fmt::format("{}({})", tr("SYSTEM.SERVER.CONNECT.FAIL"), result.iResult), openForum);
  }
}

void NetworkProcess::SendLoginReadyQueueCancel() {
  Log::log("CM_LOGIN_READY_QUEUE");
  UIManager::UILock_On(UILock::Connect);
  NetworkMain::SendPacket(CP_LOGIN_READY_QUEUE{.i32Type = 1});
}

void NetworkProcess::ReceiveLoginReadyQueue(const SP_LOGIN_READY_QUEUE& queue) {
  constexpr int left = 1, waits = 2;
  LoginUIMnanger* const scene = login::scene();
  if (queue.i32Result != 0) {
    if (scene) scene->refused();
    return tellHere(TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(queue.i32Result),
                    [](bool confirmed) { Normal_ConfirmRecive(confirmed); });
  }
  NetworkMain::inQueue = queue.i32Type == waits;
  if (!scene) return;
  if (queue.i32Type == waits) {
    Preferences::set("GoCharSelect", 0);
    scene->SetLoginReady(queue.i32QueueNumber);
  } else if (queue.i32Type == left) {
    NetworkMain::UpdateServerState();
    scene->SelectServerManager->SetServerSelectBtn(true);
  }
}

void NetworkProcess::ReceiveAccountSMS(int iResult) {
  GameMain::_bAccountSMS = iResult == 1;
  if (UIManager::CheckUIActive(enum_UICon::UICon_Confirm_Security))
    UIManager::UIClose(enum_UICon::UICon_Confirm_Security);
}
