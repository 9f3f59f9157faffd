#pragma once
#include "features/exchange/ExchangeCon_History.h"
#include "features/exchange/ExchangeCon_ItemList.h"
#include "features/exchange/ExchangeCon_MultiBuy.h"
#include "features/exchange/ExchangeCon_Register.h"
#include "features/exchange/ExchangeCon_SaleList.h"
#include "features/exchange/ExchangeCon_SarchSetting.h"
#include "features/exchange/ExchangeCon_Search.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/BackKey.h"

enum class SearchMainTab_New : int {
  Favorite,
  Weapon,
  Armor,
  Accessories,
  Material,
  Expendables,
  Book,
  Consumable,
  Null = 9
};

class ListItem_ExchangeInnerTab : public View {
 public:
  WIDGETS(_Name, Img_InnerTabSelected)
  CLICKS(ClickTab)
  int DetailType = -1;
  void ClickTab();
  Vec2 ownSize() const override { return {264, 88}; }
};

// The market of the players: at home, and where all servers meet.
class UICon_Exchange : public UICon {
 public:
  // What the player looks at. The last ones are his way here, which leads back.
  struct Shown {
    enum View { Favorites, Kinds, OneKind, Listings, Record } view = Favorites;
    SearchMainTab_New category{};
    int detailType = -1;  // -1: all of the category
    int item = 0;
    bool searched() const { return category == SearchMainTab_New::Favorite && detailType >= 0; }  // by its name
    bool operator==(const Shown&) const = default;
  };
  enum MainTab { Search, MyExchange, History };

  Widgets _Text_MainTap{this, "_Text_MainTap", 3}, _Img_MainTabSelected{this, "_Img_MainTabSelected", 3},
      _obj_Badge_Parent_MainTap{this, "_obj_Badge_Parent_MainTap", 3};
  Widgets _Text_MainSearchTap{this, "_Text_MainSearchTap", 8},
      _Img_MainSearchTabSelected{this, "_Img_MainSearchTabSelected", 8},
      _Obj_MainSearchTapArrow{this, "_Obj_MainSearchTapArrow", 8};
  WIDGETS(_Text_ExchangeTitle, SearchInputBg, _ChangeButtonCool, Button_Refresh, Image_Refresh, SearchUIContainer,
          MyExchangeUIContainer, _TradeType_Toggle, Rect_SerchMainTab)
  Children<ListItem_ExchangeInnerTab> Button_Type1_InnerTab{this, "Button_Type1_InnerTab", 7};
  Child<ExchangeCon_ItemList> _exchangeCon_ItemList{this, "_exchangeCon_ItemList"};
  Child<ExchangeCon_SaleList> _exchangeCon_Sale{this, "_exchangeCon_Sale"};
  Child<ExchangeCon_SarchSetting> _exchangeCon_SarchSetting{this, "_exchangeCon_SarchSetting"};
  Child<ExchangeCon_Register> _exchangeCon_Register{this, "_exchangeCon_Register"};
  Child<ExchangeCon_History> _exchangeCon_History{this, "_exchangeCon_History"};
  Child<ExchangeCon_MultiBuy> _exchangeCon_MultiBuy{this, "_exchangeCon_MultiBuy"};
  Child<ExchangeCon_Search> _exchangeCon_Search{this, "_exchangeCon_Search"};
  BACK_KEY(leave())
  CLICKS(ClickZoneTab, ClickRefresh, ClickSpecialTradeList, ClickSearch)
  CLICKS_EACH(3, ClickMainTab)
  CLICKS_EACH(8, ClickSearchMainTab)

  void onBuilt() override;
  void Open() override;
  void fill() override;
  void Close() override;
  void leave();  // the player closes it: back to the item book, if he came from there
  void onFrame() override;
  void OnItemsChanged() override;
  void OnWeightChanged() override { OnItemsChanged(); }
  void OnTaxChanged() override;
  void OnBadges() override;  // something of the player's was sold
  void showSold();

  void ClickMainTab(int tab);
  void ClickSearchMainTab(SearchMainTab_New tab);  // again: folds it
  void ClickSearchInnerTab(int detailType);
  void ClickZoneTab();
  void ClickRefresh();
  void refresh();  // without the button's pause
  void ClickSpecialTradeList();
  void ClickSearch();
  void ClickBeforeMode();  // back

  void go(Shown to);
  void Serch_Item_Index(int item);  // what is there of it?
  void OptionApply();               // other filters, or another order
  const Shown& shown() const { return way_.back(); }
  ZoneTab zone() const { return zone_; }
  const TradedKinds& kinds() const { return kinds_; }
  bool counted() const { return counted_; }  // the server has told of their offers
  int tax() const;
  CP_Trade_Process question(TradeType type, int page = 1) const;  // about what is shown
  void askMine();
  void listKinds();  // as they are known now

  void ExchangeListResult(const SP_Trade_ProductList& page);
  void ExchangeListResult(const SP_TRADE_PRODUCT_ITEMINDEX& one);
  void ReQuest_Recent_RegistItem_Result(const SP_TRADE_Recommandation_ItemIndex& told);
  void ChangeFavorite();
  void traded(TradeType type, uint32_t product, int result);

 private:
  void setZone(ZoneTab zone);
  void show();
  void showTabs();
  void showUnfolded();
  void askFavorites();
  bool asksForKinds() const;
  Tabs tabs_{_Text_MainTap, _Img_MainTabSelected};
  ZoneTab zone_ = ZoneTab::Local;
  std::vector<Shown> way_{Shown{}};
  TradedKinds kinds_;
  Shown listed_;  // the kinds whose offers are counted there
  bool counted_ = true;
  Pages<Trade_Item_New, &Trade_Item_New::m_ProductID> offered_;  // kinds with their offers
  SearchMainTab_New unfolded_ = SearchMainTab_New::Null;
  double nextZone_ = 0, nextRefresh_ = 0;
};

namespace exchange {
UICon_Exchange* market();  // the one that shows, if any
}
