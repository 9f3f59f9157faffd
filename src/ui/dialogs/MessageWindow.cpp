#include "ui/dialogs/MessageWindow.h"

#include "core/WordParticles.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Taps.h"

void MessageWindow::ask(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
                        const std::string& content2, const std::string& var, const std::string& title,
                        const std::string& leftBtn, const std::string& rightBtn) {
  Open();
  if (btnType == enum_BtnType::TwoBtn) Taps::asks(object());
  Text_Title = title;
  setOrHide(Text_Content1, withParticles(content1));
  setOrHide(Text_Content2, withParticles(content2));
  showValue(VarCon, Text_Var, var);
  LeftBtn.shown(btnType == enum_BtnType::TwoBtn);
  RightBtn.shown(btnType == enum_BtnType::TwoBtn || btnType == enum_BtnType::OneBtn);
  if (RightBtn.shown()) {
    Text_LeftBtn = leftBtn;
    Text_RightBtn = rightBtn;
  }
  Receive = std::move(dele);
  rebuildLayout(object());
}
