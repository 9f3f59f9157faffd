#pragma once
#include <array>

#include "engine/base/State.h"
#include "net/packets/Travel.h"

// Places that the player has stored on the server, and to which a special charm brings him back.
namespace GameMain {
extern State<std::array<struct_PersonalWarpInfo, 10>> List_PersonalWarpInfo;  // by slot; map 0: a free one
extern State<SP_CASH_ITEM_WARP_LIST::enum_CASH_ITEM_WARP_LIST_TYPE> e_CashWarpListType;
int savedPositions();  // how many
}  // namespace GameMain

namespace NetworkMain {
void UI_MapSave(int slot, CP_CASH_ITEM_WARP::enum_Type what, std::string_view name = {});
}
