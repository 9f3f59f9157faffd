#pragma once
#include "ui/framework/PopUp.h"

// A panel with one text of the explanation table.
class Confirm_ExplanationInfo : public PopUp {
 public:
  WIDGETS(m_Text_Explain)
  std::string _Str_Explan;  // the key of the text
  void fill() override;
};
