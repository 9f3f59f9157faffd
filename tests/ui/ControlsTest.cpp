// What layouts put on labels, fields, toggles and pictures.
#include "devtools/Finger.h"
#include "devtools/TextTools.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Taps.h"
#include "engine/ui/TextEntry.h"
#include "engine/world/TileMap.h"
#include "startup/EndpointUrls.h"
#include "Parts.h"
#include "support/Touch.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UILock.h"
#include "ui/services/LogToTextScript.h"
#include "ui/services/SceneParts.h"
#include "ui/widgets/ExperienceBar.h"
#include "ui/widgets/InputExtensions.h"
#include "ui/widgets/Masks.h"
#include "ui/widgets/RangeSlider.h"
#include "ui/widgets/SimpleTimed.h"
#include "ui/widgets/TextMotion.h"

namespace {
void press(Key key) { Input::feed({.kind = InputKind::Key, .phase = InputPhase::Began, .key = key}); }

struct Controls : Client {};

TEST_F(Controls, OnlyTheBackspaceAfterTheLastLetterIsReported) {
  SceneObject& object = node();
  Control& field = *object.control;
  field.kind = Control::Kind::Input;
  int told = 0;
  object.add<CheckBackSpaceOnEmpty>().Event_BackSpaceOnEmpty.add([&](const Ref<Control>& which) {
    EXPECT_EQ(which.get(), &field);
    ++told;
  });
  press(Key::Backspace);
  frame();
  EXPECT_EQ(told, 0);  // nobody writes here
  field.setText("가나", false);
  field.focus();
  frame();
  for (int expected : {0, 0, 1, 2}) {
    press(Key::Backspace);
    frame();
    EXPECT_EQ(told, expected);
  }
  press(Key::Backspace);
  press(Key::Return);  // leaves the field in the same frame
  frame();
  EXPECT_EQ(told, 3);
}

TEST_F(Controls, AHintThatIsTooLongEndsInItsField) {
  constexpr int field = 200, all = 400, high = 60;
  SceneObject& object = node({field, high});
  object.control->kind = Control::Kind::Input;
  object.control->placeholder = "새벽안개속을홀로걷는나그네 : 내용을 입력하세요.";
  const auto painter = Painter::memory(all, high);
  painter->begin(colors::black);
  painter->setScale({0, 0}, 1);
  TextEntry::draw(*painter, *object.control, {0, 0, field, high}, {.size = 28}, 1, 1);
  painter->end();
  const std::vector<uint32_t> pixels = picturePixels(*painter->frame());
  int within = 0, beside = 0;
  for (size_t i = 0; i < pixels.size(); ++i) (int(i % all) < field ? within : beside) += pixels[i] != pixels.back();
  EXPECT_GT(within, 0);
  EXPECT_EQ(beside, 0);
}

TEST_F(Controls, WhatAThumbJustMissesIsTheNearerButton) {
  SceneObject& row = node({600, 100});                                                   // a button too
  SceneObject &left = node({60, 60}, {-40, 0}, &row), &right = node({60, 60}, {40, 0});  // both lie on it
  for (SceneObject* button : {&row, &left, &right}) {
    button->control->kind = Control::Kind::Button;
    button->control->touchable = true;
  }
  left.control->reach = right.control->reach = 40;
  const std::pair<float, SceneObject*> taps[] = {{-40, &left}, {-12, &left}, {-4, &left},
                                                 {4, &right},  {12, &right}, {200, &row}};
  const Vec2 middle = row.screenRect().center();
  for (auto& [x, button] : taps) EXPECT_EQ(Pointer::under(middle + Vec2{x, 0}), button) << x;
}

TEST_F(Controls, ASecondTapOnAButtonThatHasGoneReachesNothingBehindIt) {
  SceneObject& behind = node();
  SceneObject& closes = node();
  int reached = 0;
  for (SceneObject* one : {&behind, &closes}) one->control->touchable = true;
  behind.control->clicks.added.push_back([&] { ++reached; });
  const auto tap = [this] {
    for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended}) {
      Input::feed({.kind = InputKind::Touch, .phase = phase, .id = 1, .position = {960, 540}});
      frame();
    }
  };
  tap();
  closes.setActive(false);  // what it opens has come, a frame later
  tap();
  EXPECT_EQ(reached, 0);
  advance(0.4);
  tap();
  EXPECT_EQ(reached, 1);
}

