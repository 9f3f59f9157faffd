#include "login/scene/PermissionUIContainer.h"

#include "core/AppHooks.h"
#include "core/Hub.h"
#include "core/Switches.h"
#include "engine/services/Device.h"
#include "engine/services/Permissions.h"
#include "engine/services/Preferences.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/scene/Vovadu_login_title_Controler.h"

namespace {
constexpr PermissionUIContainer::Needed newer[] = {{"android.permission.POST_NOTIFICATIONS", "PermissionCheck_0", true},
                                                   {"android.permission.READ_MEDIA_IMAGES", "PermissionCheck_1", true},
                                                   {"android.permission.READ_MEDIA_VIDEO", "PermissionCheck_2", true}};
constexpr PermissionUIContainer::Needed older[] = {
    {"android.permission.WRITE_EXTERNAL_STORAGE", "PermissionCheck", false}};

constexpr const char* why = "권한을 거부하면 게임시 제한이 있습니다. \n 게임 플레이를 위해 권한을 설정하시겠습니까?";
constexpr const char* how =
    "권한을 거부하면 게임시 제한이 있습니다. \n 게임 플레이를 위해 권한을 설정하시겠습니까? \n\n<권한 설정 방법>\n\n ● "
    "설정 - "
    "애플리케이션 - Vovadu 앱 - 권한 - 저장폴더의  권한을 허용해주세요.";

ConfirmManager_Login& dialog() {
  ConfirmManager_Login& window = *GameMain::LoginUIMnanger->ConfirmManager;
  window.show();
  return window;
}
bool granted(const char* permission) { return Services::get<Permissions>().granted(permission); }
}  // namespace

std::span<const PermissionUIContainer::Needed> PermissionUIContainer::needed() {
  constexpr int severalSince = 33;
  if (Services::get<Device>().facts().systemLevel >= severalSince) return newer;
  return older;
}

void PermissionUIContainer::ClickButton() {
  if (!onCheck) start(check());
}

Routine PermissionUIContainer::check() {
  _iPermissionIndex = 0;
  onCheck = true;
  bCheck = false;
  const std::span<const Needed> all = needed();
  for (int i = 0; i < int(all.size()); ++i) co_await checkOne(&all[size_t(i)], i);
  onCheck = false;
  if (granted(all.back().permission)) GameMain::LoginUIMnanger->Vovadu_login_title->PermissionOK(1);
}

// The system's question takes the focus; the answer is there once the player is back.
Routine PermissionUIContainer::ask(const char* permission) {
  const Later<bool> answer = Services::get<Permissions>().request(permission);
  co_await seconds(0.2);
  co_await answer;
  const auto back = [this] { return !GameMain::IsPause() && !bCheck; };
  co_await until(back);
}

Routine PermissionUIContainer::checkOne(const Needed* one, int index) {
  if (!granted(one->permission)) {
    Log::log("들어옴");
    co_await ask(one->permission);
  }
  if (!granted(one->permission)) {
    Log::log("들어옴_1");
    if (Preferences::number(one->refusedKey) != 1) {
      const auto answer = [this](bool yes) { Confirm_Retry(yes); };
      dialog().SetConfirm(0, why, answer, "권한 허용");
      const auto read = [this] { return bCheck; };
      co_await until(read);
      bCheck = false;
    }
    co_await nextFrame;
  }
  if (!granted(one->permission)) {
    Log::log("들어옴_2");
    co_await ask(one->permission);
  }
  if (!granted(one->permission)) {
    Log::log("들어옴_3");
    if (one->several) _iPermissionIndex = index;
    const bool several = one->several;
    const auto answer = [this, several](bool yes) { several ? ConfirmMultiRecive(yes) : ConfirmRecive(yes); };
    dialog().SetConfirm(1, how, answer, "권한 허용", false, "설정으로 이동", "종료");
  }
  co_await nextFrame;
}

void PermissionUIContainer::Confirm_Retry(bool bConfirm) {
  if (!bConfirm) return app::ForceQuit();
  bCheck = true;
}
void PermissionUIContainer::ConfirmMultiRecive(bool bConfirm) {
  if (bConfirm) return GameMain::OpenAppSetting();
  Preferences::set("PermissionCheck_" + std::to_string(_iPermissionIndex), 1);
  app::ForceQuit();
}
void PermissionUIContainer::ConfirmRecive(bool bConfirm) {
  if (bConfirm) return GameMain::OpenAppSetting();
  Preferences::set("PermissionCheck", 1);
  app::ForceQuit();
}
