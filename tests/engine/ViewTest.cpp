#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/InputState.h"
#include "engine/TempFolder.h"
#include "engine/base/Clock.h"
#include "engine/content/Localization.h"
#include "engine/draw/Sprites.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Folders.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/LongPress.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/View.h"

namespace {
struct FriendRow : View {
  WIDGETS(Text_Name)
};
struct FriendScreen : View {
  WIDGETS(Text_Count, Image_Icon, Slider_Amount, Input_Name)
  CLICKS(ClickAdd) CLICKS_EACH(3, ClickTab) Children<FriendRow> rows{this, "FriendRow", 2};
  int added = 0, tab = -1;
  void ClickAdd() { ++added; }
  void ClickTab(int index) { tab = index; }
};

struct ViewTest : testing::Test {
  ViewTest() {
    Clock::useVirtual({});
    Clock::restart();
    Engine::start(nullptr);
    Screen::resize(1920, 1080);
  }
  ~ViewTest() override { Engine::stop(); }
  static void tap(const SceneObject& object) {
    const Vec2 at = object.screenRect().center();
    Pointer::down(0, at);
    Pointer::up(0, at);
  }
  Canvas& canvas = Canvas::create("Canvas", 0);
  SceneObject& root = SceneObject::create("Screen", &canvas.object());
};

TEST_F(ViewTest, WithoutALayoutEveryOperationHasAButton) {
  FriendScreen& screen = root.add<FriendScreen>();
  tap(*root.child("ClickAdd"));
  tap(*root.child("ClickTab:2"));
  EXPECT_EQ(screen.added, 1);
  EXPECT_EQ(screen.tab, 2);
  screen.rows[1].Text_Name = "청룡";
  screen.Text_Count = screen.rows[1].Text_Name;
  screen.rows[1].Text_Name = 7;
  EXPECT_EQ(screen.Text_Count.text(), "청룡");
}

TEST_F(ViewTest, ALayoutPlacesWidgetsAndBindsOperationsAndWhatItLacksIsHidden) {
  Layouts::buildFrom(R"({"children": [
    {"name": "Text_Count", "kind": "text", "anchor": "top right", "at": [10, 20, 100, 40], "text": "0"},
    {"name": "Tab", "kind": "button", "anchor": "bottom left", "at": [0, 0, 50, 50], "click": "ClickTab:1", "repeat": 2, "step": [60, 0]}]})",
                     root);
  root.setSize({800, 600});
  FriendScreen& screen = root.add<FriendScreen>();
  EXPECT_TRUE(screen.Text_Count.inLayout());
  EXPECT_FALSE(screen.Image_Icon.inLayout());
  EXPECT_FALSE(screen.Image_Icon.shown());
  const Rect count = screen.Text_Count.object().screenRect(), all = root.screenRect();
  EXPECT_FLOAT_EQ(count.x + count.width, all.x + all.width - 10);
  EXPECT_FLOAT_EQ(count.y + count.height, all.y + all.height - 20);
  tap(*root.child("Tab1"));
  EXPECT_EQ(screen.tab, 1);
}

