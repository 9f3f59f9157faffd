#pragma once
#include "features/quests/tracker/Tasks.h"
#include "ui/Helpers.h"
#include "ui/hud/HudPanel.h"

class Clickable;

class ListItem_QuestTapCon : public View {
 public:
  WIDGETS(Image_TitleIcon, Image_Icon, Text_QuestTitle, _ProcessEffect, _ClearEffect, _ResetEffect, _ProgressEffect)
  Widgets Text_Complete{this, "Text_Complete", 5};
  CLICKS(ClickListItem)
  void show(TrackedTask task);
  void ClickListItem();  // the player goes on with it
  void flash(Widget& effect);
  void onBuilt() override;
  void onDisabled() override;
  Vec2 ownSize() const override { return {400, 96}; }

  TrackedTask task;
};

// Somebody whom the target search has found.
class ListItem_Reserch : public View {
 public:
  WIDGETS(Text_Order, Text_Name, Text_Distance, _TargetImage, _AttackerImage)
  CLICKS(OnClick)
  void OnClick();
  bool IsCurTarget() const;
  Ref<Clickable> TargetClickable;
};

// Searches, and shows when it can do so again.
class SearchButton : public View {
 public:
  WIDGETS(_SerchButtonCool, Text_Cool)
  CLICKS(ClickReserch)
  void ClickReserch();
  void onFrame() override;
  std::string layoutName() const override { return "Npc_Reserch"; }
};

// Beside the fight: what the player is doing, his party, who is near. The party's page belongs to its feature.
class QuestTracker : public HudPanel {
 public:
  enum Page { Quests, Party, Near, Pages };
  WIDGETS(Panels, QuestCon, SearchPartyCon, ReserchCon, List_Reserch, Text_Nobody, Image_OnOff)
  Widgets Button_Tab{this, "Button_Tab", Pages}, List_TabObjects{this, "List_TabObjects", Pages};
  Children<ListItem_Reserch> listItem_Reserch{this, "listItem_Reserch", 8};
  Child<SearchButton> Search{this, "Npc_Reserch"};
  CLICKS(ClickOnOffButton, OnClickNextTarget)
  CLICKS_EACH(Pages, Click_QuestPartyCon)

  std::string layoutName() const override { return "QuestTapCon"; }
  void onBuilt() override;
  void onEnabled() override { Update_QuestCon(); }
  void OnWorldEntered() override;
  void OnMapEntered() override;

  void Click_QuestPartyCon(int tab) { Click_QuestPartyCon(tab, true, false); }
  void Click_QuestPartyCon(int tab, bool bUserClick, bool bOn_IfIsOff);
  void ClickOnOffButton() { OnOff(!isOpen_); }
  void OnOff(bool open);

  void Update_QuestCon();
  void flash(TrackedTask::Kind kind, int index, Widget ListItem_QuestTapCon::*effect);
  void OnClickNextTarget();

 private:
  void found(bool asked);
  void drawNear();
  Tabs tabs_{Button_Tab, List_TabObjects, {&QuestCon, &SearchPartyCon, &ReserchCon}};
  bool isOpen_ = false;
  std::vector<Ref<ListItem_QuestTapCon>> rows_;  // used again and again
  std::vector<Ref<Clickable>> found_;            // as they were numbered
};
