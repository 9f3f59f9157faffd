#include "data/dungeons/TextData_DPSDungeonInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_DPSDungeonInfo", TextData_DPSDungeonInfo, GetTextData_DPSDungeonInfo)

bool TextData_DPSDungeonInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_DPSDungeonInfo x;
    r >> x.iIndex >> x.iNPC_Index >> x.iSpawnX >> x.iSpawnY >> x.iEntrance_People >> x.iEntrance_Count >>
        x.iReadyTime >> x.iPlayTime >> x.iExitTime >> x.iBonusScore;
    m_dicTextData_DPSDungeonInfo.add(x.iIndex, std::move(x));
  });
}