TEST_F(ViewTest, ALayoutThatIsNestedForEverIsRefused) {
  std::string text;
  for (int i = 0; i < 30'000; ++i) text += R"({"children": [)";
  for (int i = 0; i < 30'000; ++i) text += "]}";
  EXPECT_THROW(Layouts::buildFrom(text, root), Failure);
  EXPECT_TRUE(root.children().empty());
}

TEST_F(ViewTest, AValueTellsOnlyOfAChangeAndNeverLeavesItsRange) {
  FriendScreen& screen = root.add<FriendScreen>();
  std::vector<float> told;
  screen.Slider_Amount.range(1, 10, true);
  screen.Slider_Amount.onChange([&](float v) { told.push_back(v); });
  screen.Slider_Amount.value(4.4f);
  screen.Slider_Amount.value(4);
  screen.Slider_Amount.setQuietly(6.0f);
  screen.Slider_Amount.value(99);
  screen.Slider_Amount.value(0.0f / 0.0f);
  EXPECT_EQ(told, (std::vector<float>{4, 10, 1}));
}

struct Hud : View {
  WIDGETS(Toggle_Auto, Drop_Channel, Button_Mail)
  CLICKS(ClickAuto, ClickChannel, ClickMail, ClickLocked)
  std::string told;
  void ClickAuto(bool on) { told += on ? "auto " : "manual "; }
  void ClickChannel(int line) { told += "channel" + std::to_string(line) + " "; }
  void ClickMail() { told += "mail "; }
  void ClickLocked() { told += "locked "; }
};
TEST_F(ViewTest, TheLayoutsOperationsFollowValuesAndCanBeSwitched) {
  Layouts::buildFrom(
      R"({"children": [{"name": "Toggle_Auto", "kind": "toggle", "at": [0, 0, 50, 50], "click": "ClickAuto"},
    {"name": "Drop_Channel", "kind": "dropdown", "at": [100, 0, 90, 50], "click": "ClickChannel"},
    {"name": "Button_Mail", "kind": "button", "at": [200, 0, 50, 50], "click": ["ClickMail", "ClickLocked"]}]})",
      root);
  Hud& hud = root.add<Hud>();
  hud.Drop_Channel.options({"문파", "전체"});
  tap(hud.Toggle_Auto.object());
  hud.Toggle_Auto.on(false);
  hud.Toggle_Auto.on(false);
  hud.Drop_Channel.value(7);
  EXPECT_EQ(hud.Drop_Channel.text(), "전체");
  hud.Drop_Channel.setQuietly(0.0f);
  EXPECT_EQ(hud.Drop_Channel.text(), "문파");
  EXPECT_EQ(std::exchange(hud.told, {}), "auto manual channel1 ");
  hud.Button_Mail.clicks().fixed[0].on = false;
  tap(hud.Button_Mail.object());
  hud.Button_Mail.interactable(false);
  tap(hud.Button_Mail.object());
  EXPECT_EQ(hud.told, "locked ");
}

TEST_F(ViewTest, AFailingListenerCostsOneLineAndNobodyElseTheNews) {
  FriendScreen& screen = root.add<FriendScreen>();
  int heard = 0;
  screen.Slider_Amount.onChange([](float) { throw Failure("no such item"); });
  screen.Slider_Amount.onChange([&](float) { ++heard; });
  Log::forget();
  screen.Slider_Amount.value(1);
  EXPECT_EQ(heard, 1);
  EXPECT_EQ(Log::recent().size(), 1u);
  EXPECT_TRUE(Log::has("a changed value: no such item"));
}

TEST_F(ViewTest, ACopyIsAViewOfItsOwn) {
  FriendScreen& screen = root.add<FriendScreen>();
  screen.Text_Count = "3";
  screen.rows[1].Text_Name = "청룡";
  screen.Text_Count.onClick([&] { ++screen.added; });
  SceneObject& other = root.copy();
  FriendScreen& copied = *other.get<FriendScreen>();
  EXPECT_EQ(copied.Text_Count.text() + copied.rows[1].Text_Name.text(), "3청룡");
  copied.rows[1].Text_Name = "백호";
  EXPECT_EQ(screen.rows[1].Text_Name.text(), "청룡");
  tap(*other.child("ClickAdd"));
  copied.Text_Count.click();
  EXPECT_EQ(copied.added, 1);
  EXPECT_EQ(screen.added, 0);
}

