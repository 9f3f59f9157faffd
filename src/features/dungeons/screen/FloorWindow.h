#pragma once
#include "data/CostType.h"
#include "ui/Helpers.h"

struct _TextData_SpecialDungeonInfo;

struct FloorRow {  // a floor of any kind of dungeon
  int floor = 0, difficulty = 0, level = 0;
  std::string name;
  enum_CostType costType = enum_CostType::Coin;
  int64_t cost = 0;
};

// The window before going in: the floors of a dungeon, and what each asks for.
class FloorWindow : public UICon {
 public:
  static constexpr int mostFloors = 30;  // of one difficulty
  WIDGETS(Text_DungeonTitle, Text_DungeonTitle_Floor, Button_Go)
  Widget Icon_CostType{this, "Icon_CostType", Widget::Optional}, Text_Cost{this, "Text_Cost", Widget::Optional};
  Widgets DungeonSubTab{this, "DungeonSubTab", mostFloors}, Text_SubTab{this, "Text_SubTab", mostFloors},
      _SelectObject{this, "_SelectObject", mostFloors};
  CLICKS(ClickGO)
  CLICKS_EACH(mostFloors, ClickFloor)

  void show(int dungeon, int difficulty);
  void ClickFloor(int tab);
  void ClickGO();
  void onBuilt() override;
  void Close() override;

 protected:
  virtual std::vector<FloorRow> floorsOf(int dungeon) const = 0;  // however hard
  // What only this kind tells of it, such as its hours. Gives whether the player may go in.
  virtual bool showFloor(const FloorRow& floor) = 0;
  virtual void enter(int dungeon, int floor) = 0;
  int picked() const { return tabs_.picked(); }
  const FloorRow& chosen() const { return floors_.at(size_t(tabs_.picked())); }
  bool showLevel(Widget& mine, int needed) const;
  int OpenDID = 0;

 private:
  void showChosen();
  Tabs tabs_{Text_SubTab, _SelectObject};
  std::vector<FloorRow> floors_;
};

// Dungeons of the table that all tabs share.
class Control_DungeonInfo : public FloorWindow {
 public:
  WIDGETS(Text_NeedMyongHo, Text_NowMyongHo, Text_BaseTimeT, Text_BaseTime, Text_ChargeTime)
  Widget Text_NeedMyongHoTitle{this, "Text_NeedMyongHoTitle", Widget::Optional};
  void Open(int id, int iType, int iDifficulty);
  using UICon::Open;

 protected:
  std::vector<FloorRow> floorsOf(int dungeon) const override;
  bool showFloor(const FloorRow& floor) override;
  void enter(int dungeon, int floor) override;
  const _TextData_SpecialDungeonInfo* row(int floor) const;
  // Shows its hours or the time that is left. Gives whether there is any now.
  bool showTimes(const _TextData_SpecialDungeonInfo& row);
  int iDungeonType = 0;
};

class Control_BossDungeonInfo : public Control_DungeonInfo {
 public:
  void Open(int id, int iDifficulty);
  using UICon::Open;

 protected:
  bool showFloor(const FloorRow& floor) override;
};

class Control_BossRaidInfo : public FloorWindow {
 public:
  WIDGETS(Text_NeedMyongHoTitle, Text_NeedMyongHo, Text_NowMyongHo, Text_BaseTimeT, Text_BaseTime, Text_ChargeTimeT,
          Text_ChargeTime)

 protected:
  std::vector<FloorRow> floorsOf(int raid) const override;
  bool showFloor(const FloorRow& floor) override;
  void enter(int raid, int floor) override;
};
