#include "features/events/older/AttendUIContainer.h"

#include "core/Player.h"
#include "data/events/TextData_AttendInfo.h"
#include "net/Handler.h"
#include "ui/framework/OlderWindows.h"
#include "ui/services/SimpleNamingCon.h"

namespace {
const TextData_AttendInfo& table() { return TextDataHolder::GetTextData_AttendInfo(); }

EventData_2 rewardOf(const _TextData_AttendInfo& row) {
  enum { Diamonds = 0, Coins = 1, ItemOfJob = 2 };
  const size_t job = player::jobColumn();
  EventData_2 reward{.m_byType = int(enum_CoinType::Item), .iVar2 = row.iAttend_Var};
  if (row.iAttend_RewardType == Diamonds) reward.m_byType = int(enum_CoinType::Free_Dia);
  if (row.iAttend_RewardType == Coins) reward.m_byType = int(enum_CoinType::Coin);
  if (row.iAttend_RewardType == ItemOfJob && job < row.list_RewardItemIDX.size())
    reward.iVar1 = row.list_RewardItemIDX[job];
  return reward;
}

// An item opens its sheet; money says how much it is.
void namesMoney(ItemIcon_New& icon, const Reward& reward) {
  if (reward.kind != Reward::Money) return;
  icon.object().need<Control>().clicks.added = {[&icon, text = ui::rewardText(reward)] {
    if (SimpleNamingCon* const tags = SimpleNamingCon::get()) tags->ClickPicture(text, icon.object());
  }};
}

const net::After onAttend(+[](const SP_Attend& reply) {
  if (auto* screen = older::shown<AttendUIContainer>())
    screen->ServerCheckResult(reply.m_iResult, reply.m_iAttend, reply.m_iAttend_Continuous,
                              reply.m_iAttend_Continuous_Reward);
});
}  // namespace

void NetworkMain::AttendCheck() { request(UILock::Attend, CP_Attend{}); }

void AttendUIContainer::fill() {
  Text_TodayAttend.shown(bAttendServerCheck);
  if (bAttendServerCheck) return;
  for (const auto* rows : {&ListItem_Attend, &ListItem_Attend_C})
    for (const auto& row : *rows) row->object().hide();
  NetworkMain::AttendCheck();
}
void AttendUIContainer::ChangeDay() {
  bAttendServerCheck = false;
  Open();
}

void AttendUIContainer::ServerCheckResult(int result, int attend, int continuousAtt, int continuousAtt_Rewrad) {
  constexpr int firstInARow = 100;
  constexpr double stamped = 2;
  if (result > 1) return Close();
  bAttendServerCheck = true;
  callLater("OnText_TodayAttend", stamped, [this] { Text_TodayAttend.show(); });
  Text_EventPeriod = "이벤트 기간 : " + events::periodDaysText(table().uTimestemp_Start, table().uTimestemp_End) +
                     (table().iRepeat == 1 ? " (반복)" : "");
  Text_Continuous = fmt::format("연속보상\n연속출석 : {}일", continuousAtt);
  size_t days = 0, inARow = 0;
  for (const auto& [key, row] : table().m_dicTextData_AttendInfo) {
    const bool single = key < firstInARow;
    const size_t place = single ? days++ : inARow++;
    const auto& cells = single ? ListItem_Attend : ListItem_Attend_C;
    if (place >= cells.size()) continue;
    const int count = single ? attend : continuousAtt_Rewrad;
    const EventData_2 reward = rewardOf(row);
    cells[place].show(reward, std::to_string(row.iAttend_Day) + (single ? "" : "일"), row.iAttend_Day <= count);
    namesMoney(*cells[place].itemIcon_New, events::rewardOf(reward));
    if (row.iAttend_Day == count && result == 0 && (continuousAtt == continuousAtt_Rewrad || row.iAttend_Type != 1))
      cells[place].StampEffect();
  }
}
