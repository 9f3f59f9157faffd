#pragma once
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

struct SP_MUNPA_RAID_INFO;

// A boss that the guild calls, as the older guild screen told of it.
class Control_MunpaRaid_Detail : public UICon {
 public:
  WIDGETS(Text_BossName, Text_TargetExplain, Text_ConsumeCoin, Text_ConsumeGold, Text_RemainTime, Text_RemainSummonCnt)
  WIDGETS(Button_Process, Button_DropList)
  Children<ItemIcon_New> itemIcon_Reward{this, "itemIcon_Reward", 3};
  CLICKS(ClickProcess, Click_DropList)

  void Open(int boss);
  void Setting(const SP_MUNPA_RAID_INFO& now);
  void Init_Time();  // until the fight is over, or how long one lasts
  void RaidProcess_Update();
  void ClickProcess();  // calls it, or goes there
  void Click_DropList();

 private:
  using UICon::Open;
  void Request_RaidProcess(int type) const;
  int boss_ = 0, state_ = 0;
};
