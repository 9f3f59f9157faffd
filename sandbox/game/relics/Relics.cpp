// Relics: their parts are restored by chance, with energy that tributes bring.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Relics.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"

namespace sandbox {
namespace {
constexpr int way = 6;                // among the client's ways of growing
constexpr int standsForAny = 90'301;  // of the materials
constexpr int NoSuchPart = 540, TooFewItems = 541, PartBefore = 544, Failed = 545, TooLittleEnergy = 546;

struct Relics {
  std::map<int, int> grades;  // of the restored parts
  int energy = 300;
  std::map<int, int> tributes{{1, 8}, {2, 5}, {4, 3}, {5, 1}, {7, 1}};
};
Relics& relicsOf(Player& player) { return player.me().own.of<Relics>(); }
void tellEnergy(Player& player) { player.send(SP_RELICS_STRENGTH{.i32RelicsStrength = relicsOf(player).energy}); }
std::vector<const SampleRow*> partsOf(int relic) {
  std::vector<const SampleRow*> parts;
  for (const SampleRow& part : rowsOf("Relics"))
    if (part.number("relic") == relic) parts.push_back(&part);
  return parts;
}

const OnEntry restored(
    +[](Player& player) {
      SP_RELICS_LIST list;
      const auto& grades = relicsOf(player).grades;
      size_t at = 0;
      for (const SampleRow& relic : rowsOf("RelicsList")) {
        list.i32RelicsIndexList[at] = relic.number("index");
        int shift = 0;
        for (const SampleRow* part : partsOf(relic.number("index"))) {
          const auto its = grades.find(part->number("index"));
          list.i64RelicsList[at] |= int64_t(its == grades.end() ? 0 : its->second) << shift;
          shift += 2;
        }
        ++at;
      }
      player.send(list);
      tellEnergy(player);
      for (const auto& [tribute, count] : relicsOf(player).tributes)
        player.send(SP_HUNNAP{.iHunnapIndex = tribute, .iHunnapCount = count});
    },
    OnEntry::First);

// The fallen leave tributes behind; these bring the energy.
const OnDeed kills(+[](Player& player, GoalType deed, int, int) {
  if (deed != GoalType::Kill || !player.world->happens(30)) return;
  const auto& all = rowsOf("RelicTributeInfo");
  const int tribute = all[size_t(player.world->between(0, int(all.size()) - 1))].number("index");
  player.send(SP_HUNNAP{.iHunnapIndex = tribute, .iHunnapCount = ++relicsOf(player).tributes[tribute]});
});
const OnRequest offer(+[](Player& player, const CP_RELIC_HUNNAP& asked) {
  Relics& mine = relicsOf(player);
  std::map<int, int> given;
  int64_t energy = 0, cost = 0;
  bool fair = true;
  for (size_t i = 0; i < asked.iMaterialIndex.size(); ++i) {
    const int tribute = asked.iMaterialIndex[i], count = asked.iMaterialCount[i];
    if (tribute == 0) continue;
    const SampleRow* const its = row("RelicTributeInfo", tribute);
    fair = fair && its && count > 0 && mine.tributes[tribute] - given[tribute] >= count;
    if (!fair) break;
    given[tribute] += count;
    energy += int64_t(count) * its->number("energy");
    cost += int64_t(count) * its->number("cost");
  }
  if (!fair || energy == 0 || !pay(player, 0, cost)) {
    const int result = fair && energy != 0 ? NoMoney : TooFewItems;
    return player.send(SP_RELIC_HUNNAP{.iResult = result});
  }
  for (const auto& [tribute, count] : given) mine.tributes[tribute] -= count;
  mine.energy += int(energy);
  player.send(SP_RELIC_HUNNAP{});
  player.send(SP_RELIC_HUNNAP_POINT{.iHunnapPoint = mine.energy});
});

// Each part gives by its grade, and the last one what the whole relic does.
void countRelics(Player& player) {
  std::map<int, int> options;
  const auto add = [&](const SampleRow& part, const std::string& stats, const std::string& values) {
    const std::vector<int> which = numbers(part, stats), much = numbers(part, values);
    for (size_t i = 0; i < which.size() && i < much.size(); ++i)
      if (which[i] != 0) options[which[i]] += much[i];
  };
  for (const auto& [index, grade] : relicsOf(player).grades) {
    const SampleRow& part = *row("Relics", index);
    add(part, fmt::format("stats{}", grade), fmt::format("values{}", grade));
    if (partsOf(part.number("relic")).back()->number("index") == index) add(part, "allStats", "allValues");
  }
  strengthen(player, way, options);
}

int gradeBy(World& world, const SampleRow& part) {
  int left = world.between(0, 999'999);
  for (int grade = 1; grade < 3; ++grade)
    if ((left -= part.number(fmt::format("chance{}", grade))) < 0) return grade;
  return part.number("chance3") != 0 ? 3 : 1;
}

const OnRequest restore(+[](Player& player, const CP_RELICS_OPEN& asked) {
  SP_RELICS_OPEN answer{.i32RelicsIndex = asked.i32RelicsIndex};
  const SampleRow* const part = row("Relics", asked.i32RelicsIndex);
  Relics& mine = relicsOf(player);
  const SampleRow* const relic = part ? row("RelicsList", part->number("relic")) : nullptr;
  const int which = !part                                          ? 0
                    : part->number("m1") == asked.i32MaterialIndex ? 1
                    : part->number("m2") == asked.i32MaterialIndex ? 2
                                                                   : 0;
  if (!relic || which == 0 || player.me().level < relic->number("level"))
    answer.i32Result = NoSuchPart;
  else if (part->number("previous") != 0 && !mine.grades.count(part->number("previous")))
    answer.i32Result = PartBefore;
  else if (mine.energy < part->number("defaultCount"))
    answer.i32Result = TooLittleEnergy;
  else if (const int count = part->number(fmt::format("n{}", which));
           !lose(player, asked.i32MaterialIndex, count) && !lose(player, standsForAny, count))
    answer.i32Result = TooFewItems;
  if (answer.i32Result) return player.send(answer);

  mine.energy -= part->number("defaultCount");
  tellEnergy(player);
  if (player.world->between(0, 999'999) >= part->number("chance")) {
    answer.i32Result = Failed;
    return player.send(answer);
  }
  answer.i32RelicsStep = mine.grades[asked.i32RelicsIndex] = gradeBy(*player.world, *part);
  countRelics(player);
  player.send(answer);
});
}  // namespace
}  // namespace sandbox
