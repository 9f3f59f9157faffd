#include "core/Rivals.h"

State<std::vector<VillainData>> PlayData::_VillainList = fresh;
State<int> PlayData::_MyVillainRank = fresh;
