#pragma once
#include "net/DetailWords.h"
#include "net/NetworkMain.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "support/Client.h"
#include "world/objects/FieldObjectManage.h"

class NPC;
class PC;

// The player stands on a meadow of the sample world:
//   NPC& dog = monster(50, 1001, {12, 10});       // by the server's messages
//   tapOn(dog); tapOn(dog);                       EXPECT_EQ(sent<CP_Move>()._position, …);
class Field : public Client {
 public:
  static constexpr uint32_t mine = 7;
  Field();
  ~Field() override;

  PC& me() const;         // core/Player.h will do for who only asks
  void enter(Cell tile);  // the map, with nobody else on it
  NPC& monster(FieldId unique, int index, Cell tile);
  PC& player(FieldId unique, const char* name, Cell tile);
  void setLevel(int level);
  void setHp(int64_t points, int64_t shield = 0);
  void joinGuild(uint32_t unique, const char* name, int rank = 1);  // 1 leads it
  void tapOn(const Clickable& one);
  void tapOn(Cell tile);
  void serverMoves(FieldId unique, Cell tile);  // as it answers a step, or tells of somebody else's

  SP_MyCharacterInfo_New info;  // what the server sends on entry
};
