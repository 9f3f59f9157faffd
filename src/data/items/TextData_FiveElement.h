#pragma once
#include "data/TableRow.h"

// What an element engraved in an item's gem slot gives at each force rank, the first for rank 1.
struct _TextData_FiveElement {
  uint32_t _iEngravingIndex = 0;
  int _iItemIndex = 0, _iOption = 0;
  std::vector<int> _LstValue;
  int _iPayment = 0;
};

struct TextData_FiveElement {
  OrderedMap<uint32_t, _TextData_FiveElement> m_dicTextData_FiveElement;
  OrderedMap<int, int> m_dic_iIndex_ItemIndex;  // nothing fills it
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_FiveElement& GetTextData_FiveElement();
}
