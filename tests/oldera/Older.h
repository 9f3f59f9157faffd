#pragma once
#include "../upgrade/Smith.h"
#include "core/Capacity.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ServerTime.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/Refresh.h"

// A player who has come far enough for everything, before the older screens. Nothing may fail in them.
class Older : public Smith {
 protected:
  Older() {
    GameMain::inventoryCnt = GameMain::wherehouseCnt = 20;
    GameMain::inventoryLimitWeight = 100'000;
    GameMain::mainQuest.iQuestIndex = 30;
  }
  ~Older() override {
    for (const Log::Line& line : Log::recent()) EXPECT_NE(line.type, LogType::Exception) << line.text << line.stack;
  }
  template <class Window>
  Window& opened() {
    Window& window = older::window<Window>();
    window.Open();
    frames(4);
    return window;
  }
  void answer(bool yes) {
    frames(4);
    tap(yes ? "RightBtn" : "LeftBtn");
    frames(3);
  }
  bool told(const std::string& what) {
    const std::vector<std::string> all = toasts();
    return std::find(all.begin(), all.end(), what) != all.end();
  }
};
