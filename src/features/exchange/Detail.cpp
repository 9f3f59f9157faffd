#include "features/exchange/Detail.h"

#include "core/Hub.h"
#include "core/TimeTexts.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/exchange/ExchangeCon_Control_Enrollment.h"
#include "features/exchange/UICon_Exchange.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/itemdetail/UICon_Item_Detail.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ScreenOpeners.h"

namespace {
using Panel = ItemDetailCon_Base;
struct Opened {  // what the player has before his eyes, and where it is offered
  ExchangeItemData_New offer;
  ZoneTab zone{};
};
State<Opened> opened = fresh;

const ExchangeItemData_New* offerOf(const Panel& panel) {
  using enum enum_UICon_Item_DetailOpenType;
  const ExchangeItemData_New& offer = opened.offer;
  const bool its = offer.m_ProductID != 0 && offer.livedata.unique == panel.unique() &&
                   offer.livedata.index == panel.row().iItem_Index;
  return its && (panel.openedBy() == Exchange_Sale || panel.openedBy() == Exchange_MySale) ? &offer : nullptr;
}
ItemDetailCon_ExchangeCon& pricesOf(Panel& panel) {
  return panel._ExchangeInfoCon.object().need<ItemDetailCon_ExchangeCon>();
}
ZoneTab zoneNow() {
  const auto* market = exchange::market();
  return market ? market->zone() : ZoneTab::Local;
}
}  // namespace

// The offer is the one that the window names, whatever the detail shows when the answer comes.
void exchange::buy(Panel& panel) {
  const ExchangeItemData_New* const offer = offerOf(panel);
  if (!offer) return;
  const bool secret = offer->_i32TradeType != 0;
  const ZoneTab zone = opened.zone;
  const std::string message = tr("UI.ItemDetailCon.ExchangeCon.Message"),
                    title = tr("UI.ItemDetailCon.ExchangeCon.Confirm");
  const auto close = [] { UIManager::UIClose(enum_UICon::UICon_Item_Detail); };
  const Asker asker(*GameMain::instance);
  const auto withPassword = asker.hears([=](bool confirmed, uint32_t product, const std::string& password) {
    if (confirmed && exchange::trade(exchange::buying(product, zone, password))) close();
  });
  const auto confirmed = asker.hears([=](bool yes, uint32_t product) {
    if (!yes) return;
    if (secret) return void(UIManager::Confirm_Win_TradePass(withPassword, message, title, product));
    if (exchange::trade(exchange::buying(product, zone))) close();
  });
  UIManager::Confirm_Win_Exchange(confirmed, offer->m_ProductID, offer->livedata, message, title,
                                  tr("UI.ConFirm.Cancel"), tr("UI.ConFirm.Check"), true, grouped(offer->m_Price));
}

std::optional<exchange::Listing> exchange::listingOf(const Panel& panel) {
  const ExchangeItemData_New* const offer = offerOf(panel);
  return offer ? std::optional(Listing{offer->m_ProductID, offer->m_iState}) : std::nullopt;
}
void exchange::showPrices(Panel& panel) { pricesOf(panel).Open(panel.row().iItem_Index, offerOf(panel)); }
void exchange::takeBack(uint32_t product) {
  if (auto* market = exchange::market()) market->_exchangeCon_Register->act(product);
}

void exchange::openDetail(const ExchangeItemData_New& offer, enum_UICon_Item_DetailOpenType type) {
  opened = {offer, zoneNow()};
  UIManager::UIOpen_DetailItem(offer.livedata, type);
}
void exchange::showPrice(const SP_TRADE_PRICE_INFO& price) {
  if (TradeType(price._i32Type) == TradeType::PriceToList) {
    if (auto* dialog = shown<ExcgangeCon_Control_Enrollment>()) dialog->SetMarketPrice(price);
  } else if (auto* detail = shown<UICon_Item_Detail>()) {
    if (detail->main()._ExchangeInfoCon.shown()) pricesOf(detail->main()).SetMarketPrice(price);
  }
}

void ItemDetailCon_ExchangeCon::Open(int item, const ExchangeItemData_New* offer) {
  item_ = item;
  const DetailButton* compare = detailButton(enum_DetailButton::Compare);
  usable(Button_Compare, compare && compare->can(above<Panel>(*this), false));
  for (Widget* price : {&Text_CurMinumimPrice, &Text_LastTradePrice, &Text_MonthPrice}) *price = "...";
  exchange::ask({.m_iWorld = int(zoneNow()), .m_iType = int(TradeType::Price), .m_iItemIndex = item});
  BuyPrice.shown(offer);
  if (!offer) return stopCountdown(Text_LimitTime);
  Text_NowBuyPrice = grouped(offer->m_Price);
  countdown(Text_LimitTime, offer->m_dwLimitTime, {},
            [](uint32_t left) { return timeSpanText(tr("UI.LIMITTIME.ALL_TIME"), left); });
}
void ItemDetailCon_ExchangeCon::SetMarketPrice(const SP_TRADE_PRICE_INFO& price) {
  if (price._i32ItemIndex != item_) return;
  Text_CurMinumimPrice = formatNumber(price._fLowPrice);
  Text_LastTradePrice = formatNumber(price._fLastPrice);
  Text_MonthPrice = formatNumber(price._fAverageMonth);
}
void ItemDetailCon_ExchangeCon::ClickCompareItem() {
  if (const DetailButton* compare = detailButton(enum_DetailButton::Compare))
    if (auto& panel = above<Panel>(*this); compare->can(panel, false)) compare->click(panel);
}
