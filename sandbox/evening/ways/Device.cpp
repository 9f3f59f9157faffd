// What he has his device do: keys of his choice, the game's window, a screen that sleeps while he hunts.
#include "core/HudHooks.h"
#include "engine/InputState.h"
#include "engine/services/Folders.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Canvas.h"
#include "features/saving/SaveModeCon.h"
#include "sandbox/evening/Display.h"
#include "sandbox/evening/Machine.h"
#include "sandbox/evening/Phone.h"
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

void looksFor(Evening& his, double seconds) {
  machine::watch(true);
  his.rest(seconds);
  machine::watch(false);
}
void window(Evening& his) {
  open(his, enum_UICon::UICon_Setting, {"ClickMainTab:2"});
  const Vec2 middle = Screen::size() / 2;
  his.finger.drag(middle, middle + Vec2{0, 350}, 0.2);  // it stands below
  his.rest(1);
  for (int times = 1 + his.below(3); times > 0; --times)
    tap(his, {"SetScreenMode", "Res_Dropdown", "Item 0 Item 1 Item 2 Item 3 Item 4"});
  his.goHome();
  if (his.happens(50)) his.did("--- the graphics card begins anew"), machine::loseCard();
  looksFor(his, 0.7);
  display::change(his);
  his.order("레벨 100"), his.order("이동 1002 40 60");
  his.rest(5);
  his.order(fmt::format("소환 {} 3", 1001 + his.below(7)));
  hud::ClickAuto(true);
  his.rest(1);
  looksFor(his, 0.4);
}

void giftCode(Evening& his) {
  open(his, enum_UICon::UICon_Setting, {"ClickMainTab:3", "ClickCouponUrl"});
  if (!his.finger.free("_InputField_Coupon")) return;
  his.finger.type("_InputField_Coupon", his.happens(70) ? "TIGERDRUMMOONSKY" : "ABCD");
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

// At a desk he has a mouse, all keys, and other windows beside the game's.
void press(Evening& his, Key key) {
  for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended})
    machine::tell({.kind = InputKind::Key, .phase = phase, .key = key});
  his.finger.frame();
}
void correct(Evening& his) {
  static constexpr Key all[] = {Key::Home, Key::Right, Key::Delete, Key::End, Key::Backspace, Key::Shift, Key::Alt};
  for (int keys = 12; keys > 0 && InputState::isTyping(); --keys) press(his, his.oneOf(all));
  press(his, Key::KeypadEnter);
}
void turnWheel(Evening& his) {
  const Vec2 all = Screen::size(), place{all.x * his.between(0.1f, 0.9f), all.y * his.between(0.2f, 0.8f)};
  his.did("turns the wheel");
  for (int steps = 1 + his.below(5), down = his.below(3); steps > 0; --steps, his.finger.frame())
    machine::tell({.kind = InputKind::Wheel, .position = place, .delta = {0, down ? -1.0f : 1.0f}});
}
void desk(Evening& his) {
  his.did("sits down at a desk");
  machine::useMouse(true);
  open(his, enum_UICon::UICon_Chat, {"Chatting_InputField"});
  if (InputState::isTyping()) his.write(), correct(his);
  press(his, Key::Back);
  for (int acts = 30; acts > 0; --acts) {
    his.act();
    if (his.happens(40)) turnWheel(his);
  }
  his.did("works in another window");
  machine::tell({.kind = InputKind::FocusLost});
  his.rest(his.between(0, 5));
  machine::tell({.kind = InputKind::FocusGained});
  for (int acts = 5; acts > 0; --acts) his.act();
  machine::useMouse(false);
}

void notices(Evening& his) {
  open(his, enum_UICon::UICon_Setting, {"ClickMainTab:1", "ClickSubTab:1", "ClickPushAlarm:1", "ClickNightPushAlarm"});
  his.goHome();
  for (int notices = 2 + his.below(3); notices > 0; --notices) {
    phone::notice(his.below(3));  // some come twice
    his.rest(his.between(0.2f, 2));
    if (his.happens(70)) tap(his, {"Notice", "RightBtn"});
  }
}

// What the game has kept is read anew.
void deviceStarts(Evening& his) {
  his.did("--- the device starts anew");
  Preferences::open(Folders::data);
  his.startGameAgain();
}

const Way whereTo[] = {{"his keys", keys},
                       {"his window", window},
                       {"a gift code", giftCode},
                       {"hunting asleep", sleep},
                       {"his desk", desk},
                       {"a notice from outside", notices},
                       {"his device starts", deviceStarts}};
}  // namespace
