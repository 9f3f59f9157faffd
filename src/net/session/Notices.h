#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Session.h"

// What the server says to the player, and which screens it lets him open.
namespace NetworkProcess {
void ReceiveErrorMsg(const SP_ERROR_MSG& error);
void ServerErrorMsg(int i32ErrorNum);
void ReceiveServerErrorNotice(const SP_Server_ErrorNotice& notice);
void SendServerLog(const std::string& condition, const std::string& stackTrace, int type);  // for the operator

void SendUI_Open(int UIIndex);
void ReceiveUI_Open(const SP_UI_OPEN& answer);
void ReceiveUI_Lock(const SP_UI_LOCK& lock);
void ReceiveLogin_UI_Lock(const SP_LOGIN_UI_LOCK& locks);
void ReceiveUIHideFlag(const SP_UI_HIDE_FLAG& hide);
}  // namespace NetworkProcess

namespace GameMain {
extern State<std::array<bool, 200>> _UILock;        // by enum_UICon: may not be opened
extern State<uint32_t> uServerControl_UnderRepair;  // the flags of the last notice
}  // namespace GameMain
