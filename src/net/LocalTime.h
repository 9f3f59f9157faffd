#pragma once
#include <fmt/chrono.h>

#include "engine/base/Clock.h"

// What the device's clock shows, for the log.
inline std::string localTime() {
  return fmt::format("{:%Y-%m-%d %H:%M:%S}", fmt::localtime(std::chrono::system_clock::to_time_t(Clock::now())));
}
