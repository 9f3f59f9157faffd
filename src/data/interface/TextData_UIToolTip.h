#pragma once
#include "data/TableRow.h"

// The pages that explain one screen; page n shows the sprite named strImageName followed by n.
struct _TextData_UIToolTip {
  int iIndex = 0, iUIIndex = 0, iPageCount = 0;
  std::string strImageName, strLink;
  int iDescriptionKey = 0;
};

struct TextData_UIToolTip {
  OrderedMap<int, _TextData_UIToolTip> m_dicTextData_UIToolTipInfo;
  OrderedMap<int, const _TextData_UIToolTip*> m_dicTextData_UIToolTipInfo_To_uiIndex;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_UIToolTip& GetTextData_UIToolTip();
}
