#include "startup/GameFlow.h"

#include "startup/FlowHooks.h"
#include "startup/LoadingUIManager.h"
#include "startup/SceneProcess.h"
#include "ui/framework/UIManager.h"

Routine GameMain::FadeLogout() {
  const Ref<SceneProcess> start = sceneProcess;
  if (!start->loadingUI) {
    start->GetLoadingUI();
    co_await seconds(0.5);
  }
  flow::disconnect();
  flow::lockPlayer();
  if (UIManager::instance) UIManager::AllUIClose(true);
  if (!start->loadingUI) {  // nothing to hide behind, but nobody is left half signed out
    start->ChangeScene("Vovadu_Login", "", "");
    co_return;
  }
  start->loadingUI->show();
  if (start->_LoadingUIManager->ProgressBg) start->_LoadingUIManager->ProgressBg->hide();
  start->_LoadingUIManager->StartFadeOut_Logout();
  flow::showPlayScreens(false);
}
