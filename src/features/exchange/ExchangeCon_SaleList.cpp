#include "features/exchange/ExchangeCon_SaleList.h"

#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "features/exchange/Detail.h"
#include "features/exchange/UICon_Exchange.h"
#include "ui/dialogs/ScreenOpeners.h"

namespace {
constexpr size_t mostMarked = 10;

template <class Records>
std::vector<ExchangeItemData_New> offersFrom(const Records& records) {
  std::vector<ExchangeItemData_New> offers;
  for (const auto& one : records)
    if (one.m_ProductID != 0 && items().find(one.m_ItemInfo.iIndex)) offers.push_back(ExchangeItemData_New::from(one));
  return offers;
}
}  // namespace

// --- a row

void ListItem_Exchange_Sale::Set(const ExchangeItemData_New& offer, bool past, bool marked) {
  const ItemLiveData_New& item = offer.livedata;
  DataKey = offer.m_ProductID;
  ItemIcon->SetItemIcon(item);
  Text_Name = exchange::nameOf({.index = item.index, .boundType = item.boundType});  // the icon tells the rest
  Text_ItemOption = exchange::effectOf(item.index, item.reinforcement, std::max(1, item._iQuelity));
  Text_TotalDia = grouped(offer.m_Price);
  setOrHide(Text_EachDia, exchange::eachPrice(offer));
  _Obj_SpecialExchangeFlag.shown(offer._i32TradeType == 1);
  Button_MultiBuy.shown(!past);
  Obj_Checkmark.shown(marked);
  if (past) {
    stopCountdown(Text_Time);
    const uint32_t now = GameMain::GetTImestampNowRealTime();
    Text_Time = timeAgoText(now - std::min(now, offer.m_dwLimitTime));
    return;
  }
  countdown(
      Text_Time, offer.m_dwLimitTime,
      [row = Ref<ListItem_Exchange_Sale>(this), product = offer.m_ProductID] {
        if (row) above<ExchangeCon_SaleList>(*row).remove(product);
      },
      timeLeftText);
}
void ListItem_Exchange_Sale::ClickListItem() {
  auto& list = above<ExchangeCon_SaleList>(*this);
  const auto* offer = list.find(uint32_t(DataKey));
  if (!offer) {  // it was sold before
    if (ItemIcon->LiveData)
      UIManager::UIOpen_DetailItem(*ItemIcon->LiveData, enum_UICon_Item_DetailOpenType::Exchange_History);
    return;
  }
  list._infinitScroll.choose(DataKey);
  exchange::openDetail(*offer, enum_UICon_Item_DetailOpenType::Exchange_Sale);
}
void ListItem_Exchange_Sale::ClickMultiBuy() { above<ExchangeCon_SaleList>(*this).mark(uint32_t(DataKey)); }

// --- the lists

