// What options, reforging, gems and high levels add to an item's own effects.
#include "data/items/ItemEnums.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/upgrade/Upgrades.h"

namespace sandbox {
namespace {
using Key = std::array<int, 3>;
std::map<Key, const SampleRow*> keyed(const char* table, std::array<const char*, 3> columns) {
  std::map<Key, const SampleRow*> all;
  for (const SampleRow& one : rowsOf(table))
    all.emplace(Key{one.number(columns[0]), one.number(columns[1]), one.number(columns[2])}, &one);
  return all;
}
const SampleRow* find(const std::map<Key, const SampleRow*>& all, const Key& key) {
  const auto found = all.find(key);
  return found == all.end() ? nullptr : found->second;
}
}  // namespace

std::vector<std::pair<int, int>> workedInto(const Item& item) {
  static const auto special = keyed("SpecialItemCreationInfo", {"detailType", "grade", "typeIndex"}),
                    ordinary = keyed("ItemCreationInfo", {"detailType", "grade", "number"}),
                    reforged = keyed("Itemreforge", {"item", "grade", "quality"});
  std::vector<std::pair<int, int>> all;
  const ItemKind* const kind = itemKind(item.index);
  if (!kind || kind->use != 0) return all;
  for (const int number : item.options)
    if (const Key key{kind->detail, kind->grade, number}; const SampleRow* const its = find(special, key))
      all.emplace_back(its->number("stat"), its->number(fmt::format("level{}", std::min(item.reinforcement, 10))));
    else if (const SampleRow* const one = find(ordinary, key))
      all.emplace_back(one->number("option"), one->number("value"));

  constexpr int best = 6;  // the table counts qualities from the other end
  if (const SampleRow* const its = find(reforged, {item.index, kind->grade, best - item.quality}); its && item.quality)
    for (int line = 1; line <= 3; ++line)
      all.emplace_back(its->number(fmt::format("stat{}", line)),
                       its->number(fmt::format("v{}_{}", line, std::min(item.forged, 10))));

  const auto set = [&all](const char* table, uint32_t gem, uint32_t step) {
    if (const SampleRow* const its = gem && step ? row(table, int(gem)) : nullptr)
      all.emplace_back(its->number("option"), oneOf(numbers(*its, "values"), int(step) - 1));
  };
  if (ItemDetailType(kind->detail) == ItemDetailType::TOSHI)
    set("RingWork", item.gems & 0xFF, item.gems >> 8 & 0xFF);
  else
    for (int socket = 0; socket < item.sockets; ++socket)
      set("FiveElement", item.gems >> 10 * socket & 31, item.gems >> (10 * socket + 5) & 31);

  constexpr int fromShop = 0;
  if (kind->grade != fromShop || kind->special == 0) return all;
  const SampleRow* reached = nullptr;  // the rows rise
  for (const SampleRow& one : rowsOf("EnchantAddInfo"))
    if (one.number("group") == kind->special && one.number("level") <= item.reinforcement) reached = &one;
  for (int line = 1; reached && line <= 8; ++line)
    all.emplace_back(reached->number(fmt::format("stat{}", line)), reached->number(fmt::format("value{}", line)));
  return all;
}

std::vector<std::pair<int, int>> ofSet(int set, int pieces) {
  std::vector<std::pair<int, int>> all;
  const SampleRow* const its = row("SetItemInfo", set);
  for (int piece = 1; its && piece <= std::min(pieces, 10); ++piece)
    if (const int option = its->number(fmt::format("stat{}", piece)))
      all.emplace_back(option, its->number(fmt::format("value{}", piece)));
  return all;
}
}  // namespace sandbox
