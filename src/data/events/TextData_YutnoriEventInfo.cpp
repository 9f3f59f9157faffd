#include "data/events/TextData_YutnoriEventInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_YutnoriEventInfo", TextData_YutnoriEventInfo, GetTextData_YutnoriEventInfo)

bool TextData_YutnoriEventInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_YutnoriEventInfo x;
    r >> x.iIndex >> x.iEvent_Key >> x.iAchieve_Step >> x.iDetail_Step >> x.iReward_Step >> x.iReward_Type >>
        x.iReward_itemIndex >> x.iReward_Value >> x.iPurpose_Target >> x.iPurpose_Value >> x.iPurpose_Day >>
        x.iPurpose_Grade >> x.iPurpose_Type >> x.iRandom_Probability >> x.iReward_Count >> x.iRepeat_Reward;
    r.add(m_dicTextData_YutnoriEventInfo, x.iIndex, x);
    if (x.iAchieve_Step != 1) return;
    m_dicTextData_CompletedReward[x.iReward_Step].push_back(m_dicTextData_YutnoriEventInfo.find(x.iIndex));
    iLastClearCount = x.iReward_Step;
  });
}
