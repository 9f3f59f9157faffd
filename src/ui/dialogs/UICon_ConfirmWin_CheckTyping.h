#pragma once
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/QuestionWindow.h"

// Before a serious step the player types a phrase; only then the confirming button works.
class UICon_ConfirmWin_CheckTyping : public QuestionWindow {
 public:
  WIDGETS(_Text_Title, _Text_Content, inputField, _Text_Confirm, _Text_Cancle, Button_Confirm)
  CLICKS(ClickComfirm, ClickCancle, Click_Close)

  // The hint "None" shows the phrase itself.
  void Set(const std::string& Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele, const std::string& Title,
           const std::string& Content, const std::string& Cancle, const std::string& Confirm,
           const std::string& StrPlaceHolder);
  void OnEditText() { OnOffConfirm(Check_Key(inputField.text())); }
  bool Check_Key(std::string_view StrTryKey) const { return StrTryKey == _Str_Key; }
  void OnOffConfirm(bool bOnOff);
  void ClickComfirm();
  void ClickCancle() { Click_Process(false); }
  void Click_Close() { Click_Process(false); }
  void Click_Process(bool bConfirm) { answer(_dele_UICon_ConfirmWin_CheckTyping, nullptr, bConfirm); }
  void onBuilt() override;

 private:
  std::string _Str_Key;
  Dele_UICon_ConfirmWin_CheckTyping _dele_UICon_ConfirmWin_CheckTyping;
};
