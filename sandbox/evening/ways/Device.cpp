// What he has his device do: keys of his choice, the game's window, a screen that sleeps while he hunts.
#include "core/HudHooks.h"
#include "engine/ui/Canvas.h"
#include "features/saving/SaveModeCon.h"
#include "sandbox/evening/ways/Ways.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::called, ways::open, ways::tap, ways::Way;

void keys(Evening& his) {
  open(his, enum_UICon::UICon_Setting, {"ClickSubTab:4", "OnClickKeyGuideEnable", "OnClickOpenKeySettingUI"});
  his.rest(1);
  if (his.happens(50)) tap(his, {"ClickMainTab:1"});
  for (int changes = 3 + his.below(5); changes > 0 && !called("OnListenKeyButtonClicked").empty(); --changes) {
    tap(his, {"OnListenKeyButtonClicked"});
    for (int keys = 1 + his.below(3); keys > 0; --keys) his.pressKey(), his.rest(0.3);
    tap(his, {"OnApplyButtonClicked"});
    his.rest(0.5);
    if (his.happens(50))
      tap(his, {"OnInitButtonClicked OnKeySettingInitButtonClicked OnKeySettingRevertButtonClicked "
                "OnKeySettingSaveButtonClicked"});
    if (his.finger.free("RightBtn")) tap(his, {"RightBtn"});
  }
  his.goHome();
  for (int keys = 10; keys > 0; --keys) his.pressKey(), his.rest(0.5);
}

void window(Evening& his) {
  open(his, enum_UICon::UICon_Setting, {"ClickMainTab:2"});
  const Vec2 middle = Screen::size() / 2;
  his.finger.drag(middle, middle + Vec2{0, 350}, 0.2);  // it stands below
  his.rest(1);
  for (int times = 1 + his.below(3); times > 0; --times)
    tap(his, {"SetScreenMode", "Res_Dropdown", "Item 0 Item 1 Item 2 Item 3 Item 4"});
}

void giftCode(Evening& his) {
  open(his, enum_UICon::UICon_Setting, {"ClickMainTab:3", "ClickCouponUrl"});
  if (!his.finger.free("_InputField_Coupon")) return;
  his.finger.type("_InputField_Coupon", his.happens(70) ? "TIGE-RDRU-MMOO-NSKY" : "ABCD");
  tap(his, {"ClickCouponConfirm", "RightBtn Button_Confirm"});
}

// He hunts while the screen sleeps, earns, is struck, and falls.
void sleep(Evening& his) {
  hud::ClickAuto(true);
  UIManager::SetSaveMode(true);
  for (int finds = 3 + his.below(12); finds > 0; --finds) {
    his.order(fmt::format("아이템 {} {}", 301 + his.below(8), 1 + his.below(3)));
    his.order(fmt::format("경험치 {}", 100 + his.below(10000)));
    his.rest(0.3);
  }
  tap(his, {"ListItem_SaveModeItem", "RemoveClickItem"});
  his.others().let("strikes him");
  his.rest(2);
  if (his.happens(50)) his.order("사망");
  his.rest(his.between(1, 70));
  if (his.happens(30)) tap(his, {"ClickOfflineMode", "LeftBtn"});
}

const Way whereTo[] = {
    {"his keys", keys}, {"his window", window}, {"a gift code", giftCode}, {"hunting asleep", sleep}};
}  // namespace
