#include "ui/dialogs/UICon_Confirm_Check.h"

#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Taps.h"
#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_Check, UICon_Confirm_Check, Small, UIHigh, 0)

void UICon_Confirm_Check::Confirm(Delegate_Confirm_Check dele, const std::string& title, const std::string& content,
                                  const std::string& checkText, const std::string& btnText, bool bCheck) {
  Open();
  Taps::asks(object());
  Text_Title = title;
  if (!content.empty()) Text_Content = brokenLines(content);
  if (!checkText.empty()) Text_CheckBox_Title = checkText;
  if (!btnText.empty()) Text_AcceptBtn = btnText;
  rebuildLayout(object());
  obj_CheckBox.shown(bCheck);
  receive = std::move(dele);
}
