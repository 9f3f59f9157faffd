#pragma once
#include "features/cashshop/Control_Storage.h"

// What was bought in the older shop and waits to be taken out.
class CashShopLockerUIContainer : public Control_Storage {
 public:
  void fill() override;  // once the server has told what is there
  std::string layoutName() const override { return "Control_Storage"; }
};
