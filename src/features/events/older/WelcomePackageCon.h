#pragma once
#include "core/Events.h"
#include "features/inventory/older/ItemIcon.h"
#include "ui/Helpers.h"

// A step of a growth package: it is paid out at once, or at a level.
class ListItem_WelcomePackage : public ListItem {
 public:
  WIDGETS(Text_Title, Text_Progress, Image_InActive)
  Widget Button_Type1_Reward{this, "Button_Reward"};
  Children<class ItemIcon> ItemIcon{this, "ItemIcon", 3};
  CLICKS(ClickReward)
  void show(const EventData_1& package, int key, int place);
  void ClickReward();
  Vec2 ownSize() const override { return {1100, 130}; }
};

// What a growth package from the cash shop gives, step by step.
class WelcomePackageCon : public UICon {
 public:
  WIDGETS(BackgroundImage, Title_Text, Text_EventPeriod)
  Rows<ListItem_WelcomePackage> ScrollRect_Package{this, "ScrollRect_Package"};
  CLICKS(ClickGoShop)
  static bool waits(uint32_t package);  // there is a step to take
  void onBuilt() override;
  bool SetWelcomePackage(uint32_t package);  // false: there is none now
  void fill() override;
  void ClickReward(int step);
  void ClickGoShop();

 private:
  const EventData_1* record() const { return GameMain::dic_EventGrowPackage.find(package_); }
  uint32_t package_ = 0;
  std::vector<int> steps_;
};
