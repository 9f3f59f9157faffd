#include "data/companions/TextData_SinSuPayBackInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SinSuPayBackInfo", TextData_SinSuPayBackInfo, GetTextData_SinSuPayBackInfo)

bool TextData_SinSuPayBackInfo::ReadTextData(const Asset& asset) {
  Log::log("{}", asset.bytes);
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SinSuPayBackInfo x;
    r >> x._i32Index >> x._i32Grade >> x._i32RewardExp >> x._i32GachaIndexOption;
    m_dicTextData_SinSuPayBackInfo.add(x._i32Grade, std::move(x));
  });
}
