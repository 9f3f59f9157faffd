#pragma once
#include <vector>

#include "net/Packet.h"

namespace net {
using AnyFunction = void (*)();
using CallAny = void (*)(AnyFunction function, const SIOCPPacket& packet);
template <class P>
void callWith(AnyFunction function, const SIOCPPacket& packet) {
  reinterpret_cast<void (*)(const P&)>(function)(static_cast<const P&>(packet));
}

// Attaches a function to the message that it takes. Stands in the .cpp of the feature:
//   static const net::Handler onRuby(&NetworkProcess::ReceiveRuby);
// A second handler for a message, or one for a message that never arrives, ends the program at its start.
class Handler {
 public:
  // Whether every wait for a reply ends with this message. It does so for any message whose handler fails.
  enum Then { Nothing, ReleaseLocks };

  template <class P>
  explicit Handler(void (*handle)(const P&), Then then = Nothing)
      : Handler(P::protocolId, reinterpret_cast<AnyFunction>(handle), callWith<P>, then) {}

 private:
  Handler(uint16_t id, AnyFunction function, CallAny call, Then then);
};

// Sees a message before its handler does, and writes its line of the log in place of the usual one.
class Before {
 public:
  template <class P>
  explicit Before(void (*look)(const P&)) : Before(P::protocolId, reinterpret_cast<AnyFunction>(look), callWith<P>) {}

 private:
  Before(uint16_t id, AnyFunction function, CallAny call);
};

// Hands a message to its handler. The whole message lies behind the header.
void dispatch(const SIOCPPacket& packet);

// What the server may send and no feature takes yet.
std::vector<uint16_t> withoutHandler();

// Ends all waits for replies on the screen; the user interface sets it.
extern void (*releaseLocks)();
}  // namespace net
