#include "core/Settings.h"

#include "core/PlayData.h"
#include "engine/Engine.h"
#include "engine/media/Particles.h"
#include "features/settings/UICon_Setting.h"
#include "net/packets/Events.h"
#include "net/packets/Session.h"
#include "net/packets/Settings.h"
#include "support/Field.h"
#include "support/ScriptedServices.h"
#include "ui/hud/HudPanel.h"
#include "world/control/PlayerControl.h"
#include "world/look/WorldView.h"
#include "ui/widgets/Sliders.h"

namespace {
struct Settings : Field {
  Settings() {
    enter({10, 10});
    receive(SP_Setting{});
    open<UICon_Setting>();
  }
  void slide(const char* name, float value) {
    Control& slider = *control(name);
    slider.setValue(value, true);
    slider.object().get<SliderDragEnd>()->EndDrag.tell(value);
  }
};

TEST_F(Settings, WhatThePlayerChoosesHoldsAtOnceAndGoesToTheServerOnce) {
  tap("Button_MannerMode1");
  tap("Button_AutoBattleRange2");
  EXPECT_EQ(GameMain::uSettings[0], 1u | 2u << 1);
  EXPECT_EQ(control("Button_MannerMode1")->look, "choice.on");
  EXPECT_EQ(control("Button_MannerMode0")->look, "choice");
  slide("Slider_HpPotion", 0.59f);
  EXPECT_EQ(text("Text_HpPotion"), "59%");
  EXPECT_EQ(sentCount<CP_Setting>(), 0);
  click<UICon_Setting>("Close");
  EXPECT_EQ(sentCount<CP_Setting>(), 1);
  EXPECT_EQ(sent<CP_Setting>().dwSettings[0], 1u | 2u << 1 | 59u << 4);
}

TEST_F(Settings, TheNoticeOfLittleHealthIsOnWithAnyValueButNone) {
  click<UICon_Setting>("ClickMainTab", 1);
  for (uint32_t value = 0; value < 4; ++value) {
    Setting::AlarmDanger.set(value);
    EXPECT_EQ(control("Button_HpDangerAlarm0")->look, value == 0 ? "choice.on" : "choice");
    EXPECT_EQ(control("Button_HpDangerAlarm1")->look, value == 0 ? "choice" : "choice.on");
  }
}

TEST_F(Settings, GoToTheServerWhenHeLeavesPictureAndSound) {
  constexpr int sent[] = {0, 0, 1};  // notices, picture and sound, account
  for (int tab = 1; tab < 4; ++tab) {
    click<UICon_Setting>("ClickMainTab", tab);
    EXPECT_EQ(sentCount<CP_Setting>(), sent[tab - 1]);
  }
}

TEST_F(Settings, GoToTheServerWhenHeTurnsToAnotherApplication) {
  BaseScreenUI::build();
  Engine::tellFocus(false);
  EXPECT_EQ(sentCount<CP_Setting>(), 0);
  Setting::HidesOwnSinsu.set(1);  // in whichever window
  Engine::tellFocus(false);
  EXPECT_EQ(sentCount<CP_Setting>(), 1) << "the system may end the game there";
}

TEST_F(Settings, TheAccountsPageLeadsBackToTheCharactersOrSignsOutAndLosesNoChoice) {
  for (const int toCharacters : {1, 0}) {
    if (!shown<UICon_Setting>()) open<UICon_Setting>();
    forgetSent();
    click<UICon_Setting>("ClickMainTab", 3);
    click("ClickLogout", toCharacters);
    frames(4);
    click("Click_RightBtn");
    EXPECT_EQ(sentCount<CP_Setting>(), 1) << "once he is out, nobody takes it";
    EXPECT_EQ(sent<CP_RETURN_CHARSELECT>()._i32Type, toCharacters ? 0 : 1);
    UIManager::UILock_Off();
  }
}

TEST_F(Settings, ACopyOfTheServerShowsInTheOpenPage) {
  SP_Setting copy;
  copy.dwSettings[0] = 1;
  receive(copy);
  EXPECT_EQ(control("Button_MannerMode1")->look, "choice.on");
}

TEST_F(Settings, TheDeviceHearsOfNoticesOnceForEachChoice) {
  auto* push = new ScriptedPush;
  Services::use<Push>(std::unique_ptr<Push>(push));
  receive(SP_Setting{});
  Setting::PushNotices.set(1);
  frames(4);
  EXPECT_TRUE(push->registered);
  push->asked.clear();
  SP_Setting same;
  same.dwSettings = GameMain::uSettings;
  receive(same);
  EXPECT_TRUE(push->asked.empty());
  Services::use<Push>(nullptr);
}

TEST_F(Settings, PictureAndSoundFollow) {
  BaseScreenUI::build();
  click<UICon_Setting>("ClickMainTab", 2);
  tap("Button_FPS1");
  EXPECT_EQ(Engine::frameRate, 60);
  tap("Button_FPS0");
  EXPECT_EQ(Engine::frameRate, 30);
  tap("Button_Texture_Quality0");
  const float few = Particles::share, coarse = worldFineness;
  tap("Button_Texture_Quality2");
  EXPECT_LT(few, Particles::share);
  EXPECT_LT(coarse, worldFineness);
  tap("Button_SinsuOff1");
  EXPECT_TRUE(PlayData::_IsSinsu);
  slide("Slider_BGM", 0.53f);
  EXPECT_EQ(int(Setting::MusicVolume), 53);
}

TEST_F(Settings, AnOpponentMovesUpAndAllSixStandInTheirOrder) {
  click<UICon_Setting>("ClickSubTab", 2);
  const auto row = [](int place) {
    return Scope{&known<UICon_Setting>()->SettingCon_Control->Targets[size_t(place)].object()};
  };
  EXPECT_EQ(text("Text_Order", row(5)), "1") << "until he has chosen an order all are alike";
  for (const int from : {3, 5, 1}) {
    const std::string moved = text("Text_Kind", row(from)), passed = text("Text_Kind", row(from - 1));
    click("ClickUpDown", 1, row(from));
    EXPECT_EQ(text("Text_Kind", row(from - 1)), moved);
    EXPECT_EQ(text("Text_Kind", row(from)), passed);
    for (int place = 0; place < 6; ++place) EXPECT_EQ(text("Text_Order", row(place)), std::to_string(place + 1));
  }
}

TEST_F(Settings, ACouponIsSentWithoutItsDashes) {
  click<UICon_Setting>("ClickMainTab", 3);
  click("ClickCouponUrl");
  back();  // to his account
  EXPECT_FALSE(shows("_InputField_Coupon"));
  click("ClickCouponUrl");
  write("_InputField_Coupon", "ABCD-EFGH-IJKL-MNO");
  click("ClickCouponConfirm");
  EXPECT_EQ(sentCount<CP_Coupon>(), 0);
  click("ClickCouponUrl");
  write("_InputField_Coupon", "ABCD-EFGH-IJKL-MNOP");
  EXPECT_EQ(text("_InputField_Coupon"), "ABCDEFGHIJKLMNOP");
  click("ClickCouponConfirm");
  EXPECT_EQ(std::string(sent<CP_Coupon>().strCoupon), "ABCDEFGHIJKLMNOP");
}
}  // namespace
