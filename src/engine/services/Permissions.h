#pragma once
#include "engine/services/Services.h"

// What the player must allow before the program may do it, by the system's own names.
class Permissions {
 public:
  virtual ~Permissions() = default;
  virtual bool granted(const std::string& permission) const = 0;
  virtual Later<bool> request(const std::string& permission) = 0;  // the question takes the focus from the program

  static std::unique_ptr<Permissions> plain();  // a desktop asks for none
};
