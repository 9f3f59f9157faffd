#include "core/Clones.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/ServerTime.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/clones/UICon_Clone.h"
#include "features/clones/UICon_QuickClone.h"
#include "support/Client.h"
#include "ui/framework/Refresh.h"
#include "world/combat/Combat.h"

namespace {
class Clones : public Client {
 protected:
  // Two slots are open; the first one's clone can't come before `cool` seconds have passed.
  void list(int cool = 0, ENUM_CLONE_SUMMON_STATE state = ENUM_CLONE_SUMMON_STATE_IDLE) {
    SP_CLONE_INFO_LIST list;
    for (int i = 0; i < 5; ++i) list.stCloneList[size_t(i)].i32CloneArrayToUser = i < 2 ? i : -1;
    stCloneInfo& first = list.stCloneList[0];
    first.strCloneName = "Shadow";
    first.i32CurrentHp = 30, first.i32MaxHp = 40;
    first.eCloneSummonState = state;
    if (cool) first.i32SummonCoolTimestamp = int(GameMain::GetTImestampNowRealTime()) + cool;
    receive(list);
    frames(3);
  }
  UICon_Clone& openClones(int cool = 0, ENUM_CLONE_SUMMON_STATE state = ENUM_CLONE_SUMMON_STATE_IDLE) {
    UIManager::UIOpen(keyOf<UICon_Clone>);
    frames(4);
    EXPECT_EQ(sentCount<CP_CLONE_INFO_LIST>(), 1);
    EXPECT_FALSE(shown<UICon_Clone>()) << "the list opens it";
    list(cool, state);
    receive(SP_UPDATE_CLONE_INVEN{});
    return *shown<UICon_Clone>();
  }
};

TEST_F(Clones, AReadyOneIsSummonedOnce) {
  openClones();
  EXPECT_EQ(text("_Text_CloneName"), "Shadow");
  EXPECT_EQ(text("_Text_HP"), "30 / 40");
  click("ClickSummonBtn");
  click("ClickSummonBtn");
  EXPECT_EQ(sentCount<CP_CLONE_SUMMON_PROCESS>(), 1);
  click("ClickCancelBtn");
  EXPECT_EQ(sent<CP_CLONE_SUMMON_PROCESS>().i32RequestType, 2) << "a recall is never held back";
  receive(SP_CLONE_SUMMON_PROCESS{.i32Type = 0, .ui32FieldUnique = 70});
  receive(SP_CLONE_SUMMON_PROCESS{.i32Type = 0, .ui32FieldUnique = 70});
  EXPECT_EQ(GameMain::_List_CloneUnique, std::vector<FieldId>{70});
  EXPECT_TRUE(GameMain::isMyClone(70)) << "its blows show what they do";
  receive(SP_CLONE_SUMMON_PROCESS{.i32Type = 2, .ui32FieldUnique = 70});
  EXPECT_TRUE(GameMain::_List_CloneUnique.empty());
}

TEST_F(Clones, OneThatComesHomeEndsNoOtherWait) {
  PlayerControl::UILockSet.insert(UILock::ItemUse);
  receive(SP_CLONE_SUMMON_PROCESS{.i32Type = 2, .ui32FieldUnique = 70});
  EXPECT_TRUE(PlayerControl::IsUILocked());
  UIManager::UILock_Off();
}

TEST_F(Clones, ATiredOneHasToWait) {
  openClones(3725);
  EXPECT_EQ(text("_Text_SummonTime"), "01:02:05");
  click("ClickSummonBtn");
  EXPECT_EQ(sentCount<CP_CLONE_SUMMON_PROCESS>(), 0);
  advance(2);
  EXPECT_EQ(text("_Text_SummonTime"), "01:02:03");
}

TEST_F(Clones, ItsSettingsWaitUntilItIsHome) {
  PlayData::_iPresetCount = 2;
  UICon_Clone& screen = openClones(0, ENUM_CLONE_SUMMON_STATE_AUTO_HUNT);
  screen.ClickMainTab(1);
  screen._Control_Clone_Setting->ClickClonePreset(2);  // not open yet
  screen._Control_Clone_Setting->ClickClonePreset(1);
  screen._Control_Clone_Setting->ClickCloneType(3);
  click("ClickCloneSettingSave");
  EXPECT_EQ(sentCount<CP_UPDATE_CLONE_SETTING>(), 0);
  list();
  click("ClickCloneSettingSave");
  const stCloneSetting asked = sent<CP_UPDATE_CLONE_SETTING>().stCloneSetting;
  EXPECT_EQ(asked.i32PresetNumber, 2);
  EXPECT_EQ(asked.i32CloneType, 3);
}

TEST_F(Clones, WhatTheyGatherIsCollectedWhenThereIsAny) {
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[601].iItem_Index = 601;
  openClones();
  click("ClickAllGetBtn");
  EXPECT_EQ(sentCount<CP_CLONE_INVEN_TRADE_ITEM>(), 0) << "nothing there";
  EXPECT_TRUE(control("_Button_All_Get")->dimmed);
  SP_UPDATE_CLONE_INVEN bag;
  bag.stCloneItemList[0] = {.iIndex = 601, ._ui32Count = 4, .i64unique = 1};
  bag.stCloneItemList[1] = {.iIndex = 987654, ._ui32Count = 4, .i64unique = 2};  // no such item
  receive(bag);
  EXPECT_EQ(text("_Text_InvenCnt"), "1 / 100");
  EXPECT_FALSE(control("_Button_All_Get")->dimmed);
  click("ClickAllGetBtn");
  EXPECT_EQ(sentCount<CP_CLONE_INVEN_TRADE_ITEM>(), 1);
}

TEST_F(Clones, TheyDrinkThePlayersPotions) {
  openClones();
  GameMain::mainHpIndex = 301;
  for (const uint64_t unique : {1, 2})  // bought and earned ones don't pile up
    GameMain::inventoryItems_New.set(
        unique, ItemLiveData_New::from(ItemInfo_New{.iIndex = 301, ._ui32Count = 15, .i64unique = unique}));
  UIManager::UpdateItemProcess();
  EXPECT_EQ(text("_Text_HPPotionCnt"), "30");
}

TEST_F(Clones, TheQuickPanelShowsThoseThereAre) {
  list(30);
  UICon_QuickClone& panel = open<UICon_QuickClone>();
  EXPECT_EQ(panel._QuickCloneButtons[0]._Text_Time.text(), "00:00:30");
  EXPECT_FALSE(panel._QuickCloneButtons[0]._Image_CloneSummon.touchable());
  EXPECT_TRUE(panel._QuickCloneButtons[1].activeSelf());
  EXPECT_FALSE(panel._QuickCloneButtons[2].activeSelf());
  advance(31);
  EXPECT_TRUE(panel._QuickCloneButtons[0]._Image_CloneSummon.touchable());
}

TEST_F(Clones, AWishWhoseAnswerWasLostOpensNothingLater) {
  UIManager::UIOpen(keyOf<UICon_Clone>);
  frames(4);
  open<UICon_QuickClone>();
  list();
  EXPECT_FALSE(shown<UICon_Clone>());
}

TEST_F(Clones, TheQuickPanelFollowsWhoComesHome) {
  list(0, ENUM_CLONE_SUMMON_STATE_AUTO_HUNT);
  UICon_QuickClone& panel = open<UICon_QuickClone>();
  const std::string hunts = panel._QuickCloneButtons[0]._Text_State.text();
  list(0, ENUM_CLONE_SUMMON_STATE_AUTO_HUNT);  // asked for anew
  forgetSent();
  receive(SP_CLONE_SUMMON_PROCESS{.i32Type = 2});
  EXPECT_EQ(sentCount<CP_CLONE_INFO_LIST>(), 1);
  list();
  EXPECT_NE(panel._QuickCloneButtons[0]._Text_State.text(), hunts);
}
}  // namespace
