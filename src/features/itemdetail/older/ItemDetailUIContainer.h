#pragma once
#include "features/itemdetail/UICon_Confirm_ItemQtx_Use.h"
#include "features/itemdetail/UICon_Item_Detail.h"

// All about one item, without anything to do with it: the older trader's, the older workshop's.
class InnerDetailUIContainer : public ItemDetailCon_Base {
 public:
  void DetailOpen(int index);              // of one that nobody has
  void DetailOpen_Inven(uint64_t unique);  // in the bag
  void DetailOpen_Warehouse(uint64_t unique);
  void Close() override { hide(); }
  std::string layoutName() const override { return "ItemDetailCon_Base"; }
};
class WarehouseDetailUIContainer : public InnerDetailUIContainer {
 public:
  using InnerDetailUIContainer::DetailOpen;
  void DetailOpen(uint64_t keyUnique) { DetailOpen_Warehouse(keyUnique); }
};

// The detail of the older bag. Its buttons do what those of the newer one do, by the same rules; only upgrades go to
// the older screens.
class ItemDetailUIContainer : public UICon_Item_Detail {
 public:
  CLICKS(EquipClick, RegistClick, UpgradeClick, DowngradeClick, ItemMultiUpgradeClick, ExchangeClick, LockClick,
         DeleteClick, ClickCompare, CompareClose, ClickSetInfo)
  void ItemDetailOpen(uint64_t keyUnique, bool bEquipOpen);
  void Close() override;

  void EquipClick();
  void RegistClick() { press(enum_DetailButton::RegistPotion); }
  void UpgradeClick() { upgrade(true); }
  void DowngradeClick() { upgrade(false); }
  void ItemMultiUpgradeClick();  // of a stone: several items with it
  void ExchangeClick() { press(enum_DetailButton::DetailButton_Exchange); }
  void LockClick() { main().ClickLockItem(); }
  void DeleteClick();
  void ClickCompare();
  void CompareClose() { Lst_itemDetailCon_Base[1].object().hide(); }
  void ClickSetInfo();
  std::string layoutName() const override { return "UICon_Item_Detail"; }

 private:
  void press(enum_DetailButton kind);
  void upgrade(bool up);
};

// How many of a stack are used at once: no more than the player has room for.
class ItemsUseContainer : public UICon_Confirm_ItemQtx_Use {
 public:
  CLICKS(AddItem, MaxItem, ConfirmButton, CloseButton)
  bool SetItem(int _ItemIndex, uint64_t _ItemUnique);  // false: one is all that he can use
  void AddItem(int _Count) { ClickPlus(_Count); }
  void MaxItem() { ClickMax(); }
  void ConfirmButton() { Request_ItemUse(); }
  void CloseButton() { Close(); }
  std::string layoutName() const override { return "UICon_Confirm_ItemQtx_Use"; }

 private:
  int held() const override;
};
