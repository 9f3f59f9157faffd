#include "features/inventory/older/WarehouseUIContainer.h"

#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/scene/Follow.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/Counter.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"
#include "ui/services/SimpleNamingCon.h"
#include "world/sound/SoundService.h"

using Selected = WarehouseUIContainer::WarehouseSelectedType;

namespace {
const net::After onMoved(+[](const SP_STORAGE_TRADE_MANY& moved) {
  if (auto* storage = older::shown<WarehouseUIContainer>()) storage->WarehouseTradeResult(moved.iResult);
});
}  // namespace

void WarehouseUIContainer::onBuilt() {
  follow(*this, GameMain::purseChanged, [this] { showPrice(Text_Coin, Coin(), GameMain::money); });
  for (InfinitScroll* grid : {&*ScrollRect_Warehouse_Inven, &*ScrollRect_Inven}) older::spaceCells(*grid);
  const auto drawStored = [this](WarehouseListItem& cell, int place) {
    const ItemLiveData_New* item = GameMain::warehouseItems_New.find(older::at(stored_, place));
    cell.SetListItem(item, item && isListed(*item));
    cell.Image_Selected.shown(item && SelectedType == Selected::Whrehouse && Selected_Unique == item->unique);
  };
  ScrollRect_Warehouse_Inven.fill(drawStored);
  ScrollRect_Warehouse_List.fill(drawStored);
  ScrollRect_Inven.fill([this](InvenListItem& cell, int place) {
    const ItemLiveData_New* item = GameMain::inventoryItems_New.find(older::at(carried_, place));
    cell.SetListItem(item, InvenListItem::Warehouse, false);
    if (item && isListed(*item)) cell.Image_InActive.show();
    cell.Image_Selected.shown(item && SelectedType == Selected::Inven && Selected_Unique == item->unique);
  });
  for (int i = 0; i < places; ++i) {
    WarehouseDealListItem[size_t(i)].ListArrNum = i;
    WarehouseDealListItem[size_t(i)].tapped = [this](int number) { ClickDealItem(number); };
  }
}

void WarehouseUIContainer::Open(int npcID) {
  keeper_ = npcID;
  Open();
}
void WarehouseUIContainer::fill() {
  counter::welcome(keeper_, SpineCon, "NPC_GrandMa(T)");
  ChangeState(true, false);
  InvenTab(All);
  WarehouseTab(All);
}
void WarehouseUIContainer::Close() {
  if (activeSelf()) GameMain::StropVoice();
  UICon::Close();
}

void WarehouseUIContainer::OnItemsChanged() {
  // What has left or is locked now is no longer to be moved, nor more than there is.
  std::erase_if(DealItemList, [this](DealItem& line) {
    const ItemLiveData_New* item = from().find(line.Unique);
    if (item) line.Cnt = std::min(line.Cnt, item->qtx);
    return !item || (!bOut && !ItemLiveData_New::CheckCanStorage(item));
  });
  drawLists();
  drawDeal();
}
void WarehouseUIContainer::WarehouseReset() {
  ChangeState(bOut, false);
  drawLists();
}
void WarehouseUIContainer::WarehouseTradeResult(int iResult) {
  constexpr int noRoom = 2;
  if (iResult == noRoom) tell("공간이 부족합니다.");
  if (iResult == 0) WarehouseReset();
}

// --- both sides

void WarehouseUIContainer::drawLists() {
  stored_ = older::onTab(GameMain::warehouseItems_New, WarehouseType);
  carried_ = older::onTab(GameMain::inventoryItems_New, InvenType);
  ScrollRect_Warehouse_Inven->setActive(bWarehouesInven);
  ScrollRect_Warehouse_List->setActive(!bWarehouesInven);
  older::keepSlots(*ScrollRect_Warehouse_Inven, stored_.size(), GameMain::wherehouseCnt);
  ScrollRect_Warehouse_List.keep(stored_.size());
  Obj_NoneList.shown(!bWarehouesInven && stored_.empty());
  older::keepSlots(*ScrollRect_Inven, carried_.size(), GameMain::inventoryCnt);
  Text_WarehouseCnt = fmt::format("{} / {}", GameMain::warehouseItems_New.size(), int(GameMain::wherehouseCnt));
  Text_InvenCnt = fmt::format("{} / {}", GameMain::inventoryItems_New.size(), int(GameMain::inventoryCnt));
  Button_AddWarehouse.shown(GameMain::wherehouseCnt < counter::mostSlots(SlotsOf::Storage));
}
void WarehouseUIContainer::WarehouseTab(int tab) {
  WarehouseType = tab;
  Tabs(Text_WarehouseTab, Image_WarehouseTab).pick(tab);
  Text_WarehouseMode = bWarehouesInven ? "인벤토리 모드" : "리스트 모드";
  InnerDetailUIContainer->Close();
  DealContainerInit();
  bWarehouesInven ? ScrollRect_Warehouse_Inven->ResetLine() : ScrollRect_Warehouse_List->ResetLine();
}
void WarehouseUIContainer::InvenTab(int tab) {
  InvenType = tab;
  Tabs(Text_InvenTab, Image_InvenTab).pick(tab);
  DealContainerInit();
  ScrollRect_Inven->ResetLine();
}
void WarehouseUIContainer::ClickWarehouseMode() {
  bWarehouesInven = !bWarehouesInven;
  WarehouseTab(WarehouseType);
}
void WarehouseUIContainer::ClickWherehouseIncreace() { older::askForSlots(SlotsOf::Storage); }
void WarehouseUIContainer::SortClick() { NetworkProcess::SendStorageSort(); }
void WarehouseUIContainer::WarehouseDetailUIContainerOpen(uint64_t unique) {
  InnerDetailUIContainer->DetailOpen_Warehouse(unique);
}

void WarehouseUIContainer::ClickListItem(SceneObject& row) {
  const InvenListItem& cell = *row.get<InvenListItem>();
  const uint64_t unique = cell.KeyUnique;
  if (!GameMain::owned(unique)) return;
  if (SimpleNamingCon* tags = SimpleNamingCon::get()) tags->ClickItemIcon(unique, cell.ItemIcon->object());
  if (!bOut && SelectedType == Selected::Inven && Selected_Unique == unique) return DeadItemAdd(1, unique);
  if (bOut) ChangeState(false, true);
  select(Selected::Inven, unique);
}
void WarehouseUIContainer::ClickWarehouseItem(WarehouseListItem& row) {
  const GameMain::Owned item = GameMain::owned(row.KeyUnique, GameMain::warehouseItems_New);
  if (!item) return;
  const bool equips = item.row->iItem_EquipType == int(enum_Item_EquipType::Equip);
  if (SimpleNamingCon* tags = SimpleNamingCon::get(); tags && bWarehouesInven)
    tags->ClickItemIcon(item.row, item.item->boundType, row.ItemIcon->object(), equips ? item.item->reinforcement : 0);
  if (bOut && SelectedType == Selected::Whrehouse && Selected_Unique == row.KeyUnique)
    return DeadItemAdd(1, row.KeyUnique);
  if (!bOut) ChangeState(true, true);
  select(Selected::Whrehouse, item.item->unique);
}
void WarehouseUIContainer::select(Selected type, uint64_t unique) {
  SelectedType = type;
  Selected_Unique = unique;
  for (Widget& one : Button_DealAdd) one.dimmed(type == Selected::None);
  drawLists();
  drawDeal();
}
