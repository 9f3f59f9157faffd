#pragma once
#include "features/inventory/UICon_EquipMent.h"
#include "features/status/older/StatContainer.h"
#include "ui/Helpers.h"

// What today's panel has no place for.
class EquipButtons : public View {
 public:
  WIDGETS(Text_KillCnt)
  CLICKS(GoMapeTab)
  CLICKS_EACH(2, SetClick)
  void GoMapeTab() { UIManager::UIOpen(enum_UICon::UICon_Mapae); }
  void SetClick(int set);  // wears the first one, or the second
  Vec2 ownSize() const override { return {220, 280}; }
};

// What the player wears, with the details of the older bag.
class EquipContainer : public UICon_EquipMent {
 public:
  Child<EquipButtons> Buttons{this, "EquipButtons"};
  uint64_t SelectUnique = 0;
  void onBuilt() override;
  void EquipOpen();
  void SetTab(int _Tab) { Click_InfoType(_Tab + 1); }
  void DeSelect();
  void ClickListItem(SceneObject& slot) override;
  std::string layoutName() const override { return "UICon_EquipMent"; }
};

class EquipStatUIContainer : public UICon {
 public:
  WIDGETS(Text_OpenEquip, Text_OpenAccessories, Text_OpenStat)
  Child<::EquipContainer> EquipContainer{this, "EquipContainer"};
  Child<::StatContainer> StatContainer{this, "StatContainer"};
  CLICKS(OpenAccessories, OpenStat, OpenEquip)

  void fill() override { OpenEquip(); }
  void Close() override;
  void OnItemsChanged() override { EquipContainer->OnItemsChanged(); }
  void OpenEquip() { page(0); }
  void OpenAccessories() { page(1); }
  void OpenStat() { page(2); }

 private:
  void page(int tab);
};
