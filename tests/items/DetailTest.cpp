// An item's detail, and the windows that ask about items: how many, which ones, and whether the player is sure.
#include "Bag.h"
#include "core/Castles.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "devtools/Finger.h"
#include "engine/ui/Taps.h"
#include "features/inventory/UICon_Inven.h"
#include "features/inventory/UICon_Storage.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/HowMany.h"
#include "ui/items/UICon_Confirm_ItemQtx.h"
#include "ui/items/UICon_Confirm_TradeList.h"
#include "ui/items/UICon_Confirm_Win_Exchange.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
using Open = enum_UICon_Item_DetailOpenType;
using Kind = enum_DetailButton;

struct Detail : Bag {
  Detail() { GameMain::mainQuest.iQuestIndex = 1000; }
  void look(uint64_t unique, Open from = Open::Inventory) {
    UIManager::UIOpen_DetailItem(*GameMain::ownedAnywhere(unique), from);
    frames(5);
  }
  Scope panel(size_t number = 0) { return {&known<UICon_Item_Detail>()->Lst_itemDetailCon_Base[number].object()}; }
  void press(Kind kind) { click("ClickButton", int(kind), panel()); }
};

TEST_F(Detail, ShowsWhatAnItemIsAndWhatCanBeDoneWithIt) {
  give(Sword, 1, 1, 7u << 13);
  give(HeroSword, 2);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  look(2);
  EXPECT_NE(text("Text_Effect_Value", panel()).find("▲"), std::string::npos) << "compared with the sword that is worn";
  EXPECT_EQ(text("Equip", panel()), tr("UI.INVEN.ItemEquip"));
  press(Kind::Compare);
  EXPECT_TRUE(shows("Text_ItemName", panel(1)));
  press(Kind::Equip);
  EXPECT_EQ(sent<CP_Equip>().u64ItemUnique, 2u);
  receive(SP_myEquip{.iEquipPos = 4, .u64ItemUnique = 2});
  EXPECT_FALSE(shown<UICon_Item_Detail>()) << "it has done its work";

  look(2, Open::Inventory_Equip);
  EXPECT_EQ(text("Equip", panel()), tr("UI.INVEN.ItemUnequip"));
  EXPECT_FALSE(shows("Compare", panel()));
  press(Kind::DetailButton_DeleteItem);
  frames(5);
  EXPECT_FALSE(shown<UICon_Confirm_Win_Exchange>()) << "it is worn";
  look(2, Open::BaseInfo);
  EXPECT_FALSE(shows("Equip", panel()));
}

TEST_F(Detail, TheComparisonHasRoomForAllItsButtons) {
  give(Hat, 1);
  give(Hat, 2);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_CAP);
  look(2);
  press(Kind::Compare);
  click("ClickButton", int(Kind::SetOption), panel(1));
  frames(2);
  EXPECT_GE(control("DetailButton_Enchant", panel(1))->object().offsetMin().x, 0);
}

TEST_F(Detail, FollowsItsItemAndClosesWithIt) {
  give(Potion, 1, 5);
  look(1);
  EXPECT_EQ(text("Text_QTX_Value", panel()), "5");
  click("ClickLockItem", panel());
  EXPECT_EQ(sent<CP_Item_Lock>().u64ItemUnique, 1u);
  receive(SP_ItemUse{.itemInfo = wire(Potion, 1, 4)});
  EXPECT_EQ(text("Text_QTX_Value", panel()), "4");
  receive(SP_Item_Del{.u64ItemUnique = 1});
  EXPECT_FALSE(shown<UICon_Item_Detail>());
}

TEST_F(Detail, TheSheetOfItsSetFollowsWhatIsWorn) {
  give(Hat, 1);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_CAP);
  look(1);
  press(Kind::SetOption);
  EXPECT_NE(text("Text_SetName", panel()).find("1 / "), std::string::npos);
  GameMain::equipedSet_New[1].clear();  // his other one
  receive(SP_Equip_Set{.iSetNum = 1});
  EXPECT_NE(text("Text_SetName", panel()).find("0 / "), std::string::npos);
}

TEST_F(Detail, AMaterialThatNobodyMakesLeadsToTheWorkshopToo) {
  constexpr int iron = 601;
  give(iron, 1, 5);
  look(1);
  press(Kind::DetailButton_Make);
  frames(5);
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Make));
}

