#include "core/SavedPositions.h"

State<SP_CASH_ITEM_WARP_LIST::enum_CASH_ITEM_WARP_LIST_TYPE> GameMain::e_CashWarpListType =
    starts(SP_CASH_ITEM_WARP_LIST::None),
                                                             GameMain::_e_CashWarpListType = e_CashWarpListType;
State<std::vector<PersonalWarpInfo>> GameMain::List_PersonalWarpInfo = fresh,
                                     GameMain::_list_PersonalWarpInfo = List_PersonalWarpInfo;
