// What he wears is made better.
#include "core/Items.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "sandbox/walk/Walk.h"

void Walk::smith() {
  constexpr int himself = 11, hat = 201;
  Finger& f = finger_;

  step("the way to the smith", [&] { walkTo({73, 63}, 4); });
  step("the smith", [&] {
    tapOn(person(himself));
    f.wait("his workshop", [&] {
      if (f.free("Button_Select0")) f.tap("Button_Select0");
      return shown<UICon_Upgrade>();
    });
    f.rest(0.5);
  });
  step("a hat on the anvil", [&] {
    f.tap(row<ListItem_Upgrade>("the hat", [](const auto& one) { return one.ItemIcon->index == hat; }).object());
    f.rest(0.5);
    f.tap("_Image_UpgradeBtn");
    f.waitFor("Text_Button_Confirm");
    f.rest(0.6);
  });
  step("a better hat", [&] {
    f.waitFor("Button_Confirm");
    f.wait("its first step", [] {
      const auto& bag = GameMain::inventoryItems_New;
      return std::any_of(bag.begin(), bag.end(),
                         [](const auto& one) { return one.second.index == hat && one.second.reinforcement == 1; });
    });
  });
  f.tap("Button_Confirm");
  f.rest(0.5);
  f.back();
}
