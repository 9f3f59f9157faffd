#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Session.h"

// The connection's own events: the server closes it, another session of the account has to go first, or the player
// leaves the world.
namespace NetworkProcess {
// An item is being used: the next waits for the answer, or for a new connection.
extern State<bool> _ItemLock;
void ResetLock();
bool NetworkCheck();

void ReceiveClose(const SP_Close& close);
void Disconnect(int itype);
void SendDuplicateKill();  // ends the account's other session
void ReceiveDuplicateKill(const SP_DuplicateKill& result);
void SendLogout(int Type);  // 0: back to the characters, 1: signs out
void ReceiveLogout(const SP_RETURN_CHARSELECT& result);

// Answers to the session's questions.
void LoginScene_ConfirmRecive(bool bConfirm);  // back to the servers
void Connect_ConfirmRecive(bool bConfirm);     // end the other session, or leave
void New_DisConnect_ConfirmRecive(bool confirm, bool check, int val1, int val2, int val3, const std::string& input);
void DisConnect_ConfirmRecive(bool bConfirm);
void DisConnect_ConfirmRecive2(bool confirm, bool check, int val1, int val2, int val3, const std::string& input);
void Normal_ConfirmRecive(bool bConfirm);
void Normal_ConfirmRecive(bool confirm, bool check, int val1, int val2, int val3, const std::string& input);
void Error_ConfirmRecive(bool confirm, bool check, int val1, int val2, int val3, const std::string& input);
void ConfirmReceive_OfflineResult();
}  // namespace NetworkProcess
