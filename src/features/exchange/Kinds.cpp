#include "features/exchange/Kinds.h"

#include "data/items/TextData_ItemInfo.h"

namespace {
// Small kinds stand with the one that players look for them under.
int groupOf(int detailType) {
  switch (detailType) {
    case 48:
    case 49: return 42;
    case 72: return 45;
    case 37:
    case 38:
    case 39:
    case 47: return 34;
    case 86: return 79;
    default: return detailType;
  }
}
}  // namespace

void TradedKinds::read(ZoneTab zone) {
  all_.clear();
  place_.clear();
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  for (const auto& [index, row] : items.m_dicTextData_ItemInfo_New) {
    if (zone == ZoneTab::World ? !items.IsCanWorldTradeItem(index, false) : !items.IsCanTradeItem(index, false))
      continue;
    const std::string name = row.GetName(false);
    if (name != "테스트") add({index, row.iItem_ItemRank, row.iItem_DetailType, uint32_t(row.iItem_Job), name});
  }
}
void TradedKinds::add(Kind kind) {
  kind.detailType = groupOf(kind.detailType);
  if (place_.emplace(kind.item, all_.size()).second) all_.push_back(std::move(kind));
}
const TradedKinds::Kind* TradedKinds::find(int item) const {
  const auto found = place_.find(item);
  return found == place_.end() ? nullptr : &all_[found->second];
}
void TradedKinds::learn(int item, uint32_t offers, uint32_t lowestPrice) {
  const auto found = place_.find(item);
  if (found == place_.end()) return;
  all_[found->second].offers = offers;
  all_[found->second].lowestPrice = lowestPrice;
}
void TradedKinds::forget() {
  for (Kind& one : all_) one.offers = one.lowestPrice = 0;
}

std::vector<int> TradedKinds::ofType(int detailType, int job) const {
  std::vector<const Kind*> fitting;
  for (const Kind& one : all_)
    if (one.detailType == detailType && (job == 0 || (one.jobs >> (job - 1) & 1))) fitting.push_back(&one);
  std::sort(fitting.begin(), fitting.end(), [](const Kind* a, const Kind* b) {
    return std::tuple(a->offers == 0, -a->rank, a->item) < std::tuple(b->offers == 0, -b->rank, b->item);
  });
  std::vector<int> list;
  for (const Kind* one : fitting) list.push_back(one->item);
  return list;
}
std::vector<int> TradedKinds::named(std::string_view part) const {
  std::vector<int> list;
  if (part.empty()) return list;
  for (const Kind& one : all_)
    if (one.name.find(part) != one.name.npos) list.push_back(one.item);
  return list;
}
