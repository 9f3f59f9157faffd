#include "net/session/ServerClock.h"

#include <numeric>

#include "core/HudHooks.h"
#include "core/ServerTime.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/session/WorldHooks.h"

State<std::vector<double>> NetworkProcess::ListPing = freshPerRun;
State<double> NetworkProcess::dAveragePing = freshPerRun;

namespace {
using net::Handler;
const Handler onReply(&NetworkProcess::ReceiveTimestampRequest), onTime(&NetworkProcess::ReceiveTimestamp),
    onSync(&NetworkProcess::ReceiveNewSync);
const net::Reply onServerMove(&NetworkProcess::ReceiveServerMoveInfo);
}  // namespace

void hud::Ping(double milliseconds) { NetworkProcess::Ping(milliseconds); }

void NetworkProcess::Ping(double ping) {
  ListPing.push_back(ping);
  if (ListPing.size() > 3) ListPing.erase(ListPing.begin());
  if (!hud::isActive()) return;
  dAveragePing = std::accumulate(ListPing.begin(), ListPing.end(), 0.0) / double(ListPing.size());
  hud::SetSystemInfo(dAveragePing);
}

// The device's own clock goes out and is read again when the answer comes: only so is their difference the way's
// length.
void NetworkProcess::SendTimeStampRequest() {
  const CP_TIMESTAMP_REQUEST request{.dwTimestamp_client = GameMain::GetTimestampNow()};
  Log::log("CM_TIMESTAMP_REQUEST : {}", request.dwTimestamp_client);
  NetworkMain::SendPacket(request);
}

void NetworkProcess::ReceiveTimestampRequest(const SP_TIMESTAMP_REQUEST& reply) {
  const int64_t way = int64_t(GameMain::GetTimestampNow()) - reply.dwTimestamp_client;
  GameMain::SetServerTime(reply.dwTimestamp_server, int(way - way / 2));
}

void NetworkProcess::ReceiveTimestamp(const SP_Timestamp& time) { GameMain::SetServerTime(time.uVarTime); }

void NetworkProcess::ReceiveNewSync(const SP_New_Sync& sync) {
  hud::BadgeSync(sync.iType);
  hud::specialDungeonTimesChanged();
}

void NetworkProcess::ReceiveServerMoveInfo(const SP_ServerMoveInfo&) {}
