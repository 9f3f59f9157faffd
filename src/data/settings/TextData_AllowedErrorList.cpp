#include "data/settings/TextData_AllowedErrorList.h"

#include "data/TableRegistry.h"
#include "engine/base/Lists.h"

TABLE("Vovadu_AllowedErrorList", TextData_AllowedErrorList, GetTextData_AllowedErrorList)

bool TextData_AllowedErrorList::ReadTextData(const Asset& asset) {
  auto& texts = m_listTextData_AllowedError;
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    std::string text(r.cell(0));
    text.erase(text.find_last_not_of(" \t\r\v\f") + 1);
    // An empty text is part of every line: nothing would be reported any more.
    if (!text.empty() && !holds(texts, text)) texts.push_back(text);
  });
}

bool TextData_AllowedErrorList::AllowedErrorCheck(std::string_view condition) const {
  return std::any_of(m_listTextData_AllowedError.begin(), m_listTextData_AllowedError.end(),
                     [&](const std::string& text) { return condition.find(text) != condition.npos; });
}
