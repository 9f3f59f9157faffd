#pragma once
#include "data/TableRow.h"

// A place in a collection. Any of its items fills it, each with the enhancement that stands at the same position.
struct _TextData_SuJibInfo_Item {
  int iSuJibItem_Index = 0, iType = 0;
  std::vector<int> List_iSuJibItem_ItemIndex, List_iSuJibItem_Var;
  int iSuJibItem_SaveGroup = 0, iSuJibItem_SaveBit = 0;  // where the server's bits tell that it is filled
  int iSuJibItem_SID = 0;                                // its collection
};

struct TextData_SuJibInfo_Item {
  OrderedMap<int, _TextData_SuJibInfo_Item> m_dicTextData_SuJibInfo_Item;
  OrderedMap<int, std::vector<const _TextData_SuJibInfo_Item*>> m_dicMapping_Item;  // the places that take an item
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_SuJibInfo_Item& GetTextData_SuJibInfo_Item();
}
