#include "features/shop/older/NpcShopUIContainer.h"

#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

using bundles::groupOf, bundles::lastGroup;

void BundleGrades::ClickBundleDeleteGrade(int group) { above<NpcShopUIContainer>(*this).ClickBundleDeleteGrade(group); }

void NpcShopUIContainer::onBuilt() {
  UICon_Store::onBuilt();
  older::stand(*BundleDeleteBg, {0.5f, 0.5f}, {-80, 240});
}
void NpcShopUIContainer::fill() {
  UICon_Store::fill();
  ChangeShopState(true);
  refresh();
}
void NpcShopUIContainer::OnItemsChanged() {
  ticked_.clear();
  DealContainerInit();
  showGrades();
}

void NpcShopUIContainer::ClickListItem(SceneObject& object) {
  if (const auto product = object.get<ListItem_Store>()) {
    const int tapped = int(product->DataKey);
    if (bBuy && _iShopIndex == tapped) return listToBuy(tapped, 1);
    ChangeShopState(true);
    _iShopIndex = tapped;
    _infinitScroll_Shop.choose(tapped);
    return refresh();
  }
  const auto cell = object.get<ListItem_Item_S>();
  if (!cell || !canSell(cell->UlDataKey)) return;
  if (whole_) {
    UICon_Store::ClickListItem(object);
    return showGrades();
  }
  if (!bBuy && selected_ == cell->UlDataKey) return listToSell(selected_, 1);
  ChangeShopState(false);
  _iShopIndex = 0;
  _infinitScroll_Shop.choose({});
  selected_ = cell->UlDataKey;
  refresh();
}
void NpcShopUIContainer::DealAdd(int iAddType) {
  constexpr int all = 1000;
  if (bBuy && _iShopIndex)
    listToBuy(_iShopIndex, iAddType == all ? shop::mostToBuy(_iShopIndex, listedWith(_iShopIndex)) : iAddType);
  else if (const ItemLiveData_New* item = bBuy ? nullptr : GameMain::inventoryItems_New.find(selected_))
    listToSell(selected_, iAddType == all ? item->qtx : iAddType);
}

void NpcShopUIContainer::BuyOrSell() {
  if (whole_) return ClickBundleDelete();
  if (deal_.empty()) return tell(tr(bBuy ? "UI.NPCSHOP.MESSAGE.REGISTER_BUY" : "UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
  UICon_Store::BuyOrSell();
}
bool NpcShopUIContainer::RareDealItemCheck() const {
  return std::any_of(deal_.begin(), deal_.end(), [](const DealItem& one) { return bundles::isPrecious(one.unique); });
}
void NpcShopUIContainer::send() {
  const std::function<void()> go = [this] {
    UICon_Store::send();
    if (whole_) SetBundleDeleteState(false);
  };
  if (bBuy || !RareDealItemCheck()) return go();
  ask(*this, tr(whole_ ? "SYSTEM.NPCSHOP.ALL_SELL_RANK_WANNING" : "SYSTEM.NPCSHOP.SELL_RANK_WANNING"), go);
}

// --- bundles

void NpcShopUIContainer::ClickAllSellMode(bool on) {
  ticked_.clear();
  UICon_Store::ClickAllSellMode(on);
  showGrades();
}
void NpcShopUIContainer::showGrades() {
  constexpr const char* names[] = {"UI.Confirm.TradeList.Sale.All.Etc", "Data.Grade.1", "Data.Grade.2", "Data.Grade.3"};
  BundleDeleteBg->setActive(whole_);
  for (int group = 0; group <= lastGroup; ++group) {
    const auto count = std::count_if(deal_.begin(), deal_.end(), [=, this](const DealItem& one) {
      const GameMain::Owned item = GameMain::owned(one.unique);
      return whole_ && item && groupOf(*item.row) == group;
    });
    Widget& name = BundleDeleteBg->Text_BundleDelete_Grade[size_t(group)];
    name = tr(names[group]) + (count ? fmt::format("({})", count) : "");
    UIManager::SetTextColor(ticked_.contains(group) ? enum_TextColor::Yellow : enum_TextColor::White, name);
  }
}
void NpcShopUIContainer::ClickBundleDeleteGrade(int group) {
  if (!whole_) return;
  if (!ticked_.erase(group)) ticked_.insert(group);
  for (const auto& [unique, item] : GameMain::inventoryItems_New) {
    const GameMain::Owned one = GameMain::owned(unique);
    if (!one || groupOf(*one.row) != group || !canSell(unique) || !ItemLiveData_New::CheckCanSellAll(&item)) continue;
    std::erase_if(deal_, [unique = unique](const DealItem& listed) { return listed.unique == unique; });
    if (ticked_.contains(group)) deal_.push_back({.unique = unique, .count = item.qtx});
  }
  refresh();
  showGrades();
}
void NpcShopUIContainer::ClickBundleDelete() {
  if (!whole_) return;
  const int64_t price = total().price;
  if (price < 1) return tell(tr("UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
  ask(*this, tr("SYSTEM.NPCSHOP.ALL_SELL", {{"<PRICE>", grouped(price)}}), [this] { send(); });
}
