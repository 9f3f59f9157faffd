#include "core/Settings.h"
#include "devtools/Finger.h"
#include "engine/services/Device.h"
#include "engine/scene/Tween.h"
#include "engine/ui/DropDowns.h"
#include "Parts.h"
#include "support/ScriptedServices.h"
#include "ui/widgets/Buttons.h"
#include "ui/widgets/ChatSetting.h"
#include "ui/widgets/Cooldowns.h"
#include "ui/widgets/Display.h"
#include "ui/widgets/ExperienceBar.h"
#include "ui/widgets/Fading.h"
#include "ui/widgets/InputExtensions.h"
#include "ui/widgets/RangeSlider.h"
#include "ui/widgets/Sliders.h"
#include "ui/widgets/SlotReel.h"
#include "ui/widgets/TextMotion.h"
#include "ui/widgets/Timed.h"
#include "ui/widgets/TrailHighlighting.h"

namespace {
struct WidgetParts : Client {};

TEST_F(WidgetParts, ACoolDownRunsOnceHoweverOftenItIsStarted) {
  SceneObject& potion = node();
  SceneObject::create("Text_Cool", &potion);
  auto& cool = potion.add<CoolTimeCon>();
  auto label = [&] { return potion.child("Text_Cool")->control->text; };
  cool.SetCool(10);
  advance(2);
  cool.SetCool(10);
  advance(2);
  EXPECT_EQ(label(), "8");
  EXPECT_NEAR(potion.control->fill, 0.8f, 0.01f);
  potion.hide();
  advance(5);
  potion.show();
  advance(7.2);
  EXPECT_EQ(label(), "0.8");
  advance(1);
  EXPECT_FALSE(potion.activeSelf());
  potion.show();
  cool.SetPkCool(3'725'000);
  EXPECT_EQ(label(), "62:05");  // with its hours
}

TEST_F(WidgetParts, AButtonThatCoolsDownIsUsableAgainAlsoWhenItWasHidden) {
  SceneObject& button = node();
  button.control->touchable = true;
  auto& cool = button.add<CoolUIManager>();
  cool.CoolStart(5);
  EXPECT_FALSE(button.control->touchable);
  button.hide();
  advance(6);
  button.show();
  EXPECT_TRUE(button.control->touchable);
}

TEST_F(WidgetParts, SlidersMoveFromCodeWithoutTheirOwnEvent) {
  SceneObject& object = node();
  Widget slider(*object.control);
  slider.range(1, 10, true);
  slider.value(4);
  int own = 0;
  std::vector<float> told;
  slider.onChange([&](float) { ++own; });
  auto& steps = object.add<Slider_Animation>();
  steps.Event_SliderEvent_On_Corutine.add([&](float v) { told.push_back(v); });
  steps.AddValue(-10);
  steps.ClickMax();
  steps.SetValue(10);
  object.hide();
  steps.AddValue(-3);
  EXPECT_EQ(told, (std::vector<float>{1, 10}));
  EXPECT_EQ(own, 0);
  EXPECT_EQ(slider.value(), 7);
}

TEST_F(WidgetParts, ARangeIsChosenWithTwoHandles) {
  SceneObject& object = node({500, 56});
  auto& range = object.add<RangeSlider>();
  range.m_WholeNumbers = true;
  range.MaxValue(10);
  range.SetMax(5, false);
  range.SetMin(2, false);
  auto at = [&](float part) {
    const Rect area = object.screenRect();
    return Vec2{area.x + area.width * part, area.y + area.height / 2};
  };
  auto drag = [&](float from, float to) {
    Pointer::down(0, at(from));
    Pointer::move(0, at(to));
    Pointer::up(0, at(to));
    frame();
  };
  const struct {
    float from, to, low, high;
    const char* what;
  } story[] = {{0.5f, 0.44f, 2, 4, "the upper handle"},
               {0.4f, 0.05f, 2, 2, "it stops at the lower one"},
               {0.8f, 0.8f, 2, 8, "a press beside the range"},
               {0.1f, 0.1f, 1, 8, "and below it"},
               {0.45f, 0.9f, 3, 10, "the bar moves both"}};
  for (auto& step : story) {
    drag(step.from, step.to);
    EXPECT_EQ(range.CurMinValue(), step.low) << step.what;
    EXPECT_EQ(range.CurMaxValue(), step.high) << step.what;
    EXPECT_EQ(range.MinHandle.text() + "-" + range.MaxHandle.text(), fmt::format("{}-{}", step.low, step.high));
  }
}

TEST_F(WidgetParts, ARangeCanStandUpright) {
  auto& range = node({56, 500}).add<RangeSlider>();
  range.axis = RangeSlider::Axis::Vertical;
  range.SetMin(0.2f, false);
  range.SetMax(0.4f, false);
  const Rect track = range.object().screenRect();
  const Vec2 upper{track.x + 28, track.y + 500 * 0.4f}, above{track.x + 28, track.y + 500 * 0.9f};
  Pointer::down(0, upper);
  Pointer::move(0, above);
  Pointer::up(0, above);
  EXPECT_NEAR(range.CurMaxValue(), 0.9f, 0.01f);
  EXPECT_FLOAT_EQ(range.CurMinValue(), 0.2f);
}

TEST_F(WidgetParts, ASecondTapOnADropDownChoosesNothingThatHasJustComeUnderTheFinger) {
  SceneObject& object = node({300, 80}, {0, -80});  // no room for the list below it, nor above
  object.control->kind = Control::Kind::DropDown;
  object.control->touchable = true;
  Widget(*object.control).options(std::vector<std::string>(8, "청룡촌"));
  advance(0.5);
  Finger finger([this] { frame(); }, 0.02);
  const Vec2 place = object.screenRect().center();
  finger.tapAt(place);
  finger.tapAt(place);
  EXPECT_TRUE(shows("Item 1"));
  advance(0.5);
  finger.tapAt(place);
  EXPECT_FALSE(shows("Item 1"));
  EXPECT_EQ(object.control->value, 7);
}

TEST_F(WidgetParts, ADropDownTellsWhenItsListOpensAndCloses) {
  SceneObject& object = node();
  object.name = "Villages";
  Widget(*object.control).options({"청룡촌", "백호촌"});
  object.control->touchable = true;
  auto& list = object.add<DropdownExtend>();
  std::string story;
  list.onCreateDropdownList.add([&] { story += "opened "; });
  list.onDestroyDropdownList.add([&] { story += "closed "; });
  list.onDestroyBlocker.add([&] { story += "free"; });
  tap("Villages");
  EXPECT_EQ(story, "opened ");
  advance(0.4);
  EXPECT_EQ(turnedArrow(*object.control), 1);
  tap("Item 1");
  EXPECT_EQ(story, "opened closed free");
  advance(0.4);
  EXPECT_EQ(turnedArrow(*object.control), 0);
  EXPECT_EQ(object.control->value, 1);
  tap("Villages");
  back();
  EXPECT_FALSE(shows("Item 1"));
  EXPECT_FALSE(UIManager::ExitMessage) << "only the list goes";
  tap("Villages");
  Screen::resize(2048, 1536);
  EXPECT_FALSE(shows("Item 1")) << "it would hang beside its field";
}

TEST_F(WidgetParts, AReelStopsWhereTheResultLies) {
  for (int type : {0, 1}) {
    auto& reel = node({199, 199}).add<SlotReel>();
    int ended = 0;
    reel.Init(3, [&] { ++ended; });
    reel.DirectWinReel();
    const Vec2 result = reel.Reel.object().placement.position;
    reel.Init(3, [&] { ++ended; });
    reel.StartReel(type);
    advance(0.5);
    EXPECT_NE(reel.Reel.object().placement.position, result);
    EXPECT_EQ(ended, 0);
    advance(8);
    EXPECT_EQ(ended, 1);
    EXPECT_NEAR(reel.Reel.object().placement.position.y, result.y, 0.1f);
  }
}

TEST_F(WidgetParts, AChatFilterOutlivesTheRunAndDamagedTextsDont) {
  CustumChatSetting mine("사냥", 2);
  mine._bIsOn = true;
  mine.Dic_ChatType_Onoff[enum_ChatType::World] = false;
  const auto again = CustumChatSetting::FromJson(mine.ToJson());
  ASSERT_TRUE(again);
  EXPECT_EQ(again->_strName, "사냥");
  EXPECT_EQ(again->_i32CustumNum, 2);
  EXPECT_TRUE(again->_bIsOn);
  EXPECT_EQ(again->Dic_ChatType_Onoff.size(), 15u);
  EXPECT_FALSE(*again->Dic_ChatType_Onoff.find(enum_ChatType::World));
  EXPECT_EQ(mine.ToJson().find("{\"Arr_DataWrraper\":[{\"_enum_ChatType\":0,\"_bool\":true}"), 0u) << mine.ToJson();
  EXPECT_FALSE(CustumChatSetting::FromJson("{half"));
  EXPECT_TRUE(*ChatSetting::FromJson(R"({"Arr_DataWrraper":[{"_enum_ChatType":99,"_bool":false}]})")
                   ->Dic_ChatType_Onoff.find(enum_ChatType::Normal));
}

TEST_F(WidgetParts, AFieldTakesOnlyWhatFitsAlsoWhenItIsPasted) {
  SceneObject& object = node();
  object.control->kind = Control::Kind::Input;
  object.add<InputFieldCheck>().iLimitByte = 10;
  object.control->type("가나다라마바사");
  EXPECT_EQ(object.control->text, "가나다라마");
  object.control->setText("", true);
  object.control->type("abcdefghi가");
  EXPECT_EQ(object.control->text, "abcdefghi");
  object.control->press(Key::Home, false);
  object.control->type("가");
  EXPECT_EQ(object.control->text, "abcdefghi");  // nothing is pushed out at the end
}

TEST_F(WidgetParts, WhatShowsForAWhileHidesItself) {
  SceneObject& notice = node();
  notice.add<WaitAndFadeOut_CanvasGroup>();
  advance(3.5);
  EXPECT_NEAR(notice.control->groupAlpha, 0.5f, 0.03f);
  advance(0.6);
  EXPECT_FALSE(notice.activeSelf());

  SceneObject& banner = node();
  banner.hide();
  banner.add<TimeOff>().fTime = 2;
  banner.show();
  advance(1.5);
  banner.hide();
  banner.show();
  advance(1.5);
  EXPECT_TRUE(banner.activeSelf());  // counted anew
  advance(0.6);
  EXPECT_FALSE(banner.activeSelf());

  SceneObject& slides = node();
  auto& show = slides.add<Image_FadeInOut>();
  show.List_Image = {"first", "second"};
  show._fFadeInTime = show._fFadeOutTime = 0.5f;
  show._fReadyTime = 1;
  show._fFadeOutAfterTime = 0;
  show.Play();
  advance(1);
  EXPECT_EQ(slides.control->color.a, 1);
  advance(1.5);
  EXPECT_EQ(slides.control->spriteName, "second");
  show.Stop();
  advance(1);
  EXPECT_EQ(slides.control->color.a, 0);
}

TEST_F(WidgetParts, DimmedPicturesGetTheirOwnColoursBack) {
  SceneObject& card = node();
  SceneObject& icon = node({50, 50}, {}, &card);
  icon.control->color = {1, 0.8f, 0.6f, 0.9f};
  auto& tint = card.add<ColorChange_UIElement_Graphicss>();
  tint.BrightnesChange_WithOriginColor(0.5f, false);
  EXPECT_EQ(icon.control->color, (Color{0.5f, 0.4f, 0.3f, 0.9f}));
  tint.DataSave();  // while it is dimmed
  tint.Color_Change(colors::red);
  tint.Restore();
  EXPECT_EQ(icon.control->color, (Color{1, 0.8f, 0.6f, 0.9f}));
}

TEST_F(WidgetParts, LongNamesRunThroughTheirBoxAndShortOnesStay) {
  SceneObject& label = node();
  auto& ticker = node().add<Scrolling_Text>();
  label.control->text = "다섯글자임";
  ticker.Start_Scrolling(label.control, 5);
  EXPECT_FALSE(ticker.bScrolling());
  label.control->text = "여섯 글자보다 긴 이름";
  ticker.Start_Scrolling(label.control, 5);
  const float start = label.placement.position.x;
  advance(1);
  EXPECT_NEAR(label.placement.position.x, start - 50, 2);
  ticker.End_Scrolling();
  EXPECT_EQ(label.placement.position, Vec2{});
}

TEST_F(WidgetParts, TheExperienceBarGrowsAfterAMoment) {
  auto& bar = node({900, 44}).add<SliderMoveEff>();
  bar.SetOnly(0.25f, "");
  bar.StartEff(0.24f, 0.4f, 0.75f, false, "Exp 75%");
  advance(0.2);
  EXPECT_EQ(bar.targetSliderFill.fill(), 0.25f);
  advance(0.24);
  EXPECT_NEAR(bar.targetSliderFill.fill(), 0.5f, 0.05f);
  advance(0.3);
  EXPECT_EQ(bar.targetSliderFill.fill(), 0.75f);
  bar.StartEff(0, 0.4f, 0.1f, true, "");
  advance(0.6);
  EXPECT_EQ(bar.targetSliderFill.fill(), 0);
}

TEST_F(WidgetParts, TheHudTellsOfTheConnectionAndTheBattery) {
  auto device = std::make_unique<ScriptedDevice>();
  ScriptedDevice& phone = *device;
  Services::use<Device>(std::move(device));
  auto& info = node({180, 44}).add<SystemInfoManager>();
  using Battery = Device::Battery;
  const struct {
    Device::Network network;
    double ping;
    Battery battery;
    const char* sprite;
    float fill;
    Color bar;
    bool plug;
  } cases[] = {{Device::Network::Local, 29.9, {Battery::Discharging, 0.1f}, "Wifi_05", 0.1f, colors::red, false},
               {Device::Network::Carrier, 100, {Battery::Charging, 0.1f}, "LTE_03", 0.1f, colors::green, true},
               {Device::Network::Carrier, 1000, {Battery::NotCharging, 0.5f}, "LTE_01", 0.5f, colors::white, false},
               {Device::Network::None, 5, {Battery::Unknown, -1}, "Wifi_01", 1, colors::white, false}};
  for (auto& c : cases) {
    phone.itsNetwork = c.network;
    phone.itsBattery = c.battery;
    info.SetSystemInfo(c.ping);
    EXPECT_EQ(info.Image_Network.spriteName(), c.sprite);
    EXPECT_FLOAT_EQ(info.Image_BatteryBar.fill(), c.fill) << c.sprite;
    EXPECT_EQ(info.Image_BatteryBar.color(), c.bar) << c.sprite;
    EXPECT_EQ(info.Image_BatteryCharging.shown(), c.plug) << c.sprite;
  }
  Services::use<Device>(nullptr);
}

TEST_F(WidgetParts, AToolTipStaysOnTheScreen) {
  EXPECT_EQ(ToolTip::SetPos({960, 540}, 300, 20, 50), (Vec2{960, 560}));
  EXPECT_EQ(ToolTip::SetPos({100, 1050}, 300, 20, 50), (Vec2{150, 1030}));
  EXPECT_EQ(ToolTip::SetPos({1900, 540}, 300, 20, 50), (Vec2{1770, 560}));
}
}  // namespace
