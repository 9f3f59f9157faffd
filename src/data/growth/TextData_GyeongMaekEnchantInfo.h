#pragma once
#include "data/CostType.h"
#include "data/SmallMap.h"
#include "data/TableRow.h"

// What an attempt to open nodes of a meridian page costs, by its number.
struct _TextData_GyeongMaekEnchantInfo {
  int GyMkEnchant_Index = 0, GyMkEnchant_HighGroup = 0, GyMkEnchant_LowGroup = 0, GyMkEnchant_ReinCount = 0;
  int _i32_GyMkEnchant_GoodsType = 0, GyMkEnchant_Goods = 0;
  SmallMap<int, int> dic_Percentage;  // the chance to open 1, 2 and 3 nodes, of a billion
  int _i32_GyMkEnchant_Restart_GoodsType = 0, _i32_GyMkEnchant_Restart_GoodsValue = 0;

  enum_CostType _CostType_GyMkEnchant_GoodsType() const;
  enum_CostType _CostType_GyMkEnchant_Restart_GoodsType() const;
};

struct TextData_GyeongMaekEnchantInfo {
  OrderedMap<int, _TextData_GyeongMaekEnchantInfo> m_dicTextData_GyeongMaekEnchantInfo;
  // By main and sub group: the page's first row, and how many attempts it allows
  OrderedMap<int, OrderedMap<int, int>> m_dicTextData_GyeongMaekEnchantInfo_Main_Sub_Tab;
  OrderedMap<int, OrderedMap<int, int>> m_dicTextData_GyeongmaekEnchantInfo_Main_SubTab_MaxReinCount;

  bool ReadTextData(const Asset& asset);
  const _TextData_GyeongMaekEnchantInfo* GetBaseTextData_ByMainSubTab(int iMainTap, int iSubTab) const;
  int GetPage_MaxCount(int iMainTap, int iSubTab) const;
  bool GetPage_FullStsackCheck(int iMainTab, int iSubTab) const;
  enum_CostType GetPage_FullStsackCheck_CostType(int iMainTab, int iSubTab) const;
};

namespace TextDataHolder {
TextData_GyeongMaekEnchantInfo& GetTextData_GyeongMaekEnchantInfo();
}
