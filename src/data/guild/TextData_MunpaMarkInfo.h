#pragma once
#include "data/TableRow.h"

struct _TextData_MunpaMarkInfo {
  int iMunpa_Unique = 0;
  std::string strMunpa_Mark;
};

// The marks of the older guild screens: no content fills them.
struct TextData_MunpaMarkInfo {
  OrderedMap<int, _TextData_MunpaMarkInfo> m_dicTextData_MunpaMarkInfo;
};

namespace TextDataHolder {
TextData_MunpaMarkInfo& GetTextData_MunpaMarkInfo();
}
