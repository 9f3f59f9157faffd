// Developers' servers, test accounts and devices.
#include "engine/base/Lists.h"
#include "engine/services/Device.h"
#include "startup/BuildSettings.h"
#include "startup/SceneProcess.h"

std::vector<std::string> SceneProcess::list_DebugUUID;

std::string SceneProcess::GetServerIP() const {
  const size_t index = size_t(SERVER_IP);
  const std::string entry = index < _SERVER_IP.size() ? _SERVER_IP[index] : "";
  Log::log("{}", entry);
  return entry;
}

std::string SceneProcess::GetTestJWT() const { return GetTestJWT(int(TestJWT)); }
std::string SceneProcess::GetTestJWT(int arr) const {
  if (_TestJWT.empty()) return {};
  return _TestJWT[size_t(std::clamp(arr, 0, int(_TestJWT.size()) - 1))];
}

void SceneProcess::AddDebugID() {
  if (list_DebugUUID.empty()) list_DebugUUID = BuildSettings::current().debugDevices;
}
bool SceneProcess::DebugID_Check() {
  const Device::Facts device = Services::get<Device>().facts();
  if (!device.handheld) return true;
  AddDebugID();
  return holds(list_DebugUUID, device.id);
}
