#pragma once
#include "sandbox/game/Player.h"
#include "sandbox/game/Rows.h"

struct SP_Skill;

// People and monsters of the tables, what they leave behind, and what blows do.
namespace sandbox {

class Beast : public Thing {
 public:
  Beast(const BeastKind& itsKind, Cell itsHome) : kind(itsKind), home(itsHome), hp(itsKind.hp), back(itsKind.back) {
    at = itsHome;
  }
  void showTo(Player& player, bool anew) override;
  void takeFrom(Player& player) override;
  void live() override;
  int percent() const { return hp <= 0 ? 0 : int(std::max<int64_t>(1, int64_t(hp) * 100 / kind.hp)); }
  virtual bool friendOf(const Character&) const { return false; }  // whom he doesn't strike
  virtual void died(Person&) {}

  const BeastKind& kind;
  const Cell home;
  int hp = 0;
  double frail = 1;  // how much deeper each blow goes
  int back = 0;      // so many seconds after its death another one comes; 0: none
  double slowUntil = 0, heldUntil = 0, struckAt = 0;
  Number enemy = 0;  // whom it fights
  Number owner = 0;  // who struck first and still stands: what it leaves is his
  std::map<Number, int> wounds;  // by whom

 protected:
  void fight(Person& foe);
  void walk(Cell to, bool fast);
  double stepsAt_ = 0, strikesAt_ = 0;
};

class Drop : public Thing {
 public:
  Drop(int itsItem, int itsCount, Number itsOwner) : item(itsItem), count(itsCount), owner(itsOwner) {}
  void showTo(Player& player, bool anew) override;
  void takeFrom(Player& player) override;
  void live() override;
  bool inTheWay() const override { return false; }
  const int item, count;
  Number owner;  // 0: anybody may take it
  Cell from;  // who let it fall
  double until = 0;
};

void populate(Field& field);  // as the tables place them

// A hit that lands: the monster turns on who struck it and dies at 0. What the clients see of it is the caller's.
void wound(Beast& beast, Person& by, int damage);
void afflict(Thing& sick, Person& by, int buff);  // a harmful one of the buffs' table
void hold(Thing& who, int milliseconds);          // who neither strikes nor walks
void die(Beast& beast, Person& killer, uint32_t skill);
void hurt(Person& victim, Thing& by, int damage, const SP_Skill* skill = nullptr, int buff = 0);  // by one or a blow
uint32_t looksOfBlow(int job, int damage);                                          // one of two motions

}  // namespace sandbox
