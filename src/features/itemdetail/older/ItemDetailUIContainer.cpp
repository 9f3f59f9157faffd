#include "features/itemdetail/older/ItemDetailUIContainer.h"

#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/inventory/older/OlderItemUse.h"
#include "features/mainscreen/older/Gates.h"
#include "features/upgrade/older/ItemMultiUpgradeUIContainer.h"
#include "features/upgrade/older/ItemUpgradeUIContainer.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/UIManager.h"

using Type = enum_UICon_Item_DetailOpenType;

// --- without buttons

void InnerDetailUIContainer::DetailOpen(int index) {
  if (TextDataHolder::GetTextData_ItemInfo().find(index))
    ItemDetailCon_Base::DetailOpen(index, false, 0, Type::BaseInfo);
}
void InnerDetailUIContainer::DetailOpen_Inven(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  if (!item) return Log::error("InventoryItems Error : 없는아이템..");
  ItemDetailCon_Base::DetailOpen(*item.item, Type::BaseInfo);
}
void InnerDetailUIContainer::DetailOpen_Warehouse(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique, GameMain::warehouseItems_New);
  if (!item) return Log::error("WarehouseDetailUIOpen Error : 없는아이템..");
  ItemDetailCon_Base::DetailOpen(*item.item, Type::BaseInfo);
}

// --- with them

void ItemDetailUIContainer::ItemDetailOpen(uint64_t keyUnique, bool bEquipOpen) {
  const GameMain::Owned item = GameMain::owned(keyUnique);
  if (!item) return Log::error("ItemDetailOpen Error : 없는 아이템을 열었다?..");
  DetailOpen(*item.item, bEquipOpen ? Type::Inventory_Equip : Type::Inventory);
  if (!GameMain::IsEquiped(keyUnique, false)) ClickCompare();
}
void ItemDetailUIContainer::Close() {
  UICon_Item_Detail::Close();
  if (auto* bag = older::shown<InvenUIContainer>()) bag->DeSelect();
}

void ItemDetailUIContainer::press(enum_DetailButton kind) {
  const DetailButton* button = detailButton(kind);
  if (button && button->shows(main()) && button->can(main(), true)) button->click(main());
}
void ItemDetailUIContainer::EquipClick() {
  const DetailButton* button = detailButton(enum_DetailButton::Equip);
  if (button && button->shows(main()) && button->can(main(), true)) older::useItem(main().unique());
}
void ItemDetailUIContainer::ClickCompare() {
  if (Lst_itemDetailCon_Base[1].activeSelf()) return CompareClose();
  press(enum_DetailButton::Compare);
}
void ItemDetailUIContainer::ClickSetInfo() {
  const bool shows = main().itemDetailCon_SetInfo->activeSelf();
  press(shows ? enum_DetailButton::ItemInfo : enum_DetailButton::SetOption);
}

void ItemDetailUIContainer::DeleteClick() {
  if (older::TutorialQuestCheck()) press(enum_DetailButton::DetailButton_DeleteItem);
}
void ItemDetailUIContainer::upgrade(bool up) {
  const ItemLiveData_New* item = main().held();
  if (!item || (up ? !ItemLiveData_New::CheckCanUpgrade(item, true) : item->reinforcement < 1) ||
      !older::TutorialQuestCheck())
    return;
  older::window<ItemUpgradeUIContainer>().Open(item->unique, false, up);
}
void ItemDetailUIContainer::ItemMultiUpgradeClick() {
  if (main().held()) older::window<ItemMultiUpgradeUIContainer>().Open(main().unique());
}

// --- how many

bool ItemsUseContainer::SetItem(int _ItemIndex, uint64_t _ItemUnique) {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(_ItemUnique);
  ulItemUnique = _ItemUnique;
  if (!item || item->index != _ItemIndex || held() < 2) return false;
  UICon_Confirm_ItemQtx_Use::Open(_ItemUnique, *item);
  return true;
}
int ItemsUseContainer::held() const { return older::mostUses(ulItemUnique); }
