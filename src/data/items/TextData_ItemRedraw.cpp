/*
 * Loads the redraw prices, grouped by type and then by row index, and looks one up by type and
 * item.
 */
#include "data/items/TextData_ItemRedraw.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_ItemRedraw", TextData_ItemRedraw, GetTextData_ItemRedraw)

bool TextData_ItemRedraw::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    _TextData_ItemRedraw x;
    // The fixed size asks for exactly five costs, one for each count of redraws from 0 to 4.
    std::array<int, 5> costs;
    r >> x.iRedraw_Index >> translated(x.strRedraw_Name) >> x.iRedraw_Type >> x.iRedraw_Group >> x.iRedraw_ItemIndex >>
        x.iRedraw_DrawPer >> costs;
    x.iRedraw_ChangeCost.assign(costs.begin(), costs.end());
    r.add(m_dicTextData_Redraw[x.iRedraw_Type], x.iRedraw_Index, std::move(x));
  });
}

// Walks the type's rows, since they are keyed by row and not by item, and returns a copy of the
// first match. The empty row has no costs, so check iRedraw_ChangeCost before indexing it.
_TextData_ItemRedraw TextData_ItemRedraw::GetTextDataItemRedraw(int _iType, int _iItemIndex) const {
  if (const auto* rows = m_dicTextData_Redraw.find(_iType))
    for (const auto& [index, row] : *rows)
      if (row.iRedraw_ItemIndex == _iItemIndex) return row;
  return {};
}
