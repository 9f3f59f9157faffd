#include "core/Items.h"
#include "core/Wallet.h"
#include "core/Quests.h"
#include "features/quests/book/UICon_Quest.h"
#include "features/quests/missions/UICon_Mission.h"
#include "features/quests/older/QuestUIContainer.h"
#include "login/Played.h"
#include "net/packets/Inventory.h"
#include "net/packets/Quests.h"
#include "ui/dialogs/UICon_ConfirmWin_Reward.h"
#include "ui/framework/OlderWindows.h"
#include "ui/items/UICon_Confirm_Result.h"

namespace {
struct Missions : Played {
  static constexpr int potion = 301, mana = 303, toCome = 8, manyDrinks = 13;
  template <class Screen>
  Screen& visit() {
    UIManager::UIOpen(keyOf<Screen>);
    EXPECT_TRUE(until([] { return shown<Screen>(); }));
    live(1);
    return *shown<Screen>();
  }
  void drink() {
    NetworkMain::SendPacket(
        CP_ItemUse{.ItemIndex = potion, .u64ItemUnique = GameMain::GetItemUnique(potion), .ItemCount = 1});
    live(1);
  }
  bool readReward() {
    if (!until([this] { return control("Button_Confirm"); }, 3)) return false;
    tap("Button_Confirm");
    live(1);
    return true;
  }
  void picture(const char* name) {
    if (pictureFolder()) snapshot(std::string(pictureFolder()) + "/" + name);
  }
};

TEST_F(Missions, EachGivesItsRewardOnceAndAchievementsGoOn) {
  auto& screen = visit<UICon_Mission>();
  EXPECT_TRUE(screen._ObjArr_Badge_MainTab[0].shown()) << "he has come today";
  EXPECT_FALSE(screen._ObjArr_Badge_MainTab[3].shown());
  picture("missions.png");
  const int gems = GameMain::rubies;
  const Scope first = row(0, {&screen._MissionCon_Mission->object()});
  EXPECT_EQ(text("_Text_ListItem_Title", first), "오늘도 한 걸음");
  tap("_Image_ListItem_Button", first);
  live(1);
  picture("mission_reward.png");
  EXPECT_TRUE(readReward());
  EXPECT_EQ(GameMain::rubies, gems + 10);
  EXPECT_FALSE(screen._ObjArr_Badge_MainTab[0].shown());
  EXPECT_FALSE(missions::canClaim(toCome));
  EXPECT_EQ(missions::listed(missions::Type::Day, {}).back(), toCome);

  drink();
  EXPECT_TRUE(screen._ObjArr_Badge_MainTab[3].shown());
  tap("Button_MainTab3");
  screen._MissionCon_Achievement->Open(2);
  live(0.3);
  picture("achievements.png");
  const int before = GameMain::GetItemInvenCnt(mana, false);
  tap("_Image_ListItem_Button", row(0, {&screen._MissionCon_Achievement->object()}));
  live(1);
  EXPECT_TRUE(readReward());
  EXPECT_EQ(GameMain::GetItemInvenCnt(mana, false), before + 5);
  EXPECT_EQ(missions::listed(missions::Type::Character, missions::Inner::Exception), std::vector{manyDrinks});
}

TEST_F(Missions, LevelsCountAndSoDoThoseThatWereReachedBefore) {
  constexpr int setLevel = 12, tenth = 5, twentieth = 6, thirtieth = 7;
  const auto count = [](int mission) { return GameMain::dicQuest_Achieve.at(mission).iGoalCnt; };
  EXPECT_EQ(count(tenth), 1);
  order(setLevel, 25);
  EXPECT_TRUE(missions::canClaim(tenth));
  EXPECT_FALSE(missions::canClaim(twentieth)) << "it comes with the tenth's reward";
  missions::claimAll();
  live(1);
  while (readReward()) {
  }
  EXPECT_FALSE(missions::anyToClaim());
  EXPECT_EQ(count(thirtieth), 25);
}

TEST_F(Missions, AllRewardsAreTakenOneAfterTheOther) {
  drink();
  auto& book = visit<UICon_Quest>();
  tap("Text_MainTab3", {&book.object()});
  live(0.5);
  picture("questbook.png");
  const auto marks = [&] {
    std::string on;
    for (Widget& mark : book._MissionCon_Mission->_ObjArr_Badge_MainTab) on += mark.shown() ? '1' : '0';
    return on;
  };
  EXPECT_EQ(marks(), "1000010") << "the day's, others";
  tap("_Image_Get_All_Reward");
  live(1);
  static int uneven;
  uneven = 0;
  Engine::start(Painter::memory(64, 36));
  Engine::drawBehindCanvases(
      [](Painter&) { uneven += bool(shown<UICon_ConfirmWin_Reward>()) == bool(Scenes::find("_Image_Block")); });
  server.lag(0.6);
  EXPECT_TRUE(readReward());
  EXPECT_EQ(uneven, 0) << "the page lights up or darkens between them";
  EXPECT_TRUE(readReward());
  EXPECT_FALSE(readReward());
  EXPECT_FALSE(missions::anyToClaim());
  EXPECT_EQ(marks(), "0000000");
}

TEST_F(Missions, TheOlderBookTakesAllRewardsWithOneRequest) {
  drink();
  older::window<QuestUIContainer>().AllMissionReward();
  live(1);
  EXPECT_FALSE(missions::anyToClaim()) << "he has read of none yet";
  EXPECT_TRUE(readReward());
  EXPECT_TRUE(readReward());
}
TEST_F(Missions, TheOlderBookTakesOneRewardByItsRow) {
  drink();
  QuestUIContainer& book = older::window<QuestUIContainer>();
  book.Open(QuestUIContainer::Mission);
  live(0.5);
  picture("older-missions.png");
  book.ScrollRect_UIType2.row(0)->ClickQuestBtn();
  live(1);
  EXPECT_TRUE(readReward());
  EXPECT_FALSE(readReward());
  EXPECT_FALSE(book.ScrollRect_UIType2.row(0)->Image_Badge.shown()) << "it went below the others";
}

TEST_F(Missions, ABatchOfAchievementsIsOneResult) {
  receive(SP_ACHIEVE_REWARD{.iIdx = {{9, 5}}, .iResult = {{0, 77}}, .iNextIdx = {{10, 6}}, .bNext = true});
  EXPECT_TRUE(GameMain::dicQuest_Achieve.contains(9)) << "more follows";
  receive(SP_ACHIEVE_REWARD{.iIdx = {{12, 9}}, .iResult = {{0, 1}}});
  EXPECT_TRUE(until([] { return shown<UICon_Confirm_Result>(); }, 5));
  for (const auto& [mission, there] : {std::pair{9, false}, {10, true}, {12, false}, {5, true}, {6, false}})
    EXPECT_EQ(GameMain::dicQuest_Achieve.contains(mission), there) << mission;
  picture("batch.png");
}
}  // namespace
