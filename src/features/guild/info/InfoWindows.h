#pragma once
#include "features/guild/UICon_Munpa.h"
#include "ui/items/ItemIcon_New.h"

// Who may join, and how the guild introduces itself.
class Control_Management : public UICon {
 public:
  Widgets Text_Check{this, "Text_Check", 3}, Image_Check{this, "Image_Check", 3};
  WIDGETS(InputField_Intro, Text_ManageTitle, Text_ManageExplain, Text_ManageBtn, Button_Save)
  CLICKS(Modify_MunpaIntro, ClickManage)
  CLICKS_EACH(3, ClickCheckMark)
  void fill() override;
  void SetManage();  // as his rank allows
  void ClickCheckMark(int option);
  void Modify_MunpaIntro();
  void ClickManage();

 private:
  int join_ = 0, recruit_ = 0;
};
class Control_ChangeNotice : public UICon {
 public:
  WIDGETS(InputField_Notice)
  CLICKS(Modify_MunpaNotice)
  void fill() override { InputField_Notice.setQuietly(GameMain::MyMunpa.notice); }
  void Modify_MunpaNotice();
};

class ListItem_MunpaAttendance : public ListItem {
 public:
  WIDGETS(Text_AttendCount)
  Child<ItemIcon_New> RewardItem{this, "RewardItem"};
};
// What yesterday's company brings those who come today.
class Control_Attendance : public UICon {
 public:
  WIDGETS(Text_Yesterday)
  Rows<ListItem_MunpaAttendance> ListItem_MunpaAttReward{
      this, "ListItem_MunpaAttReward", {.perLine = 5, .row = {158, 210}}};
  void onBuilt() override;
  void fill() override;
};

// What a guild may do at each level.
class Control_Boon : public UICon {
 public:
  WIDGETS(Text_Level)
  Widgets Text_Explain{this, "Text_Explain", 5};
  CLICKS(StatsByLevelUpDown)
  void fill() override;
  void StatsByLevelUpDown(int updown);

 private:
  void SetStatsByLevelExplain();
  int Level = 1;
};

class ListItem_History : public ListItem {
 public:
  WIDGETS(Text_History, Text_Time)
};
class ListItem_MunpaKillLog : public ListItem {
 public:
  WIDGETS(Text_Date, Img_MemberJob, Text_MemberName, Img_Type, Text_Type, Img_EnemyJob, Text_EnemyName, Img_MunpaMark,
          Img_MunpaMarkBg, Text_EnemyMunpaName)
};
class Control_History_Log : public View {
 public:
  WIDGETS(Obj_HistoryNone)
  Rows<ListItem_History> _InfinitScroll{this, "_InfinitScroll"};
  void onBuilt() override;
  void UpdateUI();
  static std::string GetHistory(int type, const std::string& name, int var);
};
class Control_History_KillLog : public View {
 public:
  WIDGETS(Obj_KillLogNone)
  Rows<ListItem_MunpaKillLog> _InfinitScroll{this, "_InfinitScroll"};
  void onBuilt() override;
  void UpdateUI();
};
// What happened in the guild, and whom its members fought.
class Control_History : public UICon {
 public:
  Child<Control_History_Log> control_History_Log{this, "control_History_Log"};
  Child<Control_History_KillLog> control_History_KillLog{this, "control_History_KillLog"};
  void fill() override { control_History_Log->UpdateUI(), control_History_KillLog->UpdateUI(); }
};
