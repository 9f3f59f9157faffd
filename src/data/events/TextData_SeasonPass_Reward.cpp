#include "data/events/TextData_SeasonPass_Reward.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_PassRewardInfo", TextData_SeasonPass_Reward, GetTextData_SeasonPass_RewardInfo)

bool TextData_SeasonPass_Reward::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_SeasonPass_Reward x;
    r >> x._i32Index >> x._i32PassCategory >> x._i32LV >> x._i32NeedEXP;
    for (size_t i = 0; i < x._i32Rewards.size(); ++i) r >> x._i32Rewards[i] >> x._i32RewardsCnt[i];
    r.add(dic_SeasonPassReward, x._i32Index, x);
    AddKey(x._i32PassCategory, x._i32LV, x);
  });
}

void TextData_SeasonPass_Reward::AddKey(int iFirstKey, int iSecondKey, const _TextData_SeasonPass_Reward& _Info) {
  dic_SeasonPassRewardInfo[iFirstKey].set(iSecondKey, _Info);
}

OrderedMap<int, _TextData_SeasonPass_Reward> TextData_SeasonPass_Reward::GetPassCategoryDic(int iCategory) const {
  OrderedMap<int, _TextData_SeasonPass_Reward> levels;
  for (const auto& [index, row] : dic_SeasonPassReward)
    if (row._i32PassCategory == iCategory) levels.set(row._i32LV, row);
  return levels;
}
