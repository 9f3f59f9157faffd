#include <gtest/gtest.h>

#include "data/TableRegistry.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/combat/TextData_AttackTime.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "data/castle/TextData_CastleDungeonInfo.h"
#include "data/castle/TextData_CastleNpcInfo.h"
#include "data/dungeons/TextData_BossArea.h"
#include "data/dungeons/TextData_BossRaidInfo.h"
#include "data/dungeons/TextData_InfinityTower.h"
#include "data/events/TextData_DrawEventInfo.h"
#include "data/events/TextData_EventNewSeven.h"
#include "data/growth/TextData_Alchemy.h"
#include "data/growth/TextData_Awakening.h"
#include "data/growth/TextData_FortuneCostInfo.h"
#include "data/items/TextData_DoonGapJadeInfo.h"
#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_FiveElement.h"
#include "data/items/TextData_GachaRateInfo.h"
#include "data/items/TextData_ItemEnchantInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SetItemInfo_New.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "data/settings/TextData_Define.h"
#include "data/shop/TextData_AutoShopInfo.h"
#include "data/shop/TextData_CashShop.h"
#include "engine/base/Lists.h"
#include "engine/services/Cipher.h"
#include "features/upgrade/Upgrades.h"
#include "sandbox/content/SampleContent.h"

