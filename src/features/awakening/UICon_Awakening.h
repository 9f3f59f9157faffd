#pragma once
#include "features/awakening/Control_Awakening_Awake.h"

// A page of the chosen class.
class UI_Awakening_SubTab : public ListItem {
 public:
  WIDGETS(_Image, _Text_Name)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {240, 96}; }
};

// The awakening tree, by weapon class and page.
class UICon_Awakening : public UICon {
 public:
  Child<Control_Awakening_Awake> control_Awakening_Awake{this, "control_Awakening_Awake"};
  Widgets _Text_MainTab{this, "_Text_MainTab", awakening::classes},
      MainTabMark{this, "MainTabMark", awakening::classes};
  Rows<UI_Awakening_SubTab> _List_UI_SubTabSet{this, "_List_UI_SubTabSet"};
  CLICKS(OnClickMainTab, OnClickHelp)

  void onBuilt() override;
  void fill() override;
  void OnItemsChanged() override { control_Awakening_Awake->OnItemsChanged(); }
  void OnClickMainTab(int weaponClass);
  void OnClickSubTab(int page);
  void ReserveServer_AwakeningResult(int result, int node);
  void OnClickHelp();

 private:
  bool waits();  // for what an attempt has brought
  Tabs tabs_{_Text_MainTab, MainTabMark};
  std::vector<int> pages_;
};
