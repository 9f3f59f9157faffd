#pragma once
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"
#include "net/Unique.h"

struct FriendData_New {
  std::string strName;
  uint8_t byType = 0;
  PCJob_4725K job = PCJob_4725K::Common;
  uint32_t uLogoutTime = 0;
};
struct BlockData_New {
  CharId uCUnique;
  PCJob_4725K job = PCJob_4725K::Common;
};

namespace GameMain {
extern State<OrderedMap<CharId, FriendData_New>> dic_Friend_New;
extern State<OrderedMap<CharId, FriendData_New>> dic_FriendRequest_New;  // the player asked
extern State<OrderedMap<CharId, FriendData_New>> dic_FriendAccept_New;   // others asked
extern State<OrderedMap<CharId, FriendData_New>> dic_Alert_New;          // to be watched
extern State<OrderedMap<std::string, BlockData_New>> dic_BlockUser_New;  // by name
extern State<OrderedMap<CharId, FriendData_New>> dic_BlockUser_Friend;   // the same ones by number
}  // namespace GameMain

bool sameName(std::string_view one, std::string_view other);  // case makes no difference