TEST_F(Detail, ThrowsAwayAsManyAsThePlayerSays) {
  give(Potion, 1, 50);
  give(Potion, 2, 7);
  look(1);
  press(Kind::DetailButton_DeleteItem);
  frames(5);
  EXPECT_EQ(text("Text_CurValue"), "50");
  known<UICon_Confirm_ItemQtx>()->ClickPlus(-31);
  click<UICon_Confirm_ItemQtx>("ClickPlus_Fix", 10);
  click<UICon_Confirm_ItemQtx>("ClickConfirm");
  look(2);  // the answer is about the first one all the same
  EXPECT_EQ(sentCount<CP_Item_Del>(), 0);
  click<UICon_Confirm_Win_Exchange>("Click", 1);
  EXPECT_EQ(sent<CP_Item_Del>().u64ItemUnique, 1u);
  EXPECT_EQ(sent<CP_Item_Del>().i32Item_Count, 20);

  press(Kind::DetailButton_DeleteItem);
  frames(5);
  GameMain::ItemDelete_New(2);
  click<UICon_Confirm_ItemQtx>("ClickConfirm");
  frames(5);
  EXPECT_FALSE(shown<UICon_Confirm_Win_Exchange>()) << "it is gone";
}

TEST_F(Detail, WhatDropsWhileHeIsAskedStays) {
  give(Potion, 1, 1);
  look(1);
  press(Kind::DetailButton_DeleteItem);
  frames(5);
  give(Potion, 1, 5);
  click<UICon_Confirm_Win_Exchange>("Click", 1);
  EXPECT_EQ(sent<CP_Item_Del>().i32Item_Count, 1);
}

TEST_F(Detail, TheBackKeyClosesItWhereItLiesInFrontAgain) {
  give(Potion, 1);
  look(1);
  UIManager::UIOpen_UICon_Confirm_Result({Potion}, {false}, {1}, "얻은 것", {});
  frames(5);
  look(1);
  back();
  EXPECT_FALSE(shown<UICon_Item_Detail>());
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_Result));
}

TEST_F(Detail, WhoTapsOnAndOnThrowsNothingAway) {
  give(Potion, 1, 1);
  look(1);
  press(Kind::DetailButton_DeleteItem);
  frames(5);
  SceneObject& yes = control("_Text_RightBtn")->object();
  const Vec2 place = yes.screenRect().center();
  shown<UICon_Confirm_Win_Exchange>()->Close();
  Taps::tapped(yes, place);  // the button that asks lay there
  press(Kind::DetailButton_DeleteItem);
  frames(5);
  Finger finger([this] { frame(); }, 0.02);
  for (int more = 0; more < 2; ++more) {
    advance(0.4);
    finger.tapAt(place);
  }
  EXPECT_EQ(sentCount<CP_Item_Del>(), 0);
  advance(0.7);
  finger.tapAt(place);
  EXPECT_EQ(sentCount<CP_Item_Del>(), 1);
}

TEST_F(Detail, SomeOfAStackGoToTheStorageAtOnce) {
  give(Potion, 4, 9);
  open<UICon_Storage>();
  look(4, Open::Storage_Inven);
  press(Kind::Storage_Control_Num_From_Inven);
  frames(4);
  EXPECT_EQ(text("Text_CurValue"), "9");
  click<UICon_Confirm_ItemQtx>("ClickPlus", -5);
  click<UICon_Confirm_ItemQtx>("ClickConfirm");
  EXPECT_EQ(sent<CP_Storage_Trade>().ItemStorageSlot.iItemCnt, 4);
  look(4, Open::Storage_Inven);
  press(Kind::Storage_Control_Num_From_Inven);
  frames(5);
  EXPECT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_ItemQtx));
  UIManager::UIClose(enum_UICon::UICon_Storage);
  EXPECT_FALSE(UIManager::CheckUIActive(enum_UICon::UICon_Confirm_ItemQtx)) << "nothing is asked any more";
}

TEST_F(Detail, TheButtonForAllStopsBeforeThePlayerIsOverloaded) {
  give(Potion, 1, 5);
  std::vector<int> chosen;
  askHowMany(
      *UIManager::instance, *item(1), {.title = "몇 개?"},
      {.most = [] { return 14; }, .chosen = [&](int count) { chosen.push_back(count); }, .wise = [] { return 12; }});
  frames(5);
  for (const char* count : {"12", "14", "14"}) {
    click<UICon_Confirm_ItemQtx>("ClickMax");
    EXPECT_EQ(text("Text_CurValue"), count);
  }
  click<UICon_Confirm_ItemQtx>("ClickConfirm");
  EXPECT_EQ(chosen, std::vector{14});
}

