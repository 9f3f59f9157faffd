#pragma once
#include "engine/base/MainThread.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "login/Login.h"
#include "net/packets/Social.h"

// A newcomer who plays with the game's own client on the local operator's server. Time passes alike for both, as fast
// as the machine allows.
class Played : public Login {
 protected:
  static constexpr double moment = 0.1;
  void SetUp() override {
    createFirstCharacter("홍길동");
    ASSERT_TRUE(onMap());
    ASSERT_TRUE(until([this] {  // the story's first words
      talkOn();
      return GameMain::mainQuest.bProgress && !shown<NpcTalkUIContainer>();
    }));
  }
  void live(double seconds = moment) {
    for (double passed = 0; passed < seconds; passed += moment) {
      server.advance(moment);
      MainThread::wait(1);
      Engine::frame(moment);
    }
  }
  template <class Met>
  bool until(Met met, double seconds = 60) {
    for (double passed = 0; passed < seconds && !met(); passed += moment) live();
    return met();
  }
  void talkOn() {
    for (const char* button : {"_Button_Next_Talk_BackGround", "RightBtn"})
      if (control(button)) tap(button);
  }
  void order(int type, int value) {  // as an operator
    NetworkMain::SendPacket(CP_GM_Msg{.iType = type, .iIndex = value});
    live(0.5);
  }
  bool comesTo(int map, double seconds = 60) {
    return until(
        [map] {
          return GameMain::MyMapIndex == map && Scenes::active() == "Map_Scene_Game" &&
                 NetworkMain::currentOrder == ProcessOrder::regen &&
                 !GameMain::sceneProcess->loadingUI->activeInScene();
        },
        seconds);
  }
};
