// The older guide, with steps that no content has.
#include "OlderScreens.h"
#include "data/quests/TextData_Tutorial.h"
#include "features/tutorial/older/TutorialUIContainer.h"
#include "ui/hud/HudPanel.h"

namespace {
TEST_F(OlderScreens, TheOlderGuideLeadsThroughAGroupOfSteps) {
  using enum enum_TutorialProcess;
  BaseScreenUI::build();
  frames(4);
  TutorialUIContainer& guide = older::window<TutorialUIContainer>();
  guide.TutorialProcess(EightStone1);
  EXPECT_FALSE(guide.activeSelf()) << "nothing is known of it";
  auto& table = TextDataHolder::GetTextData_Tutorial().m_dicTextData_Tutorial;
  table[int(EightStone1)] = {.iTutorial_Group = 3, .iTutorial_UIPos = 1, .strTutorial_Explain = "#메뉴^를|누르게"};
  table[int(EightStone2)] = {.iTutorial_Group = 4};
  guide.TutorialProcess(EightStone1);
  frames(3);
  ASSERT_TRUE(guide.Light->target().control);
  EXPECT_EQ(guide.Light->target().control->name, "Button_Menu");
  advance(0.5);
  EXPECT_EQ(guide.Text_Tuto[1].text(), "<color=#ff0000>메뉴</color>를\n누르게");
  tap("Button_Menu");
  advance(0.5);
  EXPECT_FALSE(guide.activeSelf()) << "the next one is of another group";
  back();
  frames(3);
  table[int(EightStone2)].iTutorial_Group = 3;
  guide.TutorialProcess(EightStone1);
  advance(0.5);
  guide.ClickTutoButton();
  advance(0.5);
  EXPECT_EQ(guide.process(), EightStone2);
  guide.Close();
  table.clear();
}
}  // namespace
