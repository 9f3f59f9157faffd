#include "features/exchange/older/ExchangeUIContainer.h"

#include "core/Castles.h"
#include "core/ServerTime.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Clock.h"
#include "features/exchange/ExchangeCon_Register.h"
#include "features/shop/ShopMessages.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

namespace {
constexpr double searchPause = 5;
using Own = ExchangeCon_Register::OwnState;

ExchangeUIContainer* market() { return older::shown<ExchangeUIContainer>(); }

struct InnerTab {
  int detailType;
  const char* name;
};
struct Category {
  const char* name;
  std::vector<InnerTab> tabs;
};
const Category categories[] = {
    {"전체", {}},
    {"무기", {{4, "검"}, {5, "활"}, {6, "부채"}, {7, "석장"}}},
    {"방어구", {{0, "투구"}, {1, "상의"}, {2, "하의"}, {3, "신발"}, {10, "방패"}}},
    {"장신구", {{11, "목걸이"}, {12, "팔찌"}, {13, "반지"}}},
    {"특수장비", {{15, "마패"}}},
    {"소모품", {{20, "회복제"}, {22, "부적"}, {25, "충전권"}, {24, "서한"}}},
    {"기타", {{31, "강화"}, {32, "재료"}, {23, "비급서"}, {33, "상자"}, {26, "신성 부여서"}}}};

const std::vector<std::string> classes{"전체", "일반", "중급", "상급", "희귀", "영웅", "전설", "캐시"},
    jobs{"전체", "검객", "궁수", "도사", "승려"},
    orders{"최근 등록순", "낮은 가격순", "높은 가격순", "낮은 강화순", "높은 강화순"};
}  // namespace

bool exchange::worldTab() {
  const auto* screen = ::market();
  return screen && screen->zone() == ZoneTab::World;
}
std::optional<SoldItem> exchange::soldItem(uint32_t product) {
  const auto* screen = ::market();
  const ExchangeItemData_New* const offer = screen ? screen->mine(product) : nullptr;
  if (!offer) return {};
  return SoldItem{int(offer->m_Price), int(offer->m_ReceiveDia), offer->m_Tax, worldTab()};
}

// --- opening

void ExchangeUIContainer::onBuilt() {
  Image_Badge_Exchange_SaleTab = older::badge(Text_MainTab[MyExchange].object());
  Image_Badge_Exchange_SaleTab->hide();
  Dropdown_Class.options(classes);
  Dropdown_Job.options(jobs);
  Dropdown_Sort.options(orders);
  Dropdown_Class.onChange([this](float line) { wanted_.itemClass = int(line); });
  Dropdown_Job.onChange([this](float line) { wanted_.job = int(line); });
  Dropdown_Sort.onChange([this](float line) { wanted_.sort = int(line); });
  ListItem_Exchange_Search.fill([this](::ListItem_Exchange_Search& row, int i) {
    row.Set(ExchangeItemData_New(dicExchangeItem.at(listed_.at(size_t(i)))));
  });
  ListItem_Exchange_MyRegist.fill([this](::ListItem_Exchange_MyRegist& row, int i) {
    row.Set(ExchangeItemData_New(dicExchangeMyItem.at(dicExchangeMyItem.keys().at(size_t(i)))));
  });
}
void ExchangeUIContainer::Open(const std::string& search) {
  SearchTarget = search;
  UICon::Open();
}
void ExchangeUIContainer::Close() {
  exchange::forgetWaiting();
  OptionCon.hide();
  UICon::Close();
}
void ExchangeUIContainer::onFrame() {
  Image_RefreshCool.fill(float(std::max(0.0, nextSearch_ - Clock::realTime()) / searchPause));
  if (TaxRate != taxNow()) SetTax();  // a castle's new lord has set another
}
void ExchangeUIContainer::OnItemsChanged() { ExchangeInvenContainer->InvenReset(); }

