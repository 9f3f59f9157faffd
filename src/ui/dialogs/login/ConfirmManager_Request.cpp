#include "ui/dialogs/login/ConfirmManager_Request.h"
#include "world/sound/SoundService.h"

void ConfirmManager_Request::onBuilt() {
  InputBg.onEdit([this](const std::string&) { InputName(); });
}

void ConfirmManager_Request::SetConfirm(int type, std::string_view strTitle, std::string_view strPlaceholder,
                                        Delegate_ConfirmReceive_Request dele, std::string_view strtempID) {
  Button_Type1_Cancel.shown(type != 0);
  requestType = type;
  Receive = std::move(dele);
  Text_Title = strTitle;
  Text_Placeholder = strPlaceholder;
  InputBg = strtempID;
  InputName();
}

void ConfirmManager_Request::InputName() {
  const bool filled = !InputBg.text().empty();
  Text_Placeholder.shown(!filled);
  Button_Type1_Confirm.sprite(filled ? "UI_Btn2" : "UI_Btn1", "Bundle_UI");
  Button_Type1_Confirm.touchable(filled);
  Button_Type1_Confirm.interactable(filled);
}

void ConfirmManager_Request::ClickConfirm() {
  if (const auto answer = Receive) answer(true, requestType, InputBg.text());
  GameMain::SoundEffect("Sound_UI_Confirm", false, true);
  hide();
}
void ConfirmManager_Request::ClickCancel() {
  GameMain::SoundEffect("Sound_UI_Cancle", false, true);
  hide();
}
