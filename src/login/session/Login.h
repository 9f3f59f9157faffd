#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Session.h"

// From the connection to the character list: who plays, and on which channel.
namespace NetworkProcess {
void Login();  // on each connection: signs in, or takes up the session that was lost
void ReceiveLogin(const SP_Login& result);
void ReceiveChannelInfo(const SP_ChannelInfo& channel);
void SendSelectServer();  // asks for the characters on login::SelectedServer
void ReceiveChannelSelect(const SP_ChannelSelect& refusal);
void ReceiveJWT(const SP_JWT& token);
void ReceiveCharToken(const SP_CharToken& result);
void SendLoginReadyQueueCancel();
void ReceiveLoginReadyQueue(const SP_LOGIN_READY_QUEUE& queue);
void ReceiveAccountSMS(int iResult);

std::array<uint8_t, 480> GetBytes(const std::array<uint8_t, 480>& digests);
constexpr int Get_OS_Type() { return 1; }
}  // namespace NetworkProcess

namespace login {
extern State<int> SelectedServer;  // the channel that is asked for
}
