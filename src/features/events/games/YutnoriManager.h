#pragma once
#include "engine/scene/Tween.h"
#include "features/events/UICon_Event.h"
#include "ui/items/ItemIcon_New.h"

struct _TextData_YutnoriEventInfo;

class ListItem_Yutnori : public View {
 public:
  Child<ItemIcon_New> itemIcon_New{this, "itemIcon_New"};
};

class ListItem_YutnoriReward : public View {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Name)
  CLICKS(ClickSelect)
  std::string layoutName() const override { return "ListItem_Event_DrawReward"; }
  void ClickSelect();
  void show(int place, const _TextData_YutnoriEventInfo& reward);

 private:
  int place_ = 0;
};
// What the next lap may give.
class YutnoriRewardCon : public EventPopUp {
 public:
  Children<ListItem_YutnoriReward> list_EventReward{this, "list_EventReward", 12};
  void fill() override;
  void choose(int place);
};

// The board game: the sticks say how far the piece goes, and home it brings the lap's reward. Throw, cell and laps come
// from the server, in whatever order; the piece walks after them.
class YutnoriManager : public EventPanel {
 public:
  static constexpr int cells = 29, horses = 3;
  Widgets _PathList{this, "_PathList", cells}, Image_Stick{this, "Image_Stick", 4},
      Image_YutnoriHorse{this, "Image_YutnoriHorse", horses};
  Children<ListItem_Yutnori> listItem_Yutnoris{this, "listItem_Yutnoris", cells};
  Child<ItemIcon_New> RewardIcon{this, "RewardIcon"};
  Child<YutnoriRewardCon> _YutnoriRewardCoun{this, "_YutnoriRewardCoun"};
  WIDGETS(_Player, Image_Back, Text_Throw, Yutnori_Completed, Text_ClearCount, _Text_EventPeriod, Image_None)
  WIDGETS(_RewardChangeBtn, Text_BasicChallenge, Button_Play, _YutnoriNotUsable, Horses)
  CLICKS(OnClickPlay, OnClickSelectRewarad, ClickChallengeCount)
  CLICKS_EACH(horses, SelectYutnoriHorse)
  void onEnabled() override;
  void showEvent(const EventData_1& event) override;
  void OnClickPlay();
  void OnClickSelectRewarad();
  void ClickChallengeCount();
  void SelectYutnoriHorse(int one);  // the piece that the player likes
  void thrown(int result);
  static State<bool> bYutPlaying;  // false: there is nothing more to be had
  void YutnotiTestAuto();          // plays by itself, for as long as the page shows; the second time, it stops

 private:
  Routine play(int result);
  Routine _YutnotiTest();
  void place(int cell);
  void showSticks(int result);
  Tween step_;
  RoutineHandle test_;
  bool moves_ = false;
  int stands_ = 1, laps_ = 0;
};

namespace yutnori {
// The cells that the piece visits. Corners and the middle lead inwards when a throw starts there.
std::vector<int> walk(int from, int goal, bool back);
}  // namespace yutnori
