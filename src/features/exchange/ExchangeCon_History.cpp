#include "features/exchange/ExchangeCon_History.h"

#include "core/ServerTime.h"
#include "core/TimeTexts.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/exchange/UICon_Exchange.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

void ListItem_Exchange_History::Set(const ExchangeItemData_New& trade) {
  const bool sold = trade.m_iState != 0;
  DataKey = trade.m_ProductID;
  _itemicon->SetItemIcon(trade.livedata, enum_ItemIcon_Type::Exchange_History);
  _Text_Name = exchange::nameOf(trade.livedata);
  _Text_Price = grouped(trade.m_Price);
  setOrHide(_Text_Each_Price, exchange::eachPrice(trade));
  _Text_Type = tr(sold ? "UI.Exchange.Tap.Sell" : "UI.Exchange.Tap.Buy");
  _Text_Calculate_Price = sold ? grouped(trade.m_ReceiveDia) : "";
  _Image_Calculate_Price.shown(sold);
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  _Text_Time = timeAgoText(now - std::min(now, trade.m_dwLimitTime));
}
void ListItem_Exchange_History::ClickListItem() {
  if (_itemicon->LiveData)
    UIManager::UIOpen_DetailItem(*_itemicon->LiveData, enum_UICon_Item_DetailOpenType::Exchange_History);
}

void ExchangeCon_History::onBuilt() {
  trades_.ask = [this](int page) {
    speed_ = _infinitScroll->ScrollView->velocity;
    exchange::askList(above<UICon_Exchange>(*this).question(TradeType::History, page));
  };
  _infinitScroll.fill([this](ListItem_Exchange_History& row, int i) {
    row.Set(trades_.entries.at(size_t(i)));
    trades_.shows(i);
  });
  callEvery("times", 1, 1, [this] {
    if (object().activeInScene()) _infinitScroll.refresh();
  });
}
void ExchangeCon_History::Open() {
  trades_.entries.clear();
  _infinitScroll.count(0);
  _Obj_ListNone.hide();
  trades_.begin();
}
void ExchangeCon_History::Get(const SP_Trade_Sell_List& page) {
  std::vector<ExchangeItemData_New> trades;
  for (const Trade_Sell_Item& one : page.m_ProductList) {
    if (one.m_ProductID == 0) break;
    if (TextDataHolder::GetTextData_ItemInfo().find(one.m_ItemInfo.iIndex))
      trades.push_back(ExchangeItemData_New::from(one));
    else
      Log::error("아이템 목록에 없는 인덱스  / Data.m_ProductID : {}  / index : {}", one.m_ProductID,
                 one.m_ItemInfo.iIndex);
  }
  if (!trades_.take(page.m_iCurPage, page.m_iLastPage, trades)) return;
  ScrollView& list = *_infinitScroll->ScrollView;
  const bool ranOut = page.m_iCurPage > 1 && !list.moving() && list.normalizedPosition().y <= 0;
  _infinitScroll.keep(trades_.entries.size());
  if (ranOut) list.velocity = speed_;  // only its end has stopped it
  _Obj_ListNone.shown(trades_.entries.empty());
}
