#pragma once
#include "data/TableRow.h"

// An option that an owned item may carry. The server sends only its number among the options of the item's kind and
// grade.
struct _TextData_ItemCreationInfo {
  int iIndex = 0, iTransIndex = 0;
  int iType = 0, iRank = 0;  // detail type and grade
  uint32_t iTypeIndex = 0;   // the number that the server sends
  int iOption = 0, iValue = 0, iPerCent = 0;
  std::string strOptionRank_Effect;
};

struct TextData_ItemCreationInfo {
  OrderedMap<int, _TextData_ItemCreationInfo> dicTextData_ItemCreationInfo;  // by GetKey; the first of a key
  OrderedMap<int, OrderedMap<int, OrderedMap<uint32_t, _TextData_ItemCreationInfo>>>
      dicTextData_ItemCreationInfo_New;  // by type, grade and number; the last of a place
  OrderedMap<int, _TextData_ItemCreationInfo> dicTextData_indexKey_ItemCreationInfo;

  bool ReadTextData_Third(const Asset& asset);
  bool ReadTextData_New(const Asset& asset);
  static int GetKey(int iType, int iRank, uint32_t TypeIndex);
  const _TextData_ItemCreationInfo* GetData(int _iItemIndex, int _iLogic, uint32_t TypeIndex) const;
};

namespace TextDataHolder {
TextData_ItemCreationInfo& GetTextData_ItemCreationInfo();
}
