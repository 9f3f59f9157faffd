#include "data/castle/TextData_CastleWarpInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_CastleWarpInfo", TextData_CastleWarpInfo, GetTextData_CastleWarpInfo)

bool TextData_CastleWarpInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_CastleWarpInfo x;
    r >> x.iCastleWarp_Index >> x.iCastleWarp_Type >> x.iCastleWarp_MapIndex >> x.iCastleWarp_Team >>
        x.strCastleWarp_Name;
    // As many places as there are; the first cell without a "/" is the icon.
    while (r.cell(r.next()).find('/') != std::string_view::npos) {
      std::vector<int> place;
      r >> place;
      x.Dic_WarpPos.add(int(x.Dic_WarpPos.size()), {place[0], place[1]});
    }
    r >> x.strCastleWarp_Icon >> x.iCastleWarp_WarpOnOff;
    r.add(m_dicTextData_CastleWarpInfo, x.iCastleWarp_Index, std::move(x));
  });
}

int TextData_CastleWarpInfo::GetWarpPosCount() const {
  return int(std::count_if(m_dicTextData_CastleWarpInfo.begin(), m_dicTextData_CastleWarpInfo.end(),
                           [](const auto& warp) { return warp.second.iCastleWarp_WarpOnOff != 0; }));
}
