#pragma once
#include "net/packets/Shared.h"

struct ItemLiveData_New;

// An item of the player's as others may see it, for instance in a chat line.
ItemInfo_New packedItem(const ItemLiveData_New& LiveData);
