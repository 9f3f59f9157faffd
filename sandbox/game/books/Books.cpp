// The item book and the collections: what is registered there is gone from the bag.
#include "net/packets/Collections.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Growth.h"
#include "sandbox/game/mail/Mail.h"

namespace sandbox {
namespace {
struct Registered {
  std::set<int> entries, places;
};
Registered& of(Player& player) { return player.me().own.of<Registered>(); }
constexpr int registeredAlready = 421;

// Books take no piece that is locked, bound or worn.
bool isFree(const Character& me, const Item& item) { return !item.locked && !item.bound && !isWorn(me, item.unique); }
template <class Words>
void mark(Words& words, int word, int bit) {
  if (word >= 0 && size_t(word) < words.size())
    words[size_t(word)] = int32_t(uint32_t(words[size_t(word)]) | 1u << (bit % 32));
}

const OnRequest book(+[](Player& player, const CP_Dogam_List&) {
  SP_Dogam_List list;
  for (const int entry : of(player).entries)
    if (const SampleRow* its = row("ItemDogam", entry))
      mark(list.dwAttainDogam, its->number("group"), its->number("bit"));
  player.send(list);
});

bool isComplete(Player& player, const SampleRow& collection) {
  bool complete = true;
  for (int member = 1; member <= 8; ++member) {
    const int place = collection.number(fmt::format("member{}", member));
    complete = complete && (place == 0 || of(player).places.count(place));
  }
  return complete;
}
// What the books give together.
void strengthen(Player& player) {
  constexpr int books = 5, givesOptions = 4;
  std::map<int, int> options;
  for (const int entry : of(player).entries)
    if (const SampleRow* const its = row("ItemDogam", entry)) options[its->number("ability")] += its->number("amount");
  for (const SampleRow& collection : rowsOf("SuJibInfo")) {
    const bool counts = collection.number("rewardType") == givesOptions && isComplete(player, collection);
    for (int i = 1; counts && i <= 3; ++i)
      options[collection.number(fmt::format("stat{}", i))] += collection.number(fmt::format("value{}", i));
  }
  strengthen(player, books, options);
}

// The free piece on which he has spent least, or the one that he names by half of its number.
const Item* pieceFor(const Character& me, int index, uint32_t named = 0) {
  const Item* found = nullptr;
  for (const Item& item : me.bag)
    if (item.index == index && isFree(me, item) && (!named || uint32_t(item.unique) == named) &&
        (!found || item.reinforcement < found->reinforcement))
      found = &item;
  return found;
}
const OnRequest enter(+[](Player& player, const CP_DogamRegist& asked) {
  constexpr int all = 1;
  auto& entries = of(player).entries;
  if (asked.iType == all) {
    SP_DOGAM_REGIST_BULK answer;
    std::vector<uint64_t> gone;
    for (const SampleRow& entry : rowsOf("ItemDogam")) {
      const Item* const item = pieceFor(player.me(), entry.number("item"));
      if (!item || !entries.insert(entry.number("index")).second) continue;
      mark(answer.i32RegistBit, entry.number("group"), entry.number("bit"));
      gone.push_back(item->unique);
    }
    if (gone.empty()) answer.i32Result = NotEnough;
    for (const uint64_t unique : gone) lose(player, unique, 1);
    player.send(answer);
    return strengthen(player);
  }
  const SampleRow* const entry = row("ItemDogam", asked.iDogamID);
  const Item* const item = entry ? pieceFor(player.me(), entry->number("item"), asked.ui64ItemUnique) : nullptr;
  SP_DogamRegist answer{.iResult = item ? Fine : NotYours, .iDogamID = asked.iDogamID};
  if (item && !entries.insert(asked.iDogamID).second) answer.iResult = registeredAlready;
  if (!answer.iResult) lose(player, item->unique, 1);
  player.send(answer);
  if (!answer.iResult) strengthen(player);
});

const OnRequest collections(+[](Player& player, const CP_SuJib_List&) {
  constexpr int wordsOfSeason = 50;
  SP_SuJib_List list;
  for (const int place : of(player).places) {
    const SampleRow* const its = row("SuJibInfo_Item", place);
    const int season = its->number("type"), word = its->number("saveGroup"), bit = its->number("saveBit");
    season ? mark(list.dwSeasonSujib, (season - 1) * wordsOfSeason + word, bit) : mark(list.dwAttainSuJib, word, bit);
  }
  player.send(list);
});

bool fillPlace(Player& player, int place, uint64_t named) {
  Character& me = player.me();
  const SampleRow* const its = row("SuJibInfo_Item", place);
  if (!its || of(player).places.count(place)) return false;
  const std::vector<int> serving = numbers(*its, "items"), values = numbers(*its, "levels");
  for (size_t i = 0; i < serving.size(); ++i) {
    const ItemKind* const kind = itemKind(serving[i]);
    const bool equipment = kind && kind->use == 0;
    int left = equipment ? 1 : std::max(1, values.at(i));
    std::vector<std::pair<uint64_t, int>> given;
    for (const Item& item : me.bag) {
      if (left < 1) break;
      if (item.index != serving[i] || (equipment ? !isFree(me, item) : item.locked)) continue;
      if (equipment && (item.reinforcement != values.at(i) || (named && item.unique != named))) continue;
      given.emplace_back(item.unique, std::min(left, item.count));
      left -= given.back().second;
    }
    if (left > 0) continue;
    for (const auto& [unique, count] : given) lose(player, unique, count);
    of(player).places.insert(place);
    return true;
  }
  return false;
}
// Some give items, once their last place is filled.
void reward(Player& player, const SampleRow* collection) {
  constexpr int givesItems = 3;
  if (!collection || collection->number("rewardType") != givesItems || !isComplete(player, *collection)) return;
  for (int i = 1; i <= 3; ++i)
    if (const int item = collection->number(fmt::format("stat{}", i)))
      giveOrSend(player, item, collection->number(fmt::format("value{}", i)));
}
const OnRequest collect(+[](Player& player, const CP_SuJibRegist& asked) {
  constexpr int all = 1;
  SP_SuJibRegist answer{.iResult = NotYours, .iType = asked.iType};
  if (asked.iType != all) {
    if (fillPlace(player, asked.iSuJibID, uint64_t(asked.iSujibUnique))) answer.iResult = Fine;
    player.send(answer);
    if (!answer.iResult) reward(player, row("SuJibInfo", row("SuJibInfo_Item", asked.iSuJibID)->number("collection")));
    return strengthen(player);
  }
  const SampleRow* const collection = row("SuJibInfo", asked.iSuJibID);
  size_t filled = 0;
  for (int member = 1; collection && member <= 8; ++member) {
    const int place = collection->number(fmt::format("member{}", member));
    if (place && fillPlace(player, place, 0)) answer.iSuJibItemIndex[filled++] = place;
  }
  if (filled) answer.iResult = Fine;
  player.send(answer);
  if (filled) reward(player, collection);
  strengthen(player);
});
}  // namespace
}  // namespace sandbox
