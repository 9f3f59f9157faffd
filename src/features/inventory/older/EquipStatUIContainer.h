#pragma once
#include "features/inventory/UICon_EquipMent.h"
#include "features/status/older/StatContainer.h"
#include "ui/Helpers.h"

// What the player wears, with the details of the older bag.
class EquipContainer : public UICon_EquipMent {
 public:
  WIDGETS(Text_KillCnt)
  CLICKS_EACH(2, SetClick)
  CLICKS(GoMapeTab)
  uint64_t SelectUnique = 0;
  void EquipOpen();
  void SetTab(int _Tab) { Click_InfoType(_Tab + 1); }
  void DeSelect();
  void GoMapeTab() { UIManager::UIOpen(enum_UICon::UICon_Mapae); }
  void SetClick(int iset);  // wears another set
  void ClickListItem(SceneObject& slot) override;
  std::string layoutName() const override { return "UICon_EquipMent"; }
};

class EquipStatUIContainer : public UICon {
 public:
  Widgets Text_Tab{this, "Text_Tab", 3};
  Child<::EquipContainer> EquipContainer{this, "EquipContainer"};
  Child<::StatContainer> StatContainer{this, "StatContainer"};
  CLICKS(OpenAccessories, OpenStat, OpenEquip)

  void onBuilt() override;
  void fill() override { OpenEquip(); }
  void Close() override;
  void OnItemsChanged() override { EquipContainer->OnItemsChanged(); }
  void OpenEquip() { page(0); }
  void OpenAccessories() { page(1); }
  void OpenStat() { page(2); }

 private:
  void page(int tab);
  Tabs tabs_{Text_Tab};
};
