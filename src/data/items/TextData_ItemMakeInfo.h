#pragma once
#include "data/TableRow.h"

struct ItemMakeMaterial {
  int iCnt = 0, iUp = 0;
};

struct _TextData_ItemMakeInfo {
  int iItemMake_Index = 0, iItemMake_Tab = 0, iItemMake_Upgrade = 0, iItemMake_DetailType = 0;
  OrderedMap<int, ItemMakeMaterial> dicItem_Material;
  int NeedCoin = 0, SucPer = 0, BroadCast = 0, iItemMake_DetailTab = 0;
};

// The recipes of the older crafting screen: no content fills them.
struct TextData_ItemMakeInfo {
  OrderedMap<int, _TextData_ItemMakeInfo> m_dicTextData_ItemMakeInfo;
};

namespace TextDataHolder {
TextData_ItemMakeInfo& GetTextData_ItemMakeInfo();
}