TEST_F(Controls, OnlyTheCoverItselfKeepsHimFromTappingAgain) {
  SceneObject& button = node();
  int taps = 0;
  button.control->touchable = true;
  button.control->clicks.added.push_back([&] { ++taps; });
  const auto tap = [&] {
    for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended}) {
      Input::feed({.kind = InputKind::Touch, .phase = phase, .id = 1, .position = {960, 540}});
      frame();
    }
  };
  UIManager::UILock_Lock(0);
  tap();
  EXPECT_EQ(taps, 0);
  UIManager::UILock_Unlock(0);
  tap();
  EXPECT_EQ(taps, 1);
}

TEST_F(Controls, AWindowThatLoadsTakesNoTapFromAFingerThatIsDown) {
  SceneObject& button = node();
  int taps = 0;
  button.control->touchable = true;
  button.control->clicks.added.push_back([&] { ++taps; });
  const auto feed = [this](InputPhase phase, Vec2 place = {960, 540}) {
    Input::feed({.kind = InputKind::Touch, .phase = phase, .id = 1, .position = place});
    frame();
  };
  const auto loadsMeanwhile = [&](Vec2 lifted) {
    UIManager::_UIOpen_Lock->hide();
    feed(InputPhase::Began);
    UIManager::_UIOpen_Lock->show();
    feed(InputPhase::Ended, lifted);
    advance(0.4);
    return taps;
  };
  EXPECT_EQ(loadsMeanwhile({960, 540}), 1);
  EXPECT_EQ(loadsMeanwhile({960, 100}), 1) << "he has slid off it";
  for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended}) feed(phase);
  EXPECT_EQ(taps, 1);
  UIManager::_UIOpen_Lock->hide();
}

TEST_F(Controls, WhatHeHasAskedForTakesHisNextTapAtOnceThoughItComesLate) {
  SceneObject &asks = node({100, 100}, {-300, 0}), &window = node({100, 100});
  int taps = 0;
  for (SceneObject* one : {&asks, &window}) one->control->touchable = true;
  window.control->clicks.added.push_back([&] { ++taps; });
  const auto tap = [&](const SceneObject& one) {
    const Vec2 place = one.screenRect().center();
    for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended}) {
      feedTouch(phase, place);
      frame();
    }
  };
  for (const double late : {0.1, 1.0}) {
    tap(asks);
    advance(late);
    Taps::changes(window);
    tap(window);
  }
  EXPECT_EQ(taps, 2);
}

TEST_F(Controls, WhoHammersWhereHeIsAskedAnswersNothingAndWhoTapsEachHalfSecondDoes) {
  SceneObject &button = node({100, 100}), &question = node({100, 100});
  bool answered = false;
  for (SceneObject* one : {&button, &question}) one->control->touchable = true;
  question.control->clicks.added.push_back([&] { answered = true; });
  Finger finger([this] { frame(); }, 0.02);
  const auto answersWith = [&](double apart) {
    answered = false;
    question.hide();
    finger.tapAt(button.screenRect().center());
    question.show();
    Taps::asks(question);
    int taps = 0;
    while (!answered && taps < 20) {
      advance(apart);
      finger.tapAt(button.screenRect().center());
      ++taps;
    }
    return taps;
  };
  EXPECT_EQ(answersWith(0.25), 20);
  advance(1);
  EXPECT_EQ(answersWith(0.45), 3);
  EXPECT_EQ(answersWith(0.65), 1);
}

TEST_F(Controls, ASecondTapAtTheRimOfATabThatHasMovedChoosesNoOther) {
  std::string chosen;
  SceneObject& tabs = node({400, 80});
  for (const auto& [name, x] : {std::pair{"a", -60.0f}, std::pair{"b", 60.0f}}) {
    Control& tab = *node({120, 80}, {x, 0}, &tabs).control;
    tab.touchable = true;
    tab.clicks.added.push_back([&chosen, name = name] { chosen += name; });
  }
  const Vec2 rim = tabs.screenRect().center() - Vec2{10, 0};
  const auto tap = [&] {
    for (const InputPhase phase : {InputPhase::Began, InputPhase::Ended}) {
      feedTouch(phase, rim);
      frame();
    }
  };
  tap();
  tabs.placement.position.x -= 30;  // the chosen one comes to the middle
  tap();
  EXPECT_EQ(chosen, "a");
  advance(0.4);
  tap();
  EXPECT_EQ(chosen, "ab");
}

TEST_F(Controls, AToggleHasItsColourFromTheStart) {
  SceneObject& object = node();
  object.control->kind = Control::Kind::Toggle;
  auto& colours = object.add<ToggleTextColorSetter>();
  colours._onColor = colors::green;
  colours._offColor = colors::red;
  frame();
  EXPECT_EQ(object.control->style.color, colors::red);
  object.control->click();
  EXPECT_EQ(object.control->style.color, colors::green);
}

