#include "features/draws/older/OlderRedraws.h"

#include "core/ServerTime.h"
#include "data/items/TextData_ItemRedraw.h"

namespace {
constexpr uint32_t aMinute = 60, anHour = 60 * aMinute, aDay = 24 * anHour;
}

const std::vector<STRUCT_REDRAWINFO>& OlderRedraws::all() const {
  static const std::vector<STRUCT_REDRAWINFO> none;
  const auto* slots = draws::redraws.find(kind.redraw);
  return slots ? *slots : none;
}
const STRUCT_REDRAWINFO* OlderRedraws::find(int slot) const {
  for (const STRUCT_REDRAWINFO& one : all())
    if (one.iIndex == slot && slot != 0) return &one;
  return nullptr;
}
const STRUCT_REDRAWINFO* OlderRedraws::toDecide(int slot) const {
  if (!draws::redrawUnanswered) return find(slot);
  NetworkMain::SendRedrawList(kind.redraw, 0);
  return nullptr;
}
std::optional<int> OlderRedraws::price(const STRUCT_REDRAWINFO& slot) const {
  const auto costs =
      TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(kind.redraw, slot.iItemIndex).iRedraw_ChangeCost;
  const size_t next = size_t(slot.iDrawCount);
  if (draws::redrawsLeft(slot) == 0 || next >= costs.size()) return {};
  return costs[next];
}
void OlderRedraws::decide(const STRUCT_REDRAWINFO& asked, bool changes) const {
  const STRUCT_REDRAWINFO* now = find(asked.iIndex);
  if (now && now->iItemIndex == asked.iItemIndex) NetworkMain::SendRedraw(int(changes), kind.redraw, asked.iIndex);
}

std::optional<int64_t> OlderRedraws::daysLeft(const STRUCT_REDRAWINFO& slot) {
  const int64_t seconds = int64_t(uint32_t(slot.iTimestamp)) - int64_t(GameMain::GetTImestampNowRealTime());
  if (seconds < 0 || draws::redrawsLeft(slot) == 0) return {};
  return seconds / aDay;
}

std::string RedrawTime::operator()(uint32_t seconds) const {
  if (seconds == 0) return over;
  std::string text = left;
  if (seconds >= aDay) text += std::to_string(seconds / aDay) + day;
  if (seconds % aDay >= anHour) text += std::to_string(seconds % aDay / anHour) + hour;
  return text + std::to_string(seconds % anHour / aMinute) + minute;
}
