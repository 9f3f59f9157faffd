#include "ui/dialogs/login/ConfirmManager_UpdateScene.h"

void ConfirmManager_UpdateScene::SetConfirm(int btnType, std::string_view content, Delegate_ConfirmReceive_Up dele,
                                            std::string_view title) {
  Text_Title = title;
  Text_Content = content;
  SetBtn(btnType);
  Text_Content.show();
  Receive = std::move(dele);
}
void ConfirmManager_UpdateScene::SetBtn(int type) { Button_Cancel.shown(type != 0); }

void ConfirmManager_UpdateScene::ClickConfirm() {
  Log::log("ClickConfirm");
  if (const auto answer = Receive) answer(true);
  hide();
}
void ConfirmManager_UpdateScene::ClickCancel() {
  if (const auto answer = Receive) answer(false);
  hide();
}
