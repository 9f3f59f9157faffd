// The player opens the awakening tree, and takes the looks that it brings.
#include "core/Items.h"
#include "core/ServerTime.h"
#include "core/Settings.h"
#include "data/growth/TextData_Awakening.h"
#include "devtools/Finger.h"
#include "features/awakening/BaseScreenCon_Awake.h"
#include "features/awakening/UICon_Awakening.h"
#include "net/packets/Settings.h"
#include "support/Field.h"
#include "world/characters/Persona.h"

namespace {
constexpr int awakeningStone = 5010, swordPage = 1, nextSwordPage = 2;

struct Awakening : Field {
  Awakening() {
    own(50);
    know(0);
  }
  static void own(int stones) {
    GameMain::inventoryItems_New.set(
        1, ItemLiveData_New::from({.iIndex = awakeningStone, ._ui32Count = stones, .i64unique = 1}));
  }
  void know(uint64_t open) {  // of the first page
    SP_AllAwakeningData all;
    all._awakeningDatas[0] = {._ui64BegyengIndex = open, ._i32Group = swordPage};
    receive(all);
  }
  bool flowers(int nodeGroup) const {
    return shows("_Image_Flower", {&known<UICon_Awakening>()
                                        ->control_Awakening_Awake->_control_Awakening_Awake_IconCtrl
                                        ->list_GyeongMaekIcons[size_t(nodeGroup)]
                                        .object()});
  }
};

TEST_F(Awakening, WhatAnAttemptHasBroughtIsShownWhenThePlayerAsksForIt) {
  know(0b11);
  open<UICon_Awakening>();
  EXPECT_EQ(text("_Text_CurruntPageName"), "첫째 매듭  3/3");
  EXPECT_EQ(text("_Text_AwakePercent"), "80%");
  tap("_Button_Awake");
  EXPECT_EQ(sent<CP_TryAwake>()._i32TryPage, swordPage);
  receive(SP_TryAwake{._i32Result = 0, ._i32Awakening_NodeIndex = 3});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_TRUE(awakening::isOpen(3));
  EXPECT_FALSE(flowers(0));

  forgetSent();
  tap("_Button_Awake");
  tap("_Text_MainTab1");
  EXPECT_EQ(sentInAll(), 0u) << "first the player sees what he has got";
  EXPECT_EQ(text("_Text_PageName"), "힘의 문");
  tap("ButtonNextProgress");
  advance(4);
  EXPECT_TRUE(flowers(0));
  EXPECT_EQ(text("_Text_CurruntPageName"), "둘째 매듭  1/3");
  tap("_Button_Awake");
  EXPECT_EQ(sentCount<CP_TryAwake>(), 1);
}

TEST_F(Awakening, AWholePageShinesAndHisChancesCanBeHidden) {
  open<UICon_Awakening>();
  EXPECT_FALSE(shows("_GObj_TreeComplete_Loop"));
  click("OnClick_Percent");
  EXPECT_FALSE(shows("_Text_AwakePercent"));
  click("OnClick_Percent");
  EXPECT_TRUE(shows("_Text_AwakePercent"));
  know(~0ull);
  known<UICon_Awakening>()->OnClickSubTab(swordPage);
  frames(2);
  EXPECT_TRUE(shows("_GObj_TreeComplete_Loop"));
}

TEST_F(Awakening, AFailureClosesNothingAndThePlayerMayTryAgain) {
  know(0b111);
  open<UICon_Awakening>();
  tap("_Button_Awake");
  receive(SP_TryAwake{._i32Result = 600, ._i32Awakening_NodeIndex = 4});
  receive(SP_TryAwake{._i32Result = 600, ._i32Awakening_NodeIndex = 1});
  EXPECT_TRUE(awakening::isOpen(1));
  EXPECT_FALSE(awakening::isOpen(4));
  tap("ButtonNextProgress");
  advance(2);
  EXPECT_EQ(text("_Text_CurruntPageName"), "둘째 매듭  1/3");
  known<UICon_Awakening>()->Close();
  open<UICon_Awakening>();
  EXPECT_FALSE(shows("ButtonNextProgress"));
}

TEST_F(Awakening, WithoutItsMaterialOrBehindAnUnfinishedPageNothingIsSent) {
  own(1);
  open<UICon_Awakening>();
  forgetSent();
  tap("_Button_Awake");
  EXPECT_TRUE(Log::has("toast: " + tr("ERROR.597")));
  row(1).object->control->click();
  frames(2);
  EXPECT_EQ(text("_Text_PageName"), "기의 문");
  EXPECT_EQ(text("_Text_Block"), tr("UI.Awake.NeedAwakeCondition_2"));
  Log::forget();
  click("Click_TryAwake");
  EXPECT_FALSE(Log::has("toast: ")) << "it says so already";
  EXPECT_EQ(sentInAll(), 0u);
}

TEST_F(Awakening, TheLooksCanBeHidden) {
  receive(SP_Setting{});
  open<UICon_Awakening>();
  forgetSent();
  click("ClickAwakeSettingCheck");
  EXPECT_NE(uint32_t(Setting::AwakeningCheck), 0u);
  known<UICon_Awakening>()->Close();
  frames(2);
  EXPECT_EQ(sentCount<CP_Setting>(), 1);
}

TEST_F(Awakening, ThePlayerTakesTheLooksOfAClassForAsLongAsHeHasTime) {
  BaseScreenUI::build();
  GameMain::SetServerTime(1'000'000);
  receive(SP_AwakeTimeUpdate{._i32Job = 1, ._i32RemainTime = 90, ._i32Origin_Total_UseableTime = 600});
  receive(SP_AwakeTimeUpdate{._i32Job = 2, ._i32RemainTime = 0, ._i32Origin_Total_UseableTime = 600});
  const auto comesBack = [](int looks) {
    FieldObjectManage::me<Persona>()->transformInfo.i32AwakeTransIndex = looks;
    BaseScreenUI::panel<BaseScreenCon_Awake>()->OnWorldEntered();
  };
  comesBack(1);
  tap("Button_QuickAwake");
  EXPECT_TRUE(shows("_Go_ActiveEff1"));
  advance(5);
  EXPECT_LT(text("_Text_RemainTime1"), "1:28");
  comesBack(0);
  advance(5);
  EXPECT_FALSE(shows("_Go_ActiveEff1"));
  EXPECT_EQ(text("_Text_RemainTime1"), "1:30");
  EXPECT_EQ(text("_Text_RemainTime3"), "-");
  forgetSent();
  click<BaseScreenCon_Awake>("OnClick", 2);
  EXPECT_TRUE(Log::has("toast: " + tr("UI.BASESCREEN.AWAKE.ERROR.2")));
  click<BaseScreenCon_Awake>("OnClick", 3);
  EXPECT_EQ(sentInAll(), 0u);
  click<BaseScreenCon_Awake>("OnClick", 1);
  EXPECT_EQ(sent<CP_Awake_Trans>()._i32Job, 1);
  receive(SP_Awake_Trans{._i32type = 1, ._i32Awake = 1, ._RemainTime = 90, ._i32Origin_Total_UseableTime = 600});
  EXPECT_EQ(awakening::running(), 1);
  EXPECT_TRUE(shows("_Image_Cool0")) << "the common rest";
  receive(SP_AWAKE_APPEAR{._dwOwnerFieldunique = mine, ._dwDetail2 = 1, ._dwDetail4 = 1u << 1 | 1u << 2});
  advance(1);
  EXPECT_EQ(FieldObjectManage::me<Persona>()->pcIndex, 201);
  EXPECT_FALSE(shows("_Text_RemainTime1")) << "the panel has closed";

  receive(SP_Awake_Trans{._i32type = 0});
  EXPECT_EQ(awakening::running(), 0) << "it has ended, whoever's it was";
  receive(SP_AWAKE_APPEAR{._dwOwnerFieldunique = mine, ._dwDetail2 = 1});
  advance(1);
  EXPECT_EQ(FieldObjectManage::me<Persona>()->pcIndex, 1);
}

TEST_F(Awakening, HisLooksTakeThePlaceOfTheSetsOfEquipmentUntilHeAsksForThose) {
  BaseScreenUI::build();
  GameMain::SetServerTime(1'000'000);
  constexpr int claw = 4;
  receive(SP_AwakeTimeUpdate{._i32Job = claw, ._i32RemainTime = 90, ._i32Origin_Total_UseableTime = 600});
  Finger finger([this] { frame(); }, 0.02);
  const auto touch = [&](const char* name) { finger.tapAt(control(name)->object().screenRect().center()); };
  tap("Button_Presets"), advance(1);
  for (int taps = 0; taps < 2; ++taps) touch("Button_QuickAwake");
  advance(1);
  EXPECT_FALSE(shows("_Buttons1"));
  touch("_Text_RemainTime4");
  EXPECT_EQ(sent<CP_Awake_Trans>()._i32Job, claw);
  receive(SP_Awake_Trans{._i32Result = 1});
  tap("Button_Presets");
  EXPECT_TRUE(shows("_Buttons1"));
  EXPECT_FALSE(shows("_Text_RemainTime4"));
}

TEST_F(Awakening, ANodesSpecialSkillIsNoStatOfHis) {
  constexpr int node = 10, attack = 1;  // its first number names the skill
  const auto stats = TextDataHolder::GetTextData_Awakening().m_dicTextData_Awakening.at(node).GetStatData();
  EXPECT_EQ(stats.keys(), std::vector<int>{attack});
}

TEST_F(Awakening, DamagedNewsHarmNothing) {
  receive(SP_AwakeTimeUpdate{._i32Job = -7});
  EXPECT_TRUE(GameMain::Dic_Awakening_RemainTime.empty());
  receive(SP_AWAKE_APPEAR{._dwOwnerFieldunique = mine, ._dwDetail4 = 0xFF << 2});
  EXPECT_EQ(FieldObjectManage::me<Persona>()->transformInfo.i32AwakeTransIndex, 0);
  SP_AllAwakeningData all;
  all._awakeningDatas[0] = {._ui64BegyengIndex = 1, ._i32Group = nextSwordPage};
  all._awakeningDatas[1] = {._ui64BegyengIndex = 0, ._i32Group = nextSwordPage};
  all._awakeningDatas[2] = {._ui64BegyengIndex = ~0ull, ._i32Group = 99};
  receive(all);
  EXPECT_TRUE(awakening::isOpen(11)) << "the first word holds";
}
}  // namespace
