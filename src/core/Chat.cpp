#include "core/Chat.h"

#include "engine/services/Preferences.h"

State<int> GameMain::dicChatIdx = starts(1, Life::Run);
State<std::vector<int>> GameMain::iChatTypeCheck = freshPerRun;

void GameMain::loadChatTypes() {
  iChatTypeCheck = {0, 6, 10, 11};  // always shown
  for (int type = 1; type <= 9; ++type)
    if (Preferences::number(fmt::format("ChatTypeCheck_{}", type)) == 0) iChatTypeCheck.push_back(type);
}