// The goods are those at home in either zone; it tells what a sale there costs.
void ExchangeUIContainer::ClickZoneTab(ZoneTab zone) {
  SearchTarget = SearchInputBg.text();
  choose(zone);
}
void ExchangeUIContainer::choose(ZoneTab zone) {
  wanted_.zone = zone;
  for (size_t i = 0; i < Image_InActive_Zone.size(); ++i) Image_InActive_Zone[i].shown(ZoneTab(i) != zone);
  if (zone == ZoneTab::Local) NetworkMain::Tax();
  SetTax();
  Dropdown_Class.setQuietly(float(wanted_.itemClass));
  Dropdown_Job.setQuietly(float(wanted_.job));
  Dropdown_Sort.setQuietly(float(wanted_.sort));
  OptionCon.hide();
  SetSortText();
  SetExchangeList();
  MainTab(Search);
}
int ExchangeUIContainer::taxNow() const {
  return zone() == ZoneTab::World ? TextDataHolder::GetTextData_Define().number("iTax_World_Basic")
                                  : int(GameMain::iTax_Local);
}
void ExchangeUIContainer::SetTax() {
  TaxRate = taxNow();
  setOrHide(Text_TaxRate, TaxRate ? fmt::format("{}%", TaxRate) : "");
}

void ExchangeUIContainer::ClickMainTab(int tab) { MainTab(tab); }
void ExchangeUIContainer::MainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  Set_Image_Selected(0);
  SearchContainer.shown(tab == Search);
  MyExchangeContainer.shown(tab == MyExchange);
  HistoryContainer.shown(tab == History);
  InnerTabContainer.hide();
  if (tab == Search) {
    nextSearch_ = 0;
    searchAll();
  }
  if (tab == MyExchange) {
    GetExchangeItemMyList();
    ExchangeInvenContainer->InvenTab(ExchangeInvenContainer::All);
  }
}

// --- what he looks for

void ExchangeUIContainer::ClickSearchMainTab(int tab) {
  Set_Image_Selected(0);
  if (tab == All && categories_.picked() == All) return;
  if (tab == All) return searchAll();
  SetSearchMainTab(tab);
  wanted_.category = tab;  // all of it, for who asks anew before he picks a kind
  wanted_.detailType = 0;
}
void ExchangeUIContainer::searchAll() {
  SetSearchMainTab(All);
  wanted_.category = wanted_.detailType = 0;
  wanted_.page = 1;
  SearchInputBg.setQuietly(SearchTarget);
  GetExchangeItemList(true);
}
void ExchangeUIContainer::SetSearchMainTab(int tab) {
  if (!categories_.pick(tab)) return;
  const std::vector<InnerTab>& its = categories[tab].tabs;
  InnerTabContainer.shown(!its.empty());
  for (size_t i = 0; i < Text_InnerTab.size(); ++i) setOrHide(Text_InnerTab[i], i < its.size() ? its[i].name : "");
  for (size_t i = 0; i < Text_SearchTab.size(); ++i) Text_SearchTab[i] = categories[i].name;
}
void ExchangeUIContainer::ClickSearchInnerTab(int place) {
  const int category = categories_.picked();
  const InnerTab& its = categories[category].tabs.at(size_t(place));
  InnerTabContainer.hide();
  Text_SearchTab[size_t(category)] = its.name;
  wanted_.category = category;
  wanted_.detailType = its.detailType;
  wanted_.page = 1;
  SearchInputBg.setQuietly("");
  GetExchangeItemList(false);
}
void ExchangeUIContainer::ItemSearch() {
  if (!due(nextSearch_, searchPause)) return;
  SetSearchMainTab(All);
  wanted_.category = wanted_.detailType = 0;
  wanted_.page = 1;
  GetExchangeItemList(false);
}
void ExchangeUIContainer::ClickPage(int control) {
  Set_Image_Selected(0);
  const int page = wanted_.page + control;
  if (page < 1 || page > LastPage) return;
  wanted_.page = page;
  GetExchangeItemList(false);
}
void ExchangeUIContainer::OptionApply() {
  OptionCon.hide();
  wanted_.page = 1;
  SetSortText();
  GetExchangeItemList(false);
}
void ExchangeUIContainer::SetSortText() {
  Text_Class = "등급 : " + classes.at(size_t(wanted_.itemClass));
  Text_Job = "직업 : " + jobs.at(size_t(wanted_.job));
  Text_Sort = "정렬 : " + orders.at(size_t(wanted_.sort));
}

