#include "data/growth/TextData_GyeongMaekInfo.h"

#include "data/NumberPairs.h"
#include "data/TableRegistry.h"
#include "data/items/ItemEnums.h"

TABLE("Vovadu_GyeongMaekInfo", TextData_GyeongMaekInfo, GetTextData_GyeongMaekInfo)

bool TextData_GyeongMaekInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_GyeongMaekInfo x;
    r >> x.GyMk_Index >> x.GyMk_HighGroup >> x.GyMk_LowGroup >> translated(x.GyMk_StepName) >> x.GyMk_Step;
    x.dic_Stat = readPairs(r, 4, "stat");
    r >> x.RewardIndex >> x.iConditionType >> x.iConditionValue;
    r.add(m_dicTextData_GyeongMaekInfo, x.GyMk_Index, x);

    for (const auto& [stat, value] : x.dic_Stat)
      if (stat >= int(Item_Option::ITO_SubSuhoSlot1) && stat <= int(Item_Option::ITO_SubSuhoSlot4))
        m_dic_OptionList.add(stat, x);
    if (!dic_CSGyeongMaek.contains(x.GyMk_HighGroup)) GyMk_GroupCount.push_back(x.GyMk_HighGroup);
    dic_CSGyeongMaek[x.GyMk_HighGroup].add(x.GyMk_LowGroup, 0);
    if (x.RewardIndex == 0) return;
    m_dicSkillIndexGyeongMaekInfoIndex.add(x.RewardIndex, x.GyMk_Index);
    Reward_Setting(x.GyMk_HighGroup, x.GyMk_LowGroup, x.GyMk_Step, x.RewardIndex);
  });
}

void TextData_GyeongMaekInfo::Reward_Setting(int iHigh, int iLow, int iStep, int iRewardIndex) {
  RewardInfo& page = m_dic_RewardInfo[iRewardValue(iHigh, iLow)];
  page._list_Step.push_back(iStep);
  page._list_RewardIndex.push_back(iRewardIndex);
}

int TextData_GyeongMaekInfo::Return_RewardStep_Count(int iKey) const {
  const RewardInfo* page = m_dic_RewardInfo.find(iKey);
  return page ? int(page->_list_Step.size()) : -1;
}

void TextData_GyeongMaekInfo::FindGyeongmaekAttain_Test(int iArr) {
  constexpr int subGroups = 3;
  list_GroupFindIndex.clear();
  for (int i = 0; i < iArr; ++i) list_GroupFindIndex.push_back(iRewardValue(i / subGroups, i % subGroups));
}

int TextData_GyeongMaekInfo::FindGyeongMaekAttain(int index) const {
  return index >= 0 && index < int(list_GroupFindIndex.size()) ? list_GroupFindIndex[size_t(index)] : -1;
}

bool TextData_GyeongMaekInfo::GyeongMaekDic_ContainCheck(int highGroup, int lowGroup) const {
  const auto* pages = dic_CSGyeongMaek.find(highGroup);
  return pages && pages->contains(lowGroup);
}
