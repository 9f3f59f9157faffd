// Which store the running program came from, and the pages that the player is sent to.
#include "core/AppHooks.h"
#include "engine/services/Device.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"

namespace {
void open(const std::string& address) { Services::get<Device>().openAddress(address); }

bool isBuildFor(const std::string& store) { return !store.empty() && Device::applicationId() == store; }
}  // namespace

int SceneProcess::getStore() const {
  const Platform platform = Services::get<Device>().facts().platform;
  if (platform == Platform::IPhone || platform == Platform::MacOS)
    return isBuildFor(DEFINE_STORE::APPLE_STORE_NAME()) ? STORE_APPLE : -1;
  if (platform == Platform::Android) {
    if (isBuildFor(DEFINE_STORE::GOOGLE_STORE_NAME())) return STORE_GOOGLE;
    if (isBuildFor(DEFINE_STORE::GALAXY_STORE_NAME())) return STORE_GALAXY;
    if (isBuildFor(DEFINE_STORE::ONE_STORE_NAME())) return STORE_ONE;
  }
  return platform == Platform::Windows ? STORE_WIN : -1;
}

std::string SceneProcess::getStoreURL() const {
  Log::log("Application.Platform : {}", nameOf(Services::get<Device>().facts().platform));
  switch (getStore()) {
    case STORE_APPLE: Log::log("들어옴"); return DEFINE_URL::store_url_apple;
    case STORE_GOOGLE: return DEFINE_URL::store_url_google;
    case STORE_GALAXY: return DEFINE_URL::store_url_galaxy;
    case STORE_ONE: return DEFINE_URL::store_url_one;
    default: return {};
  }
}

void SceneProcess::StoreOpen() const {
  const std::string page = getStoreURL();
  if (page.empty()) return Log::log("공백이에용");
  open(page);
}

void SceneProcess::Cafe_ConfirmRecive(bool) {
  open(DEFINE_URL::cafe_url_main);
  app::ForceQuit();
}
void SceneProcess::Announce_ConfirmRecive(bool) {
  open(DEFINE_URL::notice_webView_announce);
  app::ForceQuit();
}
void SceneProcess::Store_ConfirmRecive(bool) {
  StoreOpen();
  app::ForceQuit();
}
void SceneProcess::StoreMoveAsk_ConfirmRecive(bool confirm) {
  if (confirm) StoreOpen();
}
