#pragma once
#include "sandbox/game/Beasts.h"

// Who is in a dungeon: which one, how far he is, and what happens on his arrival and when he wins or loses.
namespace sandbox {

struct Visit {
  struct Rules {
    void (*arrives)(Player& player, Visit& visit);
    void (*kills)(Player& player, Visit& visit, int beast);
    void (*leaves)(Player& player, Visit& visit);  // however; he is on his way out
    bool refills = true;                           // others come for the felled ones
    bool together = false;                         // all who are in count what each of them fells
  };
  const Rules* rules = nullptr;  // none: he is in no dungeon
  int map = 0, dungeon = 0, floor = 0;
  int done = 0, wanted = 0, stage = 0;
  int boss = 0;  // who decides it, once he has come
  bool won = false;
  double since = 0;
  int number = 0;  // of his visits: calls for later ask whether it is still the same
};
constexpr Cell entrance{17, 16};  // of all dungeons
constexpr int nothingLeft = 326;  // a refusal: of today's time or entries
constexpr double falls = 1.2;     // seconds from the last blow until its victim lies: then the winner hears of it
Visit& visitOf(Player& player);
void enter(Player& player, const Visit& visit);                      // takes him there
void leave(Player& player);                                          // and back to where he came from
double leftOf(const Player& player, const Visit& visit, int lasts);  // of so many seconds since he went in
void during(Player& player, double seconds, void (*call)(Player& player, Visit& visit));  // if he is still in then

// Monsters round where he stands; those of before go. With a mere count they are such as somebody of his level can
// beat.
void fillDungeon(Player& player, const std::vector<int>& beasts);
void fillDungeon(Player& player, int count);
// Who comes back to others finds what he has left.
bool comesBackToOthers(Player& player, const Visit& visit);
Beast& placeBoss(Player& player, int beast = 0);          // 0: the weakest
Beast& placeBoss(Player& player, int beast, Cell at);     // not near him, but there
Beast& sharedBoss(Player& player, int beast = 0);         // the one that stands there for others, or else a new one
int ifBearable(Player& player, int boss);                 // 0: it would fell him at once
void giveReward(Player& player, const SampleRow& row);    // what clients show as such a row's reward
bool fightsForParty(Player& player);                      // in its dungeon
void missesDungeon(Player& player);                       // his party may be getting ready for one, and he goes away
int addDungeonTime(Player& player, int item, int count);  // gives a Refusal
uint32_t paidTime(Player& player, int dungeon);           // what is left of it, in seconds
int addContestTime(Player& player, int item, int count);  // of the guilds of all servers

struct BestScore {  // in the dungeon that counts damage
  int damage = 0;
};

}  // namespace sandbox
