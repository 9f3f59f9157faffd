#include "ui/dialogs/ConfirmManager.h"

#include "core/Guild.h"
#include "core/Numbers.h"
#include "core/Texts.h"
#include "data/settings/TextData_Define.h"
#include "ui/Toasts.h"
#include "ui/dialogs/QuestionWindow.h"

using Type = ConfirmManager::Confirm1UIType;

void ConfirmManager::onBuilt() {
  InputContainer.onEdit([this](const std::string&) { LimitCheck(); });
  Input_Dia.control().digitsOnly = Input_Coin.control().digitsOnly = true;
}

void ConfirmManager::begin(Type type, int btnType, const std::string& title, Widget& part) {
  newQuestion();
  UIType = type;
  Text_Title = title;
  CelebrateEff.hide();
  Button_Cancel.shown(btnType != 0);
  enableOlder(Button_Confirm, true);
  for (Widget* one : {&Text_Content, &InputContainer, &Text_InputContent, &CostContainer, &CostContainer2,
                      &MonpaMethodContainer, &CostInputContainer, &CheckBoxContainer, &TaxBillContainer})
    one->shown(one == &part);
}

void ConfirmManager::SetConfirm(int btnType, const std::string& content, Delegate_ConfirmReceive dele,
                                const std::string& title, bool bCelebrate, const std::string&) {
  begin(Type::Normal, btnType, title, Text_Content);
  CelebrateEff.shown(bCelebrate);
  Text_Content = brokenLines(content);
  Receive = std::move(dele);
}

void ConfirmManager::SetConfirm_Input(int btnType, const std::string& content, Delegate_ConfirmReceive_Input dele,
                                      const std::string& title, const std::string& Placeholder) {
  begin(Type::Input, btnType, title, InputContainer);
  Text_InputContent.show();
  Text_InputContent = content;
  InputContainer.control().digitsOnly = false;
  InputContainer.placeholder(Placeholder);
  InputContainer = "";
  Receive_Input = std::move(dele);
}
void ConfirmManager::SetConfirm_Input2(int btnType, const std::string& content, Delegate_ConfirmReceive_Input2 dele,
                                       const std::string& title, const std::string& Placeholder, int limit) {
  SetConfirm_Input(btnType, content, {}, title, Placeholder);
  UIType = Type::Input2;
  InputContainer.control().digitsOnly = true;
  iLimit = limit;
  LimitCheck();
  Receive_Input2 = std::move(dele);
}

void ConfirmManager::SetConfirm_Check(int btnType, const std::string& content, Delegate_ConfirmReceive_Check dele,
                                      const std::string& title) {
  begin(Type::CheckBox, btnType, title, CheckBoxContainer);
  Text_Content_Check = content;
  Checkmark.hide();
  Receive_Check = std::move(dele);
}
void ConfirmManager::SetConfirm_Check(int btnType, const std::string& content, const std::string&,
                                      Delegate_ConfirmReceive_Check dele, std::optional<std::string> title) {
  SetConfirm_Check(btnType, content, std::move(dele), title ? *title : tr("UI.CONFIRM.ALARM"));
}

void ConfirmManager::SetConfirm_Cost(int btnType, const std::string& strCostT, int64_t cost, int64_t myCoin,
                                     Delegate_ConfirmReceive dele, const std::string& title,
                                     const std::string& strMyCoin, ::CostType CostType) {
  begin(Type::Cost, btnType, title, CostContainer);
  Text_MyCoinT = strMyCoin;
  Text_MyCoin = grouped(myCoin);
  Text_CostT = strCostT;
  Text_CostCoin = olderCost(cost, myCoin);
  enableOlder(Button_Confirm, myCoin >= cost);
  Image_CostIcon.sprite(icon(CostType));
  Image_MyCostIcon.sprite(icon(CostType));
  Receive = std::move(dele);
}
void ConfirmManager::SetConfirm_Cost2(const std::string& content, ::CostType costType, const std::string& strCostT,
                                      int cost, Delegate_ConfirmReceive dele, const std::string& title) {
  begin(Type::Cost2, 1, title, CostContainer2);
  Text_CostContent = brokenLines(content);
  Text_CostT2 = strCostT;
  Text_CostCoin2 = olderCost(cost, held(costType));
  enableOlder(Button_Confirm, held(costType) >= cost);
  Image_CostIcon2.sprite(icon(costType));
  Receive = std::move(dele);
}

