#pragma once
#include "data/TableRow.h"

// What an element gives to a kind of item, at each element level.
struct _TextData_ItemElementOption {
  int _iIndex = 0, _iTransIndex = 0, _iDetailType = 0, _iItem_ItemRank = 0, _iElementType = 0;
  int _iOption = 0;  // Item_Option
  std::vector<int> _Lst_iValue;
};

struct TextData_ItemElementOption {
  OrderedMap<int, _TextData_ItemElementOption> dicTextData_ItemElementOption;  // by Makekey
  bool ReadTextData(const Asset& asset);
  static int Makekey(int _iDetailType, int _iItem_ItemRank, int _iElementType) {
    return int(uint32_t(_iElementType) + uint32_t(_iDetailType) * 10000u + uint32_t(_iItem_ItemRank) * 100u);
  }
};

namespace TextDataHolder {
TextData_ItemElementOption& GetTextData_ItemElementOption();
}
