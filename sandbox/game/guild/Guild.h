#pragma once
#include "net/packets/Guild.h"
#include "sandbox/game/Player.h"

// Guilds: those of the players, and a few that were there before.
namespace sandbox {

constexpr int noGuild = 7, noFunds = 160, noRight = 167, noRequest = 181;  // refusals

struct GuildMember {
  std::string name, words;
  int rank = 0;  // 0 member, 1 master, 2 vice master, 3 elder
  int job = 1, model = 1, level = 1;
  int given = 0, givenThisWeek = 0;
  bool attended = false;
  uint32_t left = 0;  // 0: is here
};
struct GuildBuff {
  int level = 0;
  uint32_t until = 0;
};
struct Guild {
  Number unique = 0;
  std::string name, intro, notice;
  stMunpaSymbolInfo mark;
  int level = 1, exp = 0, camp = 0;
  int setting = 0;  // 0: whoever wants may join, 1: who is accepted, 2: nobody
  int64_t coins = 0;
  int diamonds = 0, yesterday = 0;
  std::map<Number, GuildMember> members, asking;
  std::set<Number> allies, enemies, asksUs, askedByUs;
  std::map<int, GuildBuff> buffs;
  std::vector<MunpaLog> history;
  std::vector<stMunpaKillList> fights;  // the latest first, as the history

  const GuildMember* master() const;
  int thisWeek() const;
};

// What a guild's history tells. `who`: a member, or another guild.
enum class GuildEvent {
  Founded = 1,
  Joined,
  WasExiled,
  Left,
  Levelled,
  Allied,
  Enemies,
  Broken,
  Reconciled,
  NewRank,
  WonStation,
  LostStation,
  GaveCoins,
  GaveDiamonds
};
void note(World& world, Guild& guild, GuildEvent event, const std::string& who, int value = 0);
void noteFight(World& world, Character& member, const Character& other, bool won);  // if he is in a guild

struct StationState {
  int level = 0;  // 0: there is no such station
  uint32_t holder = 0;
};
StationState stationAt(World& world, int station);

Guild* guildOf(Player& player);  // none: null
Guild* guildOf(World& world, Character& who);
void waitsNoMore(Character& who);  // who has left one joins another at once
Guild* guild(World& world, Number unique);
bool inOneGuild(const Character& one, const Character& other);
std::vector<Guild*> guilds(World& world);
template <class ByGuild>
void forgetDissolved(World& world, ByGuild& all) {
  std::erase_if(all, [&](const auto& one) { return !guild(world, one.first); });
}
bool isKept(World& world, const Guild& guild);                            // by the operator: no player is its master
bool leads(Player& player);                                               // its master or his deputy
void tellGuild(Player& player);                                           // its treasury
int64_t funds(const Guild& guild, bool coins);                            // or its diamonds
bool fund(World& world, Number guild, bool coins, int64_t amount);        // less than 0: it pays; false: it can't
bool spend(Player& player, const Guild& guild, int kind, int64_t price);  // 0 coins, others diamonds
void enrich(World& world, Number who, int64_t coins, int64_t diamonds);   // also while he is away
void tellGuildMissions(Player& player);
void rewardGuildMission(Player& player, int quest);  // or says why not
void tellBuffs(Player& player);
void countBuffs(Player& player);  // as far as they serve him where he is
void tellAlliances(Player& player);
void endRelations(World& world, const Guild& guild);  // it is dissolved
void tellAuction(Player& player);                     // who holds the buffs that guilds bid for
// What the buffs that his guild has won at the auction add to this option, in per cent.
enum AuctionedOption { MoreExp = 83, MoreCoins = 102 };
int auctioned(Player& player, int option);
void contribute(Player& player, Guild& its, int worth);
bool inRaid(Player& player);      // or in the dungeon behind it
void leavesRaid(Player& player);  // he has left his guild
void leavesContest(Player& player);
// An uploaded picture becomes the mark of the guild that the token's player leads. False: it may not.
bool hangMark(World& world, const std::string& token, const std::string& picture);
template <class P>
void tellMembers(World& world, const Guild& its, const P& packet) {
  for (const auto& [unique, member] : its.members)
    if (Player* const player = world.playerOf(unique); player && player->inWorld) player->send(packet);
}

}  // namespace sandbox
