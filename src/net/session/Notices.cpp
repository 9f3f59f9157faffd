#include "net/session/Notices.h"

#include "core/Texts.h"
#include "data/interface/TextData_ErrorMsg.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/packets/Settings.h"
#include "net/session/Connection.h"
#include "net/session/LoginScene.h"
#include "net/session/WorldHooks.h"
#include "ui/Toasts.h"
#include "ui/framework/UIManager.h"
#include "ui/services/NoticeAlarmManager.h"

State<std::array<bool, 200>> GameMain::_UILock = freshPerAccount;
State<uint32_t> GameMain::uServerControl_UnderRepair = freshPerRun;

namespace {
using net::Handler;
const net::Reply onError(&NetworkProcess::ReceiveErrorMsg), onHide(&NetworkProcess::ReceiveUIHideFlag);
const Handler onNotice(&NetworkProcess::ReceiveServerErrorNotice), onOpen(&NetworkProcess::ReceiveUI_Open),
    onLock(&NetworkProcess::ReceiveUI_Lock), onLocks(&NetworkProcess::ReceiveLogin_UI_Lock);

enum NoticeBit : uint32_t { Normal = 1, Unlocks = 2, ClosesExchange = 4, Long = 8, Celebrates = 16 };

void closeIfOpen(int screen) {
  if (UIManager::CheckUIActive(enum_UICon(screen))) UIManager::UIClose(enum_UICon(screen));
}

// False for a number that no screen can have.
bool setLock(const char* message, int screen, bool locked) {
  if (screen < 0 || size_t(screen) >= GameMain::_UILock.size()) {
    Log::warning("{} : refused, there is no screen {}", message, screen);
    return false;
  }
  GameMain::_UILock[size_t(screen)] = locked;
  return true;
}
}  // namespace

void NetworkProcess::ReceiveErrorMsg(const SP_ERROR_MSG& error) { ServerErrorMsg(error._i32ErrorNum); }

void NetworkProcess::ServerErrorMsg(int i32ErrorNum) {
  UIManager::UILock_Off();
  TextData_ErrorMsg& errors = TextDataHolder::GetTextData_ErrorMsg();
  if (login::shown())  // the game's own words are hidden there
    login::tellRefusal(errors.GetErrorMsg(i32ErrorNum));
  else
    errors.UseMsg(i32ErrorNum);
}

void NetworkProcess::ReceiveServerErrorNotice(const SP_Server_ErrorNotice& notice) {
  const uint32_t bits = notice.dwBitMsgType;
  const std::string text = notice.ServerMsg;
  if (bits & Unlocks) UIManager::UILock_Off();
  GameMain::uServerControl_UnderRepair = bits;
  if (text.empty()) return;
  if (login::shown()) return login::announce(text);
  if (!UIManager::instance || !UIManager::instance->activeInScene()) return;
  if (bits & Long)
    NoticeAlarmManager::get()->SetAlarm(text, 5, 5, bits & Celebrates, "");
  else
    bits& Normal ? toastGood(text) : toast(text);
  if (bits & ClosesExchange) hud::closeOldExchange();
}

void NetworkProcess::SendServerLog(const std::string& condition, const std::string& stackTrace, int type) {
  NetworkMain::SendPacket(CP_ErrorLog{
      .osType = 1, .strCondition = condition, .strStackTrace = stackTrace, .strType = std::to_string(type)});
}

void NetworkProcess::SendUI_Open(int UIIndex) {
  NetworkMain::SendPacket(CP_UI_OPEN{.i32UINumber = UIIndex});
  Log::log("CM_UI_OPEN : {}", UIIndex);
  UIManager::UILock_On(UILock::UIOpen);
}

void NetworkProcess::ReceiveUI_Open(const SP_UI_OPEN& answer) {
  UIManager::UILock_Off();
  const int screen = answer.i32UINumber;
  if (answer.i32Result != 0) {
    setLock("SM_UI_OPEN", screen, true);
    return toast("현재 사용할 수 없는 기능입니다.");
  }
  hud::ReceiveUIOpen(screen);
}

void NetworkProcess::ReceiveUI_Lock(const SP_UI_LOCK& lock) {
  constexpr int unlocks = 1;
  const bool locked = lock.i32Type != unlocks;
  if (setLock("SM_UI_LOCK", lock.i32UINumber, locked) && locked) closeIfOpen(lock.i32UINumber);
}

void NetworkProcess::ReceiveLogin_UI_Lock(const SP_LOGIN_UI_LOCK& locks) {
  for (size_t screen = 0; screen < locks.bUILockArray.size(); ++screen) {
    GameMain::_UILock[screen] = locks.bUILockArray[screen];
    if (locks.bUILockArray[screen]) closeIfOpen(int(screen));
  }
}

void NetworkProcess::ReceiveUIHideFlag(const SP_UI_HIDE_FLAG& hide) {
  hud::Emergency_Block_UI(hide._ui32UIType, hide._ui32Flag);
}
