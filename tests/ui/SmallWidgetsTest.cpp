// What screens are made of: trails, reels, sliders, cool-downs, banners, buttons.
#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "engine/content/Localization.h"
#include "data/items/TextData_ItemInfo.h"
#include "Parts.h"
#include "ui/framework/Hooks.h"
#include "ui/services/SimpleNamingCon.h"
#include "ui/widgets/Buttons.h"
#include "ui/widgets/Cooldowns.h"
#include "ui/widgets/Display.h"
#include "ui/widgets/Fading.h"
#include "ui/widgets/Sliders.h"
#include "ui/widgets/SlotReel.h"
#include "ui/widgets/Timed.h"
#include "ui/widgets/TrailHighlighting.h"
#include "world/render/PostProcessManage.h"

namespace {
constexpr const char* timeTexts =
    "Key,Korean\nUI.SIMPLE.TIME.LIMIT.TYPE1,{0}시간 {1}분\nUI.SIMPLE.TIME.LIMIT.TYPE2,{0}분 {1}초\n"
    "UI.SIMPLE.TIME.LIMIT.TYPE3,{0}초\n";

struct SmallWidgets : Client {};

TEST_F(SmallWidgets, ATrailRunsAroundItsPlaceAndThoseOfAGroupMarchInStep) {
  auto& trail = node().add<TrailHighlighting>();
  trail.Init();
  for (int i = 0; i < 5; ++i) {
    const SceneObject& square = *trail.ElementArry[size_t(i)];
    EXPECT_EQ(square.placement.position, (Vec2{-25 - 5.0f * float(i), 50})) << i;
    EXPECT_NEAR(square.control->color.a, float(6 - i) / 6, 1e-5) << i;
  }
  Vec2& head = trail.ElementArry[0]->placement.position;
  trail.fSpeed = 100;
  head = {48, 50};
  frame();
  EXPECT_EQ(head, (Vec2{48, 50}));  // every second frame
  Clock::timeScale = 0.5f;          // and as fast in slow motion
  frame();
  EXPECT_NEAR(head.x, 50, 1e-3);
  EXPECT_NEAR(head.y, 48, 1e-3);
  Clock::timeScale = 1;

  trail.nGroup = 3;
  auto& longer = node().add<TrailHighlighting>();
  longer.nMaxElement = 8;
  longer.nGroup = 3;
  frame();
  EXPECT_EQ(longer.ElementArry.size(), 8u);
  EXPECT_EQ(longer.ElementArry[0]->placement.position, head);
  EXPECT_EQ(longer.MoveDir[0], TrailHighlighting::Right);
  longer.OffHighLight();
  advance(1);
  longer.OnHighLight();
  EXPECT_EQ(longer.ElementArry[4]->placement.position, trail.ElementArry[4]->placement.position);
}

TEST_F(SmallWidgets, AReelShowsTheCellThatWasDrawn) {
  auto& reel = put<SlotReel>();
  auto inTheWindow = [&] {
    for (size_t i = 0; i < reel.Items.size(); ++i)
      if (std::fabs(reel.Items[i].object().screenRect().center().y - reel.object().screenRect().center().y) < 1)
        return int(i);
    return -1;
  };
  int ended = 0;
  for (int drawn : {0, 4, 8}) {
    reel.Init(9 - drawn, {});
    EXPECT_EQ(inTheWindow(), 9);
    reel.DirectWinReel();
    EXPECT_EQ(inTheWindow(), drawn == 0 ? 9 : drawn);  // the last repeats the first
    reel.Init(9 - drawn, [&] { ++ended; });
    reel.StartReel(0);
    advance(2);
    EXPECT_EQ(inTheWindow(), drawn == 0 ? 9 : drawn);
  }
  EXPECT_EQ(ended, 3);
  reel.Init(0, [&, prepared = std::string("by the end of the last one")] {
    reel.Init(9, {});
    ended += int(!prepared.empty());
  });
  reel.StartReel(1);
  advance(8);
  EXPECT_EQ(ended, 4);
}

TEST_F(SmallWidgets, SlidersRunToTheirValueAndTellWhenTheFingerLeaves) {
  SceneObject& object = node({400, 40});
  Control& slider = *object.control;
  slider.kind = Control::Kind::Slider;
  slider.touchable = true;

  auto& smooth = object.add<SmoothSlider>();
  slider.setValue(0.2f, false);
  smooth.SetSlider(0.8f);
  advance(0.26);
  EXPECT_NEAR(slider.value, 0.5f, 0.05f);
  object.hide();
  advance(1);
  object.show();
  advance(0.3);
  EXPECT_FLOAT_EQ(slider.value, 0.8f);

  std::vector<float> left;
  object.add<SliderDragEnd>().EndDrag.add([&](float value) { left.push_back(value); });
  const Rect area = object.screenRect();
  Pointer::down(0, area.center());
  Pointer::move(0, {area.x + area.width, area.y});
  EXPECT_TRUE(left.empty());
  Pointer::up(0, {area.x + area.width, area.y - 200});
  EXPECT_EQ(left, std::vector<float>{1});
  Pointer::down(0, area.center());
  Pointer::up(0, area.center());
  EXPECT_EQ(left, (std::vector<float>{1, 0.5f})) << "a tap is one, too";

  auto& steps = object.add<Slider_Animation>();
  std::vector<float> told;
  steps.Event_SliderEvent_On_Corutine.add([&](float value) { told.push_back(value); });
  steps._IE_SliderChangeAnim = steps.start(steps.IE_SliderChangeAnim(0));
  advance(0.3);
  EXPECT_EQ(told.size(), 10u);
  EXPECT_EQ(slider.value, 0);
  steps._IE_SliderChangeAnim = steps.start(steps.IE_SliderChangeAnim(1));
  steps.AddValue(0.5f);  // a button tapped meanwhile
  advance(0.3);
  EXPECT_FLOAT_EQ(slider.value, 0.6f);
}

TEST_F(SmallWidgets, CoolDownsOfTheRealClockGoOnWhileHidden) {
  SceneObject& mount = node();
  auto& cool = mount.add<CoolTimeImage>();
  EXPECT_EQ(mount.control->fill, 0);  // nothing to wait for yet
  cool.SetCoolTime(Clock::realTime() + 4, 4);
  mount.hide();
  advance(1);
  mount.show();
  EXPECT_NEAR(mount.control->fill, 0.75f, 0.01f);
  mount.hide();
  advance(4);
  mount.show();
  EXPECT_EQ(mount.control->fill, 0);

  SceneObject& covered = node();
  Control& cover = SceneObject::create("Image_Cool", &covered).add<Control>();
  covered.add<CoolTimeImage>().SetCoolTime(Clock::realTime() + 1, 2);
  EXPECT_EQ(cover.fill, 0.5f);
  EXPECT_EQ(covered.control->fill, 1);  // the button's own picture

  SceneObject& fight = node();
  auto& slider = fight.add<SimpleSlider_Cool>();
  slider._bObjOff_When_CoolOff = true;
  slider.ActiveSet(2, 40);  // as good as over
  EXPECT_FALSE(fight.activeSelf());
  slider.ActiveSet(30, 40);
  EXPECT_FLOAT_EQ(slider.GetSliderValue(), 0.75f);
  advance(29);
  EXPECT_GT(slider.GetSliderValue(), 0);
  advance(1.1);
  EXPECT_EQ(slider.GetSliderValue(), 0);
  EXPECT_FALSE(fight.activeSelf());
}

TEST_F(SmallWidgets, ATimeLimitKeepsTheUnitsItBeganWith) {
  Localization::import(timeTexts);
  auto& limit = put<SimpleTimeLimit>();
  EXPECT_FALSE(limit._Obj_TimeLimit.shown());
  const struct {
    uint32_t milliseconds;
    double later;
    const char* text;
  } cases[] = {
      {5'400'000, 0, "1시간 30분"}, {3'600'000, 61, "0시간 58분"}, {90'000, 0, "1분 30초"}, {45'000, 0, "45초"}};
  for (auto& c : cases) {
    limit.TimeLimit(false, c.milliseconds, "보스 등장");
    advance(c.later);
    EXPECT_EQ(text("Text_TimeLimit"), c.text);
  }
  limit.Clear_On_MapLoad();
  EXPECT_FALSE(limit._Obj_TimeLimit.shown());
  limit.TimeLimit(false, 1000, "");
  advance(1.3);
  EXPECT_FALSE(limit._Obj_TimeLimit.shown());
  Localization::clear();
}

TEST_F(SmallWidgets, ABannerThatIsStartedAgainStaysForTheWholeNewTime) {
  auto& level = put<LevelUpUIEffect>();
  auto& map = put<WaitAndFadeInOut_CanvasGroup>({0, 200});
  EXPECT_FALSE(level.activeSelf() || map.activeSelf());
  for (int i = 41; i <= 42; ++i) {
    level.show();
    level.EffectStart(i);
    map._MapNameText = "청룡산 " + std::to_string(i);
    map.show();
    map.StartFadeInOut();
    if (i == 41) advance(1);
  }
  EXPECT_EQ(text("_LevelText"), "42");
  advance(level._Animation->length() - 0.1);
  EXPECT_TRUE(level.activeSelf() && map.activeSelf());
  advance(0.8);
  EXPECT_FALSE(level.activeSelf() || map.activeSelf());
}

TEST_F(SmallWidgets, AButtonComesBackFromUnderTheFinger) {
  SceneObject& picture = node();  // takes touches, but does nothing with them
  picture.control->touchable = true;
  picture.add<BasescreenButtonPressEff>();
  const Vec2 at = picture.screenRect().center();
  Pointer::down(0, at);
  EXPECT_EQ(picture.placement.position, (Vec2{0, -2}));
  Pointer::up(0, at);
  EXPECT_EQ(picture.placement.position, Vec2{});
}

TEST_F(SmallWidgets, AUsableButtonFlashesWhenItIsTapped) {
  SceneObject& button = node();
  button.name = "Button_Draw";
  button.control->kind = Control::Kind::Button;
  button.control->touchable = true;
  SceneObject& flash = SceneObject::create("Image_ClickEff", &button);
  flash.hide();
  button.add<Button_Type3_Effect>();
  button.control->interactable = false;
  tap("Button_Draw");
  frame();
  EXPECT_FALSE(flash.activeSelf());
  button.control->interactable = true;
  tap("Button_Draw");
  frame();
  EXPECT_TRUE(flash.activeSelf());
}

TEST_F(SmallWidgets, ADialogBlursWhatLiesBehindUnlessAnotherBlurRuns) {
  SceneObject& dialog = node();
  dialog.add<BlurOnOff>();
  EXPECT_TRUE(PostProcessManage::GetConfirmUICheck());
  PostProcessManage::ChangeSideBlur(2, 0.5f);
  dialog.hide();
  EXPECT_FALSE(PostProcessManage::GetConfirmUICheck());
  dialog.show();
  EXPECT_FALSE(PostProcessManage::GetConfirmUICheck());
}

TEST_F(SmallWidgets, WhatWasDimmedBeforeItShowedStaysDimmed) {
  SceneObject& icon = node();
  icon.hide();
  auto& tint = icon.add<ColorChange_UIElement_Graphicss>();
  tint.BrightnesChange_WithOriginColor(0.5f, false);
  icon.show();
  EXPECT_EQ(icon.control->color.r, 0.5f);
  tint.Restore();
  EXPECT_EQ(icon.control->color, colors::white);
}

TEST_F(SmallWidgets, AToolTipStandsWhollyOnTheScreenForASecond) {
  auto& tip = put<ToolTip>();
  for (Vec2 pointer : {Vec2{5, 5}, Vec2{1910, 1070}, Vec2{900, 500}}) {
    tip.Open("이 장비는 거래할 수 없습니다", pointer);
    const Rect area = tip.object().screenRect();
    EXPECT_TRUE(area.x >= 0 && area.y >= 0 && area.x + area.width <= 1920 && area.y + area.height <= 1080) << pointer.y;
    EXPECT_FALSE(area.contains(pointer));
    advance(0.9);
    EXPECT_TRUE(tip.activeSelf());
  }
  advance(0.2);
  EXPECT_FALSE(tip.activeSelf());
}

TEST_F(SmallWidgets, TwoFingersZoomTheMapInSteps) {
  static std::vector<bool> out;
  out.clear();
  const Attach map(ui::zoomWorldMap, [](bool o) { out.push_back(o); });
  node().add<PinchZoom>();
  auto finger = [](int id, InputPhase phase, float x) {
    Input::feed({.kind = InputKind::Touch, .phase = phase, .id = id, .position = {x, 500}});
  };
  finger(1, InputPhase::Began, 500);
  finger(2, InputPhase::Began, 1000);
  frame();
  finger(2, InputPhase::Moved, 880);
  frame();
  EXPECT_TRUE(out.empty());
  finger(2, InputPhase::Moved, 780);
  frame();
  EXPECT_EQ(out, std::vector<bool>{true});
  finger(2, InputPhase::Moved, 660);
  frame();
  finger(2, InputPhase::Ended, 660);  // what was gathered is forgotten
  frames(2);
  finger(2, InputPhase::Began, 660);
  frame();
  finger(2, InputPhase::Moved, 560);
  frame();
  finger(2, InputPhase::Moved, 900);
  frame();
  EXPECT_EQ(out, (std::vector<bool>{true, false}));
}

// To look at:  SNAPSHOTS=folder test_ui --gtest_filter=Pictures*
struct PicturesOfWidgets : Client {};
TEST_F(PicturesOfWidgets, AllOnOneScreen) {
  const char* folder = std::getenv("SNAPSHOTS");
  if (!folder) GTEST_SKIP() << "no folder named in SNAPSHOTS";
  Localization::import(timeTexts);
  auto& reel = put<SlotReel>({-800, 350});
  for (int i = 0; i < 9; ++i) reel.SetSpriteOne(i, "item" + std::to_string(i), i % 5);
  reel.Init(5, {});
  auto& trail = node({150, 150}, {-800, 350}).add<TrailHighlighting>();
  trail.nMaxElement = 10;
  trail.fSqureSizeX = trail.fSqureSizeY = 220;
  trail.fSpeed = 150;
  put<SystemInfoManager>({-450, 450}).SetSystemInfo(20);
  auto& limit = put<SimpleTimeLimit>({-400, 300});
  limit.TimeLimit(false, 90'000, "보스가 곧 나타납니다");
  auto& level = put<LevelUpUIEffect>({300, 350});
  level.show();
  level.EffectStart(42);
  auto& map = put<WaitAndFadeInOut_CanvasGroup>({300, 100});
  map._MapNameText = "청룡산 기슭";
  map.show();
  map.StartFadeInOut();
  for (int i = 0; i < 2; ++i) {
    auto& box = put<UICheckBox>({-750 + 300 * float(i), 100});
    box._Text = "무료만 보기";
    box.SetCheck(i == 0, false);
  }
  auto& tab = put<Type1TabButton>({-750, 0});
  tab.SetText("장비");
  tab.SetActive(true);
  tab.object().add<Button_Type2_Effect>().Type2_Effect();
  put<Type1InnerTabButton>({-500, 0}).SetText("무기");
  put<Button_Type1>({-750, -100}).SetEnable(true);
  put<Button_Type1>({-500, -100}).SetEnable(false);
  auto& line = put<TextArr>({-650, -200});
  line._TextArr[0] = "공격력";
  line._TextArr[1] = "+120";
  SceneObject& potion = node({100, 100}, {-800, -350});
  potion.control->spriteName = "light";
  SceneObject::create("Text_Cool", &potion).stretch();
  potion.add<CoolTimeCon>().SetCool(10);
  Control& slider = *node({300, 30}, {-500, -350}).control;
  slider.kind = Control::Kind::Slider;
  slider.object().add<SimpleSlider_Cool>().ActiveSet(30, 40);
  put<AmountPicker>({300, -150}).ask(1, 50, {});
  put<ToolTip>().Open("두 손가락으로 지도를 넓힙니다", {1300, 200});
  potion.child("Text_Cool")->control->style = {.size = 40, .align = Align::Center};
  _TextData_ItemInfo_New sword;
  sword.strItem_Name = "청룡검";
  sword.iItem_ItemRank = 3;
  SimpleNamingCon::get()->ClickItemIcon(&sword, false, reel.object());
  advance(0.6);
  snapshot(std::string(folder) + "/widgets.png");
  Localization::clear();
}
}  // namespace
