#pragma once
#include "sandbox/game/guild/Guild.h"

// The training grounds: what their holders make of them, and the auctions that decide who holds them next.
namespace sandbox {

struct TrainingGround {
  enum Phase { Quiet, Bidding, Defence };
  uint32_t holder = 0;  // a guild
  int grade = 1, exp = 0, unspent = 0;
  std::array<int, 4> added{};  // strength, constitution, agility, skill
  int price = 0;
  double priceAgain = 0;  // when it can be changed
  int64_t money = 0, lastBid = 0;
  bool defends = false;  // by itself
  std::string intro;
  Phase phase = Quiet;
  double phaseEnds = 0;
  std::map<Number, int64_t> bids;  // by guild; their money is here

  std::pair<uint32_t, int64_t> best() const {
    std::pair<uint32_t, int64_t> highest;
    for (const auto& [guild, bid] : bids)
      if (bid > highest.second) highest = {guild, bid};
    return highest;
  }
};
TrainingGround* groundOf(World& world, int number);          // as it is by now; none: null
bool defend(World& world, int number, TrainingGround& its);  // its holder pays the highest bid, if he can

bool ofCoins(int ground);  // else it takes diamonds
int mostExp(int ground);
int leastPrice(int ground, const TrainingGround& its);

}  // namespace sandbox
