// Traders: buying, selling, and what they offer again by themselves.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Combat.h"
#include "net/packets/Shops.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Limits.h"
#include "sandbox/game/castle/Siege.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
struct Wishes {
  std::map<int, int> targets;  // how many the player wants to have
};
std::map<int, int>& targetsOf(Player& player) { return player.me().own.of<Wishes>().targets; }
int& boughtBy(Player& player, int product) {
  return timesBought(player, {"NPCShopInfo", "limitUnit", "limitKind"}, product);
}

// The castle takes its part of what is paid in coins.
int64_t priceOf(Player& player, const SampleRow& product) {
  const int64_t price = product.number("price");
  return product.number("priceType") ? price : price + price * castleOf(*player.world).shopTax / 100;
}

// Why he can't have it, before anything is paid.
int refusal(Player& player, int trader, const ItemShopBuy& wanted) {
  const SampleRow* const product = row("NPCShopInfo", wanted.iProductID);
  if (!product || wanted.iProductCnt < 1) return NotSold;
  if (product->number("npc") != trader && product->number("npc2") != trader && product->number("npc3") != trader)
    return NotSold;
  const int limit = product->number("limitCount"), item = product->number("item");
  if (limit && boughtBy(player, wanted.iProductID) + wanted.iProductCnt > limit) return NotSold;
  if (!hasRoom(player.me(), item, wanted.iProductCnt)) return NoRoom;
  if (weight(player.me()) + int64_t(itemKind(item)->weight) * wanted.iProductCnt > weightLimit(player.me()))
    return TooHeavy;
  const int64_t price = priceOf(player, *product) * wanted.iProductCnt;
  return held(player.me(), product->number("priceType"), product->number("priceItem")) < price ? NoMoney : Fine;
}
std::vector<Item> buy(Player& player, const ItemShopBuy& wanted) {
  const SampleRow& product = *row("NPCShopInfo", wanted.iProductID);
  const int64_t price = priceOf(player, product) * wanted.iProductCnt;
  pay(player, product.number("priceType"), price, product.number("priceItem"));
  castleOf(*player.world).coins += price - int64_t(product.number("price")) * wanted.iProductCnt;
  if (product.number("limitCount")) boughtBy(player, wanted.iProductID) += wanted.iProductCnt;
  return stow(*player.world, player.me(), product.number("item"), wanted.iProductCnt, product.number("bound"));
}

// The answers carry the stacks' new totals; what is more than one thing follows by itself.
void tellOthers(Player& player, const std::vector<Item>& items, size_t told) {
  for (size_t i = told; i < items.size(); ++i) tellItem(player, items[i]);
}
void count(Player& player, const ItemShopBuy& bought) {
  const int item = row("NPCShopInfo", bought.iProductID)->number("item");
  did(player, GoalType::Buy, item, bought.iProductCnt);
  did(player, GoalType::Get, item, bought.iProductCnt);
}

const OnRequest buyOne(+[](Player& player, const CP_ShopBuy& asked) {
  const int why = refusal(player, asked.iNpcIndex, asked.ItemShopBuy);
  if (why) return player.send(SP_ShopBuy{.iResult = why});
  const std::vector<Item> items = buy(player, asked.ItemShopBuy);
  player.send(SP_ShopBuy{.ItemInfo = packed(items[0])});
  tellOthers(player, items, 1);
  count(player, asked.ItemShopBuy);
});
const OnRequest buyAll(+[](Player& player, const CP_SHOPBUY_ALL& asked) {
  SP_SHOPBUY_ALL answer;
  std::vector<Item> items;
  size_t limited = 0;
  std::vector<ItemShopBuy> bought;
  for (const ItemShopBuy& wanted : asked.itemShopBuy) {
    if (!wanted.iProductID) continue;
    if (const int why = refusal(player, asked.iNpcIndex, wanted)) {
      if (bought.empty()) answer.iResult = why;  // what he can have, he gets
      continue;
    }
    for (const Item& item : buy(player, wanted)) {
      std::erase_if(items, [&](const Item& one) { return one.unique == item.unique; });
      items.push_back(item);
    }
    bought.push_back(wanted);
    if (row("NPCShopInfo", wanted.iProductID)->number("limitCount"))
      answer.ItemShopBuyLimit[limited++] = {wanted.iProductID, boughtBy(player, wanted.iProductID)};
  }
  if (!bought.empty()) answer.iResult = Fine;
  const size_t told = std::min(items.size(), answer.itemInfo.size());
  for (size_t i = 0; i < told; ++i) answer.itemInfo[i] = packed(items[i]);
  player.send(answer);
  tellOthers(player, items, told);
  for (const ItemShopBuy& one : bought) count(player, one);
});

