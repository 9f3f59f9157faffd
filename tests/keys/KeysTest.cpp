#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "data/interface/TextData_ShortcutInfo.h"
#include "devtools/Finger.h"
#include "features/keys/KeyGuide.h"
#include "features/keys/UICon_KeySetting.h"
#include "features/party/UICon_ConfirmWin_Party.h"
#include "features/saving/SaveModeCon.h"
#include "net/packets/Inventory.h"
#include "net/packets/Session.h"
#include "support/Field.h"
#include "ui/framework/Refresh.h"
#include "world/control/PlayerControl.h"

namespace {
constexpr int bag = int(SHORTCUT_KEY::INVENTORY), map = int(SHORTCUT_KEY::WORLDMAP);

struct Keys : Field {
  Keys() {
    hud::UIInit_FirstTimeOnly();
    frames(3);
  }
  void press(Key key, bool holds = false) {
    Input::feed({.kind = InputKind::Key, .phase = InputPhase::Began, .key = key});
    frame();
    if (!holds) release(key);
  }
  void release(Key key) {
    Input::feed({.kind = InputKind::Key, .phase = InputPhase::Ended, .key = key});
    frame();
  }
  bool isOpen(enum_UICon screen) {
    frames(5);
    return UIManager::CheckUIActive(screen);
  }
};

TEST_F(Keys, AKeyPressesItsButtonButNeverWhileThePlayerIsElsewhere) {
  press(Key('I'));
  EXPECT_TRUE(isOpen(enum_UICon::UICon_Inven));
  press(Key('K'));  // a window is open
  EXPECT_FALSE(isOpen(enum_UICon::UICon_Mugong_New));
}

TEST_F(Keys, NoneOpensAWindowBehindTheQuestionAboutLeaving) {
  for (const bool asked : {true, false}) {
    press(Key::Back);
    press(Key('I'));
    EXPECT_NE(isOpen(enum_UICon::UICon_Inven), asked);
  }
}

TEST_F(Keys, TheKeyThatOpensAWindowClosesItAsWell) {
  press(Key('I'));
  ASSERT_TRUE(isOpen(enum_UICon::UICon_Inven));
  press(Key('I'));
  EXPECT_FALSE(isOpen(enum_UICon::UICon_Inven));
  UIManager::UIOpen(enum_UICon::UICon_Inven);  // by a tap
  ASSERT_TRUE(isOpen(enum_UICon::UICon_Inven));
  press(Key('I'));
  EXPECT_TRUE(isOpen(enum_UICon::UICon_Inven));
}
TEST_F(Keys, ItDoesSoTooWhereTheServerLetsHimIn) {
  press(Key('K'));
  frames(3);
  receive(SP_UI_OPEN{.i32UINumber = int(enum_UICon::UICon_Mugong_New)});
  ASSERT_TRUE(isOpen(enum_UICon::UICon_Mugong_New));
  press(Key('K'));
  EXPECT_FALSE(isOpen(enum_UICon::UICon_Mugong_New));
}

TEST_F(Keys, OneThatWasRefusedClosesNothingThatHisFingerOpens) {
  press(Key('K'));
  receive(SP_UI_OPEN{.i32Result = 1, .i32UINumber = int(enum_UICon::UICon_Mugong_New)});
  frames(3);
  Finger([this] { frame(); }, 0.02).tapAt(control("Button_Inven")->object().screenRect().center());
  ASSERT_TRUE(isOpen(enum_UICon::UICon_Inven));
  press(Key('K'));
  EXPECT_TRUE(isOpen(enum_UICon::UICon_Inven));
}

TEST_F(Keys, WhereAKeyIsChosenTheOneThatOpenedTheWindowClosesNothing) {
  press(Key('I'));
  ASSERT_TRUE(isOpen(enum_UICon::UICon_Inven));
  UIManager::UIOpen(enum_UICon::UICon_KeySetting);
  ASSERT_TRUE(isOpen(enum_UICon::UICon_KeySetting));
  shown<UICon_KeySetting>()->ListenKeyUICon->listenFor(map);
  press(Key('I'));
  EXPECT_TRUE(isOpen(enum_UICon::UICon_KeySetting));
}

TEST_F(Keys, NeitherKeysNorStickPlayWhileSomebodyTalksOrPowerIsSaved) {
  SceneObject& speaker = SceneObject::create("speaker");
  const auto nothingHappens = [&] {
    forgetSent();
    press(Key('P'));
    press(Key::Up, true);
    EXPECT_EQ(sentInAll(), 0u);
    EXPECT_EQ(PlayerControl::joystick.y, 0);
    release(Key::Up);
    PlayerControl::joystick = {0, 1};  // a thumb that still pushes the stick
    frames(3);
    EXPECT_EQ(sentInAll(), 0u);
    PlayerControl::joystick = {};
  };
  UIManager::UIInvisibleInut(speaker);
  nothingHappens();
  UIManager::UIInvisibleRemove(speaker);
  UIManager::SetSaveMode(true);
  nothingHappens();
}

TEST_F(Keys, ASetIsChangedAsByItsButton) {
  PlayData::_iPresetCount = 2;
  UIManager::UpdateItem();
  frames(3);
  const int first = int(Key::F1);
  for (const int set : {0, 2}) {  // one is worn, the other isn't open yet
    press(Key(first + set));
    UIManager::AllUIClose(false);
    frames(3);
    EXPECT_EQ(sentCount<CP_USER_PRESET>(), 0);
  }
  press(Key(first + 1));
  EXPECT_EQ(sent<CP_USER_PRESET>().i32PresetNumber, 1);
}

TEST_F(Keys, HeldArrowsSteerUntilTheyAreLetGo) {
  press(Key::Up, true);
  press(Key::Right, true);
  EXPECT_NEAR(PlayerControl::joystick.x, 0.7, 0.02);
  release(Key::Up);
  EXPECT_EQ(PlayerControl::joystick.y, 0);
  release(Key::Right);
  EXPECT_EQ(PlayerControl::joystick.x, 0);
}

TEST_F(Keys, AnInvitationLeavesThemInTheHandsOfWhoPlays) {
  press(Key::Up, true);
  UIManager::ConfirmWin_Party(PartyUIState::PartyInvitedResponse, "갑돌이", 0);
  ASSERT_TRUE(isOpen(enum_UICon::UICon_ConfirmWin_Party));
  EXPECT_EQ(PlayerControl::joystick.y, 1);
  release(Key::Up);
  press(Key('I'));
  EXPECT_TRUE(isOpen(enum_UICon::UICon_Inven));
  press(Key::Up, true);  // while he looks into his bag
  EXPECT_EQ(PlayerControl::joystick.y, 0);
}
TEST_F(Keys, WhoHasNamedWhomHeInvitesOpensNothingByWritingOn) {
  UIManager::ConfirmWin_Party(PartyUIState::PartyInvite, "", 0);
  ASSERT_TRUE(isOpen(enum_UICon::UICon_ConfirmWin_Party));
  for (const Key key : {Key::Return, Key('I')}) press(key);
  EXPECT_FALSE(isOpen(enum_UICon::UICon_Inven));
}

TEST_F(Keys, ANewKeyTakesItFromTheOtherSlotOnceItIsSaved) {
  auto& screen = open<UICon_KeySetting>();
  screen.ListenKeyUICon->listenFor(bag);
  press(Key('M'));
  EXPECT_TRUE(shows("_warnText"));
  press(Key::Alt);  // no slot may have it
  EXPECT_EQ(text("_curKeyText", {&screen.ListenKeyUICon->object()}), "M");
  const std::string refusal = text("_feedbackText");
  press(Key('M'));
  EXPECT_NE(text("_feedbackText"), refusal);
  click("OnApplyButtonClicked");
  frame();
  EXPECT_EQ(screen.keyOf(bag), 'm');
  EXPECT_EQ(screen.keyOf(map), 0);
  EXPECT_EQ(Shortcuts::ShortCutKeys[size_t(bag)], 'i');
  tap("KeySettingSaveButton");
  Shortcuts::load();  // another start
  EXPECT_EQ(Shortcuts::ShortCutKeys[size_t(bag)], 'm');
  EXPECT_EQ(Shortcuts::ShortCutKeys[size_t(map)], 0);
  screen.ListenKeyUICon->listenFor(bag);
  screen.Close();
  frames(3);
  press(Key('M'));
  EXPECT_TRUE(isOpen(enum_UICon::UICon_Inven));
  open<UICon_KeySetting>();
  EXPECT_FALSE(screen.ListenKeyUICon->activeSelf()) << "it waits for no key any more";
}

TEST_F(Keys, ASlotThatNobodyKnowsIsLeftOutOfTheList) {
  auto& table = TextDataHolder::GetTextData_ShortcutInfo().dicShortcutDefault;
  constexpr int damaged = 99;
  table.add(damaged, {.shortcutIndex = damaged});
  open<UICon_KeySetting>().ClickMainTab(1);
  frames(2);
  table.erase(damaged);
  EXPECT_NE(text("Text_Header", row(0)), "") << "it would stand above the first heading";
}
}  // namespace