TEST_F(ViewTest, TypingHappensAtTheCaret) {
  FriendScreen& screen = root.add<FriendScreen>();
  Control& field = screen.Input_Name.control();
  screen.Input_Name.limit(6);
  std::string ended;
  screen.Input_Name.onEndEdit([&](const std::string& text) { ended = text; });
  auto press = [](std::initializer_list<Key> keys) {
    for (Key key : keys) Input::feed({.kind = InputKind::Key, .key = key});
    Engine::frame(0.02);
  };
  auto type = [](const char* text) {
    Input::feed({.kind = InputKind::Text, .text = text});
    Engine::frame(0.02);
  };
  type("nobody listens");
  tap(field.object());
  type("한길동");
  press({Key::Home, Key::Delete});
  type("홍\n");
  press({Key::End, Key::Left, Key::Backspace});
  type("gil동이");  // one letter is too many
  EXPECT_EQ(field.text, "홍gil동동");
  EXPECT_EQ(field.caret(), 5u);
  tap(*root.child("ClickAdd"));
  EXPECT_EQ(ended, "홍gil동동");

  field.setText("보내", false);
  tap(field.object());
  press({Key::End});
  Input::feed({.kind = InputKind::Composing, .text = "요"});
  Engine::frame(0.02);
  tap(*root.child("ClickAdd"));
  EXPECT_EQ(ended, "보내요") << "as the player sees it";

  const auto send = [](InputKind kind, const char* text) {
    Input::feed({.kind = kind, .text = text});
    Engine::frame(0.02);
  };
  tap(field.object());
  press({Key::End});
  send(InputKind::Text, "요");
  EXPECT_EQ(field.text, "보내요") << "some input methods send it only now";
  send(InputKind::Composing, "네");
  Input::feed({.kind = InputKind::Key, .key = Key::Left});  // ends it, and comes before it
  Input::feed({.kind = InputKind::Composing});
  send(InputKind::Text, "네");
  EXPECT_EQ(field.caret(), 3u);
  press({Key::End});
  send(InputKind::Composing, "또");
  for (const char* text : {" ", "!"}) Input::feed({.kind = InputKind::Text, .text = text});  // so do these
  Input::feed({.kind = InputKind::Composing});
  send(InputKind::Text, "또");
  tap(*root.child("ClickAdd"));
  EXPECT_EQ(ended, "보내요네또 ");
}

// Phones' keyboards take back the letter that grows and write it anew.
TEST_F(ViewTest, WhatFindsNoPlaceInAFullFieldReplacesNothingThere) {
  Control& field = root.add<FriendScreen>().Input_Name.control();
  field.characterLimit = 3;
  tap(field.object());
  const auto grow = [](int back, const char* text) {
    for (int i = 0; i < back; ++i) Input::feed({.kind = InputKind::Key, .key = Key::Backspace});
    Input::feed({.kind = InputKind::Text, .text = text});
    Engine::frame(0.02);
  };
  for (const char* letters : {"가나", "ㄷ"}) grow(0, letters);
  for (const char* letters : {"다", "달"}) grow(1, letters);
  EXPECT_EQ(field.text, "가나달");
  grow(1, "다라");
  grow(1, "란");
  EXPECT_EQ(field.text, "가나다");
  grow(4, "나");  // another word in its place
  EXPECT_EQ(field.text, "나");
  grow(0, "다라마");
  tap(*root.child("ClickAdd"));
  field.focus();
  grow(1, "사");
  EXPECT_EQ(field.text, "나다사") << "what was refused earlier is forgotten";

  Input::feed({.kind = InputKind::Key, .key = Key::Backspace});
  Engine::frame(0.02);
  Input::feed({.kind = InputKind::Key, .phase = InputPhase::Ended, .key = Key::Backspace});
  grow(0, "다");
  EXPECT_FALSE(InputState::heldKeys().contains(Key::Backspace)) << "the next letter came as it was lifted";
}

// The device tells all keys first, then the text in pieces.
TEST_F(ViewTest, ALongPastedTextWithSeveralLinesEndsNothing) {
  Control& field = root.add<FriendScreen>().Input_Name.control();
  field.setText("앞뒤", false);
  tap(field.object());
  field.press(Key::End, false);
  field.press(Key::Left, false);
  field.setText("", false);
  Input::feed({.kind = InputKind::Key, .key = Key::Return});
  for (const char* piece : {"처음 온 사람도 ", "반깁니다\n", "함께해요"})
    Input::feed({.kind = InputKind::Text, .text = piece});
  Engine::frame(0.02);
  EXPECT_EQ(field.text, "처음 온 사람도 반깁니다함께해요");
}

