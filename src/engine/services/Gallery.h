#pragma once
#include <vector>

#include "engine/services/Services.h"

// The player's own pictures.
class Gallery {
 public:
  enum class Access { Denied, Granted, ShouldAsk };
  struct Picked {
    Access access;
    std::vector<std::string> paths;  // none when the player picked nothing
  };
  virtual ~Gallery() = default;
  virtual Access access() const = 0;
  virtual bool busy() const = 0;                                          // the player is picking
  virtual Later<Picked> pick(const std::string& type, bool several) = 0;  // "image/*", "image/png"

  static std::unique_ptr<Gallery> plain();
  // A desktop has no gallery. The pictures of this folder count as picked, in the order of their names.
  static std::string& folder();
};