void ConfirmManager::SetConfirm_CostInput(int btnType, Delegate_ConfirmReceive_CostInput dele,
                                          const std::string& title) {
  begin(Type::CostInput, btnType, title, CostInputContainer);
  Input_Dia = "";
  Input_Coin = "";
  Text_Dia = grouped(GameMain::munpa_Dia);
  Text_Coin = grouped(GameMain::munpa_Coin);
  Receive_CostInput = std::move(dele);
}
void ConfirmManager::SetConfirm_MunpaSet(int btnType, int join, int recruit, Delegate_ConfirmReceive_MunpaSet dele,
                                         const std::string& title) {
  begin(Type::MunpaSet, btnType, title, MonpaMethodContainer);
  ClickMunpaFreeJoin(join);
  ClickMunpaRecruit(recruit);
  Receive_MunpaSet = std::move(dele);
}
void ConfirmManager::ClickMunpaFreeJoin(int free) {
  ApplyCheckmark.shown(free);
  FreeCheckmark.shown(!free);
}
void ConfirmManager::ClickMunpaRecruit(int Recruit) {
  NoRecruitCheckmark.shown(Recruit);
  RecruitCheckmark.shown(!Recruit);
}

void ConfirmManager::SetConfirm_Tax(uint32_t pid, Delegate_ConfirmReceive dele) {
  const auto sold = exchange::soldItem(pid);
  if (!sold) return;
  begin(Type::TaxBill, 1, "거래소 정산", TaxBillContainer);
  Text_Regist = grouped(sold->price);
  Text_Receive = grouped(sold->received);
  Text_BagicTaxT = "기본 세율";
  Text_BagicTax = sold->world ? "5%" : "2%";
  Image_CastleTax.shown(exchange::castleSystemOpen());
  Text_CastleTaxT = sold->world ? "월드성 세율" : "점령지 세율";
  const int rate = sold->world ? TextDataHolder::GetTextData_Define().number("iTax_World_Basic") : sold->tax;
  Text_CastleTax = std::to_string(rate) + "%";
  Receive = std::move(dele);
}

void ConfirmManager::LimitCheck() {
  if (UIType != Type::Input2) return;
  const auto number = wholeNumber(InputContainer.text());
  enableOlder(Button_Confirm, number.has_value());
  if (!number || *number <= iLimit) return;
  toast("최대 " + std::to_string(iLimit) + "% 까지 설정가능합니다.");
  InputContainer = iLimit;
}

void ConfirmManager::ClickConfirm() {
  switch (UIType) {
    case Type::Input: return answer(Receive_Input, true, InputContainer.text());
    case Type::Input2: {
      const auto number = wholeNumber(InputContainer.text());
      if (number && *number == int(*number)) answer(Receive_Input2, true, int(*number));
      return;
    }
    case Type::MunpaSet:
      return answer(Receive_MunpaSet, true, int(!FreeCheckmark.shown()), int(!RecruitCheckmark.shown()));
    case Type::CostInput: return confirmGuildFunds();
    case Type::CheckBox: return answer(Receive_Check, true, Checkmark.shown());
    default: return answer(Receive, true);
  }
}
void ConfirmManager::confirmGuildFunds() {
  auto entered = [](const Widget& field) { return field.text().empty() ? 0 : wholeNumber(field.text()); };
  const auto dia = entered(Input_Dia), coin = entered(Input_Coin);
  if (!dia || !coin || *dia != int(*dia) || *coin != int(*coin)) return;
  if (GameMain::munpa_Dia < *dia) return toast("문파 다이아가 부족합니다.");
  if (GameMain::munpa_Coin < *coin) return toast("문파 엽전이 부족합니다.");
  answer(Receive_CostInput, true, int(*dia), int(*coin));
}
void ConfirmManager::ClickCancel() {
  if (UIType == Type::Normal) return answer(Receive, false);
  leave();
}
void ConfirmManager::leave() {
  CelebrateEff.hide();
  hide();
}
