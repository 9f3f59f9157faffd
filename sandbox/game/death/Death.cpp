// What a death costs, how it is bought back, and the way back to life.
#include "sandbox/game/death/Death.h"

#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "net/packets/Rivals.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/awakening/Awakening.h"
#include "sandbox/game/castle/Siege.h"
#include "sandbox/game/duels/Duels.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
constexpr int diamonds = 2, coins = 0;
constexpr int ofExp = 0;

struct Losses {
  static constexpr size_t most = 5;
  struct LostExp {
    uint32_t number = 0, until = 0;
    int64_t exp = 0;
  };
  struct LostItem {
    Item item;
    uint32_t until = 0;
  };
  std::vector<LostExp> exp;
  std::vector<LostItem> items;
  int free = 3;  // times that experience comes back for nothing
};

RestoreExp packed(const Losses::LostExp& one) {
  return {.iLossExp = one.exp, .iLimitTime = one.until, .iCashCost = 20, .iCoinCost = 500, .uUid = one.number};
}
RestoreItem packed(const Losses::LostItem& one) {
  const int price = std::max(100, itemKind(one.item.index)->price);
  return {.ItemInfo = sandbox::packed(one.item),
          .limitTime = one.until,
          .CashCost = 10 + price / 100,
          .CoinCost = price,
          .dwItemLimitSecond = one.item.until};
}
template <class List>
void forgetOld(List& list, uint32_t now) {
  std::erase_if(list, [now](const auto& one) { return one.until <= now; });
}
Losses& lossesOf(Player& player) {  // that can still be bought back
  Losses& its = player.me().own.of<Losses>();
  forgetOld(its.exp, player.world->time.stamp());
  forgetOld(its.items, player.world->time.stamp());
  if (player.me().level >= highestLevel) its.exp.clear();  // it would be nobody's
  return its;
}
template <class List>
void makeRoom(List& list, uint32_t now) {
  forgetOld(list, now);
  while (list.size() >= Losses::most) list.erase(list.begin());
}

// He drops a piece of what he wears, but never his weapon, and one at a time.
const Item* loosest(const Character& who) {
  constexpr size_t weapon = 4;
  const Character::Worn& worn = who.worn[size_t(who.wornSet)];
  for (size_t place = 0; place < worn.size(); ++place)
    for (const Item& item : who.bag)
      if (place != weapon && item.unique == worn[place] && !item.locked) return &item;
  return nullptr;
}

void tellLosses(Player& player) {
  const Losses& lost = lossesOf(player);
  SP_RestoreInfo list{.iFreeRestoreExpCnt = lost.free};
  for (size_t i = 0; i < lost.exp.size(); ++i) list.restoreExp[i] = packed(lost.exp[i]);
  for (size_t i = 0; i < lost.items.size(); ++i) list.restoreItem[i] = packed(lost.items[i]);
  player.send(list);
}
const OnRequest list(+[](Player& player, const CP_RestoreInfo&) { tellLosses(player); });

const OnRequest restore(+[](Player& player, const CP_Restore& asked) {
  Character& me = player.me();
  Losses& lost = lossesOf(player);
  const auto answer = [&](int result) {
    player.send(SP_Restore{.iResult = result,
                           .iType = asked.iType,
                           .u64ItemUnique = asked.u64ItemUnique,
                           .iFreeRestoreExpCnt = lost.free});
  };
  const int money = asked.bRuby ? diamonds : coins;
  if (asked.iType == ofExp) {
    const auto one = std::find_if(lost.exp.begin(), lost.exp.end(),
                                  [&](const auto& each) { return each.number == asked.u64ItemUnique; });
    if (one == lost.exp.end()) return answer(NotYours);
    const RestoreExp its = packed(*one);
    const bool free = lost.free > 0;
    if (!free && !pay(player, money, asked.bRuby ? its.iCashCost : its.iCoinCost)) return answer(NoMoney);
    if (free) --lost.free;
    gainExp(player, free || asked.bRuby ? one->exp : one->exp * 80 / 100);
    lost.exp.erase(one);
    return answer(Fine);
  }
  const auto one = std::find_if(lost.items.begin(), lost.items.end(),
                                [&](const auto& each) { return each.item.unique == asked.u64ItemUnique; });
  if (one == lost.items.end()) return answer(NotYours);
  if (int(me.bag.size()) >= me.bagSlots) return answer(NoRoom);
  const RestoreItem its = packed(*one);
  if (!pay(player, money, asked.bRuby ? its.CashCost : its.CoinCost)) return answer(NoMoney);
  putIn(player, one->item);
  lost.items.erase(one);
  answer(Fine);
});

const OnRequest resurrection(+[](Player& player, const CP_Resurrection& asked) {
  constexpr int here = 1, price = 100;
  Character& me = player.me();
  player.send(SP_Resurrection{});
  if (me.hp > 0) return;
  const bool stays = asked.iType == here;
  if (stays && !pay(player, diamonds, price)) return;
  me.hp = maxHp(me);
  me.mp = maxMp(me);
  player.send(SP_UpdateMyHP_MP_PC{.iType = -1, .iCurHP = int(me.hp), .iCurMP = int(me.mp)});
  if (stays) return player.enterMap(me.map, {me.x, me.y});
  riseAway(player);
});
}  // namespace

void riseAway(Player& player) {
  const int map = player.me().map;
  if (const auto place = risesIn(player)) return player.enterMap(map, *place);
  const bool ofParty = std::ranges::any_of(rowsOf("PartyDungeonInfo"),
                                           [map](const SampleRow& row) { return row.number("map") == map; });
  if (ofParty || meetsOtherServers(map)) return player.enterMap(map, entrance);  // the others fight on there
  const SampleRow& town = *row("WarpInfo", map == 1001 ? 1 : 2);  // the town, or the guard post
  player.enterMap(town.number("map"), {town.number("x"), town.number("y")});
}

void takeToll(Player& player, const Thing& killer) {
  constexpr double kept = 24 * 3600;
  Character& me = player.me();
  me.mounted = false;
  Losses& lost = me.own.of<Losses>();
  const uint32_t until = player.world->time.stamp(kept);
  SP_DeadInfos dead{.uKillUnique = killer.unique,
                    .strKillMsg = victorsMessage(*player.world, killer.unique),
                    .uDeadTime = player.world->time.stamp()};
  if (const int64_t exp = std::min(me.exp, neededExp(me.level) / 50); exp > 0) {
    makeRoom(lost.exp, player.world->time.stamp());
    lost.exp.push_back({player.world->nextUnique(), until, exp});
    me.exp -= exp;
    dead.iLossExp = int(exp);
    player.send(SP_Exp{.iCurExp = me.exp});
  }
  makeRoom(lost.items, player.world->time.stamp());
  if (const Item* const dropped = lost.items.empty() ? loosest(me) : nullptr) {
    const Losses::LostItem one{takeOut(player, dropped->unique, dropped->count), until};
    lost.items.push_back(one);
    dead.restoreItem[0] = packed(one);
    tellStats(player);  // he wore it
  }
  player.send(dead);
  endHarm(player);
  readyToAwaken(player);
  tellLosses(player);
}

}  // namespace sandbox
