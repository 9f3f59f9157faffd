// A newcomer who does only what the guide shows him, against the local operator, on every shape of display.
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "devtools/Finger.h"
#include "engine/ui/Canvas.h"
#include "features/quests/QuestMessages.h"
#include "features/tutorial/TutorialEditor.h"
#include "login/Login.h"
#include "net/packets/Social.h"
#include "sandbox/walk/OneClock.h"
#include "sandbox/walk/Walk.h"
#include "ui/Reach.h"
#include "world/objects/FieldObjectManage.h"

namespace {
constexpr std::pair<int, int> shapes[] = {{1600, 900}, {2340, 1080}, {2520, 1080}, {2048, 1536}};

class Newcomer : public Login {
 protected:
  void SetUp() override {
    Log::echo(false);
    Walk walk([this] { clock.frame(); }, OneClock::frameLength, {});
    ASSERT_EQ(walk.play({&Walk::arrive}), 0);
  }
  ~Newcomer() override { Log::echo(true); }

  Spotlight* light() const {
    const auto* guide = shown<TutorialEditor>();
    return guide && guide->Light->shines() ? &*guide->Light : nullptr;
  }
  int step() const { return GameMain::tutorialData.iTutorialSubIndex; }
  void tapOnLight() { finger.tapAt(light()->target().place()); }
  // Hears people out, and takes what he is given. True: there was something.
  bool answers() {
    for (const char* button : {"_Button_Next_Talk_BackGround", "RightBtn", "Button_Confirm"})
      if (finger.free(button)) return finger.tap(button), true;
    return false;
  }
  template <class Met>
  void goOnUntil(Met met) {
    finger.wait("what the guide leads to", [&] {
      if (met()) return true;
      if (light())
        tapOnLight();
      else if (!answers())
        return false;
      finger.rest(0.5);
      return false;
    });
  }
  static Rect placeOf(const Widget& widget) { return widget.object().screenRect(); }
  static bool onDisplay(Rect place) {
    return place.x >= 0 && place.y >= 0 && place.x + place.width <= Screen::size().x &&
           place.y + place.height <= Screen::size().y;
  }
  // What it points at can be tapped, and neither its sign, its words nor the way out lie over that or beside the
  // display.
  void lookAtAllShapes() {
    const Vec2 usual = Screen::size();
    const int quest = GameMain::mainQuest.iQuestIndex;
    for (const auto& [width, height] : shapes) {
      const std::string name = fmt::format("{}-{} at {}x{}", quest, step(), width, height);
      SCOPED_TRACE(name);
      resize(width, height);
      finger.rest(0.7);
      Spotlight* its = light();
      look("tutorial " + name);
      ASSERT_TRUE(its);
      const SceneObject* control = its->target().control.get();
      const auto* bubble = shown<UICon_Confirm_MiniChat>();
      ASSERT_TRUE(bubble);
      EXPECT_TRUE(onDisplay(placeOf(bubble->Rect_InnerContainer)));
      if (!control) continue;
      const Rect gap = control->screenRect();
      EXPECT_TRUE(ui::inReach(*control));
      EXPECT_FALSE(bubble->covers(gap));
      EXPECT_TRUE(onDisplay(placeOf(its->_ArrowEffect_Obj)));
      EXPECT_FALSE(gap.contains(placeOf(its->_ArrowEffect_Obj).center()));
      EXPECT_TRUE(ui::inReach(its->Button_Later.object()));
      EXPECT_FALSE(gap.contains(placeOf(its->Button_Later).center()));
      EXPECT_FALSE(bubble->covers(placeOf(its->Button_Later)));
    }
    resize(int(usual.x), int(usual.y));
    finger.rest(0.3);
  }
  static void resize(int width, int height) {
    if (Engine::painter()) Engine::painter()->resize(width, height);
    Screen::resize(width, height);
  }

  OneClock clock{server};
  Finger finger{[this] { clock.frame(); }, OneClock::frameLength};
};
}  // namespace

