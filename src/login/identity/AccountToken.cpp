// The account token that the game server takes, and the device that asks for it.
#include <cmath>

#include "core/AppHooks.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/services/Cipher.h"
#include "engine/services/Device.h"
#include "engine/services/Json.h"
#include "engine/services/Preferences.h"
#include "login/identity/UICon_Confirm_Security.h"
#include "login/scene/LoginUIMnanger.h"

using std::chrono::system_clock;

bool LoginUIMnanger::JWTExpCheck() const {
  const std::string token = Preferences::text("Token_JWT");
  const auto parts = split(token, ".");
  const auto payload = parts.size() == 3 ? Cipher::fromBase64Url(parts[1]) : std::nullopt;
  const std::optional<int> exp = payload ? Json::parse(*payload)["exp"].integer() : std::nullopt;
  if (!exp) {
    SetLog("Invalid token!");
    return false;
  }
  const int now = GetTimestamp();
  SetLog(fmt::format("LoginUIMnanger/JWTExpCheck - GetTimestamp : {}", now));
  SetLog(fmt::format("LoginUIMnanger/JWTExpCheck - exp : {}", *exp));
  return now < *exp;
}

int LoginUIMnanger::GetTimestamp() { return GetTimestamp(Clock::now()); }
int LoginUIMnanger::GetTimestamp(system_clock::time_point dateTime) {
  return int(std::nearbyint(std::chrono::duration<double>(dateTime.time_since_epoch()).count()));
}

std::string LoginUIMnanger::GetDeviceUID() {
  const std::string known = Preferences::text("DeviceUID", " ");
  if (known != " ") return known;
  const std::string device = replaced(Services::get<Device>().facts().id, " - ", " ");
  Preferences::set("DeviceUID", device);
  Preferences::save();
  return device;
}

void LoginUIMnanger::SetMarketing(bool bmark) {
  Device& device = Services::get<Device>();
  if (bmark && device.facts().platform == Platform::Android) strPhoneNum = device.phoneNumber().value_or("");
}

// --- certification of the device

void LoginUIMnanger::DeviceSecurity(bool bConfirm) {
  if (!bConfirm) return GameMain::Logout(), app::ForceQuit();  // he may want another account the next time
  waitFor(LoginStep::Nothing);
  _Confirm_Security->show();
  _Confirm_Security->Open(GetDeviceUID(), strDeviceGToken, enum_SocialLoginType, SecurityType::LoginBefore);
}
void LoginUIMnanger::SecurityCharacterCreate() {
  _Confirm_Security_CharacterCreate->show();
  _Confirm_Security_CharacterCreate->Open(GetDeviceUID(), strDeviceGToken, enum_SocialLoginType,
                                          SecurityType::LoginBefore);
}
