#pragma once
#include "features/castle/older/OlderCastles.h"
#include "ui/Helpers.h"

// Both sides of a castle's war raise a corps of players from outside. Its members are listed by what they have done, or
// before the war by their level.
enum class enum_MercenaryListType { Recruit = 0, Volunteer = 1, Reward = 2 };

class ListItem_Mercenary : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_Level, Image_Job, Text_Name, Text_Contribution, Text_Reward_Dia, Text_Reward_Coin)
  Widget Button_Type1{this, "Button_ListItem"};
  CLICKS(ClickListItem)
  void ClickListItem() override;
};
class InfinitScroll_Mercenary : public UICon {
 public:
  WIDGETS(Image_Munpa, Text_Munpa, Text_Cnt, Text_Bounty_Dia, Text_Bounty_Coin)
  Widget Button_Bot{this, "Button_BotBtn"};
  Rows<ListItem_Mercenary> list_ListItem_Mercenary{this, "list_ListItem_Mercenary"};
  CLICKS(ClickBotBtn)
  enum_MercenaryListType ListType{};

  void onBuilt() override;
  bool ScrollListSet(int castleID, enum_MercenaryListType type);
  void SetBotUI(int bountyDia, int bountyCoin, const std::string& cnt, const std::string& btnText, bool can,
                const class_MunpaSimpleInfo& guild);
  void ClickBotBtn();

 private:
  void draw(ListItem_Mercenary& row, int place);
  int castle_ = 0;
  std::vector<class_MercenaryList> sorted_;
};

class ListItem_MercenaryAccept : public ListItem {
 public:
  WIDGETS(Image_Job, Text_Name, Text_Munpa)
  Widget Button_Type1_Confirm{this, "Button_Confirm"}, Button_Type1_Cancel{this, "Button_Cancel"};
  CLICKS(ClickConfirm, ClickCancel)
  void ClickConfirm() { decide(castle::Order::Accept); }
  void ClickCancel() { decide(castle::Order::Reject); }

 private:
  void decide(castle::Order order);
};
// Who wants to fight for the player's guild.
class MercenaryRecruitAcceptCon : public UICon {
 public:
  Rows<ListItem_MercenaryAccept> Rows_{this, "ListItem_MercenaryAccept"};
  void onBuilt() override;
  void Open(int castleID);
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
  CLICKS(ClickMercenaryRecruit, ClickMercenaryAccept)

  void onBuilt() override;
  void Open(int castleID);
  void SetRecruitBtn();  // there is no corps yet
  void GetListResult(int bountyDia, int bountyCoin);
  void ClickMercenaryRecruit();
  void ClickMercenaryAccept() { MercenaryRecruitAcceptCon->Open(castle_); }
  void ClickBreakUp();
  using UICon::ClickListItem;
  void ClickListItem(CharId unique);

 private:
  using UICon::Open;
  bool mayManage() const;
  int castle_ = 0;
};

class ListItem_RecruitMunpa : public View {
 public:
  WIDGETS(Image_MunpaMark, Text_MunpaName, Text_Camp, Text_RecruitCnt, Text_Bounty_Dia, Text_Bounty_Coin)
  Widget Text_Join{this, "Text_ListItem"};
  CLICKS(ClickListItem)
  int select = 0, iRequestMercenary = 0;
  void ClickListItem();
  Vec2 ownSize() const override { return {900, 110}; }
};
// For everybody else: who recruits, the corps that the player serves in, and afterwards his reward.
class MercenaryVolunteerContainer : public UICon {
 public:
  enum { Owners = 1, Challengers = 2 };
  Children<::ListItem_RecruitMunpa> ListItem_RecruitMunpa{this, "ListItem_RecruitMunpa", 2};

  void Open(int castleID);
  void SetRecruitMunpaList();
  void ClickVolunteer(int select);
  void ClickVolunteerCancel(int select);
  void GetMercenaryListResult(int bountyDia, int bountyCoin);
  void ClickWithdraw();
  void GetRewardDataResult(int bountyDia, int bountyCoin, int myReward);
  void ClickReward();

 private:
  using UICon::Open;
  const class_MunpaSimpleInfo& guildOf(int side) const;
  int castle_ = 0, Reward = 0;
};
