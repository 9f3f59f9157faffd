// The market of the players. What somebody offers here is bought after a while, later when others play who may want it;
// two others sell a little of everything, anew each day.
#include "net/packets/Exchange.h"

#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "net/packets/Session.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/castle/Siege.h"

namespace sandbox {
namespace {
constexpr int diamonds = 2, tax = 5, mostOffers = 10, perPage = 20, secretToken = 1151;
constexpr uint32_t trade = 2, worldTrade = 16;
constexpr double lasts = 24 * 3600, findsBuyer = 10, leavesToOthers = 300;

enum Type {
  List = 0,
  Withdraw = 1,
  Buy = 2,
  Collect = 3,
  Sold = 4,
  Mine = 10,
  Offers = 20,
  Kinds = 21,
  PriceToList = 22,
  Price = 23,
  History = 24,
  Record = 25,
  LookUp = 26,
  Recent = 27,
  ListSecretly = 60,
  BuySecretly = 61
};
enum Why {
  Changed = 1,  // the buyer's list is read anew
  Failed = 259,
  Worn = 267,
  NoToken = 270,
  SoldMeanwhile = 278,
  Own = 280,
  TooPoor = 281,
  Over = 282,
  NoRoomLeft = 272,
  WrongPassword = 283
};
enum State { OnSale, IsSold, TimeIsOver };

struct Offer {
  uint32_t number = 0, seller = 0;  // 0: nobody who plays
  int zone = 0, state = OnSale;
  Item item;
  uint32_t price = 0, until = 0;
  std::string password;
  int taxed = tax;  // per cent, as on the day it was offered
};
struct Trade {
  uint32_t number = 0, time = 0, price = 0;
  int zone = 0;
  Item item;
  bool sold = false;
  int taxed = tax;
};
struct Market {
  std::vector<Offer> offers;
  std::vector<Trade> past;
  uint32_t filled = 0;  // on which day
};
struct Trades {            // of one character
  std::vector<Trade> all;  // the latest first
  std::array<int32_t, 20> favourites{};
};

bool allowed(int item, int zone) {
  const ItemKind* const kind = itemKind(item);
  return kind && (uint32_t(kind->deal) & (zone ? worldTrade : trade)) != 0;
}

Market& marketOf(World& world) {
  Market& market = world.own.of<Market>();
  if (std::exchange(market.filled, today(world)) == today(world)) return market;
  const bool opens = market.past.empty();
  int count = 0;
  for (const SampleRow& one : rowsOf("ItemInfo")) {
    const int index = one.number("index");
    for (const int zone : {0, 1}) {
      if (!allowed(index, zone)) continue;
      const ItemKind& kind = *itemKind(index);
      const int offers = index == 101 ? 45 : 1 + count % 4;  // one of them fills several pages
      for (int i = 0; i < offers; ++i, ++count) {
        Item item{.unique = world.nextUnique(), .index = index, .count = kind.stack > 1 ? 1 + count * 7 % 20 : 1};
        if (kind.use == 0) item.reinforcement = count % 6, item.quality = 1 + count % 3;
        const int each = std::max(1, kind.price / 10) * (90 + count * 13 % 60) / 100;
        market.offers.push_back(
            {.number = world.nextUnique(),
             .zone = zone,
             .item = item,
             .price = uint32_t(std::max(zone ? 100 : 10, each * item.count + item.reinforcement * 8)),
             .until = world.time.stamp(i == 1 ? 60 : lasts - count % 900 * 60.0)});
        if (i == 2) market.offers.back().password = "123456";
      }
      for (int i = 0; opens && i < 3; ++i)
        market.past.push_back({world.nextUnique(),
                               world.time.stamp(-3600.0 * (i + 1)),
                               uint32_t(std::max(10, kind.price / 9)),
                               zone,
                               {.unique = world.nextUnique(), .index = index},
                               true});
    }
  }
  return market;
}
Offer* find(Market& market, uint32_t number) {
  for (Offer& one : market.offers)
    if (one.number == number) return &one;
  return nullptr;
}
void passTime(World& world, Market& market) {
  const uint32_t now = world.time.stamp();
  std::erase_if(market.offers, [now](const Offer& one) { return !one.seller && one.until <= now; });
  for (Offer& one : market.offers)
    if (one.state == OnSale && one.until <= now) one.state = TimeIsOver;
}
template <class Deal>
uint32_t proceeds(const Deal& one) {
  return one.price - uint32_t(uint64_t(one.price) * uint32_t(one.taxed) / 100);
}

Trade_Item_New packed(const Offer& one) {
  return {.m_ProductID = one.number,
          .m_dwLimitTime = one.until,
          .m_Price = one.price,
          ._i32TradeType = !one.password.empty(),
          .m_ItemInfo = sandbox::packed(one.item)};
}
Trade_Sell_Item packed(const Trade& one) {
  return {.m_ProductID = one.number,
          .m_ui32LogTime = one.time,
          .m_Price = one.price,
          .m_ui32SellReward = proceeds(one),
          ._i32_Type = one.sold,
          .m_ItemInfo = sandbox::packed(one.item)};
}
template <class Packet, class All>
Packet pageOf(Packet page, const All& all, int number) {
  page.m_iCurPage = std::max(1, number);
  page.m_iLastPage = std::max(1, int(all.size() + perPage - 1) / perPage);
  for (int i = 0, at = (page.m_iCurPage - 1) * perPage; i < perPage && at + i < int(all.size()); ++i)
    page.m_ProductList[size_t(i)] = all[size_t(at + i)];
  return page;
}

bool fits(const Offer& one, const CP_Trade_Process& asked) {
  const auto within = [](int value, int least, int most) {
    return (!least && !most) || (value >= least && value <= most);
  };
  return one.zone == asked.m_iWorld && one.state == OnSale && one.item.index == asked.m_iItemIndex &&
         (!asked._i32TradeType || !one.password.empty()) &&
         (!asked.m_byQuaility || one.item.quality == asked.m_byQuaility) &&
         within(one.item.reinforcement, asked.m_byEnchantMin, asked.m_byEnchantMax) &&
         one.item.sockets >= asked.m_bySoketCountMin && !asked.m_byElementType && !asked.m_byIdentity_1;
}

// Of a category of the older market, and of a kind in it. Kind 0 is the whole category, but of armour a helmet.
bool isOf(int category, int kind, int item) {
  using enum ItemDetailType;
  static const std::vector<int> whole[] = {
      {}, {4, 5, 6, 7}, {0}, {11, 12, 13}, {15}, {20, 22, 24, 25}, {23, 26, 31, 32, 33, 42}};
  static const std::map<int, std::vector<ItemDetailType>> notWorn{
      // these have numbers of their own there
      {20, {HEALTHPOTION, MANAPOTION, STATGAINER}},
      {22, {Teleport_Charm, Special_Charm, TransForm_Charm, Sinsu_Charm}},
      {23, {Skill_Book}},
      {24, {Request_Scroll}},
      {25, {DungeonCharge, DungeonCountCharge}},
      {26, {Transform_EngraveMaterial, Sinsu_EngraveMaterial}},
      {31, {EnchantStorn_Whepone, ReforgeStone, EnchantStorn_Lucky, EnchantStorn_Element, EnchantStorn_Ring}},
      {32, {FiveGem, Product_Item, Material_Item}},
      {33, {Random_Box, SummonBox, SelectBox}},
      {42, {ETC}}};
  const ItemDetailType its{itemKind(item)->detail};
  const auto fits = [its](int kind) {
    const auto found = notWorn.find(kind);
    return found == notWorn.end() ? int(its) == kind : holds(found->second, its);
  };
  const bool any = kind == 0 && size_t(category) < std::size(whole);
  return category == 0 || (any ? std::ranges::any_of(whole[size_t(category)], fits) : fits(kind));
}

// The older market asks for no item, but for all of them, for a kind or for a name. It knows no other place and no
// passwords, and has an order of its own.
std::vector<Trade_Item_New> olderPage(const Market& market, const CP_Trade_Process& asked) {
  const std::string name = asked.strSearch;
  const auto key = [order = asked.m_bySort](const Offer& one) -> int64_t {
    const int64_t price = one.price, level = one.item.reinforcement;
    const int64_t keys[] = {-int64_t(one.until), price, -price, level, -level};
    return order < std::size(keys) ? keys[order] : 0;
  };
  std::vector<const Offer*> found;
  for (const Offer& one : market.offers)
    if (one.zone == 0 && one.state == OnSale && one.password.empty() &&
        isOf(asked.m_wCategorie_1, asked.m_wCategorie_2, one.item.index) &&
        sampleText(row("ItemInfo", one.item.index)->text("name")).find(name) != std::string::npos)
      found.push_back(&one);
  std::ranges::stable_sort(found, {}, [&](const Offer* one) { return key(*one); });
  std::vector<Trade_Item_New> all;
  for (const Offer* one : found) all.push_back(packed(*one));
  return all;
}

// A kind in place of an offer: how many there are, and the lowest price.
Trade_Item_New summary(const Market& market, int item, CP_Trade_Process asked) {
  asked.m_iItemIndex = item;
  Trade_Item_New kind{.m_ProductID = uint32_t(item)};
  for (const Offer& one : market.offers) {
    if (!fits(one, asked)) continue;
    ++kind.m_dwLimitTime;
    kind.m_Price = kind.m_Price ? std::min(kind.m_Price, one.price) : one.price;
  }
  return kind;
}

// The kinds of the latest offers.
void tellRecent(Player& player, const Market& market, int zone) {
  SP_TRADE_Recommandation_ItemIndex told{.m_iWorld = zone};
  std::vector<int> items;
  for (auto one = market.offers.rbegin(); one != market.offers.rend() && items.size() < told.m_ProductList.size();
       ++one)
    if (one->zone == zone && one->state == OnSale && !holds(items, one->item.index)) items.push_back(one->item.index);
  for (size_t i = 0; i < items.size(); ++i) told.m_ProductList[i] = summary(market, items[i], {.m_iWorld = zone});
  player.send(told);
}

void sort(std::vector<Trade_Item_New>& offers, int order) {
  const auto key = [order](const Trade_Item_New& one) -> int64_t {
    const int64_t each = int64_t(one.m_Price) * 1000 / std::max<int64_t>(1, one.m_ItemInfo._ui32Count);
    switch (order) {
      case 0: return -int64_t(one.m_dwLimitTime);
      case 1: return one.m_dwLimitTime;
      case 2: return one.m_Price;
      case 3: return -int64_t(one.m_Price);
      case 4: return each;
      default: return -each;
    }
  };
  std::stable_sort(offers.begin(), offers.end(), [&](auto& a, auto& b) { return key(a) < key(b); });
}

// --- what changes hands

void tellSold(Player& seller, int zone) {
  constexpr int atHome = 3, inWorld = 30;
  seller.send(SP_New_Sync{.iType = zone ? inWorld : atHome});
}
Trade tradeOf(World& world, const Offer& one, bool sold) {
  return {one.number, world.time.stamp(), one.price, one.zone, one.item, sold, one.taxed};
}
void sell(World& world, Offer& one) {  // what it brings waits for its seller
  one.state = IsSold;
  if (!one.zone) castleOf(world).diamonds += one.price - proceeds(one);
  std::vector<Trade>& past = marketOf(world).past;
  past.insert(past.begin(), tradeOf(world, one, true));
  Player* const seller = world.playerOf(one.seller);
  if (!seller || !seller->inWorld) return;
  seller->send(SP_Trade_Process{.m_iWorld = one.zone, .m_iType = Sold});
  tellSold(*seller, one.zone);
}
int offer(Player& player, Market& market, const CP_Trade_Process& asked) {
  World& world = *player.world;
  Character& me = player.me();
  const Item* const item = owned(me.bag, asked.u64ItemUnique);
  const auto own = std::count_if(market.offers.begin(), market.offers.end(), [&](const Offer& one) {
    return one.seller == me.unique && one.zone == asked.m_iWorld;
  });
  if (!item || item->locked || item->bound || asked.m_itemCount < 1 || asked.m_itemCount > item->count ||
      asked.m_Price < 10 || own >= mostOffers || !allowed(item->index, asked.m_iWorld))
    return Failed;
  if (isWorn(me, item->unique)) return Worn;
  if (asked.m_iType == ListSecretly && !lose(player, secretToken, 1)) return NoToken;
  const uint32_t number = world.nextUnique(), seller = me.unique;
  market.offers.push_back({.number = number,
                           .seller = seller,
                           .zone = asked.m_iWorld,
                           .item = takeOut(player, asked.u64ItemUnique, asked.m_itemCount),
                           .price = asked.m_Price,
                           .until = world.time.stamp(lasts),
                           .password = asked.strSpecialPass.str(),
                           .taxed = asked.m_iWorld ? tax : castleOf(world).marketTax});
  if (asked.m_iType == ListSecretly) return Fine;  // it waits for whom he tells the password
  const bool others =
      std::ranges::any_of(world.players, [&](const Player* one) { return one->inWorld && one != &player; });
  world.time.after(others ? leavesToOthers : findsBuyer, [&world, number] {  // whether he is still there or not
    Offer* const one = find(marketOf(world), number);
    if (one && one->state == OnSale) sell(world, *one);
  });
  return Fine;
}
void note(Player& player, const Offer& one, bool sold) {
  std::vector<Trade>& all = player.me().own.of<Trades>().all;
  all.insert(all.begin(), tradeOf(*player.world, one, sold));
}
int buy(Player& player, Market& market, const CP_Trade_Process& asked) {
  Offer* const one = find(market, asked.m_ProductID);
  if (!one || one->state == IsSold) return Changed;
  if (one->seller == player.character) return Own;
  if (one->state == TimeIsOver) return Over;
  if (one->password != asked.strSpecialPass.str()) return WrongPassword;
  if (!hasRoom(player.me(), one->item.index, one->item.count)) return NoRoomLeft;
  if (!pay(player, diamonds, one->price)) return TooPoor;
  putIn(player, one->item);
  did(player, GoalType::Get, one->item.index, one->item.count);
  note(player, *one, false);
  sell(*player.world, *one);
  if (!one->seller) std::erase_if(market.offers, [&](const Offer& each) { return each.number == asked.m_ProductID; });
  return Fine;
}
int takeBack(Player& player, Market& market, const CP_Trade_Process& asked, bool money) {
  Offer* const one = find(market, asked.m_ProductID);
  if (!one || one->seller != player.character) return SoldMeanwhile;
  if (money != (one->state == IsSold)) return SoldMeanwhile;
  if (!money && !hasRoom(player.me(), one->item.index, one->item.count)) return NoRoomLeft;
  if (money) {
    int& purse = player.me().rubies;
    if (int64_t(purse) + proceeds(*one) > INT32_MAX) return Failed;  // it waits until there is room for all of it
    purse += int(proceeds(*one));
    tellPurse(player, diamonds);
    note(player, *one, true);
  } else {
    putIn(player, one->item);
  }
  std::erase_if(market.offers, [&](const Offer& each) { return each.number == asked.m_ProductID; });
  return Fine;
}

// --- lists

void tellMine(Player& player, const Market& market, int zone) {
  SP_Trade_My_ProductList list{.m_iWorld = zone, ._i32MaxTradeCount = mostOffers};
  size_t place = 0;
  for (const Offer& one : market.offers)
    if (one.seller == player.character && one.zone == zone && place < list.m_MyItemList.size())
      list.m_MyItemList[place++] = {.m_ProductID = one.number,
                                    .m_iState = one.state,
                                    .m_dwLimitTime = one.until,
                                    .m_Price = one.price,
                                    .m_ReceiveDia = one.state == IsSold ? proceeds(one) : 0,
                                    .m_Tax = one.taxed,
                                    ._i32TradeType = !one.password.empty(),
                                    .m_ItemInfo = sandbox::packed(one.item)};
  player.send(list);
}
void tellPrice(Player& player, const Market& market, const CP_Trade_Process& asked) {
  SP_TRADE_PRICE_INFO price{._i32ItemIndex = asked.m_iItemIndex, ._i32Type = asked.m_iType};
  const auto each = [](const auto& one) { return float(one.price) / float(std::max(1, one.item.count)); };
  for (const Offer& one : market.offers)
    if (one.zone == asked.m_iWorld && one.item.index == asked.m_iItemIndex && one.state == OnSale)
      price._fLowPrice = price._fLowPrice > 0 ? std::min(price._fLowPrice, each(one)) : each(one);
  int count = 0;
  for (const Trade& one : market.past) {
    if (one.zone != asked.m_iWorld || one.item.index != asked.m_iItemIndex) continue;
    if (!count++) price._fLastPrice = each(one);
    price._fAverageMonth += each(one);
  }
  if (count) price._fAverageMonth /= float(count);
  player.send(price);
}

const OnRequest process(+[](Player& player, const CP_Trade_Process& asked) {
  constexpr int ofKinds = 10;
  World& world = *player.world;
  Market& market = marketOf(world);
  passTime(world, market);
  const auto answer = [&](int result) {
    player.send(SP_Trade_Process{.m_iWorld = asked.m_iWorld, .m_iType = asked.m_iType, .m_iResult = result});
  };
  const auto packAll = [&](const std::vector<Trade>& all, int item) {
    std::vector<Trade_Sell_Item> list;
    for (const Trade& one : all)
      if (one.zone == asked.m_iWorld && (!item || one.item.index == item)) list.push_back(packed(one));
    return list;
  };
  switch (asked.m_iType) {
    case List:
    case ListSecretly: return answer(offer(player, market, asked));
    case Buy:
    case BuySecretly: return answer(buy(player, market, asked));
    case Withdraw:
    case Collect: return answer(takeBack(player, market, asked, asked.m_iType == Collect));
    case Mine: return tellMine(player, market, asked.m_iWorld);
    case PriceToList:
    case Price: return tellPrice(player, market, asked);
    case Offers: {
      std::vector<Trade_Item_New> all;
      for (const Offer& one : market.offers)
        if (fits(one, asked)) all.push_back(packed(one));
      sort(all, asked.m_bySort);
      if (!asked.m_iItemIndex) all = olderPage(market, asked);
      return player.send(pageOf(SP_Trade_ProductList{.m_iWorld = asked.m_iWorld}, all, asked.m_iRequestPageNum));
    }
    case Kinds: {
      const auto& favourites = player.me().own.of<Trades>().favourites;
      std::vector<Trade_Item_New> all;
      for (const SampleRow& row : rowsOf("ItemInfo")) {
        const int item = row.number("index");
        const bool isAsked = asked.m_iItemIndex     ? item == asked.m_iItemIndex
                             : asked.m_wCategorie_1 ? itemKind(item)->detail == asked.m_wCategorie_2 - 1
                                                    : holds(favourites, item);
        if (!isAsked) continue;
        const Trade_Item_New kind = summary(market, item, asked);
        if (kind.m_dwLimitTime) all.push_back(kind);
      }
      return player.send(
          pageOf(SP_Trade_ProductList{.m_iWorld = ofKinds + asked.m_iWorld}, all, asked.m_iRequestPageNum));
    }
    case History:
      return player.send(pageOf(SP_Trade_Sell_List{.m_iWorld = asked.m_iWorld},
                                packAll(player.me().own.of<Trades>().all, 0), asked.m_iRequestPageNum));
    case Record:
      return player.send(
          pageOf(SP_Trade_Index_Log_List{.m_iWorld = asked.m_iWorld, ._i32ItemIndex = asked.m_iItemIndex},
                 packAll(market.past, asked.m_iItemIndex), asked.m_iRequestPageNum));
    case LookUp:
      return player.send(SP_TRADE_PRODUCT_ITEMINDEX{.m_iWorld = asked.m_iWorld,
                                                    .m_ProductList = summary(market, asked.m_iItemIndex, asked)});
    case Recent: return tellRecent(player, market, asked.m_iWorld);
    default: return answer(Failed);
  }
});

// --- favourites

void tellFavourites(Player& player) {
  SP_SET_TRADE_FAVORITE list;
  const auto& its = player.me().own.of<Trades>().favourites;
  std::copy(its.begin(), its.end(), list._i32TradeFavoriteList.begin());
  player.send(list);
}
const OnRequest mark(+[](Player& player, const CP_SET_TRADE_FAVORITE& asked) {
  constexpr int add = 1;
  auto& its = player.me().own.of<Trades>().favourites;
  const bool adds = asked._i32Type == add;
  const auto place = std::find(its.begin(), its.end(), adds ? 0 : asked._i32IntemIndex);
  const bool known = holds(its, asked._i32IntemIndex);
  if (place != its.end() && known != adds) *place = adds ? asked._i32IntemIndex : 0;
  tellFavourites(player);
});
const OnRequest favourite(+[](Player& player, const CP_TRADE_FAVORITE_INFO& asked) {
  player.send(SP_TRADE_PRODUCT_ITEMINDEX{
      .m_iType = 1,
      .m_iWorld = asked._i32World,
      .m_ProductList = summary(marketOf(*player.world), asked._i32FavoriteItemIndex, {.m_iWorld = asked._i32World})});
});
const OnEntry favourites(+[](Player& player) { tellFavourites(player); });
const OnEntry sales(+[](Player& player) {
  for (const Offer& one : player.world->own.of<Market>().offers)
    if (one.seller == player.character && one.state == IsSold) tellSold(player, one.zone);
});
const OnEntry tokens(
    +[](Player& player) { stow(*player.world, player.me(), secretToken, 3); }, OnEntry::Newcomer);
}  // namespace

bool offersGoods(Player& player) {
  return std::ranges::any_of(marketOf(*player.world).offers,
                             [&](const Offer& one) { return one.seller == player.character; });
}
}  // namespace sandbox
