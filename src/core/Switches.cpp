#include "core/Switches.h"

#include "core/AppHooks.h"
#include "core/FieldHooks.h"
#include "core/PlayerState.h"
#include "data/settings/TextData_Define.h"
#include "engine/services/Device.h"
#include "engine/services/Preferences.h"

State<int> GameMain::PcInfoLimitedCnt_Total = freshPerRun, GameMain::PetInfoLimitedCnt_Total = freshPerRun;

namespace {
constexpr const char* hints = "PlayerPrefabsFirstCheckBit";
const TextData_Define& defines() { return TextDataHolder::GetTextData_Define(); }
}  // namespace

void GameMain::SetPlayerPrefs(std::string_view key, int value) { Preferences::set(key, value); }

bool GameMain::GetPlayerPrefs(std::string_view key) {
  if (!Preferences::has(key)) Log::log("{}가 PlayerPrefs에 존재하지않는 Key입니다.", key);
  return Preferences::number(key) == 1;
}

int GameMain::GetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit hint) {
  return nameOf(hint).empty() ? 0 : Preferences::number(hints) & 1 << int(hint);
}

void GameMain::SetPlayerPrefabsFirshCheckBit(PlayerPrefabsFirstCheckBit hint, uint32_t value) {
  if (nameOf(hint).empty()) return;
  const int bit = 1 << int(hint), others = Preferences::number(hints) & ~bit;
  Preferences::set(hints, value ? others | bit : others);
  Log::log("{}", Preferences::number(hints));
}

bool GameMain::SynthesisDefine_Check(RewardType kind) {
  switch (kind) {
    case RewardType::Transform: return defines().isOn("SynthesisDefine_Transform");
    case RewardType::ZodiacStone: return defines().isOn("SynthesisDefine_EightStone");
    case RewardType::Suho: return defines().isOn("SynthesisDefine_Suho");
    case RewardType::Gyeongmaek: return defines().isOn("SynthesisDefine_Gyeongmaek");
    case RewardType::Suho_Confirmed: return defines().isOn("SynthesisDefine_Suho_Confirmed");
    default: return false;
  }
}

bool GameMain::Define_Check_Bool(std::string_view) { return true; }

int GameMain::Define_Check_Int(const std::string& key) {
  if (!defines().has(key)) Log::log("Define 문서에 존재하지 않는 Key 값");
  return defines().number(key, -1);
}

bool GameMain::LowMemoryCheck() { return defines().has("LowBundleC"); }

void GameMain::DeviceMemoryCheck() {
  const int memory = Services::get<Device>().facts().memory;
  if (memory < 4000) {
    PcInfoLimitedCnt_Total = defines().number("LimitPCInfo_4GB", 20);
    PetInfoLimitedCnt_Total = 20;
  } else if (memory < 8000) {
    PcInfoLimitedCnt_Total = defines().number("LimitPCInfo_8GB", 25);
    PetInfoLimitedCnt_Total = 25;
  } else {
    const bool plenty = memory >= 12000;
    PcInfoLimitedCnt_Total = plenty ? 100 : 50;
    PetInfoLimitedCnt_Total = plenty ? 95 : 45;
  }
}

void GameMain::MemoryClear() { Log::log("MemoryClear"); }

void GameMain::GMMemoryClear() { field::forgetDefinitions(); }

bool GameMain::InvisibleMode_Check() { return bInvisibleMode; }

void GameMain::OpenAppSetting() {
  guarded("opening the device's settings", [] { Services::get<Device>().openSettings(); });
}

void GameMain::SetFcm(bool on) {
  if (on) app::PermissionOk_FCM();
  app::Notification_Set(on);
}