TEST_F(ViewTest, AProposedAmountGivesWayToTheFirstDigit) {
  Control& field = root.add<FriendScreen>().Input_Name.control();
  field.digitsOnly = true;
  field.setText("10", false);
  tap(field.object());
  const auto type = [](Key key, const char* text) {
    Input::feed({.kind = InputKind::Key, .key = key});
    Input::feed({.kind = InputKind::Text, .text = text});
    Engine::frame(0.02);
  };
  type(Key('5'), "5");
  type(Key::Backspace, "50");  // a phone's keyboard writes the growing number anew
  EXPECT_EQ(field.text, "50");

  tap(*root.child("ClickAdd"));
  tap(field.object());
  type(Key('0'), "0");
  EXPECT_EQ(field.text, "500") << "his own amount stays";

  field.object().hide();
  field.object().show();
  tap(field.object());
  type(Key('7'), "7");
  EXPECT_EQ(field.text, "7") << "when the window opens again, the game proposes it";

  field.object().hide();
  field.object().show();
  tap(field.object());
  Input::setClipboard("30");
  for (const Key key : {Key::Control, Key('V')}) Input::feed({.kind = InputKind::Key, .key = key, .control = true});
  Engine::frame(0.02);
  EXPECT_EQ(field.text, "30") << "pasted";
}

TEST_F(ViewTest, AFingerFindsItsPlaceInATextThatIsLongerThanItsField) {
  Control& field = root.add<FriendScreen>().Input_Name.control();
  field.setText(std::string(300, 'o'), false);
  tap(field.object());
  const size_t first = field.caret();
  EXPECT_LT(first, 150u);
  field.press(Key::End, false);
  tap(field.object());
  EXPECT_NEAR(double(field.caret()), 300 - double(first), 2) << "the end shows, not the beginning";

  field.object().setSize({field.object().width(), 400});
  field.setText("첫 줄\n둘째 줄\n셋째 줄", false);
  tap(field.object());
  EXPECT_GT(field.caret(), 3u);
  EXPECT_LT(field.caret(), 9u) << "in the line that was touched";
  field.press(Key::Return, false);
  EXPECT_EQ(std::count(field.text.begin(), field.text.end(), '\n'), 3) << "there is room for one more line";

  std::string lines;
  for (int i = 10; i < 40; ++i) lines += std::to_string(i) + "\n";
  field.setText(lines, false);
  field.press(Key::End, false);
  tap(field.object());
  EXPECT_GT(field.caret(), 60u) << "the last lines show";
}

TEST_F(ViewTest, ATapOnTheFieldBringsAClosedKeyboardBack) {
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  ASSERT_EQ(SDL_InitSubSystem(SDL_INIT_VIDEO), 0);
  SceneObject& field = root.add<FriendScreen>().Input_Name.object();
  for (int tapped = 0; tapped < 2; ++tapped) {
    SDL_StopTextInput();  // by the system
    Engine::frame(0.02);
    EXPECT_FALSE(TextEntry::current()) << "he has written what he wanted";
    tap(field);
    EXPECT_TRUE(SDL_IsTextInputActive());
  }
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  unsetenv("SDL_VIDEODRIVER");
}

TEST_F(ViewTest, ALinkInATextTellsItsTargetAndTheRestBelongsToTheRow) {
  root.setSize({400, 40});
  Control& row = root.add<Control>();
  int clicked = 0;
  std::string target;
  Widget(row).onClick([&] { ++clicked; });
  SceneObject& line = SceneObject::create("line", &root);
  line.stretch();
  Widget text(line.add<Control>());
  text = "팝니다 <a href=\"77\">[청룡검]</a>";
  text.onLink([&](const std::string& link) { target = link; });
  const Rect link = textAnchors(text.text(), text.style(), 400, 40).at(0).area, all = line.screenRect();
  auto press = [&](float x) {
    Pointer::down(0, {all.x + x, all.center().y});
    Pointer::up(0, {all.x + x, all.center().y});
  };
  press(link.center().x);
  EXPECT_EQ(target, "77");
  EXPECT_EQ(clicked, 0);
  press(link.x / 2);
  EXPECT_EQ(clicked, 1);
}

