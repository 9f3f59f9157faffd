#pragma once
#include "data/TableRow.h"

// An option that working on a ring may bring; the material names the group it comes from.
struct _TextData_RingWork {
  uint32_t _iIndex = 0;
  int _iOptionGroup = 0, _iOption = 0;
  std::vector<int> _Lst_Value;  // from the least to the most
  int _iCost = 0, _iItem_Index = 0;
};

struct TextData_RingWork {
  OrderedMap<uint32_t, _TextData_RingWork> m_dicTextData_RingWork;
  OrderedMap<int, std::vector<uint32_t>> m_dicTextData_OptionGroup_DataIndex;
  bool ReadTextData(const Asset& asset);
  std::vector<uint32_t> GetTextData_Index_by_OptionGrop(int OptionGroupIndex) const {
    return m_dicTextData_OptionGroup_DataIndex.get(OptionGroupIndex);
  }
};

namespace TextDataHolder {
TextData_RingWork& GetTextData_RingWork();
}
