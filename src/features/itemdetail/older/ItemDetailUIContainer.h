#pragma once
#include "core/Items.h"
#include "features/itemdetail/older/InnerDetailUIContainer.h"
#include "ui/framework/UICon.h"
#include "ui/hud/QuickSlots.h"

// What he wears in the place of the item beside it.
class CompareContainer : public InnerDetailUIContainer {
 public:
  void Close() override;
};

// The detail of the older bag: what the item is, all that the player can do with it, and beside it what he wears in its
// place.
class ItemDetailUIContainer : public UICon {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  Child<QuickSlotRow_All> QuickSlots{this, "QuickSlots"};  // a tap lays the bag's item there
  WIDGETS(Window, Text_Name, Text_TopExplain, Text_Equip, Text_Lock, Image_Lock, Text_SetInfo, Text_CannotDelete)
  WIDGETS(Button_Equip, Button_Regist, Button_Upgrade, Button_Downgrade, Button_ItemMultiUpgrade, Button_Exchange,
          Button_Delete, Button_Compare, Button_SetInfo)
  Child<class CompareContainer> CompareContainer{this, "CompareContainer"};
  CLICKS(EquipClick, RegistClick, UpgradeClick, DowngradeClick, ItemMultiUpgradeClick, ExchangeClick, LockClick,
         DeleteClick, ClickCompare, ClickSetInfo)

  void ItemDetailOpen(uint64_t keyUnique, bool bEquipOpen);  // bEquipOpen: from what he wears
  void ItemDetailUpdate() { ItemDetailOpen(ItemUnique, bEquip); }
  void Close() override;
  void onFrame() override;
  void OnItemsChanged() override;
  uint64_t unique() const { return ItemUnique; }
  bool ofEquipment() const { return bEquip; }

  // --- its buttons (ItemDetailButtons.cpp)
  void showButtons(const GameMain::Owned& item);
  void EquipClick();
  void RegistClick();
  void UpgradeClick() { upgrade(true); }
  void DowngradeClick() { upgrade(false); }
  void ItemMultiUpgradeClick();  // of a stone: several items with it
  void ExchangeClick();          // what others ask for such an item
  void LockClick();
  void DeleteClick();
  void ClickCompare() { compare(!CompareContainer->activeSelf()); }
  void CompareClose() { compare(false); }
  void ClickSetInfo();

 private:
  void ItemExplain(const GameMain::Owned& item);
  void SetInfoBtn(const GameMain::Owned& item);
  void offerSlots(bool offers);
  void compare(bool on);
  void upgrade(bool up);
  uint64_t ItemUnique = 0, CompareEquipUnique = 0;
  bool bEquip = false, bSetInfo = false;  // the second: it tells about the set
};
