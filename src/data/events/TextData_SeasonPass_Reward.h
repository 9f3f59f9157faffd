#pragma once
#include "data/TableRow.h"

// What one level of a pass gives: three rewards side by side.
struct _TextData_SeasonPass_Reward {
  int _i32Index = 0, _i32PassCategory = 0, _i32LV = 0, _i32NeedEXP = 0;
  std::array<int, 3> _i32Rewards{}, _i32RewardsCnt{};
  std::array<bool, 3> _bBoundType{};
};

struct TextData_SeasonPass_Reward {
  OrderedMap<int, _TextData_SeasonPass_Reward> dic_SeasonPassReward;
  OrderedMap<int, OrderedMap<int, _TextData_SeasonPass_Reward>> dic_SeasonPassRewardInfo;  // category, then level

  bool ReadTextData(const Asset& asset);
  void AddKey(int iFirstKey, int iSecondKey, const _TextData_SeasonPass_Reward& _Info);
  OrderedMap<int, _TextData_SeasonPass_Reward> GetPassCategoryDic(int iCategory) const;  // by level
};

namespace TextDataHolder {
TextData_SeasonPass_Reward& GetTextData_SeasonPass_RewardInfo();
}
