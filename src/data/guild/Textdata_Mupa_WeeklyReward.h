#pragma once
#include "data/TableRow.h"

// What a week's contribution to the guild earns.
struct _Textdata_Mupa_WeeklyReward {
  int _i32Index = 0, _i32_NeedContribution = 0, _i32_Reward_Item_Index = 0, _i32_Reward_Item_Count = 0;
  bool _b_Reward_Item_BoundType = false;
};

struct Textdata_Mupa_WeeklyReward {
  OrderedMap<int, _Textdata_Mupa_WeeklyReward> m_dicTextData_MunpaWiklyReward;
  int _i32_Last__i32_NeedContribution = 0;  // the highest
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
Textdata_Mupa_WeeklyReward& GetTextdata_MupaWeeklyReward();
}
