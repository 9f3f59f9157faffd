#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Session.h"

// How far away the server is, and what time it is there.
namespace NetworkProcess {
extern State<std::vector<double>> ListPing;  // of the last three round trips, in milliseconds, oldest first
extern State<double> dAveragePing;           // as the main screen shows it
void Ping(double ping);

void SendTimeStampRequest();
void ReceiveTimestampRequest(const SP_TIMESTAMP_REQUEST& reply);
void ReceiveTimestamp(const SP_Timestamp& time);

void ReceiveNewSync(const SP_New_Sync& sync);  // something changed: its mark has to follow
void ReceiveServerMoveInfo(const SP_ServerMoveInfo&);
}  // namespace NetworkProcess
namespace NetworkMain {
inline void SendTimeStampRequest() { NetworkProcess::SendTimeStampRequest(); }
}  // namespace NetworkMain
