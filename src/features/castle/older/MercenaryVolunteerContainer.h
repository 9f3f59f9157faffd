#pragma once
#include "features/castle/older/InfinitScroll_Mercenary.h"

// A side that recruits.
class ListItem_RecruitMunpa : public View {
 public:
  WIDGETS(Image_MunpaMark, Text_MunpaName, Text_Camp, Text_RecruitCnt, Text_Bounty_Dia, Text_Bounty_Coin)
  Widget Button_Type1_Join{this, "Button_ListItem"};
  CLICKS(ClickListItem)
  int select = 0, iRequestMercenary = 0;
  void ClickListItem();
};
// For everybody else: who recruits, the corps that the player serves in, and afterwards his reward.
class MercenaryVolunteerContainer : public UICon {
 public:
  enum { Owners = 1, Challengers = 2 };
  WIDGETS(Obj_NoneList)
  Children<::ListItem_RecruitMunpa> ListItem_RecruitMunpa{this, "ListItem_RecruitMunpa", 2};

  void Open(int castleID);
  void GetRecruitMunpaDataResult();
  void GetMercenaryListResult(int bountyDia, int bountyCoin);
  void GetRewardDataResult(int bountyDia, int bountyCoin, int myReward);
  void ClickVolunteer(int select);
  void ClickVolunteerCancel(int select);
  void ClickWithdraw();
  void ClickReward();

 private:
  using UICon::Open;
  const class_MunpaSimpleInfo& guildOf(int side) const;
  int served() const { return GameMain::dic_Castle.get(castle_).iMyMercenary; }  // whose corps; 0: none
  void SetRecruitMunpaList();
  void SetRecruitMunpa(int select, const class_MercenaryRecruitList& corps);
  void SetMercenaryList();
  void SetRewardList();
  int castle_ = 0, Reward = 0;
  double fDataCheckTime = 0;  // until then the lists are new
  castle::Bounty bounty_;
};
