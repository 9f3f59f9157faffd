// The older store's strip: what is listed in it, what that comes to, and how it changes hands.
#include "core/Capacity.h"
#include "core/PlayerState.h"
#include "core/Shops.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "features/inventory/Counter.h"
#include "features/mainscreen/older/MainUIContainer.h"
#include "features/shop/ShopMessages.h"
#include "features/shop/older/NpcShopUIContainer.h"
#include "net/Handler.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

using Selected = NpcShopUIContainer::NpcShopSelectedType;

namespace {
using counter::pilesUp;
using Product = _TextData_NPCShopInfo_New;
using Item = _TextData_ItemInfo_New;
const Item* itemOf(int index) { return TextDataHolder::GetTextData_ItemInfo().find(index); }
const Product* productOf(int index) {
  return TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.find(index);
}
bool isTaxed(const Product& product) { return product.iNPCShop_PriceType == int(enum_CoinType::Coin); }
bool paidAlike(const Product& one, const Product& other) {
  return one.iNPCShop_PriceType == other.iNPCShop_PriceType && one.iNPCShop_PriceIndex == other.iNPCShop_PriceIndex;
}
void refuse(const Product& product) {  // he has too little
  toast(isTaxed(product) ? tr("SYSTEM.ERROR.Coin.Use.1")
                         : tr("SYSTEM.ERROR.NOTENOUGHT", {{"<COST>", shop::priceName(product)}}));
}
bool confirmed(bool yes) {
  Log::log("ConfirmRecive : {}", yes ? "True" : "False");
  return yes;
}

const net::After onLimits(+[](const SP_PURCHASE_LIST&) {
  if (auto* const store = older::shown<NpcShopUIContainer>()) store->AllLimitCheck();
});
}  // namespace

void NpcShopUIContainer::notice(const std::string& text) const {
  tell(*this, text, [] { confirmed(true); });
}

int64_t NpcShopUIContainer::unitPrice(const Product& product) const {
  return product.iNPCShop_Price + (isTaxed(product) ? int64_t(product.iNPCShop_Price) * TaxRate / 100 : 0);
}
const Product* NpcShopUIContainer::paidLike() const {
  if (bBuy && !DealItemList.empty()) return productOf(DealItemList[0].Index);
  return products_.empty() ? nullptr : products_[0];
}
int NpcShopUIContainer::listed(uint64_t unique, int product) const {
  for (size_t i = 0; i < DealItemList.size(); ++i)
    if (DealItemList[i].Unique == unique && DealItemList[i].Index == product) return int(i);
  return -1;
}

// --- one more, or as many as possible

