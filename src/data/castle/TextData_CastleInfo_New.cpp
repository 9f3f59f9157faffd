#include "data/castle/TextData_CastleInfo_New.h"

#include "core/TableHooks.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_CastleInfo", TextData_CastleInfo_New, GetTextData_CastleInfo_New,
      &TextData_CastleInfo_New::ReadTextData_New)

bool TextData_CastleInfo_New::ReadTextData_New(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_CastleInfo_New x;
    r >> x.iCastle_Index >> x.strCastle_Name >> x.strCastle_NameKey >> x.strCastle_Image >> x.strCastle_MiniMap >>
        x.iCastle_LimitCost >> x.iCastle_MaxCost >> x.iCastle_Type >> x.iCastle_MapIndex >> x.strCastle_FlagImage >>
        x.iCastle_DungeonIndex >> x.iCastle_DungeonMapIndex >> x.iCastle_WinReward >> x.iCastle_LoseReward;
    r.add(m_dicTextData_CastleInfo_New, x.iCastle_Index, x);
    m_dicTextData_CastleTypeInfo_New[x.iCastle_Type].add(x.iCastle_Index, x);
  });
}

int TextData_CastleInfo_New::GetFirstCastleIndex() const {
  return m_dicTextData_CastleInfo_New.empty() ? 0 : m_dicTextData_CastleInfo_New.begin()->first;
}

int TextData_CastleInfo_New::GetFirstWorldIndex() const {
  constexpr int worldCastle = 2;
  const auto* castles = m_dicTextData_CastleTypeInfo_New.find(worldCastle);
  return castles ? castles->begin()->first : 0;
}

std::string TextData_CastleInfo_New::GetWorldCastleName() const {
  return replaced(translation("UI.CASTLE_WORLD.NAME"), "<WORLD>", app::CurWorldName());
}
