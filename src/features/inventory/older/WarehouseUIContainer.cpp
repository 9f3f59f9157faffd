#include "features/inventory/older/WarehouseUIContainer.h"

#include "core/Capacity.h"
#include "core/Wallet.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"

void WarehouseUIContainer::onBuilt() {
  UICon_Storage::onBuilt();
  SceneObject& grid = _infinitScroll->object();
  WarehouseList->object().setParent(grid.parent(), false);
  WarehouseList->object().placement = grid.placement;
  Placement& above = Text_ViewMode.object().placement;  // the keeper
  above.anchorMin = above.anchorMax = above.pivot = {0.5f, 1};
  above.position = {0, -110};
  above.size = {280, 64};
  Text_ViewMode.look("button.plain");
  Text_ViewMode.style().align = Align::Center;
  Text_ViewMode.touchable(true);
  Text_ViewMode.onClick([this] { ClickWarehouseMode(); });
  Text_ViewMode.show();
  WarehouseList.fill([this](WarehouseListItem& row, int place) {
    row.SetListItem(GameMain::warehouseItems_New.find(stored_[size_t(place)]));
    row.boughtAtOnce = [this](ListItem_Store& tapped) { list(uint64_t(tapped.DataKey), StorageMove::Out); };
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
  const std::string title = way_ == StorageMove::Out ? "찾기" : "맡기기";
  _Text_DealTitle = title;
  _Text_BuyBtn = Coin() > 0 ? fmt::format("{} ({}엽전)", title, grouped(Coin())) : title;
  const float load = GameMain::GetInvenWeight(addedWeight());
  Text_Weight = fmt::format("{} {:.2f}%", load < 0.7f ? "가벼움" : load < 0.9f ? "무거움" : "꽉참", load * 100);
  Weight_Fill.color(MainUIContainer::GetWeightColor(load));
  Text_ViewMode = bWarehouesInven ? "인벤토리 모드" : "리스트 모드";
  _infinitScroll->setActive(bWarehouesInven);
  WarehouseList->setActive(!bWarehouesInven);
  WarehouseList.keep(stored_.size());
}
void WarehouseUIContainer::ClickWarehouseMode() {
  bWarehouesInven = !bWarehouesInven;
  refresh();
}

void WarehouseUIContainer::ClickListItem(SceneObject& row) {
  const Ref<WarehouseListItem> line = row.get<WarehouseListItem>();
  if (!line) return UICon_Storage::ClickListItem(row);
  const uint64_t unique = uint64_t(line->DataKey);
  if (unique == selected_) return list(unique, StorageMove::Out);
  selected_ = unique;
  refresh();
  WarehouseList.choose(line->DataKey);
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
  ask(*this, out ? "아이템을 찾겠습니까?" : "보관 하시겠습니까?", [way = way_, deal = deal_] {
    if (way == StorageMove::Out && GameMain::money < int64_t(deal.size()) * WarehouseListItem::fee)
      return tell("엽전이 부족합니다.");
    MoveListed(way, deal);
  });
}
