#pragma once
#include <algorithm>
#include <cstdlib>
#include <functional>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/world/CellDistance.h"
#include "net/Packet.h"
#include "sandbox/game/Number.h"

// What happens on a map: who stands where, and who sees whom.
namespace sandbox {

class Field;
class Player;
struct Character;
struct World;

// Clients show what lies in this diamond around them and drop the rest by themselves.
inline bool inSight(Cell a, Cell b, int far = 16) { return std::abs(a.x - b.x) + std::abs(a.y - b.y) <= far; }
uint32_t packed(Cell at);
Cell unpacked(uint32_t position);
constexpr int towardsViewer = 4;
int directionTo(Cell from, Cell to);  // 0 to 7, as appearing messages tell it

// The tiles of a map, read from what clients draw.
class Ground {
 public:
  static const Ground& of(int map);
  int size() const { return size_; }
  bool blocked(Cell at) const;
  std::string area(Cell at) const;  // its name, or none
  Cell gate(int map) const;         // where somebody arrives who comes from there
  // The next step on the way; the place itself where there is none.
  Cell step(Cell from, Cell to) const;
  Cell free(Cell near, const std::function<bool(Cell)>& taken = {}) const;  // the nearest place to stand on

 private:
  explicit Ground(int map);
  struct Area {
    std::string name;
    int x, y, width, height;
  };
  int size_ = 0;
  std::vector<bool> blocked_;
  std::vector<Area> areas_;
};

// Somebody or something that others see.
class Thing {
 public:
  virtual ~Thing() = default;
  virtual void showTo(Player& player, bool anew) = 0;  // anew: it comes before his eyes
  virtual void takeFrom(Player& player) = 0;
  virtual void live() {}  // five times a second, while a player is on the map
  virtual bool inTheWay() const { return true; }
  virtual bool bars(Cell) const { return false; }  // it is wider than its place

  Number unique = 0;
  Cell at;
  int facing = towardsViewer;
  Field* field = nullptr;
};

// A player's character, or one that the operator plays.
class Person : public Thing {
 public:
  explicit Person(Number character) { unique = character; }
  Character& who() const;
  bool alive() const;
  void showTo(Player& player, bool anew) override;
  void takeFrom(Player& player) override;
  void live() override;
  double restsAt = 0, strikesAt = 0, risesAt = 0;
  double steadyUntil = 0;   // nothing stuns him
  double listensUntil = 0;  // to a talk: monsters leave him alone
};

class Field {
 public:
  static constexpr double pulse = 0.2;
  Field(World& world, int channel, int map);
  World& world;
  const int channel, map, sight;  // the last in tiles
  const Ground& ground;

  Thing& add(std::unique_ptr<Thing> thing, bool anew = true);
  void remove(Number unique);
  void forget(Number unique);  // the clients take it away by themselves, as they do with the dead
  void move(Thing& thing, Cell to, const std::function<void(Player& player)>& tell);
  void look(Player& player);  // shows him what has come into his sight

  template <class T = Thing>
  T* find(Number unique) const {
    const auto found = things_.find(unique);
    return found == things_.end() ? nullptr : dynamic_cast<T*>(found->second.get());
  }
  template <class T>
  std::vector<T*> all() const {
    std::vector<T*> some;
    for (const auto& [unique, thing] : things_)
      if (T* one = dynamic_cast<T*>(thing.get())) some.push_back(one);
    return some;
  }
  const std::vector<Person*>& people() const { return people_; }  // characters, not those of the tables
  std::vector<Player*> players() const;
  std::vector<Player*> watching(const Thing& thing) const;
  template <class P>
  void tell(const Thing& about, const P& packet, const Player* but = nullptr) const;  // those who see it
  bool occupied(Cell at) const;
  bool barred(Cell at) const;
  Cell stepPast(Cell at, Cell to) const;  // the next one there, or one past whoever stands in the way
  // The nearest one where nobody stands.
  Cell free(Cell near) const {
    return ground.free(near, [this](Cell at) { return occupied(at); });
  }

 private:
  void pulseOnce();
  std::map<Number, std::shared_ptr<Thing>> things_;
  std::vector<Person*> people_;
  bool awake_ = false;
};

}  // namespace sandbox
