// Buffs that guilds bid for: whoever offers most until the week's end has it from then on.
#include "sandbox/game/Rows.h"
#include "sandbox/game/guild/Guild.h"

namespace sandbox {
namespace {
constexpr double week = 7 * 86'400;
constexpr int best = 1;                    // the rank of the bid that wins; the others bring nothing
constexpr int64_t least = 1000;            // as players' settings have it
constexpr int notBid = 826, notNow = 828;  // refusals

struct Lot {
  uint32_t holder = 0;
  int64_t price = 0;
  std::map<Number, int64_t> bids;  // by guild
};
struct Auction {
  std::map<int, Lot> lots;  // by buff
  double ends = 0;
};

void announce(Player& player, const Auction& auction) {
  const Guild* const mine = guildOf(player);
  SP_BANGPA_AUCTION_BUFF_APPEAR news;
  size_t place = 0;
  for (const auto& [buff, lot] : auction.lots) {
    if (place == news._stWeekCoinBuffList.size()) break;
    const Guild* const holder = guild(*player.world, lot.holder);
    news._stWeekCoinBuffList[place++] = {._strBangpaName = holder ? holder->name : "",
                                         ._i32BuffIndex = buff,
                                         ._i32Rank = best,
                                         ._ui32BangpaBid = lot.price,
                                         ._i32IsActive = mine && mine == holder};
  }
  player.send(news);
}
void award(World& world, Lot& lot) {
  const auto winner = std::ranges::max_element(lot.bids, {}, [](const auto& one) { return one.second; });
  if (winner == lot.bids.end()) return;  // who has it keeps it
  for (const auto& [guild, bid] : lot.bids)
    if (guild != winner->first) fund(world, guild, true, bid);
  lot = {winner->first, winner->second};
}
Auction& auctionOf(World& world) {
  Auction& auction = world.own.of<Auction>();
  if (auction.lots.empty())
    for (const SampleRow& row : rowsOf("Bangpa_CoinBuffInfo"))
      auction.lots[row.number("index")].price = 50 * least;
  for (auto& [buff, lot] : auction.lots) {
    forgetDissolved(world, lot.bids);
    if (!guild(world, lot.holder)) lot.holder = guilds(world).front()->unique;
  }
  if (world.time.now() < auction.ends) return auction;
  auction.ends = world.time.now() + week;
  world.time.after(week, [&world] { auctionOf(world); });  // whoever is here hears who has won
  for (auto& [buff, lot] : auction.lots) award(world, lot);
  for (Player* const player : world.players)
    if (player->inWorld) announce(*player, auction);
  return auction;
}

const OnEntry arrives(tellAuction);
const OnRequest bids(+[](Player& player, const CP_BANGPA_BUFF_BIDLIST&) {
  const Guild* const its = guildOf(player);
  SP_BANGPA_BUFF_BIDLIST list;
  size_t place = 0;
  for (const auto& [buff, lot] : auctionOf(*player.world).lots)
    if (its && lot.bids.contains(its->unique) && place < list.st_BidList.size())
      list.st_BidList[place++] = {lot.bids.at(its->unique), buff};
  player.send(list);
});
const OnRequest state(+[](Player& player, const CP_BANGPA_BUFF_BIDLIST_INFO& asked) {
  enum { Closed = 1, Open = 2 };
  enum { CanBid = 1, CanWithdraw = 2 };
  const Guild* const its = guildOf(player);
  const Auction& auction = auctionOf(*player.world);
  const auto lot = auction.lots.find(asked._i32BuffIndex);
  if (!its || lot == auction.lots.end())
    return player.send(SP_BANGPA_BUFF_BIDLIST_INFO{.st_BidListInfo = {._i32LockState = Closed}});
  const auto bid = lot->second.bids.find(its->unique);
  const bool has = bid != lot->second.bids.end();
  player.send(SP_BANGPA_BUFF_BIDLIST_INFO{
      .st_BidListInfo = {._ui32Buff_Bidbond = has ? bid->second : 0,
                         ._i32LockState = Open,
                         ._i32BidUserCnt = int(lot->second.bids.size()),
                         ._i32BidUsable = has ? CanWithdraw : CanBid,
                         ._ui32RemainTime = uint32_t(auction.ends - player.world->time.now())}});
});
int bid(Player& player, const CP_BANGPA_BUFF_BID& asked) {
  enum { Bids = 1 };
  constexpr int taken = 1;
  const Guild* const its = guildOf(player);
  if (!its) return noGuild;
  if (!leads(player)) return noRight;
  auto& lots = auctionOf(*player.world).lots;
  const auto lot = lots.find(asked._i32BuffIndex);
  if (lot == lots.end()) return notNow;
  auto& all = lot->second.bids;
  if (asked._i32Type != Bids) {
    const auto mine = all.find(its->unique);
    if (mine == all.end()) return notBid;
    fund(*player.world, its->unique, true, mine->second);
    all.erase(mine);
    return taken;
  }
  if (asked._ui32Bidbond < least || all.contains(its->unique)) return notNow;
  if (!spend(player, *its, 0, asked._ui32Bidbond)) return noFunds;
  all[its->unique] = asked._ui32Bidbond;
  return taken;
}
const OnRequest bidding(+[](Player& player, const CP_BANGPA_BUFF_BID& asked) {
  player.send(SP_BANGPA_BUFF_BID{.iType = asked._i32Type, .iResult = bid(player, asked)});
});
}  // namespace

void tellAuction(Player& player) { announce(player, auctionOf(*player.world)); }
int auctioned(Player& player, int option) {
  const Guild* const its = guildOf(player);
  if (!its) return 0;
  const auto& lots = auctionOf(*player.world).lots;
  int added = 0;
  for (const SampleRow& row : rowsOf("BangpaBuffRankInfo")) {
    if (row.number("stat") != option || row.number("rank") != best) continue;
    const auto lot = lots.find(row.number("buff"));
    if (lot != lots.end() && lot->second.holder == its->unique) added += row.number("amount");
  }
  return added;
}

}  // namespace sandbox
