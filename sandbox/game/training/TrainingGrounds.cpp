#include "sandbox/game/training/TrainingGrounds.h"

#include "sandbox/game/Rows.h"

namespace sandbox {
using enum TrainingGround::Phase;

bool ofCoins(int ground) { return row("Training", ground)->number("costType") == 0; }
int mostExp(int ground) { return row("Training", ground)->number("scale") * 28 * 86'400; }
int leastPrice(int ground, const TrainingGround& its) { return ofCoins(ground) ? its.grade * 10'000 : 1; }

namespace {
struct Grounds {
  std::map<int, TrainingGround> all;
};

constexpr double biddingLasts = 20 * 60, defenceLasts = 3 * 60, pause = 40 * 60;

void quiet(World& world, int number, TrainingGround& its, uint32_t winner) {
  for (const auto& [guild, bid] : its.bids)
    if (guild != winner) fund(world, guild, ofCoins(number), bid);
  its.bids.clear();
  its.phase = Quiet;
  its.phaseEnds += pause;
}
void win(World& world, int number, TrainingGround& its) {
  const auto [winner, bid] = its.best();
  fund(world, its.holder, ofCoins(number), std::exchange(its.money, 0));
  its.holder = winner;
  its.lastBid = bid;
  its.price = leastPrice(number, its);
  its.priceAgain = 0;
  its.defends = false;  // the last holder wished that
  its.intro.clear();
  quiet(world, number, its, winner);
}
void goOn(World& world, int number, TrainingGround& its) {
  forgetDissolved(world, its.bids);  // and their money with them
  if (its.holder && !guild(world, its.holder)) its.holder = 0;
  switch (its.phase) {
    case Quiet:
      its.phase = Bidding;
      its.phaseEnds += biddingLasts;
      return;
    case Bidding:
      if (its.bids.empty()) return quiet(world, number, its, 0);
      if (!its.holder) return win(world, number, its);
      its.phase = Defence;
      its.phaseEnds += defenceLasts;
      if (its.defends) defend(world, number, its);
      return;
    case Defence:  // its master may have filled the storage meanwhile
      if (!its.defends || !defend(world, number, its)) win(world, number, its);
  }
}
}  // namespace

bool defend(World& world, int number, TrainingGround& its) {
  const int64_t bid = its.best().second;
  if (its.money < bid) return false;
  its.money -= bid;
  its.lastBid = bid;
  quiet(world, number, its, 0);
  return true;
}

TrainingGround* groundOf(World& world, int number) {
  Grounds& grounds = world.own.of<Grounds>();
  if (grounds.all.empty())
    for (const auto& [index, row] : rows("Training")) {
      TrainingGround its{.lastBid = ofCoins(index) ? 1'000'000 : 500};
      its.phaseEnds = world.time.now() + pause;
      if (ofCoins(index)) {
        for (const Guild* one : guilds(world))
          if (!its.holder) its.holder = one->unique;
        its.price = leastPrice(index, its);
        its.intro = "땀 흘린 만큼 강해집니다. 누구든 환영합니다.";
        its.money = 3'000'000;
        its.defends = true;
      } else {  // the first guild that bids will have it
        its.phase = Bidding;
        its.phaseEnds = world.time.now() + biddingLasts;
        its.unspent = 3;
      }
      its.exp = mostExp(index);
      grounds.all[index] = its;
    }
  const auto found = grounds.all.find(number);
  if (found == grounds.all.end()) return nullptr;
  while (world.time.now() >= found->second.phaseEnds) goOn(world, number, found->second);
  return &found->second;
}

}  // namespace sandbox
