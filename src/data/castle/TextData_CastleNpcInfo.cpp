#include "data/castle/TextData_CastleNpcInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_CastleNpcInfo", TextData_CastleNpcInfo, GetTextData_CastleNpcInfo)

bool TextData_CastleNpcInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_CastleNpcInfo x;
    std::vector<int> place;
    r >> x.iCastleNpc_Index >> x.iCaslteNpc_CastleType >> x.strCastleNpc_Name >> x.iCastleNpc_Type >>
        x.iCastleNpc_NpcIndex >> place >> x.iCastleNpc_BuffIndex >> x.iCastleNpc_RegenTime;
    if (place.size() < 2) r.fail("a place is x/y");
    x.iCastleNpc_SpawnX = place[0];
    x.iCastleNpc_SpawnY = place[1];
    r.add(m_dicTextData_CastleNpcInfo, x.iCastleNpc_Index, x);
    m_dicTextData_CastleNpcIndexKeyInfo.add(x.iCastleNpc_NpcIndex, std::move(x));
  });
}

uint32_t TextData_CastleNpcInfo::GetCastleTopRegenTime(int iCastleIndex) const {
  constexpr int leader = 3;
  if (!m_dicTextData_CastleNpcInfo.contains(iCastleIndex)) return 0;
  for (const auto& [index, npc] : m_dicTextData_CastleNpcInfo)
    if (npc.iCastleNpc_Type == leader) return uint32_t(npc.iCastleNpc_RegenTime / 1000);
  return 0;
}
