#include "ui/dialogs/UICon_ConfirmWin_Input.h"

#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_Input, UICon_ConfirmWin_Input, Small, UIHigh, 0)

void UICon_ConfirmWin_Input::ConfirmWin_Input(Delegate_ConfirmReceive_Input3 dele, const std::string& strTitle,
                                              const std::string& strPlaceholder) {
  Open();
  Text_Title = strTitle;
  InputField_Input.placeholder(strPlaceholder);
  InputField_Input.limit(20);  // a name's
  InputField_Input = "";
  Receive = std::move(dele);
}
