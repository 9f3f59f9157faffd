#include "core/Collections.h"
#include "core/Items.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_SuJibInfo.h"
#include "features/books/Books.h"
#include "features/books/UICon_ConfirmWin_CollectionList.h"
#include "features/books/UICon_ItemBook.h"
#include "net/packets/Castles.h"
#include "net/packets/Collections.h"
#include "net/packets/Exchange.h"
#include "net/packets/Inventory.h"
#include "support/Field.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/UICon_Confirm_StatReward.h"
#include "ui/dialogs/UICon_ConfirmWin_Reward.h"
#include "ui/items/UICon_Confirm_Win_Exchange.h"

namespace {
constexpr int bronzeSword = 101, hat = 201, robe = 202, iron = 601, herb = 603;  // items
constexpr int swordEntry = 1, hatEntry = 4;
constexpr int travellersClothes = 2, hatPlace = 4, robePlace = 5, ironPlace = 9;

class Books : public Field {
 public:
  Books() {
    GameMain::inventoryItems_New.clear();
    receive(SP_Dogam_List{});
    receive(SP_SuJib_List{});
  }
  void hold(int item, int count = 1, int reinforcement = 0) {
    const uint64_t unique = 500 + GameMain::inventoryItems_New.size();
    GameMain::inventoryItems_New.set(unique,
                                     {.index = item, .unique = unique, .qtx = count, .reinforcement = reinforcement});
    BadgeManager_New::Change_InventoryItem_All();
  }
};

TEST_F(Books, AnEntryTakesAnItemAndMakesTheCharacterStronger) {
  hold(bronzeSword);
  open<UICon_ItemBook>();
  EXPECT_TRUE(shows("Badge_Weapon"));
  tap("ListItem_ItemType0");  // on its picture; what can be registered stands first
  EXPECT_EQ(text("Text_ItemName"), "청동검");
  tap("Button_DogamRegist");
  frames(4);
  tap("_Button_Confirm");
  frames(4);
  click<UICon_Confirm_Win_Exchange>("Click", 1);
  EXPECT_EQ(sent<CP_DogamRegist>().iDogamID, swordEntry);
  EXPECT_EQ(sent<CP_DogamRegist>().ui64ItemUnique, 500u);
  GameMain::ItemDelete_New(500);
  receive(SP_DogamRegist{.iDogamID = swordEntry});
  frames(4);
  EXPECT_TRUE(shown<UICon_Confirm_StatReward>());
  EXPECT_FALSE(shows("Badge_Weapon"));
  EXPECT_TRUE(shows("Go_AllStatInfoCon"));
  EXPECT_TRUE(shows("Go_Completed", row(0))) << "it stays where he saw it";
  const auto glows = [] { return bool(Scenes::find("UI_EFF_BMEquip_Dogam")); };
  advance(0.5);
  EXPECT_FALSE(glows()) << "beneath a dark window nobody sees it";
  click("CilckClose");
  frames(3);
  EXPECT_TRUE(glows());
}

TEST_F(Books, NoChoiceStaysOfWhatWasPickedBefore) {
  hold(bronzeSword);
  hold(hat);
  open<UICon_ItemBook>();
  const auto chooses = [] { return UIManager::CheckUIActive(enum_UICon::UICon_MiniInven); };
  click("ClickItem", 0, row(0));
  tap("Button_DogamRegist");
  frames(4);
  EXPECT_TRUE(chooses());
  click("ClickItem", 0, row(1));
  EXPECT_FALSE(chooses());
  click<UICon_ItemBook>("ClickInnerCon", 1);
  for (ListItem_Book_EachItem* place : Scenes::all<ListItem_Book_EachItem>(false))
    if (place->place == hatPlace) click("ClickListItem", {&place->object()});
  frames(4);
  EXPECT_TRUE(chooses());
  click<ItemSujib>("ClickListType", 1);
  EXPECT_FALSE(chooses());
}

TEST_F(Books, ReinforcedPiecesAreAskedAboutOnceMore) {
  hold(bronzeSword, 1, 3);
  open<UICon_ItemBook>();
  click("ClickItem", 0, row(0));
  tap("Button_DogamRegist");
  frames(4);
  tap("_Button_Confirm");
  frames(4);
  click<UICon_Confirm_Win_Exchange>("Click", 1);
  frames(4);
  EXPECT_EQ(sentCount<CP_DogamRegist>(), 0);
  tap("RightBtn");
  EXPECT_EQ(sentCount<CP_DogamRegist>(), 1);
}

TEST_F(Books, WhatHeWearsIsNoReasonToWarnHim) {
  hold(bronzeSword, 1, 5);
  GameMain::wear(500, ItemEquipPos_New::ITEM_POS_WEAPON);
  hold(bronzeSword);
  open<UICon_ItemBook>();
  tap("Button_AllRegist");
  frames(4);
  EXPECT_TRUE(shows("RightBtn"));
  EXPECT_FALSE(shows("Text_Content2"));
}

TEST_F(Books, TheMarketIsSearchedForAnEntryAndLeadsBackToIt) {
  open<UICon_ItemBook>();
  click("ClickItem", 0, row(1));
  const std::string name = text("Text_ItemName");
  click<UICon_ItemBook>("Click_Exchange");
  frames(4);
  receive(SP_Tax{});
  EXPECT_NE(sent<CP_Trade_Process>().m_iItemIndex, 0);
  back();
  frames(4);
  ASSERT_TRUE(UIManager::CheckUIActive(enum_UICon::UICon_New_ItemBook));
  EXPECT_EQ(text("Text_ItemName"), name);
}

TEST_F(Books, TheMarketLeadsBackToACollectionToo) {
  auto& book = open<UICon_ItemBook>();
  click<UICon_ItemBook>("ClickInnerCon", 2);
  const auto shownCollection = [&] { return book.ItemSujib->InfinitScroll->list_ListItem[0]->DataKey; };
  const int64_t collection = shownCollection();
  click("ClickListItem", 0, in<ListItem_Book_EachItem>());
  frames(4);
  tap("DetailButton_Exchange");
  frames(4);
  receive(SP_Tax{});
  EXPECT_NE(sent<CP_Trade_Process>().m_iItemIndex, 0);
  back();
  frames(4);
  ASSERT_TRUE(book.activeSelf());
  EXPECT_EQ(shownCollection(), collection);
}

TEST_F(Books, ManyAreRegisteredAtOnce) {
  open<UICon_ItemBook>();
  EXPECT_FALSE(control("Button_AllRegist")->touchable);
  hold(bronzeSword);
  hold(hat);
  tap("Button_AllRegist");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_DogamRegist>().iType, 1);
  SP_DOGAM_REGIST_BULK many;
  for (const int entry : {swordEntry, hatEntry}) {
    const auto& row = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam.at(entry);
    many.i32RegistBit[size_t(row.iGroupCnt)] |= 1 << row.iBit;
  }
  receive(many);
  EXPECT_TRUE(TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam.at(hatEntry));
  receive(SP_Dogam_List{.iResult = 1});  // more entries: none is lost
  EXPECT_TRUE(TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam.at(hatEntry));
}

