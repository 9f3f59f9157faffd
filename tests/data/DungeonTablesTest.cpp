#include <gtest/gtest.h>

#include "data/TableRegistry.h"
#include "data/TableText.h"
#include "data/castle/TextData_CastleDungeonInfo.h"
#include "data/castle/TextData_CastleRewardInfo.h"
#include "data/castle/TextData_CastleWarpInfo.h"
#include "data/dungeons/TextData_BossArea.h"
#include "data/dungeons/TextData_BossRaidInfo.h"
#include "data/dungeons/TextData_DPSDungeonRewardInfo.h"
#include "data/dungeons/TextData_DailyDungeon.h"
#include "data/events/TextData_DrawEventInfo.h"
#include "data/events/TextData_EventNewSeven.h"
#include "data/shop/TextData_CashShop.h"
#include "engine/content/Localization.h"
#include "net/Packets.h"

namespace {
TEST(BossArea, TheServerNamesABossByItsPlace) {
  const auto row = [](int key, int active, int local, const char* place, int boss) {
    return fmt::format("{}\t{}\t1\t{}\t1\t\t{}\t{}{}\n", key, active, local, place, boss,
                       local ? "\t\t\t\t\t\t\t\t\t60000" : "");
  };
  tables::read(tableText(row(1, 1, 0, "5/6", 3) + row(2, 1, 0, "9/9", 4) + row(101, 1, 2, "1/1", 1001) +
                             row(102, 1, 2, "1/1", 1002) + row(103, 0, 2, "1/1", 1003) + row(104, 1, 2, "1", 1004),
                         "Vovadu_BossContents_Info"));
  TextData_BossArea& areas = TextDataHolder::GetTextData_BossArea();
  EXPECT_EQ(areas.m_dicTextData_BossArea.keys(), (std::vector{101, 102}));
  EXPECT_EQ(areas.m_dic_EachGroupStartPointData.at(1)._i32MapIndex, 3);
  int boss = 7;
  EXPECT_TRUE(areas.TryGetEach_Group_Local_ArrayNum_BossAreaIndex(1, 2, 1, boss));
  EXPECT_EQ(boss, 102);
  for (int slot : {-1, 2}) EXPECT_FALSE(areas.TryGetEach_Group_Local_ArrayNum_BossAreaIndex(1, 2, slot, boss));

  BossAreaInfo live{.i32GroupIndex = 1, .i32LocalIndex = 2, .i32State_ArrayNum = 1, .i32RegenTime = 9};
  areas.SetBossAreaInfo(live);
  live.i32State_ArrayNum = 5;  // no such boss: the message changes nothing
  areas.SetBossAreaInfo(live);
  BossAreaInfo told;
  EXPECT_TRUE(areas.TryGetLiveBossAreaInfo(1, 2, told));
  EXPECT_EQ(told.i32StateIndex(), 102);
  EXPECT_FALSE(areas.TryGetLiveBossAreaInfo(1, 3, told));
  EXPECT_EQ(told.i32RegenTime, 0u);
  tables::clearAll();
}

TEST(BossRaid, TellsOpenHoursAndTheLastFloor) {
  Localization::import("Key,Type,Desc,Korean\nUI.TEXT_HOUR_TIME,Text,,시\nUI.TEXT_MIN,Text,,분\n");
  std::string rows;
  for (int floor : {1, 3, 2}) {
    rows += fmt::format("5\t{}\t3\t1005\tboss\timage", floor);
    for (int cell = 6; cell < 32; ++cell) rows += cell == 31 ? fmt::format("\t{}", floor) : "\t0";
    rows += "\n";
  }
  const auto raids = readTable<TextData_BossRaidInfo>(rows);
  EXPECT_EQ(raids.m_dic_BossRaidDungeon_LastFloor.at(5).iDungeon_Floor, 3);
  EXPECT_EQ(raids.GetDungeonInfoByDifficulty(5, 2)->iDungeon_Floor, 2);
  EXPECT_EQ(raids.GetDungeonInfoByDifficulty(6, 2), nullptr);
  EXPECT_TRUE(raids.GetDungeonDifficultyChange(5));
  EXPECT_EQ(raids.GetStr_LocalDungeonTime(10, 0, 12, 30, true), "10시 ~ 12시 30분");
  EXPECT_EQ(raids.GetStr_LocalDungeonTime(10, 5, 12, 0, true), "10시 5분 ~\n12시");
  Localization::clear();
}

TEST(DungeonTables, RowsWithATailOfTheirOwn) {
  const auto warps = readTable<TextData_CastleWarpInfo>(
      "1\t1\t3\t1\tn\t10/20\t30/40\ticon\t1\n2\t1\t3\t1\tn\ticon\t0\n3\t1\t3\t1\tn\t1/2\n");
  EXPECT_EQ(warps.m_dicTextData_CastleWarpInfo.keys(), (std::vector{1, 2}));
  EXPECT_EQ(warps.m_dicTextData_CastleWarpInfo.at(1).Dic_WarpPos.at(1).iWarp_Y, 40);
  EXPECT_EQ(warps.GetWarpPosCount(), 1);
  const auto rewards = readTable<TextData_CastleRewardInfo>("1\t1\t1\t1\t1\t1\t100\t\t7\n2\t1\t1\t1\t1\t1\n");
  EXPECT_EQ(rewards.m_dicTextData_CastleRewardInfo.keys(), std::vector{1});
  EXPECT_EQ(rewards.m_dicTextData_CastleRewardInfo.at(1).Dic_RawrdValue.size(), 1u);
  const auto ranks =
      readTable<TextData_DPSDungeonRewardInfo>("3\t1\t0\t1\t5\t0\t2001\t5\n3\t1\t0\t1\t9\n4\t1\t0\t1\t9\t0\t1\n");
  EXPECT_EQ(ranks.m_dicTextData_DPSDungeonReward.keys(), std::vector{3});
  EXPECT_EQ(ranks.m_dicTextData_DPSDungeonReward.at(3).iRankEnd, 9);
  const auto castles = readTable<TextData_CastleDungeonInfo>("2\t3\t30\tn\ti\t1\t1\t77\n2\t1\t31\tn\ti\t1\t1\t78\n");
  EXPECT_EQ(castles.GetDropListIndex(2), 77);
  EXPECT_EQ(castles.GetMapNumberToIndex(30), 2);
  EXPECT_EQ(castles.GetMapNumberToIndex(31), 1);
}

TEST(DailyDungeon, OnlyItsFirstFloorMarksTheMap) {
  const auto row = [](int dungeon, int floor, int map) {
    return fmt::format("{}\t{}\t{}\tn\ti\t1\ta/b/c\tt\t3\t1/2\t1/1\t0\t1\t60\t\t\t\t3\t5\t\t\t9\n", dungeon, floor,
                       map);
  };
  auto table = readTable<TextData_DailyDungeon>(row(2, 1, 20) + row(2, 2, 21) + row(2, 2, 22));
  EXPECT_TRUE(table.DailyDungeon_Check(20));
  EXPECT_FALSE(table.DailyDungeon_Check(21));
  EXPECT_EQ(table.Return_DailyInfo(2, 2)->iDungeon_MapIndex, 21);
  EXPECT_EQ(table.Return_DailyInfo(2, 1)->iDungeon_RewardBoundType.size(), 3u);
  EXPECT_EQ(table.Return_DailyExpain(table.Return_DailyInfo(2, 1)->ClearType),
            "UI.DAILY.DUNGEON.TARGET.EXPAIN.All_Kill");
  table.Find_DungeonTalkIndex(2, 2);
  EXPECT_EQ(table.iDungeonTalkIndex, 9);
  table.Find_DungeonTalkIndex(9, 1);
  EXPECT_EQ(table.iDungeonTalkIndex, 0);
}

TEST(Events, HeadingsAndPeriods) {
  const auto draw =
      readTable<TextData_DrawEventInfo>("heading\n1\t9\t1\t1\t1\t1\t1\t1\n2\t4\t1\t5001\t1\t1\t1\t1\n-1\n");
  EXPECT_EQ(draw.m_dicTextData_DrawEventInfo.keys(), std::vector{2});
  EXPECT_EQ(draw.iLastFloor, 4);
  const auto seven = readTable<TextData_EventNewSeven>(
      ";start\n4000000000\n4000000001\tx\n1\t1\t2\t3\t101/102\t1\n-1\n2\t1\t2\t3\t101\t1\n");
  EXPECT_EQ(seven.uTimestemp_End, 4000000001u);
  EXPECT_EQ(seven.m_dicTextData_EventInfo.keys(), std::vector{1});
}

struct Product {
  int index, tab = 0, subTab = 0, goods = 0, condition = 0, value = 0, cost = 0, item = 0, stores = 32, sellType = 1;
  std::string row() const {
    return fmt::format(
        "{}\ts\t{}\t1\t{}\t0\tn\t0\te\t0\t{}\t{}\t{}\t{}\t0\t0\t1\t1\t1\t1\t1\t1\tp\ta\to\tw\t0\t0\t0\t{}\t1"
        "\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t{}\t1\t{}\n",
        index, tab, subTab, goods, condition, value, cost, item, stores, sellType);
  }
};

TEST(CashShop, OffersOnlyWhatItsStoreSells) {
  std::string rows;
  for (const Product& p :
       {Product{.index = 1, .subTab = 5, .condition = 1}, Product{.index = 2, .subTab = 2, .condition = 1, .cost = 2},
        Product{.index = 3, .subTab = 5, .condition = 5, .value = 1}, Product{.index = 4, .tab = 8, .sellType = 0},
        Product{.index = 5, .tab = 3, .goods = 6, .item = 701, .stores = 3}, Product{.index = 1, .subTab = 2}})
    rows += p.row();
  auto shop = readTable<TextData_CashShop>(rows);
  EXPECT_EQ(shop.m_dicTextData_CashShop.keys(), (std::vector{1, 2, 3, 4}));
  EXPECT_EQ(shop.dic_SubTabMapping.at(0), (std::vector{5, 2}));
  EXPECT_EQ(shop.dic_SubTabList.at(2).size(), 2u);  // the first one stands there, too
  EXPECT_EQ(shop.dic_LimitItem.keys(), (std::vector{2, 3}));
  EXPECT_EQ(shop.m_ServerMapping.keys(), std::vector{4});
  EXPECT_EQ(shop.dic_SeasonPass.at(701).iCashShop_Index, 5);
  shop.Textdata_StepUpSetting();
  EXPECT_EQ(shop.dic_StepUp_Product.keys(), std::vector{1});

  const CashShopLocker locker[] = {{7, 1}, {0, 2}, {7, 3}, {9, 5}};
  shop.SetStorageData(locker);
  EXPECT_EQ(shop.StorageDataList_Return(), (std::vector{7, 9}));
  EXPECT_EQ(shop.StorageData_Return(7)->iCashShop_Index, 1);
  EXPECT_EQ(shop.StorageData_Return(9), nullptr);
  shop.StorageData_Delete(ItemGainType::Single, 8);
  EXPECT_FALSE(shop.StorageData_Empty());
  shop.StorageData_Delete(ItemGainType::All, 0);
  EXPECT_TRUE(shop.StorageData_Empty());
}
}  // namespace
