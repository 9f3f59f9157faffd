#include "features/exchange/UICon_Exchange.h"

#include "core/Castles.h"
#include "core/Items.h"
#include "core/Player.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Clock.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollView.h"
#include "features/exchange/ExchangeCon_Control_Enrollment.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/shop/ShopMessages.h"
#include "ui/framework/Gates.h"

SCREEN(UICon_Exchange, UICon_Exchange, Full, UIMiddle, 0)

using Tab = SearchMainTab_New;

namespace {
constexpr double zonePause = 1.5, refreshPause = 5;
constexpr int books = 40;
State<Ref<UICon_Exchange>> latest = fresh;

const Attach searches(UIManager::searchInExchange.fill, [](UICon& screen, int item) {
  auto& market = dynamic_cast<UICon_Exchange&>(screen);
  if (!UIManager::refusesHidden(enum_UICon::UICon_Exchange)) market.Open();
  if (market.activeSelf()) return market.Serch_Item_Index(item);
  UIManager::PreviousUI = enum_UICon::UICon_Exchange;  // he wasn't led here, so nothing leads him back
});

// The kinds of each category, as they stand below it.
struct SubTab {
  int detailType;
  const char* name;
};
std::vector<SubTab> subTabs(Tab tab) {
  static const std::map<Tab, std::vector<SubTab>> all = {
      {Tab::Weapon,
       {{4, "UI.Exchange.SWORD"},
        {5, "UI.Exchange.BOW"},
        {6, "UI.Exchange.FAN"},
        {7, "UI.Exchange.MONK"},
        {19, "UI.Exchange.DOCTOR"}}},
      {Tab::Armor,
       {{0, "UI.Exchange.CAP"},
        {1, "UI.Exchange.TOP"},
        {2, "UI.Exchange.BOTTOM"},
        {3, "UI.Exchange.SHOES"},
        {10, "UI.Exchange.SHIELD"},
        {15, "UI.Exchange.SHOULDER"},
        {16, "UI.Exchange.GLOVES"}}},
      {Tab::Accessories,
       {{11, "UI.Exchange.NECKLACE"},
        {12, "UI.Exchange.BRACELET"},
        {13, "UI.Exchange.Ring"},
        {18, "UI.Exchange.Toshi"}}},
      {Tab::Material, {{43, "UI.Exchange.Product.Material"}, {45, "UI.Exchange.Upgrade.Material"}}},
      {Tab::Expendables,
       {{79, "UI.Exchange.Product.Sinsung"}, {44, "UI.Exchange.Product.Random_Box"}, {51, "UI.Exchange.Product.Coin"}}},
      {Tab::Consumable,
       {{33, "UI.Exchange.Ability.Rise.Perpetuity"},
        {34, "Data.Item.DetailType.STATGAINER"},
        {55, "Data.Item.DetailType.STATGAINER_Make"},
        {52, "UI.Exchange.Cook"},
        {54, "UI.Exchange.CookMake"},
        {41, "UI.Exchange.Etc"}}}};
  const auto found = all.find(tab);
  std::vector<SubTab> its = found == all.end() ? std::vector<SubTab>{} : found->second;
  if (const size_t own = player::jobColumn(); tab == Tab::Weapon && own < its.size())
    std::rotate(its.begin(), its.begin() + long(own), its.begin() + long(own) + 1);
  return its;
}
}  // namespace

UICon_Exchange* exchange::market() { return latest && latest->activeSelf() ? latest.get() : nullptr; }

void ListItem_ExchangeInnerTab::ClickTab() { above<UICon_Exchange>(*this).ClickSearchInnerTab(DetailType); }

// --- opening