namespace {
using namespace TextDataHolder;

class SampleTables : public testing::Test {
 protected:
  void SetUp() override {
    Log::forget();
    SampleContent::load();
  }
  void TearDown() override { tables::clearAll(); }
};

TEST_F(SampleTables, EveryTableIsThereAndWhole) {
  std::set<std::string_view> samples;
  const auto assets = SampleContent::tables();
  for (const Asset& asset : assets) samples.insert(asset.name);
  for (const tables::Entry& table : tables::all()) EXPECT_TRUE(samples.contains(table.asset)) << table.asset;
  for (const Log::Line& line : Log::recent()) EXPECT_NE(line.type, LogType::Error) << line.text;
}

TEST_F(SampleTables, ItemsThatTablesNameExist) {
  const TextData_ItemInfo& items = GetTextData_ItemInfo();
  const auto expectItem = [&](int item, std::string_view where) {
    EXPECT_TRUE(items.find(item)) << item << " of " << where;
  };

  for (const auto& [group, list] : GetTextData_DropListInfo().m_dicTextData_DropListInfo)
    for (int item : list) expectItem(item, "a drop list");
  for (const auto& [index, row] : GetTextData_AutoShopInfo().m_dicTextData_AutoShopInfo)
    expectItem(row.iAutoShop_ItemIndex, "the automatic purchases");
  for (const auto& [index, row] : GetTextData_CashShop().m_dicTextData_CashShop)
    if (row.iCashShop_GoodsType == 0)
      for (const auto& [item, count] : row.dicCashShop_Product) expectItem(item, "the cash shop");
  for (const auto& [index, row] : GetTextData_ItemDogam().dic_ItemDogam) expectItem(row.iItemIndex, "the item book");
  for (const auto& [index, node] : GetTextData_Awakening().m_dicTextData_Awakening)
    for (const auto& need : node._List_NeedItem) expectItem(need._i32Item_Index, "the awakening tree");
  for (const auto& [index, row] : GetTextData_DrawEventInfo().m_dicTextData_DrawEventInfo)
    expectItem(row.iDrawEvent_ItemIndex, "the draw event");
  for (const auto& [day, row] : GetTextData_EventNewSeven().m_dicTextData_EventInfo)
    for (int item : row.list_RewardItemIDX) expectItem(item, "the event for new players");
  for (const auto& [jade, row] : GetTextData_DoonGapJadeInfo().m_dicTextData_DoongapJadeInfo)
    if (jade != 0) expectItem(jade, "the jades");  // that one divides the grades
  for (const auto& [index, row] : GetTextData_FiveElement().m_dicTextData_FiveElement)
    expectItem(row._iItemIndex, "the elements");
  for (const auto& [floor, row] : GetTextData_InfinityTower().dic_InfinityTower)
    for (const std::string& item : row.strFirstRewardID) expectItem(numberOr(item, 0), "the tower");
  for (int item : GetTextData_Define().List_EventCost_Value) expectItem(item, "the event coins");
  for (const auto& [index, step] : GetTextData_FortuneCostInfo().m_dicTextData_FortuneCostInfo)
    expectItem(step.iCostItem_Index, "the fortune cards");
  for (const auto& [index, row] : GetTextData_GachaRateInfo().m_dicTextData_GachaRateInfo)
    if (row.iGacha_Type == 0) expectItem(row.iGacha_RandomIDX, "a draw");
  for (const auto& [index, row] : GetTextData_Alchemy().m_dicTextData_AlchemyDraw)
    for (int group : row.List_GachaRate) EXPECT_TRUE(GetTextData_GachaRateInfo().m_dicMapping.contains(group)) << group;

  for (const auto& [index, stone] : items.m_dicTextData_ItemInfoEnchant)
    EXPECT_TRUE(GetTextData_ItemEnchantInfo().GetTextData(index, 1, 1)) << "no way to reinforce with " << index;
  for (const auto& [index, item] : items.m_dicTextData_ItemInfo_New)
    if (const int set = item.iItem_SetInfoID)
      EXPECT_TRUE(holds(GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New.at(set).List_SetItem, index))
          << index << " counts for the set " << set << " that doesn't list it";
}

TEST_F(SampleTables, ALuckyCharmIsPaidForWhereAnItemCanBreak) {
  constexpr int neverCharmed = 0;  // a grade
  for (const auto& [group, grades] : GetTextData_ItemEnchantInfo().m_dicTextData_ItemEnchantBreak)
    for (const auto& [grade, level] : grades)
      EXPECT_TRUE(grade == neverCharmed || level <= upgrades::lastCharmed + 1) << group << " / " << grade;
}

TEST_F(SampleTables, PeopleThatTablesNameExistAndCanFight) {
  const auto& people = GetTextData_NPCInfo().m_dicTextData_NPCInfo_New;
  const auto& timings = GetTextData_AttackTime();
  for (const auto& [index, area] : GetTextData_BossArea().m_dicTextData_BossArea)
    EXPECT_TRUE(people.contains(area._i32BossIndex));
  for (const auto& [index, npc] : GetTextData_CastleNpcInfo().m_dicTextData_CastleNpcInfo)
    EXPECT_TRUE(people.contains(npc.iCastleNpc_NpcIndex));
  for (const auto& [index, raid] : GetTextData_BossRaidInfo().m_dic_BossRaidDungeon_LastFloor)
    EXPECT_TRUE(people.contains(raid.iBoss_Index));
  for (const auto& [index, npc] : people) {
    EXPECT_TRUE(timings.m_dicTextData_AttackTime_NPC.contains(index)) << npc.strNPC_Name;
    EXPECT_TRUE(npc.iNPC_DropIndex == 0 ||
                GetTextData_DropListInfo().m_dicTextData_DropListInfo.contains(npc.iNPC_DropIndex))
        << npc.strNPC_Name;
  }
  for (const auto& [index, pc] : GetTextData_PCInfo().m_dicTextData_PCInfo)
    EXPECT_TRUE(timings.m_dicTextData_AttackTime_PC.contains(index)) << index;
  for (const auto& [index, castle] : GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New)
    EXPECT_TRUE(GetTextData_CastleDungeonInfo().GetFristData(castle.iCastle_DungeonIndex)) << castle.strCastle_Name;
}

TEST_F(SampleTables, EverythingHasAKoreanText) {
  const auto expectText = [](const std::string& text, int index) {
    EXPECT_FALSE(text.empty()) << index;
    EXPECT_EQ(text.find(".NAME."), text.npos) << text;  // a key without a text
    EXPECT_EQ(text.find(".EXPLAIN."), text.npos) << text;
  };
  for (const auto& [index, item] : GetTextData_ItemInfo().m_dicTextData_ItemInfo_New) {
    expectText(item.strItem_Name, index);
    expectText(item.strItem_Explain, index);
    for (const auto& [stat, values] : item.dicItem_Stats)
      EXPECT_EQ(GetTextData_ItemInfo().GetStatData(stat, 1).find("Data.Item"), std::string::npos) << "stat " << stat;
  }
  for (const auto& [index, npc] : GetTextData_NPCInfo().m_dicTextData_NPCInfo_New) expectText(npc.strNPC_Name, index);

  std::set<std::string, std::less<>> keys;
  const auto assets = SampleContent::tables();
  for (std::string_view line : split(assets.front().bytes, "\n")) {
    const size_t end = line.find(",Text,");
    if (end == line.npos) continue;
    EXPECT_TRUE(keys.emplace(line.substr(0, end)).second) << "two texts for " << line.substr(0, end);
  }
}

TEST(SampleContent, OnlyTheRightKeyOpensThePublishedTables) {
  const std::string key = "000102030405060708090a0b0c0d0e0f", iv = "0001020304050607";
  const Package outer = ContentPackage::open(SampleContent::textDataPackage(key, iv));
  ASSERT_TRUE(outer);
  const Asset* text = outer->find("en_textdata", "text");
  ASSERT_TRUE(text);
  EXPECT_EQ(text->bytes.find("Vovadu"), std::string::npos);
  const auto secret = Cipher::fromBase64(text->bytes);
  const auto plain = Cipher::decryptRc2(*secret, *Cipher::fromHex(key), *Cipher::fromHex(iv));
  ASSERT_TRUE(plain);
  EXPECT_TRUE(ContentPackage::open(*plain)->find("Vovadu_ItemInfo", "text"));
  const auto wrong = Cipher::decryptRc2(*secret, *Cipher::fromHex("ff" + key.substr(2)), *Cipher::fromHex(iv));
  EXPECT_FALSE(wrong && ContentPackage::open(*wrong));
}
}  // namespace
