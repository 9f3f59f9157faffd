#include "login/session/Refusals.h"

#include "core/AppHooks.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "login/TimeStamps.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/SelectServerManager.h"
#include "login/session/Login.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/session/Connection.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"

namespace {
void note(bool confirmed) { NetworkProcess::Normal_ConfirmRecive(confirmed); }
void quit(bool confirmed) { NetworkProcess::DisConnect_ConfirmRecive(confirmed); }
void openForum(bool confirmed) { GameMain::sceneProcess->Cafe_ConfirmRecive(confirmed); }
void leaveLocked(bool confirmed) { GameMain::Logout(), openForum(confirmed); }  // his other accounts aren't
void openStore(bool confirmed) { GameMain::sceneProcess->Store_ConfirmRecive(confirmed); }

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
std::string errorText(int result) { return TextDataHolder::GetTextData_ErrorMsg().GetErrorMsg(result); }
}  // namespace

// --- of an account token, by the operator

void LoginUIMnanger::refuseToken(int result) {
  switch (result) {
    case 2: return tell("서버 점검중입니다 - 2.", quit);
    case 3: return tell("계정 생성이 제한된 IP입니다.", quit);
    case 4: return tell("접근이 제한된 IP입니다.", quit);
    default: signInFailed_ = true, signInAgain(fmt::format("실패하였습니다. : {}", result));
  }
}
void LoginUIMnanger::signInAgain(std::string_view why) {
  tell(why, [this](bool yes) { LoginProcessStart_ConfirmRecive(yes); });
}

// --- of the login, by the game server

namespace {
std::string lockMessage(const std::string& comment, uint32_t until, int kind) {
  constexpr int forEver = 3;
  const std::string reason = comment.empty() ? "기타" : comment;
  if (kind == forEver)
    return "현재 정지중인 계정입니다.\n운영팀에 문의하세요.\n\n<color=#FF0000>정지 사유 : " + reason +
           "\n 해제 일자 : 영구 정지 </color>";
  return tr("SYSTEM.ACCOUNT.ERROR.MSG.1") + "\n\n<color=#FF0000>" + tr("SYSTEM.BAN.REASON") + reason + "\n" +
         tr("SYSTEM.BAN_RELESE_TIME") + " : " + dayAndMinute(until) + " </color>";
}
}  // namespace

void login::serverAnswered(bool sendsAway) { NetworkMain::loss = sendsAway ? Loss::Parting : Loss::Accident; }

void LoginUIMnanger::refuseLogin(int iResult, const std::string& LockMsg, uint32_t ui32LockOffTime, int i32LockType) {
  enum { StartAgain = 5, ConnectedElsewhere = 100, Locked = 101, Maintenance = 102, AddressBanned = 103 };
  waitFor(LoginStep::Nothing);
  switch (iResult) {
    case StartAgain: return clearReturns(), LoginProcessStart();
    case ConnectedElsewhere:
      return ask(tr("SYSTEM.ACCOUNT.ERROR.MSG.2"), [this](bool yes) { Connect_ConfirmRecive(yes); });
    case Locked: return tell(lockMessage(LockMsg, ui32LockOffTime, i32LockType), leaveLocked);
    case Maintenance: return tell(tr("SYSTEM.SERVER.MAINTAINANCE"), openForum);
    case AddressBanned:
      return tell(tr("SYSTEM.ACCESS.BAN.IP"), [this](bool yes) { New_DisConnect_ConfirmRecive(yes); });
  }
}
void LoginUIMnanger::Connect_ConfirmRecive(bool bConfirm) { NetworkProcess::Connect_ConfirmRecive(bConfirm); }
void LoginUIMnanger::New_DisConnect_ConfirmRecive(bool confirm) { quit(confirm); }

// --- of a channel

namespace {
const net::Handler onRefusal(&NetworkProcess::ReceiveChannelSelect);
}
void NetworkProcess::ReceiveChannelSelect(const SP_ChannelSelect& refusal) {
  if (refusal.iResult == 0) return;
  UIManager::UILock_Off();
  LoginUIMnanger* const scene = login::shownScene();
  if (!scene) return;
  scene->refused(refusal.iResult);
  static const std::map<int, const char*> texts{{1, "SYSTEM.SERVER.ERROR.MSG.3"},
                                                {5, "SYSTEM.SERVER.ERROR.MSG.2"},
                                                {10, "SYSTEM.SERVER.ERROR.MSG.1"},
                                                {100, "SYSTEM.SERVER.ERROR.MSG.5"}};
  const auto known = texts.find(refusal.iResult);
  login::tell(known != texts.end() ? tr(known->second) : errorText(refusal.iResult), note);
}

// What he asked for doesn't come: he may ask again.
void LoginUIMnanger::refused(int result) {
  if (step_.wait != LoginStep::Answer) return;
  waitFor(LoginStep::Nothing);
  if (SelectServerManager->m_dicServerInfo.empty())
    return clearReturns(), LoginProcessStart();  // on his way back from the world
  SelectServerManager->ServerSelectFail(result);
}
static void mayAskAgain() {
  if (LoginUIMnanger* const scene = login::shownScene()) scene->refused();
}
void login::tellRefusal(const std::string& text) {
  mayAskAgain();
  tell(text);
}

void login::refuseQueue(int result) {
  mayAskAgain();
  tellHere(errorText(result), note);
}

// --- of a session

void login::refuseSession(int result) {
  constexpr int playsElsewhere = 2, nameEvent = 100;
  serverAnswered(result != playsElsewhere && result != nameEvent);
  switch (result) {
    case 0: return tellHere(tr("SYSTEM.SERVER.DISCONNECTED"), quit);
    case playsElsewhere: return askHere(tr("SYSTEM.ACCOUNT.ERROR.MSG.2"), NetworkProcess::Connect_ConfirmRecive);
    case 3: return tellHere(tr("SYSTEM.ACCOUNT.ERROR.MSG.1"), openForum);
    case 4: return tellHere(tr("SYSTEM.SERVER.MAINTAINANCE"), openForum);
    case 5: return tellHere(tr("SYSTEM.SERVER.FULL"), NetworkProcess::LoginScene_ConfirmRecive);
    case 6: return tellHere(tr("SYSTEM.NEW.VERSION.UPDATE"), openStore);
    case 7: return tellHere(tr("SYSTEM.HAVE.UPDATE.DATA"), quit);
    case nameEvent: return mayAskAgain(), tellHere(tr("SYSTEM.PLAYERNAME.EVENT.MSG"), note);
    default: tellHere(fmt::format("{}({})", tr("SYSTEM.SERVER.CONNECT.FAIL"), result), openForum);
  }
}
