#pragma once
#include "engine/Precompiled.h"

struct ChatData {
  int iType = 0;
  uint32_t iUnique = 0;
  std::string strMsg, strName;
};

namespace GameMain {
extern State<int> dicChatIdx;                   // the next line's key
extern State<std::vector<int>> iChatTypeCheck;  // the kinds of lines that the chat window shows
void loadChatTypes();                           // as the device remembers them
}  // namespace GameMain
