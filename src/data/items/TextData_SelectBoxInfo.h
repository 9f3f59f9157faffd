#pragma once
#include "data/TableRow.h"

// The choices of one box: item, count and bond stand at the same place of the three lists.
struct _TextData_SelectBoxInfo {
  int _i32Index = 0;
  std::vector<int> _List_i32_ItemIndex, _List_i32_ItemCount;
  std::vector<bool> _List_i32_ItemBounType;
};

struct TextData_SelectBoxInfo {
  OrderedMap<int, _TextData_SelectBoxInfo> m_dicTextData_SelectBoxInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_SelectBoxInfo& GetTextData_SelectBoxInfo();
}
