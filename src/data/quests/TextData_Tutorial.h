#pragma once
#include "data/TableRow.h"

struct _TextData_Tutorial {
  int iTutorial_Index = 0, iTutorial_Group = 0, iTutorial_UIPos = 0, iTutorial_UIType = 0, iTutorial_Alpha = 0;
  float fTutorial_Delay = 0, fTutorial_Delay_Click = 0;
  std::string strTutorial_Explain;
};

// No content fills this table: the tutorial's overlay finds no step in it and closes.
struct TextData_Tutorial {
  OrderedMap<int, _TextData_Tutorial> m_dicTextData_Tutorial;
};

namespace TextDataHolder {
TextData_Tutorial& GetTextData_Tutorial();
}
