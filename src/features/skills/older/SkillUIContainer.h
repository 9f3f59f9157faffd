#pragma once
#include "features/skills/UICon_Mugong_New.h"

// The older window of skills: a tap on the picked one uses it, or tells where its book is found. Points that were added
// but not sent are asked about once it has closed.
class SkillUIContainer : public UICon_Mugong_New {
 public:
  void choose(int skill) override;
  void Close() override;
  void ClickAcquireInfo(int skill);
  std::string layoutName() const override { return "UICon_Mugong_New"; }
};
