#pragma once
#include "features/draws/synthesis/SynthesisFailReward.h"
#include "features/meridians/GyeongMaekIconCtrl.h"

// What a node gives.
class ListItem_GyeongMaekOption : public View {
 public:
  static constexpr size_t lines = 4;
  WIDGETS(Text_StepName, go_Reward, Image_Reward, Text_Reward)
  Widgets Go_Text{this, "Go_Text", lines}, Text_Name{this, "Text_Name", lines},
      Text_Stat_Name{this, "Text_Stat_Name", lines};
  void Setting(const _TextData_GyeongMaekInfo& node);
  void SetActive(bool open);
  Vec2 ownSize() const override { return {572, 56}; }
};

// Attempts that opened nothing are made good.
class GyeongMaekFailReward : public SynthesisFailReward {
 public:
  Widgets Image_Item{this, "Image_Item", 3};
  GyeongMaekFailReward() { tellsUnfilled = true; }
  void onBuilt() override;
  Vec2 ownSize() const override { return {572, 168}; }
};

// The player opens the nodes of his meridians, page by page.
class UICon_GyeongMaek : public UICon {
 public:
  Widgets MainTabText{this, "MainTabText", meridians::mainGroups},
      MainTabSelected{this, "MainTabSelected", meridians::mainGroups}, SubTabText{this, "SubTabText", 4},
      SubTabMark{this, "SubTabMark", 4}, Image_Goods{this, "Image_Goods", 2};
  WIDGETS(Text_GyeongMaekName, Text_CurGyeongmaekGrade, Text_ChallengeCount, BG_Deco, Text_BGDeco, Scroll,
          Image_Gyeongmaek)
  WIDGETS(PercenInfo, Text_OnePercen, Text_TwoPercen, Text_ThreePercen)
  WIDGETS(Btn_OneTry, Btn_FiveTry, Btn_Reset, go_FiveTryLock, go_ResetLock, Text_OneTry, Text_FiveTry, Text_OneGoods,
          Text_FiveGoods)
  Child<GyeongMaekIconCtrl> MainGyeongmaek{this, "MainGyeongmaek"};
  Children<ListItem_GyeongMaekOption> OptionTextList{this, "OptionTextList", meridians::nodes};
  Child<GyeongMaekFailReward> Control_SynthesisBouns{this, "Control_SynthesisBouns"};
  CLICKS_EACH(7, ClickMainTab)
  CLICKS_EACH(4, ClickSubTab)
  CLICKS_EACH(2, GyeongMaekFiveTry)
  CLICKS(GyeongMaekPercentage, GyeongMaekReset)

  void onBuilt() override;
  void fill() override;
  void OnItemsChanged() override { drawPrices(); }
  void ClickMainTab(int tab);  // the main group
  void ClickSubTab(int tab);   // the sub group
  void SetPrefab();            // the page as it is now
  void GyeongMaekFiveTry(int five);
  void GyeongMaekPercentage();
  void GyeongMaekReset();

 private:
  GyeongMaekData page() const { return meridians::page(main_, sub_); }
  bool complete() const { return page().iGyeongMaek_OpenCount >= meridians::nodes; }
  std::vector<int> nextPrices(size_t most) const;  // of the attempts that come next
  void draw();
  void drawOpen();
  void drawPrices();
  void drawRates();
  void announce(int before, int now);  // the skills that these nodes have brought
  void askAgain(int main, int sub);
  Tabs mainTabs_{MainTabText, MainTabSelected}, subTabs_{SubTabText, SubTabMark};
  int main_ = 0, sub_ = 0;
};
