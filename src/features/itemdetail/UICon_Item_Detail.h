#pragma once
#include "features/itemdetail/ItemDetailCon_Base.h"
#include "ui/framework/UICon.h"
#include "ui/hud/QuickSlots.h"

// An item's detail, and beside it what the player wears in its place, once he compares them.
class UICon_Item_Detail : public UICon {
 public:
  using Type = enum_UICon_Item_DetailOpenType;
  Children<ItemDetailCon_Base> Lst_itemDetailCon_Base{this, "Lst_itemDetailCon_Base", 2};
  Child<QuickSlotRow_All> QuickSlots{this, "QuickSlots"};  // a tap lays the bag's item there

  // Does it show this item (0: a product), opened from there? Then a second tap on it does what its main button does.
  static bool shows(uint64_t unique, Type from);
  static void press(enum_DetailButton button);

  void DetailOpen(const ItemLiveData_New& item, Type type);
  void DetailOpen(int iIndex, bool boundType, int iUp, Type type);
  void DetailOpen_Secondn(const ItemLiveData_New& item, Type type);  // the comparison
  void Close() override;
  void Close_If_ThisUnique(uint64_t unique);  // it was put on or taken off
  void OnItemsChanged() override;

  ItemDetailCon_Base& main() const { return Lst_itemDetailCon_Base[0]; }
  void closed(ItemDetailCon_Base& panel);  // one of its panels

  void onBuilt() override { place_ = main().object().offsetMin(); }
  void onFrame() override;

 private:
  void clear();
  void begin(Type type);
  void offerSlots(bool offers);
  Vec2 place_;
  Ref<ItemIcon_New> icon_;  // whose details these are
  int ofIcon_ = 0;          // what it showed; 0: no icon asked for them
  Ref<SceneObject> asked_;  // the button that he tapped for them
};
