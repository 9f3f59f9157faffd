// The player lets his character hunt, and saves power.
#include "engine/ui/Pointer.h"
#include "features/saving/SaveModeCon.h"
#include "support/Field.h"

namespace {
void drag(Vec2 from, float far) {
  Pointer::down(0, from);
  for (int i = 1; i <= 5; ++i) Pointer::move(0, from + Vec2{far * float(i) / 5, 0});
  Pointer::up(0, from + Vec2{far, 0});
}

TEST_F(Field, ASleepingScreenShowsWhatWasGainedAndWakesByItsKnob) {
  UIManager::SetSaveMode(true);
  frames(3);
  SaveModeCon* screen = UIManager::saveMode();
  ASSERT_TRUE(screen);
  for (const int item : {301, 301, 301}) screen->GetItem(item);
  screen->SetMoney(1234567);
  EXPECT_EQ(text("Text_EarnCoin"), "1,234,567");
  EXPECT_EQ(text("Text_Time"), "00:00 경과");
  advance(61);
  EXPECT_EQ(text("Text_Time"), "00:01 경과");
  EXPECT_EQ(screen->GridLayoutGroup_Item.object().children().size(), 1u);

  const Vec2 knob = screen->Knob.object().screenRect().center();
  drag(knob, 140);
  EXPECT_TRUE(UIManager::SaveModeCheck);
  drag(knob, 150);
  EXPECT_FALSE(UIManager::SaveModeCheck);
  EXPECT_FALSE(screen->activeInScene());
}
}  // namespace
