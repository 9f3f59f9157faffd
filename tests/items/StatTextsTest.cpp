#include "core/Names.h"
#include "data/StatFuntion.h"
#include "Bag.h"

namespace {
using namespace StatFuntion;
using StatTexts = Bag;
constexpr int attack = int(Item_Option::ITO_MELEE_ATTACK), defence = int(Item_Option::ITO_MELEE_DEF),
              critical = int(Item_Option::ITO_CRITICAL_PERSENT);

std::string name(int stat) { return Item_GetStr_Diff(stat, 0).GetKey_Str(); }

TEST_F(StatTexts, AValueShowsItsSignAndWhatWasAdded) {
  const struct {
    Item_GetStr_Diff stat;
    std::string text;
  } cases[] = {
      {{attack, 10, 5}, "10<size=20><color=#00FBFF> + 5</color></size>"},
      {Item_GetStr_Diff(attack, 10, 5).SetAddValueTo_Nomal(true), "15"},
      {Item_GetStr_Diff(attack, 10, 5).SetAddValueTo_Nomal(true).SetPositiveSign(true), "+15"},
      {{attack, -7}, "-7"},
      {Item_GetStr_Diff(attack, -7).SetArrowSign(true).SetColor_ValueDown(enum_TextColor::Red),
       "<color=#FF0000>▼7</color>"},
      {Item_GetStr_Diff(attack, 0).SetZeroToChar(true), "-"},
  };
  for (const auto& one : cases) EXPECT_EQ(one.stat.GetValue_Str(), one.text);
}

TEST_F(StatTexts, ALineNamesTheStatAndMarksPercentages) {
  ASSERT_TRUE(Item_GetStr_Diff(critical, 3).IsNeedPerkey());
  EXPECT_EQ(name(critical), "치명타 확률 +");
  EXPECT_EQ(MakeStr_Item_Info_Single(0, {{attack, {attack, 12}}, {defence, {defence, 0}}, {critical, {critical, 3}}}),
            (std::vector{name(attack) + " 12", name(critical) + " 3 %"}));
  const StatString plain{._NeedPer = false, ._FormatType = enum_GetStr_Diff_Type::Basic_Info_Explain};
  EXPECT_EQ(plain.GetStr_Diff("힘 #", "5"), "힘+ : 5");
  EXPECT_EQ(StatString{}.GetStr_Diff("힘 #", "5", "9"), "힘 5 % ~ 9 %");
  EXPECT_EQ(StatString{}.GetStr_Diff("", "5", "9"), "");
}

TEST_F(StatTexts, GainsLeaveTheCallersStatsAsTheyWere) {
  const Stats stats{{attack, {attack, 5}}};
  const std::string line = name(attack) + " 5 <size=20><color=#5AFF32>(<color=#5AFF32>▲5</color>)</color></size>";
  EXPECT_EQ(MakeStr_Item_Info_Single(1, stats), std::vector{line});
  EXPECT_EQ(MakeStr_Item_Info_Single(1, stats), std::vector{line});
}

TEST_F(StatTexts, AComparisonShowsTheNewValuesWithTheirDifference) {
  const Stats before{{defence, {defence, 4}}, {attack, {attack, 100}}, {critical, {critical, 100}}};
  const Stats after{{attack, {attack, 110, 10}}, {defence, {defence, 4}}};
  const auto lines = MakeStr_Item_Info_Compare(before, after);
  ASSERT_EQ(lines.size(), 3u);
  EXPECT_EQ(lines[0], "<color=#FFFFFF>" + name(attack) +
                          " 110<size=20><color=#00FBFF> + 10</color></size></color> "
                          "<size=20><color=#5AFF32>(▲20)</color></size>");
  EXPECT_NE(lines[1].find("(<color=#989898>-</color>)"), std::string::npos) << "unchanged: after those that changed";
  EXPECT_NE(lines[2].find("▼100"), std::string::npos) << "lost";
  EXPECT_EQ(MakeStr_Item_Info_Compare_Dic(before, after, true).keys(), (std::vector{defence, attack, critical}));
  EXPECT_EQ(MakeStr_Item_Info_Compare_Dic(before, after, true, false).keys(), (std::vector{attack, defence, critical}));
}
}  // namespace
