#pragma once
#include "engine/Precompiled.h"
#include "net/packets/Travel.h"

struct PersonalWarpInfo {
  struct_PersonalWarpInfo _Struct_PersonalWarpinfo;
  std::string Name;
};

namespace GameMain {
extern State<SP_CASH_ITEM_WARP_LIST::enum_CASH_ITEM_WARP_LIST_TYPE> e_CashWarpListType, _e_CashWarpListType;
extern State<std::vector<PersonalWarpInfo>> List_PersonalWarpInfo, _list_PersonalWarpInfo;
}  // namespace GameMain
