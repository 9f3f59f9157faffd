#pragma once
#include "features/upgrade/rows/ListItem_Upgrade.h"

// How an item of the older batch's list can be chosen.
enum class DataAction { None, Select, FirstSelect, SelectAble, SelectDisable };

// An item in the older batch: in its list, or in a place for what is chosen.
class UpgradeInvenListItem : public ListItem_Upgrade {
 public:
  void SetItem(const ItemLiveData_New* item) override;
  void SelectCheck(DataAction dataAction);
  void StateChange(State_Type state, float delayTime, float effectTime, float standTime);  // in whole tenths
  void ClickListItem() override;
  void onAttached() override;  // with the older icon
  std::string layoutName() const override { return "ListItem_Upgrade"; }
};

// A button for a level that a batch is to reach.
class TargetUpgradeLevel : public View {
 public:
  WIDGETS(noneImageButton, selectImage, hideImage, levelText)
  CLICKS(SelectLevel)
  int level = 0;
  void HideCheck(int highest, int safeLevel);  // covered up to the highest that one of the items has
  void Select(bool on) { selectImage.shown(on); }
  void SelectLevel();  // a second tap takes it back
  Vec2 ownSize() const override { return {112, 88}; }
};
