#include "core/TargetSearch.h"

State<ReserchData> GameMain::_ReserchData = freshPerAccount;
