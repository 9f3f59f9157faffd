#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "ui/framework/UICon.h"

struct AuctionBuyerInfo {
  uint32_t dwPrizeTime = 0;  // 0: nobody
  std::string wcName;
};
// The lucky king's event: whoever joins pays with tickets, and one of them wins.
struct AuctionEventData {
  enum State { NotYet = 1, Open = 2, Ending = 3, Won = 4, Failed = 5 };
  uint32_t uEUnique = 0;  // 0: there is none
  int iCurrentBuyer = 0;
  uint32_t dwEndTimestamp = 0;  // of this phase; once it is over, the next one's beginning
  int iParticipate = 0;
  std::vector<AuctionBuyerInfo> stBuyerInfo;
  int iCurrentState = 0;
  bool isOpen() const { return iCurrentState == Open || iCurrentState == Ending; }
};
namespace GameMain {
extern State<AuctionEventData> AuctionData;
}
namespace NetworkMain {
void SendAuction(uint32_t _AuctionIndex);
}

class AuctionEventCon : public UICon {
 public:
  static constexpr int ticket = 17527;
  WIDGETS(Background, ProductObject, NoticeObject, Button_Explain)
  Widget DataText{this, "Text_Data"}, TimeText{this, "Text_Time"}, AuctionInfoText{this, "Text_AuctionInfo"},
      RequiredTicketText{this, "Text_RequiredTicket"}, RewardNameText{this, "Text_RewardName"},
      NoticeText{this, "Text_Notice"}, NextTimeText{this, "Text_NextTime"};
  Widget AttendButton{this, "Button_AttendButtonClick"};
  Child<ItemIcon> RewardItem{this, "RewardItem", {124, 124}};
  Widgets LogText{this, "Text_Log", 5};
  CLICKS(AttendButtonClick, TicketBuyButtonClick, ExplanationButtonClick)

  void onBuilt() override;
  void fill() override { SetData(); }
  void SetData();
  void EventReload();
  void AttendButtonClick();
  void Attend();
  void TicketBuyButtonClick();
  void ExplanationButtonClick();

 private:
  void showResult();
};
