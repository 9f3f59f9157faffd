#include "ui/dialogs/UICon_Confirm_Push.h"

#include "engine/ui/Taps.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_Push, UICon_Confirm_Push, Small, UIHigh, 0)

void UICon_Confirm_Push::PushOpen(const std::string& strTitle, const std::string& strContent,
                                  const std::string& strBody) {
  Open();
  _strContetnt = strContent;
  _strBody = strBody;
  Text_Title = strTitle;
  Text_Content = strContent;
  Taps::comesUp(object());
}
void UICon_Confirm_Push::ClickConfirm() {
  tell(_strContetnt + "\n\n" + _strBody);
  Close();
}