TEST_F(Controls, AButtonUnderTheMouseIsNoLargerWhenItShowsAgain) {
  SceneObject& button = node();
  button.control->touchable = true;
  button.add<MouseOverFeedback>();
  float other = 0;
  tween(button, 0, 1, 0.5, [&](float v) { other = v; });
  Pointer::move(-1, button.screenRect().center());
  advance(0.3);
  EXPECT_FLOAT_EQ(button.localScale.x, 1.1f);
  advance(0.3);
  EXPECT_EQ(other, 1);  // what else moves on it goes on
  button.hide();
  button.show();
  EXPECT_EQ(button.localScale.x, 1);
}

TEST_F(Controls, ALabelThatRanThroughItsBoxStandsAsBefore) {
  SceneObject& row = node({400, 60});
  SceneObject& name = node({200, 60}, {-80, 3}, &row);
  name.control->text = "여섯 글자보다 긴 이름";
  const TextStyle before = name.control->style;
  auto& ticker = node().add<Scrolling_Text>();
  for (int i = 0; i < 2; ++i) {
    ticker.Start_Scrolling(name.control, 5);
    EXPECT_FALSE(name.control->style.wrap);
    advance(0.5);
    EXPECT_NE(name.placement.position.x, -80);
  }
  ticker.Start_Scrolling(nullptr, 5);
  EXPECT_EQ(name.placement.position, (Vec2{-80, 3}));
  EXPECT_EQ(name.control->style.align, before.align);
  EXPECT_TRUE(name.control->style.wrap);
  ticker.Start_Scrolling(name.control, 5);
  row.destroy();
  advance(0.1);
  EXPECT_FALSE(ticker.bScrolling());

  SceneObject& own = node({100, 40}, {50, 0});
  auto& moving = own.add<MovingString>();
  own.control->text = "아주 길고 긴 제작 재료의 이름이 여기에 있습니다";
  moving.SetString();
  advance(1);
  EXPECT_NEAR(own.placement.position.x, -10, 2);
  own.hide();
  EXPECT_EQ(own.placement.position.x, 50);
  own.show();
  advance(1);
  EXPECT_NEAR(own.placement.position.x, -10, 2);
  own.control->text = "짧다";
  moving.SetString();
  advance(1);
  EXPECT_EQ(own.placement.position.x, 50);

  SceneObject& target = node({200, 40}, {20, 0});
  auto& rolling = target.add<TextRollingController>();
  target.control->text = "열두글자의긴이름입니다요";
  rolling.Play_TextRolling();
  for (int i = 0; i < 2; ++i) {
    advance(1 + rolling.length / 2);
    EXPECT_NEAR(target.placement.position.x, 20 - 45, 0.5f);
    target.hide();
    EXPECT_EQ(target.placement.position.x, 20);
    target.show();
  }
  target.control->text = "짧은 이름";
  rolling.Play_TextRolling();
  advance(2);
  EXPECT_EQ(target.placement.position.x, 20);
  EXPECT_TRUE(Log::has("텍스트 길이가 짧아서 애니메이션을 실행하지 않습니다."));
}

TEST_F(Controls, TheExperienceBarIsRightAlsoWhenItWasHidden) {
  SceneObject& object = node({900, 44});
  auto& bar = object.add<SliderMoveEff>();
  bar.StartEff(0.2f, 0.4f, 0.75f, false, "75%");
  advance(0.4);
  object.hide();
  object.show();
  EXPECT_EQ(bar.targetSliderFill.fill(), 0.75f);
  object.hide();
  bar.StartEff(0.2f, 0.4f, 0.5f, true, "new level");
  object.show();
  EXPECT_EQ(bar.targetSliderFill.fill(), 0);
  EXPECT_EQ(bar.Text_Exp.text(), "new level");
}

TEST_F(Controls, WhatALayoutPutsOnItsObjectsWorksByItself) {
  Layouts::buildFrom(R"({"children": [
    {"name": "Hint", "at": [0, 0, 300, 200], "components": {"ClosedControler": {}}, "children": [
      {"kind": "button", "name": "Cross", "at": [0, 0, 60, 60], "click": "Close"}]},
    {"name": "Banner", "text": "어서 오시오", "components": {"DelayOff": {"_DelayTime": 2}}},
    {"name": "ForTesters", "text": "시험", "components": {"DefineCheck": {"strDefine": "NobodyKnowsThis"}}},
    {"components": {"TimeOnOff": {"fTime": 1}}, "children": [{"name": "Lamp", "text": "!"}]}]})",
                     node({400, 300}));
  frames(2);
  EXPECT_TRUE(shows("Banner"));
  EXPECT_FALSE(shows("ForTesters"));
  tap("Cross");
  EXPECT_FALSE(shows("Hint"));
  for (const bool burns : {true, false, true}) {
    EXPECT_EQ(shows("Lamp"), burns);
    advance(1);
  }
  EXPECT_FALSE(shows("Banner"));
}

