// The older books of items, collections and monsters: what they list, what they take, and what they tell.
#include "OlderScreens.h"
#include "core/Collections.h"
#include "data/books/TextData_DogamInfo_Reward.h"
#include "data/books/TextData_NPCBookInfo.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "devtools/Finger.h"
#include "features/books/older/DogamUIContainer.h"
#include "features/books/older/NpcBookUIContainer.h"
#include "features/books/older/UICon_Book_Item.h"
#include "net/packets/Collections.h"
#include "ui/badges/ItemBadges.h"

namespace {
struct OlderBooks : OlderScreens {
  ~OlderBooks() override { TextDataHolder::GetTextData_DogamInfo_Reward() = {}; }
  static constexpr int swordsEntry = 1;
};

TEST_F(OlderBooks, TheItemBookTakesTheCopyThatIsMissedLeast) {
  auto& rewards = TextDataHolder::GetTextData_DogamInfo_Reward().m_dicTextData_DogamInfo_Reward;
  rewards[1] = {{1, 1, 1, 1, 1}, {Potion, Potion, Potion, Potion, Potion}, {5, 5, 5, 5, 5}};
  give(Sword, 1, 1, 7);
  give(Sword, 2, 1, 2);
  receive(SP_Dogam_List{});
  BadgeManager_New::SetDogamRegisterable_Item();
  DogamUIContainer& book = opened<DogamUIContainer>();
  EXPECT_TRUE(book.Image_Badge_DogamTab[older::Weapons].shown());
  tap("ListItem_Dogam0");
  EXPECT_NE(book.DogamDetailCon->Text_Detail_DogamEff.text().find("근거리공격력 +2"), std::string::npos);
  book.DogamDetailCon->ClickRegist();
  answer(true);
  EXPECT_EQ(sentCount<CP_DogamRegist>(), 0) << "it is enchanted, too";
  answer(true);
  EXPECT_EQ(sent<CP_DogamRegist>().ui64ItemUnique, 2u);
  receive(SP_DogamRegist{.iDogamID = swordsEntry});
  frames(2);
  EXPECT_FALSE(book.DogamDetailCon->Button_Type1_AchiveBtn.touchable()) << "once is enough";
  book.pick(0);
  EXPECT_EQ(book.Text_DogamEff.text(), "근거리공격력 +2\n");
  book.ClickAchive();
  frames(2);
  EXPECT_FALSE(book.ScrollRect_AchiveReward.row(0)->Image_InActive.shown());
}

TEST_F(OlderBooks, ACollectionStandsWhereItsItemsBelong) {
  constexpr int ofWeapons = 1, ofArmour = 2, swordsPlace = 1;
  give(Sword, 1, 1, 3);
  GameMain::listSuJibRegisterable_Item = {swordsPlace};
  DogamUIContainer& book = opened<DogamUIContainer>();
  book.ClickSuJibTab();
  frames(3);
  SuJibContainer& all = *book.SuJibContainer;
  const auto first = [&] {
    frames(2);
    return all.ListItem_SuJib.row(0) ? all.ListItem_SuJib.row(0)->Text_Name.text() : "";
  };
  const auto named = [](int collection) {
    const auto& row = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo.at(collection);
    return items().GetItemHexColorCodes(row.iSuJib_Class) + row.strSuJib_Name + "</color>";
  };
  EXPECT_EQ(first(), named(ofWeapons));
  all.SuJibItemClick(swordsPlace);
  all.SuJibDetailCon->ClickRegist();
  answer(true);
  EXPECT_EQ(sent<CP_SuJibRegist>().iSuJibID, swordsPlace);
  receive(SP_SuJibRegist{});
  frames(4);
  EXPECT_EQ(text("Text_Content1"), "수집아이템을 등록했습니다.");
  tap("RightBtn");
  frames(3);
  EXPECT_FALSE(all.SuJibDetailCon->Button_Type1_AchiveBtn.touchable());

  tap("Button_Tab1", {&all.object()});
  EXPECT_TRUE(all.InnerTabContainer.shown()) << "the tap that unfolds it doesn't fold it";
  tap("InnerSuJibTab0", {&all.object()});
  EXPECT_FALSE(all.InnerTabContainer.shown());
  EXPECT_EQ(first(), named(ofArmour));
  EXPECT_EQ(all.Text_Tab[1].text(), "방어구<size=22>(" + all.InnerSuJibTab[0].text() + ")</size>");
}

TEST_F(OlderBooks, ACollectionTakesWhatThePlayerIsAskedFor) {
  constexpr int place = 2, first = 102, second = 103;  // either fills it, at the third level
  give(first, 1, 1, 2);
  give(second, 2, 1, 2);
  give(second, 3, 1, 3);
  GameMain::listSuJibRegisterable_Item = {place};
  DogamUIContainer& book = opened<DogamUIContainer>();
  book.ClickSuJibTab();
  frames(3);
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 at = control("SuJibItemCon1", row(0, {&book.SuJibContainer->object()}))->object().screenRect().center();
  for (const bool shows : {true, false, true}) {
    for (int i = 0; i < 2; ++i) finger.tapAt(at);  // by habit
    EXPECT_EQ(book.SuJibContainer->SuJibDetailCon->activeSelf(), shows);
    advance(0.5);
  }
  book.SuJibContainer->SuJibDetailCon->ClickRegist();
  frames(4);
  EXPECT_NE(text("Text_Content1").find(items().find(second)->strItem_Name), std::string::npos);
  answer(true);
  EXPECT_EQ(sent<CP_SuJibRegist>().iSujibUnique, 3);
}

TEST_F(OlderBooks, APlaceIsNoLongerMarkedOnceItsItemHasLeftTheBag) {
  GameMain::listSuJibRegisterable_Item = {1};
  DogamUIContainer& book = opened<DogamUIContainer>();
  book.ClickSuJibTab();
  frames(3);
  const auto& place = book.SuJibContainer->ListItem_SuJib.row(0)->SuJibItemCon[0];
  EXPECT_TRUE(place.Image_Badge_SuJib.shown());
  BadgeManager_New::Change_InventoryItem_All();
  EXPECT_FALSE(place.Image_Badge_SuJib.shown());
}

TEST_F(OlderBooks, WhatCanTakeSomethingStandsFirst) {
  constexpr int laterCollectionsPlace = 9, later = 5;
  GameMain::listSuJibRegisterable_Item = {laterCollectionsPlace};
  UICon_Book_Item& shelf = open<UICon_Book_Item>();
  EXPECT_EQ(shelf.InfinitScroll.row(0)->DataKey, later);
  EXPECT_TRUE(shelf.Badge_ListType[1].shown());
  EXPECT_FALSE(shelf.Badge_ListType[2].shown());
  shelf.ClickListType(int(ItemBookListType::Achieved));
  frames(2);
  EXPECT_TRUE(shelf.Obj_NoneList.shown());
  shelf.ClickMainTab(int(ItemBookListTab::Event));
  shelf.ClickListType(int(ItemBookListType::All));
  frames(2);
  EXPECT_TRUE(shelf.InfinitScroll.row(0));
  shelf.ClickAllability();
  frames(3);
}

TEST_F(OlderBooks, KillsRaiseAMonstersGrade) {
  constexpr int entry = 1, dog = 1001, drops = 77, season = 2, dogsGroup = 1;
  TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.at(dog).iNPC_DropIndex = drops;
  TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo[drops] = {0, Potion, 0, Sword};
  TextData_NPCBookInfo& table = TextDataHolder::GetTextData_NPCBookInfo();
  table.m_dicTextData_NPCBookInfo_Mapping.set(dog, entry);
  _TextData_NPCBookInfo row{.iNpcBook_Index = entry, .iNpcBook_Area = 99, .iNpcBook_NpcIndex = dog};
  row.dic_NpcBookInfo[0];
  row.dic_NpcBookInfo[2] = {10, "1/0", "3/0"};
  row.dic_NpcBookInfo[3] = {30, "1/2", "5/7"};
  table.m_dicTextData_NPCBookInfo[entry] = row;
  NpcBookUIContainer& book = opened<NpcBookUIContainer>();
  Listitem_NpcBookInfo& info = *book.Listitem_NpcBookInfo;
  EXPECT_EQ(info.Text_CurStat[0].text(), "0");
  EXPECT_EQ(info.Text_NextStat[0].text(), "3");
  EXPECT_EQ(info.Text_Stats[1].text(), "");
  EXPECT_FALSE(info.Button_Warp.touchable()) << "no way leads there";
  const auto killed = [&](uint32_t count) {
    SP_SEASON_MONSTER_COLLECTION news{._i32Season = season};
    news._stSeasonMonsterCollection[dogsGroup] = {season, 0, count};
    receive(news);
  };
  killed(9);
  EXPECT_EQ(info.Text_CurStat[0].text(), "0");
  killed(10);
  EXPECT_EQ(info.Text_CurStat[0].text(), "3");
  EXPECT_EQ(info.Text_NextStat[0].text(), "5");
  EXPECT_TRUE(info.Text_RemainProgress.text().ends_with(" : 20"));
  EXPECT_EQ(table.dic_Abilitys.get(1), 3);
  killed(30);
  EXPECT_EQ(table.dic_Abilitys.get(1), 5);
  EXPECT_EQ(table.dic_Abilitys.get(2), 7);
  EXPECT_FALSE(info.NextCon.shown());
  EXPECT_EQ(info.Image_Gauge.fill(), 1);
  EXPECT_TRUE(info.Text_RemainProgress.text().ends_with(" :  -"));

  info.ClickExhibit();
  frames(3);
  Control_BookDetail& list = *info.control_BookDetail;
  EXPECT_EQ(list.InfinitScroll.row(1)->DataKey, Sword);
  EXPECT_FALSE(list.InfinitScroll.row(2));
  list.DetailOpen(-5);
  EXPECT_FALSE(list.activeSelf());
  book.ClickAblilty();
  EXPECT_NE(book.control_BookAblilty->Text_SearchCon[1].text(), "");
  book.pick(entry + 1);
  EXPECT_FALSE(book.control_BookAblilty->activeSelf()) << "it told of the dog";
}
}  // namespace
