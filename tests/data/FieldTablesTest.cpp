#include <gtest/gtest.h>

#include "core/Castles.h"
#include "core/PlayerState.h"
#include "core/Shops.h"
#include "data/PretendWorld.h"
#include "data/TableText.h"
#include "data/characters/TextData_LevelLimitInfo.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/characters/TextData_WarpInfo.h"
#include "data/dungeons/TextData_PartyDungeon.h"
#include "data/dungeons/TextData_RankRewardInfo.h"
#include "data/dungeons/TextData_SpecialDungeonInfo.h"
#include "data/dungeons/TextData_TrainingCenter.h"
#include "data/items/TextData_GachaRateInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "data/npcs/TextData_PackageInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "data/TableRegistry.h"
#include "engine/content/Localization.h"

namespace {
std::string npcRow(const std::string& index, int function = 5, const std::string& talks = "0\t0\t0\t0") {
  std::string row = index + "\tName\tInfo\tModel\tRole\tIcon\tIdle\tSound\t50\t0.5\tDie\t0";
  for (int i = 0; i < 10; ++i) row += "\ttalk";
  row += fmt::format("\t1\t{}\t0\t0\t0\t{}\t1.5", function, talks);
  for (int i = 32; i < 102; ++i) row += "\t" + std::to_string(i);
  return row + "\n";
}

TEST(NpcTable, KeepsWhatPeopleSayDuringQuestsAndReportsADamagedRow) {
  Log::forget();
  const auto table = readTable<TextData_NPCInfo>(";index\n" + npcRow("1", 5, "1203/5/6\t0/5/6\t1203/7\t9") +
                                                 npcRow("x") + npcRow("-4") + npcRow("2", 101) + "3\tshort\n");
  EXPECT_EQ(table.m_dicTextData_NPCInfo_New.keys(), (std::vector{1, 2}));
  const auto& first = table.m_dicTextData_NPCInfo_New.at(1);
  EXPECT_EQ(first.Dic_OnQuest_TalkIndexList.keys(), std::vector{1203});
  EXPECT_EQ(first.Dic_OnQuest_TalkIndexList.at(1203), (std::vector{5, 6, 7}));
  EXPECT_EQ(first.iNPC_HP_BossUI, 101);
  EXPECT_EQ(first.strNPC_HitSound, "");
  EXPECT_EQ(first.strNPC_Icon, "Icon");
  EXPECT_EQ(table.m_dicTextData_NPCInfo_New.at(2).strNPC_Icon, "0");
  EXPECT_TRUE(Log::has("인덱스 문자 형식 오류 3 번 째 줄x"));
}

TEST(NpcTable, TheOtherCampMayBeFought) {
  PretendWorld world;
  const struct {
    int type;
    PCPartisan_4725K camp;
    bool fightable;
  } cases[] = {{1, PCPartisan_4725K::Neutrality, true},  {3, PCPartisan_4725K::Sapa, false},
               {10, PCPartisan_4725K::Neutrality, true}, {10, PCPartisan_4725K::Sapa, false},
               {9, PCPartisan_4725K::Sapa, true},        {9, PCPartisan_4725K::Jeongpa, false}};
  for (const auto& c : cases) {
    _TextData_NPCInfo_New npc;
    npc.iNPC_Type = c.type;
    world.me.partisan = c.camp;
    EXPECT_EQ(npc.IsFightAbleTarget(true), c.fightable) << c.type;
    EXPECT_EQ(npc.IsFightAbleTarget(false), c.type == 1) << c.type;
  }
}

TEST(NpcShop, OnlyPricesInPlainMoneyAreTaxed) {
  resetStates(Life::Run);
  GameMain::iTax_NpcShop = 10;
  _TextData_NPCShopInfo_New goods;
  goods.iNPCShop_Price = 1000;
  EXPECT_EQ(shop::unitPrice(goods), 1100);
  goods.iNPCShop_PriceType = 2;
  EXPECT_EQ(shop::unitPrice(goods), 1000);
  EXPECT_EQ(TextData_NPCShopInfo::GetCostType(4), enum_CostType::BangpaCoin);
  EXPECT_EQ(TextData_NPCShopInfo::GetCostType(7), enum_CostType::Coin);
}

TEST(WarpTable, ReadsRowsWithAndWithoutACurrency) {
  resetStates(Life::Run);
  auto table = readTable<TextData_WarpInfo>(
      "1\t1\t1\tA\tI\t0\t100\t0\t7\t7\t5/1\t6/1\t\t2\n"
      "2\t2\t1\tB\tI\tfree\t0\t200\t0\t7\t7\t0\t0\t30\t1\n"
      "3\t2\t0\tC\tI\t9\t300\t0\t8\t8\t1\t1\t0\t0\n");
  EXPECT_EQ(table.m_dicTextData_WarpInfo.at(1).WarpPoint, (TilePoint{5, 6}));
  EXPECT_EQ(table.m_dicTextData_WarpInfo.at(2).GetCost(), 200);
  GameMain::MyMapIndex = 7;
  EXPECT_EQ(table.m_dicTextData_WarpInfo.at(2).GetCost(), 0);
  EXPECT_EQ(table.m_dicTextData_WarpInfo.at(3).GetCostType(), enum_CostType::Coin);
  EXPECT_EQ(table.VillageWarpList.at(0)->iWarp_Index, 2);
  EXPECT_EQ(table.All_List_Can_WarpRandom.size(), 1u);
  const auto found = table.GetTextDatas(7, {enum_WarpType::Monster, enum_WarpType::Npc});
  ASSERT_EQ(found.size(), 2u);
  EXPECT_EQ(found[0]->iWarp_Index, 2);
  EXPECT_TRUE(table.GetTextDatas(99, {enum_WarpType::Npc}).empty());
  const struct {
    int warp, mine;
    const char* text;
  } colours[] = {{30, 10, "<color=#FF8000>Lv.30</color>"},
                 {31, 10, "<color=#FF0000>Lv.31</color>"},
                 {10, 31, "<color=#FFFFFF>Lv.10</color>"},
                 {0, 10, ""}};
  for (const auto& c : colours) EXPECT_EQ(table.GetLevelOverColor(c.warp, c.mine), c.text);
}

TEST(CharacterTable, GradesFollowTheModel) {
  Log::forget();
  std::string text;
  for (int index : {61, 70, 80, 82, 107})
    text += fmt::format("{}\t12\t{}\t1\tI\tS\tB\tC\tE\ta/b\tc\ts\t0\td\tf\tr\tw\t0\t0\t0\t1/2/3\n", index,
                        index == 80 ? 1 : 2);
  const auto table = readTable<TextData_PCInfo>(text + "5\tbad\n");
  using enum enum_TransGrade_Sub;
  const std::pair<int, enum_TransGrade_Sub> grades[] = {{61, 기인_호}, {70, 무기},  {80, 천신장},
                                                        {82, 귀신장},  {107, 무기}, {1, Null}};
  for (const auto& [index, grade] : grades) EXPECT_EQ(table.GetTransGrade_From_PcGrade(index), grade) << index;
  EXPECT_EQ(table.m_dicTextData_Specipic_PCInfo.at(TextData_PCInfo::enum_Specipic_PC::_3st_Low_Chenshin_Man)->iPC_Index,
            80);
  EXPECT_EQ(table.m_dicTextData_PCInfo.at(61).PC_Sex, PCSex::Woman);
  float sum = 0;
  for (const auto& effect : table.m_dicTextData_PCInfo.at(61).List_AttackEffectData) sum += effect._float;
  EXPECT_NEAR(sum, 1, 0.001);
  EXPECT_TRUE(Log::has("_TextData_PCInfo Error - 6"));
}

TEST(LevelLimits, KeepAScreenShutAndSayWhy) {
  PretendWorld world;
  Localization::clear();
  Localization::import("Key,Type,Desc,Korean\nUI.LEVEL.LIMITATION,Text,,from %d\n");
  const auto table = readTable<TextData_LevelLimitInfo>("1\t12\t0\t5\n");
  world.me.level = 4;
  EXPECT_TRUE(table.UILevelLimitCheck(12));
  EXPECT_EQ(toasts(), std::vector<std::string>{"from 5"});
  EXPECT_FALSE(table.UILevelLimitCheck(13));
  world.me.level = 5;
  EXPECT_FALSE(table.UILevelLimitCheck(12));
}

TEST(Dungeons, AreFiledByTypeDungeonAndFloor) {
  const auto row = [](int index, int floor, int type, int difficulty) {
    return fmt::format("{}\t{}\t{}\t{}\tMap {}\tbg\t1\t9\t0\t0\t9\t0\t18\t30\t0\t0\t0\t0\t0\t65\t0\t0\t{}\n", index,
                       floor, type, index * 10 + floor, floor, difficulty);
  };
  const auto table =
      readTable<TextData_SpecialDungeonInfo>(row(5, 1, 7, 0) + row(6, 1, 7, 0) + row(5, 2, 7, 2) + row(5, 3, 1, 0));
  EXPECT_EQ(table.m_dicTextData_AllSpecialDungeonInfo.at(5).keys(), (std::vector{1, 2}));
  EXPECT_EQ(table.m_dic_SpecialDungeon_LastFloor.at(5)->iDungeon_Floor, 2);
  EXPECT_EQ(table.m_dicTextData_AllSpecialDungeonInfo.at(5).at(1).listDungeon_dow, (std::vector{1, 7}));
  EXPECT_EQ(table.m_ListTextData_DifficultyIndex, std::vector{5});
  EXPECT_EQ(table.GetDungeonInfoByDifficulty(Enum_DungeonType::Event, 5, 2)->iDungeon_Floor, 2);
  EXPECT_FALSE(table.GetDungeonInfoByDifficulty(Enum_DungeonType::Event, 5, 3));
  EXPECT_EQ(table.GetDungeonMapName(52, 7), "Map 2");
  EXPECT_TRUE(table.CheckEvent());
}

TEST(Dungeons, HoursAreShownAsThePlayersClockHasThem) {
  const char* zone = getenv("TZ");
  const std::string before = zone ? zone : "";
  Localization::clear();
  Localization::import("Key,Type,Desc,Korean\nUI.TEXT_HOUR_TIME,Text,,h\nUI.TEXT_MIN,Text,,m\n");
  const TextData_SpecialDungeonInfo table;
  const struct {
    const char *zone, *text;
    bool local;
    int end;
  } cases[] = {{"KST-9", "9h ~ 18h 30m", true, 18},
               {"XXX-10", "10h ~ 19h 30m", true, 18},
               {"XXX-10", "9h ~ 18h 30m", false, 18},
               {"XXX-10", "10h ~ 0h 30m", true, 23},
               {"XXX5", "19h ~ 4h 30m", true, 18}};
  for (const auto& c : cases) {
    setenv("TZ", c.zone, 1);
    tzset();
    tables::read(tableText(c.local ? "LocalTime\t1\n" : "Other\t1\n", "Vovadu_Define"));
    EXPECT_EQ(table.GetStr_LocalDungeonTime(9, 0, c.end, 30, false), c.text) << c.zone;
  }
  before.empty() ? unsetenv("TZ") : setenv("TZ", before.c_str(), 1);
  tzset();
}

TEST(TrainingGrounds, TrainMoreWithEachGrade) {
  const TextData_TrainingCenter table;
  const struct {
    uint32_t grade;
    int stat, value;
  } cases[] = {{1, 1, 2}, {3, 2, 3}, {3, 3, 2}, {5, 4, 3}, {9, 1, 4}, {10, 4, 5}, {11, 1, 0}, {5, 5, 0}};
  for (const auto& c : cases) EXPECT_EQ(table.GetStatByGrade(c.grade, c.stat), c.value) << c.grade << "/" << c.stat;
}

TEST(RankRewards, ADamagedRowCostsItselfAlone) {
  Log::forget();
  std::string rewards;
  for (int i = 0; i < 30; ++i) rewards += "\t1";
  const auto table =
      readTable<TextData_RankRewardInfo>(";head\n1\t2\tx\t3" + rewards + "\n2\t2\t1\t3" + rewards + "\n");
  EXPECT_EQ(table.m_dicTextData_RankRewardInfo.keys(), std::vector{2});
  EXPECT_EQ(table.m_dicMapping_RankRewardInfo.at(2).size(), 1u);
  EXPECT_TRUE(Log::has("_TextData_RankRewardInfo Error - 2"));
}

TEST(DrawRates, WhatRepeatsANumberStillComesOutOfItsDraw) {
  const auto row = [](int group, int chance) {
    return fmt::format("5\tName\t0\t{}\t1\t1\t{}\t0\t0\t0\t0\t0\n", group, chance);
  };
  const auto table = readTable<TextData_GachaRateInfo>(row(7, 100) + row(8, 200));
  EXPECT_EQ(table.m_dicMapping.at(7)[0]->iGacha_Percent, 100);
  EXPECT_EQ(table.m_dicMapping.at(8)[0]->iGacha_Percent, 200);
}

TEST(Packages, HoldOneItemForEachJob) {
  std::string row = "7\t100/200\t1/2\t0/1";
  for (int i = 1; i < 20; ++i) row += "\t0\t0\t0";
  const auto table = readTable<TextData_PackageInfo>(row + "\n8\t1/2\t1\t0\n");
  EXPECT_EQ(table.m_dicTextData_PackageInfo.keys(), std::vector{7});
  EXPECT_EQ(table.m_dicTextData_PackageInfo.at(7).Package_Item[0][1], (std::array{200, 2, 1}));
  EXPECT_EQ(table.m_dicTextData_PackageInfo.at(7).Package_Item[0][2], (std::array{0, 0, 0}));
}
}  // namespace
