#pragma once
#include "features/events/attendance/StepRewards.h"
#include "features/events/older/AuctionEventCon.h"
#include "features/events/older/EventContainer_CA.h"
#include "features/events/older/Sales.h"
#include "features/events/older/WelcomePackageCon.h"

NAMED_ENUM(enum_EventTab, int, AccessTime = 0, NewMemberAttend = 1, LevelUp = 2, WelcomePackage = 3, Exchange = 4,
           Draw = 5, Auction = 6, FirstPayment = 7, ChargeReward = 8, DiscountSales = 9, Mileage = 10, TodaysBuff = 11,
           TodaysSpecialMission = 12, ComebackMemberAttend = 13, GrowPackage2 = 14)

class EventTab : public View {
 public:
  WIDGETS(Image_Active, Image_Badge_EventTab, NameText)
  CLICKS(EventTabClick)
  int TabIndex = 0;
  uint32_t PackageIndex = 0;  // the growth package that it stands for; 0: none
  void EventTabClick();
  Vec2 ownSize() const override { return {240, 90}; }
};

// The older event screen, with what the newer one has no page for.
class EventUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  static constexpr int tabs = 15;
  Children<EventTab> Button_Tab{this, "Button_Tab", tabs};
  Child<class LevelAttainCon> LevelAttainCon{this, "LevelAttainCon"};
  Child<class WelcomePackageCon> WelcomePackageCon{this, "WelcomePackageCon"};
  Child<AuctionEventCon> auctionEventCon{this, "auctionEventCon"};
  Child<class FirstPaymentCon> FirstPaymentCon{this, "FirstPaymentCon"};
  Child<class DiscountSalesCon> DiscountSalesCon{this, "DiscountSalesCon"};
  Child<EventContainer_CA> m_CAContainer{this, "m_CAContainer"};
  WIDGETS(EventExplainCon, Text_EventExplain, Text_NoEvent)
  CLICKS(EventExplainClose)

  using UICon::Open;
  void Open(uint32_t _PackageIndex);
  void onBuilt() override;
  void fill() override;
  void Close() override;
  void OnItemsChanged() override;
  void OnBadges() override;  // a reward was taken, too
  void ClickTab(int tab) { GoTab(enum_EventTab(tab), true); }
  void GoTab(enum_EventTab tab, bool bClick = false);
  void FirstTabClick();
  void refresh();  // the events have changed
  void EventExplainOpen(const std::string& explain);
  void EventExplainClose() { EventExplainCon.hide(); }

 private:
  EventTab& tab(enum_EventTab tab) const { return Button_Tab[size_t(tab)]; }
  void TabInit();
  void drawTabs();
  void EventBadgeCheck();
  enum_EventTab shows_{};
  std::set<enum_EventTab> seen_, ended_;  // the latter until the screen opens anew
};
