#pragma once
#include "features/soulfire/SoulFire.h"
#include "ui/framework/ListItem.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_SoulFireInfo : public ListItem {
 public:
  WIDGETS(_Title, _Contents)
  void SetInfo(const std::string& title, const std::string& contents) { _Title = title, _Contents = contents; }
  Vec2 ownSize() const override { return {516, 100}; }
};

// What the chosen group gives now, what its next step gives and takes, and all its steps.
class SoulFIreInfoCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr int mostSteps = 10;
  WIDGETS(_InfoObject, _StatObject, _StapNameText, _ItemNameText, _ItemCountText, _EnchantPercentText, _ApplyObject,
          _StatTitleText, _StatScroll)
  Children<ListItem_SoulFireInfo> _CurrentInfo{this, "_CurrentInfo", 2}, _StatInfo{this, "_StatInfo", mostSteps};
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
  CLICKS(ClickApply, ClickStatOpenButton, ClickStatCloseButton)

  void SetGroupIndex(int group);
  void UpdateInfo();
  void SetSelectStepInfo(int step);       // in place of the next one, until that is another
  int chosen() const { return chosen_; }  // 0: none
  void ClickApply();                      // lets it burn with the others, or not
  void ClickStatOpenButton();
  void ClickStatCloseButton();
  static bool canEnchant(const soulfire::Group& group);  // has he the level and the material?

 private:
  void showStep(int step, const char* title);
  Routine showReached();  // in the list of all steps
  int group_ = 0, reached_ = 0, chosen_ = 0;
};
