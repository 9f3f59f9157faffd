#pragma once
#include "data/TableRow.h"

// Words that no name and no chat line may hold, each once.
struct TextData_ProhibitedWordsList {
  std::vector<std::string> m_listTextData_ProhibitedWords;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_ProhibitedWordsList& GetTextData_ProhibitedWordsList();
}
