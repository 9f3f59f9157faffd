// The older windows of settings: what they show and change are today's.
#include "OlderScreens.h"
#include "core/PlayData.h"
#include "core/Settings.h"
#include "core/Skills.h"
#include "features/settings/older/SettingUIContainer.h"
#include "net/packets/Events.h"
#include "net/packets/Rivals.h"
#include "net/packets/Settings.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/hud/Toggles.h"

namespace {
class OlderSettingsTest : public OlderScreens {
 protected:
  OlderSettingsTest() { GameMain::settingsReceived = true; }
};

TEST_F(OlderSettingsTest, AQuickOptionGoesOnToItsNextValueWithEachTap) {
  const struct {
    const char* operation;
    int place, button;
    SettingField field;
    std::vector<const char*> shown;
  } cases[] = {
      {"ClickOnOff", 0, 0, Setting::HpPotion, {"꺼짐", "켜짐"}},
      {"ClickOnOff", 12, 3, Setting::AutoSaveMode, {"꺼짐", "5분", "30분", "60분"}},
      {"ClickOnOff2", 8, 10, Setting::AutoBattleGet_EquipItem_GradeLimit, {"전체", "고급 이상", "희귀 이상"}},
      {"ClickOnOff2", 28, 14, Setting::GetPotions, {"꺼짐", "켜짐"}},
  };
  for (const auto& one : cases) one.field.set(uint32_t(one.shown.size() - 1));
  opened<QuickSettingUIContainer>();
  for (const auto& one : cases)
    for (size_t value = 0; value < one.shown.size(); ++value) {
      click(one.operation, one.place);
      frames(1);
      EXPECT_EQ(uint32_t(one.field), value) << one.operation << one.place;
      EXPECT_EQ(text("Text_OnOff" + std::to_string(one.button)), one.shown[value]);
    }
  EXPECT_FALSE(shows("Image_InActive0"));
  EXPECT_TRUE(shows("Image_InActive1")) << "he doesn't drink these by himself";
}

TEST_F(OlderSettingsTest, ThePotionsThresholdReachesTheServerWhenTheQuickSettingsClose) {
  give(Potion, 1, 7);
  GameMain::mainHpIndex = Potion;
  QuickSettingUIContainer& quick = opened<QuickSettingUIContainer>();
  EXPECT_EQ(text("Text_PortionCnt_Hp"), "7");
  quick.Slider_HP.value(1);
  EXPECT_EQ(text("Text_Per_Hp"), "100%");
  forgetSent();
  click("ClickSaveMode");
  ASSERT_EQ(sentCount<CP_Setting>(), 1);
  EXPECT_EQ(uint32_t(Setting::HpPotionPercent), 100u);
  quick.Close();
  EXPECT_EQ(sentCount<CP_Setting>(), 1) << "it is closed";
}

TEST_F(OlderSettingsTest, QuickSlotsAreEmptiedOneByOne) {
  GameMain::quickSlotItem.set(2, {});
  GameMain::quickSlotItem.find(2)->RegistItem(5, 0, Potion);
  opened<QuickSettingUIContainer>();
  EXPECT_FALSE(shows("Image_Release2"));
  click("ClickQuickSlotInit");
  frames(2);
  EXPECT_TRUE(shows("Image_Release2"));
  EXPECT_FALSE(shows("Image_Release3")) << "nothing lies there";
  forgetSent();
  tap("Image_Release2");
  ASSERT_EQ(sentCount<CP_QuickSlot>(), 1);
  EXPECT_EQ(sent<CP_QuickSlot>().SlotNum, 2);
  receive(SP_QuickSlot{.type = CP_QuickSlot::Delete, .SlotNum = 2});
  frames(2);
  EXPECT_FALSE(shows("Image_Release2"));
}

TEST_F(OlderSettingsTest, ARowOfOptionsShowsWhatHoldsAndKeepsTheRulesOfFights) {
  SettingUIContainer& all = opened<SettingUIContainer>();
  ListItem_Setting& hp = all.AutoSettingContainer->ListItem_Setting[0];
  Setting::HpPotionPercent.set(120);
  hp.ClickOption(1);
  EXPECT_FALSE(hp.Image_InActive.shown());
  EXPECT_EQ(hp.Text_Per.text(), "100%");
  hp.ClickOption(0);
  EXPECT_TRUE(hp.Image_InActive.shown());
  click("ClickInnerTab", 2);
  frames(2);
  EXPECT_FALSE(all.AutoSettingContainer->ListItem_Setting[17].activeSelf()) << "a swordsman always strikes";
  GameMain::bPkMode = true;
  BaseScreenUI::PkCool(5'000, 5'000);
  forgetSent();
  all.AutoSettingContainer->ListItem_Setting[14].ClickOption(0);
  EXPECT_EQ(logged("toast: PK모드를 해제할수 없습니다."), 1);
  EXPECT_EQ(sentCount<CP_PK_MODE>(), 0);

  ListItem_Setting_HitAlarm& alarm = *all.AutoSettingContainer->ListItem_Setting_HitAlarm;
  alarm.Slider_Term.value(1);
  EXPECT_EQ(uint32_t(Setting::HitAlarmSeconds), 240u);
  EXPECT_EQ(alarm.Text_Term.text(), "240초마다 알림");
  alarm.Click_Hit_Sound();
  EXPECT_EQ(alarm.Text_Hit_Sound.text(), "피격 소리 OFF");
}

TEST_F(OlderSettingsTest, WhomHeFightsFirstIsSwitchedOneByOneOrTogether) {
  SettingUIContainer& all = opened<SettingUIContainer>();
  click("Tab_OperationAndEnvironment");
  for (int row = 1; row <= SettingUIContainer::operations; ++row)
    if (shows("Image_Checkmark_Order" + std::to_string(row - 1))) all.ClickOperation(row);
  EXPECT_EQ(text("Text_Operation"), "꺼짐") << "the last one has gone";
  click("ClickOperation", 5);
  EXPECT_EQ(text("Text_Operation"), "켜짐");
  EXPECT_EQ(older::option(QuickSetting_Option2::QUESTNPCFIRSTTARGET).value(), 1);
  click("ClickOperation", 0);
  EXPECT_EQ(text("Text_Operation"), "꺼짐");
  EXPECT_TRUE(shows("Image_Checkmark_Order4")) << "it stays ticked";

  all.Slider_Environment[0].value(0.5f);
  EXPECT_EQ(uint32_t(Setting::MusicVolume), 50u);
  const bool heard = Setting::Music != 0;
  click("Environment_SoundOnOff", 0);
  EXPECT_EQ(Setting::Music != 0, !heard);
  EXPECT_EQ(shows("Image_Inactive_Vol0"), heard);
}

TEST_F(OlderSettingsTest, CouponsGoOutWholeAndNobodyLeavesRightAfterAFight) {
  opened<SettingUIContainer>();
  click("Tab_Info");
  EXPECT_EQ(text("Text_PlayerID"), std::to_string(PlayData::_CharUnique.value + 177'564));
  forgetSent();
  write("CouponInput", "1234-5678-9012-345");
  click("ClickCoupon");
  EXPECT_EQ(sentCount<CP_Coupon>(), 0) << "one is missing";
  EXPECT_TRUE(olderDialog<ConfirmManager>().activeSelf());
  olderDialog<ConfirmManager>().ClickConfirm();
  write("CouponInput", "1234-5678-9012-3456");
  click("ClickCoupon");
  EXPECT_EQ(sent<CP_Coupon>().strCoupon, "1234567890123456");
  BaseScreenUI::PkCool(5'000, 5'000);
  click("ClickLogout", 0);
  EXPECT_EQ(logged("toast: PK 쿨타임 동안은 로그아웃을 할 수 없습니다."), 1);
  EXPECT_FALSE(olderDialog<ConfirmManager>().Text_Content.text().starts_with("로그아웃"));
}
}  // namespace
