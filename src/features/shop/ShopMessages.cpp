#include "features/shop/ShopMessages.h"

#include "core/Capacity.h"
#include "core/Castles.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/QuickSlots.h"
#include "features/shop/UICon_Store.h"
#include "features/shop/older/NpcShopUIContainer.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/Refresh.h"

namespace {
const net::Reply onBuy(&NetworkProcess::ReceiveShopBuy), onBuyAll(&NetworkProcess::ReceiveShopBuyAll),
    onSell(&NetworkProcess::ReceiveShopSell), onTargets(&NetworkProcess::ReceiveRequestShopAutoList),
    onTargetsSaved(&NetworkProcess::ReceiveSetShopAutoList), onTax(&NetworkProcess::ReceiveTax);
const net::Handler onLimits(&NetworkProcess::ReceiveNPCShopLimit);

// What the last requests named: the replies don't, and the store may have closed meanwhile.
State<ItemShopBuy> asked = fresh;
State<std::vector<ItemShopSell>> sold = fresh;

void take(const ItemInfo_New& received) {  // with the stack's new total
  if (received.i64unique == 0) return;
  const bool isNew = !GameMain::inventoryItems_New.contains(received.i64unique);
  GameMain::inventoryItems_New.set(received.i64unique, ItemLiveData_New::from(received));
  if (isNew) NetworkProcess::QuickSlotCheck(received.i64unique);
}
// The older store tells it in words of its own.
bool refused(int result, bool (NpcShopUIContainer::*inItsWords)(int) const) {
  const auto* const store = older::shown<NpcShopUIContainer>();
  return store ? (store->*inItsWords)(result) : failed(result);
}
void dealIsDone() {
  if (auto* store = shown<UICon_Store>()) store->DealContainerInit();
}
}  // namespace

void NetworkMain::NpcShopBuy_New(int npcIndex, FieldId fieldUnique, const ItemShopBuy& product) {
  const auto* row = TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.find(product.iProductID);
  const auto* item = row ? TextDataHolder::GetTextData_ItemInfo().find(row->iNPCShop_ItemIndex) : nullptr;
  if (!item || product.iProductCnt < 1) return toast(tr("UI.SHOP.ERROR.MSG.5"));
  if (GameMain::GetInvenTotalWeight() + int64_t(item->iItem_Weight) * product.iProductCnt >
      GameMain::inventoryLimitWeight)
    return toast(tr("SYSTEM.ERROR.Heavy"));
  if (shop::unitPrice(*row) * product.iProductCnt > shop::held(*row))
    return toast(tr("SYSTEM.ERROR.NOTENOUGHT", {{"<COST>", shop::priceName(*row)}}));
  asked = product;
  Log::log("CM_SHOP_BUY : {}{}", npcIndex, int64_t(GameMain::money));
  request(UILock::NpcShopBuy,
          CP_ShopBuy{.iNpcIndex = npcIndex, .uNpcFieldUnique = fieldUnique, .ItemShopBuy = product});
}
void NetworkMain::NpcShopBuy_New(int npcIndex, FieldId fieldUnique, std::span<const ItemShopBuy> products) {
  if (std::none_of(products.begin(), products.end(), [](const ItemShopBuy& one) { return one.iProductCnt > 0; }))
    return toast(tr("UI.SHOP.ERROR.MSG.5"));
  CP_SHOPBUY_ALL all{.iNpcIndex = npcIndex, .npcFieldUnique = fieldUnique};
  std::copy_n(products.begin(), std::min(products.size(), all.itemShopBuy.size()), all.itemShopBuy.begin());
  Log::log("CM_SHOPBUY_ALL : {}{}", npcIndex, int64_t(GameMain::money));
  request(UILock::NpcShopBuy_All, all);
}
void NetworkMain::NpcShopSell_New(int npcIndex, std::span<const ItemShopSell> items) {
  if (std::none_of(items.begin(), items.end(), [](const ItemShopSell& one) { return one.iItemCnt > 0; }))
    return Log::log("NpcShopSell_New 판매 개수 0개 요청중");
  CP_ShopSell all{.iNpcIndex = npcIndex};
  const size_t count = std::min(items.size(), all.ItemShopSell.size());
  std::copy_n(items.begin(), count, all.ItemShopSell.begin());
  sold = {items.begin(), items.begin() + ptrdiff_t(count)};
  Log::log("CM_SHOP_SELL : {}", npcIndex);
  request(UILock::NpcShopSell, all);
}

