#pragma once
#include "data/CostType.h"
#include "engine/Precompiled.h"
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/QuestionWindow.h"

// What an action brought: a line of money and experience, and up to four items that appear one after another. It
// confirms itself after five seconds. The back key closes it without an answer.
class UICon_ConfirmWin_Reward : public QuestionWindow {
 public:
  using Ints = std::vector<int>;
  using Bools = std::vector<bool>;
  using Costs = OrderedMap<enum_CostType, uint32_t>;

  // Groups hold a picture and its number.
  WIDGETS(_Image_Content, Text_MainTitle, Text_ConfirmTitle, Text_RewardTitle, RewardCon, Group_RewardCoin,
          Image_RewardCoinCon, Text_RewardCoin, Group_OccupyRewardCoin, Image_OccupyRewardCoin, Text_OccupyRewardCoin,
          Group_Exp, Text_Exp, Group_Contribution, Text_Contribution, ItemIconContainer, Text_Countdown,
          _Text_CastleProcess, _Button_CastleClose, Button_Confirm)
  Widgets Image_IconBg{this, "Image_IconBg", 4}, ItemIcon{this, "ItemIcon", 4};
  CLICKS(ClickConfirm, ClickCastleConfirm)

  void SetConfirm_Reward(int qidx, Delegate_ConfirmReceive_Reward dele, bool bQuick);
  void SetConfirm_Reward(const std::string& MainTitle, const std::string& SubTitle, Delegate_ConfirmReceive_Reward dele,
                         const Ints& iArr_ItemIndex, const Bools& iArr_BounType, const Ints& iArr_UpOrQtx,
                         enum_CostType eCostType, int iRewardCoinValue, int64_t iExp);
  void SetConfirm_Reward(const std::string& Title, const std::string& subTitle, Delegate_ConfirmReceive_Reward dele,
                         const Ints& iArr_ItemIndex, const Bools& iArr_BoundType, const Ints& iArr_UpOrQtx,
                         const Costs& Dic_Cost_value, int64_t iExp, bool bCoinOnItemIcon);
  void SetConfirmReward_BossRaid(const std::string& mainTitle, const std::string& subTitle,
                                 Delegate_ConfirmReceive_Reward dele, const Ints& iArr_ItemIndex,
                                 const Bools& iArr_BoundType, const Ints& iArr_UpOrQtx, const Costs& Dic_Cost_value,
                                 int iExp);
  void SetConfirmReward_DPSDungeon(const std::string& mainTitle, const std::string& subTitle,
                                   Delegate_ConfirmReceive_Reward dele, const Ints& iArr_ItemIndex,
                                   const Bools& iArr_BoundType, const Ints& iArr_UpOrQtx, const Costs& Dic_Cost_value,
                                   int iExp);
  void SetConfirm_Reward_Munpa(const std::string& mainTitle, const std::string& subTitle,
                               Delegate_ConfirmReceive_Reward dele, const Ints& iArr_ItemIndex,
                               const Bools& iArr_BoundType, const Ints& iArr_UpOrQtx, int iExp, int iContribution,
                               int itokenCount, enum_CostType eCostType);
  void SetConfirmOccupy_Reward(const std::string& MainTitle, const std::string& SubTitle,
                               Delegate_ConfirmReceive_Reward dele, enum_CostType eCostType, int iRewardCoinValue);
  // A notice of the siege. 1: counts `uTime` seconds down; 0: only says `strContent`.
  void SetConfirmCastleProcess(const std::string& MainTitle, const std::string& SubTitle, int iType,
                               Delegate_ConfirmReceive_Reward dele, const std::string& strContent, uint32_t uTime);

  void fill() override;
  void OpenSound() override { Play_Sound("EFF_Sound_Quest_Reward"); }
  void Close() override;
  void ClickConfirm();
  void ClickCastleConfirm();
  bool bActiveOn = false;  // from an entry until the player has confirmed

 private:
  using Pictures = std::vector<ItemPicture>;
  void begin(Delegate_ConfirmReceive_Reward dele, const char* picture, const std::string& caption,
             const std::string& title, const std::string& subTitle, bool castle = false);
  void showMoney(const std::string& sprite, int64_t coins, int64_t exp, int64_t contribution);
  void showItems(Pictures pictures);
  Pictures known(const Ints& items, const Bools& bound, const Ints& amounts) const;
  Routine countDown();
  Routine reveal(int count);
  void CastleTimeProcess();
  void CastleTimeOff();

  Delegate_ConfirmReceive_Reward Receive;
  RoutineHandle countdownCoroutine, _ItemIconAtiveCo;
  bool _bCastle = false;
  std::string _strTime;
  uint32_t _uTime = 0;  // when the castle's countdown ends, on the server's clock
};
