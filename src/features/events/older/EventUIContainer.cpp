#include "features/events/older/EventUIContainer.h"

#include "engine/base/Clock.h"
#include "engine/media/Skeleton2D.h"
#include "features/events/Claims.h"
#include "net/Handler.h"
#include "ui/dialogs/Openers.h"
#include "ui/framework/InnerWindows.h"
#include "ui/framework/OlderWindows.h"

using Tab = enum_EventTab;

static const net::After onList(+[](const SP_EventList&) {
  if (auto* screen = older::shown<EventUIContainer>()) screen->refresh();
});

// --- the lock

void EventLockObject::onBuilt() {
  m_SkeletonAnimation.object().need<Skeleton2D>().animation("idle", 1).animation("animation", 3);
}
void EventLockObject::onEnabled() {
  opened_ = -1;
  m_SkeletonAnimation.object().need<Skeleton2D>().set(0, "idle", true);
  for (Widget* part : {&m_LockObject, &m_BackImage}) part->show();
  m_LightImage.hide();
}
void EventLockObject::SetOpen() {
  opened_ = Clock::gameTime();
  m_SkeletonAnimation.object().need<Skeleton2D>().set(0, "animation", false);
  m_LightImage.alpha(0);
  m_LightImage.show();
}
// The light comes with the animation's last second, stays for one, and goes.
void EventLockObject::onFrame() {
  if (opened_ < 0) return;
  const float lit =
      float(Clock::gameTime() - opened_) - (m_SkeletonAnimation.object().need<Skeleton2D>().duration("animation") - 1);
  m_LightImage.alpha(lit < 2 ? lit : 3 - lit);
  if (lit >= 2)
    for (Widget* part : {&m_LockObject, &m_BackImage}) part->hide();
  if (lit >= 3) object().hide();
}

void EventContainer_CA::fill() {
  m_HideObject.show();
  m_LockObject->object().show();
}
void EventContainer_CA::RegistEvent() {
  constexpr int comeback = 102;
  NetworkMain::EventReward(comeback, 0, 0);
  m_HideObject.hide();
  m_LockObject->SetOpen();
}

// --- the screen

void EventUIContainer::onBuilt() {
  constexpr const char* names[tabs] = {"접속 시간", "신규 출석",   "레벨 달성",   "환영 꾸러미", "교환",
                                       "뽑기",      "행운왕",      "첫 결제",     "충전 보상",   "할인 판매",
                                       "마일리지",  "오늘의 혜택", "오늘의 임무", "복귀 출석",   "성장 꾸러미"};
  for (size_t i = 0; i < Button_Tab.size(); ++i) Button_Tab[i] = names[i];
  LevelAttainCon->kind = enum_EventData::LevelUp;
}
uint32_t EventUIContainer::packageOf(Tab tab) const {
  const auto packages = GameMain::dic_EventGrowPackage.keys();
  const size_t place = tab == Tab::GrowPackage2;
  return place < packages.size() ? packages[place] : 0;
}
void EventUIContainer::Open(uint32_t _PackageIndex) {
  Open();
  for (const Tab tab : {Tab::WelcomePackage, Tab::GrowPackage2})
    if (_PackageIndex != 0 && packageOf(tab) == _PackageIndex) GoTab(tab);
}
void EventUIContainer::fill() {
  NetworkMain::GetEventList();
  drawTabs();
  FirstTabClick();
}
void EventUIContainer::refresh() {
  drawTabs();
  Button_Tab[size_t(EventTab)].shown() || EventTab == Tab::ComebackMemberAttend ? GoTab(EventTab) : FirstTabClick();
}
void EventUIContainer::drawTabs() {
  const auto shows = [this](Tab tab, bool has) { Button_Tab[size_t(tab)].shown(has); };
  for (Widget& tab : Button_Tab) tab.hide();  // the others are pages of the newer screen
  shows(Tab::LevelUp, GameMain::dic_Event.contains(enum_EventData::LevelUp));
  shows(Tab::WelcomePackage, packageOf(Tab::WelcomePackage) != 0);
  shows(Tab::GrowPackage2, packageOf(Tab::GrowPackage2) != 0);
  shows(Tab::Auction, GameMain::AuctionData.uEUnique != 0);
  shows(Tab::FirstPayment, GameMain::FirstPayment != 1);
  shows(Tab::DiscountSales, !GameMain::list_Event_DiscountSales.empty());
}

void EventUIContainer::TabInit() {
  for (Widget& mark : Image_Active) mark.hide();
  hideAll(LevelAttainCon, WelcomePackageCon, auctionEventCon, FirstPaymentCon, DiscountSalesCon, m_CAContainer);
}
void EventUIContainer::GoTab(Tab tab) {
  if (int(tab) < 0 || int(tab) >= tabs) return;
  EventTab = tab;
  TabInit();
  Image_Active[size_t(tab)].show();
  switch (tab) {
    case Tab::LevelUp: return LevelAttainCon->Open();
    case Tab::Auction: return auctionEventCon->Open();
    case Tab::FirstPayment: return FirstPaymentCon->Open();
    case Tab::DiscountSales: return DiscountSalesCon->Open();
    case Tab::ComebackMemberAttend: return m_CAContainer->Open();
    case Tab::WelcomePackage:
    case Tab::GrowPackage2:
      if (WelcomePackageCon->SetWelcomePackage(packageOf(tab))) return;
      Button_Tab[size_t(tab)].hide();
      return FirstTabClick();
    default: return;
  }
}
void EventUIContainer::ClickTab(int tab) {
  GoTab(Tab(tab));
  if (Tab(tab) == Tab::LevelUp) LevelAttainCon->scrollToLevel();
}
void EventUIContainer::FirstTabClick() {
  for (int tab = 0; tab < tabs; ++tab)
    if (Button_Tab[size_t(tab)].shown()) return GoTab(Tab(tab));
  TabInit();
}
void EventUIContainer::EventExplainOpen(const std::string& explain) {
  UIManager::ConfirmWin_Explain(brokenLines(explain), "이벤트 설명");
}
