// A newcomer grows in three ways, and each counts at once.
#include "core/PlayData.h"
#include "features/awakening/UICon_Awakening.h"
#include "features/fortune/UICon_Fortune.h"
#include "features/meridians/UICon_GyeongMaek.h"
#include "login/Played.h"
#include "ui/hud/Menu.h"
#include "ui/services/SmallServices.h"

namespace {
struct Grows : Played {
  template <class Screen>
  Screen& visit() {
    BaseScreenUI::UIOpen(keyOf<Screen>);
    EXPECT_TRUE(until([] { return shown<Screen>() && !PlayerControl::IsUILocked(); }));
    live(0.5);
    return *shown<Screen>();
  }
};

TEST_F(Grows, MeridiansAwakeningAndFortuneMakeStrongerAtOnce) {
  int power = PlayData::power();
  const auto stronger = [&] { return PlayData::power() > power; };

  visit<UICon_GyeongMaek>();
  for (int i = 0; i < 5 && !stronger(); ++i) {
    tap("Btn_OneTry");
    live(2.5);
  }
  EXPECT_TRUE(stronger());
  EXPECT_EQ(GameMain::listGyeongMaekAttain.size(), size_t(meridians::page(0, 0).iGyeongMaek_OpenCount));

  power = PlayData::power();
  visit<UICon_Awakening>();
  tap("_Button_Awake");
  EXPECT_TRUE(until(stronger));
  live(0.5);
  tap("ButtonNextProgress");
  live(3);
  EXPECT_TRUE(awakening::isOpen(1));

  UIManager::SetConfirmCheck("ConfirmFortuneInsert", true);
  visit<UICon_Fortune>();
  tap("_Button_Insert");
  EXPECT_TRUE(
      until([] { return !fortune::optionsOf(0, 0).empty() && fortune::optionsOf(0, 0)[0].DataInfo.iIndex != 0; }));
}
}  // namespace
