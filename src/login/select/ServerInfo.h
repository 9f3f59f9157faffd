#pragma once
#include "engine/Precompiled.h"

struct SP_ChannelInfo;

// One of the operator's servers, as the player sees it.
struct ServerInfo {
  int totalCnt = 0, curChannel = 0;  // its place in the list that brought it
  int Index = 0;
  std::string WorldName, ServerName;
  uint8_t byState = 0;
  bool bReferral = false, bCannotCreateChar = false, bNew = false, bSetNickEvent = false;
  int CharCnt = 0;  // the account's characters there
  int WorldCastle = 0;
  bool bOffline = false;  // the server plays on for one of them

  static constexpr uint8_t full = 2, inspection = 3;
  static ServerInfo from(const SP_ChannelInfo& received);
  static const char* stateKey(uint8_t state);   // the state in a word
  static const char* promptKey(uint8_t state);  // and what the player can do about it
  static const char* stateColor(uint8_t state);
};