void UICon_Exchange::onBuilt() {
  constexpr int guide = 19;
  Button_Guides.onClick([this] { OpenGuide("guides", guide); });
  offered_.ask = [this](int page) { exchange::askList(question(TradeType::Kinds, page)); };
}
void UICon_Exchange::Open() {
  if (!UIManager::bExchangeCheck && UIManager::iExchangeIndex != 0) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    if (const auto* quest = quests.m_dicTextData_QuestInfo_New.find(UIManager::iExchangeIndex))
      toast(tr("SYSTEM.CAN.START.QUEST", {{"<QUEST_TYPE>", quests.GetQuestTypeName(quest->iQuest_Type)},
                                          {"<QUSET_NAME>", quest->strQuest_Name}}));
    return;
  }
  UICon::Open();
}
void UICon_Exchange::fill() {
  latest = this;
  NetworkMain::Tax();
  _TradeType_Toggle.setQuietly(0.f);
  nextZone_ = Clock::realTime() + zonePause;
  setZone(ZoneTab::Local);
}
void UICon_Exchange::leave() {
  if (_exchangeCon_MultiBuy->activeSelf()) return _exchangeCon_MultiBuy->Close();
  const bool back = UIManager::PreviousUI == enum_UICon::UICon_New_ItemBook;
  Close();
  if (back) UIManager::UIOpen(enum_UICon::UICon_New_ItemBook);
}
void UICon_Exchange::Close() {
  UIManager::PreviousUI = enum_UICon::UICon_Exchange;
  exchange::forgetWaiting();
  UIManager::UIClose(enum_UICon::UICon_Confirm_Enrollment);
  UICon::Close();
}
void UICon_Exchange::onFrame() {
  const auto left = [](double until, double whole) { return float(std::max(0.0, until - Clock::realTime()) / whole); };
  _ChangeButtonCool.fill(left(nextZone_, zonePause));
  Image_Refresh.fill(1 - left(nextRefresh_, refreshPause));
  Button_Refresh.touchable(tabs_.picked() == Search && Clock::realTime() >= nextRefresh_);
}

void UICon_Exchange::ClickZoneTab() {
  if (due(nextZone_, zonePause)) setZone(zone_ == ZoneTab::Local ? ZoneTab::World : ZoneTab::Local);
}
void UICon_Exchange::setZone(ZoneTab zone) {
  zone_ = zone;
  kinds_.read(zone);
  _Text_ExchangeTitle = tr(zone == ZoneTab::World ? "UI.EXCHANGE.WORLD_EXCHANGE" : "UI.EXCHANGE.SERVER_EXCHANGE");
  ClickMainTab(Search);
  showSold();
}

void UICon_Exchange::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  exchange::forgetList();
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  UIManager::UIClose(enum_UICon::UICon_Confirm_Enrollment);
  _exchangeCon_Search->Close();
  _exchangeCon_MultiBuy->Close();
  SearchUIContainer.shown(tab == Search);
  SearchInputBg.shown(tab == Search);
  usable(Button_Refresh, tab == Search);
  MyExchangeUIContainer.shown(tab == MyExchange);
  _exchangeCon_History->object().setActive(tab == History);
  if (tab == MyExchange) return _exchangeCon_Register->Open();
  if (tab == History) return _exchangeCon_History->Open();
  way_.clear();
  unfolded_ = Tab::Null;
  go({});
  readFromTop(Rect_SerchMainTab);
}

// --- what is shown, and the way back

void UICon_Exchange::ClickSearchMainTab(Tab tab) {
  const std::vector<SubTab> its = subTabs(tab);
  const bool folds = !its.empty() && tab == unfolded_;
  unfolded_ = folds ? Tab::Null : tab;
  way_.clear();
  if (tab == Tab::Favorite) return go({});
  go({Shown::Kinds, tab, tab == Tab::Book ? books : its.at(0).detailType});
  if (!its.empty() && !folds) showUnfolded();
}
void UICon_Exchange::ClickSearchInnerTab(int detailType) {
  if (const Shown to{Shown::Kinds, unfolded_, detailType}; to != shown()) go(to);
}

