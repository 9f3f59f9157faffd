#include "data/growth/TextData_ExpInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_ExpInfo", TextData_ExpInfo, GetTextData_ExpInfo)

bool TextData_ExpInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_ExpInfo x;
    r >> x.iExp_Level >> x.iExp_NeedExp;
    r.add(m_dicTextData_ExpInfo, x.iExp_Level, x);
    MaxLevel = x.iExp_Level;
  });
}
