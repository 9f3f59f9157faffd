#include "ui/dialogs/UICon_ConfirmWin_Cost_Ex.h"

#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_Cost_Ex, UICon_ConfirmWin_Cost_Ex, Small, UIHigh, 0)

void UICon_ConfirmWin_Cost_Ex::SetConfirm_Cost_Ex(const std::string& strCostT, int64_t cost,
                                                  const std::string& strHoldT, int64_t hold,
                                                  Delegate_ConfirmReceive_Cost dele, const std::string& title,
                                                  const std::string& content, const std::string& alert,
                                                  enum_CostType CostType, enum_CostType SubCostType) {
  SetConfirm_Cost(strCostT, cost, strHoldT, hold, std::move(dele), title, CostType, SubCostType);
  setOrHide(_Text_Content, content);
  setOrHide(_Text_Alert, alert);
  _Text_Alert.textColor({1, 0, 0, 1});
  const float words = std::max(50.f, _Text_Content.preferredHeight() + 16);  // it may have several lines
  _Text_Content.object().setSize({_Text_Content.object().width(), words});
  const float lines = (content.empty() ? 0 : words + 10) + (alert.empty() ? 0 : 70);
  InnerCon.object().setSize({InnerCon.object().width(), 380 + lines});
}
