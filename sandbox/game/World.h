#pragma once
#include <any>
#include <array>
#include <cstdint>
#include <deque>
#include <functional>
#include <map>
#include <memory>
#include <random>
#include <string>
#include <vector>

#include "sandbox/game/Number.h"
#include "sandbox/game/Timetable.h"

struct Munpa_Info;

// What the game server remembers, as long as it runs.
namespace sandbox {

struct Item {  // that somebody owns
  uint64_t unique = 0;
  int index = 0, count = 1;
  bool bound = false, locked = false;
  int reinforcement = 0, forged = 0, quality = 0, sockets = 0;
  std::array<uint8_t, 3> options{};
  uint32_t gems = 0;   // as they travel
  uint32_t until = 0;  // when it expires, or 0
};

struct Skill {
  int level = 1, practice = 0;
  uint32_t exp = 0;
  double readyAt = 0;
};

struct QuickSlot {
  int kind = 0, index = 0;  // 1 an item, 2 a skill
  uint64_t item = 0;
  bool automatic = false;
};

struct Buff {
  int index = 0;  // a buff's, or the item's that gave it
  bool ofItem = false;
  double until = 0;
};

// What a feature keeps of somebody, each in a struct of its own.
class Belongings {
 public:
  template <class T>
  T& of() {  // made when it is first asked for
    std::any& kept = all_[&key<T>];
    if (!kept.has_value()) kept = T{};
    return *std::any_cast<T>(&kept);
  }

 private:
  template <class T>
  static inline char key = 0;  // typeid takes two files' structs of the same name for one, where clang uses libstdc++
  std::map<const void*, std::any> all_;
};

struct Character {
  static constexpr size_t places = 34, sets = 3, slots = 50;
  // The items' numbers by their place on the body; the last is the tool for gathering, which no list of sets names.
  using Worn = std::array<uint64_t, places + 1>;

  Number unique = 0;
  std::string name;
  int job = 1, gender = 0, model = 1;  // the model is a row of the players' table
  int level = 1;
  int map = 1001;
  int x = 64, y = 60;
  int mainQuest = 1;
  uint32_t made = 0, saved = 0, deletedAt = 0;
  int64_t money = 1000;
  int rubies = 300, silver = 50, mileage = 0;

  bool equipped = false;  // has got what a newcomer gets
  int64_t exp = 0;        // in this level
  int64_t hp = 0, mp = 0, shield = 0;
  std::array<int, 6> points{};  // placed: strength, dexterity, intellect, wisdom, constitution, charm
  int freePoints = 0, freeSkillPoints = 0, skillExp = 0;
  std::vector<Item> bag, storage;  // in their order
  std::vector<Item> lost;          // equipment that can be restored
  int bagSlots = 120, storageSlots = 50;
  std::array<Worn, sets> worn{};
  int wornSet = 0, preset = 0, openSets = 2;  // the second one: whose quick slots, stones and fates count
  std::array<std::array<QuickSlot, slots>, sets> quickSlots{};
  std::array<int, 2> potions{};  // beside the bars of health and mana
  std::map<int, Skill> skills;
  std::vector<Buff> buffs;
  std::array<uint32_t, 8> settings{};
  int tablet = 0, horseLooks = 0;  // the horse he has; another's looks, or 0
  bool mounted = false, flag = false;
  uint32_t awakened = 0;  // the looks that he has for a while, as the client reads them
  bool fightsPlayers = false;
  // That walks beside him, or whose body he has.
  struct Companion {
    int piece = 0, looks = 0, last = 0;  // looks 0: its own; the last one can be called again
  } beast, form;
  bool unhurt = false;                      // an operator's wish
  int siegeSide = 0;                        // in a castle at war: 1 attacks, 2 defends
  int camp = 0;                             // of the murim: 1 or 2; 0: neither
  std::map<int, std::map<int, int>> grown;  // what ways of growing give for good, see strengthen()
  std::shared_ptr<const Munpa_Info> guild;  // as others see it; none: in no guild
  Belongings own;
};

struct Account {
  uint32_t id = 0;
  std::map<int, std::vector<Character>> characters;  // by channel
  uint32_t inWorld = 0;                              // the character that plays, also while its line is down
  int slots = 5;                                     // for characters
  int paid = 3000;                                   // in real money: the first thanks are due to everybody
  Belongings own;
};

struct Channel {
  int number = 0;
  std::string world, name;
  int state = 0;  // as the list says it: 0 free, 1 busy, 2 full, 3 closed, and its marks from the fifth bit on
};

class Field;
class Player;
struct Companion;

// How the server receives people. What it says while it is `Late` comes when that is over.
enum class Mood { Open, Full, Closed, Silent, Late };

struct World {
  World();
  ~World();
  std::map<std::string, Account> accounts;  // by the user that the account token names
  std::vector<Channel> channels;
  Timetable time;
  std::minstd_rand chance{1};
  Belongings own;                                      // what features keep of the whole world
  std::vector<Player*> players;                        // who is connected
  std::vector<std::shared_ptr<Companion>> companions;  // whom the operator plays

  Number nextUnique() { return ++lastUnique; }  // for characters, items, monsters: nothing shares a number
  bool happens(int percent) { return int(chance() % 100) < percent; }
  int between(int first, int last) { return first + int(chance() % unsigned(last - first + 1)); }

  Character* character(Number unique);  // anywhere; none: null. It may move when somebody is made or deleted
  Character* named(const std::string& name);
  std::vector<Character*> characters();            // of all players, also those who are away
  Player* playerOf(Number character);              // none while nobody plays it
  Player* playerWith(const std::string& session);  // by the token that his client holds
  Field& field(int channel, int map);              // made when it is first entered

  uint32_t lastUnique = 1000;

 private:
  std::map<std::pair<int, int>, std::unique_ptr<Field>> fields_;
};

}  // namespace sandbox
