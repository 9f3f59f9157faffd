#include "ui/dialogs/Openers.h"

#include "ui/dialogs/ConfirmManager_Calculator.h"
#include "ui/dialogs/Opener.h"
#include "ui/dialogs/UICon_ConfirmWin_Allability.h"
#include "ui/dialogs/UICon_ConfirmWin_CheckTyping.h"
#include "ui/dialogs/UICon_ConfirmWin_ConnectType.h"
#include "ui/dialogs/UICon_ConfirmWin_CostInput.h"
#include "ui/dialogs/UICon_ConfirmWin_Cost_Ex.h"
#include "ui/dialogs/UICon_ConfirmWin_Explain.h"
#include "ui/dialogs/UICon_ConfirmWin_Input.h"
#include "ui/dialogs/UICon_ConfirmWin_Reward.h"
#include "ui/dialogs/UICon_ConfirmWin_ToolTip.h"
#include "ui/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/dialogs/UICon_ConfirmWin_UpgradeReward.h"
#include "ui/dialogs/UICon_Confirm_Check.h"
#include "ui/dialogs/UICon_Confirm_Push.h"

using Text = const std::string&;

bool UIManager::EnumUIOpenCheck(enum_UICon key) {
  const Ref<UICon>* screen = dic_UICon.find(key);
  return screen && *screen && (*screen)->activeInScene();
}

void UIManager::ConfirmWin_Type1(enum_BtnType confirmType, Delegate_ConfirmReceive_Type1 dele, Text content1,
                                 Text content2, Text var, Text title, Text leftBtn, Text rightBtn) {
  withScreen<UICon_ConfirmWin_Type1>(
      [=](auto& w) { w.ConfirmWin(confirmType, dele, content1, content2, var, title, rightBtn, leftBtn); });
}
void UIManager::ConfirmWin_ConnectType(enum_BtnType confirmType, Delegate_ConfirmReceive_ConnectType dele,
                                       Text content1, Text content2, Text var, Text title, Text leftBtn,
                                       Text rightBtn) {
  withScreen<UICon_ConfirmWin_ConnectType>(
      [=](auto& w) { w.ConfirmWin_ConnectType(confirmType, dele, content1, content2, var, title, leftBtn, rightBtn); });
}
void UIManager::ConfirmWin_Check(Delegate_Confirm_Check dele, Text title, Text content, Text checkText, Text btnText,
                                 bool bCheck) {
  withScreen<UICon_Confirm_Check>([=](auto& w) { w.Confirm(dele, title, content, checkText, btnText, bCheck); });
}
void UIManager::ConfirmWin_Push(Text strTitle, Text strContet, Text strBody) {
  withScreen<UICon_Confirm_Push>([=](auto& w) { w.PushOpen(strTitle, strContet, strBody); });
}

void UIManager::ConfirmWin_Cost(Text strCostT, int64_t cost, Text strHoldT, int64_t hold,
                                Delegate_ConfirmReceive_Cost dele, Text title, enum_CostType CostType,
                                enum_CostType SubCostType) {
  withScreen<UICon_ConfirmWin_Cost>(
      [=](auto& w) { w.SetConfirm_Cost(strCostT, cost, strHoldT, hold, dele, title, CostType, SubCostType); });
}
void UIManager::ConfirmWin_CostUserType(UserCost costType, Text content, Text strCostT,
                                        Delegate_ConfirmReceive_Cost dele, Text strImageName, int cost, int iItemIndex,
                                        Text title) {
  withScreen<UICon_ConfirmWin_Cost>([=](auto& w) {
    w.SetConfirm_CostUserType(costType, content, strCostT, dele, strImageName, cost, iItemIndex, title);
  });
}
void UIManager::ConfirmWin_CostAndCheckBox(Text strCostT, int64_t cost, Text strHoldT, int64_t hold,
                                           Delegate_ConfirmReceive_Cost_IncludeCheckBox dele, Text checkText,
                                           bool bCheck, Text title, enum_CostType CostType, enum_CostType SubCostType) {
  withScreen<UICon_ConfirmWin_Cost>([=](auto& w) {
    w.SetConfirm_Cost_IncludeCheckBox(strCostT, cost, strHoldT, hold, dele, checkText, bCheck, title, CostType,
                                      SubCostType);
  });
}
void UIManager::ConfirmWin_Cost_Ex(Text strCostT, int64_t cost, Text strHoldT, int64_t hold,
                                   Delegate_ConfirmReceive_Cost dele, Text title, Text content, Text alert,
                                   enum_CostType CostType, enum_CostType SubCostType) {
  withScreen<UICon_ConfirmWin_Cost_Ex>([=](auto& w) {
    w.SetConfirm_Cost_Ex(strCostT, cost, strHoldT, hold, dele, title, content, alert, CostType, SubCostType);
  });
}
void UIManager::ConfirmWin_CostInput(Delegate_ConfirmReceive_Input4 dele, Text strTitle, Text strHoldT, uint32_t hold,
                                     Text strPlaceholder, Text strExplain, uint32_t start, enum_CostType CostType) {
  withScreen<UICon_ConfirmWin_CostInput>([=](auto& w) {
    w.ConfirmWin_CostInput(dele, strTitle, strHoldT, hold, strPlaceholder, strExplain, start, CostType);
  });
}
void UIManager::ConfirmWin_CostInput(Delegate_ConfirmReceive_Input5 dele, Text strTitle, Text strHoldT, int64_t hold,
                                     Text strPlaceholder, Text strExplain, int64_t start, enum_CostType CostType) {
  withScreen<UICon_ConfirmWin_CostInput>([=](auto& w) {
    w.ConfirmWin_CostInput(dele, strTitle, strHoldT, hold, strPlaceholder, strExplain, start, CostType);
  });
}
void UIManager::ConfirmWin_Input(Delegate_ConfirmReceive_Input3 dele, Text strTitle, Text strPlaceholder) {
  withScreen<UICon_ConfirmWin_Input>([=](auto& w) { w.ConfirmWin_Input(dele, strTitle, strPlaceholder); });
}
void UIManager::ConfirmWin_CheckTyping(Text Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele, Text Title, Text Content,
                                       Text Cancle, Text Confirm, Text StrPlaceHolder) {
  withScreen<UICon_ConfirmWin_CheckTyping>([=](auto& w) {
    w.Open();
    w.Set(Str_Key, Dele, Title, Content, Cancle, Confirm, StrPlaceHolder);
  });
}