TEST_F(ViewTest, AThumbThatRollsOffTheRimPressesTheButtonAndOneThatSlidesAwayDoesNot) {
  root.setSize({100, 100});
  int clicked = 0;
  Widget(root.add<Control>()).onClick([&] { ++clicked; });
  const Vec2 rim = root.screenRect().center() - Vec2{48, 0};
  for (const float way : {10.0f, 60.0f}) {
    Pointer::down(0, rim);
    Pointer::up(0, rim - Vec2{way, 0});
    EXPECT_EQ(clicked, 1) << way;
  }
}

TEST_F(ViewTest, ALongPressIsNoClick) {
  root.setSize({100, 100});
  int clicked = 0, held = 0;
  Widget(root.add<Control>()).onClick([&] { ++clicked; });
  root.add<LongPress>().done = [&] { ++held; };
  const Vec2 at = root.screenRect().center();
  for (int frames : {10, 40}) {  // 0.2 and 0.8 seconds
    Pointer::down(0, at);
    for (int i = 0; i < frames; ++i) Engine::frame(0.02);
    Pointer::up(0, at);
  }
  EXPECT_EQ(clicked, 1);
  EXPECT_EQ(held, 1);
}

TEST_F(ViewTest, APictureIsTouchedWhereItIsSeen) {
  Sprites::add("map", {"island", makePicture(2, 1, {0x00000000, 0xFFFFFFFF}), {}, 0});
  root.setSize({100, 100});
  Control& island = root.add<Control>();
  island.spriteName = "island";
  island.touchable = true;
  island.touchedFrom = 0.1f;
  const Rect area = root.screenRect();
  EXPECT_FALSE(Pointer::under({area.x + 20, area.center().y}));
  EXPECT_TRUE(Pointer::under({area.x + 80, area.center().y}));
  Sprites::removeAtlas("map");
}

TEST_F(ViewTest, LabelsFollowTheLanguageAlsoWhileTheyAreHidden) {
  FriendScreen& screen = root.add<FriendScreen>();
  screen.Text_Count.key("UI.FRIENDS");
  EXPECT_EQ(screen.Text_Count.text(), "UI.FRIENDS");
  root.hide();
  Localization::import("Key,Korean,English\nUI.FRIENDS,친구,Friends\n");
  EXPECT_EQ(screen.Text_Count.text(), "친구");
  Localization::setLanguage("English");
  EXPECT_EQ(screen.Text_Count.text(), "Friends");
  screen.Text_Count = "3";
  Localization::clear();
  EXPECT_EQ(screen.Text_Count.text(), "3");
}

TEST_F(ViewTest, ABrokenLayoutCostsOneLineAndTheScreenIsLaidOutAllTheSame) {
  TempFolder folder;
  for (const char* broken :
       {"{\"children\": [", R"({"children": [{"name": "ClickAdd"}, {"name": "Text_Count", "size": "large"}]})"}) {
    folder.write("(anonymous namespace)::FriendScreen.json", broken);
    Layouts::setFolder(folder / "");
    Log::forget();
    SceneObject& node = SceneObject::create("Screen", &canvas.object());
    FriendScreen& screen = node.add<FriendScreen>();
    EXPECT_EQ(Log::recent().size(), 1u);
    tap(*node.child("ClickAdd"));
    EXPECT_EQ(screen.added, 1);
    node.hide();
  }
  Layouts::setFolder(Folders::project() + "/assets/layouts");
}

