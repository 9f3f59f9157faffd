#pragma once
#include <deque>
#include <functional>
#include <memory>
#include <span>
#include <string>

#include "net/socket/CXClient.h"

namespace FreeNetQuellix {
enum class NETWORK_EVENT : uint8_t { connected, disconnected, reconnectedEnd, end };

struct CFreeNetEventManager;

// Brings what happens on the sockets' thread to the main thread, a measured portion each frame.
class CFreeNetQuellixService {
 public:
  CFreeNetQuellixService();

  std::function<void(NETWORK_EVENT)> appcallback_on_status_changed;
  std::function<void(const SIOCPPacket&)> appcallback_on_message;

  bool setCryptKey(bool bUse, std::span<const int32_t> key);  // for the next connection
  void connect(const std::string& host, int port);  // a numeric address; an older connection ends without a word
  void disconnect();                                // ends in one `disconnected`
  void deliver();                                   // once a frame

  // From any thread.
  bool is_connected() const;
  void send(const SIOCPPacket& packet, size_t size);

 private:
  class CRemoteServerPeer;

  SocketLib::Crypt mCrypt_;
  std::shared_ptr<CFreeNetEventManager> event_manager_;  // the sockets' thread fills it and may outlive the service
  SocketLib::CPacket open_;                              // messages are taken from it one by one
};
}  // namespace FreeNetQuellix
