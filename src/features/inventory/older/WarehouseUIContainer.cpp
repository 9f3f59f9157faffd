#include "features/inventory/older/WarehouseUIContainer.h"

#include "core/Wallet.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

void WarehouseUIContainer::onBuilt() {
  UICon_Storage::onBuilt();
  WarehouseList.fill([this](WarehouseListItem& row, int place) {
    row.SetListItem(GameMain::warehouseItems_New.find(stored_[size_t(place)]));
    row.Image_Selected.shown(row.UlDataKey == selected_);
  });
}
void WarehouseUIContainer::fill() {
  bWarehouesInven = true;
  UICon_Storage::fill();
}

int WarehouseUIContainer::Coin() const {
  return way_ == StorageMove::Out ? int(deal_.size()) * WarehouseListItem::fee : 0;
}
void WarehouseUIContainer::refresh() {
  UICon_Storage::refresh();
  showPrice(Text_Coin, Coin(), GameMain::Money);
  Text_ViewMode = bWarehouesInven ? "인벤토리 모드" : "리스트 모드";
  _infinitScroll->setActive(bWarehouesInven);
  WarehouseList->setActive(!bWarehouesInven);
  WarehouseList.keep(stored_.size());
}
void WarehouseUIContainer::ClickWarehouseMode() {
  bWarehouesInven = !bWarehouesInven;
  refresh();
}

void WarehouseUIContainer::DealAdd(int iAddType) {
  constexpr int all = 1000;
  const bool stored = GameMain::warehouseItems_New.contains(selected_);
  const ItemLiveData_New* item = GameMain::ownedAnywhere(selected_);
  if (!item) return;
  ChangeStorageState(stored ? StorageMove::Out : StorageMove::In);
  const int left = item->qtx - deal_.get(selected_);
  DeadItemAdd(selected_, iAddType == all ? left : std::min(iAddType, left));
}

void WarehouseUIContainer::KeepOrOut() {
  const bool out = way_ == StorageMove::Out;
  if (deal_.empty()) return tell(out ? "찾을 아이템을 올려주세요." : "보관할 아이템을 올려주세요.");
  ask(*this, out ? "아이템을 찾겠습니까?" : "보관 하시겠습니까?",
      std::function<void()>([this, way = way_, deal = deal_] {
        if (way == StorageMove::Out && GameMain::Money < int64_t(deal.size()) * WarehouseListItem::fee)
          return tell("엽전이 부족합니다.");
        MoveListed(way, deal);
      }));
}
