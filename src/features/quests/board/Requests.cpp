#include "features/quests/Requests.h"

#include "core/Hook.h"

void NetworkProcess::RequestProcessf(enum_RequestProcess, int, bool) { noteMissing("NetworkProcess.RequestProcessf"); }
void quests::ClickRequestWarp(int) { noteMissing("UICon_Request.ClickRequestWarp"); }
