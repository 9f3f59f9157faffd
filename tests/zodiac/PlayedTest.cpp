// Client and operator together: stones are set, bless and are combined, and what they give is felt.
#include "core/PlayData.h"
#include "core/Quests.h"
#include "features/draws/screen/UICon_Gacha.h"
#include "features/zodiac/UICon_ZodiacStone.h"
#include "login/Played.h"

namespace {
struct PlayedZodiac : Played {
  static int copies() {
    int sum = 0;
    for (int stone = 1; stone <= 24; ++stone) sum += zodiac::held(stone);
    return sum;
  }
};

TEST_F(PlayedZodiac, TheStonesMakeStrongerAndFourBecomeOne) {
  order(10, 100'000);  // money
  UIManager::UIOpen(keyOf<UICon_ZodiacStone>);
  live(1);
  UICon_ZodiacStone& screen = *shown<UICon_ZodiacStone>();
  const int64_t before = PlayData::_Stat.MaxHp;
  click("ClickAutoSet");
  ASSERT_TRUE(until([&] { return !screen.InfoCon->settles() && zodiac::setIn(11) != 0; }, 10));
  const int64_t set = PlayData::_Stat.MaxHp;
  EXPECT_GT(set, before);
  tap("Button_ChangeGaho");
  tap("List_Gaho0");
  tap("Button_Select");
  live(1);
  EXPECT_NE(zodiac::setIn(zodiac::blessing), 0);
  EXPECT_GT(PlayData::_Stat.MaxHp, set);
  look("blessed");

  click<UICon_ZodiacStone>("ClickMainTab", 1);
  live(1);
  click("AutoAddPageData");
  click("ClickSkipBtn");
  look("to be combined");
  const int all = copies();
  tap("Button_SynthesisTry");
  ASSERT_TRUE(until([] { return shown<UICon_Gacha>(); }, 5));
  live(6);
  look("combined");
  shown<UICon_Gacha>()->Close();
  live(1);
  EXPECT_EQ(copies(), all - 6);
  look("afterwards");
  click<UICon_ZodiacStone>("Close");
  EXPECT_FALSE(shown<UICon_ZodiacStone>());
}
}  // namespace
