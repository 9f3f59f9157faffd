#pragma once
#include <memory>
#include <string>

#include "net/socket/CPacket.h"
#include "net/socket/Crypt.h"

namespace SocketLib {
// Who owns a connection. Called on the thread of the sockets.
class IPeer {
 public:
  virtual ~IPeer() = default;
  virtual void onconnected() = 0;
  virtual void on_message(CPacket messages) = 0;
  virtual bool hasEnough() const = 0;  // nothing more is read meanwhile: the server has to wait
  virtual void ondisconnected() = 0;   // once, also when no connection came about; the last call
};

// One connection to the game server, from the attempt to its end. All calls may come from any thread.
class CXClient {
 public:
  static std::shared_ptr<CXClient> connect(const std::string& host, int port, const Crypt& crypt,
                                           std::shared_ptr<IPeer> peer);
  virtual ~CXClient() = default;
  virtual void send(const SIOCPPacket& packet, size_t size) = 0;  // numbered and enciphered here
  virtual void disconnect() = 0;
};

// Runs on the thread of the sockets as long as the program does.
void repeat(int milliseconds, std::function<void()> call);
}  // namespace SocketLib
