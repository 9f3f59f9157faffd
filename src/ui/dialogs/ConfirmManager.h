#pragma once
#include "core/Hook.h"
#include "ui/dialogs/CostType.h"
#include "ui/dialogs/OlderDialog.h"

using Delegate_ConfirmReceive = std::function<void(bool bConfirm)>;
using Delegate_ConfirmReceive_Check = std::function<void(bool bConfirm, bool bCheck)>;
using Delegate_ConfirmReceive_Input = std::function<void(bool bConfirm, const std::string& input)>;
using Delegate_ConfirmReceive_Input2 = std::function<void(bool bConfirm, int number)>;
using Delegate_ConfirmReceive_MunpaSet = std::function<void(bool bConfirm, int join, int recruit)>;
using Delegate_ConfirmReceive_CostInput = std::function<void(bool bConfirm, int iDia, int iCoin)>;

// The play scene's older question, in nine forms. Only the plain form answers when it is declined.
class ConfirmManager : public OlderDialog {
 public:
  enum class Confirm1UIType { Normal, Input, Input2, Cost, MunpaSet, CostInput, CheckBox, TaxBill, Cost2 };
  WIDGETS(Text_Title, Text_Content, InputContainer, Text_InputContent, CostContainer, Text_CostCoin, Text_CostT,
          Text_MyCoin, Text_MyCoinT, Image_CostIcon, Image_MyCostIcon, CheckBoxContainer, TaxBillContainer,
          MonpaMethodContainer, FreeCheckmark, ApplyCheckmark, RecruitCheckmark, NoRecruitCheckmark, CelebrateEff,
          Button_Cancel, Button_Confirm, Checkmark, Text_Content_Check, CostContainer2, Text_CostContent,
          Text_CostCoin2, Text_CostT2, Image_CostIcon2, CostInputContainer, Input_Dia, Text_Dia, Input_Coin, Text_Coin)
  WIDGETS(Image_CastleTax, Text_Regist, Text_Receive, Text_CastleTaxT, Text_CastleTax, Text_BagicTaxT, Text_BagicTax)
  CLICKS(ClickConfirm, ClickCancel, ClickBG, ClickCheckBox)
  CLICKS_EACH(2, ClickMunpaFreeJoin, ClickMunpaRecruit)

  // btnType 0: one button.
  void SetConfirm(int btnType, const std::string& content, Delegate_ConfirmReceive dele,
                  const std::string& title = "알림", bool bCelebrate = false, const std::string& confirmBtn = {});
  void SetConfirm_Input(int btnType, const std::string& content, Delegate_ConfirmReceive_Input dele,
                        const std::string& title, const std::string& Placeholder);
  void SetConfirm_Input2(int btnType, const std::string& content, Delegate_ConfirmReceive_Input2 dele,
                         const std::string& title, const std::string& Placeholder, int limit);
  void SetConfirm_Check(int btnType, const std::string& content, Delegate_ConfirmReceive_Check dele,
                        const std::string& title);
  void SetConfirm_Check(int btnType, const std::string& content, const std::string& checkContent,
                        Delegate_ConfirmReceive_Check dele, std::optional<std::string> title);
  void SetConfirm_Cost(int btnType, const std::string& strCostT, int64_t cost, int64_t myCoin,
                       Delegate_ConfirmReceive dele, const std::string& title, const std::string& strMyCoin,
                       ::CostType CostType);
  void SetConfirm_Cost2(const std::string& content, ::CostType costType, const std::string& strCostT, int cost,
                        Delegate_ConfirmReceive dele, const std::string& title);
  void SetConfirm_CostInput(int btnType, Delegate_ConfirmReceive_CostInput dele, const std::string& title);
  void SetConfirm_MunpaSet(int btnType, int join, int recruit, Delegate_ConfirmReceive_MunpaSet dele,
                           const std::string& title);
  void SetConfirm_Tax(uint32_t pid, Delegate_ConfirmReceive dele);  // the bill of a sale in the exchange

  void ClickConfirm() override;
  void ClickCancel() override;
  void ClickCheckBox() { Checkmark.shown(!Checkmark.shown()); }
  void ClickMunpaFreeJoin(int free);    // 0: whoever wants may join
  void ClickMunpaRecruit(int Recruit);  // 0: the guild recruits
  void LimitCheck();
  void onBuilt() override;

 private:
  void begin(Confirm1UIType type, int btnType, const std::string& title, Widget& part);
  void confirmGuildFunds();
  bool declinable() const override { return Button_Cancel.shown() || !Button_Confirm.touchable(); }
  void leave() override;

  Confirm1UIType UIType = Confirm1UIType::Normal;
  Delegate_ConfirmReceive Receive;
  Delegate_ConfirmReceive_Check Receive_Check;
  Delegate_ConfirmReceive_Input Receive_Input;
  Delegate_ConfirmReceive_Input2 Receive_Input2;
  Delegate_ConfirmReceive_MunpaSet Receive_MunpaSet;
  Delegate_ConfirmReceive_CostInput Receive_CostInput;
  int iLimit = 0;
};

// What the exchange knows of one of the player's own goods.
struct SoldItem {
  int price = 0, received = 0, tax = 0;
  bool world = false;  // sold to all servers
};
namespace exchange {
std::optional<SoldItem> soldItem(uint32_t pid);
bool castleSystemOpen();
}  // namespace exchange
