#pragma once
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "features/tutorial/TutorialEditor.h"
#include "login/Login.h"
#include "net/packets/Social.h"
#include "sandbox/walk/OneClock.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "world/characters/NpcKind.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"

// The game's own client on the local operator's server, in one time with it once the player lives on the map.
class Together : public Login {
 protected:
  double moment = 0.05;
  void live() { live(moment); }
  void live(double seconds) {
    if (!clock_) clock_.emplace(server);
    for (double passed = 0; passed < seconds; passed += moment) clock_->frame(moment);
  }
  template <class Met>
  bool until(Met met, double seconds = 60) {
    for (double passed = 0; passed < seconds && !met(); passed += moment) live();
    return met();
  }
  static Ref<Clickable> npc(int kind) {
    Ref<Clickable> found;
    FieldObjectManage::each([&](Clickable& one) {
      const auto* its = dynamic_cast<const NpcKind*>(&one);
      if (its && its->Index() == kind) found = one;
    });
    return found;
  }
  void speakTo(int kind) {
    const Ref<Clickable> who = npc(kind);
    ASSERT_TRUE(who) << kind;
    PlayerControl::ProcessObjClick(*who);  // picked
    PlayerControl::ProcessObjClick(*who);
    live(1);
  }

 private:
  std::optional<OneClock> clock_;
};

// A newcomer who has heard the story's first words.
class Played : public Together {
 protected:
  void SetUp() override {
    moment = 0.1;
    createFirstCharacter("홍길동");
    ASSERT_TRUE(onMap());
    ASSERT_TRUE(until([this] {
      talkOn();
      return GameMain::mainQuest.bProgress && !shown<NpcTalkUIContainer>();
    }));
    known<TutorialEditor>()->ClickLater();  // he knows his way
  }
  void talkOn() {
    for (const char* button : {"_Button_Next_Talk_BackGround", "RightBtn"})
      if (control(button)) tap(button);
  }
  void order(int type, int value, int count = 0, int more = 0) {  // as an operator
    NetworkMain::SendPacket(CP_GM_Msg{.iType = type, .iIndex = value, .iCnt = count, .iCnt2 = more});
    live(0.5);
  }
  void give(int item, int count = 1) { order(1, item, count); }
  void goTo(int map, Cell place) {
    order(2, map, place.x, place.y);
    ASSERT_TRUE(comesTo(map));
  }
  bool comesTo(int map, double seconds = 60) {
    return until([map] { return GameMain::MyMapIndex == map && seesTheMap(); }, seconds);
  }
  void losesHisLine(int map, const std::function<void()>& meanwhile = {}) {  // and is back there
    server.cut();
    if (meanwhile) meanwhile();
    ASSERT_TRUE(until([] { return shown<UICon_ConfirmWin_ConnectType>(); }));
    click<UICon_ConfirmWin_ConnectType>("Close");
    ASSERT_TRUE(until([] { return !seesTheMap(); }));
    ASSERT_TRUE(comesTo(map));
    live(3);
  }
};
