#include "features/exchange/older/ExchangeInvenContainer.h"

#include "core/Items.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/exchange/older/ExchangeUIContainer.h"

void ExchangeInvenContainer::onBuilt() {
  InvenListItem->fSpacing = 10;
  InvenListItem.fill([this](::InvenListItem& row, int i) {
    const uint64_t unique = size_t(i) < listed_.size() ? listed_[size_t(i)] : 0;
    row.SetListItem(GameMain::inventoryItems_New.find(unique), ::InvenListItem::Exchange, false);
  });
}
void ExchangeInvenContainer::InvenTab(int tab) {
  tab_ = tab;
  InvenReset();
  InvenListItem->ResetLine();
}
void ExchangeInvenContainer::InvenReset() {
  lightTab({&Text_InvenTab[All], &Text_InvenTab[Equip], &Text_InvenTab[Etc]}, tab_);
  listed_ = GameMain::inventoryItems_New.keys();
  std::erase_if(listed_, [this](uint64_t unique) {
    const GameMain::Owned item = GameMain::owned(unique);
    const bool worn = item && item.row->iItem_EquipType == int(enum_Item_EquipType::Equip);
    return !item || (tab_ != All && worn != (tab_ == Equip));
  });
  InvenListItem.keep(std::max(listed_.size(), size_t(GameMain::inventoryCnt)));
  InvenListItem.refresh();
  Text_InvenCnt = fmt::format("{} / {}", listed_.size(), int(GameMain::inventoryCnt));
}
void ExchangeInvenContainer::ClickListItem(SceneObject& row) {
  above<ExchangeUIContainer>(*this).ExchangeDetailUIContainer->DetailOpen(row.get<::InvenListItem>()->KeyUnique);
}
