#include "features/cashshop/older/CashShopUIContainer.h"

#include "core/Events.h"
#include "core/Wallet.h"
#include "data/settings/TextData_Define.h"
#include "engine/ui/Taps.h"
#include "features/cashshop/CashShopMessages.h"
#include "features/cashshop/Control_GoodsDetail.h"
#include "features/events/older/EventUIContainer.h"
#include "login/bridges/InAppWebViewController.h"
#include "net/Handler.h"
#include "startup/EndpointUrls.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

using cashshop::Product, cashshop::productOf;

namespace {
const TextData_CashShop& catalogue() { return TextDataHolder::GetTextData_CashShop(); }
constexpr int recommended = 0;  // its first two always show
void notify(const Component& window, const char* key) {
  tell(window, tr(key), [] { Log::log("ComingSoon_ConfirmRecive : True"); });
}

// By then the purchase, the storage and the limits are up to date.
CashShopUIContainer* shop() { return older::shown<CashShopUIContainer>(); }
const net::After onInfo(+[](const SP_CashShopInfo&) {
  if (shop()) shop()->OnInfo();
});
const net::After onConfirm(+[](const SP_Cash_Confirm& reply) {
  if (shop()) shop()->CashConfirm(reply.Result);
});
const net::After onLocker(+[](const SP_CashShopLockerList&) {
  if (shop()) shop()->showStorage();
});
const net::After onLockerOut(+[](const SP_CashShopLockerOut&) {
  if (shop()) shop()->showStorage();
});
const net::Reply onTransfers(+[](const SP_Reply_StoreInfo& reply) {  // can characters be taken elsewhere now?
  if (shop()) shop()->SetServerTab(reply.iReplyStoreInfo != 0);
});
}  // namespace

// --- a product

void ListItem_CashShopGroup::show(const Product& product, bool refused) {
  ListItem_CashShop::show(product, refused);
  Btn_Detail.hide();
}
void ListItem_CashShopGroup::ClickListItem() {
  if (Image_InActive.shown()) return toast(tr("UI.EXCHANGE.SELL.COUNT"));
  above<CashShopUIContainer>(*this).ClickListItem(int(DataKey));
}

// --- the shop

void CashShopUIContainer::onBuilt() {
  const int marks = TextDataHolder::GetTextData_Define().number("CashShopBadge");  // a bit for each tab with news
  for (size_t i = 0; i < tabs; ++i) Badge_Tab[i].shown(marks >> i & 1);
  ListItem_CashShopGroup->fSpacing = 14;
  ListItem_CashShopGroup.fill([this](class ListItem_CashShopGroup& row, int place) {
    const Product& product = *listed_[size_t(place)];
    row.show(product, list_CancelCashItem.contains(product.iCashShop_Index));
  });
}
void CashShopUIContainer::fill() {
  ServerChangeUI->Close();
  CashShopLockerUIContainer->Close();
  CSIDX = 0;
  SetFavorite();
  showStorage();
  CashShopTab(recommended);
  Text_Tab[transfers].hide();
  CashShopUpdate();
  NetworkMain::SendServerMoveList();
}
void CashShopUIContainer::Close() {
  const bool seen = std::none_of(Badge_Tab.begin(), Badge_Tab.end(), [](Widget& mark) { return mark.shown(); });
  if (activeSelf() && seen) BadgeManager_New::OnOffMeNuIcon(enum_MenuIcon_New::CashShop, false);
  UICon::Close();
}
void CashShopUIContainer::onFrame() {
  if (std::exchange(draws_, UIManager::_bGachaUIOpen) && !draws_) CashShopUpdate();  // he has seen what he drew
}
void CashShopUIContainer::CashShopUpdate() {
  NetworkMain::GetCashShopInfo(NetworkMain::sameTab);
  NetworkMain::GetCashShopLockerList();
}
void CashShopUIContainer::OnInfo() {
  refresh();
  showStorage();
}
void CashShopUIContainer::SetFavorite() {
  favorites_.clear();
  for (const auto& [index, product] : catalogue().m_dicTextData_CashShop)
    if (product.iCashShop_Tab == recommended && favorites_.size() < Foverite_ListItem_CashShop.size())
      favorites_.push_back(&product);
}
void CashShopUIContainer::refresh() {
  for (size_t i = 0; i < Foverite_ListItem_CashShop.size(); ++i) {
    Foverite_ListItem_CashShop[i].setActive(i < favorites_.size());
    if (i < favorites_.size())
      Foverite_ListItem_CashShop[i].show(*favorites_[i], list_CancelCashItem.contains(favorites_[i]->iCashShop_Index));
  }
  ListItem_CashShopGroup.refresh();
}

// The last tab waits for the servers that have room: until then the products of the tab before stay.
void CashShopUIContainer::CashShopTab(int tab) {
  const auto sells = [](int tab) {
    const auto& all = catalogue().m_dicTextData_CashShop;
    return std::any_of(all.begin(), all.end(), [=](const auto& one) { return one.second.iCashShop_Tab == tab; });
  };
  if (!sells(tab)) tab = recommended;
  for (int i = 0; i < tabs; ++i) {
    Text_Tab[size_t(i)] = tr(fmt::format("UI.Cashstore.MainTap_{}", i));
    if (i != transfers) Text_Tab[size_t(i)].shown(sells(i));  // the server says whether that one is open
  }
  Badge_Tab[size_t(tab)].hide();
  Button_Reload.shown(tab == transfers);
  Tabs(Text_Tab, TabCheckmark).pick(tab);
  if (tab == transfers) return NetworkMain::SendServerMoveInfo();
  listed_.clear();
  for (const auto& [index, product] : catalogue().m_dicTextData_CashShop)
    if (product.iCashShop_Tab == tab) listed_.push_back(&product);
  ListItem_CashShopGroup.count(listed_.size());
  refresh();
}

