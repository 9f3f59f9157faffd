#pragma once
#include "net/Packet.h"

namespace net {
// Attaches a function to the message that it takes. Stands in the .cpp of the feature:
//   static const net::Handler onRuby(&NetworkProcess::ReceiveRuby);
// A second handler for a message, or one for a message that never arrives, ends the program at its start.
class Handler {
 public:
  // Whether every wait for a reply ends with this message. It does so for any message whose handler fails.
  enum Then { Nothing, ReleaseLocks };

  template <class P>
  explicit Handler(void (*handle)(const P&), Then then = Nothing)
      : Handler(
            P::protocolId, reinterpret_cast<Any>(handle),
            [](Any function, const SIOCPPacket& packet) {
              reinterpret_cast<void (*)(const P&)>(function)(static_cast<const P&>(packet));
            },
            then) {}

 private:
  using Any = void (*)();
  using Call = void (*)(Any function, const SIOCPPacket& packet);
  Handler(uint16_t id, Any function, Call call, Then then);
  friend void dispatch(const SIOCPPacket& packet);
};

// Hands a message to its handler. The whole message lies behind the header.
void dispatch(const SIOCPPacket& packet);

// Ends all waits for replies on the screen; the user interface sets it.
extern void (*releaseLocks)();
}  // namespace net
