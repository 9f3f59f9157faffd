#include <gtest/gtest.h>

#include "data/PretendWorld.h"
#include "data/TableText.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "sandbox/content/SampleContent.h"
#include "data/TableRegistry.h"

namespace {
std::vector<std::string> complaints() {
  Log::forget();
  TextDataHolder::GetTextData_QuestInfo().CheckTextdata();
  std::vector<std::string> lines;
  for (const auto& line : Log::recent())
    if (line.text.find("nobody does this yet") == std::string::npos) lines.push_back(line.text);
  return lines;
}
bool any(const std::vector<std::string>& lines, std::string_view part) {
  return std::any_of(lines.begin(), lines.end(),
                     [&](const auto& line) { return line.find(part) != std::string::npos; });
}

// Those who write the tables read these lines: each wrong reference has one, and nothing else has.
TEST(TableCheck, NamesReferencesThatLeadNowhere) {
  PretendWorld world;
  resetStates(Life::Run);
  tables::clearAll();
  auto& items = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New;
  items[5].iItem_Index = 5;
  items[5].iItem_GetType = 2 | 64;
  items[10000].iItem_GetType = 2 | 4 | 64;
  items[6].iItem_DetailType = int(ItemDetailType::Skill_Book);
  items[6].iSpecialIndex = 77;
  items[6].iItem_GetType = 64;
  tables::read(tableText("1\t1\t0\t0\t0\t0\t1\t0\t0\t10\t0\t0\t0\t0\n2\t1\t0\t0\t5\t0\t1\t0\t0\t10\t0\t0\t0\t0\n",
                         "Vovadu_NPCShopInfo"));
  tables::read(tableText("1\t100\t9\t1\n", "Vovadu_Bangpa_WeeklyReward"));
  for (int level : {1, 2, 10}) {
    auto& skill = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New[3][level];
    skill.iSkill_Index = 3;
    skill.iSkill_Level = level;
    skill.iSkill_Grade = 4;
    skill.SkillInfo_Name = "0";
    skill._SkillDetailType = SkillType_New::Attack;
  }
  TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_FirstLevel[3] = 1;

  const auto lines = complaints();
  for (const char* expected : {"상점 판매 아이템이 아이템 인포에 없습니다 NpcShopIndex : 1 / 아이템 인덱스 : 0",
                               "제작성공목록에  없는아이템 입니다 아이템 인덱스 : 5",
                               "스킬 문서에 없습니다. : 스킬인덱스 77 / 아이템 인덱스 : 6",
                               "4등급의 스킬 강화정보가 스킬 강화문서에 없습니다 ex) 스킬인덱스 3",
                               "문파기여도 인덱스 : 1 / 아이템 인덱스 : 9"})
    EXPECT_TRUE(any(lines, expected)) << expected;
  for (const char* unexpected : {"아이템 인덱스 : 10000", "상점 판매목록에"})
    EXPECT_FALSE(any(lines, unexpected)) << unexpected;
  EXPECT_FALSE(TextDataHolder::GetTextData_QuestInfo().CheckQuestTextError(1));
}

TEST(TableCheck, HasNothingToSayAboutTheSampleWorld) {
  PretendWorld world;
  SampleContent::load();
  const Attach<std::optional<SkillEffectNames>(int, int)> effects(
      field::GetSkillInfo, [](int, int) { return std::optional(SkillEffectNames()); });
  // The attack timings' own check always writes its two headings, each with a list below it.
  for (const std::string& line : complaints()) EXPECT_TRUE(line.empty() || line.find("작성 안된") != line.npos) << line;
}
}  // namespace
