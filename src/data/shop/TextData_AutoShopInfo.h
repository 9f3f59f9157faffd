#pragma once
#include "data/TableRow.h"

// What the shop buys by itself when the player's stock runs low.
struct _TextData_AutoShopInfo {
  int iAutoIndex = 0, iAutoShop_ItemIndex = 0, iAutoShop_AutoBuyMaxCnt = 0;
};

struct TextData_AutoShopInfo {
  OrderedMap<int, _TextData_AutoShopInfo> m_dicTextData_AutoShopInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_AutoShopInfo& GetTextData_AutoShopInfo();
}
