#pragma once
#include <functional>

#include "net/Packet.h"

// The way to the game server. Each feature adds its requests to this namespace:
//   void NetworkMain::SendFortune(int type) { SendPacket(CP_FORTUNE{.i32Type = type}); }
namespace NetworkMain {
void send(const SIOCPPacket& packet, size_t size);

template <class P>
void SendPacket(P packet) {
  __builtin_clear_padding(&packet);  // what lay in memory before is nobody's business
  send(packet, sizeof packet);
}
}  // namespace NetworkMain

namespace net {
// For tests: hears each packet that the game sends, before it is enciphered. True keeps it from going out.
using Tap = std::function<bool(const SIOCPPacket& packet, size_t size)>;
void tapSending(Tap tap);
}  // namespace net
