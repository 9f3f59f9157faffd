#include "core/ConnectionNotices.h"

#include "core/AppHooks.h"
#include "core/HudHooks.h"
#include "core/Texts.h"
#include "net/ConnectionScreen.h"
#include "startup/FlowHooks.h"
#include "ui/dialogs/Openers.h"
#include "ui/framework/UIManager.h"

namespace {
class Notices : public net::ConnectionScreen {
  void connecting() override { UIManager::UILock_On(UILock::GetServerList); }
  void connected() override { app::ResetLock(); }
  void roundTrip(double milliseconds) override { hud::Ping(milliseconds); }
  void lockControl() override { flow::lockPlayer(); }
  void showInterface() override {
    if (UIManager::instance) UIManager::instance->show();
  }
  void hideLoading() override { UIManager::UILock_AllOff(); }
  void showReconnecting(bool shown) override { hud::ReConnectLoading(shown); }
  void showLostOnLoginScreen() override { app::lostOnLoginScreen(); }

  void tell(std::string_view textKey, Answer answer) override {
    UIManager::ConfirmWin_Type1(
        enum_BtnType::OneBtn, [=](bool confirmed, auto&&...) { answer(confirmed); }, tr(textKey), "", "", "알림",
        "확인", "취소");
  }
  void tellOfConnection(std::string_view textKey, Answer answer) override {
    UIManager::ConfirmWin_ConnectType(
        enum_BtnType::OneBtn, [=](bool confirmed, auto&&...) { answer(confirmed); }, tr(textKey), "", "", "알림",
        "확인", "취소");
  }
};
}  // namespace

void showConnectionNotices() {
  static Notices notices;
  net::ConnectionScreen::show(notices);
}
