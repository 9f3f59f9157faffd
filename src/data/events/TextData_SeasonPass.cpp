#include "data/events/TextData_SeasonPass.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_PassPeriodInfo", TextData_SeasonPass, GetTextData_SeasonPassInfo)

bool TextData_SeasonPass::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_SeasonPass x;
    r >> x._i32PassIdx >> x._i32PassCategory >> translated(x._strTitleKey) >> x._ui32StartTimeStamp >>
        x._ui32EndTimeStamp >> x._iCashShopId;
    r.add(dic_SeasonPass, x._i32PassCategory, std::move(x));
  });
}

void TextData_SeasonPass::forgetPlayer() {
  for (auto& [category, pass] : dic_SeasonPass) pass.bNeedBadge = false;
}