void UICon_Exchange::go(Shown to) {
  if (way_.empty() || way_.back() != to) way_.push_back(to);
  show();
}
void UICon_Exchange::ClickBeforeMode() {
  if (way_.size() < 2) return;
  way_.pop_back();
  show();
}
void UICon_Exchange::ClickRefresh() {
  if (due(nextRefresh_, refreshPause)) refresh();
}
void UICon_Exchange::refresh() {
  if (tabs_.picked() == MyExchange) return askMine();
  if (tabs_.picked() == History) return _exchangeCon_History->Open();
  show();
}
void UICon_Exchange::ClickSpecialTradeList() {
  if (_TradeType_Toggle.on()) Play_Sound("Sound_UI_Check");
  while (way_.size() > 1 && (shown().view == Shown::Listings || shown().view == Shown::Record)) way_.pop_back();
  listed_ = {Shown::Record};  // their counts are of the other offers
  show();                     // the kinds
}
void UICon_Exchange::OptionApply() {
  if (shown().view == Shown::Listings) show();
}

void UICon_Exchange::show() {
  const Shown now = shown();
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  const bool offers = now.view == Shown::Listings || now.view == Shown::Record;
  _exchangeCon_ItemList->object().setActive(!offers);
  _exchangeCon_Sale->object().setActive(offers);
  now.view == Shown::Record ? _exchangeCon_SarchSetting->hide()
                            : _exchangeCon_SarchSetting->begin(now.view == Shown::Listings);
  const auto* item = now.searched() ? TextDataHolder::GetTextData_ItemInfo().find(now.item) : nullptr;
  SearchInputBg = item ? item->GetName(false) : tr("UI.Exchange.Input.Field");
  showTabs();
  if (now.view == Shown::Listings) return _exchangeCon_Sale->showListings(now.item);
  if (now.view == Shown::Record) return _exchangeCon_Sale->showRecord(now.item);
  const bool others = std::exchange(listed_, now) != now || !asksForKinds();
  if (others) {  // else their counts stand until they are told anew
    kinds_.forget();
    counted_ = now.view == Shown::Favorites;
  }
  _exchangeCon_ItemList->begin(others);
  listKinds();
  if (now.view == Shown::Favorites) return askFavorites();
  asksForKinds() ? offered_.begin() : exchange::askList(question(TradeType::LookUp));
}

// The questions about a single kind know no secret offers.
bool UICon_Exchange::asksForKinds() const {
  const auto view = shown().view;
  if (view == Shown::Listings || view == Shown::Record) return false;
  return view == Shown::Kinds || _TradeType_Toggle.on();
}

void UICon_Exchange::showTabs() {
  const Shown& now = shown();
  const std::vector<SubTab> its = subTabs(unfolded_);
  for (size_t i = 0; i < _Text_MainSearchTap.size(); ++i) {
    const bool chosen = !now.searched() && Tab(i) == now.category;
    UIManager::SetTextColor(chosen ? enum_TextColor::Yellow : enum_TextColor::Gray, _Text_MainSearchTap[i]);
    _Img_MainSearchTabSelected[i].shown(chosen);
    _Obj_MainSearchTapArrow[i].shown(!subTabs(Tab(i)).empty());
    _Obj_MainSearchTapArrow[i].object().localRotation = Quat::euler({0, 0, Tab(i) == unfolded_ ? 180.f : 0.f});
  }
  for (size_t i = 0; i < Button_Type1_InnerTab.size(); ++i) Button_Type1_InnerTab[i].object().setLastSibling();
  const int below = unfolded_ == Tab::Null ? 0 : _Text_MainSearchTap[size_t(unfolded_)].object().siblingIndex();
  for (size_t i = 0; i < Button_Type1_InnerTab.size(); ++i) {
    ListItem_ExchangeInnerTab& button = Button_Type1_InnerTab[i];
    button.object().setActive(i < its.size());
    if (i >= its.size()) continue;
    const bool chosen = now.detailType == its[i].detailType;
    button.DetailType = its[i].detailType;
    button._Name = tr(its[i].name);
    UIManager::SetTextColor(chosen ? enum_TextColor::Yellow : enum_TextColor::Gray, button._Name);
    button.Img_InnerTabSelected.shown(chosen);
    button.object().setSiblingIndex(below + 1 + int(i));
  }
}
// What unfolds below the edge comes into sight, as far as its category stays there.
void UICon_Exchange::showUnfolded() {
  SceneObject& list = Rect_SerchMainTab.object();
  rebuildLayout(list);
  const Rect window = list.screenRect(), category = _Text_MainSearchTap[size_t(unfolded_)].object().screenRect(),
             last = Button_Type1_InnerTab[subTabs(unfolded_).size() - 1].object().screenRect();
  const float above = window.y + window.height - category.y - category.height, below = window.y - last.y;
  ScrollView& scroll = list.need<ScrollView>();
  if (const float way = std::min(above, std::max(below, 0.0f)); way != 0)
    scroll.glideTo(scroll.offset() + Vec2{0, way * list.height() / window.height}, 0.2f);
}