// --- a purchase

void CashShopUIContainer::ClickListItem(int index) {
  CSIDX = index;
  const Product* const product = productOf(index);
  if (!product) return;
  if (!cashshop::isTransfer(*product)) return NetworkMain::CashConfirm(index);
  if (ServerChangeUI->SelectServerIndex(index)) ServerChangeUI->Open();
}
void CashShopUIContainer::CashConfirm(int result) {
  const Product* const product = productOf(CSIDX);
  switch (result) {  // today's servers have numbers of their own
    case 0:
      Taps::changes(object());  // a second tap on the product would pay
      return product ? offer(*product) : void();
    case 1:
    case 379: return notify(*this, "UI.CASHSHOP.ERROR.MSG.1");
    case 2:
    case 380: return notify(*this, "UI.CASHSHOP.ERROR.MSG.2");
    case 3:
    case 377:
      list_CancelCashItem.insert(CSIDX);
      refresh();
      return notify(*this, "UI.CASHSHOP.ERROR.MSG.3");
    default: return;
  }
}
void CashShopUIContainer::offer(const Product& product) {
  const auto buy = [index = product.iCashShop_Index](bool confirmed, int count) {
    if (confirmed) cashshop::buy(*productOf(index), count);
  };
  const enum_CoinType money{product.iCashShop_PriceType};
  const int64_t price = cashshop::unitPrice(product);
  if (money != enum_CoinType::Coin && money != enum_CoinType::Pay_Dia && money != enum_CoinType::Mileage) {
    const char* const unit = cashshop::isForMoney(product) ? "원" : "";
    return ask(*this, {.text = product.strCashShop_Name, .value = grouped(price) + unit}, [buy] { buy(true, 1); });
  }

  const cashshop::Discount discount = cashshop::discountOf(product);
  const auto limit = cashshop::limitOf(product);
  ShopOffer terms{.Index = product.iCashShop_Index,
                  .price = int(price),
                  .limitCount = limit ? limit->text() : "",
                  .limitLevel = cashshop::conditionOf(product).text,
                  .priceText = grouped(price),
                  .saleText = fmt::format("-{}%", discount.percent),
                  .timeShown = discount.ends != 0,
                  .bought = limit ? limit->bought : -1};
  if (discount.percent > 0) terms.saleEnds = discount.ends;
  olderDialog<ConfirmManager2>().SetConfirm_CashShop(terms, Asker(*this).hears(buy));
}
void CashShopUIContainer::BuyCashShopResult(const Product& product) {
  refresh();
  if (cashshop::isTransfer(product)) return ServerChangeUIContainer::BuyServerChange();
  if (product.bCashShop_StorageCheck) {
    ClickLockerOpen();
    Taps::comesUp(CashShopLockerUIContainer->object());
  }
  const uint32_t package = uint32_t(product.iCashShop_Index);
  EventData_1* const event = GameMain::dic_EventGrowPackage.find(package);
  if (!event) return;
  event->dwProgressInfo = 1;
  ask(*this, tr("UI.CASHSHOP.SUCCESS.MSG.2"), [this, package] {
    Close();
    older::window<EventUIContainer>().Open(package);
  });
}
void CashShopUIContainer::showStorage() {
  Badge_Storage.shown(!catalogue().StorageData_Empty());
  if (CashShopLockerUIContainer->activeSelf()) CashShopLockerUIContainer->SetLockerList();
}

// --- to another server

// Moves count together, wherever they lead.
void CashShopUIContainer::SetServerTab(bool sold) {
  int moves = 0, most = 0;
  for (const auto& [index, product] : catalogue().m_ServerMapping)
    if (const auto limit = cashshop::limitOf(*product)) {
      moves = std::max(moves, limit->bought);
      most = limit->most;
    }
  Text_Tab[transfers].shown(sold && !catalogue().m_ServerMapping.empty() && (most == 0 || moves < most));
}
void CashShopUIContainer::SetServerList(const SP_ServerMoveInfo& list) {
  ServerChangeUI->SetServerList(list);
  listed_.clear();
  for (const auto& [index, product] : catalogue().m_ServerMapping)
    if (ServerChangeUI->leadsSomewhere(index)) listed_.push_back(product);
  ListItem_CashShopGroup.count(listed_.size());
}
void CashShopUIContainer::ReloadServerList() {
  ServerChangeUI->Close();
  NetworkMain::SendServerMoveInfo();
}

// --- other buttons

void CashShopUIContainer::ClickDetail() {
  if (DEFINE_URL::cafe_url_probability.empty()) return toast(tr("SYSTEM.ERROR.Wait.2"));
  GameMain::InAppWebViewControler.OnClickWebToSafeBrowsing(DEFINE_URL::cafe_url_probability, "");
}
void CashShopUIContainer::ComingSoon() { notify(*this, "SYSTEM.ERROR.Ready"); }

void NetworkMain::SendServerMoveList() {
  Log::log("CM_REQUEST_STORE_INFO : ");
  request(UILock::CashConfirm, CP_Request_StoreInfo{});
}
