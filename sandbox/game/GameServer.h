#pragma once
#include <array>
#include <functional>
#include <future>
#include <memory>

#include "net/Packet.h"
#include "sandbox/game/World.h"
#include "sandbox/web/NetworkKey.h"

// The operator's game server on this machine, for one or a few players. It signs anybody in, keeps accounts and
// characters in memory, and answers what no feature answers (Player.h) with the empty message of the next number, so
// that nobody waits for ever. Tests run it beside the client:
//   GameServer server;
//   NetworkMain::network_manager().SERVER_PORT = server.port();
class GameServer {
 public:
  explicit GameServer(int port = 0, const std::array<int32_t, 3>& key = sampleNetworkKey);  // 0: the system chooses
  ~GameServer();
  GameServer(const GameServer&) = delete;
  int port() const;

  // --- bad days
  using Mood = sandbox::Mood;
  void be(Mood mood);
  // The next such request gets this reply in place of the usual one:  answer<CP_Login>(SP_Login{.byResult = 101});
  template <class Request, class Reply>
  void answer(Reply reply) {
    reply.m_Header.wID[1] = sizeof reply;
    instead(Request::protocolId, std::string(reinterpret_cast<const char*>(&reply), sizeof reply));
  }
  template <class Request>
  void cutAt() {  // the connection breaks when the next one comes
    instead(Request::protocolId, {});
  }
  void answerAsUsual();      // again: what is left of these
  void cut();                // all connections, now
  void lag(double seconds);  // so much later it is heard; for who hears it at his signs of life
  void ignore(bool all);     // requests, but for signs of life

  // --- what it knows
  using World = sandbox::World;
  template <class Use>
  auto with(Use use) {  // on the server's own thread
    std::packaged_task<decltype(use(std::declval<World&>()))()> task([&] { return use(world()); });
    auto result = task.get_future();
    run([&] { task(); });
    return result.get();
  }
  void advance(double seconds);  // from the first call on its time passes only here, as fast as the machine allows
  // The same as soon as this sign of life has come, behind all that was asked before it. From then on whoever sent it
  // hears the server's words only with its answers, so that they are never a moment early or late.
  void advanceAt(uint32_t ping, double seconds);
  void hearUpTo(uint32_t ping);      // no time passes then, and nobody is answered
  bool hasAdvanced();                // it has come
  bool isHeardAtPings();             // by anybody
  std::vector<uint16_t> requests();  // the numbers of all that came, but for signs of life
  // Called before each request is dealt with and after it, on the server's own thread.
  using Watcher = std::function<void(sandbox::Player& player, const SIOCPPacket& request, size_t size, bool after)>;
  void watch(Watcher watcher);

  template <class P>
  void send(const P& packet) {  // to everybody
    broadcast(packet, sizeof packet);
  }

  struct Impl;

 private:
  World& world();
  void run(const std::function<void()>& call);  // and waits for its end
  void instead(uint16_t request, std::string reply);
  void broadcast(const SIOCPPacket& packet, size_t size);
  std::unique_ptr<Impl> impl_;
};
