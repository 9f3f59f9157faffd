// Dungeons that a party enters together, and those that everybody enters once a day.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Dungeons.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/dungeons/Dungeons.h"
#include "sandbox/game/friends/Friends.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/mail/Mail.h"
#include "sandbox/game/party/Companions.h"

namespace sandbox {
namespace {
struct Ended {
  int dungeon = 0, difficulty = 0;
  bool won = false, due = false;  // due: the reward wasn't taken yet
  bool daily = false;
};
struct Daily {
  std::set<int> entered;
};

// --- of parties

const SampleRow* partyRow(int dungeon, int difficulty) {
  for (const SampleRow& row : rowsOf("PartyDungeonInfo"))
    if (row.number("index") == dungeon && row.number("difficulty") == difficulty) return &row;
  return nullptr;
}
std::vector<Character*> partners(Player& player) {  // without himself
  std::vector<Character*> all;
  World& world = *player.world;
  for (Player* const other : world.players)
    if (other != &player && other->inWorld && together(world, player.character, other->character))
      all.push_back(&other->me());
  for (const auto& its : world.companions)
    if (together(world, player.character, its->who.unique)) all.push_back(&its->who);
  return all;
}

std::vector<Player*> inside(Player& player) {  // of the party's players; himself too
  std::vector<Player*> all{&player};
  for (const Character* const one : partners(player))
    if (Player* const other = player.world->playerOf(one->unique))
      if (visitOf(*other).rules == visitOf(player).rules && other->field == player.field) all.push_back(other);
  return all;
}

void goal(Player& player, const Visit& visit) {
  player.send(SP_PARTY_DUNGEON_TARGET{.i32type = visit.stage,
                                      .i32TargetIndex = 1,  // anybody
                                      .i32TargetCount = visit.wanted,
                                      .i32CurCount = visit.done});
}
enum Talk { GoesOn, Begins, BossComes, Won = 6 };
void talk(Player& player, const Visit& visit, Talk type) {
  player.send(SP_PARTY_DUNGEON_TALK{
      .i32PartyDungeonIndex = visit.dungeon, .i32PartyDungeonDifficulty = visit.floor, .type = type});
}
const Visit* visitOfPartner(Player& player) {  // who is in already
  for (Player* const one : inside(player))
    if (one != &player && visitOf(*one).stage) return &visitOf(*one);
  return nullptr;
}
void waitsFor(Player& player, const Visit& visit) {  // others may have felled some while he was away
  const int left = int(player.field->all<Beast>().size());
  if (visit.stage == 1 && (visit.done == 0 || left < visit.wanted - visit.done)) fillDungeon(player, visit.wanted + 2);
  if (visit.stage == 2 && !visit.won) sharedBoss(player, visit.boss);
}
constexpr Visit::Rules ofParty{
    .arrives =
        [](Player& player, Visit& visit) {
          const bool comesBack = visit.stage != 0;  // his line was down
          if (const Visit* const theirs = visitOfPartner(player)) {
            const int number = visit.number;
            visit = *theirs;
            visit.number = number;
          } else {
            if (!comesBack) visit.stage = 1, visit.wanted = 2 + visit.floor;
            waitsFor(player, visit);
          }
          talk(player, visit, visit.won ? Won : comesBack ? GoesOn : Begins);
          const double left = std::max(1.0, leftOf(player, visit, 600));
          if (!visit.won) player.send(SP_PARTY_DUNGEON_TIME_START{.ui32DungeonLimitTime = uint32_t(left)});
          goal(player, visit);
          during(player, left, [](Player& late, Visit& its) {
            if (!its.won) late.send(SP_PARTY_DUNGEON_OUT{}), leave(late);
          });
        },
    .kills =
        [](Player& player, Visit& visit, int beast) {  // each of them hears of what the others fell
          if (visit.won || (visit.stage == 2 && beast != visit.boss)) return;
          ++visit.done;
          goal(player, visit);
          if (visit.done < visit.wanted) return;
          if (visit.stage == 2) {
            visit.won = true;
            player.send(SP_PARTY_DUNGEON_TIME_STOP{});
            return during(player, falls, [](Player& winner, Visit& its) { talk(winner, its, Won); });
          }
          const Visit* const theirs = visitOfPartner(player);
          const int wanted = numbers(*partyRow(visit.dungeon, visit.floor), "clearTargets").back();
          visit.boss =
              theirs && theirs->stage == 2 ? theirs->boss : placeBoss(player, ifBearable(player, wanted)).kind.index;
          visit.stage = 2;
          visit.done = 0;
          visit.wanted = 1;
          player.send(SP_PARTY_DUNGEON_CLEAR{.type = 1});
          talk(player, visit, BossComes);
          goal(player, visit);
        },
    .leaves =
        [](Player& player, Visit& visit) {
          player.me().own.of<Ended>() = {visit.dungeon, visit.floor, visit.won, true};
        },
    .refills = false};  // who hunts by himself would go on with them and leave the boss alone

// Where he wants to go, until he is in: a leader by his choice, the others by saying that they are ready.
void wish(Player& player, int dungeon, int difficulty) {
  Visit& visit = visitOf(player);
  if (!visit.rules) visit.dungeon = dungeon, visit.floor = difficulty;
}
PartyDungeonMemberInfo listed(World& world, Character& who) {
  const Guild* const its = guildOf(world, who);
  return {.dwCharunique = who.unique,
          .charName = who.name,
          .munpaName = its ? its->name : "",
          .imunpaIconIDX = its ? its->mark._i32SymbolIndex : 0};
}
constexpr int ticket = 5002;  // paid for the reward: without one nobody needs to set out
const OnRequest setting(+[](Player& player, const CP_PARTY_DUNGEON_SETTING& asked) {
  const SampleRow* const row = partyRow(asked.i32PartyDungeonIndex, asked.i32PartyDungeonDifficulty);
  const bool may = row && !visitOf(player).rules && !follows(*player.world, player.character);
  const int result = !may ? NotNow : count(player.me(), ticket) < row->number("tickets") ? NotEnough : Fine;
  SP_PARTY_DUNGEON_SETTING answer{.result = result,
                                  .i32PartyDungeonIndex = asked.i32PartyDungeonIndex,
                                  .i32PartyDungeonDifficulty = asked.i32PartyDungeonDifficulty};
  answer.sPartyDungeonMemberInfo[0] = listed(*player.world, player.me());
  size_t seat = 1;
  for (Character* const one : partners(player))
    if (seat < answer.sPartyDungeonMemberInfo.size())
      answer.sPartyDungeonMemberInfo[seat++] = listed(*player.world, *one);
  player.send(answer);
  if (answer.result) return;
  wish(player, asked.i32PartyDungeonIndex, asked.i32PartyDungeonDifficulty);
  for (const Character* const one : partners(player)) {
    const Number who = one->unique;
    if (Player* const other = player.world->playerOf(who))
      other->send(SP_PARTY_DUNGEON_CONFIRM{.i32PartyDungeonIndex = asked.i32PartyDungeonIndex,
                                           .i32PartyDungeonDifficulty = asked.i32PartyDungeonDifficulty,
                                           .dwCharName = player.me().name});
    else  // whom the operator plays is always ready
      player.after(1.5, [who](Player& later) { later.send(SP_PARTY_DUNGEON_CONFIRM_RESULT{.i32Charunique = who}); });
  }
});
void goIn(Player& player, const SampleRow& row) {
  player.send(SP_PARTY_DUNGEON_START{});
  enter(
      player,
      {.rules = &ofParty, .map = row.number("map"), .dungeon = row.number("index"), .floor = row.number("difficulty")});
}
// The others may be in there when he has made up his mind.
bool isFoughtByPartners(Player& player, int dungeon, int difficulty) {
  return std::ranges::any_of(partners(player), [&](const Character* one) {
    Player* const other = player.world->playerOf(one->unique);
    const Visit* const its = other ? &visitOf(*other) : nullptr;
    return its && its->rules == &ofParty && !its->won && its->dungeon == dungeon && its->floor == difficulty;
  });
}
const OnRequest ready(+[](Player& player, const CP_PARTY_DUNGEON_CONFIRM_RESULT& asked) {
  constexpr int refuses = 1;
  const bool comes = asked.result == Fine && !visitOf(player).rules;
  const SP_PARTY_DUNGEON_CONFIRM_RESULT answer{.i32Charunique = player.character, .result = comes ? Fine : refuses};
  player.send(answer);
  if (!comes && asked.result == Fine) player.send(SP_PARTY_DUNGEON_CANCLE{});  // he is in another dungeon
  const int dungeon = comes ? asked.i32PartyDungeonIndex : 0, difficulty = comes ? asked.i32PartyDungeonDifficulty : 0;
  wish(player, dungeon, difficulty);
  for (const Character* const one : partners(player))
    if (Player* const other = player.world->playerOf(one->unique)) other->send(answer);
  const SampleRow* const row = comes ? partyRow(dungeon, difficulty) : nullptr;
  if (row && isFoughtByPartners(player, dungeon, difficulty)) goIn(player, *row);
});
void callOff(Player& player) {  // for the others
  for (const Character* const one : partners(player))
    if (Player* const other = player.world->playerOf(one->unique)) {
      wish(*other, 0, 0);
      other->send(SP_PARTY_DUNGEON_CANCLE{});
    }
}
const OnRequest cancel(+[](Player& player, const CP_PARTY_DUNGEON_CANCLE&) {
  player.send(SP_PARTY_DUNGEON_CANCLE{});
  wish(player, 0, 0);
  callOff(player);
});
const OnEntry lineLost(missesDungeon, OnEntry::Leaves);
const OnRequest start(+[](Player& player, const CP_PARTY_DUNGEON_START&) {
  const Visit wanted = visitOf(player);
  const SampleRow* const row =
      wanted.rules || follows(*player.world, player.character) ? nullptr : partyRow(wanted.dungeon, wanted.floor);
  if (!row) return player.send(SP_PARTY_DUNGEON_START{.result = NotNow});
  const auto comes = [&](const Visit& its) {
    return !its.rules && its.dungeon == wanted.dungeon && its.floor == wanted.floor;
  };
  std::vector<Player*> all{&player};
  for (const Character* const one : partners(player))
    if (Player* const other = player.world->playerOf(one->unique); other && comes(visitOf(*other)))
      all.push_back(other);
  for (Player* const one : all) goIn(*one, *row);
});
const OnRequest out(+[](Player& player, const CP_PARTY_DUNGEON_OUT&) {
  player.send(SP_PARTY_DUNGEON_OUT{});
  leave(player);
});
const OnRequest rise(+[](Player& player, const CP_PARTY_DUNGEON_RESSURCETION&) {
  player.send(SP_PARTY_DUNGEON_RESSURCETION{});
  player.enterMap(player.me().map, entrance);
});

const OnRequest partyReward(+[](Player& player, const CP_PARTY_DUNGEON_REWARD& asked) {
  Ended& ended = player.me().own.of<Ended>();
  const SampleRow* const row = ended.due && !ended.daily ? partyRow(ended.dungeon, ended.difficulty) : nullptr;
  const int times = std::max(1, asked.i32Count);
  SP_PARTY_DUNGEON_REWARD answer{.i32Result = NotNow};
  if (row && ended.won && lose(player, ticket, times * row->number("tickets"))) {
    answer.i32Result = Fine;
    const std::vector<int> items = numbers(*row, "rewards"), counts = numbers(*row, "rewardCounts");
    for (size_t i = 0; i < std::min(items.size(), answer.i32RewardIndex.size()); ++i) {
      answer.i32RewardIndex[i] = items[i];
      answer.i32RewardCount[i] = oneOf(counts, int(i)) * times;
      giveOrSend(player, items[i], answer.i32RewardCount[i]);
    }
  }
  ended.due = false;
  player.send(answer);
});

// --- once a day

const SampleRow* dailyRow(int dungeon, int floor) {
  for (const SampleRow& row : rowsOf("DailyDungeonInfo"))
    if (row.number("index") == dungeon && row.number("floor") == floor) return &row;
  return nullptr;
}
constexpr Visit::Rules daily{
    .arrives =
        [](Player& player, Visit& visit) {
          visit.wanted = 3;
          fillDungeon(player, visit.wanted);
          player.send(
              SP_PARTY_DUNGEON_TARGET{.i32TargetIndex = 1, .i32TargetCount = visit.wanted, .i32CurCount = visit.done});
          if (visit.won) return player.send(SP_DAILY_CLEAR{});  // his line was down
          const double left = leftOf(player, visit, dailyRow(visit.dungeon, visit.floor)->number("time"));
          player.send(SP_PARTY_DUNGEON_TIME_START{.ui32DungeonLimitTime = uint32_t(std::max(1.0, left))});
          during(player, left, [](Player& late, Visit& its) {
            if (!its.won) late.send(SP_DAILY_CLEAR{.i32Result = 1});
          });
        },
    .kills =
        [](Player& player, Visit& visit, int) {
          if (visit.won) return;
          player.send(SP_PARTY_DUNGEON_TARGET{
              .i32TargetIndex = 1, .i32TargetCount = visit.wanted, .i32CurCount = ++visit.done});
          if (visit.done < visit.wanted) return;
          visit.won = true;
          during(player, falls, [](Player& winner, Visit&) { winner.send(SP_DAILY_CLEAR{}); });
        },
    .leaves =
        [](Player& player, Visit& visit) {
          player.me().own.of<Ended>() = {visit.dungeon, visit.floor, visit.won, true, true};
        },
    .refills = false};

const OnRequest dailyInfo(+[](Player& player, const CP_DAILY_DUNGEON_INFO&) {
  SP_DAILY_DUNGEON_INFO answer;
  size_t place = 0;
  for (const SampleRow& row : rowsOf("DailyDungeonInfo"))
    if (row.number("floor") == 1 && place < answer.i32Index.size()) {
      answer.i32Index[place] = row.number("index");
      answer.i32Count[place++] = ofToday<Daily>(player).entered.count(row.number("index")) ? 0 : 1;
    }
  player.send(answer);
});
const OnRequest dailyStart(+[](Player& player, const CP_DAILY_DUNGEON_START& asked) {
  const SampleRow* const row = dailyRow(asked.i32DailyDungeonIndex, asked.i32DailyDungeonFloor);
  std::set<int>& entered = ofToday<Daily>(player).entered;
  const int result = !row || visitOf(player).rules || entered.count(asked.i32DailyDungeonIndex) ? NotNow
                     : !pay(player, 0, row->number("cost"))                                     ? NoMoney
                                                                                                : Fine;
  player.send(SP_DAILY_DUNGEON_START{.Result = result});
  if (result) return;
  entered.insert(asked.i32DailyDungeonIndex);
  enter(player, {.rules = &daily,
                 .map = row->number("map"),
                 .dungeon = asked.i32DailyDungeonIndex,
                 .floor = asked.i32DailyDungeonFloor});
});
const OnRequest dailyOut(+[](Player& player, const CP_DAILY_DUNGEON_OUT&) {
  player.send(SP_DAILY_DUNGEON_OUT{});
  leave(player);
});
const OnRequest dailyReward(+[](Player& player, const CP_DAILY_DUNGEON_REWARD&) {
  Ended& ended = player.me().own.of<Ended>();
  const SampleRow* const row = ended.due && ended.daily ? dailyRow(ended.dungeon, ended.difficulty) : nullptr;
  SP_DAILY_DUNGEON_REWARD answer{.i32Result = row && ended.won ? Fine : NotNow};
  if (!answer.i32Result) {
    const std::vector<int> items = numbers(*row, "explains");
    for (size_t i = 0; i < std::min(items.size(), answer.i32ItemIndex.size()); ++i) {
      answer.i32ItemIndex[i] = items[i];
      answer.i32Itemcount[i] = 3;
      giveOrSend(player, items[i], 3);
    }
  }
  ended.due = false;
  player.send(answer);
});
}  // namespace

bool fightsForParty(Player& player) { return visitOf(player).rules == &ofParty; }
void missesDungeon(Player& player) {
  constexpr int gone = 2;
  const Visit its = visitOf(player);
  if (its.rules) return;  // they are in
  wish(player, 0, 0);
  if (!follows(*player.world, player.character)) return its.dungeon ? callOff(player) : void();
  for (const Character* const one : partners(player))
    if (Player* const other = player.world->playerOf(one->unique))
      other->send(SP_PARTY_DUNGEON_CONFIRM_RESULT{.i32Charunique = player.character, .result = gone});
}
}  // namespace sandbox
