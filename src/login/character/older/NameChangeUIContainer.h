#pragma once
#include "login/character/UICon_NameChange.h"

// The older bag opens this one for another name.
class NameChangeUIContainer : public UICon_NameChange {
 public:
  std::string layoutName() const override { return "UICon_NameChange"; }
};
