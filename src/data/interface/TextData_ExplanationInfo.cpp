#include "data/interface/TextData_ExplanationInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_ExplanationInfo", TextData_ExplanationInfo, GetTextData_ExplanationInfo)

bool TextData_ExplanationInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    _TextData_ExplanationInfo x;
    r >> x._Str_Key >> x._Str_Msg;
    r.add(m_dicTextData_ExplanationInfo, x._Str_Key, x);
  });
}
