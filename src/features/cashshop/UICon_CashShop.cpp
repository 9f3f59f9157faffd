#include "features/cashshop/UICon_CashShop.h"

#include "core/Events.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/items/TextData_GachaRateInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/scene/Follow.h"
#include "engine/ui/Taps.h"
#include "features/cashshop/CashShopMessages.h"
#include "features/events/older/EventUIContainer.h"
#include "login/bridges/InAppWebViewController.h"
#include "startup/EndpointUrls.h"
#include "ui/Helpers.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/OlderWindows.h"

using namespace cashshop;

SCREEN(UICon_CashShop, UICon_CashShop, Full, UIMiddle, 0)

namespace {
TextData_CashShop& catalogue() { return TextDataHolder::GetTextData_CashShop(); }
constexpr int recommended = 0, diamonds = 2;  // main tabs

std::vector<int> subTabsOf(int tab) {
  if (tab == recommended) return catalogue().dic_RecommandTabMapping.keys();
  return catalogue().dic_SubTabMapping.get(tab);
}
}  // namespace

void ListItem_CashShopSubTab::ClickListItem() { above<UICon_CashShop>(*this).ClickSubTab(ListArr); }

void UICon_CashShop::onBuilt() {
  SubTabs->fSpacing = 0;
  SubTabs.fill([this](ListItem_CashShopSubTab& tab, int place) {
    const char* name = maintab == recommended ? "UI.Cashstore.RecommandTap_{}" : "UI.Cashstore.SubTap_{}";
    tab.Text_SubTab = tr(fmt::format(fmt::runtime(name), _SubTabList[size_t(place)]));
    tab.Go_SubTabImg.shown(place == subtab);
    UIManager::SetTextColor(place == subtab ? enum_TextColor::Yellow : enum_TextColor::Gray, tab.Text_SubTab);
  });
  CashShop_ItemList->fSpacing = 14;
  CashShop_ItemList.fill([this](ListItem_CashShop& row, int place) {
    const Product& product = *products_[size_t(place)];
    row.show(product, list_CancelCashItem.contains(product.iCashShop_Index));
  });
  follow(*this, PlayData::levelChanged, [this] { CashShop_ItemList.refresh(); });
}

void UICon_CashShop::Server_Open() {
  closePanels();
  NetworkMain::GetCashShopInfo(recommended);
}
void UICon_CashShop::fill() {
  SetTabBadges();
  showMileage();
  Storage_BadgeUpdate();
  if (std::exchange(GameMain::bOpenCashShopFromContents, false))
    ClickWantCashItemOutCashShop(GameMain::iItemIndexOpenCashShopFromContents);
  else  // what the player has asked for himself he has seen
    NetworkMain::iCashShopTab == recommended ? selectTab(recommended) : ClickMainTab(NetworkMain::iCashShopTab);
}
void UICon_CashShop::showMileage() { _MileageText = grouped(GameMain::mileage); }
void UICon_CashShop::Close() {
  const bool seen = std::none_of(Badge_MainTap.begin(), Badge_MainTap.end(), [](Widget& mark) { return mark.shown(); });
  if (activeSelf() && seen) BadgeManager_New::OnOffMeNuIcon(enum_MenuIcon_New::CashShop, false);
  UICon::Close();
}
void UICon_CashShop::closePanels() {
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);
  for (UICon* panel : std::initializer_list<UICon*>{
           Control_Storage.get(), Control_GoodsDetail.get(), Control_GoodsView.get(), Control_ViewDetailComponent.get(),
           Control_ClickViewDetails.get(), Control_Withdraw.get(), Control_ServerChange.get()})
    panel->Close();
}

// --- tabs

// The operator marks tabs by the bits of a number. What the player has seen stays without a mark.
void UICon_CashShop::SetTabBadges() {
  if (std::exchange(badgesSet_, true)) return;
  const std::string* const told = TextDataHolder::GetTextData_Define().find("CashShopBadge");
  const auto marks = told ? readNumber<int>(*told) : std::nullopt;
  if (!told)
    Log::error("Define Error_CashShop_Key_UnContain");
  else if (!marks)
    Log::error("Define Error_CashShop : {}", *told);
  else if (told->size() > Badge_MainTap.size())
    Log::error("Define Error_CashShop_Key .  Check_Length  /  {} / {}", told->size(), Badge_MainTap.size());
  for (size_t i = 0; i < Badge_MainTap.size(); ++i) Badge_MainTap[i].shown(marks.value_or(0) >> i & 1);
}

void UICon_CashShop::ClickMainTab(int tab) {
  selectTab(tab);
  Badge_MainTap[size_t(maintab)].hide();
}
void UICon_CashShop::selectTab(int tab) {
  const auto has = [](int tab) { return !subTabsOf(tab).empty(); };
  const int tabs = int(Text_MainTab.size());
  for (int i = 0; i < tabs; ++i) {
    Text_MainTab[size_t(i)].shown(has(i));
    Text_MainTab[size_t(i)] = tr(fmt::format("UI.Cashstore.MainTap_{}", i));
  }
  if (tab < 0 || tab >= tabs || !has(tab)) tab = 0;
  while (tab < tabs && !has(tab)) ++tab;
  if (tab == tabs) tab = 0;  // nothing is sold
  closePanels();
  maintab = tab;
  Tabs(Text_MainTab, Go_MainTabImg).pick(tab);
  _SubTabList = subTabsOf(tab);
  ClickSubTab(0);
}
void UICon_CashShop::ClickGoldTab() {
  if (activeSelf())
    ClickMainTab(diamonds);
  else
    NetworkMain::iCashShopTab = diamonds;  // it opens there
}

