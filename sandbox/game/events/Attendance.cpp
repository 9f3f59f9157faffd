// What a player gets for being here: the card, three rows of days, minutes and levels. And the boons of the day.
#include "net/packets/Session.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/events/Events.h"
#include "sandbox/game/mail/Mail.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
enum Number : uint32_t { Card = 1, NewMember, Days, SevenDays, Minutes, Levels, Boons };
constexpr int coins = 0, diamonds = 1, item = 5;
constexpr int potion = 301, scroll = 401;

struct Gift {
  int type, index, count, from = 0;  // from: minutes or a level
};
EventInfo_2 row(uint32_t number, const Gift& gift, int threshold, bool taken) {
  return {.uEUnique = number,
          .m_byType = gift.type,
          .iVar1 = gift.index,
          .iVar2 = gift.count,
          .iVar3 = threshold,
          .bReward = taken};
}
bool take(Player& player, const Gift& gift) { return reward(player, gift.type, gift.index, gift.count); }

constexpr size_t giftsOnEnd = 4;  // for so many days on end
struct Taken {
  std::map<uint32_t, uint32_t> days;  // of each row of days, as bits
  std::set<int> minutes, levels;
  double cameAt = 0, before = 0;                    // when he came last; how long he had played today until then
  uint32_t firstDay = 0, counted = 0, fetched = 0;  // days
  int daysHere = 0;                                 // on which he came
  struct {
    uint32_t began = 0, last = 0, shown = 0;  // days
    int stamps = 0, onEnd = 0;
    std::array<bool, giftsOnEnd> gifts{};
  } card;
};
Taken& of(Player& player) { return player.me().own.of<Taken>(); }

uint32_t dayOf(const Player& player) { return player.world->time.stamp() / aDay; }

void beginCard(Player& player);
void stampCard(Player& player);

// Minutes are counted for each day anew; who plays over midnight hears of it.
void countMinutes(Player& player) {
  constexpr int newDay = 7;
  Taken& taken = of(player);
  taken.cameAt = player.world->time.now();
  if (std::exchange(taken.counted, dayOf(player)) != dayOf(player)) {
    taken.before = 0;
    taken.minutes.clear();
  }
  player.after(aDay - player.world->time.stamp() % aDay, [](Player& player) {
    if (of(player).counted == dayOf(player)) return;  // he had come more than once
    stampCard(player);
    player.send(SP_New_Sync{.iType = newDay});
    countMinutes(player);
  });
}
const OnEntry came(
    +[](Player& player) {
      if (of(player).firstDay == 0) beginCard(player);
      stampCard(player);
      countMinutes(player);
    },
    OnEntry::First);
const OnEntry leaves(
    +[](Player& player) { of(player).before += player.world->time.now() - of(player).cameAt; }, OnEntry::Leaves);

// --- the card: his first day here is its fifth, and behind its last day a new one begins
constexpr int cardDays = 31, singleDays = 28;
constexpr Gift cardGifts[] = {{coins, 0, 500}, {item, potion, 5}, {diamonds, 0, 10}}, laterGift{coins, 0, 3000};
constexpr int neededOnEnd(size_t place) { return int(place + 1) * 5; }
constexpr Gift giftOnEnd(size_t place) { return {diamonds, 0, 20 * neededOnEnd(place)}; }

