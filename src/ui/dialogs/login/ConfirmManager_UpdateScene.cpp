#include "ui/dialogs/login/ConfirmManager_UpdateScene.h"

#include "engine/InputState.h"

void ConfirmManager_UpdateScene::SetConfirm(int btnType, std::string_view content, Delegate_ConfirmReceive_Up dele,
                                            std::string_view title) {
  newQuestion();
  Text_Title = title;
  Text_Content = content;
  SetBtn(btnType);
  Text_Content.show();
  Receive = std::move(dele);
}
void ConfirmManager_UpdateScene::SetBtn(int type) { Button_Cancel.shown(type != 0); }

void ConfirmManager_UpdateScene::ClickConfirm() {
  Log::log("ClickConfirm");
  answer(Receive, true);
}

// Below it nobody else takes the back key.
void ConfirmManager_UpdateScene::onFrame() {
  if (InputState::wentDown(Key::Back)) ClickBG();
}
