#pragma once
#include "ui/framework/UICon.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/lists/Rows.h"

enum class enum_TradeListOpenType { NpcShop_Sell = 0, NpcShop_Buy, Storage, Storage_Back, Delete, Scrap, Null };

// Many items at once: to be thrown away, scrapped, sold or moved. The screen that opens it shows what can be chosen,
// hands over the taps on it, and does what is asked with what was chosen:
//   withScreen<UICon_Confirm_TradeList>([=](auto& list) { list.Set(Type::Delete, confirmed, changed); });
class UICon_Confirm_TradeList : public UICon {
 public:
  using Type = enum_TradeListOpenType;
  using Chosen = OrderedMap<uint64_t, int>;  // unique to count
  WIDGETS(Text_Title, Text_Confirm, Text_Weight, Image_InvenWeight, Text_price, Image_Coin, Obj_Empty,
          _Obj_Check_ExcludeUpgradeItem, _Obj_Check_ExcludeCollectibleItem)
  Widgets Check_Kind{this, "Check_Kind", 3}, Check_Grade{this, "Check_Grade", 3}, Text_Rank{this, "Text_Rank", 3};
  Rows<ListItem_Item_S> _infinitScroll{this, "_infinitScroll", {.perLine = 5, .row = {124, 124}}};
  CLICKS(ClickKind, ClickGrade, Click_ExcludeUpgradeItem, Click_ExcludeCollectibleItem, ClickConfirm)

  void Set(Type type, std::function<void(const Chosen&)> confirmed, std::function<void()> changed);
  static UICon_Confirm_TradeList* openFor(Type type);  // none: it isn't open, or for something else

  bool IsValid(const ItemLiveData_New& item, bool tell = false) const;
  int IsOnList(uint64_t unique) const { return chosen_.get(unique); }
  void Tap(uint64_t unique);  // on an item: onto the list, after asking how many; or off it
  void ChangeNum(uint64_t unique, int count);

  void ClickKind(int kind);    // all of a kind that have one of the marked grades, or none
  void ClickGrade(int grade);  // the same the other way round
  void Click_ExcludeUpgradeItem();
  void Click_ExcludeCollectibleItem();
  void ClickConfirm(bool bConfirm);
  void ClickListItem(SceneObject& row) override;
  void OnItemsChanged() override;
  void OpenSound() override;
  void Close() override;
  void onBuilt() override;

 private:
  const OrderedMap<uint64_t, ItemLiveData_New>& origin() const;
  bool isExcluded(uint64_t unique) const;
  void exclude();
  void chooseMany(bool on, const std::function<bool(const _TextData_ItemInfo_New&)>& meant);
  void askCount(uint64_t unique);
  int weight(uint64_t without = 0) const;
  void draw();

  Type type_ = Type::Null;
  Chosen chosen_;
  std::vector<uint64_t> excluded_;  // left the list for one of the two ticks
  std::function<void(const Chosen&)> confirmed_;
  std::function<void()> changed_;
};
