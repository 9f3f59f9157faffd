#include <gtest/gtest.h>

#include "data/TableRegistry.h"
#include "data/TableText.h"
#include "data/books/TextData_DogamInfo.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/growth/TextData_Alchemy.h"
#include "data/growth/TextData_AwakeTrans.h"
#include "data/growth/TextData_Awakening.h"
#include "data/growth/TextData_EngraveTransform.h"
#include "data/growth/TextData_ExpInfo.h"
#include "data/growth/TextData_FortuneCostInfo.h"
#include "data/growth/TextData_FortuneDestinyInfo.h"
#include "data/growth/TextData_GyeongMaekEnchantInfo.h"
#include "data/growth/TextData_GyeongMaekInfo.h"
#include "data/items/TextData_DoonGapJadeInfo.h"
#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_ItemCreationInfo.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"

namespace {
using Numbers = std::vector<int>;

TEST(Awakening, ReadsNodesWithTheirItemsStatsAndGroups) {
  const auto table = readTable<TextData_Awakening>(
      "1\t1\t1\t1\tgroup\t1\tstep\t1\t0/5001\t9/2\t0/500\t3\t100\t-1\t7\t20\t1\ta|b\n"
      "2\t1\t1\t1\tgroup\t1\tstep\t2\t1/2\t1/2\t1/2/3\t-1\t-1\t-1\t0\tx\n"
      "3\t1\t1\t1\tgroup\t2\tstep\t3\t0\t0\t0\t-1\t-1\t-1\t0\tx\n");
  const _TextData_Awakening& node = table.m_dicTextData_Awakening.at(1);
  ASSERT_EQ(node._List_NeedItem.size(), 1u);
  EXPECT_EQ(node._List_NeedItem[0]._i32DataArr, 1);
  EXPECT_FLOAT_EQ(node._List_NeedItem[0]._fSuccess_Per, 0.5f);
  EXPECT_EQ(node.dicAwake_Stats.keys(), (Numbers{3, 7}));
  EXPECT_EQ(node._i32Stat_ApplicationType, 1);
  EXPECT_EQ(node._strExplain_On_ApllicationType_2, "a\nb");
  EXPECT_EQ(table.m_HighGroup_List.at(1), (Numbers{1, 3}));
  EXPECT_EQ(table.m_PageGroup_GroupData.at(1)->_i32List_AwakeIndex_beContained_OnGroup, (Numbers{1, 3}));
  EXPECT_TRUE(Log::has("요구재화 인덱스,  개수, 확률의 배열 갯수가 맞지 않습니다. 문서 인덱스 : 2"));
}

TEST(Alchemy, ListsRanksByTheirCountsAndChances) {
  const auto table = readTable<TextData_Alchemy>(
      "1\t0\t1\t9\t5\t2\t0\t1\t0\t0\t1\t1\t1\t1\t1\t50\t0\t30\t20\t0\t11\t12\t13\t14\t15\n");
  const _TextData_Alchemy& row = table.m_dicTextData_AlchemyDraw.at(1);
  EXPECT_EQ(row.List_EssentialRank, (Numbers{2, 2, 4}));
  EXPECT_EQ(row.iProbMax, 100);
  EXPECT_EQ(row.List_GachaRate, (Numbers{11, 13, 14}));
}

TEST(ItemEnchant, TheSafeStepIsTheLastThatCannotFail) {
  std::string rows;
  const int chances[] = {10'000'000, 10'000'000, 9'000'000, 10'000'000, 5'000'000};
  for (int level = 1; level <= 5; ++level)
    rows += fmt::format("1\t{}\t3\t100\t{}\t0\t0\t0\t0\t{}\t0\n", level, chances[level - 1], level >= 3 ? 5 : 0);
  TextData_ItemEnchantInfo table;
  table.ReadTextData_New(tableText(rows + "1\t5\t3\t999\t0\t0\t0\t0\t0\t0\t0\n"));
  EXPECT_EQ(table.GetSafeStep(1, 3), 4);
  EXPECT_EQ(table.GetSafeStep(1, 4), 0);
  EXPECT_EQ(table.m_dicTextData_ItemEnchantBreak.at(1).at(3), 3);
  EXPECT_EQ(table.m_dicTextData_ItemEnchantInfo_New.at(1).at(3).at(5).iEnchant_Cost, 100);
  EXPECT_EQ(table.m_dicTextData_ItemEnchantInfo_New.at(1).at(3).at(5).GetMaterialIndex_With_GropIndex(), 3901);
}

TEST(ItemCreation, BothPassesReadTheSameText) {
  tables::read(tableText("1\t4\t5\t12\t1\t10\t3\teff\n2\t4\t5\t12\t1\t20\t3\teff\n", "Vovadu_ItemCreationInfo"));
  const auto& table = TextDataHolder::GetTextData_ItemCreationInfo();
  EXPECT_EQ(table.dicTextData_ItemCreationInfo.at(405012).iValue, 10);
  EXPECT_EQ(table.dicTextData_ItemCreationInfo_New.at(4).at(5).at(12).iValue, 20);
  EXPECT_EQ(table.GetData(1, 0, 12), nullptr);
  tables::clearAll();
}

TEST(EngraveTransform, OffersTheMostRestrictedMaterialFirst) {
  std::string items;
  const std::pair<int, int> deals[] = {
      {501, 15}, {502, 15}, {503, 12}};  // everything allowed, and neither sold nor traded
  for (const auto& [index, deal] : deals)
    items += fmt::format(
        "{}\tn\t0\t1\t0\t0\t79\t1\ts\tm\t0\t0\t0\t2\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0"
        "\t1\t1\t0\t0\t0\t0\t0\t0\t0\t{}\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0/0\n",
        index, deal);
  tables::read(tableText(items, "Vovadu_ItemInfo"));
  auto table = readTable<TextData_EngraveTransform>("1\t2\t5\t30\n2\t2\t5\t10\n3\t2\t5\t20\n3\t2\t5\t99\n");
  table.AfterReadTextdata();
  const Data_EngraveTransform& range = table.m_dicTextData_EachGroup_EngraveTransform_MinMaxValue.at(2).at(5);
  EXPECT_EQ(std::pair(range._i32Min, range._i32Max), std::pair(10, 30));
  EXPECT_EQ(table.m_dicTextData_EachGroup_List_Material.at(2), (Numbers{503, 502, 501}));
  tables::clearAll();
}

TEST(Jade, CountsItsOptionsAndLocks) {
  const auto row = [](int index, const char* chances, const char* locks) {
    std::string text = fmt::format("{}\t{}\t1\t100", index, chances);
    for (int option = 0; option < 20; ++option) text += "\t5\t1\t1/9\t2/3";
    return text + "\t" + locks + "\n";
  };
  const auto table =
      readTable<TextData_DoonGapJadeInfo>(row(1, "30\t0\t70\t0", "1\t0\t1\t1") + row(2, "0\t0\t0\t0", "5\t0\t0\t0"));
  const auto& jade = table.m_dicTextData_DoongapJadeInfo;
  EXPECT_EQ(std::pair(jade.at(1).iEnchantCountMin, jade.at(1).iEnchantCountMax), std::pair(1, 3));
  EXPECT_EQ(jade.at(1).iMaxLockCount, 2);
  EXPECT_EQ(jade.at(1).EnchantOptionList[19].iMax, 9);
  EXPECT_EQ(jade.at(2).iEnchantCountMax + jade.at(2).iMaxLockCount, 0);
}

TEST(ItemDogam, RegisteredEntriesAddUp) {
  auto book =
      readTable<TextData_ItemDogam>("1\t3\t101\tn\t5\t10\t1\t1\n2\t1\t102\tn\t5\t15\t1\t2\n3\t3\t103\tn\t6\t1\t1\t3\n");
  EXPECT_EQ(book.list_Tab, (Numbers{3, 1}));
  for (int entry : {1, 2, 99}) book.DogamRegist(entry);
  book.dic_AttainDogam.set(3, false);
  book.DogamAbilitys();
  EXPECT_EQ(book.dic_DogamAbilitys.keys(), Numbers{5});
  EXPECT_EQ(book.dic_DogamAbilitys.at(5), 25);
  EXPECT_TRUE(book.dic_AttainItemDogam.contains(102));
}

TEST(Meridians, KnowTheirPagesSkillsAndPrices) {
  const auto table = readTable<TextData_GyeongMaekInfo>(
      "1\t0\t0\tn\t10\t1\t5\t0\t0\t504\t1\t0\t0\t101\t0\t0\n2\t0\t0\tn\t20\t504\t2\t0\t0\t0\t0\t0\t0\t102\t0\t0\n"
      "3\t1\t2\tn\t1\t0\t\t0\t\t0\t\t0\t\t0\t0\t0\n");  // no value beside no stat
  EXPECT_EQ(table.m_dic_RewardInfo.at(0)._list_Step, (Numbers{10, 20}));
  EXPECT_EQ(table.Return_RewardStep_Count(12), -1);
  EXPECT_EQ(table.m_dic_OptionList.at(504).GyMk_Index, 1);
  EXPECT_TRUE(table.GyeongMaekDic_ContainCheck(1, 2));
  EXPECT_FALSE(table.GyeongMaekDic_ContainCheck(1, 0));
  const auto prices =
      readTable<TextData_GyeongMaekEnchantInfo>("1\t0\t0\t1\t7\t10\t1\t1\t1\t2\t9\n2\t0\t0\t5\t1\t10\t1\t1\t1\t2\t9\n");
  EXPECT_EQ(prices.GetPage_MaxCount(0, 0), 5);
  EXPECT_EQ(prices.GetPage_MaxCount(0, 1), 10);
  EXPECT_EQ(prices.GetPage_FullStsackCheck_CostType(0, 0), enum_CostType::Null);
  EXPECT_EQ(prices.GetPage_FullStsackCheck_CostType(3, 0), enum_CostType::Heughyeolgong);
}

TEST(Fortune, TheFirstRowTellsWhatThePagesCost) {
  const auto costs = readTable<TextData_FortuneCostInfo>(";h\n1/2\t500/1000\n1\t0\t0\tn\t551\t1\t2\t3\t10\t2\t9\n");
  ASSERT_EQ(costs.m_List_FortunePresetCost.size(), 3u);
  EXPECT_EQ(costs.m_List_FortunePresetCost[2].iCost_Value, 1000);
  EXPECT_EQ(costs.m_dicTextData_FortuneType.at(0), Numbers{0});
  const auto sets = readTable<TextData_FortuneDestinyInfo>("1\t0\t2\t1\tn\t1\t20\t0\t0\t3\t40\n2\t0\t3\t1\tn\n");
  EXPECT_EQ(sets.m_dicTextData_FortuneDestinyInfo.at(1).List_SetInfo.size(), 1u);
  EXPECT_EQ(sets.m_dicTextData_FortuneDestinyGroup.at(0).at(1).iIndex, 1);
}

TEST(GrowthTables, SmallRulesOfTheirOwn) {
  EXPECT_EQ(readTable<TextData_ExpInfo>("1\t10\n2\t20\n3\t18446744073709551615\n-1\t0\n").MaxLevel, 3);
  const auto drops = readTable<TextData_DropListInfo>("100\t5\n100\t7\n101\t9\n");
  EXPECT_EQ(drops.m_dicTextData_DropListInfo.at(100), (Numbers{5, 7}));
  const auto looks = readTable<TextData_AwakeTrans>("-1\t1\t2\t3\t1\t2\ta\tb\tc\n2\t1\t2\t5\t1\t2\ta\tb\tc\n");
  EXPECT_TRUE(looks.Check_ThisAwakeNodeIs_AnimChange(1, 2, 3));
  EXPECT_FALSE(looks.Check_ThisAwakeNodeIs_AnimChange(1, 2, 5));
  const TextData_DogamInfo captions;
  EXPECT_EQ(captions.GetDogamEffString(51, 30), "근거리공격력 +30%");
  EXPECT_EQ(captions.GetDogamEffString(10, -5), "체력 +-5");
  EXPECT_EQ(captions.GetDogamEffString(29, 1), "");
}
}  // namespace
