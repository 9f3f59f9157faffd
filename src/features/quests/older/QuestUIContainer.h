#pragma once
#include "features/quests/older/QuestRows.h"

// The older quest book: the player's story, what he does for people, missions, achievements and what his guild asks
// for. He accepts from it, claims rewards, gives up, and hears old talks again.
class QuestUIContainer : public UICon {
 public:
  using QuestType = older::QuestType;
  using enum older::QuestType;
  static constexpr bool coversAll = true;
  static constexpr int mainTabs = 6, innerTabs = 9, kinds = 8;
  WIDGETS(Text_Title, Image_TitleIcon, Button_Type1_AllGet, UIType1Container, UIType2Container, AreaUIContainer,
          Obj_NoneList)
  Widgets Button_MainTab{this, "Button_MainTab", mainTabs}, TabCheckmark{this, "TabCheckmark", mainTabs},
      Image_Badge_QuestTab{this, "Image_Badge_QuestTab", mainTabs}, Text_InnerTab{this, "Text_InnerTab", innerTabs},
      Image_Active{this, "Image_Active", innerTabs},
      Image_Badge_QuestInnerTab{this, "Image_Badge_QuestInnerTab", innerTabs};
  Rows<ListItem_QuestType1> ScrollRect_QuestType1{this, "ScrollRect_QuestType1"};
  Rows<ListItem_QuestType2> ScrollRect_UIType2{this, "ScrollRect_UIType2"};
  Child<QuestDetailContainer> DetailContainer{this, "DetailContainer"};
  Children<ProgressAreaQuestCon> ProgressArea{this, "ProgressAreaQuestCon", older::areaSlots};
  CLICKS(AllMissionReward)
  CLICKS_EACH(kinds, ClickMainTab)  // by their QuestType
  CLICKS_EACH(innerTabs, ClickInnerTab)

  void Open(QuestType type);  // the pages of quests, or those of missions
  void onBuilt() override;
  void fill() override;
  void OnBadges() override { GoalUpdate(); }
  void ClickMainTab(QuestType type);
  void ClickInnerTab(int tab);
  void GoalUpdate();                // he is further with them, or has others
  void SetUIType1Detail(int qidx);  // 0: none

  // QuestActions.cpp: what the buttons do
  void ClickListItemBtnType1(int qidx);
  void ClickListItemBtnType2(int qidx);
  void ClickProgressAreaBtn(int num);  // 1 and 2
  void AllMissionReward();
  void MainQuestQuickMove();
  static void QuestNpcTalk(int qid);

 private:
  using UICon::Open;
  void list();
  void askFor(int request, int qidx);                                                  // sends it once he has said yes
  bool inRows() const { return type_ == Area || type_ == Mission || type_ == Munpa; }  // without a detail beside them

  QuestType type_ = Main;
  int DisplayedQidx = 0;
  std::vector<int> listed_;
  Tabs main_{Button_MainTab, TabCheckmark}, inner_{Text_InnerTab, Image_Active};
};
