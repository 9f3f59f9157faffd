#pragma once
#include "core/HudHooks.h"
#include "core/Quests.h"
#include "features/quests/Talks.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "net/packets/Quests.h"
#include "support/Field.h"

// The player stands among people, with his main screen.
class Talks : public Field {
 public:
  static constexpr int child = 9, innkeeper = 2;  // who only talks; who sells
  static constexpr uint32_t unique = 50;
  Talks() {
    hud::UIInit_FirstTimeOnly();
    frames(2);
  }
  Clickable& person(int index, Cell tile = {12, 10}) {
    return monster(unique, index, tile), *FieldObjectManage::find(unique);
  }
  bool mainScreenShows() const { return UIManager::UIParent[0]->placement.position.x == 0; }
  void readToTheEnd() {
    for (int taps = 0; taps < 50 && shown<NpcTalkUIContainer>(); ++taps) {
      tap("_Button_Next_Talk_BackGround");
      frames(8);
    }
  }
};
