#include "data/events/TextData_AccumulatePayment.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_AccumulateChargingEventInfo", TextData_AccumulatePayment, GetTextData_AccumulatePayment)

bool TextData_AccumulatePayment::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_AccumulatePayment x;
    r >> x._i32_Index >> x._str_IconSprite >> x._i32_Step >> x._i32_AccumulatePayment;
    for (int i = 0; i < 4; ++i) {
      StrData& reward = x._List_strData.emplace_back();
      r >> reward.i32Type >> reward.i32Index >> reward.i32Cnt;
    }
    if (!dic_AccumulatePayment.add(x._i32_Index, x)) r.fail(fmt::format("dic_AccumulatePayment 오류{}", x._i32_Index));
  });
}
