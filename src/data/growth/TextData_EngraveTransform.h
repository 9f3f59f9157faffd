#pragma once
#include "data/TableRow.h"

// A possible result of engraving a transformation.
struct _TextData_EngraveTransform {
  int _i32EngraveIndex = 0;
  int _i32Engave_OptionIndex = 0;  // the option group that the material names
  int _i32ItemDetailOption = 0, _i32Value_ItemOption = 0;
};

struct Data_EngraveTransform {
  int _i32ItemDetailOption = 0, _i32Min = 0, _i32Max = 0;
  Data_EngraveTransform Copy() const { return *this; }
};

struct TextData_EngraveTransform {
  OrderedMap<int, _TextData_EngraveTransform> m_dicTextData_EngraveTransformInfo;
  OrderedMap<int, OrderedMap<int, Data_EngraveTransform>> m_dicTextData_EachGroup_EngraveTransform_MinMaxValue;
  OrderedMap<int, int> m_dicTextData_Each_EngraveMaterial_Index_GroupIndex;
  OrderedMap<int, std::vector<int>> m_dicTextData_EachGroup_List_Material;  // in the order in which they are offered

  bool ReadTextData(const Asset& asset);
  void AfterReadTextdata();  // finds the materials once the items are read
};

namespace TextDataHolder {
TextData_EngraveTransform& GetTextData_EngraveTransform();
}
