#pragma once
#include "ui/framework/PopUp.h"

// All that a collection grants, and how much of it is achieved.
class UICon_ConfirmWin_Allability : public PopUp {
 public:
  WIDGETS(Text_ConfirmTitle, Text_Ability, _Obj_NoneList, Text_Achieved, Image_Achieved, BotCon)
  void SetConfirm_Allability(const std::string& strTitle, const std::string& strAbility, int achieve, int total);
};
