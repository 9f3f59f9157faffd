#pragma once
#include "features/exchange/older/ExchangeDetailUIContainer.h"
#include "features/exchange/older/ExchangeInvenContainer.h"
#include "features/exchange/older/ExchangeOffers.h"
#include "ui/Helpers.h"

// The older market of the players: whatever is offered of a kind, page by page, and what the player sells himself.
class ExchangeUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  enum ExchangeTab { Search, MyExchange, History };
  enum SearchMainTab { All, Weapon, Armor, Accessories, OtherEquip, Consum, ETC };
  using OfferMap = OrderedMap<uint32_t, ExchangeItemData_New>;  // by their product's number

  Widgets Image_InActive_Zone{this, "Image_InActive_Zone", 2};
  Widgets Text_MainTab{this, "Text_MainTab", 3}, TabCheckmark{this, "TabCheckmark", 3};
  Widgets Text_SearchTab{this, "Text_SearchTab", 7}, SearchTabCheckmark{this, "SearchTabCheckmark", 7};
  Widgets Text_InnerTab{this, "Text_InnerTab", 5};
  WIDGETS(Text_TaxRate, SearchContainer, MyExchangeContainer, InnerTabContainer, SearchInputBg, Image_RefreshCool,
          Text_Page, Text_MyExchangeCount, HistoryContainer, Obj_NoOffers, Text_NoOffers, Obj_NoneSold, Button_Before,
          Button_After)
  WIDGETS(Text_Class, Text_Job, Text_Sort, OptionCon, Dropdown_Class, Dropdown_Job, Dropdown_Sort)
  Rows<::ListItem_Exchange_Search> ListItem_Exchange_Search{this, "ListItem_Exchange_Search"};
  Rows<::ListItem_Exchange_MyRegist> ListItem_Exchange_MyRegist{this, "ListItem_Exchange_MyRegist"};
  Child<::ExchangeInvenContainer> ExchangeInvenContainer{this, "ExchangeInvenContainer"};
  Child<::ExchangeDetailUIContainer> ExchangeDetailUIContainer{this, "ExchangeDetailUIContainer"};
  CLICKS(ItemSearch, ClickRefresh, OptionOpen, OptionApply, ClickPage)
  CLICKS_EACH(2, ClickZoneTab)
  CLICKS_EACH(3, ClickMainTab)
  CLICKS_EACH(7, ClickSearchMainTab)
  CLICKS_EACH(5, ClickSearchInnerTab)

  void onBuilt() override;
  void Open() override { Open(""); }
  void Open(const std::string& search);  // looks for what bears this name
  void fill() override { choose(ZoneTab::Local); }
  void Close() override;
  void onFrame() override;
  void OnItemsChanged() override;

  ZoneTab zone() const { return wanted_.zone; }
  void ClickZoneTab(ZoneTab zone);
  void ClickMainTab(int tab);
  void ClickSearchMainTab(int tab);
  void ClickSearchInnerTab(int place);
  void ClickPage(int control);  // so many further
  void ItemSearch();
  void ClickRefresh() { GetExchangeItemList(true); }
  void OptionOpen() { OptionCon.show(); }
  void OptionApply();
  void Set_Image_Selected(uint32_t product);  // 0: none
  void SearchListItemTimeOut(uint32_t product);

  const ExchangeItemData_New* mine(uint32_t product) const { return dicExchangeMyItem.find(product); }
  bool someEnded() const;  // one of his own offers was sold, or its time is over
  void GetExchangeItemMyList();
  void ClickMyListItem(uint32_t product);
  void MyListItemTimeOut(uint32_t product);

  void ExchangeListResult(const SP_Trade_ProductList& page);
  void ExchangeMyListResult(const SP_Trade_My_ProductList& list);
  void traded(TradeType type, uint32_t product, int result);
  void refresh();  // asks anew for what shows

 private:
  struct Wanted {  // what the list shows; the server is asked again only for something else
    ZoneTab zone = ZoneTab::Local;
    int category = All, detailType = 0, itemClass = 0, job = 0, sort = 0, page = 1;
    std::string text;
    bool operator==(const Wanted&) const = default;
  };
  Ref<SceneObject> Image_Badge_Exchange_SaleTab;
  void choose(ZoneTab zone);
  int taxNow() const;  // per cent
  void SetTax();
  void MainTab(int tab);
  void SetSearchMainTab(int tab);
  void searchAll();
  void SetSortText();
  void GetExchangeItemList(bool bRefresh);
  void SetExchangeList();
  void SetExchangeMyList();
  void MyListItemProcessResult(uint32_t product);
  void process(TradeType type, uint32_t product);

  Tabs tabs_{Text_MainTab, TabCheckmark}, categories_{Text_SearchTab, SearchTabCheckmark};
  OfferMap dicExchangeItem, dicExchangeMyItem;
  std::vector<uint32_t> listed_;  // of the offers, those that the player's filters leave
  Wanted wanted_;
  std::optional<Wanted> asked_;
  std::string SearchTarget;
  int LastPage = 1, TaxRate = 0;
  double nextSearch_ = 0;
};
