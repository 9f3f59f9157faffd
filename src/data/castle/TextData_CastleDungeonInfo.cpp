#include "data/castle/TextData_CastleDungeonInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_CastleDungeonInfo", TextData_CastleDungeonInfo, GetTextData_CastleDungeonInfo)

bool TextData_CastleDungeonInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_CastleDungeonInfo x;
    r >> x.iCastleDungeon_Index >> x.iCastleDungeon_Floor >> x.iCastleDungeon_MapIndex >> x.strCastleDungeon_MapName >>
        x.strCastleDungeon_MapImage >> x.iCastleDungeon_LimitLevel >> x.iCastleDungeon_Time >>
        x.iCastleDungeon_DropList;
    m_dicTextData_CastleDungeonInfo[x.iCastleDungeon_Index].set(x.iCastleDungeon_Floor, x);
  });
}

const _TextData_CastleDungeonInfo* TextData_CastleDungeonInfo::GetFristData(int iDungeonIndex) const {
  const auto* floors = m_dicTextData_CastleDungeonInfo.find(iDungeonIndex);
  return floors ? &floors->begin()->second : nullptr;
}

int TextData_CastleDungeonInfo::GetDropListIndex(int iDungeonIndex) const {
  const auto* first = GetFristData(iDungeonIndex);
  return first ? first->iCastleDungeon_DropList : 0;
}

int TextData_CastleDungeonInfo::GetMapNumberToIndex(int iMapNumber) const {
  for (const auto& [index, floors] : m_dicTextData_CastleDungeonInfo)
    if (floors.begin()->second.iCastleDungeon_MapIndex == iMapNumber) return index;
  return 1;
}
