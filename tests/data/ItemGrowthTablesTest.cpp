#include <gtest/gtest.h>

#include "core/Items.h"
#include "data/TableText.h"
#include "data/items/TextData_EnchantAddInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_ItemMakeInfo_New.h"
#include "data/items/TextData_ItemRedraw.h"
#include "data/items/TextData_ItemReforge.h"
#include "data/items/TextData_SelectBoxInfo.h"
#include "data/items/TextData_SetItemInfo_New.h"
#include "data/items/TextData_SpecialItemCreationInfo.h"
#include "data/items/TextData_TranscendenceItemInfo.h"
#include "sandbox/content/SampleContent.h"

namespace {
constexpr const char* noPairs = "\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0";

TEST(EnchantAdd, FallsBackToTheLowestLevelAndListsNewStatsOnce) {
  const auto table =
      readTable<TextData_EnchantAddInfo>(fmt::format("7\t10\t1\t20\t2\t5{0}\n7\t5\t1\t10\t7\t0{0}\n", noPairs));
  bool exact = true;
  EXPECT_EQ(table.GetBaseTextData(exact, 7, 7)->_i32EnchantValue, 5);
  EXPECT_FALSE(exact);
  EXPECT_EQ(table.GetBaseTextData(exact, 7, 10)->_i32EnchantValue, 10);
  EXPECT_TRUE(exact);
  EXPECT_FALSE(table.GetBaseTextData(exact, 8, 5));

  const auto once = *table.GetDic_EachReinforce_Effect(7, false), all = *table.GetDic_EachReinforce_Effect(7, true);
  EXPECT_EQ(once.keys(), std::vector{10});
  EXPECT_EQ(all.at(5).at(0).GetValue(), 10);
}

class SampleItems : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    SampleContent::load();
    // What the items' own sample says is another matter; these rules need two swords and a hat.
    auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
    const auto put = [&](int index, ItemDetailType type, int grade, int place, int set) {
      _TextData_ItemInfo_New item;
      item.iItem_Index = index;
      item.iItem_DetailType = int(type);
      item.iItem_ItemRank = grade;
      item.iItem_EquipLoc = place;
      item.iItem_SetInfoID = set;
      items.set(index, item);
    };
    put(101, ItemDetailType::SWORD, 1, 4, 0);
    put(111, ItemDetailType::SWORD, 5, 4, 0);
    put(201, ItemDetailType::CAP, 1, 6, 1);
    put(202, ItemDetailType::TOP, 1, 1, 1);
    put(215, ItemDetailType::NORIGAE, 0, 1, 99);
  }
  void SetUp() override { resetStates(Life::Run); }
};

TEST_F(SampleItems, ReforgingAddsWhatTheCountGives) {
  const auto& table = TextDataHolder::GetTextData_ItemReforge();
  EXPECT_TRUE(table.GetItem_StatDiff_New(101, 5, 0).empty());
  EXPECT_EQ(table.GetItem_StatDiff_New(101, 5, 2).at(3).GetValue(), 6);  // quality 5 is kept as 1
  EXPECT_EQ(table.GetItem_StatDiff_New(101, 1, 2).at(3).GetValue(), 14);
  ItemLiveData_New sword;
  sword.index = 101;
  sword._iQuelity = 5;
  sword._ForgeValue = 11;
  sword.HitRate = 8;
  EXPECT_FALSE(table.ItemMaxForgeCheck(sword));
  EXPECT_EQ(table.GetItem_StatDiff_New(sword, true).keys(), std::vector{10001});
}

TEST_F(SampleItems, ReinforcementAddsOnlyWhatItHasReached) {
  auto& items = TextDataHolder::GetTextData_ItemInfo();
  _TextData_ItemInfo_New necklace;  // its group has steps at +5, +8 and +10
  necklace.iSpecialIndex = 1;
  necklace.iFirstStat = 60000;  // a stat that only the content knows
  necklace.dicItem_Stats = {{1, {100}}, {60000, {3}}};
  items.m_dicTextData_ItemInfo_New.set(301, necklace);
  const struct { int level, attack; } cases[] = {{4, 100}, {5, 110}, {9, 120}, {12, 135}};
  for (const auto& c : cases)
    EXPECT_EQ(items.GetItem_StatDiff_New(301, 1, c.level).at(1).GetValue(), c.attack) << c.level;
  EXPECT_EQ(items.GetItem_BaseEffectExplain(301, 0, 1, 0), "Data.Item.ItemOption.60000+ 3");
}

