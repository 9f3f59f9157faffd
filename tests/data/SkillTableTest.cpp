#include <gtest/gtest.h>

#include "core/Items.h"
#include "core/Party.h"
#include "core/Skills.h"
#include "data/PretendWorld.h"
#include "data/TableText.h"
#include "data/Formula.h"
#include "data/skills/TextData_SKillInfo.h"
#include "data/skills/TextData_SkillUpgradeInfo.h"
#include "data/skills/TextData_SpecialSkill.h"
#include "data/skills/TextData_StatWeight.h"
#include "sandbox/content/SampleContent.h"
#include "engine/content/Localization.h"

class Clickable {
 public:
  SkillField::Kind kind = SkillField::Kind::Monster;
  FieldId unique;
  int distance = 0;
  bool buffed = false, debuffed = false;
};

namespace {
using Kind = SkillField::Kind;

TEST(Formula, IsWorkedOutLikeOnPaper) {
  const struct {
    const char* formula;
    float value;
  } cases[] = {{"2|*|3|+|4", 10}, {"2|+|3|*|4", 14}, {"(|2|+|3|)|*|4", 20},  {"8|-|3|-|2", 3},
               {"8|/|2|/|2", 2},  {"7|-|2|-|1", 4},  {"10|*|(|2|+|3|)", 50}, {"x", 1},
               {"", 1},           {"1|(|2", 0},      {"1.5", 1.5f}};
  for (const auto& c : cases) EXPECT_EQ(evaluateFormula(c.formula), c.value) << c.formula;
  for (const char* broken : {"+", "1|+", "1|)", ")"}) EXPECT_THROW(evaluateFormula(broken), Failure) << broken;
}

std::string skillRow(int index, int level, int job = 1, int target = 0, int effect = 0) {
  return fmt::format(
      "1\t{}\t{}\t9\t3\t{}\t1\t1\t{}\t0\t0\t0\t5\t30\t0\tx\t0\tName\tText\tIcon\tAsset\t{}\t4\t250\t0\t0\t0\t5\t6\t1"
      "\t0\t0\t0\t0\t0\t0\t0\n",
      index, level, job, target, effect);
}

TEST(SkillTable, KnowsTheFirstAndLastLevelOfEachSkill) {
  Log::forget();
  TextData_SKillInfo table;
  table.ReadTextData_New(tableText(skillRow(7, 3, 1, 0, 65) + skillRow(7, 2) + skillRow(7, 2) + "x\t8\n"));
  EXPECT_EQ(table.m_dicTextData_SKillInfo_FirstLevel.at(7), 2);
  EXPECT_EQ(table.m_dicTextData_SKillInfo_LastLevel.at(7), 3);
  EXPECT_EQ(table.m_dicTextData_SKillInfo_Grade.at(3), std::vector{7});
  EXPECT_EQ(table.GetBasicSkillData(7, -1)->iSkill_Level, 2);
  EXPECT_EQ(table.GetMaxLevel(7), 0);
  EXPECT_EQ(table.GetSkillEffecive_New(7, 3).size(), 2u);
  EXPECT_TRUE(Log::has("인덱스 : 7 / 레벨 2"));
}

TEST(SkillTable, EffectTextsShowTheirValues) {
  Localization::clear();
  Localization::import(
      "Key,Type,Desc,Korean\nUI.Buff.Tap.Effect.65,Text,,%d or %f\nUI.Buff.Tap.Effect.5,Text,,once\n"
      "ADD_DAMAGE,Text,,Attack#%\n");
  TextData_SKillInfo table;
  table.ReadTextData_New(tableText(skillRow(7, 1, 1, 0, 65)));
  EXPECT_EQ(table.GetBasicSkillData(7, 1)->Get_SkillEffect(), "2.50 or 250.00%\nonce");
  EXPECT_EQ(table.GetSkillEfect_Stat(1, "5", false, false), "Attack + 5");
  EXPECT_EQ(table.GetSkillEfect_Stat(1, "5", true, false), "Attack + 5%");
}

TEST(SkillTable, SortsHeldSkillsThenLowGradesThenTheOwnJob) {
  PretendWorld world;
  resetStates(Life::Run);
  _TextData_SKillInfo_New skill;
  skill.iSkill_Index = 1410;
  skill.iSkill_Grade = 3;
  skill.iSkill_Job = 3;
  EXPECT_EQ(skill.GetSortScore(), 610'001'410);
  GameMain::holdSkill[1410].iSkillLevel = 1;
  EXPECT_EQ(skill.GetSortScore(), 1'610'001'410);
  EXPECT_TRUE(skill.CheckJob(JOB_TYPE::ARCHER));
  EXPECT_FALSE(skill.CheckJob(JOB_TYPE::COMMON));
  skill.Skill_Cost_Mana = 30;
  world.me.decreaseConsumMp = 45;
  EXPECT_EQ(skill.NeedMP(), 0);
}

// A field with the player, an archer and a healer of the party, a monster, a stranger and a thing on the ground.
struct SomeField : SkillField {
  static inline Clickable player{Kind::Me, 1}, archer{Kind::Player, 2, 3}, healer{Kind::Player, 3, 9},
      wolf{Kind::Monster, 4}, stranger{Kind::Player, 5}, coin{Kind::Item, 6};
  Clickable* me() const override { return &player; }
  Clickable* alive(FieldId unique) const override {
    for (Clickable* c : {&player, &archer, &healer})
      if (c->unique == unique) return c;
    return nullptr;
  }
  Kind kindOf(const Clickable& c) const override { return c.kind; }
  FieldId uniqueOf(const Clickable& c) const override { return c.unique; }
  bool isWithin(const Clickable& c, int tiles) const override { return c.distance <= tiles; }
  bool BuffCheck(const Clickable& c) const override { return c.buffed; }
  bool DebuffCheck(const Clickable& c, int) const override { return c.debuffed; }
};

TEST(SkillTargets, FollowTheKindOfTheSkill) {
  PretendWorld world;
  resetStates(Life::Run);
  static const SomeField field;
  const Attach<const SkillField*()> attached(field::SkillFieldNow, []() -> const SkillField* { return &field; });
  GameMain::dicPartyMember[1] = {.uFieldUnique = 1, .HP = 0.1f};
  GameMain::dicPartyMember[2] = {.uFieldUnique = 2, .HP = 0.9f};
  GameMain::dicPartyMember[3] = {.uFieldUnique = 3, .HP = 0.5f};
  GameMain::dicPartyMember[9] = {.uFieldUnique = 9, .HP = 0.2f};  // gone
  SomeField f;
  Clickable *const me = &f.player, *const none = nullptr;
  const struct {
    int kind, skill, range;
    Clickable *picked, *expected;
  } cases[] = {{0, 1, 5, none, none},          {1, 1, 5, none, me},           {1, 1, 5, &f.wolf, &f.wolf},
               {1, 1, 5, &f.coin, none},       {2, 1, 5, &f.wolf, me},        {3, 1410, 5, &f.wolf, none},
               {3, 1, 5, &f.wolf, &f.wolf},    {4, 1, 5, &f.wolf, me},        {4, 1, 5, &f.stranger, &f.stranger},
               {5, 1, 5, &f.wolf, none},       {6, 1, 5, &f.stranger, none},  {6, 1, 5, &f.wolf, &f.wolf},
               {7, 1, 5, &f.wolf, &f.archer},  {7, 1406, 9, none, &f.healer}, {7, 1406, 5, none, &f.archer},
               {7, 1406, 1, none, none},       {8, 1405, 9, &f.wolf, none},   {8, 1, 5, &f.stranger, me},
               {8, 1, 5, &f.archer, &f.archer}};
  const TextData_SKillInfo table;
  for (const auto& c : cases) {
    _TextData_SKillInfo_New skill;
    skill.iSkill_Index = c.skill;
    skill.iSkill_Target = c.kind;
    skill.Skill_RangeTile = c.range;
    EXPECT_EQ(table.GetSkillTarget_New(c.picked, skill, true), c.expected)
        << c.kind << " " << c.skill << " " << c.range;
  }
  EXPECT_EQ(toasts().size(), 2u);
}

TEST(SpecialSkills, TellWhatTheyDoAndForbid) {
  const auto table = readTable<TextData_SpecialSkill>(
      "1\t1\t10004\t0\tSlow\tDeals [Val_1] every [Tic] s|for [Val_2]\t0\t0\t2500\t1500\t10\t20\t0\t0\n"
      "2\t1\t10004\t0\tSlower\t0\t0\t0\t0\t0\t50\t0\t0\t0\n");
  EXPECT_EQ(table.m_dicTextData_SpecialSkill.at(1).GetEffectExplain_At_OnePoint(), "Deals 10 every 1.5 s\nfor 20");
  EXPECT_EQ(table.m_dicTextData_SpecialSkill.at(1).GetDurateTime_For_Second(), 2);
  TextDataHolder::GetTextData_SpecialSkill() = table;
  struct {
    OrderedMap<int, ApplySpecialSkill> dicApplySpecialSkill{{1, {}}, {2, {}}};
    bool HasDebuff(int state) const { return state == 10004; }
  } character;
  EXPECT_EQ(TextData_SpecialSkill::GetSlowSpeed(character, 1, true), 0.5f);
  const uint32_t stunned = 1u << 1, slowed = 1u << 20;
  EXPECT_TRUE(table.IsMakeCannotUseSkill(stunned));
  EXPECT_FALSE(table.IsMakeCannotMove(stunned));
  EXPECT_TRUE(table.IsMakeCannotMove(slowed));
  EXPECT_FALSE(_TextData_SpecialSkill::IsUiUpdateType(e_StateModifiers::Binding));
}

TEST(SampleSkills, CanBeRaisedWithTheirBookAndHaveTheirPrice) {
  SampleContent::load();
  PretendWorld world;
  resetStates(Life::Run);
  const auto* upgrade = TextDataHolder::GetTextData_SkillUpgradeInfo().GetPerposeSkillUpgradeData(1, 10);
  ASSERT_TRUE(upgrade);
  EXPECT_FLOAT_EQ(upgrade->fSuccessPer, 0.55f);
  EXPECT_EQ(TextDataHolder::GetTextData_StatWeight().GetStatWeight(CHARACTER_STAT::INT), 0.4f);
  EXPECT_TRUE(TextDataHolder::GetTextData_SKillInfo().IsCanLearn(1));
  EXPECT_FALSE(TextDataHolder::GetTextData_SKillInfo().IsCanLearn(2));
  EXPECT_EQ(toasts().size(), 1u);
}
}  // namespace
