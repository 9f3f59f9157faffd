#pragma once
#include "data/TableRow.h"

// What it costs to draw a tablet, guardian beast, zodiac stone or transformation again.
struct _TextData_ItemRedraw {
  int iRedraw_Index = 0;
  std::string strRedraw_Name;
  int iRedraw_Type = 0, iRedraw_Group = 0, iRedraw_ItemIndex = 0, iRedraw_DrawPer = 0;
  std::vector<int> iRedraw_ChangeCost;  // after 0, 1, 2, 3 and 4 redraws
};

struct TextData_ItemRedraw {
  OrderedMap<int, OrderedMap<int, _TextData_ItemRedraw>> m_dicTextData_Redraw;  // type, then row
  bool ReadTextData(const Asset& asset);
  _TextData_ItemRedraw GetTextDataItemRedraw(int _iType, int _iItemIndex) const;  // an empty row when there is none
};

namespace TextDataHolder {
TextData_ItemRedraw& GetTextData_ItemRedraw();
}