void beginCard(Player& player) {
  constexpr int before = 4;
  Taken& taken = of(player);
  const uint32_t today = taken.firstDay = dayOf(player);
  taken.daysHere = 2;
  taken.card = {.began = today - before, .last = today, .stamps = 1 + before, .onEnd = 1 + before, .gifts = {true}};
}
// It gives by itself, once a day.
void stampCard(Player& player) {
  Taken& taken = of(player);
  auto& card = taken.card;
  const uint32_t today = dayOf(player), last = std::exchange(card.last, today);
  if (last == today) return;
  ++taken.daysHere;
  if (const uint32_t over = (today - card.began) / cardDays)
    card = {.began = card.began + over * cardDays, .last = today};
  ++card.stamps;
  card.onEnd = last + 1 == today ? card.onEnd + 1 : 1;
  const auto grant = [&](const Gift& gift) {
    if (!take(player, gift)) sendGift(*player.world, player.me(), "출석", "오늘도 반갑습니다.", gift.index, gift.count);
  };
  grant(card.stamps > singleDays ? laterGift : cardGifts[size_t(card.stamps - 1) % std::size(cardGifts)]);
  for (size_t place = 0; place < giftsOnEnd; ++place)
    if (neededOnEnd(place) == card.onEnd && !std::exchange(card.gifts[place], true)) grant(giftOnEnd(place));
}
const RunningEvent card{
    Card,
    +[](Player& player, SP_EventList& list) {
      const auto& card = of(player).card;
      list.m_AttendInfo = {
          .uEUnique = Card, .uStartTime = card.began * aDay, .uEndTime = (card.began + cardDays) * aDay - 1};
      list.m_AttendInfo.dwProgressInfo = uint32_t(card.onEnd);
      list.m_AttendInfo.iVar1 = card.stamps;
      for (int i = 0; i < singleDays; ++i)
        list.m_AttendRewardInfo[size_t(i)] = row(Card, cardGifts[size_t(i) % std::size(cardGifts)], 0, i < card.stamps);
      for (size_t i = 0; i < giftsOnEnd; ++i)
        list.m_AttendRewardInfo[singleDays + i] = row(Card, giftOnEnd(i), neededOnEnd(i), card.gifts[i]);
      list.m_AttendRewardInfo[singleDays + giftsOnEnd] = row(Card, laterGift, 0, false);
    },
    nullptr};

// On the older card the day's stamp falls once.
const OnRequest olderCard(+[](Player& player, const CP_Attend&) {
  auto& card = of(player).card;
  const bool seen = std::exchange(card.shown, card.last) == card.last;
  player.send(SP_Attend{.m_iResult = seen,
                        .m_iAttend = card.stamps,
                        .m_iAttend_Continuous = card.onEnd,
                        .m_iAttend_Continuous_Reward = card.onEnd});
});

// --- rows of days: on his first one he has two already
uint32_t daysHere(Player& player) { return (1u << std::min(of(player).daysHere, 14)) - 1; }
constexpr Gift dayGifts[] = {{coins, 0, 1000}, {item, potion, 10}, {diamonds, 0, 30}, {item, scroll, 2}};
const Gift& dayGift(int day) { return dayGifts[size_t(day) % std::size(dayGifts)]; }

template <Number number>
void listDays(Player& player, EventInfo_1& header, Array<EventInfo_2, 14>& rows, size_t days) {
  header = eventHeader(player, number);
  header.dwProgressInfo = daysHere(player);
  header.dwRewardInfo = of(player).days[number];
  for (size_t i = 0; i < days; ++i) rows[i] = row(number, dayGift(int(i)), 0, header.dwRewardInfo >> i & 1);
}
template <Number number, int replyType>
void claimDay(Player& player, const CP_Event& asked) {
  uint32_t& taken = of(player).days[number];
  const int day = asked.iRewardOrder - 1;
  const bool due = day >= 0 && day < 14 && (daysHere(player) & ~taken) >> day & 1;
  if (!due) return answer(player, asked, TooEarly, replyType);
  if (!take(player, dayGift(day))) return answer(player, asked, NoRoom, replyType);
  taken |= 1u << day;
  answer(player, asked, Fine, replyType);
}
const RunningEvent newMember{NewMember,
                             +[](Player& player, SP_EventList& list) {
                               listDays<NewMember>(player, list.m_NewUser7, list.m_NewUser7_Reward, 7);
                             },
                             claimDay<NewMember, 201>};
const RunningEvent attendance{Days,
                              +[](Player& player, SP_EventList& list) {
                                listDays<Days>(player, list.m_AttendanceEvent, list.m_AttendanceEvent_Reward, 14);
                              },
                              claimDay<Days, 211>};
const RunningEvent sevenDays{SevenDays,
                             +[](Player& player, SP_EventList& list) {
                               listDays<SevenDays>(player, list._SpecialAtt7DaysUserInfo,
                                                   list._SpecialAtt7DaysUserRewardItemList, 7);
                             },
                             claimDay<SevenDays, 218>};

// --- minutes and levels
constexpr Gift minuteGifts[] = {
    {coins, 0, 300, 1}, {item, potion, 5, 5}, {diamonds, 0, 10, 10}, {item, scroll, 1, 30}, {diamonds, 0, 30, 60}};
constexpr Gift levelGifts[] = {{item, potion, 5, 2},  {coins, 0, 1000, 3},    {item, scroll, 1, 5},
                               {diamonds, 0, 20, 10}, {item, potion, 30, 20}, {diamonds, 0, 100, 30}};
