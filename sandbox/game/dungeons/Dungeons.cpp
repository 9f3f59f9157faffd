// Dungeons with a time for each day, those of many players, the one that counts damage, and boss raids.
#include "sandbox/game/dungeons/Dungeons.h"

#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Rivals.h"
#include "net/packets/Session.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/death/Death.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
struct Place {
  Visit visit;
  int fromMap = 0;
  Cell from;
};
struct Allowed {
  std::map<int, double> left;  // seconds of each dungeon
  int scores = 3, raids = 3;   // entries
};
struct Paid {
  std::map<int, double> left;  // seconds of each dungeon beyond what is free
};

const SampleRow* dungeonRow(int dungeon, int floor) {
  for (const SampleRow& row : rowsOf("SpecialDungeonInfo"))
    if (row.number("index") == dungeon && row.number("floor") == floor) return &row;
  return nullptr;
}
std::pair<double&, double&> timeOf(Player& player, int dungeon) {
  const SampleRow* const row = dungeonRow(dungeon, 1);
  return {ofToday<Allowed>(player).left.try_emplace(dungeon, row ? row->number("time") : 0).first->second,
          player.me().own.of<Paid>().left[dungeon]};
}
}  // namespace

// --- in and out

Visit& visitOf(Player& player) { return player.me().own.of<Place>().visit; }

void enter(Player& player, const Visit& visit) {
  Place& place = player.me().own.of<Place>();
  if (!place.visit.rules) {
    place.fromMap = player.me().map;
    place.from = {player.me().x, player.me().y};
  }
  const int number = place.visit.number + 1;
  place.visit = visit;
  place.visit.number = number;
  place.visit.since = player.world->time.now();
  player.after(0, [map = visit.map](Player& later) { later.enterMap(map, entrance); });
}
namespace {
bool end(Player& player) {
  Visit& current = visitOf(player);
  if (!current.rules) return false;
  Visit visit = std::exchange(current, {.number = current.number});
  if (visit.rules->leaves) visit.rules->leaves(player, visit);
  return true;
}
}  // namespace
void leave(Player& player) {
  const Place& place = player.me().own.of<Place>();
  if (!end(player)) return;
  player.world->time.after(0.2, [world = player.world, who = player.character, map = place.fromMap, at = place.from] {
    Player* const still = world->playerOf(who);
    if (still && still->me().hp > 0) return still->enterMap(map, at);
    Character& his = *world->character(who);
    his.map = map;  // also when his line has broken: no visit would let him out any more
    his.x = at.x;
    his.y = at.y;
    if (still) riseAway(*still);  // not among the beasts there: nobody may be looking
  });
}
double leftOf(const Player& player, const Visit& visit, int lasts) {
  return std::max(0.0, visit.since + lasts - player.world->time.now());
}
void during(Player& player, double seconds, void (*call)(Player& player, Visit& visit)) {
  player.after(seconds, [number = visitOf(player).number, call](Player& later) {
    Visit& visit = visitOf(later);
    if (!visit.rules || visit.number != number) return;
    if (!later.body()) return during(later, 0.5, call);  // he is between two maps
    call(later, visit);
  });
}

// --- who waits there

namespace {
// What a fight between the two costs him, as a share of his life: levels alone don't say what his equipment is worth.
double costOf(const BeastKind& kind, const Character& who) {
  const int given = std::max(1, blowOf(who) - kind.guard / 4), taken = std::max(1, kind.blow - guardOf(who) / 4);
  return double(kind.hp) / given * taken / double(maxHp(who));
}
int preyFor(const Character& who) {
  constexpr double bearable = 0.15;  // several come at once
  int best = 1006, level = 0;
  for (const SampleRow& row : rowsOf("NPCInfo")) {
    const BeastKind* const kind = beastKind(row.number("index"));
    const bool lives = kind && kind->type == 1 && kind->back;  // warriors of a siege don't
    if (lives && kind->level > level && kind->level <= who.level + 1 && costOf(*kind, who) <= bearable)
      best = kind->index, level = kind->level;
  }
  return best;
}
constexpr int fewestBlows = 12, mostBlows = 40;                  // that a boss bears: others have fought it before
int blowsAgainst(const BeastKind& boss, const Character& who) {  // before it has felled him
  constexpr double itsPause = 1.5;
  return int(itsPause * double(maxHp(who)) / std::max(1, boss.blow - guardOf(who) / 4));
}
int weakestBoss() {  // the rows rise
  for (const SampleRow& row : rowsOf("NPCInfo"))
    if (const BeastKind* const kind = beastKind(row.number("index")); kind && kind->type == 2) return kind->index;
  return 0;
}
Cell withinReach(Player& player, Cell near) {  // not behind rocks
  const Field& field = *player.field;
  const Cell his = player.body()->at;
  return field.ground.free(near, [&](Cell one) { return field.occupied(one) || field.ground.step(his, one) == his; });
}
Beast& place(Player& player, int beast, Cell at) {
  auto its = std::make_unique<Beast>(*beastKind(beast), at);
  if (const Visit::Rules* const rules = visitOf(player).rules; rules && !rules->refills) its->back = 0;
  return static_cast<Beast&>(player.field->add(std::move(its)));
}
}  // namespace

