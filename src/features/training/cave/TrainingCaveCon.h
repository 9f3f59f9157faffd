#pragma once
#include "features/training/cave/Cave.h"
#include "ui/Helpers.h"
#include "ui/framework/TabPanel.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_TrainingCave : public ListItem {
 public:
  WIDGETS(FloorImage, LineImage, BackImage, CaveImage, FloorText, StateText)
  CLICKS(ClickListItem)
  void SetData(int floor);
  void ClickListItem() override;
  Vec2 ownSize() const override { return {620, 112}; }
};

// A floor: who waits there, what it brings, and the way in.
class TrainingCaveInfo : public View {
 public:
  WIDGETS(InfoContents, RewardContents, InfoText, RewardEXPText, CostText, ButtonText, ButtonImage, NoticeText,
          Button_OtherFloor)
  Widgets Text_Tab{this, "Text_Tab", 2}, Tab{this, "Tab", 2};
  Children<ItemIcon_New> RewardItems{this, "RewardItems", 5, {124, 124}};
  CLICKS(ChallengeButtonClick, ClearRelayFloor)
  CLICKS_EACH(2, SetState)

  void SetData(int floor);
  void SetState(int page);
  void ChallengeButtonClick();
  void ClearRelayFloor();  // he gives up the one that he could resume
  static std::string infoText(int floor);

 private:
  int floor_ = 0;
};

// The cave's tab of the dungeon screen.
class TrainingCaveCon : public TabPanel {
 public:
  WIDGETS(BackgroundImage, Contents)
  Rows<ListItem_TrainingCave> CaveList{this, "CaveList"};
  Child<TrainingCaveInfo> CaveInfo{this, "CaveInfo"};
  void onBuilt() override;
  void fill() override;
  void SelectCave(int floor);

 private:
  void SetTrainingInfo();
  std::vector<int> floors_;
};
