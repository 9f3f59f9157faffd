#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/draw/Input.h"
#include "engine/scene/Follow.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Tween.h"
#include "engine/ui/LayoutGroup.h"
#include "support/ScriptedServices.h"

namespace {
std::string story;

struct Teller : Component {
  void onCreated() override { story += "created "; }
  void onEnabled() override { story += "shown "; }
  void onStarted() override { story += "started "; }
  void onFrame() override { story += "frame "; }
  void onLateFrame() override { story += "late "; }
  void onDisabled() override { story += "hidden "; }
  void onDestroyed() override { story += "gone "; }
};
struct Host : Component {};
struct Clumsy : Component {
  Ref<Host> missing;
  void onFrame() override { missing->hide(); }
};

struct SceneTest : testing::Test {
  SceneTest() {
    Clock::useVirtual({});
    Clock::restart();
    story.clear();
  }
  ~SceneTest() override { Engine::stop(); }
  static std::string told() { return std::exchange(story, {}); }
  static void frames(int count, double seconds = 0.1) {
    for (int i = 0; i < count; ++i) Engine::frame(seconds);
  }
  SceneObject& object = SceneObject::create("thing");
  Host& host = object.add<Host>();
};

TEST_F(SceneTest, ALifeRunsInsideTheCallsThatCauseIt) {
  SceneObject& parent = SceneObject::create("parent");
  parent.hide();
  SceneObject& child = SceneObject::create("child", &parent);
  child.add<Teller>();
  EXPECT_EQ(told(), "");
  parent.show();
  EXPECT_EQ(told(), "created shown ");
  frames(1);
  EXPECT_EQ(told(), "started frame late ");
  parent.hide();
  EXPECT_EQ(told(), "hidden ");
  frames(1);
  EXPECT_EQ(told(), "");
  parent.show();
  frames(1);
  EXPECT_EQ(told(), "shown frame late ");
  const Ref<SceneObject> ref = child;
  parent.destroy();
  EXPECT_TRUE(ref);
  frames(1);
  EXPECT_EQ(told(), "frame late hidden gone ");
  EXPECT_FALSE(ref);
}

TEST_F(SceneTest, NewsReachWhoFollowsThemWhileItShowsOrAlways) {
  static Listeners<int> news;
  follow(host, news, [](int number) { story += fmt::format("seen {} ", number); });
  followAlways(host, news, [](int number) { story += fmt::format("heard {} ", number); });
  news.tell(1);
  EXPECT_EQ(told(), "seen 1 heard 1 ");
  object.hide();
  news.tell(2);
  EXPECT_EQ(told(), "heard 2 ");
  object.show();
  news.tell(3);
  EXPECT_EQ(told(), "heard 3 seen 3 ");
  object.destroy();
  frames(1);
  news.tell(4);
  EXPECT_EQ(told(), "");
}

TEST_F(SceneTest, AFailingComponentCostsNobodyElseTheFrame) {
  object.add<Clumsy>();
  object.add<Teller>();
  frames(2);
  EXPECT_EQ(told(), "created shown started frame late frame late ");
  EXPECT_TRUE(Log::has("nothing there: a reference to (anonymous namespace)::Host is empty"));
}

TEST_F(SceneTest, WhatFailsInEveryFrameIsLoggedOnce) {
  Log::forget();
  object.add<Clumsy>();
  frames(20);
  EXPECT_EQ(Log::recent().size(), 1u);
}

struct Revealer : Component {
  Ref<SceneObject> reveals;
  void onFrame() override {
    if (reveals) reveals->show();
  }
};
TEST_F(SceneTest, WhoeverIsShownInAFrameHasHisTurnInItUnlessItHasPassed) {
  SceneObject &before = SceneObject::create("before"), &after = SceneObject::create("after");
  before.add<Teller>();
  Revealer& revealer = object.add<Revealer>();
  after.add<Teller>();
  frames(1);
  before.hide(), after.hide();
  frames(1);
  told();
  revealer.reveals = after;
  frames(1);
  EXPECT_EQ(told(), "shown frame late ");
  revealer.reveals = before;
  frames(1);
  EXPECT_EQ(told(), "shown frame late late ");  // the frame is the other's
}

struct Farewell : Component {
  Ref<SceneObject> shows;
  void onDestroyed() override { shows->show(); }
};
TEST_F(SceneTest, WhatAFarewellShowsOnceMoreIsForgottenAllTheSame) {
  SceneObject& window = SceneObject::create("window");
  window.hide();
  window.add<LayoutGroup>();
  window.add<TextFitter>();
  object.add<Farewell>().shows = window;
  window.destroy(), object.destroy();
  frames(2);
}

struct Parting : Component {
  std::function<void()> does;
  void onDestroyed() override {
    story += object().name + " ";
    if (does) does();
  }
};
TEST_F(SceneTest, AFarewellMayCreateOthersAndMoveThemWhereItsFamilyIsToldOfTheEnd) {
  SceneObject &first = SceneObject::create("first", &object), &saved = SceneObject::create("saved", &object);
  first.add<Parting>().does = [&] {
    saved.setParent(nullptr);
    first.setLastSibling();
    for (int i = 0; i < 8; ++i) SceneObject::create("late", &object);
    object.children().back()->add<Parting>();
    for (int i = 0; i < 8; ++i) first.add<Host>();
  };
  SceneObject::create("second", &object).add<Parting>();
  object.destroy();
  frames(1);
  EXPECT_EQ(told(), "first late second ");
  EXPECT_EQ(Scenes::find("saved").get(), &saved);
}

struct BadStart : Component {
  void onAttached() override { throw Failure("no table for it"); }
  void onFrame() override { story += "frame "; }
};
TEST_F(SceneTest, AComponentThatFailsWhileItIsAddedIsThereAllTheSame) {
  Log::forget();
  object.add<BadStart>();
  frames(1);
  EXPECT_EQ(told(), "frame ");
  ASSERT_EQ(Log::recent().size(), 1u);
  EXPECT_EQ(Log::recent()[0].text, "adding to thing: no table for it");
}

struct Leaver : Component {
  void onFrame() override {
    object().add<Teller>();
    object().remove(*this);
    object().destroy();
    object().hide();
    story += object().name + " ";
  }
  void onDestroyed() override { story += "left " + object().name + " "; }
};
TEST_F(SceneTest, AComponentMayEndItselfAndItsObjectFromInsideItsCall) {
  object.add<Leaver>();
  const Ref<SceneObject> ref = object;
  frames(1);
  EXPECT_EQ(told(), "created shown hidden thing left thing gone ");
  EXPECT_FALSE(ref);
  frames(1);
  EXPECT_EQ(told(), "");
}

TEST_F(SceneTest, ReferencesThatOutliveTheRunReadAsNone) {
  static Ref<Host> kept;
  static RoutineHandle routine;
  kept = host;
  routine = host.start([](Ref<Host> one) -> Routine {
    co_await nextFrame;
    one->hide();
  }(host));
  Engine::stop();
  EXPECT_FALSE(kept);
  EXPECT_FALSE(routine.running());
  routine.stop();
  EXPECT_THROW(kept->hide(), Failure);
  frames(1);
}

struct Listening : Component {
  void onPaused(bool paused) override { story += paused ? "paused " : "back "; }
};
TEST_F(SceneTest, WhatShowsHearsThatThePlayerIsAway) {
  object.add<Clumsy>();
  object.add<Listening>();
  SceneObject& hidden = SceneObject::create("hidden");
  hidden.add<Listening>();
  hidden.hide();
  Engine::tellFocus(false);
  Engine::tellFocus(true);
  EXPECT_EQ(told(), "paused back ");
  Engine::quit();
  EXPECT_EQ(told(), "paused ");
}

TEST_F(SceneTest, AWindowBesideOthersIsNoPauseOnADesktop) {
  object.add<Listening>();
  auto* device = new ScriptedDevice;
  Services::use<Device>(std::unique_ptr<Device>(device));
  for (const bool handheld : {false, true}) {
    device->its.handheld = handheld;
    Input::feed({.kind = InputKind::FocusLost});
    Input::feed({.kind = InputKind::FocusGained});
    frames(1);
    EXPECT_EQ(told(), handheld ? "paused back " : "");
  }
  Services::use<Device>(nullptr);
}

Routine steps(std::string name) {
  story += name + "0 ";
  co_await seconds(0.15);
  story += name + "1 ";
  co_await nextFrame;
  story += name + "2 ";
}
Routine whole() {
  story += "( ";
  co_await steps("a");
  story += ") ";
}
Routine after(RoutineHandle other) {
  co_await other;
  story += "after ";
}
Routine fails() {
  co_await nextFrame;
  throw Failure("the rope broke");
}
Routine survives() {
  try {
    co_await fails();
  } catch (const Failure& e) {
    story += e.what();
  }
}

TEST_F(SceneTest, RoutinesRunAtOnceToTheirFirstWaitAndInTheOrderOfTheirStart) {
  host.start(steps("x"));
  host.start(whole());
  EXPECT_EQ(told(), "x0 ( a0 ");
  frames(1);
  EXPECT_EQ(told(), "");
  frames(1);
  EXPECT_EQ(told(), "x1 a1 ");
  frames(1);
  EXPECT_EQ(told(), "x2 a2 ) ");
  EXPECT_EQ(Routines::count(), 0u);
}

TEST_F(SceneTest, RoutinesEndWithTheirObjectsShowing) {
  const RoutineHandle handle = host.start(steps("x"));
  object.hide();
  EXPECT_FALSE(handle.running());
  EXPECT_FALSE(host.start(steps("y")));  // nothing starts on a hidden object
  object.show();
  frames(5);
  EXPECT_EQ(told(), "x0 ");
}

struct Opener : Component {
  Ref<Host> below;
  RoutineHandle handle;
  void onEnabled() override { handle = below->start(steps("child")); }
  void onDisabled() override { handle = below->start(steps("never")); }
};
TEST_F(SceneTest, WhoeverIsShownOrHiddenFindsWhatHangsBelowInTheSameState) {
  SceneObject& window = SceneObject::create("window");
  window.hide();
  auto& opener = window.add<Opener>();
  opener.below = SceneObject::create("row", &window).add<Host>();
  window.show();
  EXPECT_TRUE(opener.handle.running());
  window.hide();
  EXPECT_FALSE(opener.handle);
  EXPECT_EQ(told(), "child0 ");
}

TEST_F(SceneTest, AWaiterGoesOnInALaterPassWhetherTheOtherEndedOrWasStopped) {
  RoutineHandle other = host.start(steps("x"));
  host.start(after(other));
  other.stop();
  EXPECT_EQ(told(), "x0 ");
  frames(1);
  EXPECT_EQ(told(), "after ");
  host.start(after(other));
  EXPECT_EQ(told(), "");
  frames(1);
  EXPECT_EQ(told(), "after ");
}

TEST_F(SceneTest, AFailureInAPartReachesTheWhole) {
  host.start(survives());
  host.start(fails());
  frames(1);
  EXPECT_EQ(told(), "the rope broke");
  EXPECT_TRUE(Log::has("routine: the rope broke"));
}

struct SelfStopper : Component {
  RoutineHandle running;
  Routine run() {
    co_await nextFrame;
    object().hide();
    story += "still here ";
    co_await nextFrame;
    story += "never ";
  }
};
TEST_F(SceneTest, ARoutineThatHidesItsOwnObjectGoesOnToItsNextWait) {
  auto& one = object.add<SelfStopper>();
  one.running = one.start(one.run());
  frames(3);
  EXPECT_EQ(told(), "still here ");
}

TEST_F(SceneTest, NamedCallsGoOnWhileHiddenAndAreCancelledByName) {
  host.callEvery("tick", 0, 0.2, [] { story += "tick "; });
  host.callLater("bang", 0.1, [] { story += "bang "; });
  host.callLater("bang", 0.1, [] { story += "bang "; });
  host.callLater("never", 0.3, [] { story += "never "; });
  EXPECT_EQ(told(), "");
  object.hide();
  frames(1);
  EXPECT_EQ(told(), "tick bang bang ");
  host.cancelCalls("never");
  frames(4);
  EXPECT_EQ(told(), "tick tick ");
  object.destroy();
  frames(1);
  told();
  frames(4);
  EXPECT_EQ(told(), "");
}

TEST_F(SceneTest, ALongPauseIsNotMadeUpForByRepeatedCalls) {
  host.callEvery("tick", 1, 1, [] { story += "tick "; });
  frames(1, 100.5);
  frames(4);
  EXPECT_EQ(told(), "tick ");
  frames(1);  // in its old rhythm
  EXPECT_EQ(told(), "tick ");
}

TEST_F(SceneTest, ARewoundTweenIsBackAtItsStartAlsoWhenItHadEnded) {
  float alpha = 0;
  Tween fade = tween(object, 0.2f, 1, 0.2, [&](float a) { alpha = a; });
  frames(4);
  EXPECT_EQ(alpha, 1);
  fade.rewind();
  EXPECT_EQ(alpha, 0.2f);
  const Vec3 rest = object.localPosition();
  Tween quake = shake(object, 5, 1);
  frames(3);
  EXPECT_NE(object.localPosition(), rest);
  quake.rewind();
  EXPECT_EQ(object.localPosition(), rest);
}

TEST_F(SceneTest, BlowUponBlowLeavesAThingWhereItStood) {
  const Vec3 rest = object.localPosition();
  shake(object, 5, 0.3);
  frames(2);
  ASSERT_NE(object.localPosition(), rest);
  shake(object, 5, 1);
  frames(12);
  EXPECT_EQ(object.localPosition(), rest);
}

struct NamePlate : Component {
  void onLateFrame() override { story += "plate "; }
};
struct Rig : Component {
  static constexpr bool movesCamera = true;
  void onLateFrame() override { story += "camera "; }
};
TEST_F(SceneTest, NamePlatesFollowACameraThatCameLater) {
  object.add<NamePlate>();
  object.add<Rig>();
  frames(1);
  EXPECT_EQ(told(), "camera plate ");
}

TEST_F(SceneTest, APathThatALayoutLacksIsMadeAndHidden) {
  SceneObject& top = SceneObject::create("TopCon", &object);
  SceneObject& button = object.needChild("TopCon/Btn_Close");
  EXPECT_EQ(button.parent(), &top);
  EXPECT_FALSE(button.activeSelf());
  EXPECT_EQ(&object.needChild("TopCon/Btn_Close"), &button);
}

TEST_F(SceneTest, TweensStartAtOnceAndEndOnce) {
  float alpha = 0;
  tween(object, 1, 0, 0.2, [&](float a) { alpha = a; }).ease(Ease::Linear).delay(0.1).then([] { story += "done "; });
  EXPECT_EQ(alpha, 1);
  frames(2);
  EXPECT_NEAR(alpha, 0.5f, 0.01f);
  frames(3);
  EXPECT_EQ(alpha, 0);
  EXPECT_EQ(told(), "done ");
}

TEST_F(SceneTest, PlacesKeepWhenAnObjectChangesItsParent) {
  SceneObject& cart = SceneObject::create("cart");
  cart.setPosition({10, 0, 0});
  cart.localScale = {2, 2, 2};
  cart.localRotation = Quat::euler({0, 90, 0});
  object.setPosition({1, 2, 3});
  object.setParent(&cart);
  EXPECT_NEAR(distance(object.position(), {1, 2, 3}), 0, 1e-4f);
  EXPECT_NEAR(cart.forward().x, 1, 1e-5f);
  EXPECT_NEAR(cart.rotation().euler().y, 90, 1e-3f);
  cart.setPosition({11, 0, 0});
  EXPECT_NEAR(object.position().x, 2, 1e-4f);
}

SCENE("Village") {
  struct FindsOthers : Component {
    void onCreated() override { story += Scenes::findComponent<Host>() ? "found " : "alone "; }
  };
  SceneObject::create("first").add<FindsOthers>();
  SceneObject::create("second").add<Host>();
}
TEST_F(SceneTest, AScenesObjectsAllStandBeforeTheFirstIsCreated) {
  Scenes::keep(SceneObject::create("kept"));
  object.destroy();
  const Later<bool> loaded = Scenes::load("Village");
  frames(1);
  EXPECT_TRUE(loaded.done());
  EXPECT_EQ(told(), "found ");
  EXPECT_TRUE(Scenes::find("kept"));
  EXPECT_FALSE(Scenes::find("thing"));
}
}  // namespace