void fillDungeon(Player& player, const std::vector<int>& beasts) {
  Field& field = *player.field;
  if (field.players().size() < 2)
    for (const Beast* const old : field.all<Beast>()) field.remove(old->unique);
  const Cell at = player.body()->at;
  for (int i = 0; const int beast : beasts) {
    place(player, beast, withinReach(player, {at.x + 3 + i % 4 * 2, at.y + 3 + i / 4 * 2}));
    ++i;
  }
}
void fillDungeon(Player& player, int count) { fillDungeon(player, std::vector(size_t(count), preyFor(player.me()))); }
bool comesBackToOthers(Player& player, const Visit& visit) { return visit.stage && player.field->players().size() > 1; }
Beast& placeBoss(Player& player, int beast) {
  const Cell at = player.body()->at;
  return placeBoss(player, beast ? beast : weakestBoss(), withinReach(player, {at.x + 5, at.y + 2}));
}
Beast& placeBoss(Player& player, int beast, Cell at) {
  Beast& boss = place(player, beast, at);
  const int blows = std::clamp(blowsAgainst(boss.kind, player.me()) * 2 / 3, fewestBlows, mostBlows);
  boss.frail = std::max(1.0, double(boss.hp) / (blows * std::max(1, blowOf(player.me()))));
  return boss;
}
Beast& sharedBoss(Player& player, int beast) {
  if (!beast) beast = weakestBoss();
  for (Beast* const one : player.field->all<Beast>())
    if (one->kind.index == beast && one->hp > 0) return *one;
  return placeBoss(player, beast);
}
int ifBearable(Player& player, int boss) {
  return blowsAgainst(*beastKind(boss), player.me()) > fewestBlows ? boss : 0;
}

// --- with a time for each day

