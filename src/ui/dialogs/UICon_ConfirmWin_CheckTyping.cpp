#include "ui/dialogs/UICon_ConfirmWin_CheckTyping.h"

#include "ui/framework/UIManager.h"

SCREEN(UICon_ConfirmWin_CheckTyping, UICon_ConfirmWin_CheckTyping, Small, UIHigh, 0)

void UICon_ConfirmWin_CheckTyping::onBuilt() {
  inputField.onEdit([this](const std::string&) { OnEditText(); });
}
void UICon_ConfirmWin_CheckTyping::Set(const std::string& Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele,
                                       const std::string& Title, const std::string& Content, const std::string& Cancle,
                                       const std::string& Confirm, const std::string& StrPlaceHolder) {
  _Str_Key = Str_Key;
  _dele_UICon_ConfirmWin_CheckTyping = std::move(Dele);
  _Text_Title = Title;
  _Text_Content = Content;
  _Text_Cancle = Cancle;
  _Text_Confirm = Confirm;
  inputField = "";
  inputField.placeholder(StrPlaceHolder == "None" ? Str_Key : StrPlaceHolder);
  OnOffConfirm(false);
}
void UICon_ConfirmWin_CheckTyping::OnOffConfirm(bool bOnOff) {
  usable(Button_Confirm, bOnOff);
  Button_Confirm.interactable(bOnOff);
}
void UICon_ConfirmWin_CheckTyping::ClickComfirm() {
  if (Check_Key(inputField.text())) Click_Process(true);
}
