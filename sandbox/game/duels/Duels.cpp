// Fights between players: their books, revenge, those whom everybody may hunt, and who is best.
#include "sandbox/game/duels/Duels.h"

#include "net/packets/Rivals.h"
#include "net/packets/Social.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/party/Companions.h"

namespace sandbox {
namespace {
constexpr int diamonds = 2, coins = 0;
// Players whom nobody ever meets, from 900 on: the worst killer first.
constexpr const char* strangers[] = {"들쥐",   "곰발바닥", "먹구름", "청풍",   "흰까치", "바위손",
                                     "외눈이", "검은개",   "무쇠팔", "밤손님", "칼잡이", "도끼"};
int jobOf(int stranger) { return 1 + stranger % 5; }

// He lives at the ring, and wins most of the time.
const Character* duellist(World& world) {
  constexpr int mountain = 1002;
  world.field(world.channels[0].number, mountain);  // where he is as soon as the place is
  return world.named("칼바람");
}

struct Fight {
  Number other = 0;
  uint32_t time = 0;
  std::string name;
  int job = 1, points = 0;
  bool won = false, used = false;
};
struct Fights {
  std::vector<Fight> all;  // the latest first
  int kills = 0, points = 0;
  CP_KillingBook_Msg messages;
};

// What happened before this world began.
Fights& fightsOf(World& world, Character& who) {
  Fights& its = who.own.of<Fights>();
  if (!its.all.empty()) return its;
  for (int i = 0; i < 58; ++i)
    its.all.push_back({.other = 900u + uint32_t(i % 6),
                       .time = world.time.stamp(-3600.0 * (i + 2)),
                       .name = strangers[i % 6],
                       .job = jobOf(i % 6),
                       .points = i % 3 ? 20 : -30,
                       .won = i % 3 != 0,
                       .used = i > 4});
  if (const Character* const rival = duellist(world))
    its.all.insert(its.all.begin(), {.other = rival->unique,
                                     .time = world.time.stamp(-600),
                                     .name = rival->name,
                                     .job = rival->job,
                                     .points = -30});
  return its;
}
// Players who have felled others, the worst first.
std::vector<Character*> fellers(World& world) {
  std::vector<Character*> all = world.characters();
  std::erase_if(all, [](Character* one) { return one->own.of<Fights>().kills <= 0; });
  std::ranges::stable_sort(all, std::greater(), [](Character* one) { return one->own.of<Fights>().kills; });
  return all;
}
void tellPoints(World& world, const Character& who, const Fights& its) {
  if (Player* const player = world.playerOf(who.unique))
    player->send(SP_PcKill{.iKillCnt = its.kills, .iTendency = its.points});
}
const OnEntry kept(+[](Player& player) {
  const Fights& his = player.me().own.of<Fights>();
  if (his.kills != 0 || his.points != 0) tellPoints(*player.world, player.me(), his);
});

const OnRequest book(+[](Player& player, const CP_KillingBook_List& asked) {
  constexpr size_t length = 50;
  constexpr uint32_t isUsed = 1, won = 1 << 12;
  const Fights& its = fightsOf(*player.world, player.me());
  SP_KillingBook_List list{.m_dwMsgOnOff = its.messages.m_dwMsgOnOff,
                           .strWinMsg = its.messages.strWinMsg,
                           .strLoseMsg = its.messages.strLoseMsg,
                           .strMonkeyMsg = its.messages.strMonkeyMsg,
                           .i32CurrentPage = asked.i32Page,
                           .i32PageEnd = uint32_t((its.all.size() - 1) / length)};
  for (size_t i = 0, at = asked.i32Page * length; i < length && at + i < its.all.size(); ++i) {
    const Fight& one = its.all[at + i];
    KillingBookRecord_New& record = list.m_KillingBookList[i];
    record._ui32DetailInfo = (one.used ? isUsed : 0) | uint32_t(one.job) << 8 | (one.won ? won : 0);
    record._ui32TimeStamp = one.time;
    record.m_TargetName = one.name;
    record._i32Point = one.points;
    record._ui32Unique = one.other;
  }
  player.send(list);
});
const OnRequest messages(+[](Player& player, const CP_KillingBook_Msg& asked) {
  fightsOf(*player.world, player.me()).messages = asked;
  player.send(SP_KillingBook_Msg{});
});

// To somebody who is here, for a price.
int comeTo(Player& player, Number whom, int price) {
  World& world = *player.world;
  if (player.me().hp <= 0) return NotNow;
  if (!isHere(world, whom)) return SignedOut;
  if (!isOpenCountry(world.character(whom)->map)) return NotNow;  // a dungeon is for those who went in
  return pay(player, diamonds, price) ? Fine : NoMoney;
}
void go(Player& player, Number whom) {
  if (const Character* const other = player.world->character(whom))
    player.enterMap(other->map, {other->x + 1, other->y});
}
// What he has written for those whom he has felled.
void mock(Player& player, Number whom) {
  constexpr uint32_t mockery = 9;
  const Character& me = player.me();
  const std::string words = fightsOf(*player.world, player.me()).messages.strMonkeyMsg;
  if (Player* const other = player.world->playerOf(whom))
    other->send(SP_Chat{.uDetail = mockery | uint32_t(me.model) << 4,
                        .uFieldUnique = me.unique,
                        .Name = me.name,
                        .Msg = words.empty() ? "벌써 끝이오?" : words});
}
const OnRequest revenge(+[](Player& player, const CP_Revenge& asked) {
  constexpr int mockery = 1;
  const auto answer = [&](int result) { player.send(SP_Revenge{.iResult = result}); };
  std::vector<Fight>& all = fightsOf(*player.world, player.me()).all;
  const auto one = std::find_if(all.begin(), all.end(), [&](const Fight& each) {
    return each.time == asked._ui32RecordTimestamp && each.other == asked._ui32RecordCharUnique;
  });
  const bool mocks = asked._i32Type == mockery;
  if (one == all.end() || one->used || one->won != mocks) return answer(NotNow);
  const int result = !mocks                               ? comeTo(player, one->other, 100)
                     : !isHere(*player.world, one->other) ? SignedOut
                     : pay(player, coins, 5000)           ? Fine
                                                          : NoMoney;
  one->used = result == Fine;
  answer(result);
  if (result == Fine) mocks ? mock(player, one->other) : go(player, one->other);
});

// --- killers

struct Killer {
  Number unique = 0;
  std::string name;
  int job = 1, kills = 0, deaths = 0;
  uint32_t seen = 0;  // 0: is here
};
std::vector<Killer> killers(World& world) {
  std::vector<Killer> all;
  if (const Character* const rival = duellist(world)) {
    const bool here = isHere(world, rival->unique);
    all.push_back({rival->unique, rival->name, rival->job, 412, 35, here ? 0 : std::max(1u, rival->saved)});
  }
  for (Character* const one : fellers(world)) {
    const bool here = isHere(world, one->unique);
    all.push_back(
        {one->unique, one->name, one->job, one->own.of<Fights>().kills, 0, here ? 0 : std::max(1u, one->saved)});
  }
  for (int i = 0; i < int(std::size(strangers)); ++i)
    all.push_back(
        {900u + uint32_t(i), strangers[i], jobOf(i), 230 - 17 * i, 20 + 3 * i, world.time.stamp(-7200.0 * (i + 1))});
  std::ranges::stable_sort(all, std::greater(), &Killer::kills);
  return all;
}
const OnRequest villains(+[](Player& player, const CP_VILLAIN_RANK_LIST&) {
  SP_VILLAIN_RANK_LIST list;
  size_t place = 0;
  for (const Killer& one : killers(*player.world)) {
    if (place == list._aVillainRankList.size()) break;
    stVillainInfo_Client& its = list._aVillainRankList[place++];
    its._dwCharunique = one.unique;
    its._i32JobCode = one.job;
    its._wUserNickName = one.name;
    its._dwLastLoginTimeStamp = one.seen;
    its._bIsPlay = !one.seen;
    if (one.unique == player.character) list._i32MyRank = int(place);
  }
  player.send(list);
});
const OnRequest hunt(+[](Player& player, const CP_VILLAIN_WARP& asked) {
  const int result = comeTo(player, asked._dwCharunique, 30);
  player.send(SP_VILLAIN_WARP{._i32Result = result, ._dwCharunique = asked._dwCharunique});
  if (result == Fine) go(player, asked._dwCharunique);
});
int bountyOf(const Killer& one) { return (one.kills / 10 + 1) * 10'000; }
const OnRequest ofWorld(+[](Player& player, const CP_WORLD_HAKSALLIST& asked) {
  constexpr uint32_t here = 1 << 12;
  const std::vector<Killer> all = killers(*player.world);
  SP_WORLD_HAKSALLIST page{._32Page = std::max(1, asked._i32Page)};
  const size_t length = page._stHaksalPlayerInfo.size(), first = size_t(page._32Page - 1) * length;
  for (size_t i = 0; i < length && first + i < all.size(); ++i) {
    const Killer& one = all[first + i];
    stServerHaksalPlayerInfo& its = page._stHaksalPlayerInfo[i];
    its._ui32CharUnique = one.unique;
    its._ui32Detail = uint32_t(one.job) | (one.seen ? 0 : here);
    its._ui32KillDeath = uint32_t(one.kills) | uint32_t(one.deaths) << 16;
    its._wcName = one.name;
    its._ui32LastLoginTime = one.seen;
    its._ui32ExpectReward = uint32_t(bountyOf(one));
  }
  player.send(page);
});
const OnRequest follow(+[](Player& player, const CP_MAP_KWANGSAL_WARP& asked) {
  const int result = comeTo(player, asked._i32TargetUnique, 30);
  player.send(SP_MAP_KWANGSAL_WARP{._32Result = result});
  if (result == Fine) go(player, asked._i32TargetUnique);
});

// --- who is best

const OnRequest ranking(+[](Player& player, const CP_RANKING& asked) {
  constexpr int power = 0, level = 3;
  const Character& me = player.me();
  const Guild* const guild = guildOf(player);
  SP_RANKING list{._iType = asked._iType};
  const bool byLevel = asked._iType == level;
  const int job = asked._iType - level;  // from 1 on: whose damage counts
  const int others = job < 1 ? 29 : 5;
  const int step = byLevel ? 1 : 137, least = byLevel ? 10 : 0;
  const auto scoreAt = [&](int rank) { return (others + 2 - rank) * step + least; };
  const int score = byLevel                 ? me.level
                    : asked._iType == power ? powerOf(me)
                    : job < 1               ? std::max(0, fightsOf(*player.world, player.me()).points)
                    : me.job == job         ? player.me().own.of<BestScore>().damage
                                            : 0;
  const int mine = score ? std::clamp(others + 2 - (score - least) / step, 1, others + 1) : 0;  // 0: none
  static constexpr const char* first[] = {"맑은", "붉은", "푸른", "검은", "흰"};
  static constexpr const char* second[] = {"호랑이", "구름", "매화", "바람", "달", "솔개"};
  const auto fill = [&](stRankingInfo& one, int rank) {
    one.i32rank = rank;
    one._i32score = one._i32lastscore = rank == mine ? score : scoreAt(rank);
    if (rank == mine) {
      one.dwcharunique = me.unique;
      one._wUserName = me.name;
      one.m_byJob = uint8_t(me.job);
      if (guild) one.dwGuildunique = guild->unique, one._wGuildName = guild->name;
      return;
    }
    const int who = job < 1 ? rank * 7 % 30 : job * 6 - rank;  // six of each job
    one.dwcharunique = Number(800 + who);
    one._wUserName = std::string(first[who % 5]) + second[who % 6];
    one.m_byJob = uint8_t(1 + who / 6);
    one._i32lastrank = rank + rank % 3 - 1;
    one._i32lastscore -= (rank % 4 - 1) * (step / 20);
  };
  for (int rank = 1; rank <= others + 1; ++rank) fill(list._powerRankList[size_t(rank) - 1], rank);
  fill(list._myRank, mine);
  player.send(list);
});
}  // namespace

std::string victorsMessage(World& world, Number killer) {
  Character* const who = world.character(killer);
  if (!who) return {};
  const CP_KillingBook_Msg& its = fightsOf(world, *who).messages;
  constexpr uint32_t isOff = 1 | 2;  // with all others, or alone
  return its.m_dwMsgOnOff & isOff ? "" : its.strWinMsg.str();
}
void noteDuel(World& world, const Character& winner, const Character& loser) {
  constexpr int gain = 20, cost = -30;
  const auto note = [&](const Character& who, const Character& other, bool won) {
    Character* const one = world.character(who.unique);
    if (!one) return;
    Fights& its = fightsOf(world, *one);
    its.all.insert(its.all.begin(), {.other = other.unique,
                                     .time = world.time.stamp(),
                                     .name = other.name,
                                     .job = other.job,
                                     .points = won ? gain : cost,
                                     .won = won});
    its.kills += won;
    its.points += won ? gain : cost;
    tellPoints(world, *one, its);
    noteFight(world, *one, other, won);
  };
  note(winner, loser, true);
  note(loser, winner, false);
  if (Player* const victor = world.playerOf(winner.unique))
    for (const Killer& one : killers(world))
      if (one.unique == loser.unique) earn(*victor, bountyOf(one), loser.unique);
}

}  // namespace sandbox
