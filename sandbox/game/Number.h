#pragma once
#include "net/Unique.h"

namespace sandbox {

// Whom or what a message means. Here a player's body bears his character's number, and nothing else has it: one number
// stands for both, and for guilds and things too. The client knows them apart.
struct Number {
  uint32_t value = 0;

  constexpr Number(uint32_t told = 0) : value(told) {}
  template <class Of>
  constexpr Number(Unique<Of> told) : value(told.value) {}
  constexpr operator uint32_t() const { return value; }
  template <class Of>
  constexpr operator Unique<Of>() const {
    return Unique<Of>(value);
  }
};

}  // namespace sandbox
