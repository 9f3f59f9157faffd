#include "data/guild/TextData_WorldBangPaRewardInfo.h"

#include "data/FixedList.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_WorldBangpaRewardInfo", TextData_WorldBangPaRewardInfo, GetTextData_WorldBangPaRewardInfo)

bool TextData_WorldBangPaRewardInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_WorldBangPaRewardInfo x;
    r >> x._i32Type >> x._strItemImage >> x._strItemName >> inPlaces(x._i32ItmeID) >> inPlaces(x._i32ItemCnt);
    if (!m_dic_WorldBangPaRewardInfo.add(x._i32Type, x))
      Log::error("m_dic_WorldBangPaRewardInfo Error  type : {}", x._i32Type);
  });
}
