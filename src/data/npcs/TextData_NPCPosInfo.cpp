#include "data/npcs/TextData_NPCPosInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_NPCPosInfo", TextData_NPCPosInfo, GetTextData_NPCPosInfo)

bool TextData_NPCPosInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_NPCPosInfo x;
    r >> x.iIndex >> x.iNpcIndex >> x.iManIndex >> x.iLocalMapIndex >> x.vecPos.x >> x.vecPos.y;
    r.add(m_dicTextData_NPCPosInfo, x.iIndex, std::move(x));
  });
}
