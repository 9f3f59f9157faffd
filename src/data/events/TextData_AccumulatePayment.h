#pragma once
#include "data/TableRow.h"

struct StrData {
  int i32Type = 0, i32Index = 0, i32Cnt = 0;
  bool RoundType = false;
};

// A step of the event that rewards what a player has paid in all.
struct _TextData_AccumulatePayment {
  int _i32_Index = 0;
  std::string _str_IconSprite;
  int _i32_Step = 0, _i32_AccumulatePayment = 0;
  std::vector<StrData> _List_strData;  // always four rewards
};

struct TextData_AccumulatePayment {
  OrderedMap<int, _TextData_AccumulatePayment> dic_AccumulatePayment;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_AccumulatePayment& GetTextData_AccumulatePayment();
}