TEST_F(Controls, ARangeKeepsItsRulesWhateverWasSetFirst) {
  SceneObject& object = node({500, 56});
  object.hide();
  auto& range = object.add<RangeSlider>();
  range.MaxValue(9.6f);
  range.SetMax(7.4f, false);
  range.m_WholeNumbers = true;
  object.show();
  EXPECT_EQ(range.MaxValue(), 10);
  EXPECT_EQ(range.CurMaxValue(), 7);
  std::vector<float> told;
  range.onMaxValueChanged.add([&](float value) { told.push_back(value); });
  range.MaxValue(4);
  range.SetMax(4, true);  // holds already
  EXPECT_EQ(told, std::vector<float>{4});
  range.MaxValue(-3);  // no lower than the lower bound
  EXPECT_EQ(range.MaxValue(), 0);
  EXPECT_EQ(range.NomalizedCurMaxValue(), 0);
}

TEST_F(Controls, ARangeOfWholeNumbersKeepsItsLengthWhileItIsDragged) {
  SceneObject& object = node({500, 56});
  auto& range = object.add<RangeSlider>();
  range.m_WholeNumbers = true;
  range.MaxValue(10);
  range.SetMax(5, false);
  range.SetMin(2, false);
  const Rect track = object.screenRect();
  const float y = track.center().y;
  Pointer::down(0, {track.x + 175, y});
  for (float part = 0; part <= 1; part += 0.05f) {
    Pointer::move(0, {track.x + 500 * part, y});
    EXPECT_EQ(range.CurMaxValue() - range.CurMinValue(), 3) << part;
  }
  Pointer::up(0, {track.x + 500, y});
  EXPECT_EQ(range.CurMaxValue(), 10);
}

TEST_F(Controls, PartsFadeWaitAndHideAnewEachTimeTheyShow) {
  SceneObject& object = node();
  SceneObject &named = node({}, {}, &object), &other = node({}, {}, &object);
  other.hide();
  object.hide();
  auto& wait = object.add<SimpleWait>();
  wait.childs = {named};
  object.show();
  EXPECT_FALSE(named.activeSelf());
  advance(0.5);
  object.hide();
  object.show();
  advance(0.9);
  EXPECT_FALSE(named.activeSelf());
  advance(0.2);
  EXPECT_TRUE(named.activeSelf());
  EXPECT_FALSE(other.activeSelf());  // not its business

  SceneObject& flash = node();
  flash.add<SimpleFadeIn>().fadeInHold = 1;
  advance(6.1);
  EXPECT_EQ(flash.control->color.a, 0);
  flash.hide();
  flash.show();
  EXPECT_EQ(flash.control->color.a, 1);

  SceneObject& brief = node();
  brief.add<DelayOff>()._DelayTime = 0;
  EXPECT_TRUE(brief.activeSelf());
  frame();
  EXPECT_FALSE(brief.activeSelf());
}

TEST_F(Controls, AMaskFollowsTheHeightOfWhatItWatches) {
  SceneObject &watched = node({100, 100}), &mask = node();
  mask.localScale = {2, 2, 1};
  mask.add<SpriteSizeCorrect>().m_RectTransform_Target = watched;
  frame();
  watched.setSize({100, 150});
  frames(3);
  EXPECT_EQ(mask.localScale, (Vec3{2, 3, 1}));

  SceneObject& cover = node({10, 10}, {}, &watched);
  Layouts::buildFrom(R"({"components": {"EffectMaskSetting": {}}})", cover);
  frames(3);
  EXPECT_EQ(cover.size(), watched.size()) << "a layout's lies over what it hangs in";
}

TEST_F(Controls, EventPagesOpenFromTheLastToTheFirst) {
  static std::string opened;
  opened.clear();
  const Attach pages(web::OpenEventWebView, [](const std::string& page) { opened += page; });
  EventWindowManager::OpenEventWebView();
  EXPECT_EQ(opened, "");
  for (const char* number : {"0", "1", "2"}) DEFINE_URL::dic_EventUrl.set(std::string("Event_") + number, number);
  EventWindowManager::OpenEventWebView();
  EXPECT_EQ(opened, "210");
  DEFINE_URL::dic_EventUrl.clear();
}

