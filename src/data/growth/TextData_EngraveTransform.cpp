#include "data/growth/TextData_EngraveTransform.h"

#include "data/TableRegistry.h"
#include "data/items/TextData_ItemInfo.h"

TABLE("Vovadu_TransformEngrave", TextData_EngraveTransform, GetTextData_EngraveTransform)

namespace {
// What can be used for little else is spent first.
int restrictionsOf(int item) {
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  return (items.IsCanTradeItem(item, false) ? 0 : 10000) + (items.IsCanStorageItem(item, false) ? 0 : 1000) +
         (items.IsCanSellItem(item, false) ? 0 : 100) + (items.IsCanDeleteItem(item) ? 0 : 1);
}
}  // namespace

bool TextData_EngraveTransform::ReadTextData(const Asset& asset) {
  const bool whole = eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_EngraveTransform x;
    r >> x._i32EngraveIndex >> x._i32Engave_OptionIndex >> x._i32ItemDetailOption >> x._i32Value_ItemOption;
    if (!m_dicTextData_EngraveTransformInfo.add(x._i32EngraveIndex, x))
      r.fail(fmt::format("_TextData_EngraveTransform - Read TextData Error : SameKey EngraveIndex : {}",
                         x._i32EngraveIndex));
  });
  for (const auto& [index, row] : m_dicTextData_EngraveTransformInfo) {
    const int option = row._i32ItemDetailOption, value = row._i32Value_ItemOption;
    auto& ranges = m_dicTextData_EachGroup_EngraveTransform_MinMaxValue[row._i32Engave_OptionIndex];
    ranges.add(option, {option, value, value});
    auto& range = ranges.at(option);
    range._i32Min = std::min(range._i32Min, value);
    range._i32Max = std::max(range._i32Max, value);
  }
  return whole;
}

void TextData_EngraveTransform::AfterReadTextdata() {
  for (const auto& [index, item] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New) {
    if (item.iItem_DetailType != int(ItemDetailType::Transform_EngraveMaterial)) continue;
    if (!m_dicTextData_EachGroup_EngraveTransform_MinMaxValue.contains(item.iSpecialIndex)) continue;
    if (m_dicTextData_Each_EngraveMaterial_Index_GroupIndex.add(index, item.iSpecialIndex))
      m_dicTextData_EachGroup_List_Material[item.iSpecialIndex].push_back(index);
  }
  for (auto& [group, materials] : m_dicTextData_EachGroup_List_Material)
    std::sort(materials.begin(), materials.end(),
              [](int a, int b) { return std::pair(restrictionsOf(a), a) > std::pair(restrictionsOf(b), b); });
}
