// Who trains where, and what the guilds that hold the grounds decide about them.
#include "net/packets/Relics.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/training/TrainingGrounds.h"

namespace sandbox {
namespace {
enum TrainingRefusal {
  NoAuthority = 749,
  NoGround = 751,
  NotBidding = 752,
  NotMaster = 753,
  WrongBid = 754,
  HeldByUs = 755,
  BidAlready = 756,
  NoBid = 757,
  NotDefending = 758,
  StorageShort = 759,
  TooLong = 762,
  NobodyHolds = 764,
  PriceChanged = 765,
  NoTimeLeft = 766,
  NoDiamonds = 767,
  NoCoins = 768
};
using enum TrainingGround::Phase;
enum Act { Enter = 1, Leave, Warp, SoonOver, Over, MoreTime, Bid = 100, Withdraw, Defend = 200 };
constexpr int hour = 3600, freeHours = 2, mostHours = 72, mostGrade = 10;
int tooPoor(bool coins) { return coins ? NoCoins : NoDiamonds; }

// --- who trains

struct Trainee {
  struct Time {
    double left = 0;  // seconds that he has there
    int free = freeHours;
  };
  std::map<int, Time> times;
  int ground = 0;  // where he trains now
  int stay = 0;    // the number of this one
  int asksAbout = 0;
};
Trainee& of(Player& player) { return player.me().own.of<Trainee>(); }

std::map<int, int> gains(int number, const TrainingGround& its) {
  const int base = ofCoins(number) ? 2 : 4;
  std::array<int, 4> stats = its.added;
  for (int& stat : stats) stat += base;
  const int blow = 3 * stats[0];
  return {{1, blow}, {21, blow}, {41, blow}, {61, 20 * stats[1]}, {92, 2 * stats[2]}, {91, 2 * stats[3]}};
}
void stop(Player& player, int act) {
  Trainee& me = of(player);
  const int ground = std::exchange(me.ground, 0);
  ++me.stay;
  strengthen(player, TrainingWay, {});
  player.send(SP_Training{.Int32Type = act, .Int32TID = ground});
}
Cell placeOf(int number, const char* column) {
  const std::vector<int> place = numbers(*row("Training", number), column);
  return {place[0], place[1]};
}
bool isAt(Player& player, int ground) {
  constexpr int reach = 6;
  const Person* const body = player.body();
  return body && player.field->map == row("Training", ground)->number("map") &&
         distance(body->at, placeOf(ground, "position")) <= reach;
}
void train(Player& player, int stay) {
  constexpr double step = 1, warning = 60;
  player.after(step, [stay](Player& later) {
    Trainee& me = of(later);
    if (!me.ground || me.stay != stay) return;
    if (later.body() && !isAt(later, me.ground)) return stop(later, Leave);  // he has walked away; no body: a map loads
    double& left = me.times[me.ground].left;
    if (left > warning && left - step <= warning) later.send(SP_Training{.Int32Type = SoonOver, .Int32TID = me.ground});
    left = std::max(0.0, left - step);
    TrainingGround& ground = *groundOf(*later.world, me.ground);
    ground.exp = std::min(ground.exp + 1, mostExp(me.ground));
    left == 0 ? stop(later, Over) : train(later, stay);
  });
}
void goTo(Player& player, int number, const char* column) {
  player.after(0.2,
               [=](Player& later) { later.enterMap(row("Training", number)->number("map"), placeOf(number, column)); });
}

int enter(Player& player, const CP_Training& asked, TrainingGround& its) {
  Trainee& me = of(player);
  const int number = asked.Int32TID, hours = asked.Int32BuyTime;
  Trainee::Time& time = me.times[number];
  if (hours < 0 || time.left + double(hours) * hour > mostHours * hour) return TooLong;
  if (hours == 0 && time.left <= 0) return NoTimeLeft;
  if (hours > 0 && !its.holder) return NobodyHolds;
  if (asked.Int64BuyCost != its.price) return PriceChanged;
  const int free = std::min(time.free, hours);
  const int64_t price = int64_t(hours - free) * its.price;
  const bool coins = ofCoins(number);
  if (!pay(player, coins ? 0 : 2, price)) return tooPoor(coins);
  its.money += price;
  time.free -= free;
  time.left += double(hours) * hour;
  for (auto& [other, its] : me.times)
    if (other != number) its.left = 0;  // given up
  return Fine;
}

// --- masters

int64_t gradePrice(int ground, const TrainingGround& its) { return its.grade * (ofCoins(ground) ? 500'000 : 500); }
bool isMaster(Player& player) {
  const Guild* const its = guildOf(player);
  constexpr int master = 1;
  return its && its->members.at(player.character).rank == master;
}
bool holds(Player& player, const TrainingGround& ground) {
  const Guild* const its = guildOf(player);
  return its && its->unique == ground.holder;
}

int bid(Player& player, const CP_Training& asked, TrainingGround& its) {
  const Guild* const us = guildOf(player);
  const int64_t bid = asked.Int64BuyCost;
  if (its.phase != Bidding) return NotBidding;
  if (!isMaster(player)) return NotMaster;
  if (holds(player, its)) return HeldByUs;
  if (its.bids.count(us->unique)) return BidAlready;
  if (bid < std::max<int64_t>(1, its.lastBid) || (its.holder && bid > 2 * its.lastBid)) return WrongBid;
  if (!fund(*player.world, us->unique, ofCoins(asked.Int32TID), -bid)) return tooPoor(ofCoins(asked.Int32TID));
  its.bids[us->unique] = bid;
  return Fine;
}
int withdraw(Player& player, int number, TrainingGround& its) {
  const Guild* const us = guildOf(player);
  if (its.phase != Bidding) return NotBidding;
  if (!isMaster(player)) return NotMaster;
  const auto found = its.bids.find(us->unique);
  if (found == its.bids.end()) return NoBid;
  fund(*player.world, us->unique, ofCoins(number), found->second);
  its.bids.erase(found);
  return Fine;
}

void tellDetail(Player& player, const CP_Training_Detail& asked);  // first of all, or he'd read why before he sees it

const OnRequest acts(+[](Player& player, const CP_Training& asked) {
  const int number = asked.Int32TID, act = asked.Int32Type;
  TrainingGround* const its = groundOf(*player.world, number);
  Trainee& me = of(player);
  const auto reply = [&](int result, int type) {
    player.send(SP_Training{.Int32Type = type, .Int32TID = number, .Int32Result = result});
  };
  if (!its || player.me().hp <= 0) return reply(its ? int(NotNow) : int(NoGround), act);
  switch (act) {
    case Enter: {
      const bool trains = me.ground == number;
      if (const int result = enter(player, asked, *its)) {
        tellDetail(player, {.Int32TID = number});
        return reply(result, act);
      }
      reply(Fine, trains ? MoreTime : Enter);
      if (trains) return;
      me.ground = number;
      strengthen(player, TrainingWay, gains(number, *its));
      goTo(player, number, "position");
      return train(player, ++me.stay);
    }
    case Leave:
      if (me.ground != number) return reply(NotNow, act);
      stop(player, Leave);
      return goTo(player, number, "entrance");
    case Warp: {
      const bool paid = pay(player, 0, row("Training", number)->number("warpCost"));
      reply(paid ? int(Fine) : int(NoCoins), act);
      if (paid) goTo(player, number, "entrance");
      return;
    }
    case Bid: return reply(bid(player, asked, *its), act);
    case Withdraw: return reply(withdraw(player, number, *its), act);
    case Defend:
      return reply(its->phase != Defence                       ? NotDefending
                   : !holds(player, *its) || !isMaster(player) ? NotMaster
                   : !defend(*player.world, number, *its)      ? StorageShort
                                                               : int(Fine),
                   act);
    default: return reply(NotNow, act);
  }
});
const OnEntry begins(
    +[](Player& player) { groundOf(*player.world, 1); }, OnEntry::Chosen);
const OnEntry leaves(
    +[](Player& player) {  // his time stands still
      ++of(player).stay;
      player.me().grown.erase(TrainingWay);
    },
    OnEntry::Leaves);
const OnEntry isBack(
    +[](Player& player) {  // he may believe that he still trains
      if (of(player).ground) stop(player, Leave);
    },
    OnEntry::OnMap);

// --- what is told of them

template <class Info>
void describe(Player& player, const TrainingGround& its, Info& info) {
  if (const Guild* const holder = guild(*player.world, its.holder)) {
    info.StringOwnerBangpaName = holder->name;
    info.Int32BangpaMarkID = holder->mark;
  }
  info.UInt32Cost = uint32_t(its.price);
  info.UInt32AuctionDate = player.world->time.stamp(its.phaseEnds - player.world->time.now());
}
uint32_t stateOf(Player& player, int number, const TrainingGround& its) {
  const Guild* const us = guildOf(player);
  const bool bids = us && its.bids.count(us->unique), trains = of(player).ground == number;
  return uint32_t(its.grade) | uint32_t(its.holder != 0) << 8 | uint32_t(its.phase) << 10 | uint32_t(bids) << 12 |
         uint32_t(holds(player, its)) << 13 | uint32_t(trains) << 14 | uint32_t(trains) << 15;
}

const OnRequest list(+[](Player& player, const CP_Training_List&) {
  SP_Training_List all;
  size_t place = 0;
  for (const auto& [number, row] : rows("Training")) {
    if (place == all._stTrainingCenterInfo.size()) break;
    const TrainingGround& its = *groundOf(*player.world, number);
    stTrainingCenterInfo info{.Int32TID = number, .UInt32Detail = stateOf(player, number, its)};
    describe(player, its, info);
    all._stTrainingCenterInfo[place++] = info;
  }
  player.send(all);
});

void tellDetail(Player& player, const CP_Training_Detail& asked) {
  const int number = asked.Int32TID;
  const TrainingGround* const its = groundOf(*player.world, number);
  if (!its) return player.send(SP_Training_Detail{});
  Trainee& me = of(player);
  me.asksAbout = number;
  uint32_t stats = uint32_t(me.times[number].free) << 16 | uint32_t(its->unspent) << 20 | uint32_t(its->defends) << 25;
  for (size_t i = 0; i < its->added.size(); ++i) stats |= uint32_t(its->added[i]) << (4 * i);
  SP_Training_Detail reply{
      .Int32TID = number,
      .UInt32Detail1 = stateOf(player, number, *its),
      .UInt32Detail2 = stats,
      .UInt32UseRemainSec = uint32_t(me.times[number].left),
      .UInt32Exp = uint32_t(its->exp),
      .UInt32LvDownExp = uint32_t(its->exp / 2),
      .Int64Money = its->money,
      .StringIntro = its->intro,
      .UInt32UpgradeCost = uint32_t(gradePrice(number, *its)),
      .UInt32CostChangeTimeStamp = player.world->time.stamp(its->priceAgain - player.world->time.now()),
      .Int64PreviousAuctionWinningBid = its->lastBid};
  describe(player, *its, reply);
  for (const auto& [ground, time] : me.times)
    if (time.left > 0) {
      reply.Int32UseTrainingID = ground;
      reply.UInt32UseTrainingRemainT = uint32_t(time.left);
    }
  // Who still stands there when his time is over buys more as if he had some: clients let nobody else do so from there.
  if (!reply.Int32UseTrainingID && isAt(player, number)) reply.Int32UseTrainingID = number;
  player.send(reply);
}
const OnRequest detail(tellDetail);

const OnRequest auction(+[](Player& player, const CP_Training_Auction& asked) {
  const TrainingGround* const its = groundOf(*player.world, asked.Int32TID);
  if (!its) return player.send(SP_Training_Auction{});
  const Guild* const us = guildOf(player);
  const auto ours = us ? its->bids.find(us->unique) : its->bids.end();
  player.send(SP_Training_Auction{
      .Int32TID = asked.Int32TID,
      .Int64PreviousAuctionWinningBid = its->lastBid,
      .Int64MyAuctionBid = ours == its->bids.end() ? 0 : ours->second,
      .Int32AuctionBiddersCnt = int(its->bids.size()),
      .Int64HighestBidAuctionBid = its->best().second,
      .UInt32RemainSec = its->phase == Quiet ? 0 : uint32_t(its->phaseEnds - player.world->time.now()),
      .Int64HoldBangPaCoin = us ? funds(*us, ofCoins(asked.Int32TID)) : 0});
});

// --- what the holder changes

int takeOut(Player& player, int number, TrainingGround& its, int64_t amount, int where) {
  enum { ToGuild = 3, ToMembers = 9, ToMaster = 10 };
  World& world = *player.world;
  const auto members = guild(world, its.holder)->members;
  if (where == ToMembers) amount -= amount % int64_t(members.size());  // what can't be shared stays
  if (amount < 1 || amount > its.money) return StorageShort;
  const bool coins = ofCoins(number);
  const auto give = [&](Number whom, int64_t share) { enrich(world, whom, coins ? share : 0, coins ? 0 : share); };
  its.money -= amount;
  if (where == ToGuild) fund(world, its.holder, coins, amount);
  if (where == ToMaster) give(player.character, amount);
  if (where == ToMembers)
    for (const auto& [unique, member] : members) give(unique, amount / int64_t(members.size()));
  return Fine;
}

int change(Player& player, const CP_Training_Setting& asked) {
  enum { Price = 1, Keep, ToGuild, AutoDefence, Grade, ResetStats, Stat, ToMembers = 9, ToMaster };
  const int number = asked.Int32TID;
  const int64_t value = asked.Int64Value;
  TrainingGround* const its = groundOf(*player.world, number);
  if (!its) return NoGround;
  if (!holds(player, *its) || !isMaster(player)) return NoAuthority;
  World& world = *player.world;
  const bool coins = ofCoins(number);
  constexpr int resetPrice = 500, pointsAGrade = 2, mostAdded = 15, mostUnspent = 31;
  switch (asked.Int32Type) {
    case Price:
      if (its->phase != Quiet || world.time.now() < its->priceAgain) return NotNow;
      if (value < leastPrice(number, *its) || value > 1'000'000'000) return NotNow;
      its->price = int(value);
      its->priceAgain = world.time.now() + hour;
      return Fine;
    case Keep:
      if (value < 1 || !fund(world, its->holder, coins, -value)) return tooPoor(coins);
      its->money += value;
      return Fine;
    case ToGuild:
    case ToMembers:
    case ToMaster: return takeOut(player, number, *its, value, asked.Int32Type);
    case AutoDefence: its->defends = value == 1; return Fine;
    case Grade:
      if (its->grade >= mostGrade || its->exp < mostExp(number)) return NotNow;
      if (!fund(world, its->holder, coins, -gradePrice(number, *its))) return tooPoor(coins);
      ++its->grade;
      its->exp = 0;
      its->unspent = std::min(its->unspent + pointsAGrade, mostUnspent);
      return Fine;
    case ResetStats:
      if (!fund(world, its->holder, false, -resetPrice)) return tooPoor(false);
      for (int& points : its->added) its->unspent += std::exchange(points, 0);
      return Fine;
    case Stat: {
      if (value < 1 || value > 4 || its->unspent < 1) return NotNow;
      int& points = its->added[size_t(value) - 1];
      if (points == mostAdded) return NotNow;
      ++points;
      --its->unspent;
      return Fine;
    }
    default: return NotNow;
  }
}
const OnRequest settings(+[](Player& player, const CP_Training_Setting& asked) {
  const int result = change(player, asked);
  tellDetail(player, {.Int32TID = asked.Int32TID});
  player.send(SP_Training_Setting{.Int32Type = asked.Int32Type, .Int32Result = result});
  if (result) return;
  for (Player* const other : player.world->players)  // who trains there feels it
    if (other->inWorld && of(*other).ground == asked.Int32TID)
      strengthen(*other, TrainingWay, gains(asked.Int32TID, *groundOf(*other->world, asked.Int32TID)));
});
const OnRequest introduction(+[](Player& player, const CP_Training_Setting_Intro& asked) {
  TrainingGround* const its = groundOf(*player.world, of(player).asksAbout);  // the message names none
  const bool may = its && holds(player, *its) && isMaster(player);
  if (may) its->intro = asked.StringIntro.str();
  player.send(
      SP_Training_Setting_Intro{.Int32Result = may ? int(Fine) : int(NoAuthority), .StringIntro = asked.StringIntro});
});
}  // namespace
}  // namespace sandbox
