#pragma once
#include "ui/Helpers.h"

struct _TextData_CastleWarpInfo;

// A castle whose battle can be entered; DataKey is its number.
class ListItem_CastlAdmission : public ListItem {
 public:
  WIDGETS(_Image_CastleBg, _Text_CastleName)
  CLICKS(ClickAdmission)
  void ClickAdmission();
};
// A tower: how it stands, and the way to it.
class ListItem_CastleTop : public ListItem {
 public:
  WIDGETS(_Image_TopIcon, _Text_TopName, _Text_TopHP, _Image_Hp, _Image_CoolTime, _Text_CoolTime, _Image_Regen,
          _Text_RegenTime)
  CLICKS(ClickTopWarp)
  void SetListItem(const _TextData_CastleWarpInfo& tower, int health);
  void ClickTopWarp();
};

// The way into a battle; inside, the towers that the player can warp to. Where he is says which of them shows.
class UICon_QuickCastle : public UICon {
 public:
  Widgets _Text_MainTab{this, "_Text_MainTab", 2}, _Image_Select{this, "_Image_Select", 2};
  WIDGETS(_Text_Time, _CastleListCon, _TopListCon)
  Rows<ListItem_CastlAdmission> _ListItem_CastlAdmissions{this, "_ListItem_CastlAdmissions"};
  Rows<ListItem_CastleTop> _ScrollTopList{this, "_ScrollTopList"};
  CLICKS(ClickMainTab)
  void onBuilt() override;
  void fill() override;
  void ClickMainTab(int iTab);  // says why not the other one
  void draw();                  // how things stand now

 private:
  Tabs tabs_{_Text_MainTab, _Image_Select, {&_CastleListCon, &_TopListCon}};
  std::vector<int> castles_, towers_;
};
