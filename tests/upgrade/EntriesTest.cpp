// The ways to the smith's.
#include "../talks/Talks.h"
#include "Smith.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "features/upgrade/UpgradeCon_Single.h"
#include "ui/dialogs/ScreenOpeners.h"

namespace {
TEST_F(Talks, TheSmithShowsHisWorkshop) {
  constexpr int smith = 11;
  tapOn(person(smith));
  frames(4);
  if (shows("Button_Select0")) tap("Button_Select0");
  frames(5);
  EXPECT_TRUE(shown<UICon_Upgrade>());
}

TEST_F(Smith, EachItemFindsItsTab) {
  own(Sword, 1, 1);
  own(241, 2, 1);  // a precious hat
  give(ReforgeStone, 3);
  give(Lowering, 4);
  const auto goes = [&](uint64_t unique, UpgradeTab tab, int source) {
    visit(unique);
    auto* const its = screen().tabAs<UpgradeCon_Single>();
    EXPECT_TRUE(its && its->chosen(unique)) << unique;
    EXPECT_EQ(screen().maintap(), tab) << unique;
    EXPECT_EQ(screen().source(), source) << unique;
  };
  UIManager::UIOpen_DetailItem(*item(1), enum_UICon_Item_DetailOpenType::Inventory);
  frames(5);
  click("ClickButton", int(enum_DetailButton::DetailButton_Enchant), in<ItemDetailCon_Base>());
  frames(5);
  EXPECT_TRUE(screen().tab().chosen(1));
  goes(2, UpgradeTab::Upgrade, 1);
  goes(3, UpgradeTab::Reforge, 0);
  goes(4, UpgradeTab::Upgrade, 0);
  GameMain::EquipAndUse(3);
  frames(5);
  EXPECT_TRUE(screen().tab().chosen(3));
}
TEST_F(Smith, WhatIsNoStoneOfHisIsWelcomeToo) {
  constexpr int changesOptions = 504;
  for (const int one : {int(Charm), changesOptions}) {
    give(one, 1);
    visit(1);
    EXPECT_EQ(screen().maintap(), UpgradeTab::Upgrade) << one;
    EXPECT_EQ(screen().source(), 0) << one;  // the other one works without it
    EXPECT_FALSE(told("UI.UpgradeCon.Unable")) << one;
  }
}
}  // namespace
