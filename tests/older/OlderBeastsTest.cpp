// The older screen of the beasts, tab by tab.
#include "OlderScreens.h"
#include "core/Beasts.h"
#include "core/HudHooks.h"
#include "core/Quests.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/draws/Draws.h"
#include "features/mainscreen/older/Gates.h"
#include "net/packets/Beasts.h"
#include "net/packets/Draws.h"

namespace {
constexpr int dragon = 1, tiger = 2, tortoise = 4, wolf = 5, boar = 6;  // of class 4, 3, 2, 1 and 1

struct OlderBeasts : OlderScreens {
  SinSuUIContainer& screen = older::window<SinSuUIContainer>();
  SinSuCombineCon& panel = *screen.SinSuCombineCon;
  OlderBeasts() {
    SP_SinSu_List list;
    list.stSinsuList[0] = {.iIndex = wolf, .iCount = 6};
    list.stSinsuList[1] = {.iIndex = boar, .iCount = 5};
    list.stSinsuList[2] = {.iIndex = tortoise, .iCount = 1};
    receive(list);
    GameMain::money = 1'000'000;
    Log::forget();
  }
  void openAt(SinSuUIContainer::SinSuMainTab tab) {
    screen.Open(0);
    screen.ClickMainTab(tab);
    frames(3);
  }
  void put(int beast, int copies) {
    for (int i = 0; i < copies; ++i) panel.AddCombineList(beast);
  }
  static int held(int beast) { return cardKind(GachaType::SUHO).held(beast); }
};

TEST_F(OlderBeasts, WhatHeHasComesFirstWithItsSpareCopies) {
  screen.Open(tortoise);
  frames(3);
  EXPECT_EQ(screen.CurSinSuClass(), SinSuClass::High);
  EXPECT_EQ(screen.iClickedSinSuID, tortoise);
  screen.ClickInnerTab(int(SinSuClass::All));
  frames(3);
  const auto& list = screen.ListItem_SinSu;
  EXPECT_EQ(screen.iClickedSinSuID, boar) << "the latest of his own";
  EXPECT_EQ(list.row(0)->Text_Cnt.text(), "4");
  EXPECT_EQ(list.row(2)->Text_Cnt.text(), "") << "the only one isn't spare";
  EXPECT_TRUE(list.row(3)->Image_InActive.shown());
  screen.ListItemClick(dragon);
  EXPECT_FALSE(screen.Button_Type1_Summon.touchable());
  screen.Open(99);
  EXPECT_FALSE(screen.activeSelf()) << "there is no such beast";
}

TEST_F(OlderBeasts, ABeastIsCalledWithACharmAndPutOnAQuickSlot) {
  screen.Open(wolf);
  frames(4);
  tap("Button_Type1_Summon");
  EXPECT_EQ(sentCount<CP_SinSu_Summon>(), 0);
  EXPECT_EQ(logged(tr("SYSTEM.SINSU_SUMMON_ITEM_ERROR")), 1);
  give(SinSuUIContainer::SinSuSummonBujeog, 1);
  tap("Button_Type1_Summon");
  EXPECT_EQ(sent<CP_SinSu_Summon>().iSinsuIndex, wolf);
  receive(SP_SinSu_Summon{.iType = 1});

  screen.ClickQuickRegist();
  EXPECT_FALSE(screen.QuickRegistCon->activeSelf()) << "the slots aren't known yet";
  GameMain::listSinSu_QuickSlot.assign(9, 0);
  screen.ClickQuickRegist();
  frames(4);
  tap("ListItem_SinSuQuick2");
  EXPECT_EQ(sent<CP_SinSu_QuickSlot>().iSlotIndex, 3);
  EXPECT_EQ(sent<CP_SinSu_QuickSlot>().iSinsuIndex, wolf);
  SP_SinSu_QuickSlot answer;
  answer.iQuickSinsuList[2] = wolf;
  receive(answer);
  EXPECT_EQ(screen.QuickRegistCon->ListItem_SinSuQuick[2].SinSuIcon->piece, wolf);
  back();
  EXPECT_FALSE(screen.QuickRegistCon->activeSelf());
  EXPECT_TRUE(screen.activeSelf());

  auto& slots = opened<SinSuQuickUIContainer>();
  forgetSent();
  tap("ListItem_SinSuQuick2");
  EXPECT_EQ(sentInAll(), 0u);
  slots.ClickSummonOff();
  EXPECT_EQ(sent<CP_SinSu_Summon>().iType, 2);
  receive(SP_SinSu_Summon{.iType = 2});
  screen.hide();
  slots.ClickManage();
  EXPECT_FALSE(screen.activeSelf()) << "he hasn't come to a village yet";
  GameMain::mainQuest.iQuestIndex = older::firstVillage;
  slots.ClickManage();
  EXPECT_FALSE(slots.activeSelf());
  EXPECT_TRUE(screen.activeSelf());
}

TEST_F(OlderBeasts, FourSpareCopiesOfAClassBecomeABeast) {
  openAt(SinSuUIContainer::Confirmation);
  receive(SP_REDRAWLIST{.iType = 2});
  screen.ClickMainTab(SinSuUIContainer::Combine);
  put(wolf, 3);
  EXPECT_FALSE(panel.Button_CombineTry.touchable());
  put(wolf, 3);
  EXPECT_EQ(panel.dicCombineMaterials.at(wolf).iCnt, 5) << "one stays";
  EXPECT_FALSE(panel.Button_CombineTry.touchable()) << "five aren't four";
  receive(SP_SinSu{.iSinsuIndex = tortoise, .iCount = 5, .iType = 1});
  put(tortoise, 1);
  EXPECT_EQ(logged(tr("UI.SINSU.COMBINE_REGIST.RANK_ERROR")), 1);
  put(boar, 4);
  panel.CombineListItemClick(panel.ListItem_SinSuCombine[0]);
  EXPECT_EQ(panel.Text_ResultCnt.text(), "2개");
  EXPECT_EQ(screen.ListItem_SinSu.row(0)->DataKey, wolf) << "no boar is left";

  const std::string price = panel.Text_Cost.text();
  GameMain::money = 1;
  panel.ClickCombine();
  EXPECT_EQ(sentCount<CP_SinSu_Combine>(), 0);
  GameMain::money = 1'000'000;
  panel.ClickCombine();
  panel.ClickCombine();
  EXPECT_EQ(sentCount<CP_SinSu_Combine>(), 1);
  hud::SetCoin();
  EXPECT_EQ(panel.Text_Cost.text(), price) << "they still lie there";
  EXPECT_EQ(sent<CP_SinSu_Combine>().SinSu_Index[3], wolf);
  EXPECT_EQ(sent<CP_SinSu_Combine>().SinSu_Index[7], boar);
  SP_SinSu_Combine made{.iType = 1};
  made.iResultSinSu[0] = tiger;
  made.iResultSinSu[1] = dragon;
  receive(made);
  EXPECT_EQ(held(wolf), 2);
  EXPECT_EQ(held(boar), 1);
  EXPECT_EQ(held(tiger), 1);
  EXPECT_EQ(held(dragon), 0) << "it waits to be kept";
  EXPECT_TRUE(screen.Image_Badge_ConfirmationTab.shown());
}

TEST_F(OlderBeasts, TheFirstClassThatMakesSomethingGoesInByItself) {
  openAt(SinSuUIContainer::Combine);
  panel.ClickAutoRegist();
  EXPECT_EQ(panel.Text_ResultCnt.text(), "2개") << "of nine";
  panel.ClickCombine();
  receive(SP_SinSu_Combine{.iResult = 1, .iType = 1});
  EXPECT_EQ(held(wolf), 6) << "it was refused";
  EXPECT_TRUE(panel.dicCombineMaterials.empty());
  screen.ClickInnerTab(int(SinSuClass::High));
  put(tortoise, 1);
  panel.ClickAutoRegist();
  EXPECT_TRUE(panel.dicCombineMaterials.empty()) << "the only one";
}

TEST_F(OlderBeasts, ARareOneIsKeptOrChangedWhileItWaits) {
  constexpr int slot = 11;
  openAt(SinSuUIContainer::Confirmation);
  SP_REDRAWLIST list{.iType = 2, .iCount = 2};
  const int soon = int(now + 26 * 3600 + 120);
  list.stRedrawList[0] = {.iIndex = slot, .iItemIndex = dragon, .iDrawCount = 2, .iTimestamp = soon, .iNew = 1};
  list.stRedrawList[1] = {.iIndex = slot + 1, .iItemIndex = dragon, .iDrawCount = 5, .iTimestamp = soon};
  receive(list);
  frames(3);
  auto& tab = *screen.m_SinSuConfirmation;
  EXPECT_EQ(text("m_Text_RemainTime", row(0)), "1일 남음");
  EXPECT_EQ(text("m_Text_RemainTime", row(1)), tr("UI.REDRAW_REMAIN_TIME.OVER"));
  EXPECT_TRUE(shows("m_Image_Badge", row(0)));
  GameMain::rubies = 299;
  tab.ListRedrawItemClick(slot);
  EXPECT_FALSE(shows("m_Image_Badge", row(0))) << "he has looked at it";
  EXPECT_EQ(tab.m_Text_SinSuChangeCost.text(), "300");
  EXPECT_FALSE(tab.m_Button_Change.touchable());
  tab.ListRedrawItemClick(slot + 1);
  EXPECT_EQ(tab.m_Text_SinSuChangeCost.text(), tr("SYSTEM.IMPOSSIBILITY"));
  EXPECT_TRUE(tab.m_Button_Confirm.touchable());
  GameMain::rubies = 300;
  tab.ListRedrawItemClick(slot);
  EXPECT_EQ(tab.m_Text_SinSuRemainTime.text().find("남은 시간 1일 2시간 "), 0u);
  tap("m_Button_Change");
  frames(4);
  tap("Button_Confirm");
  frames(3);
  EXPECT_EQ(sent<CP_REDRAW>().iRedrawUnique, slot);
  EXPECT_EQ(sent<CP_REDRAW>().iActionType, 1);
  screen.ClickMainTab(SinSuUIContainer::Combine);
  receive(SP_REDRAWLIST{.iType = 2});
  screen.ClickMainTab(SinSuUIContainer::Confirmation);
  EXPECT_EQ(tab.m_SinsuInfinityScroll->GetDataCnt(), 0) << "both were settled meanwhile";
}

TEST_F(OlderBeasts, TheBookMarksWhatHasJustBecomeWhole) {
  receive(SP_SinSu{.iSinsuIndex = tiger, .iCount = 1, .iType = 1});
  GameMain::listSinSu_SuJibAttain.clear();
  openAt(SinSuUIContainer::Collection);
  EXPECT_EQ(screen.SinSuSuJibContainer->Text_Achive.text().find("0 / "), 0u);
  receive(SP_SinSu_Collect{.iSinsuCollectIndex = 1, .iType = 1});
  EXPECT_EQ(screen.SinSuSuJibContainer->Text_Achive.text().find("1 / "), 0u);
  EXPECT_NE(screen.SinSuSuJibContainer->Text_SuJibEff.text(), "");
  EXPECT_TRUE(screen.SinSuSuJibContainer->ListItem_SinSuSuJib.row(0)->Image_Badge.shown());
  back();
  EXPECT_FALSE(screen.activeSelf());
  EXPECT_TRUE(older::list_Badge_SinSuCollectionID.empty());

  screen.Open(wolf);
  screen.ClickOwnSuJib();
  frames(3);
  const auto& list = screen.OwnSinSuSuJibCon->ListItem_SinSuSuJib;
  for (int i = 0; i < list->GetDataCnt(); ++i) {
    bool asks = false;
    for (const auto& cell : list.row(i)->SinSuSuJibCon) asks |= cell->SinSuIcon->piece == wolf;
    EXPECT_TRUE(asks);
  }
}

TEST_F(OlderBeasts, NewTraitsStandBesideTheOldOnesUntilHeChooses) {
  constexpr int stone = 509, unique = 7;
  constexpr uint32_t health = 61 | 12u << 16, mana = 62 | 5u << 16;
  GameMain::dicSinSu_HoldData[wolf].dic_SinSungStat = {{1, 9}};
  give(stone, unique, 20);
  screen.Open(wolf);
  screen.ClickSinSungBuyeo();
  frames(4);
  auto& traits = *screen.SinSungContainer;
  EXPECT_EQ(traits.Text_BuyeoItemName.text(), "-");
  EXPECT_FALSE(traits.Button_Type1_SinSungBuyeo.touchable());
  GameMain::inventoryItems_New.at(unique).itemLock = ItemLock::Lock;
  traits.ClickBuyeoItem(unique);
  EXPECT_FALSE(traits.Button_Type1_SinSungBuyeo.touchable()) << "he has locked it";
  GameMain::inventoryItems_New.at(unique).itemLock = ItemLock::UnLock;
  traits.ListItem_BuyeoItem.row(0)->ClickListItem();
  tap("Button_Type1_SinSungBuyeo");
  EXPECT_EQ(sent<CP_SinSung_Buyeo>().u64ItemUnique, uint64_t(unique));
  receive(SP_SinSung_Buyeo{.iSinsuIndex = wolf, .dwSinsungInfo = {{health, 0, mana, 0}}, .iType = 1});
  frames(3);
  EXPECT_EQ(traits.SinSung_Stat_Before[0].Text_Var.text(), "+9");
  EXPECT_EQ(traits.SinSung_Stat_After[0].Text_Var.text(), "+12");
  EXPECT_FALSE(traits.SinSung_Stat_After[1].activeSelf());
  forgetSent();
  traits.ClickSinSungBuyeo();
  traits.ClickBuyeoItemIcon();
  EXPECT_EQ(sentInAll(), 0u) << "he has to choose first";
  back();
  answer(false);
  EXPECT_TRUE(traits.activeSelf());
  tap("Button_Type1_Cancel");
  answer(true);
  EXPECT_EQ(sent<CP_Apply_SinSung_Buyeo>().iConfirm, 3);
  receive(SP_Apply_SinSung_Buyeo{
      .iConfirm = 3, .iSinsuIndex = wolf, .dwSinsungInfo = {{1 | 9u << 16, 0, 0, 0}}, .iType = 1});
  EXPECT_EQ(GameMain::dicSinSu_HoldData.at(wolf).dic_SinSungStat.get(1), 9);
  EXPECT_FALSE(traits.SinSung_Stat_After[0].activeSelf());
  EXPECT_EQ(traits.SinSung_Stat_Before[0].Text_Var.text(), "+9");
}
}  // namespace
