#include "data/growth/TextData_GyeongMaekEnchantInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_GyeongMaekEnchantInfo", TextData_GyeongMaekEnchantInfo, GetTextData_GyeongMaekEnchantInfo)

bool TextData_GyeongMaekEnchantInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_GyeongMaekEnchantInfo x;
    r >> x.GyMkEnchant_Index >> x.GyMkEnchant_HighGroup >> x.GyMkEnchant_LowGroup >> x.GyMkEnchant_ReinCount >>
        x._i32_GyMkEnchant_GoodsType >> x.GyMkEnchant_Goods;
    for (int nodes = 1; nodes <= 3; ++nodes) r >> x.dic_Percentage[nodes];
    r >> x._i32_GyMkEnchant_Restart_GoodsType >> x._i32_GyMkEnchant_Restart_GoodsValue;
    r.add(m_dicTextData_GyeongMaekEnchantInfo, x.GyMkEnchant_Index, x);
    const int main = x.GyMkEnchant_HighGroup, sub = x.GyMkEnchant_LowGroup;
    m_dicTextData_GyeongMaekEnchantInfo_Main_Sub_Tab[main].add(sub, x.GyMkEnchant_Index);
    m_dicTextData_GyeongmaekEnchantInfo_Main_SubTab_MaxReinCount[main].set(sub, x.GyMkEnchant_ReinCount);
  });
}

enum_CostType _TextData_GyeongMaekEnchantInfo::_CostType_GyMkEnchant_GoodsType() const {
  switch (_i32_GyMkEnchant_GoodsType) {
    case 1: return enum_CostType::Heughyeolgong;
    case 2: return enum_CostType::Hwanghyeolgong;
    case 3: return enum_CostType::Confirmed_Heughyeolgong;
    default: return enum_CostType::Null;
  }
}

enum_CostType _TextData_GyeongMaekEnchantInfo::_CostType_GyMkEnchant_Restart_GoodsType() const {
  switch (_i32_GyMkEnchant_Restart_GoodsType) {
    case 1: return enum_CostType::Silver;
    case 2: return enum_CostType::Coin;
    default: return enum_CostType::Null;
  }
}

const _TextData_GyeongMaekEnchantInfo* TextData_GyeongMaekEnchantInfo::GetBaseTextData_ByMainSubTab(int iMainTap,
                                                                                                    int iSubTab) const {
  const auto* pages = m_dicTextData_GyeongMaekEnchantInfo_Main_Sub_Tab.find(iMainTap);
  const int* first = pages ? pages->find(iSubTab) : nullptr;
  return first ? m_dicTextData_GyeongMaekEnchantInfo.find(*first) : nullptr;
}

int TextData_GyeongMaekEnchantInfo::GetPage_MaxCount(int iMainTap, int iSubTab) const {
  constexpr int usual = 10;
  const auto* pages = m_dicTextData_GyeongmaekEnchantInfo_Main_SubTab_MaxReinCount.find(iMainTap);
  return pages ? pages->get(iSubTab, usual) : usual;
}

bool TextData_GyeongMaekEnchantInfo::GetPage_FullStsackCheck(int iMainTab, int iSubTab) const {
  const auto* first = GetBaseTextData_ByMainSubTab(iMainTab, iSubTab);
  return first && first->_i32_GyMkEnchant_GoodsType == 1;
}

enum_CostType TextData_GyeongMaekEnchantInfo::GetPage_FullStsackCheck_CostType(int iMainTab, int iSubTab) const {
  const auto* first = GetBaseTextData_ByMainSubTab(iMainTab, iSubTab);
  return first ? first->_CostType_GyMkEnchant_GoodsType() : enum_CostType::Heughyeolgong;
}
