#include "features/events/older/EventUIContainer.h"

#include "data/events/TextData_GrowPackage.h"
#include "features/events/Claims.h"
#include "features/events/older/AttendUIContainer.h"
#include "features/mainscreen/older/BadgeManager.h"
#include "net/Handler.h"
#include "ui/badges/EventBadges.h"
#include "ui/framework/InnerWindows.h"
#include "ui/framework/OlderWindows.h"

using Tab = enum_EventTab;

namespace {
const net::After onList(+[](const SP_EventList&) {
  AttendUIContainer::readCard();
  if (auto* screen = older::shown<EventUIContainer>()) screen->refresh();
});
const net::After onClaim(+[](const SP_Event& reply) {
  auto* const screen = older::shown<EventUIContainer>();
  if (!screen) return;
  screen->OnBadges();
  if (reply.iResult != 0 && screen->m_CAContainer->activeSelf()) screen->m_CAContainer->fill();  // its lock stays shut
});
std::string nameOfPackage(uint32_t package) {
  const auto* const record = GameMain::dic_EventGrowPackage.find(package);
  for (const auto& [key, row] : TextDataHolder::GetTextData_GrowPackage().m_dicTextData_GrowPackage)
    if (record && uint32_t(row.iGrowPackage_CashStoreIDX) == record->uEUnique && !row.iGrowPackage_TabName.empty())
      return row.iGrowPackage_TabName;
  return "성장 꾸러미";
}
}  // namespace

void EventTab::EventTabClick() { above<EventUIContainer>(*this).ClickTab(TabIndex); }

void EventUIContainer::onBuilt() {
  constexpr const char* names[tabs] = {"접속 시간", "신규 출석",   "레벨 달성",   "환영 꾸러미", "교환",
                                       "뽑기",      "행운왕",      "첫 결제",     "충전 보상",   "할인 판매",
                                       "마일리지",  "오늘의 혜택", "오늘의 임무", "복귀 출석",   "성장 꾸러미"};
  for (int i = 0; i < tabs; ++i) {
    Button_Tab[size_t(i)].TabIndex = i;
    Button_Tab[size_t(i)].NameText = names[i];
  }
  LevelAttainCon->kind = enum_EventData::LevelUp;
}
void EventUIContainer::Open(uint32_t _PackageIndex) {
  Open();
  for (const auto& one : Button_Tab)
    if (_PackageIndex != 0 && one->PackageIndex == _PackageIndex) return GoTab(Tab(one->TabIndex));
}
void EventUIContainer::fill() {
  ended_.clear();
  EventExplainClose();
  NetworkMain::GetEventList();
  drawTabs();
  FirstTabClick();
  Text_NoEvent.hide();  // only the server knows
}
void EventUIContainer::Close() {
  EventBadgeCheck();
  UICon::Close();
}
void EventUIContainer::refresh() {
  drawTabs();
  const bool over = !tab(Tab::ComebackMemberAttend).activeSelf() && m_CAContainer->m_HideObject.shown();
  if (m_CAContainer->activeSelf() && !over) return;  // its lock may be springing open
  tab(shows_).activeSelf() ? GoTab(shows_) : FirstTabClick();
}

void EventUIContainer::OnItemsChanged() {
  if (auctionEventCon->activeSelf()) auctionEventCon->SetData();  // it counts his tickets
}
void EventUIContainer::OnBadges() {
  drawTabs();
  if (Text_NoEvent.shown()) FirstTabClick();  // one may have begun
  if (LevelAttainCon->activeSelf()) LevelAttainCon->fill();
  if (WelcomePackageCon->activeSelf()) WelcomePackageCon->ScrollRect_Package.refresh();
}

