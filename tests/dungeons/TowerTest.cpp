#include "core/GameOption.h"
#include "core/HudHooks.h"
#include "core/ServerTime.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "data/dungeons/TextData_BossArea.h"
#include "data/dungeons/TextData_InfinityTower.h"
#include "dungeons/InDungeons.h"
#include "features/dungeons/bossarea/UICon_BossArea.h"
#include "features/dungeons/inside/BSUI_DugeonInfo.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "features/dungeons/tower/TowerMessages.h"
#include "features/saving/SaveModeCon.h"
#include "engine/services/Preferences.h"
#include "engine/ui/ScrollView.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/UICon_Confirm_Check.h"

namespace {
struct Tower : InDungeons {
  void tell(int floor, int entries, bool top = false) {
    SP_INFINITYTOWER_INFO info{.i32CurrentFloor = floor, .i32MaxFloor = 20, .i32EnterCount = entries};
    info.bMaxClear = top;
    receive(info);
    frames(3);
  }
  void visit(int floor, int entries) {
    open<UICon_Dungeon>();
    click<UICon_Dungeon>("ClickMainTab", int(DungeonUITab::Training));
    sent<CP_INFINITYTOWER_INFO>();
    tell(floor, entries);
  }
  Scope floor(int number) {
    for (auto* row : Scenes::all<ListItem_InfinityTower>(false))
      if (row->DataKey == number) return {&row->object()};
    ADD_FAILURE() << "floor " << number << " does not show";
    return {};
  }
};

TEST_F(Tower, IsClimbedFloorByFloor) {
  visit(5, 3);
  EXPECT_TRUE(shows("Btn_Move"));
  EXPECT_EQ(text("_Text_State", floor(6)), tr("UI.TRAININGCAVE.NOT_CHALLENGE"));
  tap("Btn_Move");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_INFINITYTOWER_ENTER>().i32SelectFloor, 5);
  receive(SP_INFINITYTOWER_ENTER{});
  EXPECT_EQ(GameMain::icurrent_Count, 2) << "an entry is used";
  EXPECT_FALSE(shown<UICon_Dungeon>());

  hud::UIInit_FirstTimeOnly();
  arrive(OfTower);
  receive(SP_INFINITYTOWER_TIME_START{.ui32Tower_EndTimeStamp = GameMain::GetTImestampNowRealTime() + 300});
  SP_INFINITYTOWER_RESULT won{.iRewardEXP = 100, .iFloor = 5};
  won.iItemID[0] = 501, won.iItemCount[0] = 5;
  receive(won);
  frames(4);
  EXPECT_FALSE(shows("NextButtonCon"));
  advance(6);  // the reward confirms itself
  EXPECT_TRUE(shows("NextButtonCon"));
  click<BSUI_DugeonInfo>("ClickNextInfinityDungeon");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_INFINITYTOWER_ENTER>().iType, 3);
  receive(SP_INFINITYTOWER_ENTER{.iType = 1});
  EXPECT_EQ(GameMain::icurrent_Count, 2) << "leaving is free";
}

TEST_F(Tower, TheLastFloorIsOfferedToo) {
  const int last = int(TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower.size());
  setLevel(999);
  hud::UIInit_FirstTimeOnly();
  arrive(OfTower);
  const auto win = [&](int floor) {
    receive(SP_INFINITYTOWER_RESULT{.iFloor = floor});
    tell(std::min(floor + 1, last), 2);  // the server counts on at once
    advance(6);
    return shows("NextButtonCon");
  };
  EXPECT_TRUE(win(last - 1));
  EXPECT_FALSE(win(last));
}