TEST_F(Books, ACompleteCollectionGivesItsReward) {
  hold(robe);
  SP_SuJib_List list;
  list.dwAttainSuJib[0] = 1 << 3;  // the hat
  receive(list);
  open<UICon_ItemBook>();
  click("ClickInnerCon", 1);
  Scope first = row(0, in<ItemSujib>());
  EXPECT_NE(text("Text_Title", first).find("나그네의 옷"), std::string::npos);
  click("ClickAllRegist", 0, first);
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_SuJibRegist>().iSuJibID, travellersClothes);
  receive(SP_SuJibRegist{.iType = 1, .iSuJibItemIndex = {{ironPlace, robePlace}}});
  frames(4);
  EXPECT_EQ(GameMain::listSuJibAttain_Item, (std::vector{hatPlace, robePlace}));
  EXPECT_EQ(GameMain::listSuJibAttain, std::vector{travellersClothes});
  EXPECT_TRUE(shown<UICon_Confirm_StatReward>());
}

TEST_F(Books, SeveralStacksServeOnePlace) {
  hold(iron, 7);
  hold(iron, 5);
  GameMain::inventoryItems_New.at(501).boundType = true;
  open<UICon_ItemBook>();
  click("ClickInnerCon", 1);
  click("ClickSubTab", 1);
  tap("ListItem_Book_EachItem0", in<ListItem_Book_Item>());
  frames(4);
  click<UICon_Confirm_Win_Exchange>("Click", 1);
  EXPECT_EQ(sent<CP_SuJibRegist>().iSuJibID, ironPlace);
}

// Its reward may be to be had for longer: the server knows.
TEST_F(Books, ACollectionWhoseTimeIsOverStillAnswers) {
  for (auto& [index, collection] : TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo)
    collection.iSujibEndTime = 1;
  hold(iron, 12);
  EXPECT_TRUE(books::canRegister(ironPlace));
  open<UICon_ItemBook>();
  click("ClickInnerCon", 2);
  tap("Button_RewardItem", row(0, in<ItemSujib>()));
  EXPECT_TRUE(shows("_SujibRewardItemCon"));
}

TEST_F(Books, WhatHasBecomeTooLittleIsMarkedNoMore) {
  const auto marked = [] { return BadgeManager_New::isOn(enum_MenuIcon_New::ItemDogam); };
  hold(iron, 12);
  EXPECT_TRUE(marked());
  receive(SP_Item_Del{.u64ItemUnique = 500, .i32Count = 7});
  frames(2);
  EXPECT_FALSE(marked());
}

TEST_F(Books, SeasonsHaveWordsOfTheirOwn) {
  SP_SuJib_List list;
  list.dwSeasonSujib[50] = 0b101;  // both places of the second season's collection
  receive(list);
  EXPECT_EQ(GameMain::listSuJibAttain, std::vector{3});
}

TEST_F(Books, AnItemsCollectionsAreListed) {
  hold(hat);
  UIManager::ConfirmWin_CollectionList(GameMain::inventoryItems_New.at(500));
  frames(4);
  EXPECT_NE(text("Text_Title", row(0)).find("나그네의 옷"), std::string::npos);
  tap("_Btn_Sujib");
  frames(6);
  EXPECT_TRUE(shows("SujibInnerCon"));
}
TEST_F(Books, AnItemLeadsToCollectionsThoughItsGradeHasNone) {
  constexpr int necklace = 211;
  hold(necklace);
  UIManager::ConfirmWin_CollectionList(GameMain::inventoryItems_New.at(500));
  frames(4);
  EXPECT_NE(text("Text_Title", row(0)).find("50개"), std::string::npos) << "things, no stats";
  tap("_Btn_Sujib");
  frames(6);
  EXPECT_FALSE(shows("Obj_NoneList", in<ItemSujib>()));
}
}  // namespace
