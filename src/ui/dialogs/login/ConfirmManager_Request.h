#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

using Delegate_ConfirmReceive_Request = std::function<void(bool bConfirm, int type, const std::string& name)>;

// Asks for one name: of a friend, of a player to be wary of, of a test account.
class ConfirmManager_Request : public View {
 public:
  WIDGETS(Button_Type1_Cancel, Button_Type1_Confirm, Text_Title, Text_Placeholder, InputBg)
  CLICKS(ClickConfirm, ClickCancel, Close)
  Delegate_ConfirmReceive_Request Receive;
  int requestType = 0;  // handed back with the answer

  void SetConfirm(int type, std::string_view strTitle, std::string_view strPlaceholder,
                  Delegate_ConfirmReceive_Request dele, std::string_view strtempID);
  void InputName();  // nothing can be confirmed while the field is empty
  void ClickConfirm();
  void ClickCancel();
  void Close() { hide(); }
  void onBuilt() override;
};
