// What there is for him at this time of the year.
#include "core/Items.h"
#include "core/PlayerState.h"
#include "features/cashshop/ListItem_CashShop.h"
#include "features/events/attendance/StepRewards.h"
#include "features/events/pass/UICon_SeasonPass.h"
#include "sandbox/walk/Walk.h"
#include "ui/framework/UIManager.h"

void Walk::season() {
  constexpr int town = 1001;
  Finger& f = finger_;
  step("home", [&] {
    order("이동 1001 64 60");
    arriveAt(town);
  });
  step("an event's gift", [&] {
    openFromMenu(enum_UICon::UICon_Event);
    f.rest(0.5);
    f.tap(fmt::format("ClickMainTab:{}", int(enum_EventData::LevelUp)));
    auto& gift =
        row<ListItem_LevelAttain>("a gift", [](auto& one) { return Finger::free(one._Button_Confirm.object()); });
    f.tap(gift._Button_Confirm.object());
    answerYes();  // it is for one character of the account
    f.wait("its stamp", [&] { return gift._Obj_Complete.shown(); });
    f.rest(0.5);
  });
  leave(enum_UICon::UICon_Event);
  step("a season's pass", [&] {
    openFromMenu(enum_UICon::UICon_SeasonPass);
    f.rest(0.5);
    f.waitFor("ClickBuy");
    f.tap("ClickBuy");
    constexpr int pass = 21;
    f.tap(row<ListItem_CashShop>("it in the shop", [](auto& one) { return one.DataKey == pass; }).object());
    f.waitFor("Button_Buy");
    f.rest(0.5);
    f.tap("Button_Buy");
    f.rest(2);
  });
  leave(enum_UICon::UICon_CashShop);
  step("its first reward", [&] {
    openFromMenu(enum_UICon::UICon_SeasonPass);
    auto& gift = row<SeasonPassStepReward>("a reward", [](auto& one) { return Finger::free(one.Img_Btn.object()); });
    f.rest(0.5);
    f.tap(gift.Img_Btn.object());
    f.wait("its stamp", [&] { return gift.Obj_Completed.shown(); });
    f.rest(1);
  });
  leave(enum_UICon::UICon_SeasonPass);
}
