#pragma once
#include "data/TableRow.h"

struct ReforgeRateData {
  int _i32ConsumeItem = 0, _i32ConsumeItemCount = 0;
  uint32_t _ui32ConsumeCost = 0;
};

// What the next reforge costs, by the item's grade and the count that it will reach.
struct TextData_ItemReforgeRate {
  OrderedMap<int, OrderedMap<int, ReforgeRateData>> dic_ReforgeRateData;
  bool ReadTextData(const Asset& asset);
  const ReforgeRateData* GetReforgeRateData(int _i32ItemGrade, int _i32ItemQuality) const;
  int GetReforgeConsumeItem(int _i32ItemGrade, int _i32ItemQuality) const;  // -1: none
};

namespace TextDataHolder {
TextData_ItemReforgeRate& GetTextData_ItemReforgeRate();
}
