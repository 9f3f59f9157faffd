// The eight stones that somebody wears, and what they give him.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Fortune.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/draws/Cards.h"
#include "sandbox/game/upgrade/Upgrades.h"

namespace sandbox {
namespace {
constexpr int ofAPage = 8, rarest = 5;
constexpr int NoSuchStone = 124, TooFewStones = 125, NotInFours = 126, OtherGrades = 127, NotCombined = 128,
              OtherColours = 129, TooPoor = 130, NotHeld = 131, WrongPlace = 132;

struct Worn {
  std::array<int, 2 * ofAPage> stones{};
  int page = 0;
};
int held(Player& player, int stone) {
  const auto& all = cardsOf(player).held[Card::EightStone];
  const auto its = all.find(stone);
  return its == all.end() ? 0 : its->second;
}

// The stones of the page in use, and what their sets add from three, five and eight on.
void countEightStones(Player& player) {
  const Worn& worn = player.me().own.of<Worn>();
  std::map<int, int> options, sets;
  for (int i = 0; i < ofAPage; ++i) {
    const SampleRow* const its = row("EightStoneInfo", worn.stones[size_t(worn.page * ofAPage + i)]);
    if (!its) continue;
    for (int stat = 1; stat <= 8; ++stat)
      if (const int option = its->number(fmt::format("stat{}", stat)))
        options[option] += its->number(fmt::format("value{}", stat));
    ++sets[its->number("set")];
  }
  for (const auto& [set, members] : sets)
    for (const auto& [option, value] : ofSet(set, members)) options[option] += value;
  strengthen(player, EightStonesWay, options);
}

const OnEntry held_(
    +[](Player& player) {
      for (const auto& [stone, count] : cardsOf(player).held[Card::EightStone])
        tellCopies(player, Card::EightStone, stone);
    },
    OnEntry::First);
const OnEntry inUse(+[](Player& player) {
  const Worn& worn = player.me().own.of<Worn>();
  CP_EightStone_Regist all;  // as he has asked for them
  std::ranges::copy(worn.stones, all.id.begin());
  player.send(all);
  player.send(SP_EightStone_Set{.iEightStoneSet = worn.page, .m_Balance = balanceOf(player.me())});
});

int refusal(Player& player, const CP_EightStone_Regist& asked) {
  const Worn& worn = player.me().own.of<Worn>();
  for (size_t place = 0; place < asked.id.size(); ++place) {
    const int stone = asked.id[place];
    if (stone == 0) continue;
    const SampleRow* const its = row("EightStoneInfo", stone);
    if (!its) return NoSuchStone;
    if (size_t(its->number("slot")) != place) return WrongPlace;
    if (asked.type == 1 ? held(player, stone) < 1 : worn.stones[place] != stone) return NotHeld;
  }
  return asked.type == 1 || asked.type == 2 ? Fine : NotNow;
}
const OnRequest wear(+[](Player& player, const CP_EightStone_Regist& asked) {
  const int result = refusal(player, asked);
  if (!result) {
    for (size_t place = 0; place < asked.id.size(); ++place)
      if (asked.id[place] != 0) player.me().own.of<Worn>().stones[place] = asked.type == 1 ? asked.id[place] : 0;
    countEightStones(player);
    for (const int stone : asked.id)
      if (stone != 0 && asked.type == 1) did(player, GoalType::EightStoneEquip, stone);
  }
  player.send(SP_EightStone_Regist{.result = result, .balanceInfo_New = balanceOf(player.me())});
});
const OnRequest turn(+[](Player& player, const CP_EightStone_Set& asked) {
  Worn& worn = player.me().own.of<Worn>();
  if (asked.iEightStoneSet == 0 || asked.iEightStoneSet == 1) worn.page = asked.iEightStoneSet;
  countEightStones(player);
  player.send(SP_EightStone_Set{.iEightStoneSet = worn.page, .m_Balance = balanceOf(player.me())});
});

int refusal(Player& player, const Array<int32_t, 40>& copies) {
  std::map<int, int> used;
  size_t count = 0;
  for (; count < copies.size() && copies[count] != 0; ++count) {
    const SampleRow* const its = row("EightStoneInfo", copies[count]);
    const SampleRow* const first = row("EightStoneInfo", copies[count - count % 4]);
    if (!its) return NoSuchStone;
    if (its->number("grade") >= rarest) return NotCombined;
    if (its->number("color") != first->number("color")) return OtherColours;
    if (its->number("grade") != first->number("grade")) return OtherGrades;
    const int worn = int(std::ranges::count(player.me().own.of<Worn>().stones, copies[count]));
    if (held(player, copies[count]) - worn < ++used[copies[count]]) return TooFewStones;
  }
  return count == 0 || count % 4 != 0 ? NotInFours : Fine;
}
const OnRequest synthesis(+[](Player& player, const CP_EightStone_Combine& asked) {
  SP_EightStone_Combine answer;
  const auto& copies = asked.EightStone_Info;
  answer.iResult = refusal(player, copies);
  if (!answer.iResult && !combine(player, Card::EightStone, copies, answer.iResultStone)) answer.iResult = TooPoor;
  player.send(answer);
  if (!answer.iResult) tellCombined(player, Card::EightStone, copies, answer.iResultStone);
});
}  // namespace
}  // namespace sandbox