void NpcShopUIContainer::DealAdd(int iAddType) {
  const DealItem* const entry = SelectedType == Selected::Deal ? &DealItemList.at(size_t(Selected_Index)) : nullptr;
  if (entry) return DeadItemAdd(iAddType, entry->Index, entry->Unique);
  if (SelectedType == (bBuy ? Selected::Shop : Selected::Inven)) DeadItemAdd(iAddType, Selected_Index, Selected_Unique);
}
void NpcShopUIContainer::DeadItemAdd(int count, int product, uint64_t unique) {
  bBuy ? listToBuy(product, count) : listToSell(unique, count);
}
void NpcShopUIContainer::listToBuy(int product, int count) {
  const Product* const row = productOf(product);
  const Item* const item = row ? itemOf(row->iNPCShop_ItemIndex) : nullptr;
  if (!item) return;
  if (!DealItemList.empty() && !paidAlike(*row, *paidLike())) DealContainerInit();  // one bill, one currency
  const int64_t free = int64_t(GameMain::inventoryLimitWeight) - GameMain::GetInvenTotalWeight() - AdjustWeight();
  if (free < 0) return toast(tr("SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED"));
  const int entry = pilesUp(*item) ? listed(0, product) : -1;
  if (entry < 0 && DealItemList.size() >= places) return toast(tr("SYSTEM.ERROR.CANT_REGISTER"));
  if (entry < 0 && !hasSlotFor(row->iNPCShop_ItemIndex)) return toast(tr("SYSTEM.INVENTORY.ERROR.MSG.1"));

  int64_t most = GameMain::GetMaxNum_BaseOnLimit(product);
  for (const DealItem& one : DealItemList) most -= one.Index == product ? one.Cnt : 0;
  if (item->iItem_Weight > 0) most = std::min(most, free / item->iItem_Weight);
  if (count == asManyAsPossible && pilesUp(*item))
    most = std::min(most, (shop::held(*row) - Coin()) / std::max<int64_t>(unitPrice(*row), 1));
  else
    most = std::min<int64_t>(most, pilesUp(*item) ? count : 1);
  if (entry < 0) {
    if (most < 1) return toast(tr("SYSTEM.ERROR.CANT_REGISTER"));
    return append({.Index = product, .Cnt = int(most)});
  }
  DealItemList[size_t(entry)].Cnt += int(std::max<int64_t>(most, 0));
  DealSelected(size_t(entry), true);
}
void NpcShopUIContainer::listToSell(uint64_t unique, int count) {
  const GameMain::Owned its = GameMain::owned(unique);
  if (!its) return;
  const int held = its.item->qtx, entry = listed(unique, 0);
  if (count == asManyAsPossible) count = held;
  if (entry < 0) {
    if (DealItemList.size() >= places) return;
    const int first = its.row->iItem_EquipType == int(enum_Item_EquipType::Equip) ? 1 : std::min(count, held);
    return first < 1 ? toast(tr("SYSTEM.ERROR.CANT_REGISTER")) : append({.Unique = unique, .Cnt = first});
  }
  int& sold = DealItemList[size_t(entry)].Cnt;
  if (pilesUp(*its.row)) sold = std::min(sold + std::min(count, held), held);
  DealSelected(size_t(entry), true);
}
bool NpcShopUIContainer::hasSlotFor(int item) const {
  const auto wantsSlot = [](int index) {
    const Item* const row = itemOf(index);
    return !row || counter::needsSlot(*row);
  };
  const auto taken = std::count_if(DealItemList.begin(), DealItemList.end(), [&](const DealItem& one) {
    return wantsSlot(productOf(one.Index)->iNPCShop_ItemIndex);
  });
  return !wantsSlot(item) || int64_t(GameMain::inventoryItems_New.size()) + taken < GameMain::inventoryCnt;
}

// --- the strip

void NpcShopUIContainer::append(const DealItem& entry) {
  DealItemList.push_back(entry);
  DealSelected(DealItemList.size() - 1, true);
}
void NpcShopUIContainer::DealSelected(size_t place, bool bScroll) {
  select(Selected::Deal, 0, int(place));
  if (bScroll) counter::showPlace(ScrollRect_Deal, NpcShopDealListItem[0].object(), place);
}
void NpcShopUIContainer::ClickDealItem(int ListArrNum) {
  if (size_t(ListArrNum) >= DealItemList.size()) return;
  if (!isSelected(Selected::Deal, 0, ListArrNum)) return DealSelected(size_t(ListArrNum), false);
  DealItemList.erase(DealItemList.begin() + ListArrNum);
  select(Selected::None);
}
void NpcShopUIContainer::DealContainerInit() {
  DealItemList.clear();
  readFromTop(ScrollRect_Deal);
  select(Selected::None);
}
void NpcShopUIContainer::SetDealList() {
  for (size_t i = 0; i < places; ++i) {
    auto& place = NpcShopDealListItem[i];
    const DealItem one = i < DealItemList.size() ? DealItemList[i] : DealItem{};
    if (const Product* const product = productOf(one.Index))
      place.ItemIcon->SetItemIcon(product->iNPCShop_ItemIndex, product->bNPCShop_ItemBoundType, 0);
    else
      place.ItemIcon->SetItemIcon(GameMain::inventoryItems_New.find(one.Unique));
    const Item* const item = itemOf(place.ItemIcon->index);
    place.ItemIcon->Text_Up = "";
    place.Text_Cnt = item && pilesUp(*item) ? std::to_string(one.Cnt) : "";
  }
}

// What he has bought and lists now counts towards what he may have.
void NpcShopUIContainer::SetLimit(const Product& product, NpcShopListItem& row) const {
  const int* const bought = GameMain::dic_NpcShopInfo_Limit.find(product.iNPCShop_Index);
  if (!bought || product.iCashShop_LimitType1 == 0 || product.iCashShop_LimitType2 == 0) return row.SetLimit(0, 0);
  const int entry = listed(0, product.iNPCShop_Index);
  row.SetLimit(*bought + (entry < 0 ? 0 : DealItemList[size_t(entry)].Cnt), product.iCashShop_LimitCnt);
}
void NpcShopUIContainer::AllLimitCheck() {
  ScrollRect_Shop_List.refresh();
  ScrollRect_Shop_Inven.refresh();
}

