#pragma once
#include "features/guild/Alliances.h"
#include "features/guild/info/Control_Donation.h"
#include "features/guild/info/InfoWindows.h"

class ListItem_Munpa_WeeklyRank : public ListItem {
 public:
  WIDGETS(Text_Rank, Image_Char, Text_Name, Text_Class, Text_Myungho, Text_Contribute)
};

// The player's own guild.
class MunpaInfoCon : public GuildPanel {
 public:
  WIDGETS(Image_Info_MunpaMark, Image_Info_MunpaMarkBg, Text_Info_Name, Text_Info_Lv, Image_Info_Exp, Text_Info_Exp,
          Text_Info_Intro, Text_Info_Master, Text_Info_MemberCnt, Text_Info_Rank, Text_Info_Coin, Text_Info_Dia,
          Text_Info_Station, Text_Info_StationDate, Button_Notice_Modify, Text_Info_Notice, _Obj_WeeklyRank_None,
          Text_Info_Attendance, Text_Info_BreakUp)
  WIDGETS(_Obj_Munpa_Aliiance_None, Text_AllianceCnt, Button_Alliance, _obj_Badge_Parent_Alliance)
  Widgets Text_AllianceTab{this, "Text_AllianceTab", 3}, Image_AllianceTab{this, "Image_AllianceTab", 3};
  Rows<ListItem_Munpa_WeeklyRank> List_WeeklyRank{this, "List_WeeklyRank"};
  Rows<ListItem_Munpa_Alliance> _InfinitScroll{this, "_InfinitScroll"};
  Child<::Control_Management> Control_Management{this, "Control_Management"};
  Child<::Control_ChangeNotice> Control_ChangeNotice{this, "Control_ChangeNotice"};
  Child<::Control_Attendance> Control_Attendance{this, "Control_Attendance"};
  Child<::Control_Boon> Control_Boon{this, "Control_Boon"};
  Child<::Control_History> Control_History{this, "Control_History"};
  Child<::Control_Donation> Control_Donation{this, "Control_Donation"};
  CLICKS(ClickNotificationChange, ClickAttendance, ClickBoon, ClickHistory, ClickManagement, ClickBreakUp, ClickDonate,
         ClickAlliance)
  CLICKS_EACH(3, ClickAllianceTab)

  void onBuilt() override;
  void fill() override;
  void refresh() override;
  void ClickNotificationChange();
  void ClickAttendance() { Control_Attendance->Open(); }
  void ClickBoon() { Control_Boon->Open(); }
  void ClickHistory();
  void ClickManagement() { Control_Management->Open(); }
  void ClickBreakUp();  // dissolves the guild, or leaves it
  void ClickDonate();

  // --- allied and hostile guilds
  void ClickAllianceTab(int tab);  // 0 hostile, 1 allied, 2 requests
  void ClickAlliance();
  void ClickAllianceListItemBtn(uint32_t unique, int button);

 private:
  void showAlliances();
  void SetWeeklyRankList();
  std::vector<MunpaMemberData> ranking_;
  std::vector<MunpaData_Simple> _ListItem_AllianceMunpaData;
  Tabs alliances_{Text_AllianceTab, Image_AllianceTab};
};
