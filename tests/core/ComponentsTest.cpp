#include <nlohmann/json.hpp>

#include "core/AppHooks.h"
#include "core/DoForParents.h"
#include "core/ObjectPool_PoolAlbe.h"
#include "core/PlayerState.h"
#include "core/Portraits.h"
#include "core/ScreenChecks.h"
#include "core/ZeroCoroutineManager.h"
#include "core/components/Confirm_Update.h"
#include "core/components/SpeechBubble.h"
#include "core/components/SpriteAnimController.h"
#include "core/components/WindowSizeController.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/growth/TextData_ExpInfo.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/draw/Sprites.h"
#include "engine/media/Sound.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Authored.h"
#include "startup/DataHolder.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/services/SimpleAlarmManager.h"

namespace {
std::vector<std::string> heard;

class ComponentsTest : public testing::Test {
 protected:
  void SetUp() override {
    Clock::useVirtual({});
    Clock::restart();
    resetStates(Life::Run);
    heard.clear();
  }
  void TearDown() override {
    Engine::stop();
    Clock::useReal();
  }
  Canvas& canvas = Canvas::create("canvas", 0);
  SceneObject& object = SceneObject::create("thing", &canvas.object());
};

TEST_F(ComponentsTest, ASpeechBubbleStaysAndFades) {
  SpeechBubble& bubble = object.add<SpeechBubble>();
  bubble.Show(std::string(26, 'a'));
  EXPECT_EQ(bubble.speech.text(), std::string(25, 'a') + "\na");
  Engine::frame(8.5);
  Engine::frame(0);
  EXPECT_FLOAT_EQ(object.control->groupAlpha, 0.5f);
  bubble.Show(std::string(25, 'a'));
  EXPECT_EQ(bubble.speech.text(), std::string(25, 'a'));
  EXPECT_FLOAT_EQ(object.control->groupAlpha, 1);
  Engine::frame(9);
  Engine::frame(0);
  EXPECT_FALSE(object.activeSelf());
}

TEST_F(ComponentsTest, ALayoutsOrnamentTurns) {
  Authored::add(object, {{"Rotate", {}}});
  Engine::frame(0.1);
  Engine::frame(0.5);
  EXPECT_NEAR(object.localRotation.euler().y, 60, 0.1f);
}

TEST_F(ComponentsTest, PicturesInARow) {
  auto& animation = object.add<SpriteAnimController>();
  animation.mSpriteList = {"a", "b", "c"};
  animation.loop = false;
  Engine::frame(0.2);  // a long frame skips none
  EXPECT_EQ(object.control->spriteName, "b");
  Engine::frame(0.02);
  EXPECT_EQ(object.control->spriteName, "c");
  for (int i = 0; i < 5; ++i) Engine::frame(0.04);
  EXPECT_EQ(object.control->spriteName, "c");
  EXPECT_FALSE(animation.isPlaying());
  animation.EffStart();
  Engine::frame(0);
  EXPECT_EQ(object.control->spriteName, "a");
  Engine::frame(0.04);
  EXPECT_EQ(object.control->spriteName, "b");
}

TEST_F(ComponentsTest, APanelKeepsItsProportion) {
  SceneObject& reference = SceneObject::create("reference", &canvas.object());
  reference.setSize({2400, 1080});
  auto& window = object.add<WindowSizeController>();
  window._MainRectTr = reference;
  window.SetSize(10, 100, 0);
  EXPECT_FLOAT_EQ(object.localScale.x, 0.8f);
  EXPECT_FLOAT_EQ(object.placement.position.y, 80);
}

TEST_F(ComponentsTest, TheUpdateScreenAsks) {
  auto& question = object.add<Confirm_Update>();
  question.Click_RightBtn();
  EXPECT_TRUE(object.activeSelf());
  question.Confirm(
      enum_BtnType::OneBtn, [](bool yes) { heard.push_back(yes ? "yes" : "no"); }, "100|MB", "", "", "알림", "취소",
      "확인");
  EXPECT_EQ(question.Text_Content1.text(), "100\nMB");
  EXPECT_FALSE(question.LeftBtn.shown());
  EXPECT_TRUE(question.RightBtn.shown());
  question.Click_RightBtn();
  EXPECT_EQ(heard, std::vector<std::string>{"yes"});
  EXPECT_FALSE(object.activeSelf());
}

TimedSteps count(std::string name, int steps) {
  for (int i = 0; i < steps; ++i) {
    heard.push_back(name);
    co_yield ZeroCoroutineManager::WaitForSeconds(0.5);
  }
}
TimedSteps switchesOff(ZeroCoroutineManager& owner) {
  co_yield 0;
  owner.AllStopCoroutine();
  heard.push_back("off");
}

TEST_F(ComponentsTest, RoutinesWithoutAScene) {
  ZeroCoroutineManager one, other;
  const uint64_t first = one.StartCoroutine(count("a", 3));
  EXPECT_GT(other.StartCoroutine(count("b", 0)), first);
  EXPECT_EQ(heard.size(), 1u);
  Clock::beginFrame(0.4);
  one.Update();
  EXPECT_EQ(heard.size(), 1u);
  Clock::beginFrame(0.1);
  one.Update();
  EXPECT_EQ(heard.size(), 2u);
  one.StopThisCoroutine(first);
  Clock::beginFrame(1);
  one.Update();
  EXPECT_EQ(heard.size(), 2u);

  one.StartCoroutine(switchesOff(one));
  one.StartCoroutine(count("c", 9));
  Clock::beginFrame(1);
  one.Update();
  EXPECT_EQ(heard, (std::vector<std::string>{"a", "a", "c", "off"}));
}

struct Row : Component, PoolAlbe {
  Row& Instantiate() { return SceneObject::create("row").add<Row>(); }
  void Init() override { heard.push_back("new"); }
  void OnOutPooled() override { heard.push_back("out"); }
  void OnPooled() override { heard.push_back("back"); }
};

TEST_F(ComponentsTest, AllAroundAThingAreAskedTheNearestFirst) {
  const SceneObject& inner = SceneObject::create("inner", &object);
  canvas.object().add<SpriteAnimController>().mFPS = 3;
  object.add<SpriteAnimController>().mFPS = 1;
  object.add<SpriteAnimController>().mFPS = 2;
  std::vector<int> asked;
  DoForParents<SpriteAnimController>(inner, [&](SpriteAnimController& around) { asked.push_back(around.mFPS); });
  EXPECT_EQ(asked, (std::vector{1, 2, 3}));
}

TEST_F(ComponentsTest, RowsAreUsedAgain) {
  ObjectPool_PoolAlbe<Row> pool(object.add<Row>());
  Row& row = pool.GetItem();
  pool.PoolItem(row);
  EXPECT_EQ(&pool.GetItem(), &row);
  pool.PoolItem(row);
  row.object().destroy();
  Engine::frame(0.1);
  pool.GetItem();
  EXPECT_EQ(heard, (std::vector<std::string>{"new", "out", "back", "out", "back", "new", "out"}));
}

TEST_F(ComponentsTest, APortraitForEachScreen) {
  DataHolder::Instance().AssetBundle_Prefab_Spine =
      ContentPackage::open(ContentPackage::pack({{"hero(S)", "template", R"({"children":[{"name":"Body"}]})"},
                                                 {"hero", "sprite", encodePng(*makePicture(1, 1, {0xFFFFFFFF}))}}));
  UIManager::build();
  SceneObject& second = SceneObject::create("second", &canvas.object());
  const auto ask = [](SceneObject& parent) {
    UIManager::GetSpine("hero", parent, 1, true, [](const std::string& name, SceneObject& portrait) {
      heard.push_back(name + " in " + portrait.parent()->name);
    });
    Engine::frame(0.1);
    Engine::frame(0.1);
  };
  ask(object);
  ask(object);
  ask(second);
  ask(object);
  EXPECT_EQ(heard, (std::vector<std::string>{"hero in thing", "hero in second"}));
  EXPECT_EQ(object.children().size(), 1u);
  EXPECT_TRUE(Sprites::find("hero")) << "the picture that its forms show";
  UIManager::GetSpine("nobody", object, 0, true, {});
  Engine::frame(0.1);
  Engine::frame(0.1);
  EXPECT_TRUE(Log::has("이 없습니다. : nobody"));
  DataHolder::Instance().AssetBundle_Prefab_Spine = nullptr;
}

TEST_F(ComponentsTest, AlarmsFollowTheSettings) {
  const auto alarm = [](SettingArray word, int bit) {
    Sounds::forgetPlayed();
    UIManager::AlramMessage("clip", word, bit, true);
    return !Sounds::played().empty();
  };
  EXPECT_FALSE(alarm(SettingArray::SettingBit_Alarm, 0));
  EXPECT_TRUE(alarm(SettingArray::SettingBit_ETC, 9)) << "this one is stored as off";
  GameMain::uSettings[4] = 1 | 2 << 6;
  GameMain::uSettings[6] = 1 << 9;
  EXPECT_TRUE(alarm(SettingArray::SettingBit_Alarm, 0));
  EXPECT_TRUE(alarm(SettingArray::SettingBit_Alarm, 6));
  EXPECT_FALSE(alarm(SettingArray::SettingBit_ETC, 9));
  const Attach loading(view::loadingScreenShown, [] { return true; });
  EXPECT_FALSE(alarm(SettingArray::SettingBit_Alarm, 0));
}

TEST_F(ComponentsTest, AnAlarmShowsWithoutSystemMessages) {
  UIManager::build();
  GameMain::settingsReceived = true;
  GameMain::bSystemMsg = false;
  GameMain::uSettings[4] = 1;
  UIManager::AlramMessage("우편", SettingArray::SettingBit_Alarm, 0, false);
  EXPECT_TRUE(SimpleAlarmManager::get()->AlarmHost->child("ListItem_SimpleAlarm")->activeSelf());
}

TEST_F(ComponentsTest, AnExperienceBarIsNeverOverfull) {
  auto& levels = TextDataHolder::GetTextData_ExpInfo().m_dicTextData_ExpInfo;
  levels.set(3, {3, 200});
  EXPECT_FLOAT_EQ(UIManager::GetStatPer(StatType4725K::Level, 3, 50), 0.25f);
  EXPECT_FLOAT_EQ(UIManager::GetStatPer(StatType4725K::Level, 3, 900), 1);
  EXPECT_FLOAT_EQ(UIManager::GetStatPer(StatType4725K::Level, 4, 900), 0);
  levels.set(4, {4, 0});
  EXPECT_FLOAT_EQ(UIManager::GetStatPer(StatType4725K::Level, 4, 900), 1) << "the last level needs nothing more";
  levels.clear();
}
}  // namespace
