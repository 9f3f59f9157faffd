#pragma once
#include "ui/dialogs/ConfirmManager.h"

struct _TextData_QuestInfo_New;
struct _TextData_CashShop;

using Delegate_Confirm2Receive = std::function<void(bool bConfirm)>;
using Delegate_Confirm2Receive_CashShop = std::function<void(bool bConfirm, int cnt)>;
using Delegate_Confirm2Receive_MunpaClass = std::function<void(bool bConfirm, int mclass)>;
using Delegate_Confirm2Receive_Exchange = std::function<void(bool bConfirm, int cnt, int price)>;

// A product as the older shop lists it.
struct ShopOffer {
  int Index = 0, price = 0;
  std::string limitCount, limitLevel, priceText, saleText;
  bool priceIcon = true, timeShown = false;
  std::optional<uint32_t> saleEnds;  // it is on sale until then
  int bought = -1;                   // of what may be bought; -1: nobody counts
};

// The play scene's older dialog for questions that need more than a message.
class ConfirmManager2 : public OlderDialog {
 public:
  enum class Confirm2UIType {
    Normal,
    MunpaClass,
    MunpaAttendance,
    QuestAccept,
    CashShop,
    Exchange,
    MQuestAccept,
    StatsByLevel,
    CastleChallengeInfo
  };
  WIDGETS(Text_Confirm2Title, InnerContainer, NormalContainer, Text_MidTitle, Text_Content, MClassContainer,
          Image_Selected, Text_ViceMasterClassCnt, Text_ElderClassCnt, MAttendanceContainer, Text_YesterDayAtt,
          Text_AttRewardExplain, QuestAcceptContainer, Image_RewardCoinCon, Text_RewardCoin, Image_RewardExpCon,
          Text_Exp, Text_GoalTitle, Text_GoalExplain, MQuestAcceptContainer, Text_MGoalExplain, Image_MRewardCoinCon,
          Text_MRewardCoin, Image_MRewardExpCon, Text_MRewardExp, StatsByLevelContainer, Text_Level,
          CastleChallengeInfo, Text_SumPoint, Button_Type1_Cancel, Button_Type1_Confirm, Text_Button_Confirm)
  WIDGETS(CashShopContainer, CashShopInfoCon, Text_Name, Text_LimitCnt, Text_LimitLv, Image_TimeBg, Text_RemainT,
          Text_Price, Image_PriceIcon, Text_Gain, Image_Sale, Text_Sale, IconContainer, PriceCon, CashShopCountInput,
          Text_PriceGoods, Text_MyGoodsT, Text_MyGoods, Image_PriceGoods, Image_MyGoods, ExchangeContainer,
          ItemIcon_Exchange, Text_ExchangeItemCnt, Text_ExchangeItemName, CountInput, EachPriceInput, Text_TotalPrice,
          Text_ExchangeExplain)
  Widgets ListItem_Class{this, "ListItem_Class", 4}, ListItem_Attendance{this, "ListItem_Attendance", 5};
  Widgets Image_IconBg{this, "Image_IconBg", 5}, ItemIcon{this, "ItemIcon", 5};
  Widgets Image_MIconBg{this, "Image_MIconBg", 5}, MItemIcon{this, "MItemIcon", 5};
  Widgets Text_PointT{this, "Text_PointT", 5}, Text_Point{this, "Text_Point", 5};
  Widgets Button_Type1_ExchangeAdd{this, "Button_Type1_ExchangeAdd", 4};
  CLICKS(ClickConfirm, ClickCancel, ClickBG, ExchangeCntAdd, ClickAddCnt, StatsByLevelUpDown)
  CLICKS_EACH(4, ClickClass)

  void SetConfirm(int btnType, const std::string& content, Delegate_Confirm2Receive dele, const std::string& title,
                  const std::string& midTitle);
  void SetConfirm_CastleChallengeInfo(int castleID, uint32_t mUnique, int sumPoint, Delegate_Confirm2Receive dele);
  void SetConfirm_QuestAccept(int qidx, Delegate_Confirm2Receive dele);
  void SetConfirm_MQuestAccept(int qidx, Delegate_Confirm2Receive dele);
  void SetConfirm_Att(int btnType, int yesterDayAtt, Delegate_Confirm2Receive dele);
  void SetConfirm_Class(int btnType, int munpaLv, int mClass, const std::string& name, int vCnt, int eCnt,
                        Delegate_Confirm2Receive_MunpaClass dele);
  void SetConfirm_StatsByLevel(Delegate_Confirm2Receive dele);

  void ClickConfirm() override;
  void ClickCancel() override;
  void ClickClass(int iclass);  // 0 member, 1 master, 2 vice master, 3 elder
  void StatsByLevelUpDown(int updown);

  // ConfirmManager2_Trade.cpp: goods for the exchange, and from the shop
  void SetConfirm_Exchange(uint64_t unique, Delegate_Confirm2Receive_Exchange dele);
  void ExchangeCntAdd(int add);  // 1000: all
  void ExchangeCntInput();
  void ExchangeEachPriceInput();
  void SetConfirm_CashShop(const ShopOffer& offer, Delegate_Confirm2Receive_CashShop dele);
  void ClickAddCnt(int AddCnt) { SetBuyCnt(iBuyCnt + AddCnt); }
  void InputBuyCnt();
  void onBuilt() override;

 private:
  void begin(Confirm2UIType type, int btnType, const std::string& title, Widget& part);
  void SetSize(float fAdd);
  void showRewards(const _TextData_QuestInfo_New& quest, Widgets& places, Widgets& icons);
  bool declinable() const override { return Button_Type1_Cancel.shown(); }
  void leave() override;

  void showExchange(int64_t count);
  void registerItem();
  void SetBuyCnt(int cnt);
  void showSale(const ShopOffer& offer);
  void SetTime(uint32_t uLimitT);
  void TimeProcess();
  void TimeOff();

  Confirm2UIType UIType = Confirm2UIType::Normal;
  Delegate_Confirm2Receive Receive;                                                    // adds what its form has to tell
  int viceMaxCnt = 0, viceCnt = 0, elderMaxCnt = 0, elderCnt = 0, selectedClass = -1;  // -1: none that can be had
  std::string changeName;
  int Level = 1;

  int64_t exchangeCnt = 1, exchangePrice = 0;  // the price is that of all together
  int ownedCnt = 0;
  int64_t exchangeLimit() const;
  bool exchangeWorld = false;

  const _TextData_CashShop* _SInfo = nullptr;
  CostType paidIn = CostType::Coin;
  int iBuyCnt = 1, EachPrice = 0, alreadyBought = -1;
  bool bSale = false, bGoodsCheck = false, saleOver = false;
  uint32_t uLimitTime = 0;
};

namespace exchange {
bool worldTab();  // goods for all servers are shown
}
