#include "features/exchange/ExchangeCon_ItemList.h"

#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "features/exchange/UICon_Exchange.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/items/ItemTexts.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"
#include "ui/services/TextManage.h"

namespace {
std::string jobOf(int bits) {
  for (int job = 1; job <= 5; ++job)
    if (bits == 1 << (job - 1)) return TextManage::GetJobName(job);
  return "-";
}
}  // namespace

void ListItem_Exchange_IndexList::Set(int item, const TradedKinds::Kind* offers) {
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item);
  DataKey = item;
  itemIcon->SetItemIcon(item, false, 0);
  ui::nameItem(*itemIcon, _text_Name);
  _Text_Job = jobOf(row->iItem_Job);
  _text_Option = exchange::effectOf(item, 0, 1);
  _image_Favorite.shown(exchange::isFavorite(item));
  const uint32_t price = offers ? offers->lowestPrice : 0, count = offers ? offers->offers : 0;
  _text_Minimum_Price = price ? grouped(price) : "-";
  const bool counted = count != 0 || above<UICon_Exchange>(*this).counted();
  _text_InButton = tr("UI.Exchange.Sale.List") + (counted ? fmt::format("({})", count) : "");
  usable(_Button_Saleslist, price != 0);
}
void ListItem_Exchange_IndexList::ClickFavorite() { exchange::markFavorite(int(DataKey)); }
void ListItem_Exchange_IndexList::ClickListItem() {
  above<ExchangeCon_ItemList>(*this)._infinitScroll.choose(DataKey);
  UIManager::UIOpen_DetailItem(int(DataKey), false, 0, enum_UICon_Item_DetailOpenType::BaseInfo);
}
void ListItem_Exchange_IndexList::ClickButon() {
  auto& market = above<UICon_Exchange>(*this);
  const auto& now = market.shown();
  market.go({UICon_Exchange::Shown::Listings, now.category, now.detailType, int(DataKey)});
}

void ListItem_ExchangeCon_Recent_Regist::ClickListItem() {
  above<UICon_Exchange>(*this).Serch_Item_Index(int(DataKey));
}
void ListItem_ExchangeCon_Recommand::Set(int item, const TradedKinds::Kind* offers) {
  ListItem_Exchange_IndexList::Set(item, offers);
  if (const std::string text = TextDataHolder::GetTextData_ItemInfo().find(item)->GetExplain(); !text.empty())
    _text_Option = text;
}

template <class Row>
void NamedKinds<Row>::onBuilt() {
  List_ListItem.fill([this](Row& row, int i) {
    const TradedKinds::Kind& its = named_.at(size_t(i));
    row.Set(its.item, &its);
  });
}
template <class Row>
void NamedKinds<Row>::Open() {
  constexpr double pause = 10, patience = 5;  // seconds
  const auto& market = above<UICon_Exchange>(*this);
  setActive(true);
  if (std::exchange(zone_, market.zone()) != market.zone()) nextRequest_ = 0;
  if (Clock::realTime() < nextRequest_) return;
  nextRequest_ = Clock::realTime() + pause;
  SetData({.m_iWorld = int(zone_)});
  On_EmptyObj.hide();
  On_Loading.show();
  callLater("unanswered", patience, [this] { SetData({.m_iWorld = int(zone_)}); });
  exchange::ask(market.question(TradeType::Recent));
}
template <class Row>
void NamedKinds<Row>::SetData(const SP_TRADE_Recommandation_ItemIndex& told) {
  if (told.m_iWorld != int(zone_)) return;
  cancelCalls("unanswered");
  named_.clear();
  for (const Trade_Item_New& one : told.m_ProductList)
    if (TextDataHolder::GetTextData_ItemInfo().find(int(one.m_ProductID)))
      named_.push_back({.item = int(one.m_ProductID), .offers = one.m_dwLimitTime, .lowestPrice = one.m_Price});
  List_ListItem.count(named_.size());
  On_Loading.hide();
  On_EmptyObj.shown(named_.empty());
}
template class NamedKinds<ListItem_ExchangeCon_Recent_Regist>;
template class NamedKinds<ListItem_ExchangeCon_Recommand>;

void ExchangeCon_ItemList::onBuilt() {
  std::vector<std::string> jobs{"모든 직업"};
  for (int job = 1; job <= 5; ++job) jobs.push_back(TextManage::GetJobName(job));
  Dropdown_Job.options(jobs);
  _infinitScroll.fill([this](ListItem_Exchange_IndexList& row, int i) {
    const int item = items_.at(size_t(i));
    row.Set(item, above<UICon_Exchange>(*this).kinds().find(item));
  });
}
void ExchangeCon_ItemList::begin(bool others) {
  fresh_ |= others;
  if (others) _infinitScroll.choose({});
  Dropdown_Job.setQuietly(0.f);
}
void ExchangeCon_ItemList::list(std::vector<int> items, const char* whenEmpty) {
  const TextData_ItemInfo& all = TextDataHolder::GetTextData_ItemInfo();
  std::erase_if(items, [&](int item) { return !all.find(item); });
  items_ = std::move(items);
  if (std::exchange(fresh_, false))
    _infinitScroll.count(items_.size());
  else
    _infinitScroll.keep(items_.size());
  _infinitScroll.refresh();
  _Obj_ListNone.shown(items_.empty());
  _Text_ListNone = tr(whenEmpty);
}
void ExchangeCon_ItemList::ClickDropDown() { above<UICon_Exchange>(*this).listKinds(); }
