/*
 * Gathers the choices of each box, one table row per choice. The first row of a box creates it and
 * later rows append to all three lists together, which keeps their places matched.
 */
#include "data/items/TextData_SelectBoxInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SelectBoxInfo", TextData_SelectBoxInfo, GetTextData_SelectBoxInfo)

bool TextData_SelectBoxInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    int index, item, count;
    bool bound;
    r >> index >> item >> count >> notZero(bound);
    auto& box = m_dicTextData_SelectBoxInfo[index];
    box._i32Index = index;
    box._List_i32_ItemIndex.push_back(item);
    box._List_i32_ItemCount.push_back(count);
    box._List_i32_ItemBounType.push_back(bound);
  });
}
