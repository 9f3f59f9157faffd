#include <gtest/gtest.h>

#include "core/Beasts.h"
#include "core/Growth.h"
#include "core/Quests.h"
#include "data/PretendWorld.h"
#include "data/TableText.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_MonsterDogamInfo.h"
#include "data/books/TextData_NPCBookInfo.h"
#include "data/books/TextData_SeasonMonsterDogam.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/companions/TextData_SinSeongInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "data/events/TextData_YutnoriEventInfo.h"
#include "data/growth/TextData_MapaeGrowupInfo.h"
#include "data/growth/TextData_MapaeInfo.h"
#include "data/growth/TextData_SoulFire.h"
#include "data/guild/TextData_BangpaBuffInfo.h"
#include "data/guild/TextData_MunpaMission.h"
#include "data/guild/TextData_MunpaSpecialBuffInfo.h"
#include "data/guild/TextData_StationInfo.h"
#include "data/guild/TextData_WorldBangPaRewardInfo.h"
#include "data/quests/TextData_Mission.h"
#include "data/quests/TextData_Request.h"
#include "net/packets/Guild.h"
#include "sandbox/content/SampleContent.h"
#include "engine/content/Localization.h"

namespace {
TEST(SeasonBook, SeasonsComeWithTheirStampsAndGradesAreCounted) {
  const auto row = [](int index, int season, int group) {
    return fmt::format("{}\t{}\t1\t{}\t1001\tWolf\t9\t10\t1\t1/2\t3/4\t0\n", index, season, group);
  };
  auto table = readTable<TextData_SeasonMonsterDogam>(";index\n3\t;SeasonNum\t\n100\n200\n" + row(1, 1, 100) +
                                                      row(2, 1, 100) + row(3, 1, 100) + row(4, 2, 99));
  ASSERT_EQ(table.m_List_seasonInfo.size(), 1u);
  EXPECT_EQ(table.m_List_seasonInfo[0].endStamp, 200u);
  EXPECT_EQ(table.GetMaxGrade(1, 100), 4);
  EXPECT_EQ(table.GetMaxGrade(2, 99), 2) << "the next season counts for itself";
  EXPECT_EQ(table.GetMaxGrade(1, 7), -1);
  EXPECT_EQ(table.GetSeasonMonsterDogam(1, 100, 3)->iIndex, 3);
  for (int none : {0, 4}) EXPECT_FALSE(table.GetSeasonMonsterDogam(1, 100, none));
  EXPECT_FALSE(table.ReadTextData(tableText(row(4, 1, 100))));
}

TEST(MonsterBook, CountsAreasAsTheyChange) {
  std::string text;
  int index = 1;
  for (int area : {1, 1, 2, 1})
    text += fmt::format("{0}\t{1}\t1\t{0}\t1\ta\tb\t2\ta\tb\t3\ta\tb\t4\ta\tb\t0\t0\t0\n", index++, area);
  const auto table = readTable<TextData_NPCBookInfo>("1001\n" + text);
  EXPECT_EQ(table.iMaxAreaCount, 3);
  EXPECT_EQ(table.m_dicTextData_NPCBookInfo.at(1).dic_NpcBookInfo.keys(), (std::vector{0, 2, 3, 4, 5}));
}

TEST(Beasts, AStatNamedTwiceCountsTwiceWithItsNewerValue) {
  const auto table = readTable<TextData_SinSuInfo>(
      "1\tName\tI\tF\t0\t0\t\tModel\t3\t1\t5\t1\t7\t2\t5\t2\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\n");
  const auto& beast = table.m_dicTextData_SinSuInfo.at(1);
  EXPECT_EQ(beast.strSinSu_Model, std::vector<std::string>{"Model"});
  std::string effects;
  for (const auto& effect : beast.List_SinSuEff) effects += fmt::format("{}:{} ", effect.iStat, effect.iVer);
  EXPECT_EQ(effects, "1:7 1:7 2:0 ");
}

class SampleCollections : public testing::Test {
 protected:
  static void SetUpTestSuite() { SampleContent::load(); }
  void SetUp() override { resetStates(Life::Run); }
  PretendWorld world;
};

TEST_F(SampleCollections, BeastsGiveTheirEffectsInFullOrByHalf) {
  const auto& table = TextDataHolder::GetTextData_SinSuInfo();
  const int main[] = {1, 99}, sub[] = {2};
  const auto stats = table.GetSuhoEffect(main, {}, sub, {});
  EXPECT_EQ(stats.at(1).GetValue(), 40 + 15);
  EXPECT_EQ(stats.at(72).GetValue(), 5 + 3);  // half of 5 counts as 3
  EXPECT_TRUE(table.IsRedrawRank(1));
  EXPECT_FALSE(table.IsRedrawRank(2));
  EXPECT_EQ(table.bHasSuho(), 0);
  world.me.summonedBeasts = {0, 99, 3};
  EXPECT_EQ(table.bHasSuho(), 3);

  EXPECT_EQ(table.CheckCanGrowStar(1, 1, {}), 8);    // not held
  EXPECT_EQ(table.CheckCanGrowEXP(99, {}), 16 | 2);  // unknown, too
  GameMain::dicSinSu_HoldData[1]._i32Starts = 2;
  EXPECT_EQ(table.CheckCanGrowStar(1, 1, {}), 0);
  table.ErrorMsg_CheckCanGrowStar(8 | 2);
  EXPECT_EQ(toasts(), std::vector<std::string>{"그런 신수가 없습니다."});
}

TEST_F(SampleCollections, TraitsTellHowManyOptionsCanComeAndStay) {
  const auto& trait = TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo.at(509);
  EXPECT_EQ(trait.iEnchantCountMin, 2);
  EXPECT_EQ(trait.iEnchantCountMax, 4);
  EXPECT_EQ(trait.iMaxLockCount, 3);
  EXPECT_EQ(trait.EnchantOptionList.at(19).iMax, 30);
}

TEST_F(SampleCollections, ZodiacStonesBlessOnceRegistered) {
  const auto& table = TextDataHolder::GetTextData_ZodiacStoneInfo();
  GameMain::_dic_Zodiac_HoldData[1] = {1, 1};
  GameMain::_dic_Zodiac_HoldData[5] = {5, 1};
  GameMain::_dic_Zodiac_HoldData[99] = {99, 1};
  GameMain::_list_Zodiac_RegistData = {5};
  EXPECT_EQ(table.GetZodiacIndexWithRank_NoneCollect(1).size(), 3u);
  EXPECT_EQ(table.GetZodiacIndexWithRank(1).size(), 2u);
  EXPECT_EQ(table.GetZodiacGahoEffWithRank(1).keys(), std::vector{5});
  EXPECT_EQ(table.GetZodiacGahoEffWithRank(1).at(5).List_EffIndex, (std::vector{1, 61, 0}));
}

TEST_F(SampleCollections, UnknownTransformationsLookLikeTheFirst) {
  Log::forget();
  EXPECT_EQ(TextDataHolder::GetTextData_TransformInfo().GetPcInfoIndex(77, PCSex::Woman), 201);
  EXPECT_TRUE(Log::has("GetPcInfoIndex Error - TransIndex : 77 / pCSexWoman"));
}

TEST_F(SampleCollections, MissionsFollowOneAnotherAndWaitForTheirReward) {
  const auto& table = TextDataHolder::GetTextData_Mission();
  EXPECT_EQ(table.GetTextData_NextQuest(5)->_iIndex, 6);
  EXPECT_FALSE(table.GetTextData_NextQuest(7));
  EXPECT_EQ(table.GetProcessString(1), "몬스터 처치");
  GameMain::dicQuest_Achieve[1].iGoalCnt = 20;
  GameMain::dicQuest_Achieve[2].iGoalCnt = 4;
  GameMain::dicQuest_Achieve[3] = {3, true, true, 9, true};
  EXPECT_EQ(table.Get_Ready_RewardMission(), std::vector{1});
  EXPECT_EQ(table.Get_BadgeData({1, 2, 4}).size(), 1u);
  using Goal = enum_Mission::enum_Achievement_Goal;
  const std::pair<int, const char*> words[] = {{1, "9"}, {16, "24"}, {19, "26"}, {30, "45"}, {45, "70"}, {48, "76"}};
  Localization::clear();
  for (const auto& [goal, word] : words)
    EXPECT_EQ(table.GetMissionGoalTypeStr(Goal(goal), 0), std::string("UI.MISSION.DATA.") + word);
  EXPECT_EQ(table.GetMissionGoalTypeStr(Goal::SpecialDungeon_Entry, 2), "UI.MISSION.DATA.72");
  EXPECT_EQ(table.GetMissionGoalTypeStr(Goal::Reach_Add_Friend, 0), "");
  SampleContent::load();
}

TEST_F(SampleCollections, RequestsSortByWhatThePlayerCanDo) {
  EXPECT_EQ(TextData_Request::Get_SortScore(7, true, false, false), 0x40000007);
  EXPECT_EQ(TextData_Request::Get_SortScore(7, true, false, true), 0x08000007);
  EXPECT_EQ(TextData_Request::Get_SortScore(7, false, false, false), 0x10000007);
  const auto& table = TextDataHolder::GetTextData_Request();
  EXPECT_EQ(table.m_dic_RequestTabName.at(1), "북한산 게시판");
  EXPECT_EQ(table.m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll.at(1), 0);
  EXPECT_EQ(table.m_dicTextData_Request.at(3).GetGoal(), "들개 처치");
  world.maps[1002] = {"북한산", 32, {"a", "b", "c", "d", "e", "초입"}};
  EXPECT_EQ(table.m_dicTextData_Request.at(3).GetLocate(), "초입");
}

TEST_F(SampleCollections, GuildMissionsAreThisWeeks) {
  auto& table = TextDataHolder::GetTextData_MunpaMission();
  std::array<MunpaMissionInfo, 3> infos;
  infos[0]._i32Index = 201;
  infos[0]._i32Value[0] = 5;
  infos[0]._bAccept = true;
  infos[2]._i32Index = 999;
  infos[2]._bClear = true;
  table.Set_MissionData(infos);
  EXPECT_EQ(table.dic_Week_MissionData.size(), 2u);
  EXPECT_EQ(GameMain::dicQuest_Munpa_New.at(201)._i32CurValue, 5);
  using enum TextData_MunpaMission::MissionState;
  EXPECT_EQ(table.Get_MissionState(201), UnSuccess);
  EXPECT_EQ(table.Get_MissionState(999), Lock);  // there is no such quest
  EXPECT_EQ(table.Get_MissionState(1), UnAccepted);
}

TEST(GuildBuffs, ExplainWhatALevelGives) {
  Localization::clear();
  Localization::import("Key,Type,Desc,Korean\nData.Item.ItemOption.ADD_HP,Text,,HP +#\n");
  std::string text;
  for (int level : {1, 2, 10}) text += fmt::format("1\t7\t1\t{0}\tName\t1\t0\t0\t61\t{0}5\tI\t0\t0\t0\t0\n", level);
  const auto table = readTable<TextData_MunpaSpecialBuffInfo>(text);
  const std::pair<int, const char*> cases[] = {
      {-1, "HP +0"}, {0, "HP +0"}, {2, "HP +25"}, {99, "HP +105"}, {5, "HP +0"}};
  for (const auto& [level, explain] : cases) EXPECT_EQ(table.GetBuffExplain(7, level), explain) << level;
  EXPECT_EQ(table.GetBuffExplain(8, 1), "");
}

TEST(Tablets, KnowTheirLevelsAndTheirEvolution) {
  Log::forget();
  const auto row = [](int level) {
    return fmt::format("7\tPony\t{}\t1/2\tI\tHorse\t1\t1\t2\t0\t0\t0\t0\t0\t0\tR\tG\n", level);
  };
  const auto table = readTable<TextData_MapaeInfo>(row(3) + row(1) + row(2) + row(2));
  EXPECT_EQ(table.m_dicTextData_MapaeInfo_FirstLevel.at(7), 1);
  EXPECT_EQ(table.m_dicTextData_MapaeInfo_LastLevel.at(7), 3);
  EXPECT_EQ(table.m_dicTextData_MapaeInfo_Each.at(7)->iMapae_Step, 3);
  EXPECT_TRUE(Log::has("마패의 인덱스와 레벨이 중복되는것이 있는것 같습니다 인덱스 : 7 / 레벨 2"));

  const auto growth = [](int row, int level) {
    return fmt::format("{}\tPony\t{}\t7\tI\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t8\t1\t2\n", row, level);
  };
  const auto growing = readTable<TextData_MapaeGrowupInfo>(growth(1, 1) + growth(2, 2) + growth(3, 2));
  EXPECT_EQ(growing.m_dicTextData_MapaeEvolutionInfo.at(7).iGrowUp_Index, 3);
}

TEST(GrowthTables, ListsFillPlacesFromTheFront) {
  const auto rewards =
      readTable<TextData_WorldBangPaRewardInfo>("1\ta/b/c/d/e\ta\t1/2/3\t4/5/6\n2\ta\ta\t1/2/3/4/5\t1\n");
  EXPECT_EQ(rewards.m_dic_WorldBangPaRewardInfo.keys(), std::vector{1});
  EXPECT_EQ(rewards.m_dic_WorldBangPaRewardInfo.at(1)._i32ItmeID, (std::array{1, 2, 3, 0}));

  const auto fire = [](int index, int step) {
    return fmt::format("{}\tFire\t1\t{}\t1/2/3\t4/5/6\t0\t0\t0\t0\t500000000\tIcon\r\n", index, step);
  };
  const auto fires = readTable<TextData_SoulFire>(fire(1, 0) + fire(2, 1) + fire(3, 2));
  ASSERT_EQ(fires.m_dicSoulFireMapping.at(1).size(), 2u);
  EXPECT_EQ(fires.m_dicSoulFireMapping.at(1)[0]->iSoulFireIndex, 2);
  EXPECT_FLOAT_EQ(fires.m_dicTextData_SoulFire.at(1).iEnchantPercent, 0.5f);

  TextData_YutnoriEventInfo game;
  game.m_dicTextData_CompletedReward[10] = {};
  game.iLastClearCount = 20;
  EXPECT_EQ(game.GetCheckLastClearCount(10), 10);
  EXPECT_EQ(game.GetCheckLastClearCount(12), 20);
}

TEST(Books, TheNextCharacterBeginsItsOwn) {
  auto& monsters = TextDataHolder::GetTextData_MonsterDogamInfo();
  auto& items = TextDataHolder::GetTextData_ItemDogam();
  monsters.m_dicTextData_MonsterInfo[900'001].iCollectedCount = 30;
  monsters.m_dicTextData_MonsterInfo[900'001].bReceive = true;
  items.dic_AttainItemDogam.set(900'001, true);
  auto& people = TextDataHolder::GetTextData_NPCBookInfo();
  people.dic_Abilitys.set(1, 10);
  auto& guild = TextDataHolder::GetTextData_BangpaBuffInfo();
  guild.m_dicApplyBuff.set(1, {1, 10});
  resetStates(Life::Character);
  EXPECT_EQ(monsters.m_dicTextData_MonsterInfo[900'001].iCollectedCount, 0);  // the entry itself stays
  EXPECT_FALSE(monsters.m_dicTextData_MonsterInfo[900'001].bReceive);
  EXPECT_TRUE(items.dic_AttainItemDogam.empty());
  EXPECT_TRUE(people.dic_Abilitys.empty());  // or its icon would show among the buffs
  EXPECT_TRUE(guild.m_dicApplyBuff.empty());
  monsters.m_dicTextData_MonsterInfo.erase(900'001);
}
}  // namespace
