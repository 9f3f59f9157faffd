#include "net/Handler.h"

#include "net/MessageTable.h"

void (*net::releaseLocks)() = [] {};

namespace {
struct Attached {
  void (*function)() = nullptr;
  void (*call)(void (*function)(), const SIOCPPacket& packet) = nullptr;
  bool releasesLocks = false;
};
constinit std::array<Attached, net::messageIds> handlers;  // ready before any other file attaches to it

[[noreturn]] void refuse(const std::string& reason) {
  fmt::print(stderr, "{}\n", reason);
  std::_Exit(1);
}
}  // namespace

net::Handler::Handler(uint16_t id, Any function, Call call, Then then) {
  if (id >= messageIds || messages[id].kind < Message::Dispatched)
    refuse(fmt::format("a handler waits for message {}, which the server never sends", id));
  if (handlers[id].call) refuse(fmt::format("{} ({}) has two handlers", messages[id].name, id));
  handlers[id] = {function, call, then == ReleaseLocks};
}

void net::dispatch(const SIOCPPacket& packet) {
  const uint16_t id = packet.m_Header.wID[0];
  const Message message = id < messageIds ? messages[id] : Message{};
  if (message.kind < Message::Dispatched) return Log::log("Unkown MSG ERROR : {}", id);
  if (message.kind == Message::Dispatched) Log::log("{} : ", message.name);
  const Attached& handler = handlers[id];
  if (!handler.call) return;
  const bool handled = guarded(message.name, [&] { handler.call(handler.function, packet); });
  if (!handled || handler.releasesLocks) guarded("releasing the locks", releaseLocks);
}
