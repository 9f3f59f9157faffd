#pragma once
#include "net/packets/Shared.h"
#include "sandbox/game/Field.h"
#include "sandbox/game/World.h"

struct SP_Tendency;

enum class GoalType;  // data/quests/TextData_QuestInfo.h

// How a feature adds its answers, in the room here that bears its name below src/features, inside
// `namespace sandbox { namespace {`:
//  1. const OnRequest onFortune(+[](Player& player, const CP_FORTUNE& asked) { player.send(SP_FORTUNE{…}); });
//     Clients take over what comes: fill every field, also when you refuse (with a code of Vovadu_ErrorMsg).
//  2. Who plays is player.me(); what the feature keeps of him is player.me().own.of<Fortune>(), a struct of its own.
//  3. Unasked, when he enters: const OnEntry fortune(+[](Player& player) { … });  later: player.after(2, …)
//  4. Who sees him: player.tellOthers(packet). Items and money: Goods.h, life and levels: Growth.h, fights: Beasts.h.
//  5. did(player, GoalType::Buy, item, count) counts for quests, requests and missions; OnDeed hears of it.
namespace sandbox {

class Player {
 public:
  virtual ~Player() = default;
  World* world = nullptr;
  Mood mood = Mood::Open;
  Account* account = nullptr;
  int channel = 0;
  Number character = 0;  // whom he plays, or 0
  bool inWorld = false;  // has been sent his character

  Character* current();  // none while there is nobody in the world
  Character& me();       // fails then: the request costs nothing else
  std::vector<Character>& characters() { return account->characters[channel]; }

  // --- on the map; none while one loads
  Field* field = nullptr;
  std::set<Number> sees;  // what the client has been shown
  Person* body();
  void enterMap(int map, Cell at);  // lets the client load it
  void leaveMap();
  void leaveWorld();

  template <class P>
  void send(const P& packet) {  // as it lies in memory: clearing its padding, g++ 12 clears data of large ones too
    write(packet, sizeof packet);
  }
  template <class P>
  void tellOthers(const P& packet) {
    if (Person* self = body()) field->tell(*self, packet, this);
  }
  template <class P>
  void tellAll(const P& packet) {  // himself too
    send(packet);
    tellOthers(packet);
  }
  void after(double seconds, std::function<void(Player& player)> call);  // not if he has left by then

  virtual void write(const SIOCPPacket& packet, size_t size) = 0;
  virtual void leave() = 0;
};

PC_Info_New looksOf(const Character& who);
SP_Tendency tendencyOf(const Character& who);

class OnRequest {
 public:
  using Answer = std::function<void(Player& player, const SIOCPPacket& packet)>;
  template <class P>
  explicit OnRequest(void (*answer)(Player& player, const P& asked))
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

// When somebody enters the world (the first time in his life, chosen, before his character is sent, or once he stands
// on his first map) or leaves.
class OnEntry {
 public:
  enum When { Newcomer, Chosen, First, OnMap, Leaves };
  explicit OnEntry(void (*call)(Player& player), When when = OnMap);
  static void tell(When when, Player& player);
};

// What players do, as the goals of quests name it (GoalType of the quests' table).
class OnDeed {
 public:
  explicit OnDeed(void (*call)(Player& player, GoalType deed, int what, int count));
};
void did(Player& player, GoalType deed, int what, int count = 1);

template <class P>
void Field::tell(const Thing& about, const P& packet, const Player* but) const {
  for (Player* player : watching(about))
    if (player != but) player->send(packet);
}

}  // namespace sandbox
