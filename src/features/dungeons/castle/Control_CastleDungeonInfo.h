#pragma once
#include "data/castle/TextData_CastleDungeonInfo.h"
#include "features/dungeons/screen/FloorWindow.h"

// A castle's dungeon: closed, open for a while, or locked. Only the guild's master opens it.
class Control_CastleDungeonInfo : public FloorWindow {
 public:
  WIDGETS(Text_NeedLevelTitle, Text_NeedLevel, Text_NowLevelTitle, Text_NowLevel, Text_BaseTimeT, Text_BaseTime,
          Text_OpenCountT, Text_OpenCount, _Text_Btn)
  void onBuilt() override;
  void Open(int id) { show(id, 0); }
  using UICon::Open;

 protected:
  std::vector<FloorRow> floorsOf(int dungeon) const override;
  bool showFloor(const FloorRow& floor) override;
  void enter(int dungeon, int floor) override;
};
