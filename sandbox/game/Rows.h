#pragma once
#include <vector>

#include "sandbox/content/SampleRows.h"

// The rows of the sample tables that the game server goes by, read once, by their headings.
namespace sandbox {

const std::map<int, SampleRow>& rows(const std::string& table);             // by their number
const std::vector<SampleRow>& rowsOf(const std::string& table);             // as they stand
const SampleRow* row(const std::string& table, int number);                 // none: null
std::vector<int> numbers(const SampleRow& row, const std::string& column);  // "1/2/3"
inline int oneOf(const std::vector<int>& list, int place) {  // lists end with what holds for all further places
  return list.empty() ? 0 : list[size_t(std::clamp(place, 0, int(list.size()) - 1))];
}

struct ItemKind {
  int index = 0;
  int use = 0, place = 0, detail = 0;  // equipment 0, consumable 1, other 2; where it is worn; an ItemDetailType
  int jobs = 0, level = 0, grade = 0, special = 0, set = 0;
  int stack = 1, weight = 0, price = 0, deal = 0, shop = 0, group = 0;
  double pause = 0, lasts = 0;  // seconds until the next, and of its effect
  int sharedPause = 0, expires = 0;
  struct Stat {
    int option = 0;           // an Item_Option
    std::vector<int> values;  // by reinforcement
  };
  std::vector<Stat> stats;
  int stat(int option, int reinforcement = 0) const;
};
const ItemKind* itemKind(int index);

struct BeastKind {  // people too
  int index = 0, type = 0, function = 0, level = 1;
  int hp = 1, blow = 0, guard = 0, exp = 0, money = 0, sees = 0, back = 0, size = 1;
  double pace = 1, run = 1;  // seconds a tile
  int drops = 0, gift = 0;
  bool isStill() const { return type == 3 || type == 8; }  // what is gathered, and posts to train on
  bool isBeast() const { return type != 0 && !isStill(); }
  bool isBoss() const { return type == 5 || type == 7; }
};
const BeastKind* beastKind(int index);

}  // namespace sandbox
