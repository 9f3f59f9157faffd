#pragma once

namespace NetworkMain {
void EightStoneSet(int iType);  // the other page of stones serves: 0 black, 1 white
}
