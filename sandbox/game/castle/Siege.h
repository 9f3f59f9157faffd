#pragma once
#include "sandbox/game/Beasts.h"
#include "sandbox/game/guild/Guild.h"

// The castle of this server and the war for it, which comes round again and again.
namespace sandbox {

enum class SiegePhase { Declare = 2, Declared, Ready, Battle, Over, Taxes, Settled };  // as clients number them
enum Side { NoSide, Attacks, Defends };                                                // as characters carry it

struct Castle {
  static constexpr int number = 1, map = 1004, court = 902;  // its field in war and in peace

  // --- whose it is, and what it takes
  Number owner = 0;  // a guild
  int holds = 1;     // wars in a row
  int diamondTariff = 5, coinTariff = 10;
  int shopTax = 0, marketTax = 5, trainingTax = 5;
  double ratesFreeAt = 0;  // they aren't changed more often
  int64_t diamonds = 1'200, coins = 3'500'000, diamondsShared = 0, coinsShared = 0;
  int64_t diamondsIfHeld() const { return 100 * holds; }  // what the next war adds, if they don't lose it
  int64_t coinsIfHeld() const { return 1'000'000 * int64_t(holds); }

  // --- the war
  std::map<Number, int64_t> declared;  // by guild: what it paid
  std::set<Number> supporters;         // of the defenders
  SiegePhase phase = SiegePhase::Declare;
  std::array<double, 7> lasts{79'200, 1'800, 600, 3'600, 300, 600, 300};  // seconds, by phase
  double began = 0;                                                       // this round
  int round = 0;
  uint32_t holder = 0;  // who has the keep
  std::map<Number, int> points;
  std::array<Number, 4> blessed{};                       // who carries the sacred beasts' blessings
  std::array<std::pair<double, std::string>, 4> felled;  // the beasts of the court: when they are back, and who did it
  double rebuiltAt = 0;                                  // the keep
  Field* field = nullptr;

  double ends(SiegePhase which) const;  // when it does
};
Castle& castleOf(World& world);
void hastenSiege(World& world, double minutes);  // a round takes so long, and one begins now
void endDeclarations(World& world);              // its battle begins soon

Side sideOf(World& world, Number guild);
Side sideOf(Player& player);
bool foes(const Character& one, const Character& other);  // they meet in battle
void tellCastle(Player& player);                          // how far the war is
void leavesWar(Player& player);                           // he has left his guild
void tellWar(World& world);                               // to everybody whom it concerns
void tellBattle(Castle& castle);                          // to those who are in it

// --- its field
void build(Castle& castle, Field& field);        // gates, towers, sacred beasts, and who fights for either side
void tear(Castle& castle);                       // all of it
std::array<int, 3> gates(const Castle& castle);  // per cent that stand
std::array<int, 4> beasts(const Castle&castle), towers(const Castle&castle);
Cell placeFor(Player& player, int point);             // a number of the map's points, or 0: where his side stands
std::optional<Cell> risesIn(Player& player);          // who falls in the castle; none: he is elsewhere
int warpInSiege(Player& player, int act, int point);  // one of the siege's screen; gives its refusal
void gain(Castle& castle, World& world, Number guild, int points);
void take(Castle& castle, World& world, Number guild);  // the keep has fallen to it

}  // namespace sandbox
