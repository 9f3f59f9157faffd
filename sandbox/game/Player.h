#pragma once
#include "sandbox/game/GameServer.h"

// Who is connected. The server's features answer his requests, one line each:
//   static const OnRequest onFortune(+[](Player& player, const CP_FORTUNE& request) { player.send(SP_FORTUNE{…}); });
class Player {
 public:
  virtual ~Player() = default;
  GameServer::World* world = nullptr;
  GameServer::Mood mood = GameServer::Mood::Open;
  Account* account = nullptr;
  int channel = 0;
  uint32_t character = 0;  // in the world, or 0
  bool onMap = false;

  Character* current();  // none while there is nobody in the world
  std::vector<Character>& characters() { return account->characters[channel]; }

  template <class P>
  void send(P packet) {
    __builtin_clear_padding(&packet);
    write(packet, sizeof packet);
  }
  virtual void write(const SIOCPPacket& packet, size_t size) = 0;
  virtual void leave() = 0;
};

class OnRequest {
 public:
  using Answer = std::function<void(Player& player, const SIOCPPacket& packet)>;
  template <class P>
  explicit OnRequest(void (*answer)(Player& player, const P& request))
      : OnRequest(P::protocolId, sizeof(P), [answer](Player& player, const SIOCPPacket& packet) {
          answer(player, static_cast<const P&>(packet));
        }) {}
  OnRequest(uint16_t id, size_t size, Answer answer);

  struct Known {
    size_t size = 0;
    Answer answer;
  };
  static const Known* find(uint16_t id);
};
