// The story and what people ask for, from the offer to the reward.
#include "sandbox/game/quests/Quests.h"

#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Quests.h"
#include "net/packets/Settings.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/guild/Guild.h"
#include "sandbox/game/quests/Missions.h"

namespace sandbox {
namespace {
enum Kind {
  AcceptMain = 1,
  Complete = 2,
  RewardMain = 3,
  GoMain = 4,
  AcceptSub = 10,
  GiveUpSub = 11,
  GoSub = 12,
  RewardSubOld = 13,
  RewardSub = 20,
  AcceptSpecial = 40,
  GoSpecial = 41,
  RewardSpecial = 42,
  Goal = 100,
  TalkBegins = 110,
  TalkEnds = 111,
  Words = 112,
  Relay = 113,
  Escape = 114
};

struct Wanted {
  GoalType type;
  int target, from, count;
};
Wanted goal(const SampleRow& quest, int place, int job) {
  const auto cell = [&](const char* column) { return fmt::format("{}{}", column, place + 1); };
  return {GoalType(quest.number(cell("goal"))), oneOf(numbers(quest, cell("targets")), job - 1),
          quest.number(cell("inner")), std::max(1, quest.number(cell("count")))};
}

Quest* find(Quests& all, int index) {
  if (index == 0) return nullptr;
  if (all.main.index == index) return &all.main;
  if (all.special.index == index) return &all.special;
  for (Quest& one : all.others)
    if (one.index == index) return &one;
  return nullptr;
}

void tell(Player& player, int kind, int quest, int place = 0, int value = 0) {
  player.send(SP_Quest_Process{.iQIDX = quest, .iType = kind, .iGoalNum = place, .iVar = value});
}
void answer(Player& player, const CP_Quest_Process& asked, int result, int value = 0) {
  player.send(
      SP_Quest_Process{.iResult = result, .iQIDX = asked.iQIDX, .iType = asked.iType, .iVar = value, .bAnswer = true});
}

bool wears(const Character& who, int item) {
  for (const uint64_t unique : who.worn[size_t(who.wornSet)])
    for (const Item& one : who.bag)
      if (unique && one.unique == unique && one.index == item) return true;
  return false;
}
// What was reached before somebody asked for it, or is simply so.
int standing(const Character& who, const Wanted& wanted) {
  switch (wanted.type) {
    case GoalType::Move: return who.map == wanted.target;
    case GoalType::Get: return count(who, wanted.target);
    case GoalType::Wear: return wears(who, wanted.target);
    case GoalType::SkillBookUse: return int(who.skills.count(wanted.target));
    case GoalType::LevelAttainment:
    case GoalType::LevelAttain: return who.level;
    default: return 0;
  }
}

void complete(Player& player, Quest& quest, const SampleRow& row);

void look(Player& player, Quest& quest, GoalType deed = GoalType::Nothing, int what = 0, int count = 0) {
  const SampleRow* const its = row("QuestInfo", quest.index);
  if (!its || !quest.running || quest.done) return;
  Character& me = player.me();
  constexpr int oneIsEnough = 3;
  bool all = true, any = false;
  for (int place = 0; place < 5; ++place) {
    const Wanted wanted = goal(*its, place, me.job);
    if (wanted.type == GoalType::Nothing) continue;
    int& reached = quest.counts[size_t(place)];
    int now = std::max(standing(me, wanted), wanted.type == GoalType::Get ? 0 : reached);
    if (wanted.type == deed && wanted.target == what && wanted.type != GoalType::Get)
      now = std::max(now, reached + count);
    now = std::min(now, wanted.count);
    if (std::exchange(reached, now) != now) tell(player, Goal, quest.index, place + 1, now);
    all = all && now >= wanted.count;
    any = any || now > 0;
  }
  if (all || (any && its->number("tutorial") == oneIsEnough)) complete(player, quest, *its);
}

void start(Player& player, Quest& quest, int index) {
  quest = {.index = index, .running = true};
  player.after(0, [index](Player& later) {  // after the answer
    if (Quest* const one = find(questsOf(later.me()), index)) look(later, *one);
  });
}

void complete(Player& player, Quest& quest, const SampleRow& row) {
  quest.done = true;
  if (!row.number("link")) return tell(player, Complete, quest.index);
  const int next = row.number("next");  // it goes on by itself, after a few words
  tell(player, Words, quest.index, 1);
  tell(player, Relay, quest.index, 0, next);
  questsOf(player.me()).finished.insert(quest.index);
  start(player, quest, next);
}

int refusal(Character& me, const SampleRow& quest) {
  const Quests& all = questsOf(me);
  const int index = quest.number("index");
  if (all.finished.count(index) && !quest.number("again")) return NotNow;
  for (const char* place : {"1", "2"}) {
    const int value = quest.number(std::string("value") + place);
    switch (QuestOfferConditionType(quest.number(std::string("offer") + place))) {
      case QuestOfferConditionType::PrecedingQuest:
        if (!all.finished.count(value)) return NotNow;
        break;
      case QuestOfferConditionType::LimitLevel:
        if (me.level < value) return LowLevel;
        break;
      case QuestOfferConditionType::ContainItem:
      case QuestOfferConditionType::UseItem:
        if (count(me, value) == 0) return NotEnough;
        break;
      default: break;
    }
  }
  return Fine;
}

void accept(Player& player, const CP_Quest_Process& asked) {
  Character& me = player.me();
  Quests& all = questsOf(me);
  const SampleRow* const quest = row("QuestInfo", asked.iQIDX);
  if (!quest) return answer(player, asked, NotNow);
  if (const int why = refusal(me, *quest)) return answer(player, asked, why);
  if (asked.iType == AcceptMain) {
    if (all.main.index != asked.iQIDX || all.main.running) return answer(player, asked, NotNow);
    start(player, all.main, asked.iQIDX);
  } else if (asked.iType == AcceptSpecial) {
    if (all.special.running) return answer(player, asked, NotNow);
    start(player, all.special, asked.iQIDX);
  } else {
    if (all.others.size() >= 3 || find(all, asked.iQIDX)) return answer(player, asked, NotNow);
    start(player, all.others.emplace_back(), asked.iQIDX);
  }
  answer(player, asked, Fine);
}

void reward(Player& player, const CP_Quest_Process& asked) {
  Character& me = player.me();
  Quests& all = questsOf(me);
  Quest* const quest = find(all, asked.iQIDX);
  const SampleRow* const its = row("QuestInfo", asked.iQIDX);
  if (!quest || !its || !quest->done) return answer(player, asked, NotNow);
  std::vector<Pile> gifts;
  for (const char* place : {"1", "2", "3", "4"}) {
    std::vector<int> items = numbers(*its, std::string("items") + place);  // one for each job, and whether it's bound
    const bool bound = !items.empty() && items.back() != 0;
    if (!items.empty()) items.pop_back();
    if (const int item = oneOf(items, me.job - 1))  // an amount of equipment is its reinforcement
      gifts.push_back({item, std::max(1, its->number(std::string("amount") + place)), bound});
  }
  if (!hasRoom(me, gifts)) return answer(player, asked, NoRoom);

  const int next = its->number("next");
  const bool isMain = quest == &all.main;
  for (int place = 0; place < 5; ++place)  // what was fetched for somebody is his
    if (const Wanted wanted = goal(*its, place, me.job); wanted.type == GoalType::Get && (wanted.from || !isMain))
      lose(player, wanted.target, wanted.count);
  all.finished.insert(asked.iQIDX);
  if (isMain) {
    all.main = {.index = next};
    me.mainQuest = next;
  } else if (quest == &all.special) {
    all.special = {};
  } else {
    std::erase_if(all.others, [&](const Quest& one) { return one.index == asked.iQIDX; });
  }
  answer(player, asked, Fine, next);
  give(player, gifts);
  if (const int coins = its->number("money")) earn(player, coins);
  gainExp(player, its->number("exp"));
}

void go(Player& player, const CP_Quest_Process& asked) {
  const Quest* const quest = find(questsOf(player.me()), asked.iQIDX);
  const SampleRow* const its = row("QuestInfo", asked.iQIDX);
  if (!quest || !its) return answer(player, asked, NotNow);
  const BeastKind* const person = beastKind(its->number(quest->running ? "end" : "offer"));
  const bool toPerson = !quest->running || quest->done;
  int map = its->number("map"), next = 0;  // to the first goal that isn't reached yet
  while (next < 2 && quest->counts[size_t(next)] >= goal(*its, next, player.me().job).count) ++next;
  std::vector<int> place = numbers(*its, fmt::format("place{}", next + 1));
  if (place.size() < 2) place = numbers(*its, "place1");
  if (toPerson && person)
    for (const auto& [number, stands] : rows("NPCPosInfo"))
      if (stands.number("npc") == person->index)
        map = stands.number("map"), place = {stands.number("x"), stands.number("y")};
  if (place.size() < 2) return answer(player, asked, NotNow);
  if (!pay(player, 0, its->number("moveCost"))) return answer(player, asked, 101);
  answer(player, asked, Fine);
  player.enterMap(map, {place[0], place[1] - 1});
}

// The end of a talk is the goal itself.
void talked(Player& player, const CP_Quest_Process& asked) {
  const Beast* const person = player.field ? player.field->find<Beast>(asked.uUnique) : nullptr;
  if (!person || !inSight(person->at, player.body()->at)) return answer(player, asked, NotNow);
  answer(player, asked, Fine);
  did(player, GoalType::Talk, person->kind.index);
}

void listen(Player& player, bool begins) {  // each speaker anew
  constexpr double longest = 60;
  if (Person* const body = player.body()) body->listensUntil = begins ? player.world->time.now() + longest : 0;
}

const OnRequest process(+[](Player& player, const CP_Quest_Process& asked) {
  switch (asked.iType) {
    case AcceptMain:
    case AcceptSub:
    case AcceptSpecial: return accept(player, asked);
    case RewardSub:
      if (const SampleRow* const its = row("QuestInfo", asked.iQIDX);
          its && its->number("type") == int(QuestType_New::Munpa))
        return rewardGuildMission(player, asked.iQIDX), answer(player, asked, Fine);
      [[fallthrough]];
    case RewardMain:
    case RewardSubOld:
    case RewardSpecial: return reward(player, asked);
    case GoMain:
    case GoSub:
    case GoSpecial: return go(player, asked);
    case Goal: return talked(player, asked);
    case TalkBegins:
    case TalkEnds: return listen(player, asked.iType == TalkBegins);
    case GiveUpSub:
      std::erase_if(questsOf(player.me()).others, [&](const Quest& one) { return one.index == asked.iQIDX; });
      return answer(player, asked, Fine);
    default:
      if (!rewardMission(player, asked)) answer(player, asked, Fine);
  }
});

// On to the first quest without a guide; for what he leaves out he gets nothing.
const OnRequest skipTutorial(+[](Player& player, const CP_TUTORIAL_SKIP&) {
  Quests& all = questsOf(player.me());
  int next = all.main.index;
  for (const SampleRow* quest; (quest = row("QuestInfo", next)) && quest->number("tutorial") == 1;
       next = quest->number("next"))
    all.finished.insert(next);
  if (next != all.main.index) all.main = {.index = player.me().mainQuest = next};
  player.send(SP_TUTORIAL_SKIP{._iQuestIndex = next});
});

const OnDeed counts(+[](Player& player, GoalType deed, int what, int count) {
  Quests& all = questsOf(player.me());
  std::vector<int> running{all.main.index, all.special.index};  // one that ends may start another
  for (const Quest& one : all.others) running.push_back(one.index);
  for (const int index : running)
    if (Quest* const quest = find(all, index)) look(player, *quest, deed, what, count);
});

QuestInfo_Main packed(const Quest& quest) {
  return {.iQIDX = quest.index,
          .bProgress = quest.running,
          .iCur1 = quest.counts[0],
          .iCur2 = quest.counts[1],
          .iCur3 = quest.counts[2],
          .iCur4 = quest.counts[3],
          .iCur5 = quest.counts[4]};
}

const OnEntry snapshot(tellQuests, OnEntry::Chosen);

// Who had reached all before he left finds it so.
const OnEntry again(+[](Player& player) {
  Quests& all = questsOf(player.me());
  for (Quest* const quest : {&all.main, &all.special})
    if (quest->done) tell(player, Complete, quest->index);
  for (const Quest& quest : all.others)
    if (quest.done) tell(player, Complete, quest.index);
});
}  // namespace

void tellQuests(Player& player) {
  const Quests& all = questsOf(player.me());
  SP_MyQuestInfo info{.quest_Main = packed(all.main), .special_Quest = packed(all.special)};
  for (size_t i = 0; i < std::min(all.others.size(), info.quest_Sub.size()); ++i)
    info.quest_Sub[i] = packed(all.others[i]);
  for (const int index : all.finished) {
    const SampleRow* const its = row("QuestInfo", index);
    if (!its) continue;
    const auto word = size_t(its->number("saveWord"));
    const uint32_t bit = 1u << (its->number("saveBit") & 31);
    if (its->number("type") == int(QuestType_New::Special))
      info._ui32CompleteSpecialQuest[word] |= bit;
    else if (its->number("type") == int(QuestType_New::Sub))
      info.CompleteSubQuest[word] |= bit;
  }
  addMissions(player, info);
  player.send(info);
}
Quests& questsOf(Character& who) {
  Quests& all = who.own.of<Quests>();
  if (all.main.index != who.mainQuest) all.main = {.index = who.mainQuest};
  return all;
}

bool fulfil(Player& player) {
  Quest& quest = questsOf(player.me()).main;
  const SampleRow* const its = row("QuestInfo", quest.index);
  if (!its || !quest.running || quest.done) return false;
  for (int place = 0; place < 5; ++place)
    if (const Wanted wanted = goal(*its, place, player.me().job); wanted.type != GoalType::Nothing)
      tell(player, Goal, quest.index, place + 1, quest.counts[size_t(place)] = wanted.count);
  complete(player, quest, *its);
  return true;
}

std::vector<int> wantedDrops(Player& player, int beast) {
  std::vector<int> items;
  Character& me = player.me();
  Quests& all = questsOf(me);
  std::vector<Quest> running = all.others;
  running.push_back(all.main);
  running.push_back(all.special);
  for (const Quest& quest : running) {
    const SampleRow* const its = quest.running && !quest.done ? row("QuestInfo", quest.index) : nullptr;
    if (!its || !its->number("drop") || !player.world->happens(its->number("dropRate"))) continue;
    for (int place = 0; place < 5; ++place)
      if (goal(*its, place, me.job).from == beast) items.push_back(its->number("drop"));
  }
  return items;
}

}  // namespace sandbox
