#pragma once
#include "features/friends/Relations.h"
#include "features/friends/UserPanels.h"
#include "ui/Helpers.h"
#include "ui/framework/BackKey.h"

NAMED_ENUM(enum_FriendType, int, Alert = 1, Block = 2, CurFriend = 3, Request_Friend = 4, Accept_Friend = 5)

class ListItem_Friend : public ListItem {
 public:
  WIDGETS(Text_Name, _obj_Badge_Parent_ListItem, CurFriend, Request_Friend, Accept_Friend, Alert, Block)
  WIDGETS(Text_CurFriend_State, Image_CurFriend_StateImage, Text_Alert_State, Image_Alert_StateImage)
  CLICKS(ClickListItem, ClickCancleRequest, ClickBlockRelease)
  CLICKS_EACH(2, ClickAceept)
  void Set(enum_FriendType type, const FriendData_New& data, CharId unique);
  void ClickListItem() override;
  void ClickCancleRequest();
  void ClickAceept(bool Accept);
  void ClickBlockRelease();
};

// The player's friends, who asks to be one, and whom he bewares of or doesn't want to hear.
class UICon_Friend : public UICon {
 public:
  WIDGETS(Text_CurLoginUserNum, ButtonSet_AddList, __Obj_NoneList, __Obj_NoneList_Text, _obj_Badge_Parent_MainTab)
  WIDGETS(_obj_AddListObj, _Text_AddListObj_Title, InputField_AddList)
  Widgets Text_FriendType{this, "Text_FriendType", 5}, Obj_MainTabSelected{this, "Obj_MainTabSelected", 5};
  Rows<ListItem_Friend> List_Friend{this, "List_Friend"};
  Child<UICon_UserCommunication> UICon_Comunication{this, "UICon_Comunication"};
  BACK_KEY(_obj_AddListObj.shown() ? AddFriendResult(false) : Close())
  CLICKS(ClickAddButton, ClickTextTab)
  CLICKS_EACH(2, AddFriendResult)

  void onBuilt() override;
  void Open() override;  // or closes it
  void fill() override;
  void OnBadges() override;
  void UiUpdate();  // a list has changed
  void ClickTextTab(enum_FriendType type);
  void ClickAddButton();
  void AddFriendResult(bool bResult);

 private:
  void SetBotText();
  enum_FriendType CurType = enum_FriendType::CurFriend;
  std::vector<CharId> list_CurDic_Key;
  Tabs tabs{Text_FriendType, Obj_MainTabSelected};
};
