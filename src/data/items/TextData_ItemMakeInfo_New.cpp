/*
 * Loads the crafting recipes and indexes them three ways: by recipe, by the item that a normal
 * success makes, and as the set of all results. It also notes which main tabs have something to
 * show.
 */
#include "data/items/TextData_ItemMakeInfo_New.h"

#include "data/TableRegistry.h"
#include "data/items/TextData_ItemMakeInfo.h"

TABLE("Vovadu_ItemMakeInfo", TextData_ItemMakeInfo_New, GetTextData_ItemMakeInfo_New)
EMPTY_TABLE(TextData_ItemMakeInfo, GetTextData_ItemMakeInfo)

namespace {
constexpr int hiddenTab = 5;

void readMaterials(TableRow& r, _TextData_ItemMakeInfo_New& x) {
  std::vector<int> items, counts;
  r >> items >> counts;
  // An unused group adds nothing, so places in dic_MakeItemList don't match the table's groups:
  // with only the first and third filled, they stand at 0 and 1.
  if (items[0] == 0) return;
  if (counts.size() < items.size()) r.fail("a material without its count");
  auto& group = x.dic_MakeItemList.emplace_back();
  // A zero item is passed over, but the shared place i keeps the others with their own counts.
  for (size_t i = 0; i < items.size(); ++i)
    if (items[i] != 0) r.add(group, items[i], counts[i]);
}
}  // namespace

bool TextData_ItemMakeInfo_New::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_ItemMakeInfo_New x;
    r >> x.iMakeItem_Index >> x.iMakeItem_Type >> x.iMakeItem_SubType >> x.iMakeItem_Job >>
        x.iMakeItem_GreatSuccessIndex >> x.iMakeItem_GreatSuccessLevel >> x.iMakeItem_SuccessIndex >>
        x.iMakeItem_SuccessLevel >> translated(x.strMakeItem_Name);
    for (int group = 0; group < 6; ++group) readMaterials(r, x);
    r >> x.iMakeItem_Goods >> x.iMakeItem_GreatSuccessRate >> x.iMakeItem_SuccessRate >> x.iMakeItem_Notice;

    // Recipes of the hidden tab are still stored and can be found; they just don't open a tab.
    if (x.iMakeItem_Type != hiddenTab) dic_OpenTab.add(x.iMakeItem_Type, 1);
    successIndex.insert({x.iMakeItem_SuccessIndex, x.iMakeItem_GreatSuccessIndex});
    // The reverse map must point at the stored row, as x dies with this call. A recipe whose index
    // is already taken gets no entry there.
    if (m_dicTextData_ItemMakeInfo_New.add(x.iMakeItem_Index, x))
      m_dicTextData_ItemMakeInfo_To_ItemIndex.add(x.iMakeItem_SuccessIndex,
                                                  m_dicTextData_ItemMakeInfo_New.find(x.iMakeItem_Index));
  });
}

// Whole division drops the fraction: 255000 gives "25" and 9999 gives "0". The result also stays
// in iRate, so the call changes the table.
std::string TextData_ItemMakeInfo_New::GetSuccessRate(int fRate) {
  iRate = fRate / 10000;
  return std::to_string(iRate);
}