// --- questions

CP_Trade_Process UICon_Exchange::question(TradeType type, int page) const {
  const Shown& now = shown();
  CP_Trade_Process what{.m_iWorld = int(zone_), .m_iType = int(type)};
  what.m_iRequestPageNum = page;
  what.m_iItemIndex = type == TradeType::History ? 0 : now.item;
  if (type == TradeType::Record || type == TradeType::LookUp) return what;
  what.m_wCategorie_1 = uint16_t(now.category);
  what.m_wCategorie_2 = now.category == Tab::Favorite ? uint16_t(0) : uint16_t(now.detailType + 1);
  what._i32TradeType = type != TradeType::Recent && _TradeType_Toggle.on();
  _exchangeCon_SarchSetting->apply(what);  // kinds are counted as their offers will be listed
  return what;
}
void UICon_Exchange::askMine() { exchange::ask({.m_iWorld = int(zone_), .m_iType = int(TradeType::MyListings)}); }
void UICon_Exchange::Serch_Item_Index(int item) {
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item);
  if (!row) return;
  if (tabs_.picked() != Search) ClickMainTab(Search);
  unfolded_ = Tab::Null;
  go({Shown::OneKind, Tab::Favorite, row->iItem_DetailType, item});
}
void UICon_Exchange::askFavorites() {
  if (GameMain::tradeFavorite.empty()) return;
  if (asksForKinds()) return offered_.begin();
  for (const int item : GameMain::tradeFavorite) NetworkMain::Exchange_Trade_Favorite_Info(zone_, item);
}

// --- answers

