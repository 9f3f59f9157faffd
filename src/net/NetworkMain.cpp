#include "net/NetworkMain.h"

namespace {
net::Tap& sendingTap() {
  static auto* tap = new net::Tap;
  return *tap;
}
}  // namespace

void net::tapSending(Tap tap) { sendingTap() = std::move(tap); }

void NetworkMain::send(const SIOCPPacket& packet, size_t size) {
  if (sendingTap() && sendingTap()(packet, size)) return;
  Log::error("no connection to send message {} on", packet.m_Header.wID[0]);
}
