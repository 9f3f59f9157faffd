#pragma once
#include "core/ItemLiveData.h"
#include "core/enum_BtnType.h"
#include "data/CostType.h"
#include "engine/Precompiled.h"
#include "ui/dialogs/Answers.h"

class UICon_ConfirmWin_Explain;
struct _TextData_ItemInfo_New;
enum class UserCost : int;
enum class enum_UICon : int;

// The common windows. Each opens in a later frame, in front of the others; a second request for an open one takes it
// over. The short forms for plain questions stand in Questions.h.
namespace UIManager {
bool EnumUIOpenCheck(enum_UICon enum_UICon);  // is it open and seen?

// --- messages
// `leftBtn` says yes and `rightBtn` no; the window shows them the other way round.
void ConfirmWin_Type1(enum_BtnType confirmType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
                      const std::string& content2, const std::string& var, const std::string& title,
                      const std::string& leftBtn, const std::string& rightBtn);
void ConfirmWin_ConnectType(enum_BtnType confirmType, Delegate_ConfirmReceive_ConnectType dele,
                            const std::string& content1, const std::string& content2, const std::string& var,
                            const std::string& title, const std::string& leftBtn, const std::string& rightBtn);
void ConfirmWin_Check(Delegate_Confirm_Check dele, const std::string& title, const std::string& content,
                      const std::string& checkText, const std::string& btnText, bool bCheck);
void ConfirmWin_Push(const std::string& strTitle, const std::string& strContet, const std::string& strBody);

// --- costs and entries
void ConfirmWin_Cost(const std::string& strCostT, int64_t cost, const std::string& strHoldT, int64_t hold,
                     Delegate_ConfirmReceive_Cost dele, const std::string& title, enum_CostType CostType,
                     enum_CostType SubCostType);
void ConfirmWin_CostUserType(UserCost costType, const std::string& content, const std::string& strCostT,
                             Delegate_ConfirmReceive_Cost dele, const std::string& strImageName, int cost,
                             int iItemIndex, const std::string& title);
void ConfirmWin_CostAndCheckBox(const std::string& strCostT, int64_t cost, const std::string& strHoldT, int64_t hold,
                                Delegate_ConfirmReceive_Cost_IncludeCheckBox dele, const std::string& checkText,
                                bool bCheck, const std::string& title, enum_CostType CostType,
                                enum_CostType SubCostType);
void ConfirmWin_Cost_Ex(const std::string& strCostT, int64_t cost, const std::string& strHoldT, int64_t hold,
                        Delegate_ConfirmReceive_Cost dele, const std::string& title, const std::string& content,
                        const std::string& alert, enum_CostType CostType, enum_CostType SubCostType);
void ConfirmWin_CostInput(Delegate_ConfirmReceive_Input4 dele, const std::string& strTitle, const std::string& strHoldT,
                          uint32_t _UInt32_Hold, const std::string& strPlaceholder, const std::string& strExplain,
                          uint32_t _UInt32_Default, enum_CostType CostType);
void ConfirmWin_CostInput(Delegate_ConfirmReceive_Input5 dele, const std::string& strTitle, const std::string& strHoldT,
                          int64_t _Int64_Hold, const std::string& strPlaceholder, const std::string& strExplain,
                          int64_t _Int64_Default, enum_CostType CostType);
void ConfirmWin_Input(Delegate_ConfirmReceive_Input3 dele, const std::string& strTitle,
                      const std::string& strPlaceholder);
void ConfirmWin_CheckTyping(const std::string& Str_Key, Dele_UICon_ConfirmWin_CheckTyping Dele,
                            const std::string& Title, const std::string& Content, const std::string& Cancle,
                            const std::string& Confirm, const std::string& StrPlaceHolder);
void ConfirmWin_Calculator(Confirm_Calculator dele, int iIndex, int iValue);  // iValue: the most that can be entered
void ConfirmWin_Calculator(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iValue);

// --- explanations
void ConfirmWin_Explain(const std::string& _String_Explain, const std::string& _String_Title,
                        std::function<void(UICon_ConfirmWin_Explain&)> oN_ConfirmWin_ExplainOpen = {});
void ConfirmWin_ToolTip(int iIndex);
void ConfirmWin_Allability(const std::string& strTitle, const std::string& strAbility, int achieve, int total);

// --- rewards
using Costs = OrderedMap<enum_CostType, uint32_t>;
void ConfirmWin_Reward(int qidx, Delegate_ConfirmReceive_Reward dele, bool bQuick);
void ConfirmWin_Reward(const std::string& MainTitle, const std::string& SubTitle, Delegate_ConfirmReceive_Reward dele,
                       std::vector<int> iArr_ItemIndex, std::vector<bool> iArr_ItemBoundType,
                       std::vector<int> iArr_UpOrQtx, enum_CostType eCostType, int iRewardCoinValue, int64_t iExp);
// While the draw screen is open this one waits until it closes.
void ConfirmWin_Reward(const std::string& Title, const std::string& subTitle, Delegate_ConfirmReceive_Reward dele,
                       std::vector<int> iArr_ItemIndex, std::vector<bool> bItemBoundType, std::vector<int> iArr_UpOrQtx,
                       Costs Dic_Cost_value, int64_t iExp, bool bCoinOnItemIcon);
void ConfirmWin_Reward_Munpa(const std::string& mainTitle, const std::string& subTitle,
                             Delegate_ConfirmReceive_Reward dele, std::vector<int> iArr_ItemIndex,
                             std::vector<bool> iArr_ItemBoundType, std::vector<int> iArr_UpOrQtx,
                             enum_CostType eCostType, int iExp, int iContribution, int itokenCount);
void ConfirmWin_Reward_BossRaid(const std::string& mainTitle, const std::string& subTitle,
                                Delegate_ConfirmReceive_Reward dele, std::vector<int> iArr_ItemIndex,
                                std::vector<bool> iArr_ItemBoundType, std::vector<int> iArr_UpOrQtx,
                                Costs Dic_Cost_value, int iExp);
void ConfirmWin_Reward_DPS(const std::string& mainTitle, const std::string& subTitle,
                           Delegate_ConfirmReceive_Reward dele, std::vector<int> iArr_ItemIndex,
                           std::vector<bool> iArr_ItemBoundType, std::vector<int> iArr_UpOrQtx, Costs Dic_Cost_value,
                           int iExp);
void ConfirmWinOccupy_Reward(const std::string& MainTitle, const std::string& SubTitle,
                             Delegate_ConfirmReceive_Reward dele, enum_CostType eCostType, int iRewardCoinValue);
void ConfirmCastleProcess(const std::string& MainTitle, const std::string& SubTitle, int iType,
                          Delegate_ConfirmReceive_Reward dele, const std::string& strContent, uint32_t uTime);
// `ItemData` none: the item is destroyed.
void ConfirmWin_UpgradeReward(Delegate_ConfirmReceive_UpgradeReward dele, std::optional<ItemLiveData_New> ItemData,
                              const _TextData_ItemInfo_New& ItemInfo, int iOldStep, int iResult);
}  // namespace UIManager
