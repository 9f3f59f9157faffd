#include <gtest/gtest.h>

#include "data/characters/TextData_WarpInfo.h"
#include "data/items/TextData_DropListInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/npcs/TextData_NPCPosInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "data/quests/TextData_NPCTalkInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/TableRegistry.h"
#include "sandbox/content/SampleContent.h"

namespace {
// Every quest of the sample world can be taken, followed and ended.
TEST(SampleWorld, ItsQuestsLeadSomewhere) {
  Log::forget();
  SampleContent::load();
  for (const auto& line : Log::recent()) EXPECT_NE(line.type, LogType::Error) << line.text;

  using namespace TextDataHolder;
  const auto& people = GetTextData_NPCInfo().m_dicTextData_NPCInfo_New;
  const auto& talks = GetTextData_NPCTalkInfo().m_dicTextData_NPCTalkInfo;
  const auto& quests = GetTextData_QuestInfo();
  ASSERT_GE(quests.m_dicTextData_QuestInfo_New.size(), 7u);
  int ends = 0;
  for (const auto& [index, quest] : quests.m_dicTextData_QuestInfo_New) {
    EXPECT_TRUE(people.contains(quest.iQuest_OfferNpcIdx) && people.contains(quest.iQuest_RewardNpcIdx)) << index;
    EXPECT_TRUE(GetTextData_WarpInfo().m_dicTextData_WarpInfo.contains(quest.iQuest_WarpIndex)) << index;
    ends += quest.iQuest_NextIndex != 0 && !quests.m_dicTextData_QuestInfo_New.contains(quest.iQuest_NextIndex);
    for (const auto* list : {&quest.List_Quest_OfferNpcTalkIdx, &quest.List_Quest_RewardNpcTalkIdx})
      for (int talk : *list) EXPECT_TRUE(talks.contains(talk)) << index;
  }
  EXPECT_EQ(ends, 1) << "only the story's last quest names one that isn't there: who has done it stands behind it";
  std::set<int> standing, sold;
  for (const auto& [index, place] : GetTextData_NPCPosInfo().m_dicTextData_NPCPosInfo) {
    EXPECT_TRUE(people.contains(place.iNpcIndex)) << index;
    standing.insert(place.iNpcIndex);
  }
  for (const auto& [index, product] : GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New)
    sold.insert(product.iNPCShop_ItemIndex);
  for (const auto& [index, quest] : quests.m_dicTextData_QuestInfo_New) {
    EXPECT_TRUE(standing.contains(quest.iQuest_OfferNpcIdx) && standing.contains(quest.iQuest_RewardNpcIdx)) << index;
    for (const auto& goal : quest.List_QuestTarget) {
      const GoalType type{goal.iQuest_Goal_Type};
      const int target = goal.iQuest_Goal_Target.at(0), from = goal.iQuest_InnerGoal_Target;
      const bool meets = type == GoalType::Kill || type == GoalType::Talk;
      EXPECT_TRUE(!meets || standing.contains(target)) << index;
      EXPECT_TRUE(type != GoalType::Buy || sold.contains(target)) << index;
      if (type != GoalType::Get || from == 0 || target == quest.iQuest_DropItem1) continue;
      const auto& left = GetTextData_DropListInfo().m_dicTextData_DropListInfo.at(people.at(from).iNPC_DropIndex);
      EXPECT_NE(std::find(left.begin(), left.end(), target), left.end()) << index;
    }
  }
}

TEST(SampleWorld, TheStorysArrowEndsInSightOfThePrey) {
  constexpr int sight = 8;
  SampleContent::load();
  using namespace TextDataHolder;
  for (const auto& [index, quest] : GetTextData_QuestInfo().m_dicTextData_QuestInfo_New) {
    if (quest.iQuest_Type != int(QuestType_New::Main) || !quest.HasType(int(GoalType::Kill), false)) continue;
    const auto& end = GetTextData_WarpInfo().m_dicTextData_WarpInfo.at(quest.iQuest_WarpIndex);
    int seen = 0;
    for (const auto& [number, beast] : GetTextData_NPCPosInfo().m_dicTextData_NPCPosInfo)
      for (const auto& goal : quest.List_QuestTarget)
        seen += goal.iQuest_Goal_Type == int(GoalType::Kill) && goal.targetFor(0) == beast.iNpcIndex &&
                beast.iLocalMapIndex == end.iWarp_MapID && std::abs(beast.vecPos.x - end.WarpPoint.x) <= sight &&
                std::abs(beast.vecPos.y - end.WarpPoint.y) <= sight;
    EXPECT_GT(seen, 0) << index;
  }
}

TEST(SampleWorld, NobodyGrowsRichFromATraderToTheNext) {
  constexpr int coins = 0;
  SampleContent::load();
  for (const auto& [index, product] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
    const auto& item = *TextDataHolder::GetTextData_ItemInfo().find(product.iNPCShop_ItemIndex);
    if (product.iNPCShop_PriceType == coins && item.iItem_DealType & uint32_t(DealBit::Sell))
      EXPECT_LE(item.iItem_SellingPrice, product.iNPCShop_Price) << item.GetName(false);
  }
}

// The sanitizers watch: whatever an operator mistypes may cost a row, never more.
TEST(SampleWorld, AbsurdNumbersHarmNoTable) {
  const auto isNumber = [](std::string_view cell) {
    return !cell.empty() && cell.find_first_not_of("0123456789-+./,") == std::string_view::npos;
  };
  for (const Asset& table : SampleContent::tables()) {
    std::string head;  // with its first row of numbers
    std::vector<std::string> cells;
    for (std::string_view line : split(table.bytes, "\n")) {
      const auto all = split(line, "\t");
      if (line.find(';') == std::string_view::npos && all.size() > 1 && isNumber(all[0])) {
        cells.assign(all.begin(), all.end());
        break;
      }
      head.append(line) += '\n';
    }
    for (const char* absurd : {"2147483647", "-2147483648", "1e39", "?"})
      for (size_t at = 0; at <= cells.size(); ++at) {  // the last time in all of them
        std::string text = head;
        for (size_t i = 0; i < cells.size(); ++i) {
          std::string cell = cells[i];
          if ((at == i || (at == cells.size() && i > 0)) && isNumber(cell)) {
            cell.clear();
            for (const char letter : cells[i])  // a list keeps its length
              if (letter == '/' || letter == ',') cell.append(absurd) += letter;
            cell += absurd;
          }
          text.append(i ? "\t" : "").append(cell);
        }
        tables::read({table.name, table.kind, text + "\n"});
      }
  }
  tables::clearAll();
  SampleContent::load();
}
}  // namespace
