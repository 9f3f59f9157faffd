#pragma once
#include "data/TableRow.h"

struct _TextData_MunpaMarkColorInfo {
  int iIndex = 0;
  std::string strHexaColorcode;  // "#RRGGBB"
};

struct TextData_MunpaMarkColorInfo {
  OrderedMap<int, _TextData_MunpaMarkColorInfo> m_dicTextData_MunpaMarkColorInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_MunpaMarkColorInfo& GetTextData_MunpaMarkColorInfo();
}