void UIManager::ConfirmWin_Reward(int qidx, Delegate_ConfirmReceive_Reward dele, bool bQuick) {
  withScreen<UICon_ConfirmWin_Reward>([=](auto& w) { w.SetConfirm_Reward(qidx, dele, bQuick); });
}
void UIManager::ConfirmWin_Reward(Text MainTitle, Text SubTitle, Delegate_ConfirmReceive_Reward dele,
                                  std::vector<int> items, std::vector<bool> bound, std::vector<int> amounts,
                                  enum_CostType eCostType, int coins, int64_t iExp) {
  withScreen<UICon_ConfirmWin_Reward>(
      [=](auto& w) { w.SetConfirm_Reward(MainTitle, SubTitle, dele, items, bound, amounts, eCostType, coins, iExp); });
}
void UIManager::ConfirmWin_Reward_Munpa(Text mainTitle, Text subTitle, Delegate_ConfirmReceive_Reward dele,
                                        std::vector<int> items, std::vector<bool> bound, std::vector<int> amounts,
                                        enum_CostType eCostType, int iExp, int iContribution, int itokenCount) {
  withScreen<UICon_ConfirmWin_Reward>([=](auto& w) {
    w.SetConfirm_Reward_Munpa(mainTitle, subTitle, dele, items, bound, amounts, iExp, iContribution, itokenCount,
                              eCostType);
  });
}
void UIManager::ConfirmWin_Reward_BossRaid(Text mainTitle, Text subTitle, Delegate_ConfirmReceive_Reward dele,
                                           std::vector<int> items, std::vector<bool> bound, std::vector<int> amounts,
                                           Costs costs, int iExp) {
  withScreen<UICon_ConfirmWin_Reward>(
      [=](auto& w) { w.SetConfirmReward_BossRaid(mainTitle, subTitle, dele, items, bound, amounts, costs, iExp); });
}
void UIManager::ConfirmWin_Reward_DPS(Text mainTitle, Text subTitle, Delegate_ConfirmReceive_Reward dele,
                                      std::vector<int> items, std::vector<bool> bound, std::vector<int> amounts,
                                      Costs costs, int iExp) {
  withScreen<UICon_ConfirmWin_Reward>(
      [=](auto& w) { w.SetConfirmReward_DPSDungeon(mainTitle, subTitle, dele, items, bound, amounts, costs, iExp); });
}
void UIManager::ConfirmWinOccupy_Reward(Text MainTitle, Text SubTitle, Delegate_ConfirmReceive_Reward dele,
                                        enum_CostType eCostType, int iRewardCoinValue) {
  withScreen<UICon_ConfirmWin_Reward>(
      [=](auto& w) { w.SetConfirmOccupy_Reward(MainTitle, SubTitle, dele, eCostType, iRewardCoinValue); });
}
void UIManager::ConfirmCastleProcess(Text MainTitle, Text SubTitle, int iType, Delegate_ConfirmReceive_Reward dele,
                                     Text strContent, uint32_t uTime) {
  withScreen<UICon_ConfirmWin_Reward>(
      [=](auto& w) { w.SetConfirmCastleProcess(MainTitle, SubTitle, iType, dele, strContent, uTime); });
}
void UIManager::ConfirmWin_UpgradeReward(Delegate_ConfirmReceive_UpgradeReward dele,
                                         std::optional<ItemLiveData_New> ItemData,
                                         const _TextData_ItemInfo_New& ItemInfo, int iOldStep, int iResult) {
  withScreen<UICon_ConfirmWin_UpgradeReward>([=, info = &ItemInfo](auto& w) {
    w.SetConfirm(dele, ItemData ? &*ItemData : nullptr, *info, iOldStep, iResult);
  });
}

void UIManager::ConfirmWin_Calculator(Confirm_Calculator dele, int iIndex, int iValue) {
  withScreen<ConfirmManager_Calculator>([=](auto& w) { w.Open(dele, iIndex, iValue); });
}
void UIManager::ConfirmWin_Calculator(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iValue) {
  withScreen<ConfirmManager_Calculator>([=](auto& w) { w.Open(dele, iIndex, Unique, iValue); });
}
void UIManager::ConfirmWin_Explain(Text _String_Explain, Text _String_Title,
                                   std::function<void(UICon_ConfirmWin_Explain&)> opened) {
  withScreen<UICon_ConfirmWin_Explain>([=](auto& w) {
    w.Open(_String_Explain, _String_Title);
    if (opened) opened(w);
  });
}
void UIManager::ConfirmWin_ToolTip(int) {
  withScreen<UICon_ConfirmWin_ToolTip>([](auto& w) { w.Open(); });
}
void UIManager::ConfirmWin_Allability(Text strTitle, Text strAbility, int achieve, int total) {
  withScreen<UICon_ConfirmWin_Allability>(
      [=](auto& w) { w.SetConfirm_Allability(strTitle, strAbility, achieve, total); });
}