void UICon_CashShop::ClickSubTab(int tab) {
  subtab = tab;
  SubTabs->ChangeDataCnt(int(_SubTabList.size()));
  SubTabs->RefreshListItem();
  products_.clear();
  if (size_t(tab) < _SubTabList.size()) {
    const auto& rows = maintab == recommended ? catalogue().dic_RecommandTabMapping : catalogue().dic_SubTabList;
    products_ = rows.get(_SubTabList[size_t(tab)]);
  }
  std::stable_sort(products_.begin(), products_.end(),
                   [](const Product* a, const Product* b) { return a->iCashShop_Order < b->iCashShop_Order; });
  CashShop_ItemList.choose({});
  CashShop_ItemList.count(products_.size());
}

void UICon_CashShop::ClickWantCashItemOutCashShop(int index) {
  const Product* product = productOf(index);
  const int tab = product ? product->iCashShop_Tab : recommended;
  selectTab(tab);
  if (!product) return;
  const int subTab = tab == recommended ? product->iCashShop_TabType : product->iCashShop_SubTab;
  const auto place = std::find(_SubTabList.begin(), _SubTabList.end(), subTab);
  if (place != _SubTabList.end()) {
    ClickSubTab(int(place - _SubTabList.begin()));
    SubTabs->Go_ScrollView_Align_For_WantDataCount(subtab);
  }
  const auto row = std::find(products_.begin(), products_.end(), product);
  if (row == products_.end()) return;
  CashShop_ItemList.choose(index);
  CashShop_ItemList->Go_ScrollView_Align_For_WantDataCount(int(row - products_.begin()));
}

// --- products

void UICon_CashShop::choose(int product) {
  CSIDX = product;
  if (isTransfer(*productOf(product)))
    NetworkMain::SendServerMoveInfo();  // the player looks at the conditions first
  else
    askForPurchase(product);
}
void UICon_CashShop::askForPurchase(int product) {
  CSIDX = product;
  NetworkMain::CashConfirm(product);
}
void UICon_CashShop::CashConfirm(int result) {
  enum { Fine = 0, SoldOut = 377, TooOften = 379, WrongLevel = 380 };
  switch (result) {
    case Fine:
      Taps::changes(object());
      Taps::asks(Control_GoodsDetail->Button_Buy.object());  // how many he wants he may tap as fast as he likes
      if (const Product* product = productOf(CSIDX)) offer(*product);
      return;
    case SoldOut:
      list_CancelCashItem.insert(CSIDX);
      CashShop_ItemList.refresh();
      return toast(tr("UI.CASHSHOP.ERROR.MSG.3"));
    case TooOften: return toast(tr("UI.CASHSHOP.ERROR.MSG.1"));
    case WrongLevel: return toast(tr("UI.CASHSHOP.ERROR.MSG.2"));
    default: return;
  }
}
void UICon_CashShop::showServers(const SP_ServerMoveInfo& servers) {
  Control_ServerChange->SetServerList(servers);
  if (!Control_ServerChange->SelectServerIndex(CSIDX)) return toast(tr("SYSTEM.ERROR.Wait.1"));
  Control_ServerChange->Open();
}

void UICon_CashShop::showContents(int index) {
  const Product& product = *productOf(index);
  const int first = product.dicCashShop_Product.empty() ? 0 : product.dicCashShop_Product.begin()->first;
  if (isDraw(product) && TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.contains(first))
    UIManager::ConfirmWin_GaChaProb(first);
  else if (Control_ViewDetailComponent::explains(first))
    Control_ViewDetailComponent->Open(first);
  else
    Control_GoodsView->Open(contentsOf(product));
}

void UICon_CashShop::bought(const Product& product) {
  CashShop_ItemList.refresh();
  enum { Tablets = 3, GrowthPackage = 5 };
  const int type = product.iCashShop_GoodsType, index = product.iCashShop_Index;
  if (!isDraw(product) || type == Tablets) toastGood(tr("UI.CASHSHOP.SUCCESS.MSG.1"));
  Log::log("{}", product.bCashShop_StorageCheck ? "보관함 열림" : "보관함 열리지 않음");
  if (product.bCashShop_StorageCheck) {
    Control_Storage->Open();
    Control_Storage->_Obj_NoneList.hide();  // what he has bought is on its way
    Control_Storage->Text_All = "";
    Taps::comesUp(Control_Storage->object());
  }
  if (EventData_1* event = type == GrowthPackage ? GameMain::dic_EventGrowPackage.find(uint32_t(index)) : nullptr) {
    event->dwProgressInfo = 1;
    ask(*this, tr("UI.CASHSHOP.SUCCESS.MSG.2"),
        [index] { older::window<EventUIContainer>().Open(uint32_t(index)); });  // its steps stand there alone
  }
}

// --- storage

void UICon_CashShop::Storage_BadgeUpdate() {
  _Badge_Storage.shown(!catalogue().StorageData_Empty());
  if (Control_Storage->activeSelf()) Control_Storage->SetLockerList();
}
void UICon_CashShop::ClickLockerOpen() { Control_Storage->Open(); }
void UICon_CashShop::ClickWithdraw() { Control_Withdraw->Open(); }

// --- the operator's pages

static void openPage(const std::string& page) {
  if (page.empty()) return toast(tr("SYSTEM.ERROR.Wait.2"));
  GameMain::InAppWebViewControler.OnClickWebToSafeBrowsing(page, "");
}
void UICon_CashShop::ClickRateInfo() { openPage(DEFINE_URL::cafe_url_probability); }  // how likely each draw is
void Control_Withdraw::ClickAgreement() { openPage(DEFINE_URL::cafe_url_cashShopAgree); }
