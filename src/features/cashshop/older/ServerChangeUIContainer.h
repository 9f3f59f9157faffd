#pragma once
#include "features/cashshop/Control_ServerChange.h"

// The same conditions as in today's shop, in the operator's words.
class ServerChangeUIContainer : public Control_ServerChange {
 public:
  CLICKS(CautionAgreeButtonClick, CloseButtonClick)
  bool leadsSomewhere(int product) const { return ServerListDic.contains(product); }
  bool SelectServerIndex(int product);  // false: nobody can move there
  void CautionAgreeButtonClick();
  void CloseButtonClick() { Close(); }
  static void BuyServerChange();  // the character has moved
  std::string layoutName() const override { return "Control_ServerChange"; }
};
