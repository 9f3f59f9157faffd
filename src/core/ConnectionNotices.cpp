#include "core/ConnectionNotices.h"

#include "core/AppHooks.h"
#include "core/HudHooks.h"
#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "engine/ui/View.h"
#include "net/ConnectionScreen.h"
#include "net/NetworkMain.h"
#include "net/session/LoginScene.h"
#include "startup/FlowHooks.h"
#include "ui/dialogs/Openers.h"
#include "ui/framework/UIManager.h"

namespace {
// Says that the game looks for the server, and keeps taps from all that needs one. Questions lie above it, the dark
// screen of power saving below.
class ReConnectLoading : public View {
 public:
  WIDGETS(Text_Dots)
  std::string layoutName() const override { return "ReConnectLoading"; }
  void onFrame() override {
    stand();
    Text_Dots = std::string(size_t(Clock::realTime() * 2) % 4, '.');
  }
  void stand() {
    SceneObject& highest = *UIManager::UIParent.back();
    SceneObject* const place = UIManager::SaveModeCheck ? &highest : highest.parent();
    if (object().parent() != place) {
      object().setParent(place);
      object().stretch();
    }
    if (!UIManager::SaveModeCheck) object().setFirstSibling();  // the question that has closed went below all
  }
};
State<Ref<ReConnectLoading>> searching = freshPerRun;

class Notices : public net::ConnectionScreen {
  void connecting() override { UIManager::UILock_On(UILock::GetServerList); }
  void connected() override { app::ResetLock(); }
  void roundTrip(double milliseconds) override { hud::Ping(milliseconds); }
  void lockControl() override { flow::lockPlayer(), hud::lineIsLost(); }
  void showInterface() override {
    const bool loginHasSpoken = login::shown() && NetworkMain::loss == Loss::Parting;
    if (UIManager::instance && !loginHasSpoken) UIManager::instance->show();
  }
  void hideLoading() override { UIManager::UILock_AllOff(); }
  void showReconnecting(bool shown) override {
    if (!searching && shown && UIManager::instance) {
      SceneObject& sheet = SceneObject::create("ReConnectLoading", UIManager::UIParent.back()->parent());
      sheet.stretch();
      searching = sheet.add<ReConnectLoading>();
    }
    if (searching) searching->object().setActive(shown);
  }
  void showLostOnLoginScreen() override { login::lineIsLost(); }

  void tell(std::string_view textKey, Answer answer) override {
    if (UIManager::SaveModeCheck) return;  // the alarm that says the same opens over the sleeping screen, this doesn't
    const auto read = [=](bool confirmed, auto&&...) {
      if (confirmed) answer(true);  // it closes, too, when that alarm takes its place
    };
    UIManager::ConfirmWin_Type1(enum_BtnType::OneBtn, read, tr(textKey), "", "", "알림", "확인", "취소");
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