TEST_F(ViewTest, ATapWithinOneFrameIsSeenToBeginAndToEnd) {
  root.add<Control>().touchable = true;
  root.setSize({100, 100});
  for (InputPhase phase : {InputPhase::Began, InputPhase::Ended})
    Input::feed({.kind = InputKind::Touch, .phase = phase, .id = 3, .position = {960, 540}});
  std::vector<InputPhase> seen;
  for (int i = 0; i < 3; ++i) {
    Engine::frame(0.02);
    for (const Touch& touch : InputState::touches()) {
      seen.push_back(touch.phase);
      EXPECT_TRUE(touch.overCanvas);
    }
  }
  EXPECT_EQ(seen, (std::vector{InputPhase::Began, InputPhase::Ended}));

  int ended = 0;
  for (InputPhase phase : {InputPhase::Began, InputPhase::Ended, InputPhase::Began, InputPhase::Ended})
    Input::feed({.kind = InputKind::Touch, .phase = phase, .id = 3, .position = {960, 540}});
  for (int i = 0; i < 3; ++i) {
    Engine::frame(0.02);
    for (const Touch& touch : InputState::touches()) ended += touch.phase == InputPhase::Ended;
  }
  EXPECT_EQ(ended, 2);
}

TEST_F(ViewTest, AFingerAtTheVeryEdgeIsOnTheScreenUntilACallComesIn) {
  root.stretch();
  root.add<Control>().touchable = true;
  Input::feed({.kind = InputKind::Touch, .id = 3, .position = {1920, 0}});
  Engine::frame(0.02);
  ASSERT_EQ(InputState::touches().size(), 1u);
  EXPECT_TRUE(InputState::touches().front().overCanvas);
  Input::feed({.kind = InputKind::FocusLost});
  Engine::frame(0.02);
  EXPECT_TRUE(InputState::touches().empty()) << "nobody tells where it was lifted";
}

TEST_F(ViewTest, AFingerOnAListScrollsItAndPressesNothing) {
  root.setSize({400, 400});
  ScrollView& list = root.add<ScrollView>();
  list.setContentSize({0, 2000});
  SceneObject& button = SceneObject::create("row", &list.content());
  button.placement = {{0, 1}, {1, 1}, {0.5f, 1}, {}, {0, 100}};
  int clicked = 0, heard = 0;
  Widget(button.add<Control>()).onClick([&] { ++clicked; });
  list.scrolled.push_back([&](Vec2) { ++heard; });
  Engine::frame(0.02);
  heard = 0;
  const Vec2 at = button.screenRect().center();
  Pointer::down(0, at);
  for (int i = 1; i <= 10; ++i) Pointer::move(0, at + Vec2{0, 10.0f * i});
  Engine::frame(0.02);
  EXPECT_EQ(heard, 1);
  Pointer::up(0, at + Vec2{0, 100});
  EXPECT_NEAR(list.offset().y, 100, 12);  // a finger's first steps may still be a tap
  EXPECT_EQ(clicked, 0);
  for (int i = 0; i < 5; ++i) Engine::frame(0.02);
  EXPECT_GT(list.offset().y, 110);  // it ran on
  button.stretch();
  for (const int clicks : {0, 1}) {  // the first tap only stops it
    for (const auto act : {Pointer::down, Pointer::up}) act(0, root.screenRect().center());
    EXPECT_EQ(clicked, clicks);
  }
  list.setNormalizedPosition({0, 0});
  EXPECT_NEAR(list.offset().y, 1600, 0.1f);

  clicked = 0;
  list.velocity = {0, 3000};
  for (int i = 0; i < 3; ++i) Engine::frame(0.02);
  for (const auto act : {Pointer::down, Pointer::up}) act(0, root.screenRect().center());
  EXPECT_EQ(clicked, 1) << "at its end it stands";
  Pointer::down(0, at);
  Pointer::move(0, at - Vec2{30, 5});
  Pointer::move(0, at - Vec2{40, 90});
  Pointer::up(0, at - Vec2{40, 90});
  EXPECT_LT(list.offset().y, 1530) << "the thumb began a little sideways";

  list.setNormalizedPosition({0, 0});
  root.setSize({400, 1000});  // the device is unfolded
  Engine::frame(0.02);
  EXPECT_NEAR(list.offset().y, 1000, 0.1f) << "nothing is empty below its end";
  list.setContentSize({0, 1600});  // what was unfolded in it is folded again
  Engine::frame(0.02);
  EXPECT_NEAR(list.offset().y, 600, 0.1f) << "nor then";
}