// --- what it comes to

int64_t NpcShopUIContainer::Coin() const {
  int64_t sum = 0;
  for (const DealItem& one : DealItemList)
    if (const GameMain::Owned sold = GameMain::owned(one.Unique))
      sum += int64_t(sold.row->iItem_SellingPrice) * one.Cnt;
    else if (const Product* const product = productOf(one.Index))
      sum += int64_t(product->iNPCShop_Price) * one.Cnt;
  const Product* const like = paidLike();
  return bBuy && like && isTaxed(*like) ? sum + TaxRate * sum / 100 : sum;
}
int NpcShopUIContainer::AdjustWeight() const {
  int64_t weight = 0;
  for (const DealItem& one : DealItemList) {
    const Product* const product = productOf(one.Index);
    const Item* const bought = product ? itemOf(product->iNPCShop_ItemIndex) : nullptr;
    if (bought) weight += int64_t(bought->iItem_Weight) * one.Cnt;
    if (const GameMain::Owned sold = GameMain::owned(one.Unique)) weight -= int64_t(sold.row->iItem_Weight) * one.Cnt;
  }
  return int(weight);
}
void NpcShopUIContainer::SetCoin() {
  SetWeight();
  const Product* const like = bBuy ? paidLike() : nullptr;
  Image_Coin.sprite((like ? shop::priceSprite(*like) : UIManager::GetSprite_Goods(enum_CostType::Coin)).name);
  showPrice(Text_Coin, Coin(), like ? shop::held(*like) : Coin());
}
void NpcShopUIContainer::SetWeight() {
  older::showLoad(Text_Weight, Weight_Fill, GameMain::GetInvenWeight(AdjustWeight()),
                  {tr("SYSTEM.WEIGHT_LOW"), tr("SYSTEM.WEIGHT_OVER"), tr("SYSTEM.WEIGHT_MAX")});
}

// --- it changes hands

void NpcShopUIContainer::BuyOrSell() {
  if (DealItemList.empty())
    return notice(tr(bBuy ? "UI.NPCSHOP.MESSAGE.REGISTER_BUY" : "UI.NPCSHOP.MESSAGE.REGISTER_SELL"));
  if (bBuy && shop::held(*paidLike()) < Coin()) return refuse(*paidLike());
  ask(*this, tr(bBuy ? "UI.NPCSHOP.CONFIRM.BUY" : "UI.NPCSHOP.CONFIRM.SELL"), [this](bool yes) {
    if (confirmed(yes)) bBuy ? buy() : sell();
  });
}
void NpcShopUIContainer::buy() {
  if (DealItemList.empty()) return;  // his bag has changed meanwhile
  if (shop::held(*paidLike()) < Coin()) return refuse(*paidLike());
  std::vector<ItemShopBuy> products;
  for (const DealItem& one : DealItemList) products.push_back({one.Index, one.Cnt});
  NetworkMain::NpcShopBuy_New(OpenNpcIndex, OpenNpcFieldUnique, products);
}
void NpcShopUIContainer::sell() {
  const auto send = [this] {
    std::vector<ItemShopSell> items;
    for (const DealItem& one : DealItemList)
      if (const ItemLiveData_New* const item = GameMain::inventoryItems_New.find(one.Unique))
        items.push_back({item->index, std::min(one.Cnt, item->qtx), one.Unique});
    if (!items.empty()) NetworkMain::NpcShopSell_New(OpenNpcIndex, items);
  };
  const bool precious = std::any_of(DealItemList.begin(), DealItemList.end(),
                                    [](const DealItem& one) { return bundles::isPrecious(one.Unique); });
  precious ? ask(*this, tr("SYSTEM.NPCSHOP.SELL_RANK_WANNING"), send) : send();
}
bool NpcShopUIContainer::BuyResult(int iResult) const {
  constexpr int noMoney = 2;
  if (iResult == noMoney)
    notice(tr("SYSTEM.ERROR.BuyError_2"));
  else if (iResult != 0)
    notice(fmt::format("{} ({})", tr("SYSTEM.ERROR.BuyError"), iResult));
  return iResult != 0;
}
bool NpcShopUIContainer::SellResult(int iResult) const {
  if (iResult != 0) notice(fmt::format("{} ({})", tr("UI.STORE.MESSAGE.SellFaild"), iResult));
  return iResult != 0;
}
