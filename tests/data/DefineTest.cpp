#include <gtest/gtest.h>

#include "data/TableText.h"
#include "data/settings/TextData_Define.h"

namespace {
using Numbers = std::vector<int>;

TEST(Define, TheFirstValueOfAKeyStaysAndAnEmptyKeyEndsTheTable) {
  TextData_Define define;
  EXPECT_FALSE(define.ReadTextData(tableText("A\t1\r\nA\t2\r\n;B\t1\r\nC\tx\r\n\t\r\nD\t1")));
  EXPECT_TRUE(define.isOn("A"));
  EXPECT_FALSE(define.has(";B"));
  EXPECT_FALSE(define.has("D"));
  EXPECT_EQ(define.number("C", 7), 7);
  EXPECT_EQ(define.number("Missing", 8), 8);
}

TEST(Define, ListsKeepWhatCanBeRead) {
  const auto define = readTable<TextData_Define>(
      "MiniMap_ShowTileScale\t5/x/7\nEventCost\t1/x/3\nRequest_RefleshCostValue\t100_0/bad/200_3\n"
      "Event_Equipment_Reinforce\t4_1/5_0/4_0\nMapIndex_Open\t1/0/1\nTranning_AddStat_Bit\t6/x/8\n");
  EXPECT_EQ(define.List_MiniMap_ShowAreaValue, (Numbers{10, 20, 30, 40}));
  EXPECT_EQ(define.List_EventCost_Value, (Numbers{1, 3}));
  EXPECT_EQ(define.List_CostType_RequestCostValue, (Numbers{100, 200}));
  EXPECT_EQ(define.List_CostType_RequestCostType, (std::vector{enum_CostType::Coin, enum_CostType::Silver}));
  EXPECT_TRUE(define.m_dicEvent_Equipment_Reinforce.at(4));
  EXPECT_FALSE(define.Dic_bUsedMap.at(1));
  EXPECT_EQ(define._STranningDetailBit._i32MinBit, 8);
}

TEST(Define, ADonationWithoutItsFieldsGetsTheUsualOne) {
  const auto define = readTable<TextData_Define>("MunpaDonation\t1/100/2/3/5000|\n");
  EXPECT_EQ(define.m_dicMunpaDonation.at(1)._costType, enum_CostType::Gold);
  EXPECT_EQ(define.m_dicMunpaDonation.at(1)._i32Cost, 5000);
  EXPECT_EQ(define.m_dicMunpaDonation.at(2)._costType, enum_CostType::Coin);
  EXPECT_EQ(define.m_dicMunpaDonation.at(2)._i32Cost, 50000);
  EXPECT_TRUE(Log::has("디파인 문서 문파기부값 비어있음"));
}

TEST(Define, ASwitchThatIsNoNumberCostsOnlyItself) {
  const auto define = readTable<TextData_Define>(
      "Inf_Tower\ton\nTranning_ReNewAll\t0\nNpc_Funtion_ON_12\tclipA/clipB\nNpc_Funtion_ON_12\tclipC\n"
      "Npc_Funtion_OFF_5\t0\nTraninng_bAccept_ResetStat_Cost\tfree\n");
  EXPECT_FALSE(define._bActiveInfTower);
  EXPECT_TRUE(define._bUseTranningReNewAll);
  EXPECT_EQ(define.Dic_Npc_Funtion_Open_Sound.at(12), (std::vector<std::string>{"clipA", "clipB"}));
  EXPECT_TRUE(define.Dic_Npc_Funtion_Close_Sound.empty());
  EXPECT_EQ(define._STranningDetailBit._i32_ResetCost, 500);
  EXPECT_EQ(define._STranningDetailBit._List_EachLevelBaseStat_Money.size(), 10u);
  EXPECT_EQ(define._STranningDetailBit._List_EachLevelBaseStat_Gold[9]._i32_Skill, 4);
}
}  // namespace
