#pragma once
#include "features/quests/missions/Missions.h"
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_Mission : public ListItem {
 public:
  static constexpr int icons = 4;
  WIDGETS(Image_ListItem_Progress, _Text_ListItem_Title, _Text_ListItem_Goal, _Text_ListItem_CurProgress,
          _Image_ListItem_Button, _Text_ListItem_Button)
  Children<ItemIcon_New> ListItem_ItemIcons{this, "ListItem_ItemIcons", icons};
  CLICKS(Click_Reward)

  void show(int mission);
  void Click_Reward() { missions::claim(int(DataKey)); }
  Vec2 ownSize() const override { return {1600, 132}; }
};

// A list of missions of one kind.
class MissionCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  explicit MissionCon(const char* list) : List_{this, list} {}
  WIDGETS(_Obj_NoneList)

  void onBuilt() override;
  void show(missions::Type type, std::optional<missions::Inner> of = {});
  void sort();
  virtual void refresh();  // the player's missions have moved on; each keeps its place

 private:
  Rows<ListItem_Mission> List_;
  missions::Type type_{};
  std::optional<missions::Inner> of_;
  std::vector<int> listed_;
};

// The quest book's: missions and achievements.
class MissionCon_Mission : public MissionCon {
 public:
  static constexpr size_t tabs = 8;
  MissionCon_Mission() : MissionCon("_infinitScroll_Mission") {}
  WIDGETS(_BotCon, _Image_Get_All_Reward)
  Widgets _Text_MainTab{this, "_Text_MainTab", tabs}, _Img_MainTabSelected{this, "_Img_MainTabSelected", tabs},
      _ObjArr_Badge_MainTab{this, "_ObjArr_Badge_MainTab", tabs - 1};  // none for all together
  CLICKS(OnClick_All_Reward)
  CLICKS_EACH(int(tabs), ClickMainTab)

  void refresh() override;
  void ClickMainTab(int tab);
  void OnClick_All_Reward() { missions::claimAll(); }

 private:
  Tabs tabs_{_Text_MainTab, _Img_MainTabSelected};
};

class MissionCon_Achievement : public MissionCon {
 public:
  static constexpr size_t tabs = 5;
  MissionCon_Achievement() : MissionCon("_infinitScroll_Achievement") {}
  Widgets _Text_SubTab{this, "_Text_SubTab", tabs}, _Img_SubTabSelected{this, "_Img_SubTabSelected", tabs},
      _ObjArr_Badge_SubTab{this, "_ObjArr_Badge_SubTab", tabs - 1};
  CLICKS_EACH(int(tabs), Open)

  void refresh() override;
  void Open(int tab);

 private:
  Tabs tabs_{_Text_SubTab, _Img_SubTabSelected};
};
