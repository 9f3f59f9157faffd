#pragma once
#include "features/inventory/older/EquipContainer.h"
#include "features/status/older/StatContainer.h"
#include "ui/framework/BackKey.h"
#include "ui/framework/UICon.h"

// What the older player wears, and what it makes of him.
class EquipStatUIContainer : public UICon {
 public:
  WIDGETS(Text_Mape, Text_OpenEquip, Text_OpenAccessories, Text_OpenStat, Image_Badge_StatTab)
  Widgets Image_Tab{this, "Image_Tab", 3};
  Child<::EquipContainer> EquipContainer{this, "EquipContainer"};
  Child<::StatContainer> StatContainer{this, "StatContainer"};
  CLICKS(OpenEquip, OpenAccessories, OpenStat)
  BACK_KEY(leave())

  void fill() override;
  void onFrame() override;
  void Close() override;
  void OnItemsChanged() override;
  void SetTabBtn(bool bMape);  // the tablets' page has a tab of its own
  void OpenEquip() { page(::EquipContainer::Equipment); }
  void OpenAccessories() { page(::EquipContainer::Accessories); }
  void OpenStat();

 private:
  void page(int tab);
  void light(int tab);
  void leave();  // the tablets' page: back to what he wears
};
