#include "data/books/TextData_NPCBookInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_Monster_Book", TextData_NPCBookInfo, GetTextData_NPCBookInfo)

bool TextData_NPCBookInfo::ReadTextData(const Asset& asset) {
  constexpr int leftOut = 1001;
  constexpr size_t roomInPacket = 600;
  for (int tab = 0; tab <= 5; ++tab) m_TapInfo.add(tab, tab);
  const bool whole = eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_NPCBookInfo x;
    r >> x.iNpcBook_Index;
    if (x.iNpcBook_Index == leftOut) return;
    r >> x.iNpcBook_Area >> x.iNpcBook_Type >> x.iNpcBook_NpcIndex;
    x.dic_NpcBookInfo.add(0, {});
    for (int level = 2; level <= 5; ++level) {
      NpcBookInfo& info = x.dic_NpcBookInfo[level];
      r >> info.iKillCount >> info.iAbllity >> info.iStat;
    }
    r >> x.iNpcBok_WarpInfo >> x.iNpcBook_GroupNumber >> x.iNpcBook_BitNumber;
    if (m_dicTextData_NPCBookInfo_Mapping.contains(x.iNpcBook_NpcIndex)) r.fail("the monster has an entry already");
    r.add(m_dicTextData_NPCBookInfo, x.iNpcBook_Index, x);
    m_dicTextData_NPCBookInfo_Mapping.add(x.iNpcBook_NpcIndex, x.iNpcBook_Index);
    if (std::exchange(iCheckAreaCnt, x.iNpcBook_Area) != x.iNpcBook_Area) ++iMaxAreaCount;
  });
  if (m_dicTextData_NPCBookInfo.size() > roomInPacket) Log::error("몬스터 도감 갯수가 패킷 사이즈보다 커졌습니다.");
  return whole;
}
