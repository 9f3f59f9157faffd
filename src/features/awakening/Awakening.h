#pragma once
#include "core/Growth.h"
#include "data/growth/TextData_Awakening.h"
#include "net/packets/Awakening.h"

// The awakening tree: a page for each tier of a weapon class, whose nodes open one after the other. And the awakened
// looks, which the player can take for a while.
namespace awakening {
constexpr int classes = 4;  // sword, knife, spear, claw, from 1
enum Application { Always = 0, WhileAwakened, Special };
inline const TextData_Awakening& table() { return TextDataHolder::GetTextData_Awakening(); }
inline const _TextData_Awakening* node(int index) { return table().m_dicTextData_Awakening.find(index); }
const _TextData_Awakening_GroupData* page(int index);
const std::vector<int>& nodesOf(int page, int nodeGroup);
inline bool isOpen(int node) { return AwakeningData::IsOpen(GameMain::dic_AwakeningData.get(node)); }
bool isWhole(int page, int nodeGroup);
int running();  // the class whose looks the player has now; 0: none
}  // namespace awakening

namespace NetworkMain {
void TryAwake(int i32AwakePageNum);
void Awakening(int i32JobNum);  // 0 ends it
}  // namespace NetworkMain
namespace NetworkProcess {
void ReceiveAllAwakeningData(const SP_AllAwakeningData& all);
void ReceiveTryAwake(const SP_TryAwake& reply);
void ReceiveAwakeTrans(const SP_Awake_Trans& reply);
void ReceiveAwakeTimeUpdate(const SP_AwakeTimeUpdate& news);
void ReceiveAwakeAppear(const SP_AWAKE_APPEAR& news);
}  // namespace NetworkProcess
