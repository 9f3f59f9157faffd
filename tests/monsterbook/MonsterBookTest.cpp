#include "core/Collections.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/Quests.h"
#include "features/books/UICon_Book_NPC.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "features/worldmap/UICon_WorldMap.h"
#include "login/Played.h"
#include "ui/badges/BadgeManager_New.h"

namespace {
struct MonsterBook : Played {
  static constexpr int rabbit = 1, boar = 3, herb = 603, potion = 301;
  UICon_Book_NPC& visit() {
    UIManager::UIOpen(enum_UICon::UICon_Book_NPC);
    EXPECT_TRUE(until([] { return shown<UICon_Book_NPC>(); }));
    live(1);
    return *shown<UICon_Book_NPC>();
  }
  void find(int item, int count) {
    NetworkMain::SendPacket(CP_GM_Msg{.iType = 1, .iIndex = item, .iCnt = count});
    live(1);
  }
  void give(int entry) {
    shown<UICon_Book_NPC>()->pick(entry);
    live(0.2);
    tap("Btn_RewardReceive");
    live(1.5);
  }
  void readReward() {
    back();
    live(1);
  }
  void picture(const char* name) {
    if (pictureFolder()) snapshot(std::string(pictureFolder()) + "/" + name);
  }
  static bool marked() { return BadgeManager_New::isOn(enum_MenuIcon_New::NPCDogam); }
  static int count(int item) { return GameMain::GetItemInvenCnt(item, false); }
};

TEST_F(MonsterBook, FindsFillAnEntryWhichGivesItsRewardOnce) {
  EXPECT_FALSE(marked());
  find(herb, 2);
  EXPECT_TRUE(marked());
  UICon_Book_NPC& book = visit();
  picture("book.png");
  give(rabbit);
  EXPECT_EQ(count(herb), 0);
  EXPECT_EQ(text("Text_CollectCount"), "(2 / 3)");
  EXPECT_EQ(text("Text_BtnText"), "수집하기 (0/1)");
  EXPECT_FALSE(control("Btn_RewardReceive")->touchable);
  EXPECT_FALSE(marked());
  find(herb, 5);
  give(rabbit);
  EXPECT_EQ(count(herb), 4) << "no more than it takes";
  EXPECT_EQ(text("Text_BtnText"), "보상 받기");
  picture("full.png");
  const int before = count(potion);
  give(rabbit);
  picture("reward.png");
  EXPECT_EQ(count(potion), before + 5);
  readReward();
  EXPECT_EQ(text("Text_Process"), "1 / 5");
  EXPECT_EQ(book.Text_AreaProgress[0].text(), "20%");
  NetworkMain::MonsterBookReceive(0, rabbit);
  live(1);
  EXPECT_EQ(count(potion), before + 5);
  click("ClickExceptCompletedItems");
  live(0.3);
  EXPECT_EQ(book.InfinitScroll->GetDataCnt(), 4);
  picture("hidden.png");
}

TEST_F(MonsterBook, AGroupGivesItsOwnRewardWhenAllOfItHave) {
  constexpr std::pair<int, int> needed[] = {{603, 3}, {611, 5}, {607, 5}, {602, 5}, {605, 3}};
  for (const auto& [item, many] : needed) find(item, many);
  UICon_Book_NPC& book = visit();
  const int stones = count(501), power = PlayData::power(ContentsPower::MonsterBook);
  for (int entry = 1; entry <= 5; ++entry) {
    EXPECT_FALSE(book.Go_StatCon->Btn_Completed.touchable());
    give(entry);
    give(entry);
    if (entry == boar) picture("stat.png");
    readReward();
  }
  EXPECT_GT(PlayData::power(ContentsPower::MonsterBook), power) << "the boar makes him healthier";
  picture("group.png");
  EXPECT_TRUE(marked());
  tap("Btn_Completed");
  live(1);
  readReward();
  EXPECT_EQ(count(501), stones + 1);
  EXPECT_EQ(text("Text_Btn"), "보상 지급 완료");
  EXPECT_FALSE(marked());
}

TEST_F(MonsterBook, TheWayToAMonsterCostsMoneyOrLeadsToItsDungeon) {
  constexpr int goblin = 8;
  UICon_Book_NPC& book = visit();
  book.pick(rabbit);
  live(0.3);
  tap("Btn_Map");
  live(1);
  EXPECT_EQ(shown<UICon_WorldMap>()->chosenWarp(), books::monster(rabbit)->iWarp);
  visit().pick(rabbit);
  live(0.3);
  click("ClickWarp", {&book.Go_InfoCon->object()});
  live(1);
  picture("warp.png");
  tap("Button_Confirm");
  EXPECT_TRUE(comesTo(1002));
  EXPECT_FALSE(shown<UICon_Book_NPC>());

  visit().ClickMainTab(2);
  book.pick(goblin);
  live(0.3);
  EXPECT_FALSE(shows("Btn_Map"));
  click("ClickWarp", {&book.Go_InfoCon->object()});
  EXPECT_TRUE(until([] { return shown<UICon_Dungeon>(); }, 5));
  live(2);
  picture("dungeon.png");
}

TEST_F(MonsterBook, AMonsterOfTheSeasonShowsEachNewGradeUntilItIsLookedAt) {
  UICon_Book_NPC& book = visit();
  book.ClickMainTab(4);
  live(0.5);
  EXPECT_EQ(book.Text_AreaProgress[0].text(), "0%");
  SP_SEASON_MONSTER_COLLECTION news{._i32Season = 2};
  const auto report = [&](int group, int step, int kills) {
    news._stSeasonMonsterCollection[size_t(group)] = {2, uint16_t(step), uint32_t(kills)};
  };
  for (int group = 0; group < 6; ++group) report(group, 0, 0);
  report(0, 2, 25);
  report(1, 1, 7);
  receive(news);
  live(0.5);
  picture("season_reward.png");
  EXPECT_EQ(books::_badgeGroups, (std::vector{0, 1}));
  EXPECT_TRUE(marked());
  EXPECT_TRUE(book.InfinitScroll.row(0)->_Obj_CompleteEff.shown());
  EXPECT_FALSE(book.InfinitScroll.row(2)->_Obj_CompleteEff.shown());
  readReward();
  live(1);
  EXPECT_FALSE(book.InfinitScroll.row(0)->_Obj_CompleteEff.shown());
  ASSERT_TRUE(shown<UICon_Book_NPC>());
  EXPECT_EQ(book.Text_AreaProgress[0].text(), "18.75%");
  picture("season.png");
  click("ClickMonster", row(0));
  live(0.5);
  picture("season_monster.png");
  EXPECT_EQ(books::_badgeGroups, (std::vector{1}));
  EXPECT_NE(text("_MonsterInfoText").find("[다음 단계까지]: 25 / 60"), std::string::npos);
  book.ClickMainTab(3);
  live(0.5);
  EXPECT_TRUE(book._SeasonDogam->_EndSeasonBlocker.shown());
  picture("season_over.png");
}

TEST_F(MonsterBook, TheLastMonsterThatRoseIsToldOfOnce) {
  SP_SEASON_MONSTER_COLLECTION news{._i32Season = 2};
  for (auto& group : news._stSeasonMonsterCollection) group._ui16Season = 2;
  receive(news);
  const auto rise = [&](int group, int step) {
    news._stSeasonMonsterCollection[size_t(group)]._ui16Step = uint16_t(step);
  };
  rise(0, 1), rise(1, 1);
  receive(news);
  live(1);
  EXPECT_EQ(UIManager::list_EscapeUICon.size(), 1u);
  readReward();
  rise(1, 2);
  receive(news);
  live(1);
  EXPECT_EQ(UIManager::list_EscapeUICon.size(), 0u) << "its row hasn't shown the first grade yet";
}

TEST_F(MonsterBook, ANewSeasonBeginsWithoutTheMarksOfTheLastOne) {
  SP_SEASON_MONSTER_COLLECTION news{._i32Season = 1};
  for (auto& group : news._stSeasonMonsterCollection) group._ui16Season = 1;
  receive(news);
  news._stSeasonMonsterCollection[1]._ui16Step = 1;
  receive(news);
  EXPECT_TRUE(marked());
  news = {._i32Season = 2};
  for (auto& group : news._stSeasonMonsterCollection) group._ui16Season = 2;
  receive(news);
  EXPECT_FALSE(marked());
}

TEST(MonsterNames, BreakWhereTheyMay) {
  EXPECT_EQ(books::monsterName("도깨비|대장"), "도깨비 대장");
  EXPECT_EQ(books::monsterName("붉은눈|검은갈기호랑|두목이다"), "붉은눈\n검은갈기호랑\n두목이다");
  EXPECT_EQ(books::monsterName("가나다라마바사아자차카"), "가나다라마바사\n아자차카");
}
}  // namespace
