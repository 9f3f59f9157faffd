#pragma once
#include "features/awakening/Awakening.h"
#include "ui/Helpers.h"
#include "ui/widgets/Buttons.h"

// What a node gives.
class ListItem_Awakening_EachNodeStat : public View {
 public:
  static constexpr int lines = 4;
  WIDGETS(_Text_NodeName, _Obj_AvatarGain, _Text_Awake_AvatarGain, _RectParent_SpeicalSkill_Help, _Text_SpeicalSkill)
  Children<TextArr> _List_TextArr{this, "_List_TextArr", lines};
  CLICKS(OnClickSpecialSkill)
  void SetAs_Node(int node);
  void OnClickSpecialSkill();
  Vec2 ownSize() const override { return {500, 40}; }

 private:
  int node_ = 0;
};

// The nodes of a group.
class ListItem_Awakeing_StatDataSet : public View {
 public:
  WIDGETS(_Text_MainName, _List_ListItem_EachNodeStat)
  void Set_As_NodeGroup(int page, int nodeGroup);
  Vec2 ownSize() const override { return {500, 100}; }

 private:
  std::vector<Ref<ListItem_Awakening_EachNodeStat>> rows_;
};

// All that a page gives, and what its next node takes.
class Control_Awakening_StatList_Of_Page : public View {
 public:
  WIDGETS(_Image_StatList_BackGround, _Text_PageName, _List_ListItem_Awakeing_StatDataSet, _Text_CurruntPageName,
          _Image_AwakeNeedItem, _Text_AwakeNeedItemCount, _Text_AwakePercent, _Button_Awake)
  CLICKS(OnClickItemIcon, OnClick_Percent)
  void Set_PageData(int page);
  void OnClickItemIcon();
  void OnClick_Percent();  // who doesn't want to know his chances
  Vec2 ownSize() const override { return {540, 760}; }

 private:
  void showNeed(int page);
  std::vector<Ref<ListItem_Awakeing_StatDataSet>> groups_;
  struct_NeedItem need_;
};