TEST_F(SampleItems, SpecialEffectsKeepTheirLastValueBeyondTheTable) {
  auto& table = TextDataHolder::GetTextData_SpecialItemCreationInfo();
  EXPECT_EQ(table.GetKey(3, 4, 17), 304017);
  EXPECT_THROW(table.GetKey(3, 4, 0xFFFFFFFF), Failure);
  const int key = table.GetKey(4, 5, 1);
  EXPECT_EQ(table.GetData_WithFromServerUnique(111, 1)->_i32TransKey, key);
  const struct { int level, value; } cases[] = {{0, 10}, {2, 14}, {10, 30}, {12, 30}, {-1, 0}};
  for (const auto& c : cases) EXPECT_EQ(table.GetItem_StatDiff_New(111, c.level, key)->GetValue(), c.value) << c.level;
  EXPECT_EQ(table.GetItem_StatDiff_New(111, 0, std::array{key, 1}).size(), 1u);
  EXPECT_FALSE(table.GetItem_StatDiff_New(201, 0, key));
}

TEST_F(SampleItems, TheFramesOfSpecialItemsRiseWithTheirReinforcement) {
  const auto& items = TextDataHolder::GetTextData_ItemInfo();
  ItemLiveData_New owned;
  owned.index = 111;
  const struct {
    int level;
    const char* frame;
  } cases[] = {{1, "UI_Grade_01"}, {3, "UI_Grade_02"}, {6, "UI_Grade_03"}, {9, "UI_Grade_04"}, {10, "UI_Grade_05"}};
  for (const auto& c : cases) {
    owned.reinforcement = c.level;
    EXPECT_EQ(items.GetTextBackGround_SpriteString_(owned), c.frame) << c.level;
  }
  owned.index = 201;
  EXPECT_EQ(owned.GetCustumItemRank(), items.find(201)->iItem_ItemRank);
  owned.index = 99999;
  EXPECT_EQ(items.GetTextBackGround_SpriteString_(owned), "UI_Grade_01");
}

TEST_F(SampleItems, SetsCountWhatIsWorn) {
  const auto& table = TextDataHolder::GetTextData_SetItemInfo_New();
  EXPECT_TRUE(table.GetSetStat({{1, 1}}).at(1).empty());
  EXPECT_EQ(table.GetSetStat_OnlyStat({{1, 3}, {2, 5}, {77, 5}}).keys(), (std::vector{61, 2, 62, 6, 72}));

  GameMain::inventoryItems_New[1].index = 201;
  GameMain::inventoryItems_New[2].index = 202;
  GameMain::inventoryItems_New[3].index = 215;
  for (uint64_t unique : {1, 2, 3, 4}) GameMain::equipedSet_New[0][unique] = {};
  EXPECT_EQ(table.GetCurEquipItemSetNum().get(1), 2);
  EXPECT_EQ(table.GetCurEquipItemSetNum().size(), 1u);
}

TEST_F(SampleItems, TranscendenceListsLowGradesFirstAndTheGradelessLast) {
  auto& table = TextDataHolder::GetTextData_TranscendenceItemInfo();
  table.SetMapping();
  EXPECT_EQ(table.m_dicTranscendenceItemInfo.keys(), (std::vector{8, 9, 10, 11, 3, 4, 5, 6, 7, 12, 13, 14, 15, 2, 1}));
  EXPECT_EQ(table.m_dicTabMapping.at(int(ItemDetailType::SWORD)).size(), 2u);
  using enum ItemDetailType;
  EXPECT_TRUE(table.CheckParts(BOW, Needle) && table.CheckParts(RING, RING));
  EXPECT_FALSE(table.CheckParts(RING, NECKLACE) || table.CheckParts(CAP, SWORD));
}

TEST_F(SampleItems, RecipesBoxesAndRedrawsAreFound) {
  auto& recipes = TextDataHolder::GetTextData_ItemMakeInfo_New();
  EXPECT_EQ(recipes.GetSuccessRate(755000), "75");
  EXPECT_EQ(recipes.GetSuccessRate(-15000), "-1");
  EXPECT_EQ(recipes.m_dicTextData_ItemMakeInfo_To_ItemIndex.at(301)->iMakeItem_Index, 3);
  EXPECT_EQ(recipes.m_dicTextData_ItemMakeInfo_New.at(1).dic_MakeItemList.size(), 2u);
  EXPECT_EQ(TextDataHolder::GetTextData_SelectBoxInfo().m_dicTextData_SelectBoxInfo.at(702)._List_i32_ItemIndex.size(),
            4u);
  EXPECT_EQ(TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(2, 4).iRedraw_ChangeCost.back(), 500);
  EXPECT_TRUE(TextDataHolder::GetTextData_ItemRedraw().GetTextDataItemRedraw(2, 99).iRedraw_ChangeCost.empty());
}
}  // namespace
