#pragma once
#include "../upgrade/Smith.h"
#include "OlderWindows.h"
#include "core/Capacity.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ServerTime.h"
#include "engine/base/Lists.h"
#include "ui/framework/Refresh.h"

// A player who has come far enough for everything, with what the smith needs.
class OlderSmith : public OlderWindows<Smith> {
 protected:
  OlderSmith() {
    GameMain::inventoryCnt = GameMain::wherehouseCnt = 20;
    GameMain::inventoryLimitWeight = 100'000;
    GameMain::mainQuest.iQuestIndex = 30;
  }
  bool told(const std::string& what) {
    const std::vector<std::string> all = toasts();
    return holds(all, what);
  }
};
