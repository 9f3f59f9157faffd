#include <gtest/gtest.h>

#include "data/TableText.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/content/Localization.h"

namespace {
// A row with all its cells; tests say only what matters to them.
struct Item {
  int index = 1;
  const char *name = "Name", *explain = "0";
  int equipType = 0, detailType = 4, grade = 3, job = 0, special = 0;
  const char* stats = "0\t0\t0\t0";  // the first two pairs
  int selling = 0;
  uint32_t deal = 0;
  int getType = 0, safeUpgrade = 0;
  const char *options = "0", *tabs = "1/2";
  std::string row() const {
    return fmt::format(
        "{}\t{}\t{}\t{}\t0\t0\t{}\t{}\tsprite\tmodel\t{}\t1\t1\t{}\t{}\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0"
        "\t99\t1\t0\t0\t0\t0\t0\t{}\t100\t{}\t0\t0\t{}\t0\t0\t0\t{}\t0\t{}\t0/0\t{}\n",
        index, name, explain, equipType, detailType, grade, job, special, stats, selling, deal, getType, safeUpgrade,
        options, tabs);
  }
};
TextData_ItemInfo itemTable(std::initializer_list<Item> items) {
  std::string text = ";index\n";
  for (const Item& item : items) text += item.row();
  return readTable<TextData_ItemInfo>(text);
}

TEST(ItemInfo, ReadsStatsByReinforcementLevelAndDropsOnlyDamagedRows) {
  const auto items = itemTable({{.index = 1, .stats = "1\t10/12/15\t5\t3"},
                                {.index = 2, .stats = "1\t10\t1\t11"},
                                {.index = 3, .tabs = "3"},
                                {.index = 4, .stats = "0\t0\t5\t7", .options = "x"},
                                {.index = 1, .name = "Again"},
                                {.index = 5, .detailType = 45}});
  EXPECT_EQ(items.m_dicTextData_ItemInfo_New.keys(), (std::vector{1, 4, 5}));
  EXPECT_EQ(items.find(1)->dicItem_Stats.at(1), (std::vector{10, 12, 15}));
  EXPECT_EQ(items.find(1)->strItem_Name, "Name");
  EXPECT_EQ(items.find(4)->iFirstStat, -1);
  EXPECT_EQ(items.find(4)->dicItem_Stats.at(5), std::vector{7});
  EXPECT_EQ(items.m_dicTextData_ItemInfoEnchant.at(5), items.find(5));
}

TEST(ItemInfo, RemembersItsSpecialItems) {
  const auto items = itemTable({{.index = 31, .detailType = 31},
                                {.index = 32, .detailType = 31},
                                {.index = 48, .detailType = 48},
                                {.index = 49, .detailType = 48},
                                {.index = 72, .detailType = 72, .special = 3},
                                {.index = 73, .detailType = 72, .special = 1}});
  EXPECT_EQ(items.HpPotion, 31);
  EXPECT_EQ(items._iEnchantLuckyItemIndex, 49);
  EXPECT_EQ(items.GetOptionTradeMatterIndex(4), 73);
  EXPECT_EQ(items.GetOptionTradeMatterIndex(5), 72);
  EXPECT_EQ(items.GetEnchantMatterIndex(0), 0);
}

TEST(ItemInfo, TellsWhatMayBeDone) {
  const auto items =
      itemTable({{.index = 1, .name = "Iron Sword", .deal = 5}, {.index = 2, .detailType = 20, .safeUpgrade = -1}});
  EXPECT_TRUE(items.IsCanSellItem(1, false));
  EXPECT_FALSE(items.IsCanSellItem(1, true));
  EXPECT_TRUE(items.IsCanStorageItem(1, true));
  EXPECT_FALSE(items.IsCanTradeItem(1, false));
  EXPECT_TRUE(items.IsCanUpgradeItem(1));
  EXPECT_FALSE(items.IsCanUpgradeItem(2));
  EXPECT_FALSE(items.IsCanUpgradeItem(99));
  EXPECT_EQ(items.GetItemIndex("Iron_Sword"), 1);
  EXPECT_EQ(items.GetItemIndex("Iron"), -1);
  EXPECT_EQ(items.GetItemClassType(2), 99);
  EXPECT_EQ(items.GetItemClassType_OptionChange(2), 3);
}

TEST(ItemInfo, QualityScalesWhatAnItemGivesByItself) {
  const auto items = itemTable({{.index = 1, .stats = "1\t10/12/15\t5\t15/16"}});
  const struct {
    int stat, level, quality, x, y;
  } cases[] = {
      {1, 0, 2, 10, 0},  // 9.5 rounds to the even 10
      {1, 0, 4, 8, 0},   // 8.5 to the even 8
      {1, 2, 2, 10, 5}, {1, 7, 1, 10, 0}, {5, 1, 1, 15, 0}, {9, 0, 1, 0, 0},
  };
  for (const auto& c : cases) {
    const auto effect = items.GetItem_EffectValue_int32(1, c.stat, c.level, c.quality);
    EXPECT_EQ(std::pair(effect.x, effect.y), std::pair(c.x, c.y))
        << c.stat << " +" << c.level << " quality " << c.quality;
  }
  const auto stats = items.GetItem_StatDiff_New(1, 3, 5);  // beyond the table the last value holds on
  EXPECT_EQ(stats.at(5).BasicValue, 14);
  EXPECT_EQ(stats.at(5)._AddValue, 1);
  EXPECT_EQ(stats.at(1)._AddValue, 5);
}

TEST(ItemInfo, NamesAndTextsOfItems) {
  Localization::import(
      "Key,Type,Desc,Korean\nUI.ITEMNAME.TAG.BOUND,Text,,(귀속)\nData.Item.ItemOption.MELEE_ATTACK,Text,,공격#(%)\n"
      "SYSTEM.BASIC.JOB.SWORD,Text,,검객\nSYSTEM.BASIC.JOB.ARCHER,Text,,궁사\n");
  const auto items = itemTable({{.index = 1, .name = "검", .explain = "a|b c", .job = 3, .getType = 1 + 2 + 4 + 64},
                                {.index = 2, .name = "물약", .equipType = 1}});
  EXPECT_EQ(items.GetItemName(1, true, 7, false), "+7 검(귀속)");
  EXPECT_EQ(items.GetItemName(2, false, 7, false), "물약");
  EXPECT_EQ(items.GetItemExplian(1), "a\nb\u00A0c");
  EXPECT_EQ(items.GetItemExplian(2), "");
  EXPECT_EQ(items.GetItem_Job(1), "검객 / 궁사");
  EXPECT_EQ(items.GetItem_GetType(1), "몬스터 처치, 제작\n거래소, 상점");
  EXPECT_EQ(items.GetString_DetailType(300), "Data.Item.DetailType.300");
  EXPECT_EQ(items.GetItem_Stat(1, "5", false, false, false), "공격 + 5");
  EXPECT_EQ(items.GetItem_Stat(1, "5", true, true, true), "공격:5%");
  EXPECT_EQ(items.GetStatData(1, 5), "공격()+ 5%");
  EXPECT_EQ(itemTable({{.index = 1, .stats = "1\t10/12/15\t0\t0"}}).GetItem_BaseEffectExplain(1, 2, 1, 0),
            "공격()+ 15%");
  EXPECT_EQ(items.GetItem_BaseEffectExplain(1, 0, 1, 1), "a\nb\u00A0c");
  EXPECT_EQ(items.GetStatName(101, 3, 0), "강화 수치 +1 ");
  EXPECT_EQ(items.GetStatName(1, 20, 0), "힘 : 20");
  EXPECT_EQ(items.GetStatName(12, -1, 10001), "체력회복 ");
  EXPECT_EQ(items.GetItemSell(1, 1234567), "1,234,567 엽전");
  EXPECT_EQ(items.GetSortCritical({{1, 0}, {6, 0}, {61, 0}, {7, 0}, {2, 0}}).keys(), (std::vector{1, 2, 6, 7, 61}));
  Localization::clear();
}
}  // namespace