void UICon_Exchange::listKinds() {
  const Shown& now = shown();
  const int job = _exchangeCon_ItemList->job();
  std::vector<int> list;
  if (now.view == Shown::Kinds) list = kinds_.ofType(now.detailType, job);
  if (now.view == Shown::OneKind) list = {now.item};
  if (now.view == Shown::Favorites)
    for (const int item : GameMain::tradeFavorite) {
      const auto* row = items().find(item);  // it may be traded in the other market alone
      if (job == 0 || (row && (row->iItem_Job >> (job - 1) & 1))) list.push_back(item);
    }
  _exchangeCon_ItemList->list(std::move(list),
                              now.view == Shown::Favorites ? "UI.EXCHANGE.ERROR.MSG.2" : "UI.EXCHANGE.ERROR.MSG.3");
  const auto offer = [](auto& panel, bool fits) { fits ? panel.Open() : panel.setActive(false); };
  offer(*_exchangeCon_ItemList->_exchangeCon_Recent_Regist,
        now.view == Shown::Favorites && GameMain::tradeFavorite.empty());
  offer(*_exchangeCon_ItemList->_exchangeCon_Recommand, now.view == Shown::OneKind);
}
void UICon_Exchange::ExchangeListResult(const SP_Trade_ProductList& page) {
  constexpr int ofKinds = 10;
  if (page.m_iWorld == int(zone_)) return _exchangeCon_Sale->GetExchangeListResult(page);
  if (page.m_iWorld != ofKinds + int(zone_) || !asksForKinds()) return;
  std::vector<Trade_Item_New> filled;
  for (const Trade_Item_New& one : page.m_ProductList)
    if (one.m_ProductID != 0) filled.push_back(one);
  const auto* first = filled.empty() ? nullptr : kinds_.find(int(filled[0].m_ProductID));
  const bool ofOthers = first && shown().view == Shown::Kinds && first->detailType != shown().detailType;
  if (ofOthers) return;  // the player has turned to these meanwhile
  if (!offered_.take(page.m_iCurPage, page.m_iLastPage, filled)) return;
  if (page.m_iCurPage == 1) kinds_.forget();
  for (const Trade_Item_New& one : filled) kinds_.learn(int(one.m_ProductID), one.m_dwLimitTime, one.m_Price);
  counted_ = true;
  listKinds();
  offered_.shows(int(offered_.entries.size()));  // at once: all of them are sorted together
}
void UICon_Exchange::ExchangeListResult(const SP_TRADE_PRODUCT_ITEMINDEX& one) {
  if (one.m_iWorld != int(zone_)) return;
  const Trade_Item_New& kind = one.m_ProductList;
  kinds_.learn(int(kind.m_ProductID), kind.m_dwLimitTime, kind.m_Price);
  counted_ = true;
  if (_exchangeCon_ItemList->activeSelf()) _exchangeCon_ItemList->_infinitScroll.refresh();
}
void UICon_Exchange::ReQuest_Recent_RegistItem_Result(const SP_TRADE_Recommandation_ItemIndex& told) {
  _exchangeCon_ItemList->_exchangeCon_Recent_Regist->SetData(told);
  _exchangeCon_ItemList->_exchangeCon_Recommand->SetData(told);
}
void UICon_Exchange::ChangeFavorite() {
  _exchangeCon_ItemList->_exchangeCon_Recommand->List_ListItem.refresh();
  if (shown().view != Shown::Favorites) return _exchangeCon_ItemList->_infinitScroll.refresh();
  listKinds();
  askFavorites();
}
void UICon_Exchange::traded(TradeType type, uint32_t product, int result) {
  _exchangeCon_MultiBuy->ExchangePurchaseResult(product, result);
  if (result == 0 && type == TradeType::Buy) _exchangeCon_Sale->remove(product);
  if (type != TradeType::Buy) _exchangeCon_Register->MyListItemProcessResult(type, product, result);
}

// --- what has changed

int UICon_Exchange::tax() const {
  return zone_ == ZoneTab::World ? GameMain::iTax_WorldExchange : GameMain::iTax_Local;
}
void UICon_Exchange::OnTaxChanged() {
  if (auto* dialog = ::shown<ExcgangeCon_Control_Enrollment>()) dialog->SetTax();
}
void UICon_Exchange::OnItemsChanged() {
  if (tabs_.picked() == MyExchange) _exchangeCon_Register->UpdateItem();
}
void UICon_Exchange::OnBadges() {
  showSold();
  if (activeSelf() && tabs_.picked() == MyExchange && _obj_Badge_Parent_MainTap[MyExchange].shown()) askMine();
}
void UICon_Exchange::showSold() {
  const bool sold = zone_ == ZoneTab::World ? BadgeManager_New::_bIsHasTradeSellResult_World
                                            : BadgeManager_New::_bIsHasTradeSellResult_Local;
  _obj_Badge_Parent_MainTap[MyExchange].shown(sold);
}
void UICon_Exchange::ClickSearch() {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  _exchangeCon_Search->Open();
}
