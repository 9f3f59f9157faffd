#include "data/guild/TextData_WorldBangPaBuffInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_WorldBangpaBuffinfo", TextData_WorldBangPaBuffInfo, GetTextData_WorldBangPaBuffInfo)

bool TextData_WorldBangPaBuffInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_WorldBangPaBuffInfo x;
    r >> x._i32Index >> x._i32Rank >> x._strIconSprite_Name;
    r >> x._strBuffExplain1 >> x._i32BuffType1 >> x._i32BuffVal1;
    r >> x._strBuffExplain2 >> x._i32BuffType2 >> x._i32BuffVal2;
    r >> x._strBuffExplain3 >> x._i32BuffType3 >> x._i32BuffVal3;
    r >> x._strBuffExplain4 >> x._i32BuffType4 >> x._i32BuffVal4;
    if (!m_dic_WorldBangPaBuffInfo.add(x._i32Index, x))
      Log::error("m_dic_WorldBangPaBuffInfo Error  Index : {}", x._i32Index);
  });
}
