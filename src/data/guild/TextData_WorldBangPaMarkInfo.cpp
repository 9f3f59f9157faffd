#include "data/guild/TextData_WorldBangPaMarkInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_WorldBangpaGradeInfo", TextData_WorldBangPaMarkInfo, GetTextData_WorldBangPaMarkInfo)

bool TextData_WorldBangPaMarkInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_WorldBangPaMarkInfo x;
    r >> x._i32Index >> x._strGradeName;
    if (!m_dic_WorldBangPaMarkInfo.add(x._i32Index, x))
      Log::error("Dic_WorldBangPaMarkInfo Error  Index : {}", x._i32Index);
  });
}
