#include "engine/services/Device.h"

#include <SDL.h>
#include <ifaddrs.h>
#include <net/if.h>
#include <sys/utsname.h>

#include "engine/Engine.h"
#include "engine/base/TextUnits.h"
#include "engine/services/Cipher.h"
#include "engine/services/Files.h"

namespace {
// The machine's own number is confidential; its digest tells no more than that it is the same machine.
std::string machineId() {
  const auto number = Files::read("/etc/machine-id");
  const std::string seed = number && !trimmed(*number).empty() ? std::string(trimmed(*number)) : Cipher::guid();
  return Cipher::hex(Cipher::sha256("device " + seed)).substr(0, 32);
}

std::string systemName() {
  utsname names{};
  return ::uname(&names) ? "Linux" : fmt::format("{} {}", names.sysname, names.release);
}

class Desktop : public Device {
 public:
  Facts facts() const override { return facts_; }

  Battery battery() const override {
    int percent = -1;
    switch (SDL_GetPowerInfo(nullptr, &percent)) {
      case SDL_POWERSTATE_ON_BATTERY: return {Battery::Discharging, float(percent) / 100};
      case SDL_POWERSTATE_CHARGING: return {Battery::Charging, float(percent) / 100};
      case SDL_POWERSTATE_CHARGED: return {Battery::Full, 1};
      default: return {};
    }
  }

  Network network() const override {
    ifaddrs* all = nullptr;
    if (::getifaddrs(&all)) return Network::None;
    const std::unique_ptr<ifaddrs, decltype(&::freeifaddrs)> owned(all, ::freeifaddrs);
    for (const ifaddrs* one = all; one; one = one->ifa_next)
      if (one->ifa_addr && (one->ifa_flags & IFF_RUNNING) && !(one->ifa_flags & IFF_LOOPBACK)) return Network::Local;
    return Network::None;
  }

  Orientation orientation() const override { return Orientation::LandscapeLeft; }
  Insets insets() const override { return {}; }
  std::optional<std::string> phoneNumber() const override { return {}; }

  bool openAddress(const std::string& address) override {
    if (!startsWith(address, "https://") && !startsWith(address, "http://")) {
      Log::warning("Only web addresses are opened in the browser");
      return false;
    }
    if (SDL_OpenURL(address.c_str()) == 0) return true;
    Log::warning("The system opened no browser: {}", SDL_GetError());
    return false;
  }
  void openSettings() override { Log::log("This system has no settings for the program"); }
  void restart() override { Engine::quit(); }
  void stayAwake() override { SDL_DisableScreenSaver(); }
  void turnLandscape() override { SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight"); }

 private:
  const Facts facts_{Platform::Linux, false, SDL_GetSystemRAM(), systemName(), 0, machineId()};
};
}  // namespace

std::string& Device::applicationId() {
  static auto* one = new std::string;
  return *one;
}
std::unique_ptr<Device> Device::plain() { return std::make_unique<Desktop>(); }
