#include "net/session/LoginScene.h"

#include "core/AppHooks.h"
#include "engine/scene/Scenes.h"
#include "ui/dialogs/login/ConfirmManager_Login.h"
#include "ui/framework/UIManager.h"

State<OrderedMap<int, SelectCharInfo>> login::m_dicCharInfo = freshPerAccount;
State<int> login::CharCnt = freshPerAccount, login::SelectedServer = freshPerAccount;
State<bool> login::bLogoCheck = freshPerRun;

bool login::shown(Part which) {
  const Ref<SceneObject> object = part(which);
  return object && object->activeInScene();
}
void login::show(Part which, bool shown) {
  if (const Ref<SceneObject> object = part(which)) object->setActive(shown);
}
void login::lineIsBack() {
  if (!shown(Part::ConnectionLost)) return;
  hide(Part::ConnectionLost);
  if (UIManager::instance) UIManager::instance->hide();
}

namespace {
const Attach lost(app::lostOnLoginScreen, [] {
  login::show(login::Part::ConnectionLost);
  login::hide(login::Part::Queue);
});

void open(int buttons, const std::string& text, login::Answer answer) {
  const Ref<ConfirmManager_Login> window = Scenes::findComponent<ConfirmManager_Login>();
  if (!window) return Log::error("no window of the login to say: {}", text);
  window->show();
  window->SetConfirm(buttons, text, std::move(answer));
}
}  // namespace

void login::ask(const std::string& text, Answer answer) { open(1, text, std::move(answer)); }
void login::tell(const std::string& text, Answer answer) { open(0, text, std::move(answer)); }
