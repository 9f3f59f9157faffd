#pragma once
#include "data/TableRow.h"

// A help text. "|" stands for a line break; the pop-up makes it one.
struct _TextData_ExplanationInfo {
  std::string _Str_Key, _Str_Msg;
};

struct TextData_ExplanationInfo {
  OrderedMap<std::string, _TextData_ExplanationInfo> m_dicTextData_ExplanationInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_ExplanationInfo& GetTextData_ExplanationInfo();
}
