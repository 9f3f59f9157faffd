#pragma once
#include "ui/framework/TabPanel.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

struct _TextData_InfinityTower;
struct _TextData_NPCInfo_New;

class ListItem_InfinityTower : public ListItem {
 public:
  WIDGETS(text_Floor, image_Floor, _NextLine, _Text_State, _LockObject)
  CLICKS(ClickListItem)
  void SetData(const _TextData_InfinityTower& floor);
  void ClickListItem() override;
  Vec2 ownSize() const override { return {620, 112}; }
};

// One of those who wait on a floor.
class ListItem_InfinityTower_NPCInfo : public ListItem {
 public:
  WIDGETS(Image_NPC, Text_NPC, Image_Kind, Text_Kind)
  void SetListItem(const std::string& strImg, const std::string& strName, int iGrade);
};

// A floor: who waits there, what it brings, and the way in.
class Control_TowerInfo : public View {
 public:
  WIDGETS(Con_Info, Con_Reward, Btn_Move, Btn_Subdue, Text_Count_Go, Text_Count_Subdue, _Text_Level, _Text_Target)
  Widgets Text_Tab{this, "Text_Tab", 2}, _SelectTab{this, "_SelectTab", 2}, _TextExp{this, "_TextExp", 2};
  Rows<ListItem_InfinityTower_NPCInfo> List_NPC{this, "List_NPC"};
  Children<ItemIcon_New> _Arr_First_Reward{this, "_Arr_First_Reward", 5, {124, 124}},
      _Arr_Again_Reward{this, "_Arr_Again_Reward", 5, {124, 124}};
  CLICKS(ClickGo, ClickSubdue)
  CLICKS_EACH(2, ClickTab)

  void onBuilt() override;
  void SetInfo(const _TextData_InfinityTower& floor);
  void ClickTab(int page);
  void ClickGo();
  void ClickSubdue();

 private:
  void showWayIn();
  const _TextData_InfinityTower* floor_ = nullptr;
  std::vector<const _TextData_NPCInfo_New*> waiting_;
};

// How often is a floor swept?
class UICon_InfinityTower_Skip : public UICon {
 public:
  void OpenSound() override {}  // its button has sounded already
  WIDGETS(_CountSlider, _Text_Exp, _Text_Count)
  Widgets _Arr_ItemIcon_Parents{this, "_Arr_ItemIcon_Parents", 5};
  Children<ItemIcon_New> _Arr_ItemIcon{this, "_Arr_ItemIcon", 5, {124, 124}};
  CLICKS(SliderChange, ClickPlus, ClickMinus, ConfirmButton)

  void OpenUI(const _TextData_InfinityTower& floor);
  void SliderChange();
  void ClickPlus() { _CountSlider.value(_CountSlider.value() + 1); }
  void ClickMinus() { _CountSlider.value(_CountSlider.value() - 1); }
  void ConfirmButton();

 private:
  const _TextData_InfinityTower* floor_ = nullptr;
};

// The tab of the tower.
class Control_Dungeon_InfinityTower : public TabPanel {
 public:
  Rows<ListItem_InfinityTower> infinitScroll{this, "infinitScroll"};
  Child<Control_TowerInfo> control_TowerInfo{this, "control_TowerInfo"};
  Child<::UICon_InfinityTower_Skip> uICon_InfinityTower_Skip{this, "uICon_InfinityTower_Skip"};

  void onBuilt() override;
  void fill() override;
  void showTower(bool mine);  // its state is new; `mine`: at the player's own floor
  void SelectFloor(int floor);

 private:
  std::vector<const _TextData_InfinityTower*> floors_;  // as they stand in the table
};