const OnRequest sell(+[](Player& player, const CP_ShopSell& asked) {
  constexpr int canBeSold = 1;
  Character& me = player.me();
  int64_t coins = 0;
  for (const ItemShopSell& one : asked.ItemShopSell) {
    if (!one.u64ItemUnique) continue;
    const Item* const item = owned(me.bag, one.u64ItemUnique);
    const ItemKind* const kind = item ? itemKind(item->index) : nullptr;
    if (!kind || item->locked || isWorn(me, item->unique) || !(kind->deal & canBeSold) || one.iItemCnt < 1 ||
        one.iItemCnt > item->count)
      return player.send(SP_ShopSell{.iResult = item && item->locked ? Locked : NotSold});
    coins += int64_t(kind->price) * one.iItemCnt;
  }
  for (const ItemShopSell& one : asked.ItemShopSell) {
    Item* const item = owned(me.bag, one.u64ItemUnique);
    if (!item) continue;
    item->count -= one.iItemCnt;  // the client takes it away itself
    did(player, GoalType::Sell, item->index, one.iItemCnt);
  }
  std::erase_if(me.bag, [](const Item& item) { return item.count < 1; });
  player.send(SP_ShopSell{});
  earn(player, coins);
});

// --- topped up by itself

const OnRequest targets(+[](Player& player, const CP_RequestShopAutoList&) {
  SP_RequestShopAutoList list;
  size_t place = 0;
  for (const auto& [product, count] : targetsOf(player)) {
    list.iProductID[place] = product;
    list.iProductCnt[place++] = count;
  }
  player.send(list);
});
const OnRequest setTargets(+[](Player& player, const CP_SET_SHOPAUTOLIST& asked) {
  auto targets = targetsOf(player);  // those of other traders stay
  for (size_t i = 0; i < asked.iProductID.size(); ++i)
    if (row("NPCShopInfo", asked.iProductID[i])) targets[asked.iProductID[i]] = asked.iProductCnt[i];
  std::erase_if(targets, [](const auto& one) { return one.second < 1; });
  const bool fits = targets.size() <= asked.iProductID.size();
  if (fits) targetsOf(player) = targets;
  player.send(SP_SET_SHOPAUTOLIST{.iResult = fits ? Fine : NoRoom});
});
const OnEntry limits(tellLimits);

const OnRequest blessing(+[](Player& player, const CP_Npc_Buff& asked) {
  const Beast* const person = player.field ? player.field->find<Beast>(asked.dwFieldUnique) : nullptr;
  const ItemKind* const gift = person ? itemKind(person->kind.gift) : nullptr;
  player.send(
      SP_Npc_Buff{.iResult = gift ? Fine : NotNow, .dwFieldUnique = asked.dwFieldUnique, .iNpcID = asked.iNpcID});
  if (gift) addBuff(player, gift->index, true, gift->lasts);
});
}  // namespace

void tellLimits(Player& player) {
  SP_PURCHASE_LIST list;
  size_t place = 0;
  for (const SampleRow& product : rowsOf("NPCShopInfo"))
    if (const int index = product.number("index"), count = boughtBy(player, index);
        count && place < list._stNPCShopLimitList.size())
      list._stNPCShopLimitList[place++] = {index, count};
  player.send(list);
}
}  // namespace sandbox
