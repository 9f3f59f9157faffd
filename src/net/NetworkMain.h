#pragma once
#include <array>
#include <functional>
#include <span>
#include <type_traits>

#include "engine/base/State.h"
#include "engine/scene/Component.h"
#include "net/CNetworkManager.h"

// Where the player is on the way into the world.
enum class ProcessOrder { connecting, login, mapLoad, regen };

// Why the line to the game server is closed. The player hears of it accordingly.
enum class Loss {
  Accident,     // he is asked whether to look for the server
  BeingMended,  // he wants to: what fails until the session stands again is no news
  Parting,      // he left, or was told why he has to
  OfflinePlay   // the server plays on for him
};

// The way to the game server. Each feature adds its requests to this namespace:
//   void NetworkMain::SendFortune(int type) { SendPacket(CP_FORTUNE{.i32Type = type}); }
namespace NetworkMain {
extern Ref<Component> instance;  // hosts the routines of the network
void create();                   // after each start of the engine

CNetworkManager& network_manager();
void send(const SIOCPPacket& packet, size_t size);
bool canSend();

template <class P>
void SendPacket(const P& packet) {
  static_assert(std::has_unique_object_representations_v<P>,
                "name the gaps between its fields: they would carry what lay in memory before");
  send(packet, sizeof packet);
}

// --- the connection
extern std::array<int32_t, 3> initialKey;  // the operator's; holds until the version reply has brought another
bool SetNetKey(std::span<const int32_t> netKey);
void Connect();
void disconnected(Loss why);  // closes it
void Reconnect();             // looks for the server until the session stands again
extern State<Loss> loss;      // should the line go now
extern State<bool> inQueue;   // a full server lets the player in when it's his turn, however late
void on_connected();
void on_disconnected();

extern State<ProcessOrder> currentOrder;

// --- failures, for the operator
void ServerLog(std::string_view condition, std::string_view stackTrace, LogType type);
}  // namespace NetworkMain

namespace net {
// For tests: hears each packet that the game sends, before it is enciphered. True keeps it from going out.
using Tap = std::function<bool(const SIOCPPacket& packet, size_t size)>;
void tapSending(Tap tap);
}  // namespace net
