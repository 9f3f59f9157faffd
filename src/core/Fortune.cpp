#include "core/Fortune.h"

State<OrderedMap<int, OrderedMap<int, std::vector<FortuneInfo>>>> GameMain::Dic_FortuneInfo = fresh;
State<bool> GameMain::_bFortuneConfirm = fresh;
