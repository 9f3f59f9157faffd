#pragma once
#include "net/packets/Guild.h"
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_WorldBangPa_Reward : public ListItem {
 public:
  Child<ItemIcon_New> itemIcon{this, "itemIcon"};
  WIDGETS(Image_Item, Text_Item)
};
class ListItem_WorldBangPa_Ranking : public ListItem {
 public:
  WIDGETS(Text_Rank, Text_Name, Text_Server, Text_BangPa, Text_Score)
};

class UICon_WorldBangPa_Ranking : public UICon {
 public:
  Widgets _Text_MainTab{this, "_Text_MainTab", 2}, Image_MainTab{this, "Image_MainTab", 2};
  WIDGETS(_Obj_NoneList)
  Rows<ListItem_WorldBangPa_Ranking> _ListItem_Rankng{this, "_ListItem_Rankng"};
  CLICKS_EACH(2, ClickMainTab)
  void onBuilt() override;
  void fill() override { ClickMainTab(0); }
  void ClickMainTab(int tab);
  using UICon::SetListItem;
  void SetListItem(const SP_WORLDBANGPA_RANKING& info);

 private:
  std::vector<WorldBangPa_Ranking> ranking_;
  Tabs tabs_{_Text_MainTab, Image_MainTab};
};

// The contest between the guilds of all servers.
class UICon_WorldBangPa : public UICon {
 public:
  WIDGETS(Text_Name, Text_Server, Text_Grade, Text_Score, Text_Ranking, Text_RankingPer, Text_BossTime, Text_BasicTime,
          Text_ChargeTime, Image_ChargeItem, Text_ChargeCnt)
  WIDGETS(_Obj_BossKill0, _Obj_BossKill_None, Image_BossKill_Mark, Text_BossKill_BangPa, Text_BossKill_Server,
          _Obj_RankPlayer0, _Obj_RankPlayer_None, Text_RankPlayer_Name, Text_RankPlayer_Server)
  Rows<ListItem_WorldBangPa_Reward> _List_BossKill_BangPa_Reward{this, "_List_BossKill_BangPa_Reward"},
      _List_Rank_Player_Reward{this, "_List_Rank_Player_Reward"};
  Child<UICon> _Obj_GradeCon{this, "_Obj_GradeCon"};
  Child<UICon_WorldBangPa_Ranking> _Obj_RankingCon{this, "_Obj_RankingCon"};
  CLICKS(ClickCharge, ClickGuide, ClickGradeCon, ClickRanking, ClickEnter)

  void onBuilt() override;
  void fill() override;
  void SetUI(const SP_WORLDBANGPA_OPEN& info);
  void ClickCharge();
  void ClickGuide();
  void ClickGradeCon() { openOver(*_Obj_GradeCon); }
  void ClickRanking() { openOver(*_Obj_RankingCon); }
  void ClickEnter();
  void OnItemsChanged() override;

 private:
  static void openOver(UICon& table);
  int charges_ = 0;
};
