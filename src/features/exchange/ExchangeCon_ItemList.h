#pragma once
#include "features/exchange/Kinds.h"
#include "ui/lists/Pages.h"
#include "features/exchange/Trades.h"
#include "net/packets/Exchange.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

// A kind of item, the lowest price for it, and the way to all who sell it.
class ListItem_Exchange_IndexList : public ListItem {
 public:
  Child<ItemIcon_New> itemIcon{this, "itemIcon"};
  WIDGETS(_image_Favorite, _text_Name, _Text_Job, _text_Option, _text_Minimum_Price, _text_InButton, _Button_Saleslist)
  CLICKS(ClickListItem, ClickFavorite, ClickButon)
  void Set(int item, const TradedKinds::Kind* offers);
  void ClickFavorite();
  void ClickListItem() override;
  void ClickButon();
};

class ListItem_ExchangeCon_Recent_Regist : public ListItem_Exchange_IndexList {
 public:
  void ClickListItem() override;  // searches for it
  std::string layoutName() const override { return "ListItem_Exchange_IndexList"; }
};
class ListItem_ExchangeCon_Recommand : public ListItem_ExchangeCon_Recent_Regist {
 public:
  void Set(int item, const TradedKinds::Kind* offers);  // what it is, in place of what it costs
  std::string layoutName() const override { return "ListItem_ExchangeCon_Recommand"; }
};

// Kinds of items that the server names by itself.
template <class Row>
class NamedKinds : public View {
 public:
  WIDGETS(On_Loading, On_EmptyObj)
  Rows<Row> List_ListItem{this, "List_ListItem", {.perLine = 2}};

  void onBuilt() override;
  void Open();  // asks again after a while; until then it shows what it knows
  void SetData(const SP_TRADE_Recommandation_ItemIndex& told);

 private:
  std::vector<TradedKinds::Kind> named_;
  ZoneTab zone_{};  // where they are offered
  double nextRequest_ = 0;
};

// What has just been offered, for those who have no favourites yet.
class ExchangeCon_Recent_Regist : public NamedKinds<ListItem_ExchangeCon_Recent_Regist> {};
// What else there is, for those who have searched for one.
class ExchangeCon_Recommand : public NamedKinds<ListItem_ExchangeCon_Recommand> {};

// Kinds of items: of a category, the player's favourites, or one that he has searched for.
class ExchangeCon_ItemList : public View {
 public:
  WIDGETS(Dropdown_Job, _Obj_ListNone, _Text_ListNone)
  Child<ExchangeCon_Recent_Regist> _exchangeCon_Recent_Regist{this, "_exchangeCon_Recent_Regist"};
  Child<ExchangeCon_Recommand> _exchangeCon_Recommand{this, "_exchangeCon_Recommand"};
  Rows<ListItem_Exchange_IndexList> _infinitScroll{this, "_infinitScroll", {.perLine = 2}};
  CLICKS(ClickDropDown)
  static constexpr bool fillsItsPlace = true;

  void onBuilt() override;
  void begin(bool others);  // else the player finds his place again
  void list(std::vector<int> items, const char* whenEmpty);
  int job() const { return int(Dropdown_Job.value()); }  // 0: all
  void ClickDropDown();

 private:
  std::vector<int> items_;
  bool fresh_ = true;
};
