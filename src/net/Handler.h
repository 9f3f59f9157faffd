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
  template <class P>
  explicit Handler(void (*handle)(const P&)) : Handler(handle, false) {}

 protected:
  // Whether every wait for a reply ends with this message. It does so for any message whose handler fails.
  template <class P>
  Handler(void (*handle)(const P&), bool releasesLocks)
      : Handler(P::protocolId, reinterpret_cast<AnyFunction>(handle), callWith<P>, releasesLocks) {}

 private:
  Handler(uint16_t id, AnyFunction function, CallAny call, bool releasesLocks);
};

// Takes the reply to a request: afterwards the player may go on, whether it failed or not. (So he may after a reply
// that nobody takes yet.) News that come unasked have a plain Handler.
//   static const net::Reply onFortune(&NetworkProcess::ReceiveFortune);
class Reply : public Handler {
 public:
  template <class P>
  explicit Reply(void (*handle)(const P&)) : Handler(handle, true) {}
};

// Sees a message before or after its handler. The one before writes its line of the log in place of the usual one;
// `Words` is such a line too, for as long as no feature has a `Before`.
enum class Looks { Words, Before, After };
void look(uint16_t id, AnyFunction function, CallAny call, Looks when);
template <Looks when>
class Look {
 public:
  template <class P>
  explicit Look(void (*function)(const P&)) {
    look(P::protocolId, reinterpret_cast<AnyFunction>(function), callWith<P>, when);
  }
};
using Words = Look<Looks::Words>;
using Before = Look<Looks::Before>;
using After = Look<Looks::After>;

// A reply's number follows that of its request.
void noteRequest(uint16_t id);  // its reply is expected
int lastRequest();              // that went out
int answered();                 // the request whose reply may be at hand; -1: none is

// What the server may send and no feature takes yet.
std::vector<uint16_t> withoutHandler();

// Ends all waits for replies on the screen; the user interface sets it.
extern void (*releaseLocks)();
}  // namespace net

namespace NetworkMain {
// Hands a message to its handler. The whole message lies behind the header.
void on_recv(const SIOCPPacket& packet);
}  // namespace NetworkMain
