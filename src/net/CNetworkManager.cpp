#include "net/CNetworkManager.h"

#include "core/AppHooks.h"
#include "engine/base/Clock.h"
#include "net/packets/Session.h"

using FreeNetQuellix::NETWORK_EVENT;

namespace {
constexpr uint32_t pingEvery = 3000;  // ms
}

CNetworkManager::CNetworkManager() {
  gameserver_.appcallback_on_status_changed = [this](NETWORK_EVENT status) { on_status_changed(status); };
  gameserver_.appcallback_on_message = [this](const SIOCPPacket& packet) { on_message(packet); };
}

void CNetworkManager::connect() {
  app::SetLog(fmt::format("CNetworkManager/connect ip/port : {} / {}", SERVER_IP, SERVER_PORT));
  gameserver_.connect(SERVER_IP, SERVER_PORT);
  Log::log("Connect 2 ");
}

void CNetworkManager::frame() {
  gameserver_.deliver();
  sendPing();
}

void CNetworkManager::on_status_changed(NETWORK_EVENT status) {
  if (status == NETWORK_EVENT::connected) {
    current_connect_cnt = 0;
    on_connected();
  } else if (status == NETWORK_EVENT::disconnected) {
    on_disconnected();
  }
}

void CNetworkManager::on_message(const SIOCPPacket& packet) {
  ++heard_;
  if (packet.m_Header.wID[0] != SP_Ping::protocolId) return on_recv(packet);
  on_ping(Clock::tick() - static_cast<const SP_Ping&>(packet)._Tick);
}

void CNetworkManager::sendPing() {
  const uint32_t now = Clock::tick();
  uint32_t last = lastPing_;
  if (now - last < pingEvery || !is_connected() || !lastPing_.compare_exchange_strong(last, now)) return;
  const CP_Ping ping{._Tick = now};
  send(ping, sizeof ping);
}
