#pragma once
#include "data/CostType.h"
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/QuestionWindow.h"

enum class UserCost : int { UserType = 0, CostType = 1 };  // shows what the player has; what is to be paid

// Asks whether the player wants to pay. What costs more than there is can't be confirmed. The back key closes it
// without an answer.
class UICon_ConfirmWin_Cost : public QuestionWindow {
 public:
  WIDGETS(InnerCon, CostContainer, CostContainer2, Text_Title, Text_CostT, Text_Cost, Image_Cost, Text_HoldT, Text_Hold,
          Image_Hold, Button_Confirm, Button_Cancle, Text_CostContent, Text_CostT2, Text_CostCoin2, Image_CostIcon2,
          obj_CheckBoxBtn, Text_CheckBox_Title, obj_CheckBox)
  CLICKS(Click_CheckBox)
  void onBuilt() override;

  // A window of its own for a feature may take the place of this one.
  virtual void SetConfirm_Cost(const std::string& strCostT, int64_t cost, const std::string& strHoldT, int64_t hold,
                               Delegate_ConfirmReceive_Cost dele, const std::string& title, enum_CostType CostType,
                               enum_CostType SubCostType);
  virtual void SetConfirm_CostUserType(UserCost costType, const std::string& content, const std::string& strCostT,
                                       Delegate_ConfirmReceive_Cost dele, const std::string& strImageName, int cost,
                                       int iItemIndex, const std::string& title);
  virtual void SetConfirm_Cost_IncludeCheckBox(const std::string& strCostT, int64_t cost, const std::string& strHoldT,
                                               int64_t hold, Delegate_ConfirmReceive_Cost_IncludeCheckBox dele,
                                               const std::string& checkText, bool bCheck, const std::string& title,
                                               enum_CostType CostType, enum_CostType SubCostType);
  virtual void Click_LeftBtn() { answer(Receive, "Sound_UI_Cancle", false); }
  virtual void Click_RightBtn() { answer(Receive, "Sound_UI_Confirm", true); }
  void Click_LeftBtn_CheckBox() { answer(Receive_IncludeCheck, "Sound_UI_Cancle", false, obj_CheckBox.shown()); }
  void Click_RightBtn_CheckBox() { answer(Receive_IncludeCheck, "Sound_UI_Check", true, obj_CheckBox.shown()); }
  void Click_CheckBox() { tick(obj_CheckBox); }

 private:
  void showCost(const std::string& strCostT, int64_t cost, const std::string& strHoldT, int64_t hold,
                enum_CostType paid, enum_CostType held);
  void showHeld(int64_t hold);
  void begin(const std::string& title, bool items, bool checkBox);

  int64_t cost_ = 0;
  std::optional<enum_CostType> purse_;  // the player's own; none: a guild pays, or items do
  Delegate_ConfirmReceive_Cost Receive;
  Delegate_ConfirmReceive_Cost_IncludeCheckBox Receive_IncludeCheck;
  static constexpr Vec2 originPos{400, -127.5f},
      includeCheckBoxPos{400, -100};  // of the costs, from the upper left corner
};
