#pragma once
#include <optional>

#include "engine/base/NamedEnum.h"
#include "engine/services/Services.h"

NAMED_ENUM(Platform, int, Linux, Windows, MacOS, Android, IPhone)

// What the program asks of the device that it runs on.
class Device {
 public:
  struct Facts {
    Platform platform;
    bool handheld;
    int memory;          // in MB
    std::string system;  // the operating system with its version
    int systemLevel;     // the number that a system gives its programming interface; 0: it has none
    std::string id;      // the same in every run, of no use elsewhere
  };
  struct Battery {
    enum State { Unknown, Discharging, Charging, NotCharging, Full } state = Unknown;
    float level = -1;  // 0 to 1; negative when the device can't tell
  };
  enum class Network { None, Carrier, Local };
  enum class Orientation { LandscapeLeft, LandscapeRight, Other };  // left: the device's top points to the left
  struct Insets {
    int left = 0, right = 0, top = 0, bottom = 0;  // pixels that the system or a notch takes
    bool operator==(const Insets&) const = default;
  };

  virtual ~Device() = default;
  virtual Facts facts() const = 0;
  virtual Battery battery() const = 0;
  virtual Network network() const = 0;
  virtual Orientation orientation() const = 0;
  virtual Insets insets() const = 0;
  virtual std::optional<std::string> phoneNumber() const = 0;

  virtual bool openAddress(const std::string& address) = 0;  // in the system's browser; web addresses only
  virtual void openSettings() = 0;                           // the program's own page there
  virtual void restart() = 0;                                // or end, where a program can't start itself
  virtual void stayAwake() {}                                // the screen doesn't go dark while nobody touches it
  virtual void turnLandscape() {}                            // the picture follows the device, but never upright

  // Which of its builds the program is: a setting.
  static std::string& applicationId();

  static std::unique_ptr<Device> plain();
};
