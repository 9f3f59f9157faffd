#pragma once
#include <gtest/gtest.h>

#include <asio.hpp>

#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "net/packets/Session.h"
#include "net/socket/Crypt.h"
#include "sandbox/game/Field.h"
#include "sandbox/game/GameServer.h"

// Somebody who plays without a client: he sends its real messages and hears what the server says.
//   Visitor me(server, "갑돌이");
//   me.ask(CP_Attack{.dwFieldUnique = dog});   EXPECT_EQ(me.heard<SP_Attack>()._ui32Damage[0], 12u);
class Visitor {
 public:
  Visitor(GameServer& server, const std::string& name, int job = 1) : server_(server) {
    server.advance(0);  // time stands still but for pass()
    beginInTheMorning();
    crypt_.setCryptKey(true, sampleNetworkKey);
    socket_.connect({asio::ip::address_v4::loopback(), uint16_t(server.port())});
    ask(CP_Login{.token = name});
    ask(CP_ChannelSelect{.channelSelect = 11});
    ask(CP_CharToken{.token = heard<SP_JWT>().szJWT.str()});
    if (heard<SP_CharINFO>().CharCnt == 0) {
      ask(CP_CharCreate{.Job = job, .Name = name});
      ask(CP_CharSelect{.dwSelectUnique = heard<SP_CharCreate>().iCharUnique});
    } else {
      ask(CP_CharSelect{.dwSelectUnique = heard<SP_CharINFO>().charInfo.charunique});
    }
    arrive();
  }
  void arrive() {  // the map stands
    places.clear();
    kinds.clear();
    ask(CP_MapLoad_End{});
    map = heard<SP_MyAppear>()._mapIndex;
    at = sandbox::unpacked(heard<SP_MyAppear>()._position);
  }

  // --- what he sees and where he is
  sandbox::Number unique = 0;
  int map = 0;
  Cell at;
  std::map<sandbox::Number, Cell> places;
  std::map<sandbox::Number, int> kinds;  // people and monsters, by their rows
  sandbox::Number nearest(int kind) const {
    uint32_t best = 0;
    for (const auto& [unique, its] : kinds)
      if (its == kind && (!best || distance(at, places.at(unique)) < distance(at, places.at(best)))) best = unique;
    return best;
  }
  void walkTo(Cell goal, int near = 0) {
    for (int step = 0; step < 100 && distance(at, goal) > near; ++step) {
      const Cell next = sandbox::Ground::of(map).step(at, goal);
      if (next == at) break;
      ask(CP_Move{._position = sandbox::packed(next), ._TargetPoition = sandbox::packed(goal)});
      pass(0.3);
    }
  }

  template <class P>
  void ask(P request) {  // and hears all that comes of it
    send(request);
    listen();
  }
  void pass(double seconds) {
    server_.advance(seconds);
    listen();
  }

  template <class P>
  std::vector<P> all() const {
    std::vector<P> found;
    P packet;
    for (const std::string& bytes : heard_)
      if (as(bytes, packet)) found.push_back(packet);
    return found;
  }
  template <class P>
  P heard() const {  // the last one of its kind
    const std::vector<P> found = all<P>();
    if (!found.empty()) return found.back();
    ADD_FAILURE() << "didn't hear message " << P::protocolId;
    return P();
  }
  void forget() { heard_.clear(); }

 private:
  void beginInTheMorning() {  // on a new server
    server_.with([](sandbox::World& world) {
      if (world.accounts.empty() && world.time.now() < 5) world.time.beginInTheMorning();  // else it has been moved
    });
  }
  template <class P>
  void send(P packet) {
    packet.m_Header.wID[1] = sizeof packet;
    std::string bytes(reinterpret_cast<const char*>(&packet), sizeof packet);
    crypt_.encrypt(reinterpret_cast<uint8_t*>(bytes.data()), bytes.size());
    asio::write(socket_, asio::buffer(bytes));
  }
  // A sign of life comes back behind everything that was said before.
  void listen() {
    send(CP_Ping{._Tick = ++tick_});
    for (;;) {
      std::string bytes = next();
      SP_Ping ping;
      if (bytes.size() == sizeof ping) std::memcpy(static_cast<void*>(&ping), bytes.data(), sizeof ping);
      if (ping.m_Header.wID[0] == SP_Ping::protocolId && ping._Tick == tick_) return;
      watch(bytes);
      heard_.push_back(std::move(bytes));
    }
  }
  template <class P>
  static const P* as(const std::string& bytes, P& packet) {
    uint16_t id;
    std::memcpy(&id, bytes.data(), sizeof id);
    if (id != P::protocolId || bytes.size() != sizeof(P)) return nullptr;
    std::memcpy(static_cast<void*>(&packet), bytes.data(), sizeof(P));
    return &packet;
  }
  void watch(const std::string& bytes) {
    SP_NPCAppear came;
    SP_NPCMove went;
    SP_Die died;
    SP_DisAppear left;
    SP_Move step;
    SP_MyCharacterInfo_New mine;
    if (as(bytes, mine)) unique = mine.dwFieldUnique;
    if (as(bytes, step))
      (step.dwFieldUnique == unique ? at : places[step.dwFieldUnique]) = sandbox::unpacked(step._poition);
    if (as(bytes, came)) {
      kinds[came.dwFieldUnique] = came._NpcIndex;
      places[came.dwFieldUnique] = sandbox::unpacked(came._position);
    }
    if (as(bytes, went)) places[went.dwFieldUnique] = sandbox::unpacked(went._position);
    if (as(bytes, died)) kinds.erase(died.dwFieldUnique_die);
    if (as(bytes, left)) kinds.erase(left.dwFieldUnique);
  }
  std::string next() {
    std::string bytes(sizeof(SIOCPPacket), 0);
    asio::read(socket_, asio::buffer(bytes));
    uint16_t head[2];
    std::memcpy(head, bytes.data(), sizeof head);
    crypt_.decrypt(reinterpret_cast<uint8_t*>(head), sizeof head);
    bytes.resize(head[1]);
    asio::read(socket_, asio::buffer(bytes.data() + sizeof(SIOCPPacket), bytes.size() - sizeof(SIOCPPacket)));
    crypt_.decrypt(reinterpret_cast<uint8_t*>(bytes.data()), bytes.size());
    return bytes;
  }

  GameServer& server_;
  asio::io_context context_;
  asio::ip::tcp::socket socket_{context_};
  SocketLib::Crypt crypt_;
  std::vector<std::string> heard_;
  uint32_t tick_ = 0;
};
