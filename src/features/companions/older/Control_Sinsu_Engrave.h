#pragma once
#include "features/companions/Control_Transform_Engrave.h"

// Engraves a beast as others engrave their transformations. Both share their messages, where a beast's number is below
// zero: a server that doesn't know of it refuses, and never engraves the transformation of the same number.
class Control_Sinsu_Engrave : public Control_Transform_Engrave {
 public:
  void fill() override { isOn() ? draw() : Close(); }

 protected:
  const CardKind& pieces() const override { return cardKind(GachaType::SUHO); }
  bool holds() const override;
  const _TextData_EngraveTransform* engraving() const override;
  int number() const override { return -form_; }
};

namespace older {
extern State<OrderedMap<int, int>> beastEngravings;  // rows of their table, by beast
}
