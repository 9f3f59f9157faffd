#include <gtest/gtest.h>

#include "core/Items.h"
#include "core/Quests.h"
#include "data/PretendWorld.h"
#include "data/TableText.h"
#include "data/quests/TextData_QuestInfo.h"
#include "sandbox/content/SampleContent.h"
#include "engine/content/Localization.h"

namespace {
// A quest's row; tests say only what matters to them.
struct Quest {
  int index = 1, type = 0, link = 0, tutorial = 0, money = 5;
  std::string goals = "3\t7\t0\t10";  // the first
  std::string offers = "0\t0\t0\t0", talks = "0", items = "0/0/0/0/0/0\t0", special = "0", lastSpecial = "0";
  std::string row() const {
    const std::string noGoal = "\t0\t0\t0\t0", noItems = "\t0/0/0/0/0/0\t0";
    return fmt::format(
        "{}\t0\toffer\tend\tName {}\t{}\t0\t0\t0\t{}{}{}{}{}\t0\t0\t0\texplain\t1\t0\t0\t0\t0\t0\t{}\t{}\t0\t0\t0\t0"
        "\t{}\t{}{}{}{}\t0\tlocal\t0\t0\t0\t{}\t0\t0\t{}\t0\t0\t0\t0\t{}\t{}\t0\t0\t0\t0\n",
        index, index, type, goals, noGoal, noGoal, noGoal, noGoal, offers, talks, money, items, noItems, noItems,
        noItems, tutorial, special, lastSpecial, link);
  }
};
TextData_QuestInfo questTable(std::initializer_list<Quest> quests) {
  std::string text = ";index\nMain\nSub/Town\nGuild\nEvent\n";
  for (const Quest& quest : quests) text += quest.row();
  TextData_QuestInfo table;
  table.ReadTextData_New(tableText(text));
  return table;
}

TEST(QuestTable, ReadsTalksRewardsAndSpecialActions) {
  const auto table =
      questTable({{.talks = "0/12/0/13", .items = "101/102/0/0/0/9\t2", .special = "5/x/101/102", .lastSpecial = "7/8"},
                  {.index = 2, .tutorial = 1, .special = "5/9"},
                  {.index = 3, .goals = "3\tx\t0\t1"},
                  {.index = 4, .tutorial = 1, .special = ""}});
  EXPECT_EQ(table.TapInfo.at(1), (std::vector<std::string>{"Sub", "Town"}));
  EXPECT_EQ(table.m_dicTextData_QuestInfo_New.keys(), (std::vector{1, 2, 4}));
  EXPECT_EQ(table.iTutorialClear, 4);
  const auto& quest = table.m_dicTextData_QuestInfo_New.at(1);
  EXPECT_EQ(quest.List_Quest_OfferNpcTalkIdx, (std::vector{12, 13}));
  EXPECT_EQ(quest.dicQuest_RewardItem.size(), 5u);
  EXPECT_EQ(table.GetRewardItem(JOB_TYPE::ARCHER, 1).at(0).ItemIndex, 102);
  EXPECT_TRUE(table.GetRewardItem(JOB_TYPE::DOCTOR, 1).empty());
  EXPECT_EQ(quest.Dic_Exception_TalkList.at(1)._i32_NpcIndex, 5);
  EXPECT_EQ(quest.Dic_Exception_TalkList.at(1).List_i32_TalkIndex, (std::vector{101, 102}));
  EXPECT_EQ(quest.Dic_Exception_TalkList.at(6).List_i32_TalkIndex, (std::vector{7, 8}));
  EXPECT_TRUE(table.m_dicTextData_QuestInfo_New.at(2).Dic_Exception_TalkList.empty());
}

TEST(QuestTable, RelaysRunFromTheFirstLinkToTheQuestThatEndsThem) {
  const auto table = questTable({{.index = 1},
                                 {.index = 2, .link = 1},
                                 {.index = 3, .link = 1},
                                 {.index = 4},
                                 {.index = 5, .link = 1},
                                 {.index = 6},
                                 {.index = 7, .link = 1},
                                 {.index = -1}});
  ASSERT_EQ(table.m_dicTextData_LinkedQuestInfo.keys(), (std::vector{2, 5}));
  EXPECT_EQ(table.m_dicTextData_LinkedQuestInfo.at(2).List_QuestIndex, (std::vector{2, 3, 4}));
  EXPECT_EQ(table.m_dicTextData_LinkedQuestInfo.at(5).Int32_EndQuestIndex, 6);
  std::vector<int> starts;
  for (const auto& [index, quest] : table.m_dicTextData_QuestInfo_New) starts.push_back(quest.iQuest_Link_StartIndex);
  EXPECT_EQ(starts, (std::vector{-1, 2, 2, 2, 5, 5, -1}));
}

class SampleQuests : public testing::Test {
 protected:
  static void SetUpTestSuite() { SampleContent::load(); }
  void SetUp() override { resetStates(Life::Run); }
  PretendWorld world;
  const TextData_QuestInfo& table = TextDataHolder::GetTextData_QuestInfo();
};

TEST_F(SampleQuests, AreOfferedWhenTheirConditionsHoldAndElseSayWhatIsMissing) {
  GameMain::mainQuest.iQuestIndex = 7;
  EXPECT_FALSE(table.CheckQuestCondition_New(8, true));
  EXPECT_EQ(toasts(), std::vector<std::string>{"먼저 북을 메울 가죽을(를) 마쳐야 합니다."});
  GameMain::mainQuest.iQuestIndex = 8;
  EXPECT_FALSE(table.CheckQuestCondition_New(8, true));
  EXPECT_EQ(toasts().back(), "8레벨부터 받을 수 있습니다.");
  world.me.level = 8;
  EXPECT_TRUE(table.CheckQuestCondition_New(8, true));
  EXPECT_TRUE(table.CheckQuestCondition_New(1, true));
  EXPECT_EQ(toasts().size(), 2u);

  EXPECT_FALSE(table._CheckQuestCondition_New(1, 99999, false, true));  // a quest that nobody knows: no word
  EXPECT_FALSE(table._CheckQuestCondition_New(2, 301, false, false));
  GameMain::inventoryItems_New[1].index = 301;
  EXPECT_TRUE(table._CheckQuestCondition_New(2, 301, false, false));
  EXPECT_EQ(toasts().size(), 2u);
}

TEST_F(SampleQuests, ShowHowFarThePlayerIs) {
  GameMain::mainQuest.QuestStart(5, true, 4, 0, 0, 0, 0);
  const auto running = table.IsQuestNowUsed(5), done = table.IsQuestNowUsed(4), fresh = table.IsQuestNowUsed(101);
  ASSERT_TRUE(running && done && fresh);
  EXPECT_EQ((*running)[0], std::pair(4, 10));
  EXPECT_FALSE((*running)[1]);
  EXPECT_EQ((*done)[0], std::pair(1, 1));
  EXPECT_EQ((*fresh)[1], std::pair(0, 1));
  EXPECT_TRUE(table.IsQuestNowUsed(301));  // a special one, which the book shows before it is accepted
  EXPECT_FALSE(table.IsQuestNowUsed(7));   // the player isn't there yet
  EXPECT_FALSE(table.IsQuestNowUsed(12345));

  EXPECT_FALSE(table.IsClear_New(101, 5, 0, 0, 0, 0));
  EXPECT_TRUE(table.IsClear_New(101, 5, 1, 0, 0, 0));
}

TEST_F(SampleQuests, TellTheirGoalsInWords) {
  GameMain::mainQuest.QuestStart(5, true, 10, 0, 0, 0, 0);
  EXPECT_EQ(table.FindString_Of_Goal(5),
            (std::vector<std::string>{"<Color=#888888>들개 ( 10 / 10 )</Color>", "", "", "", ""}));
  GameMain::mainQuest.iGoalCnt1 = 9;
  EXPECT_EQ(table.FindString_Of_Goal(5)[0], "들개 ( 9 / 10 )");
  EXPECT_EQ(table.FindString_Of_Goal(1)[0], "주모 와(과) 대화");
  EXPECT_EQ(table.FindString_Of_Goal(12345), std::vector<std::string>(3));
  world.me.job = JOB_TYPE::COMMON;
  EXPECT_EQ(table.FindString_Of_Goal(5), std::vector<std::string>(3));
  EXPECT_EQ(table.GetQuestGoal(0, 101, 0, 0), "아무 몬스터 처치");
  EXPECT_EQ(table.GetQuestGoal(0, 213, 0, 0), "로그인");
  EXPECT_EQ(table.GetQuestGoal(7, int(GoalType::Get), 607, 1002), "멧돼지 처치 후 멧돼지 가죽 획득");
  EXPECT_EQ(table.GetGoalTypeString(14), "");
}

TEST(QuestGoals, NameTheMapsAndWhatIsLeftToDo) {
  PretendWorld world;
  resetStates(Life::Run);
  Localization::clear();
  Localization::import("Key,Type,Desc,Korean\nUI.REQUEST.WORLD.WARP,Text,,To <LOCAL_NAME> in <WORLD_NAME>\n");
  world.maps[1] = {"Town", 128, {"Gate", "Market"}};
  world.me.exConvictCnt = 3;
  GameMain::mainQuest.QuestStart(4, true, 2, 0, 0, 0, 0);
  const auto table = questTable({{.index = 1, .goals = "1\t1\t1\t1"},
                                 {.index = 2, .goals = "1\t9\t1\t1"},
                                 {.index = 3, .goals = "16\t0\t0\t1"},
                                 {.index = 4, .goals = "99\t0\t0\t1"}});
  EXPECT_EQ(table.FindString_Of_Goal(1)[0], "To Market in Town");
  EXPECT_EQ(table.FindString_Of_Goal(2)[0], "error/ skillindex : 2");
  EXPECT_EQ(table.FindString_Of_Goal(4)[0], "<Color=#888888>쓰레기 줍기 ( 2 / 16 )</Color>");
}
}  // namespace