TEST_F(Detail, ProductsAreGatheredWithTheirPrice) {
  GameMain::iTax_NpcShop = 0;
  GameMain::money = 100;
  UICon_Confirm_TradeList::Chosen bought;
  withScreen<UICon_Confirm_TradeList>([&](auto& list) {
    list.SetToBuy({{1, 99}, {12, 1}}, [&](const auto& chosen) { bought = chosen; }, {});
  });
  frames(5);
  auto& list = *shown<UICon_Confirm_TradeList>();
  list.Tap(1);
  frames(5);
  click<UICon_Confirm_ItemQtx>("ClickMax");
  EXPECT_EQ(text("Text_CurValue"), "5");
  EXPECT_EQ(text("Text_Money"), "100");
  click<UICon_Confirm_ItemQtx>("ClickConfirm");
  list.Tap(12);
  list.Tap(13);  // the opener doesn't offer it
  EXPECT_EQ(text("Text_price"), "400");
  frames(2);
  EXPECT_EQ(text("Text_Up", row(1)), "1") << "how many swords, not their level";
  click<UICon_Confirm_TradeList>("ClickConfirm", 1);
  EXPECT_EQ(bought.size(), 2u);
  EXPECT_EQ(bought.get(1), 5);
}

TEST_F(Detail, AQuestionAboutAnItemIsAnsweredOnce) {
  give(Sword, 1);
  std::vector<bool> answers;
  const auto ask = [&] {
    UIManager::Confirm_Win_ItemCheck([&](bool yes) { answers.push_back(yes); }, *item(1), 1, "?", "?", "no", "yes");
    frames(5);
  };
  ask();
  click<UICon_Confirm_Win_Exchange>("Click", 1);
  ask();
  back();
  EXPECT_EQ(answers, (std::vector{true, false}));
}

TEST_F(Detail, KindsAndGradesAreListedAtOnceButForWhatIsProtected) {
  give(Sword, 1);
  give(Sword, 2, 1, 3u << 13);  // +3
  give(Sword, 3, 1, 1);         // locked
  give(Potion, 4, 9);
  withScreen<UICon_Confirm_TradeList>([](auto& list) { list.Set(enum_TradeListOpenType::Delete, {}, {}); });
  frames(5);
  auto& list = *shown<UICon_Confirm_TradeList>();
  for (int grade : {1, 2, 3}) list.ClickGrade(grade);
  EXPECT_EQ(list.IsOnList(1), 0);
  list.ClickKind(0);
  EXPECT_EQ(list.IsOnList(1) + list.IsOnList(2), 2);
  EXPECT_EQ(list.IsOnList(3) + list.IsOnList(4), 0);
  list.Click_ExcludeUpgradeItem();
  EXPECT_EQ(list.IsOnList(2), 0);
  list.Click_ExcludeUpgradeItem();
  EXPECT_EQ(list.IsOnList(2), 1);
  list.ClickKind(0);
  EXPECT_EQ(list.IsOnList(1), 0);
}

TEST_F(Detail, ThePickerShowsWhatFitsAndWhatIsMissing) {
  give(Sword, 1);
  give(Stone, 2, 4);
  int chosen = 0;
  withScreen<UICon_MiniInven>([&](auto& picker) {
    picker.Open_For_Index({Stone, Potion}, true, [&](const ItemLiveData_New& item) { chosen = item.index; });
  });
  frames(5);
  EXPECT_TRUE(shows("_Image_Selected", row(0))) << "the only one";
  EXPECT_TRUE(shows("_Image_Blur", row(1)));
  click("ClickListItem", row(1));
  click("ClickSelectItem");
  EXPECT_EQ(chosen, int(Stone));
  EXPECT_FALSE(shown<UICon_MiniInven>());

  constexpr int recipe = 9;  // forges a sword anew that was enchanted
  withScreen<UICon_MiniInven>([](auto& picker) { picker.Open_For_MakeIndex(recipe, 0, false, 0, {}); });
  frames(5);
  EXPECT_TRUE(shows("_Image_Blur", row(0))) << "a plain one doesn't do";
  GameMain::inventoryItems_New.find(1)->reinforcement = 3;
  withScreen<UICon_MiniInven>([&](auto& picker) {
    picker.Open_For_MakeIndex(recipe, 0, false, 0, [&](const ItemLiveData_New& item) { chosen = item.index; });
  });
  frames(5);
  EXPECT_EQ(chosen, int(Sword)) << "the only one that does";
  EXPECT_FALSE(shows("_Image_Blur", row(0)));

  withScreen<UICon_MiniInven>([](auto& picker) { picker.Open_For_Unique({2}, {}); });
  frames(5);
  receive(SP_Item_Del{.u64ItemUnique = 2});
  EXPECT_FALSE(control("_Button_Confirm")->touchable) << "it is gone";
}
}  // namespace
