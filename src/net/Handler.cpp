#include "net/Handler.h"

#include "net/MessageTable.h"

void (*net::releaseLocks)() = [] {};

namespace {
struct Attached {
  net::AnyFunction function = nullptr, look = nullptr;
  net::CallAny call = nullptr, callLook = nullptr;
  bool releasesLocks = false;
};
constinit std::array<Attached, net::messageIds> handlers;  // ready before any other file attaches to it

[[noreturn]] void refuse(const std::string& reason) {
  fmt::print(stderr, "{}\n", reason);
  std::_Exit(1);
}

Attached& waitingFor(uint16_t id) {
  if (id >= net::messageIds || net::messages[id].kind <= net::Message::Framed)
    refuse(fmt::format("a handler waits for message {}, which the server never sends", id));
  return handlers[id];
}
}  // namespace

net::Handler::Handler(uint16_t id, AnyFunction function, CallAny call, Then then) {
  Attached& attached = waitingFor(id);
  if (attached.call) refuse(fmt::format("{} ({}) has two handlers", messages[id].name, id));
  attached.function = function;
  attached.call = call;
  attached.releasesLocks = then == ReleaseLocks;
}

net::Before::Before(uint16_t id, AnyFunction function, CallAny call) {
  Attached& attached = waitingFor(id);
  if (attached.callLook) refuse(fmt::format("two look at {} ({}) first", messages[id].name, id));
  attached.look = function;
  attached.callLook = call;
}

void net::dispatch(const SIOCPPacket& packet) {
  const uint16_t id = packet.m_Header.wID[0];
  const Message message = id < messageIds ? messages[id] : Message{};
  if (message.kind <= Message::Framed) return Log::log("Unkown MSG ERROR : {}", id);
  const Attached& attached = handlers[id];
  const bool quiet = message.kind == Message::Ignored || (message.kind == Message::Quiet && attached.call);
  if (attached.callLook)
    guarded(message.name, [&] { attached.callLook(attached.look, packet); });
  else if (!quiet)
    Log::log("{} : ", message.name);
  const bool handled = !attached.call || guarded(message.name, [&] { attached.call(attached.function, packet); });
  if (!handled || attached.releasesLocks || message.kind == Message::Answer)
    guarded("releasing the locks", releaseLocks);
}

std::vector<uint16_t> net::withoutHandler() {
  std::vector<uint16_t> ids;
  for (uint16_t id = 0; id < messageIds; ++id)
    if (messages[id].kind >= Message::Quiet && !handlers[id].call) ids.push_back(id);
  return ids;
}