TEST_F(Controls, PointsAreUsedAgain) {
  SceneObject& map = node();
  auto& points = map.add<PointPool>();
  points.Pool({10, 20}, 7, 0.5f, true);
  points.Pool({0, 0}, 7, 1, true);
  EXPECT_TRUE(Log::has("같은 인덱스를 생성하려고 해서 리턴처리"));
  points.Pool({30, 0}, 8, 1, false);
  EXPECT_EQ(points.used(), 2u);
  map.child("Point_1")->get<PointObject>()->Hide();
  points.Pool({5, 5}, 7, 1, true);
  EXPECT_EQ(map.children().size(), 2u);
  points.ClearPool();
  EXPECT_EQ(points.used(), 0u);
}

TEST_F(Controls, TilesThatSayWhereToWalkArentDrawnButStay) {
  SceneObject& object = SceneObject::create("Collision");
  TileMap& tiles = object.add<TileMap>();
  tiles.setTile({1, 1}, "Block");
  object.add<HideTilemapColliderOnPlay>();
  frame();
  EXPECT_FALSE(tiles.enabledInScene());
  EXPECT_EQ(tiles.tile({1, 1}), "Block");
  object.destroy();
}

TEST(TextTools, UntranslatedTextsAreFoundInCodeOnly) {
  EXPECT_EQ(FindKoreanStrings(R"code(
    // "주석"  http://somewhere
    /* "긴
       주석" */
    Log::warning(
        "경고");
    Log::log("기록 {}", 1);  char quote = '"', other = '\"';
    show("공격력 \"강\"", "plain", "https://시작");
  )code"),
            (std::vector<std::string>{R"("공격력 \"강\"")", R"("https://시작")"}));
  EXPECT_TRUE(FindKoreanStrings("/* \"끝이 없는").empty());
}

// To look at:  SNAPSHOTS=folder test_ui --gtest_filter=Pictures*
struct PicturesOfControls : Client {};
TEST_F(PicturesOfControls, AllOnOneScreen) {
  const char* folder = std::getenv("SNAPSHOTS");
  if (!folder) GTEST_SKIP() << "no folder named in SNAPSHOTS";
  auto& range = node({520, 56}, {-500, 400}).add<RangeSlider>();
  range.SetMax(0.7f, false);
  range.SetMin(0.2f, false);
  auto& met = node({520, 56}, {-500, 300}).add<RangeSlider>();
  met.SetMax(0.5f, false);
  met.SetMin(0.5f, false);
  auto& upright = node({56, 300}, {-100, 300}).add<RangeSlider>();
  upright.axis = RangeSlider::Axis::Vertical;
  upright.SetMax(0.6f, false);
  SceneObject& exp = node({900, 44}, {400, 400});
  auto& bar = exp.add<SliderMoveEff>();
  bar.SetOnly(0.4f, "Exp 40.0000%");
  bar.SetColor(colors::green, false);
  bar.Text_Lv = 42;
  node({900, 60}, {400, 300}).add<SliderMoveEff_Stat>().SetOwn(false);

  SceneObject& row = node({420, 60}, {-500, 150});
  row.control->look = "row";
  SceneObject& box = node({220, 60}, {-90, 0}, &row);
  box.control->clips = true;
  SceneObject& name = node({220, 60}, {}, &box);
  name.control->text = "여섯 글자보다 훨씬 긴 재료의 이름";
  node().add<Scrolling_Text>().Start_Scrolling(name.control, 5);
  SceneObject& level = node({160, 60}, {110, 0}, &row);
  level.control->text = "Lv. 42";

  SceneObject& list = node({260, 56}, {400, 150});
  list.name = "Villages";
  list.control->look = "button";
  Widget(*list.control).options({"청룡촌", "백호촌", "주작촌"});
  list.control->touchable = true;
  tap("Villages");
  auto& tab = node({220, 56}, {0, 50}).add<UI_MainTabSet>();
  tab._Text_MainTab = "장비";
  auto& points = node({300, 100}, {-500, 0}).add<PointPool>();
  for (int i = 0; i < 4; ++i) points.Pool({-120 + 80 * float(i), 0}, i + 1, 1, i != 2);
  auto& log = SceneObject::create("Log", UIManager::UIParent[1].get()).add<LogToTextScript>();
  advance(1.5);
  bar.PlayBackground_Anim();
  advance(0.3);
  snapshot(std::string(folder) + "/controls.png");
  log.Open();
  for (int i = 0; i < 40; ++i) Log::log("line {} <b>as it stands</b>", i);
  Log::error("오류가 났습니다");
  frames(2);
  snapshot(std::string(folder) + "/log.png");
}
}  // namespace