TEST_F(Tower, WhatWasClimbedIsSwept) {
  visit(5, 3);
  click("ClickListItem", floor(4));
  EXPECT_FALSE(shows("Btn_Move"));
  tap("Btn_Subdue");
  frames(2);
  for (int i = 0; i < 5; ++i) click<UICon_InfinityTower_Skip>("ClickPlus");
  EXPECT_EQ(text("_Text_Count"), "3") << "no more than he has entries";
  EXPECT_EQ(text("_Text_Exp"), "2,400");
  click<UICon_InfinityTower_Skip>("ConfirmButton");
  EXPECT_EQ(sent<CP_INFINITYTOWER_SKIP>().i32Count, 3);
  receive(SP_INFINITYTOWER_SKIP{});
  tell(5, 0);
  EXPECT_TRUE(shows("Btn_Subdue")) << "he stays at the floor that he has chosen";
  tap("Btn_Subdue");
  EXPECT_EQ(lastToast(), tr("UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR"));
}

TEST_F(Tower, OpensAtThePlayersOwnFloor) {
  for (const int his : {8, 9, 10, 15}) {
    visit(his, 3);
    const SceneObject& row = *floor(his).object;
    EXPECT_TRUE(row.getAbove<ScrollView>()->object().screenRect().contains(row.screenRect().center())) << his;
    click<UICon_Dungeon>("Close");
  }
}

TEST_F(Tower, AFloorBeyondTheTableShowsTheLast) {
  visit(99, 3);
  EXPECT_TRUE(shows("Btn_Subdue"));
}

TEST_F(Tower, WhoKeepsGoingIsTakenOnByItself) {
  visit(5, 3);
  tap("Btn_Move");
  frames(4);
  click<UICon_Confirm_Check>("Click_CheckBox");
  tap("RightBtn");
  receive(SP_INFINITYTOWER_ENTER{});
  arrive(OfTower);
  receive(SP_INFINITYTOWER_RESULT{.iFloor = 5});
  frames(4);
  tap("_Btn_Next");
  EXPECT_EQ(sent<CP_INFINITYTOWER_ENTER>().iType, 2);
  receive(SP_INFINITYTOWER_ENTER{.iType = 2});

  forgetSent();
  receive(SP_INFINITYTOWER_RESULT{.iFloor = 6});
  frames(4);
  back();
  advance(12);
  EXPECT_EQ(sentCount<CP_INFINITYTOWER_ENTER>(), 0) << "whoever closes it stays";
  receive(SP_INFINITYTOWER_RESULT{.iFloor = int(TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower.size())});
  frames(4);
  EXPECT_FALSE(shows("_Btn_Next")) << "it ends at the top";
  tap("_Btn_Accept");
  EXPECT_EQ(sent<CP_INFINITYTOWER_ENTER>().iType, 1);

  forgetSent();
  GameMain::icurrent_Count = 2;
  GameMain::icur_Floor = 5;
  UIManager::Confirm_InfityTower_Result(1, {}, {}, {}, 0);
  frames(4);
  EXPECT_TRUE(shows("_Btn_Retry"));
  advance(9.5);
  EXPECT_EQ(lastToast(), "1초 뒤 이동합니다.");
  EXPECT_EQ(sentCount<CP_INFINITYTOWER_ENTER>(), 0);
  advance(1);
  EXPECT_EQ(sent<CP_INFINITYTOWER_ENTER>().iType, 3);
  advance(12);
  EXPECT_EQ(sentCount<CP_INFINITYTOWER_ENTER>(), 1);

  UIManager::Confirm_InfityTower_Result(1, {}, {}, {}, 0);
  frames(4);
  UIManager::SetSaveMode(true);
  advance(30);
  EXPECT_EQ(sentCount<CP_INFINITYTOWER_ENTER>(), 2) << "whoever sleeps is taken on, once";
  UIManager::SetSaveMode(false);
  Preferences::remove("InfinityTower_KeepGoing");
}

