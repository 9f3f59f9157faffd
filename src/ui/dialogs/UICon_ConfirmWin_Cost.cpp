#include "ui/dialogs/UICon_ConfirmWin_Cost.h"

#include "core/Costs.h"
#include "core/Items.h"
#include "core/Numbers.h"
#include "core/Wallet.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_Cost, UICon_ConfirmWin_Cost, Small, UIHigh, 0)

void UICon_ConfirmWin_Cost::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] {
    if (purse_) showHeld(UIManager::GetValueOfPriceType(*purse_));
  });
}
void UICon_ConfirmWin_Cost::begin(const std::string& title, bool items, bool checkBox) {
  Open();
  Taps::asks(object());
  purse_.reset();
  Text_Title = title;
  CostContainer.shown(!items);
  CostContainer2.shown(items);
  CostContainer.object().placement.position = checkBox ? includeCheckBoxPos : originPos;
  obj_CheckBoxBtn.shown(checkBox);
  Receive = {};
  Receive_IncludeCheck = {};
  Button_Confirm.onClick([this, checkBox] { checkBox ? Click_RightBtn_CheckBox() : Click_RightBtn(); });
  Button_Cancle.onClick([this, checkBox] { checkBox ? Click_LeftBtn_CheckBox() : Click_LeftBtn(); });
}

void UICon_ConfirmWin_Cost::showCost(const std::string& strCostT, int64_t cost, const std::string& strHoldT,
                                     int64_t hold, enum_CostType paid, enum_CostType held) {
  cost_ = cost;
  if (hold != 0 && hold == UIManager::GetValueOfPriceType(held)) purse_ = held;  // a guild may have none, too
  showHeld(hold);
  Text_CostT = strCostT;
  Text_HoldT = strHoldT;
  Image_Cost.sprite(UIManager::GetCostIconStr(paid));
  Image_Hold.sprite(UIManager::GetCostIconStr(held));
}
void UICon_ConfirmWin_Cost::showHeld(int64_t hold) {
  Text_Cost = hold < cost_ ? "<color=#ff0000>" + grouped(cost_) + "</color>" : grouped(cost_);
  Text_Hold = grouped(hold);
  usable(Button_Confirm, showPrice(Text_CostCoin2, cost_, hold));
}

void UICon_ConfirmWin_Cost::SetConfirm_Cost(const std::string& strCostT, int64_t cost, const std::string& strHoldT,
                                            int64_t hold, Delegate_ConfirmReceive_Cost dele, const std::string& title,
                                            enum_CostType CostType, enum_CostType SubCostType) {
  begin(title, false, false);
  // This one may be paid in gold.
  const bool exchanged = CostType == enum_CostType::Heughyeolgong && SubCostType == enum_CostType::Gold;
  showCost(strCostT, cost, strHoldT, hold, CostType, exchanged ? SubCostType : CostType);
  Receive = std::move(dele);
}

void UICon_ConfirmWin_Cost::SetConfirm_CostUserType(UserCost costType, const std::string& content,
                                                    const std::string& strCostT, Delegate_ConfirmReceive_Cost dele,
                                                    const std::string& strImageName, int cost, int iItemIndex,
                                                    const std::string& title) {
  begin(title, true, false);
  Text_CostContent = brokenLines(content);
  Text_CostT2 = strCostT;
  const bool pays = costType == UserCost::CostType;
  int64_t held = iItemIndex ? GameMain::GetItemInvenCnt(iItemIndex, false) : cost;
  for (const auto money : {enum_CostType::Coin, enum_CostType::Gold})  // its picture alone tells which it is
    if (pays && !iItemIndex && strImageName == UIManager::GetCostIconStr(money))
      held = UIManager::GetValueOfPriceType(*(purse_ = money));
  cost_ = pays ? cost : 0;
  showHeld(held);
  if (!pays) Text_CostCoin2 = grouped(held);
  Image_CostIcon2.sprite(strImageName);
  Receive = std::move(dele);
}

void UICon_ConfirmWin_Cost::SetConfirm_Cost_IncludeCheckBox(const std::string& strCostT, int64_t cost,
                                                            const std::string& strHoldT, int64_t hold,
                                                            Delegate_ConfirmReceive_Cost_IncludeCheckBox dele,
                                                            const std::string& checkText, bool bCheck,
                                                            const std::string& title, enum_CostType CostType,
                                                            enum_CostType) {
  begin(title, false, true);
  showCost(strCostT, cost, strHoldT, hold, CostType, CostType);
  if (!checkText.empty()) Text_CheckBox_Title = checkText;
  obj_CheckBox.shown(bCheck);
  Receive_IncludeCheck = std::move(dele);
}
