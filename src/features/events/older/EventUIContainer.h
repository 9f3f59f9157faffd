#pragma once
#include "features/events/attendance/StepRewards.h"
#include "features/events/older/AuctionEventCon.h"
#include "features/events/older/Offers.h"

NAMED_ENUM(enum_EventTab, int, AccessTime = 0, NewMemberAttend = 1, LevelUp = 2, WelcomePackage = 3, Exchange = 4,
           Draw = 5, Auction = 6, FirstPayment = 7, ChargeReward = 8, DiscountSales = 9, Mileage = 10, TodaysBuff = 11,
           TodaysSpecialMission = 12, ComebackMemberAttend = 13, GrowPackage2 = 14)

// A lock springs open, and light covers how it goes.
class EventLockObject : public View {
 public:
  WIDGETS(m_SkeletonAnimation, m_BackImage, m_LockObject, m_LightImage)
  void onBuilt() override;
  void onEnabled() override;
  void onFrame() override;
  void SetOpen();

 private:
  double opened_ = -1;  // when; below 0: it is locked
};

// For who comes back after a long time.
class EventContainer_CA : public UICon {
 public:
  WIDGETS(m_HideObject)
  Child<EventLockObject> m_LockObject{this, "m_LockObject"};
  CLICKS(RegistEvent)
  void fill() override;
  void RegistEvent();
};

// The older event screen, with what the newer one has no page for.
class EventUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  static constexpr int tabs = 15;
  Widgets Button_Tab{this, "Button_Tab", tabs}, Image_Active{this, "Image_Active", tabs};
  Child<class LevelAttainCon> LevelAttainCon{this, "LevelAttainCon"};
  Child<class WelcomePackageCon> WelcomePackageCon{this, "WelcomePackageCon"};
  Child<AuctionEventCon> auctionEventCon{this, "auctionEventCon"};
  Child<class FirstPaymentCon> FirstPaymentCon{this, "FirstPaymentCon"};
  Child<class DiscountSalesCon> DiscountSalesCon{this, "DiscountSalesCon"};
  Child<EventContainer_CA> m_CAContainer{this, "m_CAContainer"};
  CLICKS_EACH(tabs, ClickTab)

  using UICon::Open;
  void Open(uint32_t _PackageIndex);
  void onBuilt() override;
  void fill() override;
  void ClickTab(int tab);
  void GoTab(enum_EventTab tab);
  void FirstTabClick();
  void refresh();  // the events have changed
  void EventExplainOpen(const std::string& explain);

 private:
  uint32_t packageOf(enum_EventTab tab) const;  // two tabs stand for the growth packages
  void TabInit();
  void drawTabs();
  enum_EventTab EventTab{};
};
