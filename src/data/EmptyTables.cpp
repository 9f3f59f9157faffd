// The tables that no content fills: what asks them finds nothing.
#include "data/TableRegistry.h"
#include "data/books/TextData_BuJeogInfo.h"
#include "data/books/TextData_DogamInfo_Reward.h"
#include "data/castle/TextData_CastleInfo.h"
#include "data/companions/TextData_HorseInfo.h"
#include "data/events/TextData_AttendInfo.h"
#include "data/events/TextData_AuctionEventInfo.h"
#include "data/events/TextData_GrowPackage.h"
#include "data/items/TextData_ItemAcquireInfo.h"

EMPTY_TABLE(TextData_AttendInfo, GetTextData_AttendInfo)
EMPTY_TABLE(TextData_AuctionEventInfo, GetTextData_AuctionEventInfo)
EMPTY_TABLE(TextData_BuJeogInfo, GetTextData_BuJeogInfo)
EMPTY_TABLE(TextData_CastleInfo, GetTextData_CastleInfo)
EMPTY_TABLE(TextData_DogamInfo_Reward, GetTextData_DogamInfo_Reward)
EMPTY_TABLE(TextData_GrowPackage, GetTextData_GrowPackage)
EMPTY_TABLE(TextData_HorseInfo, GetTextData_HorseInfo)
EMPTY_TABLE(TextData_ItemAcquireInfo, GetTextData_ItemAcquireInfo)
