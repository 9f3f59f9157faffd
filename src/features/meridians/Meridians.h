#pragma once
#include "core/Growth.h"
#include "data/growth/TextData_GyeongMaekInfo.h"
#include "net/packets/Awakening.h"

// The player's meridians: pages of 20 nodes each, by main and sub group. Every request that succeeds is answered by the
// whole list.
namespace meridians {
constexpr int nodes = 20, mainGroups = 7, subGroups = 3;
inline int positionOf(int main, int sub) { return main * subGroups + sub; }  // in the server's list
inline GyeongMaekData page(int main, int sub) { return GameMain::dic_GyeongMaek.get(positionOf(main, sub)); }
std::vector<const _TextData_GyeongMaekInfo*> nodesOf(int main, int sub);  // in their order
std::string nameOf(int main);
std::string nameOf(int main, int sub);
std::string missing(int main, int sub);  // what the page still asks of the player; empty: nothing
}  // namespace meridians

namespace NetworkMain {
void SendGyeongMaekList();
void SendGyeongMaekOpen(int iType, int iGroup, int iSubGroup);  // 0 an attempt, 1 the page anew, 100 all of it
}  // namespace NetworkMain
namespace NetworkProcess {
void ReceiveGyeongmaekList(const SP_GYEONGMAEK_LIST& list);
}
namespace GameMain {
void UpdateGyeongMaekAttain();  // the nodes that count, after the pages have changed
}
