#include "ui/dialogs/login/Confirm_ExplanationInfo.h"

#include "data/interface/TextData_ExplanationInfo.h"

void Confirm_ExplanationInfo::fill() {
  if (!m_Text_Explain.text().empty()) return;
  const auto* row = TextDataHolder::GetTextData_ExplanationInfo().m_dicTextData_ExplanationInfo.find(_Str_Explan);
  if (!row) return;
  std::string text = row->_Str_Msg;
  std::replace(text.begin(), text.end(), '|', '\n');
  m_Text_Explain = text;
}