int secondsHere(Player& player) { return int(of(player).before + player.world->time.now() - of(player).cameAt); }
// One character of the account alone takes what levels give.
enum Holder { Nobody, HeHimself, Another };
Holder levelsHolder(Player& player) {
  for (Character& one : player.characters())
    if (!one.own.of<Taken>().levels.empty()) return one.unique == player.character ? HeHimself : Another;
  return Nobody;
}

// The step that he asks for, when it is due and he hasn't had it.
template <size_t count>
void claimStep(Player& player, const CP_Event& asked, const Gift (&gifts)[count], int step, int reached,
               std::set<int>& taken, int replyType) {
  const bool due = step >= 0 && size_t(step) < count && gifts[step].from <= reached && !taken.count(step);
  if (!due) return answer(player, asked, TooEarly, replyType);
  if (!take(player, gifts[step])) return answer(player, asked, NoRoom, replyType);
  taken.insert(step);
  answer(player, asked, Fine, replyType);
}
const RunningEvent minutes{
    Minutes,
    +[](Player& player, SP_EventList& list) {
      list.m_AccessSum = eventHeader(player, Minutes);
      list.m_AccessSum.dwProgressInfo = uint32_t(secondsHere(player));
      for (size_t i = 0; i < std::size(minuteGifts); ++i)
        list.m_AccessSumRewardItemList[i] =
            row(Minutes, minuteGifts[i], minuteGifts[i].from * 60, of(player).minutes.count(int(i)));
    },
    +[](Player& player, const CP_Event& asked) {
      claimStep(player, asked, minuteGifts, asked.iRewardOrder - 1, secondsHere(player) / 60, of(player).minutes, 202);
    }};
const RunningEvent levels{Levels,
                          +[](Player& player, SP_EventList& list) {
                            list.m_LevelUpEventData = eventHeader(player, Levels);
                            list.m_LevelUpEventData.iVar1 = levelsHolder(player);
                            for (size_t i = 0; i < std::size(levelGifts); ++i)
                              list.m_LevelUpEventData_Reward[i] =
                                  row(Levels, levelGifts[i], levelGifts[i].from, of(player).levels.count(int(i)));
                          },
                          +[](Player& player, const CP_Event& asked) {
                            if (levelsHolder(player) == Another) return answer(player, asked, NotNow, 212);
                            claimStep(player, asked, levelGifts, asked.iRewardOrder, player.me().level,
                                      of(player).levels, 212);
                          }};

// --- the boons of the day. Strength has to be fetched, the others come by themselves.
constexpr int strength = 203, courage = 7;
constexpr struct {
  int kind, amount;
  Item_Option option = {};  // of which he gets so much more, in per cent
} todays[] = {{213, 10, Item_Option::ITO_EXP_UP}, {214, 20, Item_Option::ITO_COIN_UP}, {strength, 15}};
const RunningEvent boons{
    Boons,
    +[](Player& player, SP_EventList& list) {
      const bool isDue = of(player).fetched != dayOf(player);
      for (size_t i = 0; i < std::size(todays); ++i) {
        EventInfo_1& boon = list.m_TodaysBuffList[i] = eventHeader(player, Boons);
        boon.m_byType = uint8_t(todays[i].kind);
        boon.dwRewardInfo = 24;  // from 0 o'clock: the list of his effects names no hours
        boon.iVar1 = todays[i].amount;
        boon.iVar2 = todays[i].kind == strength && isDue;
      }
    },
    +[](Player& player, const CP_Event& asked) {
      const uint32_t now = player.world->time.stamp();
      if (asked.iEventType != strength || std::exchange(of(player).fetched, dayOf(player)) == dayOf(player))
        return answer(player, asked, NotNow, asked.iEventType);
      addBuff(player, courage, false, aDay - now % aDay);
      answer(player, asked, Fine, strength);
    }};
}  // namespace

int daysSinceFirst(Player& player) { return int(dayOf(player) - of(player).firstDay); }
int boonNow(const Player& player, Item_Option option) {
  const bool isOver = player.world->time.stamp() > eventHeader(player, Boons).uEndTime;
  const auto its = std::ranges::find_if(todays, [=](const auto& boon) { return boon.option == option; });
  return isOver || its == std::end(todays) ? 0 : its->amount;
}
}  // namespace sandbox