void ExchangeUIContainer::GetExchangeItemList(bool bRefresh) {
  wanted_.text = SearchInputBg.text();
  if (asked_ && (asked_->category != wanted_.category || asked_->detailType != wanted_.detailType)) wanted_.page = 1;
  if (!bRefresh && asked_ == wanted_) return;
  asked_ = wanted_;
  Obj_NoOffers.hide();
  exchange::askList({.m_iType = int(TradeType::Listings),
                     .strSearch = wanted_.text,
                     .m_wCategorie_1 = uint16_t(wanted_.category),
                     .m_wCategorie_2 = uint16_t(wanted_.detailType),
                     .m_bySort = uint8_t(wanted_.sort),
                     .m_iRequestPageNum = wanted_.page});
}
void ExchangeUIContainer::ExchangeListResult(const SP_Trade_ProductList& page) {
  if (page.m_iWorld != int(ZoneTab::Local)) return;  // today's market asks for more than offers
  dicExchangeItem.clear();
  for (const Trade_Item_New& one : page.m_ProductList)
    if (one.m_ProductID != 0 && dicExchangeItem.add(one.m_ProductID, ExchangeItemData_New::from(one)))
      exchange::reportDouble(dicExchangeItem.at(one.m_ProductID).livedata, page.protocolId, "ExchangeList");
  wanted_.page = std::max(page.m_iCurPage, 1);
  LastPage = std::max(page.m_iLastPage, 1);
  Set_Image_Selected(0);
  SetExchangeList();
  ListItem_Exchange_Search->ResetLine();
}
// The server sorts them by category, he himself by class and job.
void ExchangeUIContainer::SetExchangeList() {
  constexpr int paid = 7;  // the last class
  const int rank = wanted_.itemClass == paid ? int(enum_ItemRank_Vovadu::Cash) : wanted_.itemClass;
  listed_.clear();
  for (const auto& [product, offer] : dicExchangeItem) {
    const auto* const row = items().find(offer.livedata.index);
    const bool fits = row && (!wanted_.itemClass || row->iItem_ItemRank == rank) &&
                      (!wanted_.job || row->iItem_Job >> (wanted_.job - 1) & 1);
    if (fits) listed_.push_back(product);
  }
  ListItem_Exchange_Search.keep(listed_.size());
  ListItem_Exchange_Search.refresh();
  Obj_NoOffers.shown(listed_.empty());
  Text_NoOffers = LastPage > 1 ? "이 페이지에는 없습니다." : "지금은 없습니다.";
  Text_Page = fmt::format("{} / {}", wanted_.page, LastPage);
  usable(Button_Before, wanted_.page > 1);
  usable(Button_After, wanted_.page < LastPage);
}
void ExchangeUIContainer::SearchListItemTimeOut(uint32_t product) {
  if (ListItem_Exchange_Search.chosen() == product) Set_Image_Selected(0);
  if (dicExchangeItem.erase(product)) SetExchangeList();
}
void ExchangeUIContainer::Set_Image_Selected(uint32_t product) {
  ListItem_Exchange_Search.choose(product ? std::optional<int64_t>(product) : std::nullopt);
  product ? ExchangeDetailUIContainer->DetailOpen(dicExchangeItem.find(product)) : ExchangeDetailUIContainer->Close();
}

