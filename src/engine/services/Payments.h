#pragma once
#include "engine/services/Services.h"

// Real money, through the store that the program came from. That store tells the operator of a payment, and he the
// game.
class Payments {
 public:
  virtual ~Payments() = default;
  virtual Later<Answer> pay(const std::string& productCode) = 0;

  static std::unique_ptr<Payments> plain();  // there is no store on a desktop
};