TEST_F(Newcomer, IsLedFromHisFirstStepToTheMountain) {
  std::set<std::pair<int, int>> seen;
  goOnUntil([&] {
    if (light() && seen.emplace(GameMain::mainQuest.iQuestIndex, step()).second) lookAtAllShapes();
    return GameMain::MyMapIndex == 1002;
  });
  EXPECT_GE(seen.size(), 15u);
  EXPECT_GT(player::level(), 1);

  finger.wait("the guide's farewell", [this] { return finger.free("Button_Click"); });
  EXPECT_EQ(Preferences::number("TutorialClear"), 0);
  finger.rest(3.5);
  look("tutorial end");
  finger.tap("Button_Click");
  finger.rest(1);
  EXPECT_EQ(Preferences::number("TutorialClear"), 1);
  EXPECT_FALSE(shown<TutorialEditor>());
}

TEST_F(Newcomer, LeavesTheGuideAndTakesItUpAgain) {
  const auto inShop = [this] { return light() && GameMain::mainQuest.iQuestIndex == 2 && step() == 1; };
  const auto sendsItAway = [this] {
    finger.tap("Button_Later");
    finger.rest(3);
    EXPECT_FALSE(light());
    finger.back();
    finger.rest(3);
    EXPECT_FALSE(light());
  };
  goOnUntil(inShop);
  finger.back();  // he is led back into it
  finger.wait("the way to the shop", [&] { return light() && step() == 0; });
  goOnUntil(inShop);

  sendsItAway();
  Walk walk([this] { clock.frame(); }, OneClock::frameLength, {});
  ASSERT_EQ(walk.play({&Walk::comeBack}), 0);
  finger.wait("the guide on another day", [this] { return light(); });
  goOnUntil(inShop);

  sendsItAway();
  finger.tap("ListItem_QuestTapCon");
  finger.rest(0.5);
  if (finger.free("Button_Cancle")) finger.tap("Button_Cancle");  // he is near already
  goOnUntil([] { return GameMain::mainQuest.iQuestIndex == 3; });
}

TEST_F(Newcomer, TalksFromAfarAndIsLedOn) {
  const auto isAt = [this](int order) {
    return [this, order] { return light() && GameMain::mainQuest.iQuestIndex == 2 && step() == order; };
  };
  const auto order = [](int type, int value, int x = 0, int y = 0) {  // as an operator
    NetworkMain::SendPacket(CP_GM_Msg{.iType = type, .iIndex = value, .iCnt = x, .iCnt2 = y});
  };
  goOnUntil(isAt(0));
  order(12, 40);  // now she offers more than her shop
  order(2, 1001, 64, 60);
  resize(2316, 904);
  finger.rest(3);
  finger.wait("the way to her", isAt(0));
  tapOnLight();
  finger.tap("Button_Select3");
  finger.wait("what to buy", isAt(1));
}

TEST_F(Newcomer, IsLetGoWhereHeCannotPay) {
  goOnUntil([this] { return light() && GameMain::mainQuest.iQuestIndex == 2 && step() == 1; });
  NetworkMain::SendPacket(CP_GM_Msg{.iType = 10, .iIndex = -1'000'000'000});
  for (int tapped = 0; tapped < 4; ++tapped) {
    finger.rest(2.5);
    if (!light()) break;
    tapOnLight();
  }
  EXPECT_FALSE(light()) << "he goes round between the potion and the deal";
}

TEST_F(Newcomer, MaySkipItAll) {
  goOnUntil([this] { return light() && GameMain::mainQuest.bProgress; });
  NetworkMain::SendTutorialSKip();
  finger.wait("the fifth quest", [] { return GameMain::mainQuest.iQuestIndex == 5; });
  finger.rest(1);
  EXPECT_FALSE(shown<TutorialEditor>());
  goOnUntil([] { return GameMain::mainQuest.bProgress; });
}
