#pragma once
#include "data/TableRow.h"

struct _TextData_SeasonPass {
  int _i32PassIdx = 0, _i32PassCategory = 0;
  std::string _strTitleKey;                                 // the title itself
  uint32_t _ui32StartTimeStamp = 0, _ui32EndTimeStamp = 0;  // an end of 0: it never ends
  std::array<int, 3> _iCashShopId{};                        // what buys it
  bool bNeedBadge = false;                                  // the screens' own note
};

struct TextData_SeasonPass {
  OrderedMap<int, _TextData_SeasonPass> dic_SeasonPass;  // by category
  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
};

namespace TextDataHolder {
TextData_SeasonPass& GetTextData_SeasonPassInfo();
}
