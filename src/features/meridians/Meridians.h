#pragma once
#include "core/Growth.h"
#include "net/packets/Awakening.h"

// The player's meridians. Each request is answered by the whole list.
namespace NetworkMain {
void SendGyeongMaekOpen(int iType, int iGroup, int iSubGroup);  // 0 an attempt, 1 the page anew, 100 all of it
}
namespace NetworkProcess {
void ReceiveGyeongmaekList(const SP_GYEONGMAEK_LIST& list);
}
namespace GameMain {
void UpdateGyeongMaekAttain();  // the nodes that count, after the pages have changed
}
