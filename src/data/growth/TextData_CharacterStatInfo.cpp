#include "data/growth/TextData_CharacterStatInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_CharacterStatInfo", TextData_CharacterStatInfo, GetTextData_CharacterStatInfo)

bool TextData_CharacterStatInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_CharacterStatInfo x;
    r >> x._iIndex >> x._iGroup >> x._strName >> x._iType1 >> x._iValue1 >> x._iType2 >> x._iValue2;
    r.add(m_dicTextData_CharacterStat, x._iIndex, x);
    m_dicStatMapping[x._iGroup].push_back(m_dicTextData_CharacterStat.find(x._iIndex));
  });
}
