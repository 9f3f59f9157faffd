#pragma once
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"

struct FriendData_New {
  std::string strName;
  uint8_t byType = 0;
  PCJob_4725K job = PCJob_4725K::Common;
  uint32_t uLogoutTime = 0;
};
struct BlockData_New {
  uint32_t uCUnique = 0;
  PCJob_4725K job = PCJob_4725K::Common;
};

// The same for the older screens.
struct FriendData {
  std::string strName;
  uint8_t byType = 0;
  PCJob job{};
  uint32_t uLogoutTime = 0;
};
struct BlockData {
  uint32_t uCUnique = 0;
  PCJob job{};
};

namespace GameMain {
extern State<OrderedMap<uint32_t, FriendData_New>> Dic_Friend_New, dic_Friend_New;
extern State<OrderedMap<uint32_t, FriendData_New>> Dic_FriendRequest_New, dic_FriendRequest_New;  // the player asked
extern State<OrderedMap<uint32_t, FriendData_New>> Dic_FriendAccept_New, dic_FriendAccept_New;    // others asked
extern State<OrderedMap<uint32_t, FriendData_New>> Dic_Alert_New, dic_Alert_New;                  // to be watched
extern State<OrderedMap<std::string, BlockData_New>> Dic_BlockUser_New, dic_BlockUser_New;        // by name
extern State<OrderedMap<uint32_t, FriendData_New>> Dic_BlockUser_Friend, dic_BlockUser_Friend;

extern State<OrderedMap<uint32_t, FriendData>> Dic_Friend, dic_Friend, Dic_FriendRequest, dic_FriendRequest;
extern State<OrderedMap<uint32_t, FriendData>> Dic_FriendAccept, dic_FriendAccept, Dic_Alert, dic_Alert;
extern State<OrderedMap<std::string, BlockData>> Dic_BlockUser, dic_BlockUser;
}  // namespace GameMain
