// What the game server answers to a login.
#include <ctime>

#include "core/AppHooks.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "engine/services/Preferences.h"
#include "login/TimeStamps.h"
#include "login/scene/LoginUIMnanger.h"
#include "net/NetworkMain.h"
#include "net/session/Connection.h"
#include "startup/SceneProcess.h"

namespace {
enum Result {
  Accepted = 1,
  StartAgain = 5,
  ConnectedElsewhere = 100,
  Locked = 101,
  Maintenance = 102,
  AddressBanned = 103
};
constexpr int forEver = 3;

std::string lockMessage(const std::string& comment, uint32_t until, int kind) {
  const std::string reason = comment.empty() ? "기타" : comment;
  if (kind == forEver)
    return "현재 정지중인 계정입니다.\n운영팀에 문의하세요.\n\n<color=#FF0000>정지 사유 : " + reason +
           "\n 해제 일자 : 영구 정지 </color>";
  return tr("SYSTEM.ACCOUNT.ERROR.MSG.1") + "\n\n<color=#FF0000>" + tr("SYSTEM.BAN.REASON") + reason + "\n" +
         tr("SYSTEM.BAN_RELESE_TIME") + " : " + dayAndMinute(until) + " </color>";
}

void toForum(bool yes) { GameMain::sceneProcess->Cafe_ConfirmRecive(yes); }
}  // namespace

void LoginUIMnanger::IE_LoginStart(int iResult, std::string LockMsg, uint32_t ui32LockOffTime, int i32LockType) {
  start(LogoCheck(iResult, std::move(LockMsg), ui32LockOffTime, i32LockType));
}

Routine LoginUIMnanger::LogoCheck(int iResult, std::string LockMsg, uint32_t ui32LockOffTime, int i32LockType) {
  if (!backgroundShown() && Preferences::number("GoCharSelect") != 1) {  // a return to the servers
    SetLoginBGEffects(true, false);
    SetLog("LoginBgEffect On");
  }
  co_await nextFrame;
  LoginProcess(iResult, LockMsg, ui32LockOffTime, i32LockType);
}

void LoginUIMnanger::LoginProcess(int iResult, const std::string& LockMsg, uint32_t ui32LockOffTime, int i32LockType) {
  if (iResult != Accepted) waitFor(LoginStep::Nothing);
  switch (iResult) {
    case Accepted: NetworkMain::currentOrder = ProcessOrder::login; break;
    case StartAgain:
      Preferences::set("GoCharSelect", 0);
      Preferences::set("GoServerSelect", 0);
      LoginProcessStart();
      break;
    case ConnectedElsewhere:
      ask(tr("SYSTEM.ACCOUNT.ERROR.MSG.2"), [this](bool yes) { Connect_ConfirmRecive(yes); });
      break;
    case Locked: tell(lockMessage(LockMsg, ui32LockOffTime, i32LockType), toForum); break;
    case Maintenance: tell(tr("SYSTEM.SERVER.MAINTAINANCE"), toForum); break;
    case AddressBanned:
      tell(tr("SYSTEM.ACCESS.BAN.IP"), [this](bool yes) { New_DisConnect_ConfirmRecive(yes); });
      break;
    default: break;
  }
  login::bLogoCheck = true;
  takeChannels();
}

void LoginUIMnanger::Connect_ConfirmRecive(bool bConfirm) {
  Log::log("SelectChar_ConfirmRecive : {}", bConfirm ? "True" : "False");
  bConfirm ? NetworkProcess::SendDuplicateKill() : app::ForceQuit();
}
void LoginUIMnanger::New_DisConnect_ConfirmRecive(bool confirm) {
  Log::log("SelectChar_ConfirmRecive : {}", confirm ? "True" : "False");
  app::ForceQuit();
}
