#include "features/events/older/AttendUIContainer.h"

#include "core/Player.h"
#include "data/events/TextData_AttendInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/ScrollView.h"
#include "features/events/Claims.h"
#include "features/mainscreen/older/BadgeManager.h"
#include "net/Handler.h"
#include "ui/framework/OlderWindows.h"

namespace {
enum Gives { Diamonds = 0, Coins = 1, ItemOfJob = 2 };
constexpr int firstInARow = 100;  // rows from here on are for days on end
TextData_AttendInfo& table() { return TextDataHolder::GetTextData_AttendInfo(); }

_TextData_AttendInfo rowOf(const EventData_2& day, int index, int number) {
  const Reward reward = events::rewardOf(day);
  _TextData_AttendInfo row{.iAttend_Index = index, .iAttend_Day = number, .iAttend_Var = day.iVar2};
  if (reward.kind == Reward::Item) row.iAttend_Var = ui::numberOn(reward);  // equipment's level there
  row.iAttend_Type = index >= firstInARow;
  row.iAttend_RewardType = reward.kind == Reward::Item                ? ItemOfJob
                           : reward.index == int(enum_CostType::Coin) ? Coins
                                                                      : Diamonds;
  row.list_RewardItemIDX.assign(5, reward.index);
  return row;
}
const net::After onAttend(+[](const SP_Attend& reply) {
  if (auto* screen = older::shown<AttendUIContainer>())
    screen->ServerCheckResult(reply.m_iResult, reply.m_iAttend, reply.m_iAttend_Continuous,
                              reply.m_iAttend_Continuous_Reward);
});
}  // namespace

void NetworkMain::AttendCheck() {
  Log::log("CM_ATTEND : ");
  request(UILock::Attend, CP_Attend{});
}

// --- a day

void ListItem_Attend::show(const _TextData_AttendInfo& info, const std::string& day, Mark mark) {
  constexpr double falls = 0.5, lies = 1;
  object().show();
  Text_Day = day;
  const size_t job = player::jobColumn();
  const int item = job < info.list_RewardItemIDX.size() ? info.list_RewardItemIDX[job] : 0;
  if (info.iAttend_RewardType != ItemOfJob)
    ItemIcon->SetDirectly(info.iAttend_RewardType == Coins ? "Goods_00" : "Goods_01", grouped(info.iAttend_Var));
  else if (items().find(item))
    ItemIcon->SetItemIcon(item, info.iAttend_Var, true);

  for (const char* step : {"Falls", "Lies"}) cancelCalls(step);
  EFF_Stamp.hide();
  Image_AttendBg.shown(mark == Attended);
  if (mark != FallsNow) return;
  callLater("Falls", falls, [this] { events::fall(EFF_Stamp); });
  callLater("Lies", falls + lies, [this] {
    EFF_Stamp.hide();
    Image_AttendBg.show();
  });
}

// --- the card

void AttendUIContainer::readCard() {
  constexpr int singleDays = 28, lastRow = 32;
  const EventData_1* const card = GameMain::dic_Event.find(enum_EventData::LoginCheck);
  table() = {};
  if (!card) return;
  table().uTimestemp_Start = card->uStartTime;
  table().uTimestemp_End = card->uEndTime;
  for (const auto& [place, day] : GameMain::dic_event_Attend) {
    if (day.iVar2 <= 0 || place >= lastRow) continue;
    const bool single = place < singleDays;
    const int index = single ? place + 1 : firstInARow + place - singleDays;
    table().m_dicTextData_AttendInfo[index] = rowOf(day, index, single ? place + 1 : day.iVar3);
  }
}
void AttendUIContainer::fill() {
  Text_TodayAttend.shown(bAttendServerCheck);
  if (bAttendServerCheck) return;
  for (const auto* rows : {&ListItem_Attend, &ListItem_Attend_C})
    for (const auto& row : *rows) row->object().hide();
  NetworkMain::AttendCheck();
}
void AttendUIContainer::ChangeDay() {
  bAttendServerCheck = false;
  if (activeSelf()) Open();  // else it asks when the player looks
}

void AttendUIContainer::ServerCheckResult(int result, int attend, int continuousAtt, int continuousAtt_Rewrad) {
  constexpr double stamped = 2;
  constexpr int lastInSight = 20;
  if (result > 1) return Close();
  bAttendServerCheck = true;
  BadgeManager::seen("AttendUIOpen");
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
    const bool falls =
        row.iAttend_Day == count && result == 0 && (continuousAtt == continuousAtt_Rewrad || row.iAttend_Type != 1);
    cells[place].show(row, std::to_string(row.iAttend_Day) + (single ? "" : "일"),
                      falls                     ? ListItem_Attend::FallsNow
                      : row.iAttend_Day > count ? ListItem_Attend::Open
                                                : ListItem_Attend::Attended);
  }
  if (attend > lastInSight) Scroll.object().need<ScrollView>().setNormalizedPosition({0, 0});
}
