#pragma once
#include "engine/ui/View.h"
#include "features/books/MonsterBook.h"
#include "ui/items/ItemIcon_New.h"

// Beside the monsters of a group: what the whole group gives.
class MonsterGroupInfoCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Child<ItemIcon_New> GroupRewardItem{this, "GroupRewardItem"};
  WIDGETS(Text_RewardName, Text_Process, Text_Btn, Btn_Completed, Img_CheckMark, _GroupReward_Badge, _BgEffect)
  CLICKS(ClickExceptCompletedItems, ClickReceiveGroupReward)

  void onBuilt() override { Img_CheckMark.hide(); }
  void show(int group);
  bool hidesClaimed() const { return Img_CheckMark.shown(); }
  void ClickExceptCompletedItems();
  void ClickReceiveGroupReward();

 private:
  int group_ = 0;
};

// In its place once a monster is chosen: what it leaves, and what it gives.
class MonsterCollectInfoCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Child<ItemIcon_New> CollectionItemInfo{this, "CollectionItemInfo"}, RewardItemInfo{this, "RewardItemInfo"};
  WIDGETS(Text_MonsterName, Text_CollectItem, Text_CollectCount, Text_RewardItem, Text_CollectionData,
          Btn_RewardReceive, Text_BtnText, Obj_CollectBadge, Btn_Map)
  CLICKS(ClickCollectOrReceiveBtn, ClickWarp, ClickMap)

  void show(int entry);
  void ClickCollectOrReceiveBtn();
  void ClickWarp();  // to its ground, or to its dungeon
  void ClickMap();   // where that ground lies

 private:
  int entry_ = 0;
};

// A monster of the season: its grade, what that has given, and what comes next.
class SeasonMonsterInfoCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr int icons = 4;
  WIDGETS(_MonsterInfoText, _CurRewardCon, _CurRewardText, _CurRewardItemCon, _NextRewardCon, _NextRewardText,
          _NextRewardItemCon)
  Children<ItemIcon_New> _CurRewardItems{this, "_CurRewardItems", icons},
      _NextRewardItems{this, "_NextRewardItems", icons};
  CLICKS(ClickWarp, ClickMap)

  void show(int season, int group);
  void ClickWarp() { books::goHunting(warp_); }
  void ClickMap() { books::showGround(warp_); }

 private:
  int warp_ = 0, group_ = -1;
};

// What a season's tab has in place of both.
class Control_SeasonMonsterDogam : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(_SeasonInfoText, _AllStatCon, _AllStatText, _Obj_StatListNone, _EndSeasonBlocker)
  Child<SeasonMonsterInfoCon> _MonsterInfoCon{this, "_MonsterInfoCon"};

  void show(int season, std::optional<int> group);  // none: the whole season
};
