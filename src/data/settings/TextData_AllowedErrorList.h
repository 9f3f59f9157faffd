#pragma once
#include "data/TableRow.h"

// Log lines with one of these texts are not reported to the server.
struct TextData_AllowedErrorList {
  std::vector<std::string> m_listTextData_AllowedError;
  bool ReadTextData(const Asset& asset);
  bool AllowedErrorCheck(std::string_view condition) const;
};

namespace TextDataHolder {
TextData_AllowedErrorList& GetTextData_AllowedErrorList();
}