TEST_F(Tower, WhoKeepsGoingDoesSoAfterALineLostBehindHisVictory) {
  dungeons::keepGoing(true);
  arrive(OfTower);
  tell(6, 2);
  receive(SP_INFINITYTOWER_NPC_COUNT{.i32CurCount = 3, .i32MaxCount = 3});  // his result came before
  advance(5);
  receive(SP_INFINITYTOWER_RESULT{.iFloor = 5});  // or it is late
  advance(8);
  EXPECT_EQ(sentCount<CP_INFINITYTOWER_ENTER>(), 0) << "he has his ten seconds to see it";
  advance(4);
  EXPECT_EQ(sent<CP_INFINITYTOWER_ENTER>().iType, 2);
  dungeons::keepGoing(false);
}

// --- boss areas

struct BossArea : InDungeons {
  BossArea() { Preferences::set("PlayerPrefabsFirstCheckBit", 1); }  // he has been told about it
  static uint32_t now() { return GameMain::GetTImestampNowRealTime(); }
  void boss(int local, uint32_t backIn = 0) {
    BossAreaInfo info{.i32GroupIndex = 1, .i32LocalIndex = local, .i32RegenTime = backIn * 1000};
    info.charName = backIn ? "흑풍" : "";
    receive(SP_BOSSAREA_BOSSDATA{.bossAreaInfo = info});
  }
};

TEST_F(BossArea, ATicketLeadsThereAfterAWhile) {
  GameMain::money = 5000;
  open<UICon_BossArea>();
  receive(SP_BossArea{._i32Type = 3});
  frames(2);
  EXPECT_EQ(text("_Text_WarpButton"), tr("UI.BossArea.UserState.BuyTicket"));
  tap("_Image_WarpButton");
  frames(4);
  tap("Button_Confirm");
  EXPECT_EQ(sent<CP_BossArea>()._i32Type, CP_BossArea::Buy_Ticket_Request);
  receive(SP_BossArea{._i32Type = 4, ._i32Data1 = 1, ._ui32Remaintime = 10'500});
  EXPECT_EQ(text("_Text_WarpButton"), UIManager::GetTimeStr_Remain_WithStr(10, false));
  advance(10);
  EXPECT_EQ(text("_Text_WarpButton"), tr("UI.BossArea.UserState.Warp"));
  tap("_Image_WarpButton");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_BossArea>()._i32Type, CP_BossArea::EnterRequest);
}

TEST_F(BossArea, ADeveloperSeesItWithoutAServer) {
  GameMain::gameOption._b_BossArea_ClientTest = true;
  open<UICon_BossArea>();
  frames(4);
  EXPECT_TRUE(shows("_BossArea_BossIcon2"));
  EXPECT_EQ(text("_Text_WarpButton"), UIManager::GetTimeStr_Remain_WithStr(10, false));
  advance(600);
  const auto& spots = TextDataHolder::GetTextData_BossArea().m_dicTextData_EachGroup_EachLocal_BossAreaInfo.at(1);
  for (const auto& [local, boss] : spots) EXPECT_EQ(boss->i32RegenTime, 0u) << "the next one has come to " << local;
  EXPECT_EQ(sentCount<CP_BossArea>(), 0);
  GameMain::gameOption._b_BossArea_ClientTest = false;
}

TEST_F(BossArea, ABossThatShouldHaveComeIsAskedFor) {
  open<UICon_BossArea>();
  receive(SP_BossArea{._i32Type = 3});
  for (int local : {1, 2, 3}) boss(local, local == 2 ? 5 : 0);
  frames(2);
  const Scope second{&control("_BossArea_BossIcon1")->object()};
  EXPECT_EQ(text("_Text_KillUser", second), "흑풍");
  click("OnClick", second);
  frames(2);
  EXPECT_EQ(text("_Text_Name"), "도깨비") << "it comes next";
  forgetSent();
  advance(7);
  EXPECT_EQ(sentCount<CP_BossArea>(), 1);
  boss(2);
  EXPECT_FALSE(shows("_Container_Killer", second));
}
}  // namespace
