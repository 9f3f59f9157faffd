// Things that are made: out of materials by a recipe, or out of other equipment in the alchemist's jar.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Crafting.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/draws/Cards.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
enum { NoRoomForIt = 137, LacksMaterials = 138, TooPoor = 139, NoSuchRecipe = 140 };

struct Piece {  // of a stack in the bag
  uint64_t unique = 0;
  int count = 0;
};

// What is free of such an item, as far as so many are needed; equipment has to be of this very reinforcement.
std::vector<Piece> pieces(const Character& me, int index, int needed, int reinforcement) {
  std::vector<Piece> found;
  for (const Item& item : me.bag) {
    if (needed < 1) break;
    if (item.index != index || item.locked || isWorn(me, item.unique)) continue;
    if (itemKind(index)->use == 0 && item.reinforcement != reinforcement) continue;
    found.push_back({item.unique, std::min(needed, item.count)});
    needed -= found.back().count;
  }
  if (needed > 0) found.clear();
  return found;
}

const OnRequest make(+[](Player& player, const CP_Make_Item& asked) {
  Character& me = player.me();
  SP_Make_Item answer{.iIndex = asked.iIndex};
  const auto refuse = [&](int why) {
    answer.iResult = why;
    player.send(answer);
  };
  const SampleRow* const recipe = row("ItemMakeInfo", asked.iIndex);
  if (!recipe || asked.iCount < 1 || asked.iCount > 1000) return refuse(NoSuchRecipe);
  std::vector<Piece> used;
  for (size_t place = 0; place < asked._i32MaterialIndex.size(); ++place) {
    const std::string number = std::to_string(place + 1);
    const std::vector<int> serving = numbers(*recipe, "items" + number), counts = numbers(*recipe, "counts" + number);
    if (serving.empty() || serving[0] == 0) continue;
    const int item = asked._i32MaterialIndex[place];
    const size_t which = size_t(std::find(serving.begin(), serving.end(), item) - serving.begin());
    if (item == 0 || which >= serving.size()) return refuse(NoSuchRecipe);
    const bool byLevel = itemKind(item)->use == 0;
    const auto some = pieces(me, item, byLevel ? asked.iCount : counts.at(which) * asked.iCount, counts.at(which));
    if (some.empty()) return refuse(LacksMaterials);
    used.insert(used.end(), some.begin(), some.end());
  }
  const int good = recipe->number("item"), great = recipe->number("greatItem");
  if (!hasRoom(me, good, asked.iCount) || !hasRoom(me, great, asked.iCount)) return refuse(NoRoomForIt);
  if (!pay(player, 0, int64_t(recipe->number("money")) * asked.iCount)) return refuse(TooPoor);

  for (const Piece& one : used) lose(player, one.unique, one.count);
  for (int i = 0; i < asked.iCount; ++i) {
    const int chance = player.world->between(0, 999'999), best = recipe->number("greatRate");
    ++(chance < best                            ? answer._i32PerpectCount
       : chance < best + recipe->number("rate") ? answer._i32SuccessCount
                                                : answer._i32FailCount);
  }
  if (answer._i32SuccessCount) giveOrSend(player, good, answer._i32SuccessCount);
  if (answer._i32PerpectCount) giveOrSend(player, great, answer._i32PerpectCount);
  player.send(answer);
});

// --- the alchemist's jar

struct Jar {
  std::vector<Item> materials;  // once they are bound to it
  Array<int32_t, 5> expected;
};
enum { Opens = 0, DrawsAnew = 1, Performs = 2, DrawsFirst = 3 };
enum {
  NoEssence = 496,
  NoMaterial = 499,
  WrongGrades = 509,
  TooPoorToRedraw = 511,
  NothingDrawn = 515,
  NoRoomForAny = 517
};
constexpr int grades[] = {2, 3, 4, 5, 6};

const SampleRow* worthOf(const std::vector<Item>& materials) {
  int points = 0;
  for (const Item& item : materials)
    points += oneOf(numbers(*row("ItemInfo", item.index), "points"), item.reinforcement);
  for (const SampleRow& draw : rowsOf("AlchemyDraw"))
    if (draw.number("belonging") == 0 && draw.number("pointMin") <= points && points <= draw.number("pointMax"))
      return &draw;
  return nullptr;
}
void draw(World& world, Jar& jar) {
  const SampleRow* const worth = worthOf(jar.materials);
  size_t place = 0;
  for (const int grade : grades)
    for (int i = 0; worth && i < worth->number(fmt::format("out{}", grade)) && place < jar.expected.size(); ++i)
      jar.expected[place++] = drawnOf(world, worth->number(fmt::format("rate{}", grade)));
}
int bind(Player& player, Jar& jar, const CP_ALCHEMY_ITEM& asked) {
  constexpr int essence = 84;  // an ItemDetailType
  Character& me = player.me();
  const Item* const pays = owned(me.bag, asked.i64UseItemUnique);
  if (!jar.materials.empty() || !pays || itemKind(pays->index)->detail != essence) return NoEssence;
  std::set<uint64_t> chosen;
  std::vector<Item> materials;
  for (const uint64_t unique : asked.i64ItemUnique) {
    const Item* const item = owned(me.bag, unique);
    if (!item || itemKind(item->index)->use != 0 || item->locked || item->bound || isWorn(me, unique) ||
        !chosen.insert(unique).second)
      return NoMaterial;
    materials.push_back(*item);
  }
  for (const int grade : grades) {
    int left = row("AlchemyDraw", 1)->number(fmt::format("need{}", grade));
    for (const Item& item : materials) left -= row("ItemInfo", item.index)->number("grade") == grade;
    if (left > 0) return WrongGrades;
  }
  if (!worthOf(materials)) return NoMaterial;
  lose(player, pays->unique, 1);
  for (const uint64_t unique : chosen) lose(player, unique, 1);
  jar.materials = std::move(materials);
  return Fine;
}
int perform(Player& player, Jar& jar, int& result) {
  if (jar.materials.empty()) return NothingDrawn;
  std::vector<int> chances;
  const SampleRow* const worth = worthOf(jar.materials);
  for (const int item : jar.expected) {  // those of a grade share its chance
    const int grade = row("ItemInfo", item)->number("grade");
    chances.push_back(worth->number(fmt::format("chance{}", grade)) / worth->number(fmt::format("out{}", grade)));
  }
  int left = player.world->between(0, std::accumulate(chances.begin(), chances.end(), 0) - 1);
  size_t which = 0;
  while ((left -= chances[which]) >= 0) ++which;
  if (!give(player, jar.expected[which])) return NoRoomForAny;
  result = jar.expected[which];
  jar = {};
  return Fine;
}

const OnRequest alchemy(+[](Player& player, const CP_ALCHEMY_ITEM& asked) {
  Jar& jar = player.me().own.of<Jar>();
  if (asked.i32RequestType == Performs) {
    SP_ALCHEMY_ITEM answer;
    answer.i32Result = perform(player, jar, answer.i32ItemIndex);
    return player.send(answer);
  }
  SP_ALCHEMY_ITEM_LIST answer{.i32RequestType = asked.i32RequestType};
  if (asked.i32RequestType == DrawsFirst) answer.i32Result = bind(player, jar, asked);
  if (asked.i32RequestType == DrawsAnew && jar.materials.empty())
    answer.i32Result = NothingDrawn;
  else if (asked.i32RequestType == DrawsAnew && !pay(player, 0, worthOf(jar.materials)->number("resetCost")))
    answer.i32Result = TooPoorToRedraw;
  if (asked.i32RequestType != Opens && !answer.i32Result) draw(*player.world, jar);
  answer.i32ItemList = jar.expected;
  for (size_t i = 0; i < jar.materials.size(); ++i) answer.MatterItemList[i] = packed(jar.materials[i]);
  player.send(answer);
});
}  // namespace
}  // namespace sandbox
