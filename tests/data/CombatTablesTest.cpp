#include <gtest/gtest.h>

#include "data/TableText.h"
#include "data/combat/TextData_AttackTime.h"
#include "data/combat/TextData_BuffInfo.h"
#include "data/guild/TextData_BangpaBuffRankInfo.h"
#include "data/guild/TextData_BangpaRaid.h"
#include "engine/content/Localization.h"

namespace {
TEST(AttackTime, ARowWithADamagedAnimationIsLeftOut) {
  const std::string good = "1/10,2/10,3/10,4/10,5/10,6/10,7/10,8/10", seven = "1/10,2/10,3/10,4/10,5/10,6/10,7/10";
  const auto row = [&](int kind, int index, const std::string& first) {
    std::string text = fmt::format("{}\t{}\t{}", kind, index, first);
    for (int animation = 1; animation < 10; ++animation) text += "\t" + good;
    return text + "\n";
  };
  const auto table =
      readTable<TextData_AttackTime>(row(1, 5, good) + row(1, 6, seven) + "x\t7\n" + row(1, 5, good) + row(2, 5, good));
  EXPECT_EQ(table.m_dicTextData_AttackTime_PC.keys(), std::vector{5});
  EXPECT_EQ(table.m_dicTextData_AttackTime_NPC.keys(), std::vector{5});
  EXPECT_FLOAT_EQ(table.m_dicTextData_AttackTime_PC.at(5).Dic_AnimNum_Dir_Timing.at(0).at(AttackDir::_3), 0.3f);
  EXPECT_TRUE(Log::has("공격 모션의 방향이 8개가 아닙니다2 번 째 줄"));
  EXPECT_TRUE(Log::has("4 번 째 줄TextData_AttackTimeError _  PC Index 중복 에러  5"));
}

TEST(BuffInfo, TellsEachEffectOnALineOfItsOwn) {
  Localization::import("Key,Type,Desc,Korean\nUI.Buff.Tap.Effect.7,Text,,힘 %d\nUI.Buff.Tap.Effect.65,Text,,속도 %f\n");
  const auto table = readTable<TextData_BuffInfo>(
      "3\t3\t1\t1\t0\t0\t0\tName\tExplain\tData\tIcon\t0\t0\t7\t1234|+|0.5\t0\t0\t65\t12\t7\t1|+"
      "\t5000\t0\t0\t2\n0\n4\n");
  ASSERT_EQ(table.m_dicTextData_BuffInfo.size(), 1u);
  EXPECT_EQ(table.m_dicTextData_BuffInfo.at(3).Get_BuffEffect(), "힘 1,234.50\n속도 12.00%\n힘 0.00")
      << "a slip in the table costs its own value alone";
  EXPECT_EQ(table.m_dicTextData_BuffInfo.at(3).CleansLv, 2);
  Localization::clear();
}

TEST(Guild, RaidBossesAnswerToTheRightClasses) {
  std::string rows;
  for (int summon = 0; summon <= 4; ++summon)
    rows += fmt::format("{}\t30\tboss\ti\tb\t{}\t5\t1\t1\t9\te\t1\t1\t9\t0\t0\t500\t2\t500\t3\t1\t1\tt\tt\t1\n",
                        summon + 1, summon);
  const auto table = readTable<TextData_BangpaRaid>(rows);
  const bool may[5][4] = {
      {1, 1, 1, 1}, {0, 1, 1, 1}, {0, 1, 1, 0}, {0, 1, 0, 0}, {0, 0, 0, 0}};  // by guild class 0 to 3
  for (int summon = 0; summon <= 4; ++summon)
    for (int guildClass = 0; guildClass < 4; ++guildClass)
      EXPECT_EQ(table.mayClassSummon(summon + 1, guildClass), may[summon][guildClass]) << summon << " " << guildClass;
  EXPECT_FALSE(table.mayClassSummon(99, 1));
  EXPECT_EQ(table.Return_RaidInfo(1)->dic_RewardItem.size(), 1u);
  EXPECT_EQ(table.Return_RaidInfo(1)->dic_RewardItem.at(500), 3);
}

TEST(Guild, TheFirstRowOfABuffsRankStays) {
  const auto table = readTable<TextData_BangpaBuffRankInfo>("1\t5\t1\t3\t10\n2\t5\t1\t3\t99\n3\t5\t2\t3\t8\n");
  EXPECT_EQ(table.Return_RankInfo(5, 1)->_i32StatValue, 10);
  EXPECT_TRUE(table.RankCheck(5, 2));
  EXPECT_EQ(table.Return_RankInfo(6, 1), nullptr);
}
}  // namespace
