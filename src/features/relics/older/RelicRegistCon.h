#pragma once
#include "features/relics/RelicDetailCon.h"
#include "features/relics/older/RelicEffects.h"
#include "features/relics/older/RelicRestoreEffectCon.h"
#include "features/relics/older/RelicRestoreResult.h"

class RelicTabButton : public ListItem {  // a group of relics
 public:
  WIDGETS(ButtonText, Badge)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {300, 84}; }
};
class RelicInnerTab : public ListItem {  // one of them, and how many of its parts are restored
 public:
  WIDGETS(ButtonText, Text_Progress, Badge)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {380, 84}; }
};

// The relics by groups. A group unfolds its relics, a relic shows its parts, and a part tells what it takes.
class RelicRegistCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Rows<RelicTabButton> TabButtonList{this, "TabButtonList"};
  Rows<RelicInnerTab> InnerTabButtonList{this, "InnerTabButtonList"};
  WIDGETS(MainTabBadge, InnerTabContainer, Scroll, Hint)
  Child<RelicDetailCon> RelicContentsRectTr{this, "RelicContentsRectTr"};
  Child<RelicLockObject> LockObject{this, "LockObjectRectTr"};
  Child<RelicRestoreEffectCon> EffectCon{this, "EffectCon"};
  Child<RelicRestoreResult> RestoreResult{this, "RestoreResult"};

  void SelectTab(int group);
  void SelectInnerTab(int relic);
  void SetSelectRelicParts(int part);
  void SetRestoreResult(int _RelicPartsIndex, RelicResult _Result);  // on its slot
  void SetOpenRelic(int _RelicIndex);                                // he has looked at it
  void UpdateReleic();
  void refresh();  // what he has, or what he has restored, has changed
  void TabUpdate();
  static bool isNew();  // any relic

  void onBuilt() override;
  void onEnabled() override;
  void onFrame() override;

 private:
  void SetTabList();
  void SetInnerTabList();
  void SetSelectRelic(int _RelicIndex);
  void center(const RelicIcon& slot);
  RelicIcon* FindIcon(int part) const;
  bool locked() const;  // the player's level is too low for it
  std::vector<int> groups_, relics_;
  int group_ = 0;  // that is chosen; -1: none
  int relic_ = 0, part_ = 0;
  bool named_ = false;  // the group's tab bears the relic's name
};