// --- what he sells

void ExchangeUIContainer::GetExchangeItemMyList() {
  exchange::ask({.m_iType = int(TradeType::MyListings), .strSearch = SearchInputBg.text()});
}
void ExchangeUIContainer::ExchangeMyListResult(const SP_Trade_My_ProductList& list) {
  if (list.m_iWorld != int(ZoneTab::Local)) return;
  dicExchangeMyItem.clear();
  for (const Trade_MyItem_New& one : list.m_MyItemList)
    if (one.m_ProductID != 0 && dicExchangeMyItem.add(one.m_ProductID, ExchangeItemData_New::from(one)))
      exchange::reportDouble(dicExchangeMyItem.at(one.m_ProductID).livedata, list.protocolId, "ExchangeMyList");
  SetExchangeMyList();
}
void ExchangeUIContainer::SetExchangeMyList() {
  ListItem_Exchange_MyRegist.keep(dicExchangeMyItem.size());
  ListItem_Exchange_MyRegist.refresh();
  Obj_NoneSold.shown(dicExchangeMyItem.empty());
  Text_MyExchangeCount = fmt::format("판매등록 : {} / 10", dicExchangeMyItem.size());
  Image_Badge_Exchange_SaleTab->setActive(someEnded());
}
bool ExchangeUIContainer::someEnded() const {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  return std::any_of(dicExchangeMyItem.begin(), dicExchangeMyItem.end(), [now](const auto& one) {
    const int state = one.second.m_iState;
    return state == Own::IsSold || state == Own::TimeIsOver || one.second.m_dwLimitTime < now;
  });
}
void ExchangeUIContainer::MyListItemTimeOut(uint32_t product) {
  if (auto* offer = dicExchangeMyItem.find(product)) offer->m_iState = Own::TimeIsOver;
  SetExchangeMyList();
}

void ExchangeUIContainer::process(TradeType type, uint32_t product) {
  exchange::trade({.m_iType = int(type), .strSearch = SearchInputBg.text(), .m_ProductID = product});
}
void ExchangeUIContainer::ClickMyListItem(uint32_t product) {
  const ExchangeItemData_New* const offer = mine(product);
  if (!offer) return;
  if (offer->m_iState == Own::TimeIsOver) return process(TradeType::Withdraw, product);
  const bool sold = offer->m_iState == Own::IsSold;
  const auto answer = Asker(*this).hears([=, this](bool confirmed) {
    if (confirmed && mine(product)) process(sold ? TradeType::Collect : TradeType::Withdraw, product);
  });
  auto& question = olderDialog<ConfirmManager>();
  sold ? question.SetConfirm_Tax(product, answer)
       : question.SetConfirm(1, "판매를 취소하시겠습니까?\n등록비용은 돌려받을수 없습니다.", answer, "판매 취소");
}
void ExchangeUIContainer::MyListItemProcessResult(uint32_t product) {
  dicExchangeMyItem.erase(product);
  SetExchangeMyList();
  const auto sold = [](const auto& one) { return one.second.m_iState == Own::IsSold; };
  if (std::none_of(dicExchangeMyItem.begin(), dicExchangeMyItem.end(), sold))
    BadgeManager_New::Update_Exchange_Off(ZoneTab::Local);
}

void ExchangeUIContainer::traded(TradeType type, uint32_t product, int result) {
  const bool buys = type == TradeType::Buy;
  if (result != 0) return buys ? ClickRefresh() : GetExchangeItemMyList();  // it isn't as he saw it any more
  if (buys) return SearchListItemTimeOut(product);
  if (type != TradeType::List) return MyListItemProcessResult(product);
  ExchangeDetailUIContainer->Close();
  GetExchangeItemMyList();
}
void ExchangeUIContainer::refresh() { tabs_.picked() == MyExchange ? GetExchangeItemMyList() : ClickRefresh(); }
