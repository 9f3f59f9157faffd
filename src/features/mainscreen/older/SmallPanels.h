#pragma once
#include "features/party/PartyTabUIContainer.h"
#include "features/quests/tracker/QuestTracker.h"

// At the left edge: what the player is doing, by its kind, and his party. It slides away.
class LeftTabUIContainer : public View {
 public:
  enum Tab { Story, Area, Guild, Party, tabs };
  WIDGETS(InnerContainer, Text_Title, Image_Hide, QuestCon, Button_Set)
  Widgets Text_Tab{this, "Text_Tab", tabs}, TabCheckmark{this, "TabCheckmark", tabs};
  Child<PartyTabUIContainer> PartyCon{this, "PartyCon", {600, 300}};
  CLICKS(ClickHide, ClickSet)
  CLICKS_EACH(tabs, ClickTab)

  void onBuilt() override;
  void StartSet();
  void ClickTab(int tab);
  void ClickHide();
  void SetHide();   // something else needs its room
  void ClickSet();  // the party's settings
  void draw();
  bool isOpen() const { return open_; }

 private:
  void slide(bool open);
  void showQuests();
  int tab() const { return std::max(tabs_.picked(), int(Story)); }
  std::vector<Ref<ListItem_QuestTapCon>> rows_;
  Tabs tabs_{Text_Tab, TabCheckmark};
  bool open_ = false;
};

// Does the player still have what training caves cost?
class QuickViewUIContainer : public UICon {
 public:
  WIDGETS(Text_DangunContentVar)
  CLICKS(CashShopOpen)
  void fill() override;
  void CashShopOpen();

 private:
  Routine closeWithNextTap();
};

// Where somebody is, and how far.
class MainDirection : public View {
 public:
  WIDGETS(Direction, DistanceText)
  void onBuilt() override { HideIt(); }
  void ShowIt(float dir, float left);  // degrees, metres
  void HideIt() { object().hide(); }
  Vec2 ownSize() const override { return {300, 90}; }
};

// The line is lost: the player can look for the server at once.
class ReconnectUICon : public View {
 public:
  WIDGETS(InnerContainer)
  CLICKS(ClickConnect)
  void onBuilt() override { InnerContainer.hide(); }
  void onFrame() override;
  void ClickConnect();
  Vec2 ownSize() const override { return {420, 160}; }

 private:
  bool lost_ = false;
};
