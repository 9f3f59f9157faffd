// The horses' tablets that the player holds, and those that he has placed: he rides the first.
#include "core/Growth.h"
#include "net/Handler.h"
#include "net/packets/Awakening.h"

namespace NetworkProcess {
static void ReceivemapaeList(const SP_MAPAE_LIST& list) {
  auto& held = GameMain::dicMapae_HoldData;
  held.clear();
  for (const MapaeInfo& one : list._mapaeInven) {
    if (one._i32Index == 0) break;
    if (held.contains(one._i32Index)) continue;
    MapaeData tablet{.iMapae_Index = one._i32Index,
                     .iMapae_Cnt = one._i32Count,
                     .iMapae_RegistCnt = one._i32Count,
                     .iMapae_Level = one._i32Level,
                     .iMapae_BonusPercent = one._i32BonusPercent};
    tablet.iMapae_OptionStat = one._i32option;
    tablet.iMapae_OptionStatValue = one._i32optionValue;
    tablet.bIsLock = one._bDecompositionLock;
    held.add(one._i32Index, tablet);
  }
  GameMain::listMapae_RegistData.assign(list._equipSlot.begin(), list._equipSlot.end());
  for (const int placed : GameMain::listMapae_RegistData)
    if (MapaeData* tablet = held.find(placed)) --tablet->iMapae_RegistCnt;
  GameMain::imapae_Skin = list._i32SkinMapaeIndex;
}
}  // namespace NetworkProcess
static const net::Handler onList(&NetworkProcess::ReceivemapaeList);