namespace {
const OnDeed deeds(+[](Player& player, GoalType deed, int what, int) {
  Visit& visit = visitOf(player);
  if (!visit.rules) return;
  if (deed == GoalType::Move) {
    if (what == visit.map && visit.rules->arrives) visit.rules->arrives(player, visit);
    if (what != visit.map) end(player);  // he has fallen, or used a talisman
  }
  if (deed == GoalType::Kill && player.me().map == visit.map && visit.rules->kills)
    visit.rules->kills(player, visit, what);
});

void spend(Player& player, Visit& visit) {
  const auto [basic, paid] = timeOf(player, visit.dungeon);
  const double since = std::exchange(visit.since, player.world->time.now());
  const double used = std::min(player.world->time.now() - since, sinceDawn(*player.world));  // the rest was yesterday's
  const double free = std::min(basic, used);
  basic -= free;
  paid = std::max(0.0, paid - (used - free));
}
void tellTime(Player& player, int dungeon) {
  constexpr int isLeft = 325;
  const auto [basic, paid] = timeOf(player, dungeon);
  player.send(SP_Dungeon_Proc{.iResult = isLeft, .iDungeonID = dungeon, .uVar = uint32_t(basic + paid)});
}
void watchTime(Player& player, Visit& visit) {
  constexpr double grace = 5;  // clients leave by themselves
  spend(player, visit);
  const auto [basic, paid] = timeOf(player, visit.dungeon);
  if (basic + paid <= 0) return during(player, grace, [](Player& late, Visit&) { leave(late); });
  during(player, std::max(1.0, basic + paid), watchTime);
}
// Clients know their time from the way in, but not after a lost line.
void beginTime(Player& player, Visit& visit) {
  if (visit.stage++) during(player, 1, [](Player& back, Visit& its) { tellTime(back, its.dungeon); });
  watchTime(player, visit);
}
// Whose things are found there waits there.
int masterOf(Player& player, const Visit& visit) {
  const int things = dungeonRow(visit.dungeon, visit.floor)->number("drop");
  for (const SampleRow& row : rowsOf("NPCInfo"))
    if (const BeastKind& one = *beastKind(row.number("index")); one.isBoss() && one.drops == things)
      return ifBearable(player, one.index);
  return 0;
}
constexpr Visit::Rules timed{.arrives =
                                 [](Player& player, Visit& visit) {
                                   if (!comesBackToOthers(player, visit)) {
                                     fillDungeon(player, 8);
                                     placeBoss(player, masterOf(player, visit));
                                   }
                                   beginTime(player, visit);
                                 },
                             .kills = nullptr,
                             .leaves =
                                 [](Player& player, Visit& visit) {
                                   spend(player, visit);
                                   player.send(SP_Dungeon_Proc{.iDungeonID = visit.dungeon});
                                 }};

// So that he hears what is left now, also where his time runs.
bool spendSoFar(Player& player) {
  Visit& visit = visitOf(player);
  const bool runs = visit.rules && visit.rules->leaves == timed.leaves;
  if (runs) spend(player, visit);
  return runs;
}
// It doesn't run while he is away: a night would take the next day's.
const OnEntry goesAway(+[](Player& player) { spendSoFar(player); }, OnEntry::Leaves);
const OnEntry isBack(
    +[](Player& player) {
      Visit& visit = visitOf(player);
      if (!visit.rules || visit.rules->leaves != timed.leaves) return;
      visit.since = player.world->time.now();
      ++visit.stage;  // his way in may have been lost with the line
    },
    OnEntry::First);
// A new day's time: who is inside may stay, and an open window asks anew.
struct Dawn {
  bool told = false;
};
void waitForDawn(Player& player) {
  player.after(aDay - sinceDawn(*player.world), [](Player& player) {
    if (std::exchange(ofToday<Dawn>(player).told, true)) return;  // he had come more than once
    if (spendSoFar(player)) tellTime(player, visitOf(player).dungeon);
    player.send(SP_New_Sync{});
    waitForDawn(player);
  });
}
const OnEntry dawn(waitForDawn, OnEntry::First);

// --- together: who gathers strength calls the boss

void tellTogether(Player& player, const Visit& visit, int result = 0) {
  player.send(SP_COOP_DUNGEON_SCORE{._i32MaxScore = visit.wanted,
                                    ._i32CurrentScore = std::min(visit.done, visit.wanted),
                                    ._i32MaxBossCount = 1,
                                    ._i32CurrentBossCount = visit.won,
                                    ._i32Result = result});
}
// Others don't come back before he has fallen: who hunts by himself would go on with them.
void callBoss(Player& player, Visit& visit) {
  for (Beast* const other : player.field->all<Beast>()) other->back = 0;
  visit.boss = sharedBoss(player, visit.boss).kind.index;
}
constexpr Visit::Rules together{.arrives =
                                    [](Player& player, Visit& visit) {
                                      visit.wanted = 5;
                                      if (!comesBackToOthers(player, visit)) fillDungeon(player, 8);
                                      if (visit.done >= visit.wanted && !visit.won) callBoss(player, visit);
                                      beginTime(player, visit);
                                      tellTogether(player, visit);
                                    },
                                .kills =
                                    [](Player& player, Visit& visit, int beast) {
                                      ++visit.done;
                                      const bool won = !visit.won && visit.boss == beast;
                                      visit.won |= won;
                                      const bool comes = visit.done == visit.wanted;
                                      if (comes) callBoss(player, visit);
                                      if (won)
                                        during(player, 3, [](Player& winner, Visit&) { fillDungeon(winner, 8); });
                                      tellTogether(player, visit, comes ? 1 : won ? 2 : 0);
                                    },
                                .leaves = timed.leaves,
                                .together = true};

// --- everybody against everybody

struct Outlaw {
  std::string name;
  int score = 0;  // it stays when he leaves
};
std::vector<Outlaw> outlaws(Player& player) {  // the best first
  std::vector<Outlaw> all{{"흑풍", 300}, {"칠성", 220}, {"매화", 140}};
  for (Character* const one : player.world->characters())
    if (const int its = one->own.of<Outlaw>().score; its || one->unique == player.character)
      all.push_back({one->name, its});
  std::ranges::stable_sort(all, std::greater(), &Outlaw::score);
  return all;
}
void tellLawless(Player& player) {
  const std::vector<Outlaw> all = outlaws(player);
  const auto me = std::ranges::find(all, player.me().name, &Outlaw::name);
  player.send(SP_ANARCHY_SCORE{._i32Rank = int(me - all.begin()) + 1, ._i3Score = me->score});
}
constexpr Visit::Rules lawless{.arrives =
                                   [](Player& player, Visit& visit) {
                                     if (!comesBackToOthers(player, visit)) fillDungeon(player, 8);
                                     beginTime(player, visit);
                                     tellLawless(player);
                                   },
                               .kills =
                                   [](Player& player, Visit&, int) {
                                     player.me().own.of<Outlaw>().score += 10;
                                     tellLawless(player);
                                   },
                               .leaves = timed.leaves};
const OnRequest lawlessRanks(+[](Player& player, const CP_ANARCHY_RANKING&) {
  SP_ANARCHY_RANKING ranks;
  for (size_t i = 0; const Outlaw& one : outlaws(player)) {
    if (i == ranks.stRankInfo.size()) break;
    ranks.stRankInfo[i] = {int(i) + 1, one.score, one.name};
    ++i;
  }
  player.send(ranks);
});

// --- damage is counted

enum Phase { Waits = 1, Fights = 2, Over = 3, Ends = 4 };
int scoreTime(const Visit& visit, const char* column) { return row("DPSDungeonInfo", visit.dungeon)->number(column); }
void placeDoll(Player& player, const Visit& visit) {
  const Cell at = player.body()->at;
  place(player, row("DPSDungeonInfo", visit.dungeon)->number("npc"), {at.x + 2, at.y + 1});
}
void tellScore(Player& player, const Visit& visit, int seconds) {
  player.send(SP_DPS_DUNGEON_PROCESS{
      ._i32TotalDamage = visit.done, ._dwRemainTime = uint32_t(seconds), ._i32State = visit.stage});
}
void countDamage(Player& player, Visit& visit) {
  if (visit.stage != Fights || !player.field) return;
  const double left = visit.since + scoreTime(visit, "playTime") - player.world->time.now();
  for (Beast* const doll : player.field->all<Beast>()) {
    visit.done += doll->kind.hp - doll->hp;
    doll->hp = doll->kind.hp;  // it stands as before
  }
  if (left > 0) {
    tellScore(player, visit, int(left));
    return during(player, 1, countDamage);
  }
  visit.stage = Over;
  tellScore(player, visit, scoreTime(visit, "exitTime"));
  player.send(SP_DPS_DUNGEON_RESULT{._i32Score = visit.done, ._i32DungeonIndex = visit.dungeon});
  int& best = player.me().own.of<BestScore>().damage;
  best = std::max(best, visit.done);
  const SampleRow* reward = nullptr;  // the last one, whatever the score
  for (const SampleRow& row : rowsOf("DPSDungeonRewardInfo"))
    if (row.number("dungeon") == visit.dungeon && row.number("type") == 0) reward = &row;
  if (reward) giveReward(player, *reward);
  during(player, scoreTime(visit, "exitTime"), [](Player& late, Visit&) { leave(late); });
}
constexpr Visit::Rules scored{.arrives =
                                  [](Player& player, Visit& visit) {
                                    fillDungeon(player, 0);
                                    placeDoll(player, visit);
                                    if (visit.stage == Fights) return countDamage(player, visit);  // his line was down
                                    if (visit.stage == Over) return leave(player);
                                    visit.stage = Waits;
                                    tellScore(player, visit, scoreTime(visit, "readyTime"));
                                    during(player, scoreTime(visit, "readyTime"), [](Player& later, Visit& its) {
                                      if (its.stage != Waits) return;
                                      its.stage = Fights;
                                      its.since = later.world->time.now();
                                      countDamage(later, its);
                                    });
                                  },
                              .kills =
                                  [](Player& player, Visit& visit, int beast) {
                                    visit.done += beastKind(beast)->hp;
                                    placeDoll(player, visit);
                                  },
                              .leaves = [](Player& player, Visit&) { player.send(SP_Dungeon_Proc{.iDungeonType = 9}); },
                              .refills = false};

// --- the way in

const OnRequest info(+[](Player& player, const CP_Dungeon_Info&) {
  spendSoFar(player);
  SP_Dungeon_Info answer{._i32DPSDungeonRemainCount = ofToday<Allowed>(player).scores};
  size_t place = 0;
  for (const SampleRow& row : rowsOf("SpecialDungeonInfo")) {
    if (row.number("floor") != 1 || row.number("time") == 0 || place == answer.stDungeonTimeInfo.size()) continue;
    const auto [basic, paid] = timeOf(player, row.number("index"));
    answer.stDungeonTimeInfo[place++] = {row.number("index"), uint32_t(basic), uint32_t(paid)};
  }
  player.send(answer);
});

const Visit::Rules& rulesOf(int type) {
  return type == 4 ? together : type == 5 ? lawless : type == 9 ? scored : timed;
}
const OnRequest start(+[](Player& player, const CP_Dungeon_Start& asked) {
  const SampleRow* const row = dungeonRow(asked.iDungeonID, asked.iDungeonFloor);
  const int type = row ? row->number("type") : 0;
  Allowed& today = ofToday<Allowed>(player);
  const auto [basic, paid] = timeOf(player, asked.iDungeonID);
  const bool inTime = type == 9 ? today.scores > 0 : basic + paid >= 1;
  const int result = !row || visitOf(player).rules                                ? NotNow
                     : !inTime                                                    ? nothingLeft
                     : player.me().level < row->number("level")                   ? LowLevel
                     : !pay(player, row->number("costType"), row->number("cost")) ? NoMoney
                                                                                  : Fine;
  player.send(SP_Dungeon_Start{.iResult = result, .uRemainSec = uint32_t(basic), .uRemainSecAdd = uint32_t(paid)});
  if (result) return;
  if (type == 9) --today.scores;
  enter(
      player,
      {.rules = &rulesOf(type), .map = row->number("map"), .dungeon = asked.iDungeonID, .floor = asked.iDungeonFloor});
});
const OnRequest out(+[](Player& player, const CP_Dungeon_Out&) {
  if (visitOf(player).rules) return leave(player);
  player.send(SP_Dungeon_Proc{});
  player.enterMap(1001, {64, 60});
});

// --- boss raids: all who are in fight one boss, and are ranked by what they have done to it

SP_BOSS_RAID_PROCESS standing(Player& player) {
  std::vector<std::pair<int, Player*>> all;
  for (Player* const one : player.field->players()) {
    int& damage = visitOf(*one).done;  // stays when the boss has fallen
    for (Beast* const boss : player.field->all<Beast>()) damage = boss->wounds[one->character];
    all.emplace_back(damage, one);
  }
  std::ranges::stable_sort(all, std::greater(), &std::pair<int, Player*>::first);
  SP_BOSS_RAID_PROCESS news{._i32UseCnt = int(all.size())};
  for (size_t i = 0, place = 0; i < all.size(); ++i) {
    const auto [damage, one] = all[i];
    const int rank = int(i) + 1;
    news.i32TotalDamamge += damage;
    if (one == &player)
      news.stMyRank = {._i32Rank = rank, .i64Damage = damage};
    else if (place < news.stRank.size())
      news.stRank[place++] = {.strName = one->me().name, ._i32Rank = rank, .i64Damage = damage};
  }
  return news;
}
SP_BOSS_RAID_PROCESS tellRaid(Player& player, const Visit& visit, double seconds) {
  SP_BOSS_RAID_PROCESS news = standing(player);
  news._i32CurrentState = visit.stage;
  news._dwRemainTime = uint32_t(seconds);
  player.send(news);
  return news;
}
void watchRaid(Player& player, Visit& visit) {
  if (visit.stage != Fights) return;
  const double left = leftOf(player, visit, 600);
  if (left <= 0) return leave(player);
  tellRaid(player, visit, left);
  during(player, 2, watchRaid);
}
void meetBoss(Player& player, Visit& visit) {
  visit.stage = Fights;
  sharedBoss(player, 1005);
  watchRaid(player, visit);
}
void winRaid(Player& player, Visit& visit, int) {
  constexpr int goodbye = 30;
  visit.won = true;
  visit.stage = Ends;
  const SP_BOSS_RAID_PROCESS end = tellRaid(player, visit, goodbye);
  const int rank = end.stMyRank._i32Rank;
  const auto share = int(end.stMyRank.i64Damage * 1000 / std::max<int64_t>(1, end.i32TotalDamamge));
  player.send(SP_BOSS_RAID_CLEAR{
      ._i32Index = visit.dungeon, ._i32Floor = visit.floor, ._i32Rank = rank, ._i32Contribution = share});
  for (const SampleRow& row : rowsOf("BossRaidRewardInfo"))
    if (row.number("boss") == visit.dungeon && row.number("floor") == visit.floor &&
        row.number("first") <= rank && rank <= row.number("last"))
      giveReward(player, row);
  during(player, goodbye, [](Player& late, Visit&) { leave(late); });
}
constexpr Visit::Rules raid{
    .arrives =
        [](Player& player, Visit& visit) {
          constexpr int summons = 10;
          if (visit.won) return leave(player);
          if (visit.stage == Fights && player.field->all<Beast>().empty()) return winRaid(player, visit, 0);
          if (!visit.stage) {  // else his line was down
            fillDungeon(player, 0);
            visit.since = player.world->time.now() + summons;
            for (Player* const one : player.field->players())
              if (const int stage = visitOf(*one).stage; stage == Waits || stage == Fights)
                visit.since = visitOf(*one).since;
            visit.stage = Waits;
          }
          ++visit.number;  // what was to come is begun anew
          const double comes = std::max(0.0, leftOf(player, visit, 0));
          if (comes > 0) tellRaid(player, visit, comes);
          during(player, comes, meetBoss);
        },
    .kills = winRaid,
    .leaves = nullptr,
    .refills = false,
    .together = true};
void callToRaid(Player& player) {
  int floor = 0;
  for (const SampleRow& row : rowsOf("BossRaidInfo"))
    if (player.me().level >= row.number("level")) floor = std::max(floor, row.number("floor"));
  player.send(SP_BOSS_RAID_ALERT{._i32Type = 1, ._i32DungeonIndex = 1, ._i32EnterableFloor = floor});
}
const OnEntry raidCalls(callToRaid);
const OnDeed raidGrows(+[](Player& player, GoalType deed, int, int) {
  if (deed == GoalType::LevelAttain) callToRaid(player);
});
const OnRequest raidInfo(+[](Player& player, const CP_BOSS_RAID_INFO&) {
  player.send(SP_BOSS_RAID_INFO{.i32RemainEnterCount = ofToday<Allowed>(player).raids, .i32DefaultEnterCount = 3});
});
const OnRequest raidIn(+[](Player& player, const CP_ENTER_BOSS_RAID& asked) {
  const SampleRow* found = nullptr;
  for (const SampleRow& row : rowsOf("BossRaidInfo"))
    if (row.number("index") == asked.i32BossIndex && row.number("floor") == asked.i32Floor) found = &row;
  int& entries = ofToday<Allowed>(player).raids;
  const int result = !found || visitOf(player).rules                                  ? NotNow
                     : entries < 1                                                    ? nothingLeft
                     : player.me().level < found->number("level")                     ? LowLevel
                     : !pay(player, found->number("costType"), found->number("cost")) ? NoMoney
                                                                                      : Fine;
  player.send(SP_ENTER_BOSS_RAID{.i32Result = result});
  if (result) return;
  --entries;
  enter(player, {.rules = &raid, .map = found->number("map"), .dungeon = asked.i32BossIndex, .floor = asked.i32Floor});
});
const OnRequest raidOut(+[](Player& player, const CP_EXIT_BOSS_RAID&) {
  player.send(SP_EXIT_BOSS_RAID{});
  leave(player);
});
}  // namespace

void giveReward(Player& player, const SampleRow& row) {
  for (const char* const place : {"1", "2", "3", "4"})
    if (const int item = row.number(std::string("item") + place))
      giveOrSend(player, item, row.number(std::string("count") + place));
}

int addDungeonTime(Player& player, int item, int count) {
  constexpr int seconds = 600;
  for (const SampleRow& row : rowsOf("SpecialDungeonInfo")) {
    if (row.number("chargeItem") != item) continue;
    const int dungeon = row.number("index");
    spendSoFar(player);
    timeOf(player, dungeon).second += seconds * count;
    tellTime(player, dungeon);
    return Fine;
  }
  return addContestTime(player, item, count);
}
uint32_t paidTime(Player& player, int dungeon) { return uint32_t(timeOf(player, dungeon).second); }

}  // namespace sandbox
