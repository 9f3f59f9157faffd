#include "net/Handler.h"

#include <bitset>

#include "net/MessageTable.h"
#include "net/Once.h"

void (*net::releaseLocks)() = [] {};

namespace {
struct Call {
  net::AnyFunction function = nullptr;
  net::CallAny call = nullptr;

  explicit operator bool() const { return call; }
  void operator()(const SIOCPPacket& packet) const { call(function, packet); }
};
struct Attached {
  Call words, before, handler, after;
  bool releasesLocks = false;
};
constinit std::array<Attached, net::messageIds> handlers;  // ready before any other file attaches to it
std::bitset<net::messageIds> requested;
int last = 0, atHand = -1;

[[noreturn]] void refuse(const std::string& reason) {
  fmt::print(stderr, "{}\n", reason);
  std::_Exit(1);
}

Attached& waitingFor(uint16_t id) {
  if (id >= net::messageIds || net::messages[id].kind <= net::Message::Framed)
    refuse(fmt::format("message {} has a handler, but no row in net/MessageTable.cpp that lets it come in", id));
  return handlers[id];
}

void attach(Call& place, const Call& call, uint16_t id, const char* mistake) {
  if (place) refuse(fmt::format("{} ({}) has two {}", net::messages[id].name, id, mistake));
  place = call;
}
}  // namespace

net::Handler::Handler(uint16_t id, AnyFunction function, CallAny call, bool releasesLocks) {
  Attached& attached = waitingFor(id);
  attach(attached.handler, {function, call}, id, "handlers");
  attached.releasesLocks = releasesLocks;
}

void net::look(uint16_t id, AnyFunction function, CallAny call, Looks when) {
  Attached& attached = waitingFor(id);
  switch (when) {
    case Looks::Words: return attach(attached.words, {function, call}, id, "lines for the log");
    case Looks::Before: return attach(attached.before, {function, call}, id, "looks before");
    case Looks::After: return attach(attached.after, {function, call}, id, "looks after");
  }
}

void net::noteRequest(uint16_t id) {
  last = id;
  if (id < messageIds) requested.set(id);
}
int net::lastRequest() { return last; }
int net::answered() { return atHand; }

void NetworkMain::on_recv(const SIOCPPacket& packet) {
  using net::Message;
  const uint16_t id = packet.m_Header.wID[0];
  const Message message = id < net::messageIds ? net::messages[id] : Message{};
  if (message.kind <= Message::Framed) return Log::log("Unkown MSG ERROR : {}", id);
  const Attached& attached = handlers[id];
  const auto run = [&](const Call& call) { return !call || guarded(message.name, [&] { call(packet); }); };

  const bool quiet = message.kind == Message::Ignored || (message.kind == Message::Quiet && attached.handler);
  const Call& before = attached.before ? attached.before : attached.words;
  if (!before && !quiet) Log::log("{} : ", message.name);
  atHand = id - 1;
  net::heard(id);
  run(before);
  const bool handled = run(attached.handler);
  run(attached.after);
  const bool wanted = requested[id - 1];
  requested.reset(id - 1);
  if (!handled || attached.releasesLocks || message.kind == Message::Answer || (wanted && !attached.handler))
    guarded("releasing the locks", net::releaseLocks);
  atHand = -1;
}

std::vector<uint16_t> net::withoutHandler() {
  std::vector<uint16_t> ids;
  for (uint16_t id = 0; id < messageIds; ++id)
    if (messages[id].kind >= Message::Quiet && !handlers[id].handler) ids.push_back(id);
  return ids;
}
