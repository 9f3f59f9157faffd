#pragma once
#include "ui/Helpers.h"
#include "ui/framework/BackKey.h"

// The chat's settings lie over its lines. First the player's own tabs: their names, and the channels that they show.
class ChatCon_Setting_Add_ChatType : public UICon {
 public:
  static constexpr size_t tabs = 3, channels = 7;
  WIDGETS(_obj_CustumSetting, _Obj_NoneTab, _inputField_TapName)
  Widgets _image{this, "_image", tabs}, Text_SettingName{this, "Text_SettingName", tabs},
      Lst_CheckMark{this, "Lst_CheckMark", channels};
  CLICKS(OnValueChange, ClickNameChange, ClickDelete)
  CLICKS_EACH(tabs, ClickMainTap)

  void fill() override;        // with the first of them, if he has any
  void ClickMainTap(int num);  // it is used from now on
  void OnValueChange(int channel);
  void ClickNameChange();
  void ClickDelete();

 private:
  void select(int num);
  void SetMainTap();
  int CurSeleted_SettingNum = 0;
};

class ListItem_ChatCon_Setting_BlackList : public ListItem {
 public:
  WIDGETS(Text_Name)
  CLICKS(ClickBlockRelease)
  void ClickBlockRelease();
};

// Whom he doesn't want to hear.
class ChatCon_Setting_BlackListCon : public UICon {
 public:
  WIDGETS(Text_BlockCnt, _Obj_NoneList, _obj_AddBlockList, _InputField_AddBlockList)
  Rows<ListItem_ChatCon_Setting_BlackList> _infinitScroll{this, "_infinitScroll"};
  BACK_KEY(ClickBlockPlayerConfirm(false))
  CLICKS(ClickButton_BlockPlayer)
  CLICKS_EACH(2, ClickBlockPlayerConfirm)

  void onBuilt() override;
  void fill() override;
  void ClickButton_BlockPlayer();
  void ClickBlockPlayerConfirm(int yes);
  void BlockUserResult(bool blocked);  // the list has changed
};

class ChatCon_SettingCon : public View {
 public:
  enum enum_MainTap { ChatFilter, BlockList, Null };
  Widgets Text_MainTap{this, "Text_MainTap", Null}, Image_MainTap{this, "Image_MainTap", Null};
  Child<ChatCon_Setting_Add_ChatType> Panel_SettingCon{this, "Panel_SettingCon"};
  Child<ChatCon_Setting_BlackListCon> Panel_BlackListCon{this, "Panel_BlackListCon"};
  CLICKS_EACH(Null, ClickMainTap)

  void Open(int type);
  void ClickMainTap(int tab);
  void Close();

 private:
  Tabs tabs_{Text_MainTap, Image_MainTap};
};
