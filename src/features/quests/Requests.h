#pragma once
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"

struct _TextData_Request;

// The request boards of the regions: hunts for money, again and again.
NAMED_ENUM(enum_RequestProcess, int, REQUEST_MSG_REQUESTLIST = 0, REQUEST_MSG_REFLESH = 1, REQUEST_MSG_ACCEPT = 2,
           REQUEST_MSG_DECLINE = 3, REQUEST_MSG_WARP = 4, REQUEST_MSG_Complete = 5, REQUEST_MSG_REWARD = 6,
           REQUEST_MSG_GOAL = 7, REQUEST_MSG_ACCEPT_BYITEM = 8)  // the first two are about a region
using enum enum_RequestProcess;

namespace NetworkProcess {
void RequestProcessf(enum_RequestProcess type, int request, bool NeedLock);  // asks the server
}
namespace quests {
const _TextData_Request* requestRow(int request);
bool requestsAreOn();                                  // else nobody answers
void Request_To_Server_AllRequestData(bool NeedLock);  // what all regions offer
int Max_Data();                                        // so many may run or be finished in a period
int Max_Reflesh();                                     // so often a period offers can be drawn anew
int refreshesLeft();

bool Check_RequestWarp(int request, bool bNeedMsg);  // can he go there? `bNeedMsg`: says why not
void ClickRequestWarp(int request);                  // offers to bring the player to its prey, or says why not
}  // namespace quests
