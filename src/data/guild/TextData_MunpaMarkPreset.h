#pragma once
#include "data/TableRow.h"

// A ready-made mark: the numbers of its two pictures and of their colours.
struct _TextData_MunpaMarkPreset {
  int iIndex = 0;
  int strInnerImage = 0, iInnerColorCode = 0;
  int strOutlineImage = 0, iOutlineColorCode = 0;
};

struct TextData_MunpaMarkPreset {
  OrderedMap<int, _TextData_MunpaMarkPreset> m_dicTextData_MunpaMarkPresetInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_MunpaMarkPreset& GetTextData_MunpaMarkPreset();
}
