#pragma once
#include "features/castle/older/InfinitScroll_Mercenary.h"

class ListItem_MercenaryAccept : public ListItem {
 public:
  WIDGETS(Image_Job, Text_Name, Text_Munpa)
  Widget Button_Type1_Confirm{this, "Button_Confirm"}, Button_Type1_Cancel{this, "Button_Cancel"};
  CLICKS(ClickConfirm, ClickCancel)
  void show(const MercenaryRequest& one);
  void ClickConfirm() { decide(castle::Order::Accept); }
  void ClickCancel() { decide(castle::Order::Reject); }

 private:
  void decide(castle::Order order);
};
// Who wants to fight for the player's guild.
class MercenaryRecruitAcceptCon : public UICon {
 public:
  WIDGETS(Obj_NoneList)
  Rows<ListItem_MercenaryAccept> Rows_{this, "ListItem_MercenaryAccept"};
  void onBuilt() override;
  void Open(int castleID);
  void Close() override;  // the corps is asked for anew: some may have joined it
  void GetResultList(const SP_Mercenary_RequestList& list);
  void ClickAccept(castle::Order order, CharId character) const;

 private:
  using UICon::Open;
  int iCastleID = 0;  // 0: no list has come
  std::vector<MercenaryRequest> asking_;
};

// For the guilds at war: their corps.
class MercenaryRecruitContainer : public UICon {
 public:
  Widget Button_Type1_Recruit{this, "Button_MercenaryRecruit"},
      Button_Type1_Mercenary_RequestList{this, "Button_MercenaryAccept"};
  Child<::MercenaryRecruitAcceptCon> MercenaryRecruitAcceptCon{this, "MercenaryRecruitAcceptCon"};
  WIDGETS(Image_Badge_Mercenary_RequestList_Btn)
  CLICKS(ClickMercenaryRecruit, ClickMercenaryAccept)

  void Open(int castleID, bool bReset = false);
  void SetRecruitBtn();  // there is no corps yet
  void GetListResult(int bountyDia, int bountyCoin);
  void GetRequestResult(const SP_Mercenary_RequestList& list);
  void ClickMercenaryRecruit();
  void ClickMercenaryAccept() { MercenaryRecruitAcceptCon->Open(castle_); }
  void ClickBreakUp();
  using UICon::ClickListItem;
  void ClickListItem(CharId unique);

 private:
  using UICon::Open;
  bool mayManage() const;
  void MercenaryListTimeCheck();
  void Mercenary_RequestList_BadgeCheck();
  void SetMercenaryList();
  int castle_ = 0;
  castle::Bounty bounty_;
};
