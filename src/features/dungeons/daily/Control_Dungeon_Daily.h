#pragma once
#include "ui/Helpers.h"
#include "ui/framework/TabPanel.h"
#include "ui/items/ItemIcon_New.h"

struct _TextData_DailyDungeon;

class ListItem_DailyDungeon : public ListItem {
 public:
  WIDGETS(Image_Dungeon, Text_Dungeon, Text_EntranceCnt, Text_TimeLimit, Block)
  Widgets list_ImageParant{this, "list_ImageParant", 5}, list_ItemIcons{this, "list_ItemIcons", 5};
  CLICKS(ClickListItem)
  void show(const _TextData_DailyDungeon& dungeon, int entries);
  void ClickListItem() override;
  Vec2 ownSize() const override { return {1600, 176}; }
};

// One of them, floor by floor, with the button to go in.
class Control_Dungeon_Daily_Info : public UICon {
 public:
  WIDGETS(Image_Back, Text_DungeonTitle, Text_RecommendedPower, Text_EntranceCnt, Text_ConsumeGoods, Image_Join)
  Widgets TabObjects{this, "TabObjects", 3}, _SelectObject{this, "_SelectObject", 3};
  Children<ItemIcon_New> list_ItemIcons{this, "list_ItemIcons", 6, {124, 124}};
  CLICKS(OnClickFloor, OnClickReward, OnClickDungeon)

  using UICon::Open;
  void onBuilt() override;
  void Open(int dungeon);
  void refresh() { OnClickFloor(floor_); }
  void OnClickFloor(int floor);
  void OnClickReward();
  void OnClickDungeon();

 private:
  const _TextData_DailyDungeon* row() const;
  int dungeon_ = 0, floor_ = 1;
  Tabs tabs_{TabObjects, _SelectObject};
};

// The tab of the daily dungeons.
class Control_Dungeon_Daily : public TabPanel {
 public:
  Rows<ListItem_DailyDungeon> List_DailyDungeon{this, "List_DailyDungeon"};
  Child<Control_Dungeon_Daily_Info> control_Dungeon_Daily_Info{this, "control_Dungeon_Daily_Info"};

  void onBuilt() override;
  void fill() override;
  void ListSetting();

 private:
  std::vector<const _TextData_DailyDungeon*> listed_;
};
