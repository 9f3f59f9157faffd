#pragma once
#include "features/quests/board/RegionQuestCon.h"
#include "features/quests/missions/MissionCon.h"

enum class QuestType_New : int;
struct _TextData_QuestInfo_New;

class ListItem_Quest : public ListItem {
 public:
  WIDGETS(_obj_Badge, _obj_Selected, Text_QuestTitle, Text_Complete)
  CLICKS(ClickListItem)
  void ClickListItem() override;
};

// The quest book: what the player tells of himself, what people and regions ask of him, and what comes next for each.
class UICon_Quest : public UICon {
 public:
  static constexpr int mainTabs = 6, subTabs = 8, rewards = 4;
  WIDGETS(MainCon, Panel_QuestList, MainQuestCon, Panel_QuesInfo, EmptyPanel, Text_GoalExplain, Text_ContentExplain,
          _Obj_StartLimitExplain, Text_StartLimitExplain, Text_StartLimitExplain_Help, ImageCoin, Text_Coin,
          Image_CoinIcon, Image_Exp, Text_Exp, FuntionButton, Text_FuntionButton, _obj_Button_Badge, QuestCancle_Button,
          Scoll_Explain, Rewards)
  Widgets Text_MainTab{this, "Text_MainTab", mainTabs}, _obj_selected_mainTap{this, "_obj_selected_mainTap", mainTabs},
      _obj_Badge_mainTap{this, "_obj_Badge_mainTap", mainTabs}, Text_SubTab{this, "Text_SubTab", subTabs},
      _obj_selected_subTap{this, "_obj_selected_subTap", subTabs},
      _Listobj_Badge_SubTap{this, "_Listobj_Badge_SubTap", subTabs},
      ItemIcon_RewardIcon{this, "ItemIcon_RewardIcon", rewards};
  Rows<ListItem_Quest> InfinitScroll{this, "InfinitScroll"};
  Child<RegionQuestCon> _RequestCon{this, "_RequestCon"};
  Child<MissionCon_Mission> _MissionCon_Mission{this, "_MissionCon_Mission"};
  CLICKS(ClickFuntionButton, ClickCancleButton)
  CLICKS_EACH(mainTabs, ClickMainTab)
  CLICKS_EACH(subTabs, ClickSubTab)

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void ClickMainTab(int tab);
  void ClickSubTab(int tab);
  void choose(int quest);
  void ClickFuntionButton();  // offers it, brings the player there, or claims its reward
  void ClickCancleButton();

  void UpdateUI();  // quests have moved on
  void OnBadges() override { UpdateBadge(); }
  void UpdateBadge();

 private:
  void drawRow(ListItem_Quest& row, int quest);
  void QuestExplainUpdate();
  void Get_Reward_Sprite(const _TextData_QuestInfo_New& quest);
  void Set_QuestFuntionButton(const _TextData_QuestInfo_New& quest);

  Tabs main_{Text_MainTab, _obj_selected_mainTap}, sub_{Text_SubTab, _obj_selected_subTap};
  QuestType_New questTypeTap{};
  std::vector<int> list_QuestID;
  int Selected_QuestID = 0;                 // 0: none
  std::vector<int> List_CheckedQuestIndex;  // new ones that he has seen: their marks go with the book
};
