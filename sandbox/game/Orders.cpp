// What operators order in the chat. On this machine everybody may.
#include "net/packets/Character.h"
#include "net/packets/Field.h"
#include "net/packets/Player.h"
#include "net/packets/Skills.h"
#include "net/packets/Social.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/awakening/Awakening.h"
#include "sandbox/game/castle/Siege.h"
#include "sandbox/game/quests/Quests.h"
#include "sandbox/game/skills/Skills.h"

namespace sandbox {
namespace {
enum Result { Done, Refused, TooMany };

Result give(Player& player, const CP_GM_Msg& asked) {
  if (!itemKind(asked.iIndex)) return Refused;
  return give(player, asked.iIndex, std::max(1, asked.iCnt), asked.iCnt2 == 1) ? Done : TooMany;
}
Result emptyBag(Player& player) {
  for (const Item& item : std::vector(player.me().bag))
    if (!isWorn(player.me(), item.unique)) lose(player, item.unique, item.count);
  return Done;
}
Result reinforce(Player& player, int steps) {
  for (Item& item : player.me().bag)
    if (isWorn(player.me(), item.unique)) {
      item.reinforcement = std::max(0, steps);
      tellItem(player, item, false);
    }
  return Done;
}

Result place(Player& player, size_t point, int count) {
  player.me().points[point] = std::clamp(count, 0, 9999);
  return Done;
}
Result setLevel(Player& player, int level) {
  Character& me = player.me();
  if (level < me.level) {
    me.level = std::max(1, level);
    me.exp = 0;
    player.send(SP_LevelUp{.iLevel = me.level});
    player.send(SP_Exp{});
  }
  while (me.level < std::min(level, highestLevel)) gainExp(player, neededExp(me.level) - me.exp);
  return Done;
}
Result setSkill(Player& player, int skill, int level) {
  const SampleRow* const its = skillRow(skill, 1);
  if (!its) return Refused;
  level = std::clamp(level, 1, std::max(1, its->number("maxLevel")));
  player.me().skills[skill].level = level;
  player.send(SP_Skill_Upgrade{.iSkillID = skill, .iResultSkillLevel = level});
  return Done;
}
Result setPractice(Player& player, int skill, int exp) {
  const auto held = player.me().skills.find(skill);
  if (held == player.me().skills.end()) return Refused;
  held->second.exp = uint32_t(std::max(0, exp));
  player.send(SP_SKILL_EXP{.i32SkillIndex = skill, .i32Exp = exp});
  return Done;
}
Result setSkills(Player& player, int level) {
  for (const SampleRow& its : rowsOf("SkillInfo"))
    if (its.number("level") == 1 && fits(player.me(), its)) setSkill(player, its.number("index"), level);
  return Done;
}

Result beginQuest(Player& player, int quest) {  // or the story's end, behind the last one
  Character& me = player.me();
  Quests& all = questsOf(me);
  std::erase_if(all.finished, [](int one) { return row("QuestInfo", one)->number("type") == 0; });
  for (const SampleRow& its : rowsOf("QuestInfo"))  // what leads there is done, or he couldn't accept it
    if (its.number("type") == 0 && its.number("index") < quest) all.finished.insert(its.number("index"));
  me.mainQuest = quest;
  all.main = {.index = quest};
  tellQuests(player);  // clients take over the number alone
  return Done;
}
Result summon(Player& player, int kind, int count) {
  const BeastKind* const its = beastKind(kind);
  const Person* const body = player.body();
  if (!its || !body) return Refused;
  for (int i = 0; i < std::clamp(count, 1, 20); ++i)
    player.field->add(std::make_unique<Beast>(*its, player.field->free({body->at.x + 2, body->at.y + 2})));
  return Done;
}

// From now on wars for the castle take minutes, one after another.
Result beginSiege(Player& player) {
  constexpr double minutes = 4;
  hastenSiege(*player.world, minutes);
  return Done;
}
Result fillTreasury(Player& player, int coins) {
  Guild* const its = guildOf(player);
  if (!its) return Refused;
  its->coins = std::max<int64_t>(0, its->coins + coins);
  tellGuild(player);
  return Done;
}
Result setGuildLevel(Player& player, int level) {
  Guild* const its = guildOf(player);
  if (!its || !row("MunpaLevelInfo", level)) return Refused;
  its->level = level;
  return Done;
}

Result carryOut(Player& player, const CP_GM_Msg& asked) {
  Character& me = player.me();
  const int value = asked.iIndex;
  const auto purse = [&](int kind, int& held, int more) {
    held = int(std::clamp<int64_t>(int64_t(held) + more, 0, 2'000'000'000));  // room for what he earns
    tellPurse(player, kind);
    return Done;
  };
  switch (asked.iType) {
    case 1: return give(player, asked);
    case 2: return player.enterMap(value, {asked.iCnt, asked.iCnt2}), Done;
    case 3: return place(player, 0, value);
    case 4: return value < 0 ? emptyBag(player) : place(player, 1, value);
    case 5: return place(player, 3, value);
    case 10: return earn(player, std::max<int64_t>(value, -me.money)), Done;
    case 11: return beginQuest(player, value);
    case 12: return setLevel(player, value);
    case 13: return purse(2, me.rubies, value);
    case 17: return purse(1, me.silver, value);
    case 18: return setSkill(player, value, asked.iCnt);
    case 19: return setPractice(player, value, asked.iCnt);
    case 24: return Done;
    case 25: return fillTreasury(player, value);
    case 26: return fulfil(player) ? Done : Refused;
    case 32: return gainExp(player, value), Done;
    case 33: return reinforce(player, value);
    case 36: return setSkills(player, value);
    case 40: return purse(7, me.mileage, asked.iCnt);
    case 42: return beginSiege(player);
    case 61: return summon(player, value, asked.iCnt);
    case 68: return giveLooks(player, value), Done;
    case 70: return me.unhurt = !me.unhurt, Done;
    case 71:
      for (int& point : me.points) me.freePoints += std::exchange(point, 0);
      return Done;
    case 72: return me.freeSkillPoints = std::max(0, value), Done;
    case 80: return learn(player, value) ? Done : Refused;
    case 82: return setGuildLevel(player, value);
    case 89:
      if (Person* const body = player.body()) hurt(*body, *body, int(me.hp));
      return Done;
    case 97: {
      const SampleRow* const warp = row("WarpInfo", value);
      if (warp) player.enterMap(warp->number("map"), {warp->number("x"), warp->number("y")});
      return warp ? Done : Refused;
    }
    case 223: {
      const SampleRow* const buff = row("BuffInfo", value);
      return buff ? addBuff(player, value, false, buff->number("time") / 1000.0), Done : Refused;
    }
  }
  return Refused;
}

const OnRequest order(+[](Player& player, const CP_GM_Msg& asked) {
  constexpr int clock = 24;
  const Result result = carryOut(player, asked);
  if (player.field) tellStats(player);
  player.send(SP_GM_Msg{.iType = asked.iType,
                        .iData = asked.iType == clock ? int(player.world->time.stamp()) : asked.iIndex,
                        .iFailType = result});
});
}  // namespace
}  // namespace sandbox
