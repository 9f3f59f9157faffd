// The local operator as a smith.
#include "../sandbox/Visitor.h"
#include "data/items/ItemEnums.h"
#include "net/packets/Character.h"
#include "net/packets/Inventory.h"
#include "net/packets/ItemUpgrade.h"
#include "net/packets/Social.h"
#include "sandbox/game/Goods.h"

namespace {
struct Operator : testing::Test {
  GameServer server;
  Visitor me{server, "갑돌이"};
  Operator() { me.ask(CP_Mail{}); }  // the smith has sent him money
  // The bag as it was sent on entry.
  ItemInfo_New find(int index, int level = -1) {
    for (const ItemInfo_New& item : me.heard<SP_MyCharacterInfo_New>().ItemLiveData)
      if (item.iIndex == index && (level < 0 || int(item.dwDetailTwo >> 13 & 15) == level)) return item;
    ADD_FAILURE() << "has no " << index;
    return {};
  }
  SP_ItemEnchant enchant(uint64_t item, uint64_t stone, bool isProtected = false) {
    me.ask(CP_ItemEnchant{.bProtected = isProtected, .u64ItemUnique_Target = item, .u64ItemUnique_Material = stone});
    return me.heard<SP_ItemEnchant>();
  }
};

TEST_F(Operator, ASwordRisesUntilItFails) {
  const uint64_t sword = find(101, 1).i64unique, stones = find(501).i64unique;
  std::set<int> outcomes;
  int level = 1;
  for (int i = 0; i < 40; ++i) {
    const auto outcome = enchant(sword, stones);
    outcomes.insert(outcome.iResult);
    level += outcome.iResult == 0;
    if (outcome.iResult == 0 || outcome.iResult == 107) {
      EXPECT_EQ(outcome.iDetail, level);
    }
    if (outcome.iResult == 110 || outcome.iResult == 111) break;
  }
  EXPECT_TRUE(outcomes.count(0) && outcomes.count(107));
  EXPECT_EQ(enchant(4711, stones).iResult, 111);
}

TEST_F(Operator, ACharmIsAskedForAndTaken) {
  const uint64_t hat = find(204, 5).i64unique, stones = find(501).i64unique;
  me.ask(CP_ITEM_CHECK_PROTECTED{.i32ItemCount = 1, .u64ItemUniques = {{hat}}});
  EXPECT_EQ(me.heard<SP_ITEM_CHECK_PROTECTED>().i32Result, 0);
  me.ask(CP_ITEM_CHECK_PROTECTED{.i32ItemCount = 1, .u64ItemUniques = {{find(101, 10).i64unique}}});
  EXPECT_NE(me.heard<SP_ITEM_CHECK_PROTECTED>().i32Result, 0);
  enchant(hat, stones, true);
  EXPECT_EQ(me.heard<SP_Item_Del>().iItemIndex, 503);
}

TEST_F(Operator, WhatACharmKeepsAmongSeveralItemsGoesOnFromItsFirstStep) {
  const uint64_t hat = find(204, 5).i64unique, stones = find(501).i64unique;
  for (const int item : {501, 503}) me.ask(CP_GM_Msg{.iType = 1, .iIndex = item, .iCnt = 150});
  std::set<int> outcomes;
  for (int i = 0; i < 150; ++i) {
    server.with([&](sandbox::World& world) {
      return owned(world.character(me.unique)->bag, hat)->reinforcement = 5;
    });
    me.ask(CP_ITEMMULTIENCHANT{.bProtected = true, .u64ItemUniques = {{hat}}, .u64ItemUnique_Material = stones});
    outcomes.insert(me.heard<SP_ITEMMULTIENCHANT>().iResults[0]);
  }
  EXPECT_EQ(outcomes, (std::set{0, 107, 109}));
}

TEST_F(Operator, EachOtherWorkHasItsAnswer) {
  const uint64_t sword = find(101, 10).i64unique;
  me.ask(CP_ITEM_REFORGE{.i64EquipmentUnique = int64_t(sword), .i64ConsumptionUnique = int64_t(find(506).i64unique)});
  EXPECT_EQ(me.heard<SP_ITEM_REFORGE>().i32Result, 0);
  EXPECT_EQ(me.heard<SP_ITEM_REFORGE>().i32Detail, 4);
  me.ask(CP_RING_ENCHANT{.i64EquipmentUnique = int64_t(find(216).i64unique),
                         .i64ConsumptionUnique = int64_t(find(511).i64unique)});
  EXPECT_EQ(me.heard<SP_RING_ENCHANT>()._i32Result, 0);
  EXPECT_NE(me.heard<SP_RING_ENCHANT>()._stSaveInfo._ui32DetailThree, 0u);
  me.ask(CP_FIVE_ELEMENT_ENCHANT{
      ._i32TargetPlace = 3, ._i64Materialunique = int64_t(find(531).i64unique), ._i64Equipunique = int64_t(sword)});
  EXPECT_EQ(me.heard<SP_FIVE_ELEMENT_ENCHANT>()._stSaveInfo._ui32DetailThree >> 20 & 31, 1u);
  me.ask(CP_FIVE_ELEMENTAL_COMBINE{._i64Materialunique = {{int64_t(find(532).i64unique)}}, ._i32MaterialCount = {{6}}});
  EXPECT_EQ(me.heard<SP_FIVE_ELEMENTAL_COMBINE>()._i32Result, 0);
  EXPECT_EQ(me.heard<SP_FIVE_ELEMENTAL_COMBINE>()._i32ResultIndex[1], 533);
}

TEST_F(Operator, GemsCombineUpToTheLastGrade) {
  for (const int gem : {531, 532, 533, 534}) {
    me.ask(CP_GM_Msg{.iType = 1, .iIndex = gem, .iCnt = 3});
    const auto unique = int64_t(me.heard<SP_Item>().item.i64unique);
    me.ask(CP_FIVE_ELEMENTAL_COMBINE{._i64Materialunique = {{unique}}, ._i32MaterialCount = {{3}}});
    EXPECT_EQ(me.heard<SP_FIVE_ELEMENTAL_COMBINE>()._i32ResultIndex[0], gem + 1);
  }
}

TEST_F(Operator, EachWorkOnAWornSwordRaisesTheCombatPower) {
  const uint64_t sword = find(101, 10).i64unique;
  me.ask(CP_Equip{.u64ItemUnique = sword});
  int before = me.heard<SP_myEquip>().balanceInfo._i32PartsArray[54];
  const auto rises = [&](const char* work) {
    const int now = me.heard<SP_CharStat>().balanceInfo._i32PartsArray[54];
    EXPECT_GT(now, before) << work;
    before = now;
  };
  me.ask(CP_ITEM_REFORGE{.i64EquipmentUnique = int64_t(sword), .i64ConsumptionUnique = int64_t(find(506).i64unique)});
  rises("reforging");
  me.ask(CP_FIVE_ELEMENT_ENCHANT{
      ._i32TargetPlace = 1, ._i64Materialunique = int64_t(find(532).i64unique), ._i64Equipunique = int64_t(sword)});
  rises("a gem");

  const uint64_t ordinary = find(101, 1).i64unique;
  me.ask(CP_Equip{.u64ItemUnique = ordinary});
  before = me.heard<SP_myEquip>().balanceInfo._i32PartsArray[54];
  me.ask(
      CP_ITEM_REFORGE{.i64EquipmentUnique = int64_t(ordinary), .i64ConsumptionUnique = int64_t(find(506).i64unique)});
  rises("reforging a sword as everybody has it");
}

// A set counts from its second piece on; what has no entry of its own stands among the percents.
TEST_F(Operator, WhatIsWornTogetherCountsTogether) {
  const auto put = [&](int item) {
    me.ask(CP_GM_Msg{.iType = 1, .iIndex = item, .iCnt = 1});
    me.ask(CP_Equip{.u64ItemUnique = me.heard<SP_Item>().item.i64unique});
    return me.heard<SP_myEquip>().balanceInfo;
  };
  me.ask(CP_GM_Msg{.iType = 12, .iIndex = 30});
  const int64_t hat = put(281)._i64PartsArray[0], both = put(282)._i64PartsArray[0];
  constexpr int ofTheRobe = 200, ofTheSet = 400;
  EXPECT_EQ(both - hat, ofTheRobe + ofTheSet);
  constexpr int experience = 1;
  const int before = put(283)._i16PartsArray[experience];
  EXPECT_EQ(put(215)._i16PartsArray[experience], before + 3);
}
}  // namespace
