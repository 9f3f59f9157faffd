#include "core/Settings.h"

#include "core/AppHooks.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "engine/Engine.h"
#include "engine/media/Particles.h"
#include "net/Handler.h"
#include "net/packets/Settings.h"
#include "ui/framework/UIManager.h"
#include "world/sound/SoundService.h"

State<Array<uint32_t, 8>> GameMain::uSettings = fresh;
State<bool> GameMain::settingsReceived = fresh, GameMain::settingsUnsent = fresh;
State<uint32_t> GameMain::_HiddenSettings = fresh;
Listeners<> GameMain::settingsChanged;

void SettingField::set(uint32_t value) const {
  uint32_t& all = GameMain::uSettings[size_t(word)];
  all = GameMain::SetSettingVar_InBits(all, GameMain::BitSplitter_Right(value, 0, width), shift, width);
  GameMain::settingsUnsent = true;
  GameMain::applySettings();
}

void GameMain::SetSetting(const Array<uint32_t, 8>& uSetting) {
  uSettings = uSetting;
  settingsReceived = true;
  settingsUnsent = false;
  applySettings();
}

void GameMain::applySettings() {
  SetVolume();
  SetTexture_Quality();
  if (!UIManager::SaveModeCheck) Engine::frameRate = Setting::Camera_FPS ? 60 : 30;
  PlayData::_IsCameraShake = Setting::Camera_Shake;
  PlayData::_CameraShakeValue = float(Setting::Camera_ShakeValue) / 100;
  PlayData::_IsSkillEffect = Setting::SkillEffect_Off;
  PlayData::_IsSinsu = Setting::Sinsu_Off;
  PlayData::_IsTransformModel = Setting::Transform_Off;
  bSystemMsg = Setting::SystemMsg;
  bVillageBuff = Setting::VillageBuff;
  PushFirstSetting();
  settingsChanged.tell();
}

void GameMain::SetTexture_Quality() {
  constexpr float sparks[] = {0.35f, 0.7f, 1};
  if (const uint32_t quality = Setting::Texture_Quality; quality < std::size(sparks))
    Particles::share = sparks[quality];
}

// The device may ask the player in turn: once for each choice.
void GameMain::PushFirstSetting() {
  static State<int> last = starts(-1);
  const int now = int(Setting::PushNotices);
  if (settingsReceived && std::exchange(last, now) != now) app::Notification_Set(now != 0);
}

// --- what the server sends: an answer to each copy of ours, and the first one after the character's entry

namespace NetworkProcess {
static void ReceiveSetting(const SP_Setting& Setting) { GameMain::SetSetting(Setting.dwSettings); }
static void ReceiveHiddenSetting(const SP_HiddenSetting& HiddenSetting) {
  GameMain::_HiddenSettings = HiddenSetting._ui32Settings;
}
}  // namespace NetworkProcess
static const net::Reply onSetting(&NetworkProcess::ReceiveSetting);
static const net::Handler onHiddenSetting(&NetworkProcess::ReceiveHiddenSetting);
