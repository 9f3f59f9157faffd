#include "data/guild/Textdata_Mupa_WeeklyReward.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_Bangpa_WeeklyReward", Textdata_Mupa_WeeklyReward, GetTextdata_MupaWeeklyReward)

bool Textdata_Mupa_WeeklyReward::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _Textdata_Mupa_WeeklyReward x;
    r >> x._i32Index >> x._i32_NeedContribution >> x._i32_Reward_Item_Index >> x._i32_Reward_Item_Count;
    m_dicTextData_MunpaWiklyReward.add(x._i32Index, x);
    _i32_Last__i32_NeedContribution = std::max(_i32_Last__i32_NeedContribution, x._i32_NeedContribution);
  });
}
