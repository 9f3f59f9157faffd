// Much is sold at once in the older store: by a tick on each thing, or on a whole group of them.
#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/shop/ShopMessages.h"
#include "features/shop/older/NpcShopUIContainer.h"
#include "ui/dialogs/Questions.h"

namespace {
constexpr const char* names[NpcShopUIContainer::grades] = {"UI.Confirm.TradeList.Sale.All.Etc", "Data.Grade.1",
                                                           "Data.Grade.2", "Data.Grade.3"};
int groupOf(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  return item ? bundles::groupOf(*item.row) : -1;
}
}  // namespace

void NpcShopUIContainer::SetBundleDeleteState(bool bState) {
  if (std::exchange(bBundleDeleteState, bState) != bState) NpcShopReset();
}
void NpcShopUIContainer::untick() {
  ticked_.clear();
  for (Widget& mark : Image_Checkmark_Grade) mark.hide();
  showGrades();
}
void NpcShopUIContainer::showGrades() {
  BundleDeleteBg.shown(bBundleDeleteState && !bBuy);
  Button_Type1_BundleDeleteState.shown(!bBundleDeleteState && !bBuy);
  Button_Type1_BundleDelete.dimmed(ticked_.empty());  // a tap says what is missing
  for (int group = 0; group < grades; ++group) {
    const auto count =
        std::count_if(ticked_.begin(), ticked_.end(), [=](uint64_t unique) { return groupOf(unique) == group; });
    Text_BundleDelete_Grade[size_t(group)] = tr(names[group]) + (count > 0 ? fmt::format("({})", count) : "");
  }
  ScrollRect.refresh();
}

void NpcShopUIContainer::tick(uint64_t unique) {
  if (!ticked_.erase(unique)) ticked_.insert(unique);
  showGrades();
}
void NpcShopUIContainer::ClickBundleDeleteGrade(int group) {
  Widget& mark = Image_Checkmark_Grade[size_t(group)];
  mark.shown(!mark.shown());
  for (const uint64_t unique : carried_) {
    const ItemLiveData_New* const item = GameMain::inventoryItems_New.find(unique);
    if (groupOf(unique) != group || !ItemLiveData_New::CheckCanSell(item) ||
        !ItemLiveData_New::CheckCanDelete(item, false))
      continue;
    mark.shown() ? void(ticked_.insert(unique)) : void(ticked_.erase(unique));
  }
  showGrades();
}

void NpcShopUIContainer::ClickBundleDelete() {
  if (!bBundleDeleteState) return;
  int64_t price = 0;
  for (const uint64_t unique : ticked_)
    if (const GameMain::Owned item = GameMain::owned(unique))
      price += int64_t(item.row->iItem_SellingPrice) * item.item->qtx;
  if (price < 1) return notice(tr("UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
  ask(*this, tr("SYSTEM.NPCSHOP.ALL_SELL", {{"<PRICE>", grouped(price)}}), [this] {
    if (std::none_of(ticked_.begin(), ticked_.end(), bundles::isPrecious)) return sellTicked();
    ask(*this, tr("SYSTEM.NPCSHOP.ALL_SELL_RANK_WANNING"), [this] { sellTicked(); });
  });
}
// Whole piles, at the price that he was told.
void NpcShopUIContainer::sellTicked() {
  std::vector<ItemShopSell> items;
  for (const uint64_t unique : carried_)
    if (const ItemLiveData_New* const item = GameMain::inventoryItems_New.find(unique);
        item && ticked_.contains(unique))
      items.push_back({item->index, item->qtx, unique});
  if (items.empty()) return;  // his bag has changed meanwhile
  NetworkMain::NpcShopSell_New(OpenNpcIndex, items);
  SetBundleDeleteState(false);
}
