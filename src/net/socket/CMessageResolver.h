#pragma once
#include "net/socket/CPacket.h"
#include "net/socket/Crypt.h"

namespace SocketLib {
// Cuts what comes in into messages. The message's kind alone says how long it is.
class CMessageResolver {
 public:
  static constexpr int broken = -1;

  explicit CMessageResolver(const Crypt& crypt) : crypt_(crypt) {}

  // The buffer holds the `receiveSize` bytes that the last call left there and `transferred` new ones. Whole messages
  // go to `messages`, the rest moves to the front; gives its length, or `broken` when the stream makes no sense.
  int on_receive(uint8_t* buffer, int transferred, int receiveSize, CPacket& messages) const;

 private:
  Crypt crypt_;
};
}  // namespace SocketLib
