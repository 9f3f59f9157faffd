#pragma once
#include "data/companions/TextData_SinsuCollect.h"
#include "features/draws/CardIcon.h"
#include "ui/Helpers.h"
#include "ui/framework/UICon.h"

// Who holds all the beasts of a set gains its stat. These panels show the sets by grade: one grade's as a list, and all
// grades' progress below each other.

class ListItem_Control_Suho_Collect : public ListItem {
 public:
  static constexpr int mostBeasts = 8;
  WIDGETS(_Text_Title, _Text_Explain, _ObjNoneArchive)
  Children<CardIcon> _SuhoCollectionsIcon{this, "_SuhoCollectionsIcon", mostBeasts};
  void SetData(const _TextData_SinsuCollect& row);
  void ArchiveOnOff(bool Open) { _ObjNoneArchive.shown(!Open); }
  Vec2 ownSize() const override { return {1220, 172}; }
};

// The sets of the chosen grade, and what all that are whole bring.
class Contol_Suho_Collect : public UICon {
 public:
  enum SuhoBookListType { All, Achieved, NotAchieved, listTypes };
  static constexpr int grades = 6;  // the highest one's tab comes first
  Widgets Text_SubTab{this, "Text_SubTab", grades}, SubTabSelected{this, "SubTabSelected", grades};
  Widgets Text_ListType{this, "Text_ListType", listTypes}, Check_ListType{this, "Check_ListType", listTypes};
  Rows<::ListItem_Control_Suho_Collect> ListItem_Control_Suho_Collect{this, "ListItem_Control_Suho_Collect"};
  WIDGETS(_Text_Ablity, _Text_Progress, Obj_NoneList)
  CLICKS_EACH(grades, ClickGrade)
  CLICKS_EACH(listTypes, ClickListType)
  void ClickGrade(int tab);
  void ClickListType(int type);
  void fill() override;
  void onBuilt() override;

 private:
  void SetItem();
  Tabs grades_{Text_SubTab, SubTabSelected}, types_{Text_ListType, Check_ListType};
  std::vector<int> listed_;
};

class Control_Suho_CollectPreview : public UICon {
 public:
  Rows<::ListItem_Control_Suho_Collect> ListItem_Control_Suho_Collect{this, "ListItem_Control_Suho_Collect"};
  void SetOpen(int i32Grade);
  void onBuilt() override;

 private:
  std::vector<int> listed_;
};

// A set in its grade's progress.
class ListItem_Control_Suho_Collect_Inner : public ListItem {
 public:
  WIDGETS(_Obj_Cover, _Text_Effect)
  void Set(const _TextData_SinsuCollect& row);
  Vec2 ownSize() const override { return {300, 112}; }
};
class Suho_Collect_GradeProgress : public View {
 public:
  WIDGETS(_Image_BG, _Text_Name, _Text_CurProgress, _Obj_Suho_Collect_GradeProgress_StatNone, ScrollView_EachOption,
          _ScrollView_AllOption, Text_EachGradeAllOption)
  Rows<ListItem_Control_Suho_Collect_Inner, InfinitScroll_Horizontal> List_ListItem_Control_Suho_Collects{
      this, "List_ListItem_Control_Suho_Collects"};
  CLICKS(ClickDetail, ClickPreview)
  void SetGrade(int i32Grade, Color BGColor);  // one without sets hides it
  void ClickDetail();                          // each set, in place of the sum of those that are whole, and back
  void ClickPreview();
  void onBuilt() override;
  Vec2 ownSize() const override { return {1220, 196}; }

 private:
  int _i32Grade = -1;
  std::vector<int> listed_;
};
class Control_Suho_Collect_New : public UICon {
 public:
  static constexpr int grades = 8;  // the last place is for sets outside of them
  Children<Suho_Collect_GradeProgress> _List_suho_Collect_GradeProgresses{this, "_List_suho_Collect_GradeProgresses",
                                                                          grades};
  WIDGETS(_Text_Ablity, _Text_Process, _Image_Process, _Obj_None)
  void fill() override;
};
