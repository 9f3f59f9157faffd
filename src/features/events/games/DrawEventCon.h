#pragma once
#include "features/events/UICon_Event.h"
#include "ui/items/ItemIcon_New.h"

struct _TextData_DrawEventInfo;

// A card of the board.
class ListItem_Event_Draw : public View {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Image_InActive, pick_Effect)
  CLICKS(ClickListItem)
  void ClickListItem();
  void show(int place, int prize);  // prize: a row of the table; 0: still covered

 private:
  int place_ = 0;
};

class ListItem_Event_DrawReward : public View {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Name, Button_Select)
  CLICKS(ClickSelect)
  void ClickSelect();
  void show(const _TextData_DrawEventInfo* prize, bool toChoose);

 private:
  int prize_ = 0;
};

// What the floor's cards hide, or what its grand prize may be.
class DrawRewardCon : public EventPopUp {
 public:
  Children<ListItem_Event_DrawReward> Rewards{this, "ListItem_Event_DrawReward", 36};
  WIDGETS(Window_Title)
  void show(int floor, bool toChoose);
};

// Floor by floor: the player chooses a reward and turns cards until one of them unlocks it.
class DrawEventCon : public EventPanel {
 public:
  Children<ListItem_Event_Draw> list_ListItem_Event_Draw{this, "list_ListItem_Event_Draw", 36};
  Child<ItemIcon_New> Item_Goods{this, "Item_Goods"}, _ItemIcon{this, "_ItemIcon"};
  Child<::DrawRewardCon> DrawRewardCon{this, "DrawRewardCon"};
  WIDGETS(Text_EventPeriod, Text_GoodsName, Text_GoodsCnt, Text_Floor, Text_RewardItemExplain, Text_Reward)
  WIDGETS(Image_Filter, Image_Eff, Image_Change, Image_NotSet, Button_Type1_Reward, Obj_Badge, Obj_CompleteAllReward,
          Button_Explain)
  CLICKS(ClickDrawList, ClickSelectReward, ClickReward, ClickExplain)
  void showEvent(const EventData_1& event) override;
  static constexpr bool isTimed = false;
  std::string GetExplain() override;
  void ClickDraw(int place);
  void DrawRewardSelect(int prize);
  void ClickDrawList();
  void ClickSelectReward();
  void ClickReward();
  void ClickExplain();
  void opened(int place, bool unlocks);  // a card, before the player's eyes
  void climbed();

 private:
  void showReward(const EventData_1& event);
};
