#pragma once
#include <atomic>

#include "net/CFreeNetQuellixService.h"

// The game's one handle on its server: where it is, whether it's there, and how far away.
class CNetworkManager {
 public:
  std::string SERVER_IP;
  int SERVER_PORT = 0;
  int current_connect_cnt = 0;

  // The network hub sets these.
  std::function<void()> on_connected, on_disconnected;
  std::function<void(const SIOCPPacket&)> on_recv;
  std::function<void(double milliseconds)> on_ping;

  CNetworkManager();
  bool setCryptKey(bool bUse, std::span<const int32_t> key) { return gameserver_.setCryptKey(bUse, key); }
  void connect();
  void disconnect() { gameserver_.disconnect(); }
  uint64_t heard() const { return heard_; }  // messages so far, answers to pings too
  bool is_connected() const { return gameserver_.is_connected(); }
  void send(const SIOCPPacket& packet, size_t size) { gameserver_.send(packet, size); }
  void frame();
  void sendPing();  // when one is due; from any thread

 private:
  void on_status_changed(FreeNetQuellix::NETWORK_EVENT status);
  void on_message(const SIOCPPacket& packet);

  FreeNetQuellix::CFreeNetQuellixService gameserver_;
  std::atomic<uint32_t> lastPing_ = 0;
  uint64_t heard_ = 0;
};
