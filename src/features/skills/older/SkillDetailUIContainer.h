#pragma once
#include "ui/framework/BackKey.h"
#include "ui/framework/UICon.h"

// All about the picked skill. Points that the player adds go out only when he leaves it and says so.
class SkillDetailUIContainer : public UICon {
 public:
  WIDGETS(Text_Name, Text_TopExplain, Text_SkillLv, Button_Plus, Button_Apply, Button_Cancel, ActiveSkillBtnContainer,
          InActiveSkillBtnContainer)
  CLICKS(PlusClick, CancelClick, ApplyClick, ClickAcquireInfo)
  BACK_KEY(CloseClick())
  void SkillDetailOpen(int keyIndex, bool bReset);
  void SkillDetailUpdate();
  void PlusClick();
  void CancelClick();
  void ApplyClick() { CloseClick(); }
  void CloseClick();
  void ClickAcquireInfo();  // where its book is found
  void Close() override;

  int skill() const { return SkillIndex; }             // 0: none
  void settle(const std::function<void()>& thenGoOn);  // asks about the added points, if there are any

 private:
  std::string GetSkillExplain(int level) const;
  void SetBtn();
  bool canRise() const;
  int SkillIndex = 0, SkillLv = 1, UpgradePoint = 0;
};
