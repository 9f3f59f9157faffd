#pragma once
#include <optional>

#include "engine/services/Services.h"

// Notices that reach the player from outside.
class Push {
 public:
  struct Notice {
    std::string title, body;
  };
  struct Message {
    std::string sender, id;
    std::optional<Notice> notice;
  };
  virtual ~Push() = default;
  virtual Later<Answer> checkServices() = 0;  // what the messages need of the device; mends it where it can
  virtual Later<Answer> requestPermission() = 0;
  virtual void registerDevice(bool on) = 0;  // whether this device is known to the senders

  Listeners<std::string> onToken;
  Listeners<Message> onMessage;

  static std::unique_ptr<Push> plain();  // nothing ever comes
};
