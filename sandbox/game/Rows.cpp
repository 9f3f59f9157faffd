#include "sandbox/game/Rows.h"

#include <mutex>

namespace sandbox {

// Tests read them too, on their own thread.
const std::map<int, SampleRow>& rows(const std::string& table) {
  static std::mutex busy;
  const std::scoped_lock lock(busy);
  static std::map<std::string, std::map<int, SampleRow>> read;
  const auto known = read.find(table);
  if (known != read.end()) return known->second;
  std::map<int, SampleRow>& all = read[table];
  for (const SampleRow& row : rowsOf(table)) {
    for (const char* number : {"index", "row", "code", "level", "item", "jade", "skill"}) {
      if (!row.cells.count(number)) continue;
      all.emplace(row.number(number), row);
      break;
    }
  }
  return all;
}

const std::vector<SampleRow>& rowsOf(const std::string& table) {
  static std::mutex busy;
  const std::scoped_lock lock(busy);
  static std::map<std::string, std::vector<SampleRow>> read;
  const auto known = read.find(table);
  return known != read.end() ? known->second : read[table] = sampleRows("Vovadu_" + table);
}

const SampleRow* row(const std::string& table, int number) {
  const auto& all = rows(table);
  const auto found = all.find(number);
  return found == all.end() ? nullptr : &found->second;
}

std::vector<int> numbers(const SampleRow& row, const std::string& column) {
  std::vector<int> list;
  const std::string text = row.text(column);
  for (size_t from = 0; from < text.size(); from = std::min(text.find('/', from), text.size() - 1) + 1)
    list.push_back(std::atoi(text.c_str() + from));
  return list;
}

int ItemKind::stat(int option, int reinforcement) const {
  for (const Stat& stat : stats)
    if (stat.option == option) return oneOf(stat.values, reinforcement);
  return 0;
}

namespace {
ItemKind readItem(const SampleRow& row) {
  ItemKind kind{.index = row.number("index"),
                .use = row.number("equipType"),
                .place = row.number("equipLoc"),
                .detail = row.number("detailType"),
                .jobs = row.number("job"),
                .level = row.number("useLevel"),
                .grade = row.number("grade"),
                .special = row.number("special"),
                .set = row.number("set"),
                .stack = std::max(1, row.number("stack")),
                .weight = row.number("weight"),
                .price = row.number("price"),
                .deal = row.number("deal"),
                .shop = row.number("shopType"),
                .group = row.number("overlapGroup"),
                .pause = row.number("reuseTime") / 1000.0,
                .lasts = row.number("duration") / 1000.0,
                .sharedPause = row.number("sharedReuse"),
                .expires = row.number("usageType") ? row.number("usageTime") : 0};
  for (int i = 1; i <= 8; ++i)
    if (const int option = row.number(fmt::format("stat{}", i)))
      kind.stats.push_back({option, numbers(row, fmt::format("values{}", i))});
  return kind;
}

BeastKind readBeast(const SampleRow& row) {
  return {.index = row.number("index"),
          .type = row.number("type"),
          .function = row.number("function"),
          .level = row.number("level"),
          .hp = std::max(1, row.number("hp")),
          .blow = row.number("blow"),
          .guard = row.number("guard"),
          .exp = row.number("exp"),
          .money = row.number("money"),
          .sees = row.number("sees"),
          .back = row.number("back"),
          .size = std::max(1, row.number("tiles")),
          .pace = std::max(10, row.number("moveSpeed")) / 100.0,
          .run = std::max(10, row.number("fastSpeed")) / 100.0,
          .drops = row.number("drop"),
          .gift = row.number("functionVar")};
}

template <class Kind>
const Kind* find(const std::string& table, int index, Kind (*read)(const SampleRow&)) {
  static const auto all = [&] {
    std::map<int, Kind> kinds;
    for (const auto& [number, row] : rows(table)) kinds.emplace(number, read(row));
    return kinds;
  }();
  const auto found = all.find(index);
  return found == all.end() ? nullptr : &found->second;
}
}  // namespace

const ItemKind* itemKind(int index) { return find("ItemInfo", index, readItem); }
const BeastKind* beastKind(int index) { return find("NPCInfo", index, readBeast); }

}  // namespace sandbox