void ExchangeCon_SaleList::onBuilt() {
  offers_.ask = [this](int page) {
    exchange::askList(above<UICon_Exchange>(*this).question(TradeType::Listings, page));
  };
  past_.ask = [this](int page) { exchange::askList(above<UICon_Exchange>(*this).question(TradeType::Record, page)); };
  _infinitScroll.fill([this](ListItem_Exchange_Sale& row, int i) {
    const ExchangeItemData_New offer = offers_.entries.at(size_t(i));
    row.Set(offer, false, isMarked(offer.m_ProductID));
    offers_.shows(i);
  });
  _infinitScroll_Before.fill([this](ListItem_Exchange_Sale& row, int i) {
    row.Set(past_.entries.at(size_t(i)), true, false);
    past_.shows(i);
  });
  callEvery("times", 1, 1, [this] {
    if (_Obj_HistoryList.shown() && object().activeInScene()) _infinitScroll_Before.refresh();
  });
}
void ExchangeCon_SaleList::begin(int item, bool past) {
  item_ = item;
  marked_.clear();
  offers_.entries.clear();
  past_.entries.clear();
  _infinitScroll.choose({});
  _infinitScroll.count(0);
  _infinitScroll_Before.count(0);
  _Obj_ListNone.hide();
  _Obj_CurSaleList.shown(!past);
  _Obj_HistoryList.shown(past);
  Image_MultyBuyButton.shown(!past);
  Button_All.shown(!past);
  Text_ShowMode = tr(past ? "UI.EXCHANGE.CUR.SELL.LIST" : "UI.Exchange.Past.Record");
  showMarks();
}
void ExchangeCon_SaleList::showListings(int item) {
  begin(item, false);
  offers_.begin();
}
void ExchangeCon_SaleList::showRecord(int item) {
  begin(item, true);
  past_.begin();
}
void ExchangeCon_SaleList::GetExchangeListResult(const SP_Trade_ProductList& page) {
  const auto offers = offersFrom(page.m_ProductList);
  const bool ofAnother = item_ && !offers.empty() && offers[0].livedata.index != item_;
  if (!_Obj_CurSaleList.shown() || ofAnother) return;
  if (!offers_.take(page.m_iCurPage, page.m_iLastPage, offers)) return;
  for (const ExchangeItemData_New& one : offers)
    exchange::reportDouble(one.livedata, SP_Trade_ProductList::protocolId, "ExchangeList");
  page.m_iCurPage == 1 ? _infinitScroll.count(offers_.entries.size()) : _infinitScroll.keep(offers_.entries.size());
  _Obj_ListNone.shown(offers_.entries.empty());
  showMarks();
}
void ExchangeCon_SaleList::GetIndexHistory(const SP_Trade_Index_Log_List& page) {
  if (!_Obj_HistoryList.shown() || page._i32ItemIndex != item_) return;
  if (!past_.take(page.m_iCurPage, page.m_iLastPage, offersFrom(page.m_ProductList))) return;
  _infinitScroll_Before.keep(past_.entries.size());
  _Obj_ListNone.shown(past_.entries.empty());
}
void ExchangeCon_SaleList::remove(uint32_t product) {
  if (!offers_.find(product)) return;
  offers_.remove(product);
  std::erase(marked_, product);
  _infinitScroll.keep(offers_.entries.size());
  _infinitScroll.refresh();
  _Obj_ListNone.shown(offers_.entries.empty());
  showMarks();
}

void ExchangeCon_SaleList::ClickBeforeList() { above<UICon_Exchange>(*this).ClickBeforeMode(); }
void ExchangeCon_SaleList::ClickChangeShomode() {
  if (const auto& list = _Obj_HistoryList.shown() ? past_ : offers_; list.waits() && list.entries.empty())
    return;  // what he has turned to is on its way
  using Shown = UICon_Exchange::Shown;
  auto& market = above<UICon_Exchange>(*this);
  Shown to = market.shown();
  to.view = to.view == Shown::Record ? Shown::Listings : Shown::Record;
  market.go(to);
}

// --- several at once

bool ExchangeCon_SaleList::isMarked(uint32_t product) const { return holds(marked_, product); }
bool ExchangeCon_SaleList::join(const ExchangeItemData_New& offer) {
  if (offer._i32TradeType == 1) return toast("특수 거래 아이템은 동시 구매가 불가능합니다."), false;
  if (marked_.size() >= mostMarked) return toast(tr("UI.EXCHANGE.ERROR.MSG.8")), false;
  marked_.push_back(offer.m_ProductID);
  return true;
}
void ExchangeCon_SaleList::mark(uint32_t product) {
  if (isMarked(product))
    std::erase(marked_, product);
  else if (const auto* offer = find(product))
    join(*offer);
  showMarks();
}
void ExchangeCon_SaleList::ClickMultyBuyCheck() {
  if (marked_.empty())
    for (size_t i = 0; i < std::min(mostMarked, offers_.entries.size()); ++i) join(offers_.entries[i]);
  else
    marked_.clear();
  showMarks();
}
void ExchangeCon_SaleList::showMarks() {
  _infinitScroll.refresh();
  Text_MultyBuy = fmt::format("{} {} / {}", tr("UI.Exchange.Purchase.Multiple"), marked_.size(), mostMarked);
  Obj_MultyBuyCheck.shown(!offers_.entries.empty() && marked_.size() >= offers_.entries.size());
  usable(Button_All, !offers_.entries.empty());
  usable(Image_MultyBuyButton, !marked_.empty());
}
void ExchangeCon_SaleList::ClickMultyBuy() {
  std::vector<ExchangeItemData_New> chosen;
  for (const uint32_t product : marked_) chosen.push_back(*find(product));
  above<UICon_Exchange>(*this)._exchangeCon_MultiBuy->Open(chosen);
}