void NetworkProcess::ReceiveShopBuy(const SP_ShopBuy& bought) {
  dealIsDone();
  if (failed(bought.iResult)) return;
  take(bought.ItemInfo);
  if (int* count = GameMain::dic_NpcShopInfo_Limit.find(asked.iProductID)) *count += asked.iProductCnt;
  UIManager::UpdateItem();
  toastGood(tr("UI.STORE.MESSAGE.Buy"));
}
void NetworkProcess::ReceiveShopBuyAll(const SP_SHOPBUY_ALL& bought) {
  if (refused(bought.iResult, &NpcShopUIContainer::BuyResult)) return;  // the player may change his list
  for (const ItemInfo_New& item : bought.itemInfo) take(item);
  for (const ItemShopBuy& limited : bought.ItemShopBuyLimit)
    if (int* count = GameMain::dic_NpcShopInfo_Limit.find(limited.iProductID)) *count = limited.iProductCnt;
  dealIsDone();
  UIManager::UpdateItem();
  toastGood(tr("UI.STORE.MESSAGE.Buy"));
}

void NetworkProcess::ReceiveShopSell(const SP_ShopSell& result) {
  const std::vector<ItemShopSell> items = std::exchange(sold, {});
  if (refused(result.iResult, &NpcShopUIContainer::SellResult)) return;
  std::vector<ItemLeft> left;
  for (const ItemShopSell& one : items)
    if (const ItemLiveData_New* item = GameMain::inventoryItems_New.find(one.u64ItemUnique))
      left.push_back({one.u64ItemUnique, item->qtx - one.iItemCnt});
    else
      toast(fmt::format("{} : {} : {}", tr("UI.STORE.MESSAGE.SellFaild"), one.u64ItemUnique, result.iResult));
  ItemDelete_New_Many(0, left);
  if (auto* store = shown<UICon_Store>()) store->ClickAllSellMode(false);
  UIManager::UpdateItem();
  if (!left.empty()) toastGood(tr("UI.STORE.MESSAGE.Sell"));
}

void NetworkProcess::ReceiveNPCShopLimit(const SP_PURCHASE_LIST& limits) {
  shop::takeLimits(limits._stNPCShopLimitList);
  if (auto* store = shown<UICon_Store>()) store->OnItemsChanged();
}

void NetworkMain::RequestShopAutoList() { request(UILock::GetShopBuyList, CP_RequestShopAutoList{}); }
void NetworkMain::SetShopAutoList(FieldId trader, std::span<const int> products, std::span<const int> counts) {
  CP_SET_SHOPAUTOLIST list{._i32TargetFieldunique = trader};
  std::copy_n(products.begin(), std::min(products.size(), list.iProductID.size()), list.iProductID.begin());
  std::copy_n(counts.begin(), std::min(counts.size(), list.iProductCnt.size()), list.iProductCnt.begin());
  Log::log("SetShopAutoList");
  request(UILock::NpcShopBuy, list);
}
void NetworkProcess::ReceiveRequestShopAutoList(const SP_RequestShopAutoList& targets) {
  if (auto* store = shown<UICon_Store>()) store->SetAutoShopIndex(targets.iProductID, targets.iProductCnt);
}
void NetworkProcess::ReceiveSetShopAutoList(const SP_SET_SHOPAUTOLIST& result) {
  if (failed(result.iResult)) return;
  if (auto* store = shown<UICon_Store>()) store->ChangeAutoShopList();
  toastGood(tr("UI.STORE.MESSAGE.SetBuyList"));
}

void NetworkMain::Tax() {
  Log::log("CM_TAX : ");
  request(UILock::CP_Tax, CP_Tax{});
}
void NetworkProcess::ReceiveTax(const SP_Tax& rates) {
  const auto rate = [&](int place) { return int(rates.uiTax >> place & 31); };  // percent
  GameMain::iTax_Local = rate(0);
  GameMain::iTax_NpcShop = rate(8);
  GameMain::iTax_Tranning = rate(16);
  GameMain::iTax_WorldExchange = rate(24);
  UIManager::Update_Tax();
}
