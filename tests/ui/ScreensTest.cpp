#include <gtest/gtest.h>

#include "core/PlayerState.h"
#include "devtools/Finger.h"
#include "engine/Engine.h"
#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/lists/Rows.h"

namespace {
using K = enum_UICon;
struct Mail : UICon {
  int letters = 0;
  void fill() override { ++letters; }
  void Close() override {
    letters = 0;
    UICon::Close();
  }
};
struct Quest : UICon {};
struct Friends : UICon {};
struct Store : UICon {
  int npc = 0;
  uint64_t field = 0;
  void OpenBy(uint64_t unique, int index, bool) override {
    npc = index;
    field = unique;
    Open();
  }
};
struct Detail : UICon {
  void Close() override { throw Failure("a window that fails"); }
};
struct Ranking : UICon {
  int travels = 0;
  WIDGETS(Button_Travel)
  void onBuilt() override {
    Button_Travel.clicks() = {{{[this] { ++travels; }}}, {}};
    Button_Travel.object().add<OnlyAtHome>();
  }
};

struct Screens : testing::Test {
  Screens() {
    resetStates(Life::Run);
    Clock::useVirtual({});
    Engine::start(nullptr);
    Screen::resize(1920, 1080);
    UIManager::build();
    ScreenDefinition<Mail>(K::UICon_Mail, enum_WindowType::Full, enum_SortingLayer::UIMiddle, 0);
    ScreenDefinition<Quest>(K::UICon_Quest, enum_WindowType::Full, enum_SortingLayer::UIMiddle, 0);
    ScreenDefinition<Friends>(K::UICon_Friend, enum_WindowType::Small, enum_SortingLayer::UIMiddle, 3);
    ScreenDefinition<Store>(K::UICon_Store, enum_WindowType::Small, enum_SortingLayer::UIMiddle, 3);
    ScreenDefinition<Detail>(K::UICon_Item_Detail, enum_WindowType::Small, enum_SortingLayer::UIHigh, 0, false);
    ScreenDefinition<Ranking>(K::UICon_Ranking, enum_WindowType::Full, enum_SortingLayer::UIMiddle, 2000);
  }
  ~Screens() override { Engine::stop(); }
  static void frames(int count = 3) {
    for (int i = 0; i < count; ++i) Engine::frame(0.02);
  }
  static void open(K key) {
    UIManager::UIOpen(key);
    frames();
  }
  static void back() {
    Input::feed({.kind = InputKind::Key, .key = Key::Back});
    frames(1);
  }
};

TEST_F(Screens, WhatLiesBehindTwoWindowsDoesntShowBetweenThem) {
  static int drawn, bare;
  drawn = bare = 0;
  open(K::UICon_Friend);
  Engine::start(Painter::memory(64, 36));
  Engine::drawBehindCanvases([](Painter&) { ++drawn, bare += !shown<Friends>() && !shown<Mail>(); });
  UIManager::UIClose(K::UICon_Friend);
  UIManager::UIOpen(K::UICon_Mail);
  frames(5);
  EXPECT_GT(drawn, 0);
  EXPECT_EQ(bare, 0);
}

TEST_F(Screens, AFullWindowReplacesAllAndTheBackKeyClosesTheTopOne) {
  open(K::UICon_Item_Detail);  // every full window closes it too, and it fails
  open(K::UICon_Friend);
  open(K::UICon_Mail);
  EXPECT_FALSE(shown<Friends>());
  EXPECT_TRUE(shown<Mail>());
  EXPECT_TRUE(GameMain::_bUIOpened);
  EXPECT_EQ(UIManager::UIParent[0]->control->groupAlpha, 0);
  open(K::UICon_Friend);
  open(K::UICon_Store);  // of the same group
  EXPECT_FALSE(shown<Friends>());
  back();
  EXPECT_FALSE(shown<Store>());
  EXPECT_TRUE(shown<Mail>());
  back();
  EXPECT_FALSE(shown<Mail>());
  EXPECT_EQ(UIManager::UIParent[0]->control->groupAlpha, 1);
  EXPECT_FALSE(GameMain::_bUIOpened);
}

TEST_F(Screens, TwoQuickTapsOpenAFullWindowAndDontCloseItAgain) {
  const auto button = [](SceneObject& parent, std::function<void()> click) -> SceneObject& {
    SceneObject& made = SceneObject::create("Button", &parent);
    made.setSize({100, 100});
    made.need<Control>().touchable = true;
    made.control->clicks.added.push_back(std::move(click));
    return made;
  };
  open(K::UICon_Mail);
  button(shown<Mail>()->object(), [] { shown<Mail>()->Close(); });
  UIManager::UIClose(K::UICon_Mail);
  const Vec2 place = button(*UIManager::UIParent[0], [] { UIManager::UIOpen(K::UICon_Mail); }).screenRect().center();
  Finger finger([] { frames(1); }, 0.02);
  finger.tapAt(place);
  frames();
  EXPECT_TRUE(shown<Mail>());
  finger.tapAt(place);
  EXPECT_TRUE(shown<Mail>());
  frames(20);
  finger.tapAt(place);
  EXPECT_FALSE(shown<Mail>());
}

TEST_F(Screens, ClosingAHiddenWindowLeavesTheOpenOneAlone) {
  open(K::UICon_Quest);
  open(K::UICon_Mail);
  UIManager::UIClose(K::UICon_Quest);
  EXPECT_EQ(UIManager::list_EscapeUICon.size(), 1u);
  EXPECT_EQ(UIManager::UIParent[0]->control->groupAlpha, 0);
}

TEST_F(Screens, CallbacksRunOnceAfterTheScreenIsOpenAndOneLoadServesAll) {
  std::string story;
  auto tell = [&](const char* name) {
    return [&story, name](K key) { story += name + std::string(UIManager::CheckUIActive(key) ? "+ " : "- "); };
  };
  UIManager::UIOpen(K::UICon_Friend, tell("first"));
  UIManager::UIOpen(K::UICon_Friend, tell("second"));
  EXPECT_EQ(story, "");
  frames();
  EXPECT_EQ(story, "first+ second+ ");
  open(K::UICon_Friend);
  EXPECT_EQ(story, "first+ second+ ");
  EXPECT_EQ(Scenes::all<Friends>().size(), 1u);
  UIManager::UIOpen(K::UICon_Item_Detail, tell("detail"));  // dialogs are only loaded
  frames();
  EXPECT_EQ(story, "first+ second+ detail- ");
}

TEST_F(Screens, WhoeverOpensAScreenIsDoneBeforeItOpensLoadedOrNot) {
  for (int time = 0; time < 2; ++time) {
    UIManager::UIOpen(K::UICon_Friend);
    EXPECT_FALSE(shown<Friends>()) << time;
    frames(1);
    EXPECT_NE(shown<Friends>() != nullptr, UIManager::_UIOpen_Lock->activeSelf()) << "no tap comes between";
    frames(1);  // one more to load it
    EXPECT_TRUE(shown<Friends>()) << time;
    UIManager::UIClose(K::UICon_Friend);
  }
}

TEST_F(Screens, ALoadThatSigningOutCutsOffLeavesNothingBehind) {
  int former = 0;
  UIManager::UIOpen(K::UICon_Friend, [&](K) { ++former; });
  EXPECT_TRUE(UIManager::_UIOpen_Lock->activeSelf());
  UIManager::instance->hide();
  EXPECT_FALSE(UIManager::_UIOpen_Lock->activeSelf());
  frames();
  resetStates(Life::Character);
  UIManager::instance->show();
  open(K::UICon_Friend);
  EXPECT_TRUE(shown<Friends>());
  EXPECT_EQ(former, 0);
}

TEST_F(Screens, OnTheSharedServerAButtonOnlyWarnsAndGetsAllItsActionsBack) {
  open(K::UICon_Ranking);
  Ranking& ranking = *shown<Ranking>();
  ranking.Button_Travel.clicks().added.push_back([&] { ranking.travels += 10; });
  for (auto [shared, travels] : {std::pair{false, 11}, {true, 11}, {true, 11}, {false, 22}}) {
    GameMain::WorldTeam = shared ? 1 : 0;
    ranking.Open();
    ranking.Button_Travel.control().click();
    EXPECT_EQ(ranking.travels, travels);
  }
}

TEST_F(Screens, AScreenThatNobodyKnowsIsReportedAndOpensNothing) {
  SceneObject& storage = SceneObject::create("UIConStorage");
  SceneObject::create("UICon_Part_Search", &storage);  // placed in the scene, but without its component
  open(K::UICon_Part_Search);
  EXPECT_FALSE(UIManager::dic_UICon.contains(K::UICon_Part_Search));
  EXPECT_FALSE(UIManager::_UIOpen_Lock->activeSelf());
}

TEST_F(Screens, AScreenOpenedWhileItIsOpenIsFilledAfterItHasClosed) {
  for (int time = 0; time < 2; ++time) {
    int seen = 0;
    openScreen<Mail>([&](auto& mail) { seen = mail.letters; });
    frames();
    EXPECT_EQ(seen, 1);
    EXPECT_TRUE(shown<Mail>());
  }
}

TEST_F(Screens, AWindowOpenedLastLiesInFront) {
  ScreenDefinition<Store>(K::UICon_Storage, enum_WindowType::Small, enum_SortingLayer::UIMiddle, 0);
  open(K::UICon_Friend);
  open(K::UICon_Storage);
  open(K::UICon_Friend);
  EXPECT_GT(shown<Friends>()->object().siblingIndex(), shown<Store>()->object().siblingIndex());
}

TEST_F(Screens, AnOpenerHandsItsArgumentsOn) {
  UIManager::UIOpen_Store(77, 5);
  frames();
  EXPECT_EQ(shown<Store>()->npc, 5);
  EXPECT_EQ(shown<Store>()->field, 77u);
}

TEST_F(Screens, AReleasedWindowClosesFirstAndCanBeLoadedAgain) {
  open(K::UICon_Mail);
  UIManager::UIReleace(K::UICon_Mail);
  frames();
  EXPECT_FALSE(known<Mail>());
  EXPECT_FALSE(GameMain::_bUIOpened);
  open(K::UICon_Mail);
  EXPECT_TRUE(shown<Mail>());
}

TEST_F(Screens, WhilePowerIsSavedNothingOpens) {
  open(K::UICon_Friend);
  UIManager::SaveModeCheck = true;
  open(K::UICon_Mail);
  EXPECT_FALSE(shown<Mail>());
  EXPECT_FALSE(shown<Friends>());
}

TEST_F(Screens, AnExplanationGoesWithTheNextTap) {
  SceneObject& explanation = SceneObject::create("Explanation", UIManager::UIParent[0].get());
  UIManager::_List_SimpleExplain.push_back(explanation);
  Input::feed({.kind = InputKind::Touch, .phase = InputPhase::Began, .id = 1, .position = {960, 540}});
  frames(1);
  EXPECT_TRUE(explanation.activeSelf());
  Input::feed({.kind = InputKind::Touch, .phase = InputPhase::Ended, .id = 1, .position = {960, 540}});
  frames(1);
  EXPECT_FALSE(explanation.activeSelf());
  EXPECT_TRUE(UIManager::_List_SimpleExplain.empty());
}

TEST_F(Screens, TheLockTakesTapsAndKeysUntilTheLastReasonGoes) {
  open(K::UICon_Friend);
  const Vec2 middle{960, 540};
  UIManager::UILock_On(UILock::ItemUse);
  UIManager::UILock_On(UILock::Equip);
  UIManager::UILock_Off(UILock::ItemUse);
  EXPECT_EQ(Pointer::under(middle)->name, "UILoading");
  back();
  EXPECT_TRUE(shown<Friends>());
  UIManager::UILock_Off(UILock::Equip);
  EXPECT_NE(Pointer::under(middle)->name, "UILoading");
  back();
  EXPECT_FALSE(shown<Friends>());
}

TEST_F(Screens, WaitingIsSeenOnlyAfterAMomentAndNeverForWhatTheClientSendsByItself) {
  UIManager::UILock_Hold(UILock::ItemUse);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  EXPECT_FALSE(UIManager::busyOverlayShown());
  UIManager::UILock_On(UILock::Equip);
  const Ref<SceneObject> cover = Scenes::find("UILoading"), sign = cover->child("Image_LoadingSpriteAnim");
  EXPECT_TRUE(cover->control->look.empty());
  frames(20);
  EXPECT_FALSE(sign->activeSelf());
  frames(10);
  EXPECT_TRUE(sign->activeSelf());
  UIManager::UILock_Off(UILock::Equip);
  EXPECT_FALSE(UIManager::busyOverlayShown());
  EXPECT_TRUE(PlayerControl::IsUILocked());
}

TEST_F(Screens, ALockWhoseAnswerNeverComesAsksTheServerAndLetsThePlayerGoOn) {
  static int asked, lost;
  static std::function<void(bool)> answer;
  asked = lost = 0;
  connection::probe.attach([](std::function<void(bool)> a) { ++asked, answer = a; });
  connection::lost.attach([] { ++lost; });
  UIManager::UILock_On(UILock::BuyCashShop);
  frames(700);
  EXPECT_EQ(asked, 0);
  UIManager::UILock_Hold(UILock::ItemUse);  // his character drinks
  frames(100);
  EXPECT_EQ(asked, 1);
  EXPECT_TRUE(PlayerControl::IsUILocked());  // no second purchase meanwhile
  UIManager::UILock_Off();                   // the answer came after all, and the player goes on
  UIManager::UILock_On(UILock::ItemUse);
  answer(true);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  frames(800);
  answer(true);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_EQ(lost, 0);
  UIManager::UILock_On(UILock::BuyCashShop);
  frames(800);
  answer(false);
  EXPECT_EQ(lost, 1);
  connection::probe.attach(nullptr);
  connection::lost.attach(nullptr);
}

TEST_F(Screens, ASmallPanelsGroundStillCoversTheWholeScreen) {
  SceneObject& place = SceneObject::create("Panel", UIManager::UIParent[1].get());
  place.setSize({300, 200});
  place.placement.position = {400, 100};
  UICon& panel = place.add<Friends>();
  SceneObject& ground = SceneObject::create("MainBG", &place);
  ground.setFirstSibling();
  for (int time = 0; time < 2; ++time) {
    panel.Open();
    EXPECT_EQ(ground.parent(), &place);
    EXPECT_EQ(ground.siblingIndex(), 0);
    EXPECT_EQ(ground.screenRect(), (Rect{-500, -500, 1920 + 1000, 1080 + 1000}));
  }
}

// A screen with a real layout: its cross, its title and its list.
struct Quests : UICon {
  struct Entry : ListItem {};
  Rows<Entry> InfinitScroll{this, "InfinitScroll"};
  void fill() override { InfinitScroll.count(30); }
  std::string layoutName() const override { return "UICon_Quest"; }
};
TEST_F(Screens, AFullWindowFitsEveryScreenAndFollowsIt) {
  ScreenDefinition<Quests>(K::UICon_Request, enum_WindowType::Full, enum_SortingLayer::UIMiddle, 0);
  const std::pair<int, int> shapes[] = {{1600, 900}, {2520, 1080}, {2048, 1536}, {2340, 1080}, {1812, 1606}};
  for (bool again : {false, true})
    for (auto [width, height] : shapes) {
      Screen::resize(width, height);
      frames();
      if (!again) open(K::UICon_Request);
      frames(1);
      const std::string screen = fmt::format("{}x{} {}", width, height, again);
      const Quests& quests = *shown<Quests>();
      int crosses = 0;
      for (Control* one : quests.object().allBelow<Control>(false)) {
        if (one->clicks.fixed.empty() || one->clicks.fixed[0].operation != "Close") continue;
        const Rect cross = one->object().screenRect();
        EXPECT_TRUE(cross.x >= 0 && cross.y >= 0 && cross.x + cross.width <= width && cross.y + cross.height <= height)
            << screen;
        ++crosses;
      }
      EXPECT_EQ(crosses, 1) << screen;
      EXPECT_NEAR(quests.object().width(), 1920, 1) << screen;
      const RecyclingList& list = *quests.InfinitScroll;
      EXPECT_NEAR(list.rowOf(0)->object().width(), list.object().width() - 2 * list.fSpacing, 1) << screen;
    }
}

TEST_F(Screens, TheCanvasIsFittedToTheScreen) {
  const struct {
    int width, height;
    bool byHeightToo;
  } cases[] = {{1920, 1080, false}, {1600, 1200, false}, {2400, 1080, false}, {2400, 960, true}, {3000, 800, true}};
  for (auto& c : cases) {
    Screen::resize(c.width, c.height);
    frames();
    const float match = UIManager::mainCanvas()->match, height = UIManager::mainCanvas()->object().height();
    EXPECT_EQ(match > 0, c.byHeightToo) << c.width;
    EXPECT_TRUE(height >= 842 || match == 1) << c.width << " " << height;
    open(K::UICon_Ranking);  // by the width, without the currency bar
    EXPECT_EQ(UIManager::mainCanvas()->match, 0);
    UIManager::UIClose(K::UICon_Ranking);
    EXPECT_EQ(UIManager::mainCanvas()->match, match);
  }
}
}  // namespace
