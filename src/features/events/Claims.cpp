#include "features/events/Claims.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Tween.h"
#include "features/events/UICon_Event.h"
#include "features/mapae/Tablets.h"
#include "login/TimeStamps.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/badges/EventBadges.h"
#include "world/sound/SoundService.h"

State<CP_Event> NetworkMain::lastClaim = fresh;

namespace {
using Take = void (*)(const CP_Event& claim, int value);
using TakeProgress = void (*)(int value, uint32_t unique);
std::map<int, Take>& granted() {
  static std::map<int, Take> all;
  return all;
}
std::map<int, TakeProgress>& progress() {
  static std::map<int, TakeProgress> all;
  return all;
}

void eventsChanged() {
  BadgeManager_New::CheckTabBadge(false);
  if (auto* screen = shown<UICon_Event>()) screen->refresh();
}

const net::Words claimWords(+[](const SP_Event& reply) {
  Log::log("SM_EVENT  : {} / {} / {}", reply.iResult, reply.iType, reply.uEUnique);
});
const net::Reply onClaim(+[](const SP_Event& reply) {
  const CP_Event claim = std::exchange(NetworkMain::lastClaim, CP_Event{});
  if (failed(reply.iResult)) return;
  if (const auto take = granted().find(reply.iType); take != granted().end()) take->second(claim, reply.iValue);
  eventsChanged();
});
const net::Words progressWords(+[](const SP_Event_Process& news) {
  Log::log("SM_EVENT_PROCESS  : {}/{}", news.iType, news.iVar);
});
const net::Handler onProgress(+[](const SP_Event_Process& news) {
  if (const auto take = progress().find(news.iType); take != progress().end()) take->second(news.iVar, news.uEUnique);
  eventsChanged();
});
}  // namespace

events::Granted::Granted(int type, void (*take)(const CP_Event& claim, int value)) { granted()[type] = take; }
events::Progress::Progress(int type, void (*take)(int value, uint32_t unique)) { progress()[type] = take; }

void NetworkMain::EventReward(int type, int order, uint32_t unique) {
  UIManager::closeAsides();
  Log::log("CM_EVENT : {} / {} / {}", type, order, unique);
  lastClaim = CP_Event{.iEventType = type, .iRewardOrder = order, .uEUnique = unique};
  request(UILock::EventReward, lastClaim);
}

bool events::runs(const EventData_1& event) {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  return event.uStartTime <= now && now <= event.uEndTime;
}
std::string events::periodText(uint32_t start, uint32_t end, std::string_view key) {
  const std::string text = tr(key);
  return withDate(text, start) + " ~ " + withDate(text, end);
}
std::string events::periodDaysText(uint32_t start, uint32_t end) {
  const auto day = [](uint32_t stamp) { return dateText("yyyy'년' M'월'd'일'", GameMain::GetDateTime_ByLocal(stamp)); };
  return day(start) + " ~ " + day(end);
}

Reward events::rewardOf(int type, int index, int64_t count, bool bound) {
  switch (enum_CoinType(type)) {
    case enum_CoinType::Coin: return Reward::money(enum_CostType::Coin, count);
    case enum_CoinType::Pay_Dia:
    case enum_CoinType::Free_Dia: return Reward::money(enum_CostType::Gold, count);
    case enum_CoinType::Mileage: return Reward::money(enum_CostType::Mileage, count);
    case enum_CoinType::Item: return Reward::item(index, count, bound);
    case enum_CoinType::MapaePart: return Reward::item(tablets::piece, count);
    default: return {};
  }
}
Reward events::rewardOf(const EventData_2& row) { return rewardOf(row.m_byType, row.iVar1, row.iVar2, row.bVar4); }
std::string events::nameOf(const Reward& reward) {
  const auto* const item =
      reward.kind == Reward::Item ? TextDataHolder::GetTextData_ItemInfo().find(reward.index) : nullptr;
  return item ? item->GetName(reward.bound) : ui::rewardText(reward);
}
namespace {
constexpr float printed = 0.65f;  // as large as the mark that it leaves
void press(Widget& stamp, float size, float alpha) {
  stamp.object().localScale = {size, size, 1};
  stamp.alpha(alpha);
}
}  // namespace
void events::fall(Widget& stamp) {
  constexpr float high = 1.7f;
  stamp.show();
  tween(stamp.object(), 0, 1, 0.2, [&stamp](float t) { press(stamp, lerp(high, printed, t), t); }).ease(Ease::InQuad);
}
void events::stamp(View& cell, Widget& effect, const std::vector<Widget*>& marks, bool heard) {
  constexpr double falls = 0.5, lands = 0.7, gone = 1.2;
  if (heard) GameMain::SoundEffect("Sound_UI_stamp", false, true);
  for (Widget* mark : marks) mark->alpha(0);
  cell.cancelCalls("stamp");
  cell.callLater("stamp", falls, [&effect] { fall(effect); });
  cell.callLater("stamp", lands, [&effect, marks] {
    for (Widget* mark : marks) mark->alpha(1);
    const auto spreads = [&effect](float t) { press(effect, lerp(printed, 1.4f, t), 1 - t); };
    tween(effect.object(), 0, 1, gone - lands, spreads);
  });
  cell.callLater("stamp", gone, [&effect] { effect.hide(); });
}