void EventUIContainer::drawTabs() {
  const auto packages = GameMain::dic_EventGrowPackage.keys();
  size_t place = 0;
  for (const Tab one : {Tab::WelcomePackage, Tab::GrowPackage2}) {
    tab(one).PackageIndex = place < packages.size() ? packages[place] : 0;
    if (place++ < packages.size()) tab(one).NameText = nameOfPackage(tab(one).PackageIndex);
  }
  for (const auto& one : Button_Tab) one->hide();  // the others are pages of the newer screen
  const auto shows = [this](Tab one, bool there, bool isNew) {
    tab(one).setActive(there);
    tab(one).Image_Badge_EventTab.shown(isNew);
  };
  shows(Tab::LevelUp, GameMain::dic_Event.contains(enum_EventData::LevelUp),
        BadgeManager_New::NeedEvent_Badge(enum_EventData::LevelUp));
  for (const Tab one : {Tab::WelcomePackage, Tab::GrowPackage2})
    shows(one, tab(one).PackageIndex != 0 && !ended_.contains(one), WelcomePackageCon::waits(tab(one).PackageIndex));
  shows(Tab::Auction, GameMain::AuctionData.uEUnique != 0, false);
  shows(Tab::FirstPayment, !FirstPaymentCon::hasPaid(), !seen_.contains(Tab::FirstPayment));
  shows(Tab::DiscountSales, !DiscountSalesCon::sales().empty(), false);
  const EventData_1* const comeback = GameMain::dic_Event.find(enum_EventData::EventAttend);
  const bool locked = comeback && events::runs(*comeback) && comeback->dwProgressInfo == 0;  // he can register
  shows(Tab::ComebackMemberAttend, locked, !seen_.contains(Tab::ComebackMemberAttend));
}
// The menu's mark stays as long as any event has one, of the newer screen, too.
void EventUIContainer::EventBadgeCheck() {
  BadgeManager_New::Update_EventMenuBadge();
  const auto marked = [](const auto& one) { return one->activeSelf() && one->Image_Badge_EventTab.shown(); };
  if (activeSelf() && std::none_of(Button_Tab.begin(), Button_Tab.end(), marked)) BadgeManager::seen("EventUIOpen");
}

void EventUIContainer::TabInit() {
  for (const auto& one : Button_Tab) one->Image_Active.hide();
  Text_NoEvent.hide();
  hideAll(LevelAttainCon, WelcomePackageCon, auctionEventCon, FirstPaymentCon, DiscountSalesCon, m_CAContainer);
}
void EventUIContainer::GoTab(Tab to, bool bClick) {
  if (int(to) < 0 || int(to) >= tabs) return;
  shows_ = to;
  TabInit();
  tab(to).Image_Active.show();
  if (to == Tab::FirstPayment || to == Tab::ComebackMemberAttend) {  // one look is enough
    seen_.insert(to);
    tab(to).Image_Badge_EventTab.hide();
  }
  switch (to) {
    case Tab::LevelUp:
      LevelAttainCon->Open();
      if (bClick) LevelAttainCon->scrollToLevel();
      return;
    case Tab::Auction: return auctionEventCon->Open();
    case Tab::FirstPayment:
      if (!FirstPaymentCon::hasPaid()) FirstPaymentCon->Open();
      return;
    case Tab::DiscountSales: return DiscountSalesCon->Open();
    case Tab::ComebackMemberAttend: return m_CAContainer->Open();
    case Tab::WelcomePackage:
    case Tab::GrowPackage2:
      if (WelcomePackageCon->SetWelcomePackage(tab(to).PackageIndex)) return;
      ended_.insert(to);
      tab(to).hide();
      return FirstTabClick();
    default: return;
  }
}
void EventUIContainer::FirstTabClick() {
  for (const auto& one : Button_Tab)
    if (one->activeSelf()) return GoTab(Tab(one->TabIndex));
  TabInit();
  Text_NoEvent.show();
}
void EventUIContainer::EventExplainOpen(const std::string& explain) {
  Text_EventExplain = brokenLines(explain);
  EventExplainCon.show();
}
