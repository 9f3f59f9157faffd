#pragma once
#include "data/shop/TextData_CashShop.h"
#include "net/packets/Session.h"
#include "ui/framework/UICon.h"

struct MoveServerInfo {
  uint32_t Info = 0;    // the server, and in the low 4 bits its free places for characters
  bool bMoney = false;  // the player has more than he may take along
};

// The character moves to another server, if all conditions are met and the player has read what it means.
class Control_ServerChange : public UICon {
 public:
  WIDGETS(SelectServerText, SlotCountText, SlotPossibleText, MoneyConditionText, CautionUIContainer, CautionText,
          NextButton, _scroll_CheckList)
  Widgets ConditionTextList{this, "ConditionTextList", 6};
  CLICKS(NextButtonClick, CautionUIClose, CautionAgreeButtonClick)

  void SetServerList(const SP_ServerMoveInfo& servers);
  bool SelectServerIndex(int product);  // false: nobody can move there
  void fill() override;
  void NextButtonClick();
  void CautionUIClose() { CautionUIContainer.hide(); }
  void CautionAgreeButtonClick();
  static void BuyServerChange();  // the character has moved

 protected:
  OrderedMap<int, MoveServerInfo> ServerListDic;  // by the product that leads there
  uint32_t Condition = 0;                         // a bit for each that isn't met
  int ServerIndex = 0;
};
