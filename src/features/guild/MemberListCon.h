#pragma once
#include "features/guild/MunpaListCon.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_Munpa_ClassChange : public ListItem {
 public:
  WIDGETS(Text_Class, Text_Cnt)
  CLICKS(ClickListItem)
  void ClickListItem() override;
};

// A member's new rank.
class Control_ClassChange : public UICon {
 public:
  Children<ListItem_Munpa_ClassChange> ListItem{this, "ListItem_Munpa_ClassChange", 4};
  WIDGETS(Button_Confirm)
  CLICKS(ClickConfirm)
  void Open(CharId unique);
  using UICon::Open;
  void fill() override;
  void ClickClass(const ListItem_Munpa_ClassChange& row);
  void ClickConfirm();

 private:
  CharId member_;
  std::optional<MunpaMemberClass> chosen_;
};

// What can be done with the member whom the player has tapped.
class Control_AddTool : public GuildPanel {
 public:
  WIDGETS(Text_Name, Button_Class, Button_Exile)
  CLICKS_EACH(6, ClickBtn)
  void Open(CharId unique);
  using UICon::Open;
  void refresh() override;
  void OpenSound() override { UICon::OpenSound(); }  // no tab brings it
  void ClickBtn(int type);
  void Close() override;

 private:
  void standAtFinger();
  CharId ui32unique;
};

// The members, or who wants to be one: a tap on him leads to where he is taken in.
class MemberListCon : public GuildPanel {
 public:
  WIDGETS(_Text_Contribute, _Image_WeeklyReward_Archivement, _Obj_ListNone, _Text_ListNone, MemberTitle, Button_MsgSet,
          Button_Request)
  Children<ItemIcon_New> itemIcon_WeeklyReward{this, "itemIcon_WeeklyReward", 5};
  Widgets Obj_WeeklyReward_Check{this, "Obj_WeeklyReward_Check", 5};
  Rows<ListItem_Munpa> InfinitScroll{this, "InfinitScroll"};
  Child<::Control_ClassChange> Control_ClassChange{this, "Control_ClassChange"};
  CLICKS(ClickMsgSet, SendMemberJoinRequest)
  void onBuilt() override;
  void fill() override;
  void askServer() override;
  void refresh() override;
  void ClickMsgSet();
  void ClickMemberFriend(const std::string& name);
  void MemberExile(CharId unique);
  void SendMemberJoinRequest();  // to those who ask, and back
  bool showsRequests() const { return requests_; }
  void judgesNoMore();  // another one leads the guild as soon as the server has answered

 private:
  void SetWeeklyReward(int64_t contribution);
  std::vector<CharId> list_Key;
  bool requests_ = false;
};
namespace guild {
extern State<double> nextRequests;  // when those who want to join may be asked for again
}
