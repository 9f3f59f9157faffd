#include "features/exchange/older/ExchangeUIContainer.h"

#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

bool exchange::worldTab() {
  const auto* shown = market();
  return shown && shown->zone() == ZoneTab::World;
}
std::optional<SoldItem> exchange::soldItem(uint32_t product) {
  const auto* shown = market();
  const ExchangeItemData_New* offer = shown ? shown->_exchangeCon_Register->find(product) : nullptr;
  if (!offer) return {};
  return SoldItem{int(offer->m_Price), int(offer->m_ReceiveDia), offer->m_Tax, worldTab()};
}

UICon_Exchange::Shown ExchangeUIContainer::ofKind(SearchMainTab_New category, int detailType) const {
  return {Shown::Listings, category, detailType};
}
void ExchangeUIContainer::askPrice(uint64_t item, const Delegate__Confirm_Exchange_Register& answer) {
  olderDialog<ConfirmManager2>().SetConfirm_Exchange(item, [=](bool confirmed, int count, int price) {
    if (confirmed) answer(item, count, price, 0, {});
  });
}
void ExchangeUIContainer::beforeCollecting(uint32_t product, const std::function<void()>& collect) {
  olderDialog<ConfirmManager>().SetConfirm_Tax(product, Asker(*this).hears([=](bool confirmed) {
    if (confirmed) collect();
  }));
}
