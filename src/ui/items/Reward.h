#pragma once
#include "data/CostType.h"
#include "ui/dialogs/Answers.h"

class ItemIcon_New;

// What books, events, passes, missions and dungeons give. Each source numbers its kinds in its own way: it makes one of
// these as it is read, and everybody draws and announces it alike.
struct Reward {
  enum Kind { Nothing, Money, Item, Stat } kind = Nothing;
  int index = 0;  // of a currency (enum_CostType), an item or a stat
  int64_t count = 0;
  bool bound = false;

  static Reward money(enum_CostType currency, int64_t count) { return {Money, int(currency), count}; }
  static Reward item(int index, int64_t count, bool bound = false) { return {Item, index, count, bound}; }
  static Reward stat(int index, int64_t value) { return {Stat, index, value}; }
};

namespace ui {
std::string rewardText(const Reward& reward);  // "은화 300", "회복약 5개", "공격력 + 3"
int numberOn(const Reward& item);              // on its icon: of equipment it would read as its level
std::vector<int> numbersOn(const std::vector<int>& items, std::vector<int> counts);
void showReward(ItemIcon_New& icon, const Reward& reward);  // hidden where there is no picture of it
// The reward window. Without money or items none opens, and `seen` is called at once.
void announceRewards(const std::string& title, const std::string& subTitle, const std::vector<Reward>& rewards,
                     Delegate_ConfirmReceive_Reward seen = {});
}  // namespace ui
