#include "ui/dialogs/UICon_ConfirmWin_Type1.h"

#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_Type1, UICon_ConfirmWin_Type1, Small, UIHigh, 0)

void UICon_ConfirmWin_Type1::ConfirmWin(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele,
                                        const std::string& content1, const std::string& content2,
                                        const std::string& var, const std::string& title, const std::string& leftBtn,
                                        const std::string& rightBtn) {
  ask(btnType, std::move(dele), content1, content2, var, title, leftBtn, rightBtn);
  if (!activeSelf()) MessageWindow::Click_LeftBtn();  // power is being saved: nobody sees the question
}
