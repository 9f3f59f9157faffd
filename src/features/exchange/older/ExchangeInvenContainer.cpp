#include "features/exchange/older/ExchangeInvenContainer.h"

#include "core/Items.h"
#include "core/PlayerState.h"
#include "features/exchange/older/ExchangeUIContainer.h"

void ExchangeInvenContainer::onBuilt() {
  older::spaceCells(*InvenListItem);
  InvenListItem.fill([this](::InvenListItem& row, int i) {
    row.SetListItem(GameMain::inventoryItems_New.find(older::at(listed_, i)), ::InvenListItem::Exchange, false);
  });
}
void ExchangeInvenContainer::InvenTab(int tab) {
  tab_ = tab;
  InvenReset();
  InvenListItem->ResetLine();
}
void ExchangeInvenContainer::InvenReset() {
  Tabs(Text_InvenTab).pick(tab_);
  listed_ = older::onTab(GameMain::inventoryItems_New, tab_);
  InvenListItem.keep(std::max(listed_.size(), size_t(GameMain::inventoryCnt)));
  InvenListItem.refresh();
  Text_InvenCnt = fmt::format("{} / {}", listed_.size(), int(GameMain::inventoryCnt));
}
void ExchangeInvenContainer::ClickListItem(SceneObject& row) {
  above<ExchangeUIContainer>(*this).ExchangeDetailUIContainer->DetailOpen(row.get<::InvenListItem>()->KeyUnique);
}
