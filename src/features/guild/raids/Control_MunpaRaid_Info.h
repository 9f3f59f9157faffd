#pragma once
#include "data/guild/TextData_MunpaRaid.h"
#include "features/guild/raids/Raids.h"
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_MunpaRaid_Ranking : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_MunpaName, Text_EarnScore)
  void SetRankInfo(int rank, const stMunpaRaidRankInfo_Client& guild);
};
// The guilds with the most points, now or in the last period.
class Control_RaidRanking : public UICon {
 public:
  WIDGETS(Text_RankingBtnText)
  Children<ListItem_MunpaRaid_Ranking> List_Ranking{this, "List_Ranking", 5};
  Child<ListItem_MunpaRaid_Ranking> MyRanking{this, "MyRanking"};
  CLICKS(ClickRankingSwap)
  void Open(int raid);
  using UICon::Open;
  void refresh();
  void answered();
  void ClickRankingSwap();

 private:
  bool isPrevRank = false, hasCome_ = false;  // what is known may be another raid's
};

// A boss that the guild calls, at each difficulty, and the dungeon behind it.
class Control_MunpaRaid_Info : public UICon {
 public:
  Widgets List_LevelTab{this, "List_LevelTab", 5}, Text_SubTab{this, "Text_SubTab", 6},
      _SelectObject{this, "_SelectObject", 6};
  WIDGETS(Text_BossName, Text_BossNameLv, GoalObj, Text_Explain, Text_MunpaNeedLevelTitle, Text_MunpaNeedLevel,
          Text_SummonCntTitle, Text_SummonCnt, Text_TimeLimitTitle, Text_TimeLimit, ScoreObj, Text_CurPoint,
          Obj_SummonCost, Text_SummonCoin, Text_SummonDia, Text_Rewards, ContributionObj, Text_NeedContribution,
          RewardObj, RewardBtn, Button_Enter)
  Children<ItemIcon_New> itemIcon_Reward{this, "itemIcon_Reward", 4};
  Child<Control_RaidRanking> RankingCon{this, "RankingCon"};
  CLICKS(ClickMunpaDungeon, ClickmunpaRanking, ClickRewardList, ClickEnterOrSummon)
  CLICKS_EACH(5, ClickMunpaRaidFloor)

  void Open(int raid, int remainCnt);
  using UICon::Open;
  void refresh();
  void askServer();  // whether the boss can be called or met now
  void ClickMunpaRaidFloor(int tab);
  void ClickMunpaDungeon();
  void ClickDungeonResult();
  void ClickmunpaRanking() { RankingCon->Open(raid_); }
  void ClickRewardList();
  void ClickEnterOrSummon();

 private:
  const _TextData_MunpaRaid* row() const;
  std::vector<int> levels() const;
  void setButton(int state, const char* first);
  void showRaid(const _TextData_MunpaRaid& its);
  void showDungeon();
  int raid_ = 0;
  bool isDungeon = false;
  Tabs tabs_{Text_SubTab, _SelectObject};
};
