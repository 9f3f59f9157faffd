#pragma once
#include "data/TableRow.h"

// What using up an item of a grade yields, such as the training experience of a skill book.
struct _TextData_ItemDisassembleInfo {
  int _i32Index = 0, _i32EquipType = 0, _i32Rank = 0, _i32ItemIndex = 0, _i32AquireItemIdx = 0, _i32AquireVal = 0;
};

struct TextData_ItemDisassembleInfo {
  OrderedMap<int, _TextData_ItemDisassembleInfo> dic_DogamDisAssembleInfo;  // consumables only, by grade
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_ItemDisassembleInfo& GetTextData_ItemDisassembleInfo();
}
