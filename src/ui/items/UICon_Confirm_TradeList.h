#pragma once
#include <span>

#include "core/Shops.h"
#include "ui/framework/PopUp.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/lists/Rows.h"

enum class enum_TradeListOpenType { NpcShop_Sell = 0, NpcShop_Buy, Storage, Storage_Back, Delete, Scrap, Null };

// Many items at once: to be thrown away, scrapped, sold, moved or bought. The screen that opens it shows what can be
// chosen, hands over the taps on it, and does what is asked with what was chosen:
//   withScreen<UICon_Confirm_TradeList>([=](auto& list) { list.Set(Type::Delete, confirmed, changed); });
// To buy, it says which products there are, and how many of each may be chosen:
//   list.SetToBuy({{7, 3}, {12, 99}}, confirmed, changed);   list.Tap(7);
class UICon_Confirm_TradeList : public PopUp {
 public:
  using Type = enum_TradeListOpenType;
  using Chosen = OrderedMap<uint64_t, int>;  // how many, by unique or product
  WIDGETS(Text_Title, Text_Confirm, Text_Weight, Image_InvenWeight, Text_price, Text_PriceIs, Image_Coin, Obj_Empty,
          _Obj_Check_ExcludeUpgradeItem, _Obj_Check_ExcludeCollectibleItem)
  Widgets Check_Kind{this, "Check_Kind", 3}, Check_Grade{this, "Check_Grade", 3}, Text_Rank{this, "Text_Rank", 3};
  Rows<ListItem_Item_S> _infinitScroll{this, "_infinitScroll", {.perLine = 5, .row = {124, 124}}};
  CLICKS(ClickKind, ClickGrade, Click_ExcludeUpgradeItem, Click_ExcludeCollectibleItem, ClickConfirm)

  void Set(Type type, std::function<void(const Chosen&)> confirmed, std::function<void()> changed);
  void Set(std::span<const uint64_t> first, Type type, std::function<void(const Chosen&)> confirmed,
           std::function<void()> changed);  // with all of these on it
  void SetToBuy(OrderedMap<int, int> products, std::function<void(const Chosen&)> confirmed,
                std::function<void()> changed);
  static UICon_Confirm_TradeList* openFor(Type type);  // none: it isn't open, or for something else

  bool IsValid(const ItemLiveData_New& item) const;
  int IsOnList(uint64_t key) const { return chosen_.get(key); }
  void Tap(uint64_t key);  // on an item: onto the list, after asking how many; or off it
  void ChangeNum(uint64_t key, int count);

  void ClickKind(int kind);    // all of a kind that have one of the marked grades, or none
  void ClickGrade(int grade);  // the same the other way round
  void Click_ExcludeUpgradeItem();
  void Click_ExcludeCollectibleItem();
  void ClickConfirm(bool bConfirm);
  void ClickListItem(SceneObject& row) override;
  void OnItemsChanged() override;
  void Close() override;
  void onBuilt() override;

 private:
  struct Entry {  // none: it is gone
    const _TextData_ItemInfo_New* row = nullptr;
    const ItemLiveData_New* item = nullptr;  // none: a product
    int most = 0;
    int64_t price = 0;
    explicit operator bool() const { return row; }
  };
  Entry entry(uint64_t key) const;
  std::vector<uint64_t> offered() const;
  const OrderedMap<uint64_t, ItemLiveData_New>& origin() const;
  bool mayBeChosen(const Entry& one) const;
  bool isExcluded(const Entry& one) const;
  void exclude();
  void chooseMany(bool on, const std::function<bool(const _TextData_ItemInfo_New&)>& meant);
  void askCount(uint64_t key);
  shop::Listed others(uint64_t without = 0) const;
  void drawRow(ListItem_Item_S& cell, uint64_t key);
  void draw();

  Type type_ = Type::Null;
  OrderedMap<int, int> products_;
  Chosen chosen_;
  std::vector<uint64_t> excluded_;  // left the list for one of the two ticks
  std::function<void(const Chosen&)> confirmed_;
  std::function<void()> changed_;
};