TEST_F(ViewTest, AThumbThatSlidesOnAListWithoutMoreToSeeTapsAndASwipeDoesNot) {
  root.setSize({400, 400});
  root.add<ScrollView>();
  SceneObject& row = SceneObject::create("row", &root.get<ScrollView>()->content());
  row.stretch();
  int clicked = 0;
  Widget(row.add<Control>()).onClick([&] { ++clicked; });
  const Vec2 at = row.screenRect().center();
  for (const float way : {30.0f, 90.0f}) {
    Pointer::down(0, at);
    for (float far = 10; far <= way; far += 10) Pointer::move(0, at + Vec2{0, far});
    Pointer::up(0, at + Vec2{0, way});
    EXPECT_EQ(clicked, 1) << way;
  }
}

TEST_F(ViewTest, AFingerThatMeansTheListAroundASliderLeavesItsValue) {
  root.setSize({400, 400});
  ScrollView& list = root.add<ScrollView>();
  list.setContentSize({0, 2000});
  Control& slider = SceneObject::create("slider", &list.content()).add<Control>();
  slider.object().placement = {{0, 1}, {1, 1}, {0.5f, 1}, {}, {0, 100}};
  slider.kind = Control::Kind::Slider;
  slider.touchable = true;
  const auto drag = [&](Vec2 way) {
    const Vec2 from = slider.object().screenRect().center();
    Pointer::down(0, from);
    Pointer::move(0, from + way);
    Pointer::up(0, from + way);
  };
  drag({60, 10});
  EXPECT_NEAR(slider.value, 0.65f, 0.01f);
  EXPECT_EQ(list.offset().y, 0);
  drag({10, 30});
  EXPECT_NEAR(slider.value, 0.65f, 0.01f);
  EXPECT_NEAR(list.offset().y, 30, 0.1f);
  list.velocity = {0, 1000};
  for (const float expected : {0.65f, 0.5f}) {  // the first tap only stops it
    drag({});
    EXPECT_NEAR(slider.value, expected, 0.01f);
  }
}

TEST_F(ViewTest, TheWheelMovesTheListAroundOneThatCannotGoOn) {
  root.setSize({400, 400});
  ScrollView& list = root.add<ScrollView>();
  list.setContentSize({0, 2000});
  ScrollView& inner = SceneObject::create("row", &list.content()).add<ScrollView>();
  inner.object().placement = {{0, 1}, {1, 1}, {0.5f, 1}, {}, {0, 100}};
  inner.setContentSize({900, 130});
  const Vec2 at = inner.object().screenRect().center();
  for (const float expected : {0, 60}) {
    Pointer::wheel(at, -1);
    EXPECT_NEAR(inner.offset().y, 30, 0.1f);
    EXPECT_NEAR(list.offset().y, expected, 0.1f);
  }
  inner.horizontal = true;
  inner.vertical = false;
  Pointer::wheel(at, 1);
  EXPECT_NEAR(list.offset().y, 0, 0.1f);
  EXPECT_EQ(inner.offset().x, 0) << "the wheel runs down, not to the side";
}

TEST_F(ViewTest, WhatIsHungOnACanvasIsSeenThereWithAllBelow) {
  SceneObject& plate = SceneObject::create("plate");
  Control& name = SceneObject::create("name", &plate).add<Control>();
  name.touchable = true;
  name.object().setSize({100, 40});
  name.object().setLocalPosition({0, 60, 0});
  plate.setParent(&canvas.object(), false);
  EXPECT_TRUE(Pointer::under(Screen::size() / 2 + Vec2{40, 70}));
  EXPECT_FALSE(Pointer::under(Screen::size() / 2));
}

TEST_F(ViewTest, ACoverTakesTheTapsFromWhatLiesBelow) {
  FriendScreen& screen = root.add<FriendScreen>();
  SceneObject& cover = SceneObject::create("cover", &canvas.object());
  cover.stretch();
  cover.add<Control>().touchable = true;
  tap(*root.child("ClickAdd"));
  EXPECT_EQ(screen.added, 0);
  cover.hide();
  tap(*root.child("ClickAdd"));
  EXPECT_EQ(screen.added, 1);
}
}  // namespace
