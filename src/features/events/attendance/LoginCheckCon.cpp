#include "features/events/attendance/LoginCheckCon.h"

#include "ui/badges/EventBadges.h"

EVENT_PANEL(LoginCheckCon, LoginCheck)

namespace {
constexpr int daysOnCard = 28, extraDay = 32;  // rows of the card; those between are for days on end

bool isSeen(int day) {
  const int* const seen = GameMain::dic_event_AttendReward.find(day);
  return !seen || *seen != 0;
}
}  // namespace

void ListItem_Event_Clickable::show(const EventData_2& row, std::string_view caption, bool attended, bool inFull) {
  const Reward reward = events::rewardOf(row);
  ui::showReward(*itemIcon_New, reward);
  if (inFull && reward.kind == Reward::Money) itemIcon_New->Text_Up = std::to_string(reward.count);
  object().setActive(reward.kind != Reward::Nothing && reward.count > 0);
  if (!activeSelf() && !caption.empty()) Log::log("출석체크 초기화 상태");
  Text_Days = caption;
  Go_AttainCheck.shown(attended);
}

void LoginCheckCon::showEvent(const EventData_1& card) {
  const int today = card.iVar1;
  const bool isNew = !isSeen(today);  // the day is stamped before the player's eyes
  Text_Day = "이벤트 기간\n" + events::periodText(card.uStartTime, card.uEndTime);
  Text_Attend_C = tr("UI.EVENT.CONTINUITY_DAY", {{"$", std::to_string(card.dwProgressInfo)}});

  const auto rowAt = [](int place) {
    const EventData_2* const row = GameMain::dic_event_Attend.find(place);
    return row ? *row : EventData_2{};
  };
  for (int i = 0; i < daysOnCard; ++i) {
    ListItem_Event_Clickable& cell = list_Event_Clickable[size_t(i)];
    cell.show(rowAt(i), std::to_string(i + 1) + tr("UI.EVENT.BlankDay"), i < today);
    if (isNew && i + 1 == today) cell.StampEffect();
  }
  for (size_t i = 0; i < ListItem_Attend_C.size(); ++i) {
    const EventData_2 row = rowAt(daysOnCard + int(i));
    ListItem_Event_Clickable& cell = ListItem_Attend_C[i];
    cell.show(row.iVar3 ? row : EventData_2{}, std::to_string(row.iVar3) + " 일", row.bReward, false);
    if (isNew && row.bReward && row.iVar3 == today) cell.StampEffect();
  }
  ListItem_ExtraAttend->show(today > daysOnCard ? rowAt(extraDay) : EventData_2{}, "", true);
  if (isNew && today > daysOnCard) ListItem_ExtraAttend->StampEffect();

  for (auto& [day, seen] : GameMain::dic_event_AttendReward) seen = 1;
  if (isNew) BadgeManager_New::CheckTabBadge(false);
}
