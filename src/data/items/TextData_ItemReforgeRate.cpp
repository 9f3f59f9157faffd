/*
 * Loads the price of each reforge step, keyed by grade and then step, and looks it up; the row
 * number is read only to get past it.
 */
#include "data/items/TextData_ItemReforgeRate.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_ItemreforgeRate", TextData_ItemReforgeRate, GetTextData_ItemReforgeRate)

bool TextData_ItemReforgeRate::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    int row, grade, step;
    ReforgeRateData x;
    r >> row >> grade >> step >> x._i32ConsumeItem >> x._i32ConsumeItemCount >> x._ui32ConsumeCost;
    dic_ReforgeRateData[grade].set(step, x);
  });
}

// The second argument is matched against the table's step, so pass the count to be reached and not
// the item's quality. An unknown grade or step gives null.
const ReforgeRateData* TextData_ItemReforgeRate::GetReforgeRateData(int _i32ItemGrade, int _i32ItemQuality) const {
  const auto* steps = dic_ReforgeRateData.find(_i32ItemGrade);
  return steps ? steps->find(_i32ItemQuality) : nullptr;
}

int TextData_ItemReforgeRate::GetReforgeConsumeItem(int _i32ItemGrade, int _i32ItemQuality) const {
  const auto* data = GetReforgeRateData(_i32ItemGrade, _i32ItemQuality);
  return data ? data->_i32ConsumeItem : -1;
}
