#pragma once
#include "features/draws/CardIcon.h"
#include "features/inventory/older/ItemIcon.h"

enum class ItemEquipPos_New : int;

namespace older {
void showHero(Widget& place);  // as he looks now
}

// A place of the body, with what is worn there.
class Button_Equip : public View {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Image_Selected)
  CLICKS(ClickSlot)
  uint64_t KeyUnique = 0;  // 0: nothing
  void ClickSlot();
  Vec2 ownSize() const override { return {116, 116}; }
};

// What the player wears, on three pages. The first tap on an item tells about it, the second one takes it off.
class EquipContainer : public View {
 public:
  static constexpr int places = 16;
  static constexpr size_t tablets = 3;  // that he rides, and two to spare
  enum Page { Equipment = 0, Accessories = 1, Tablets = 2 };
  Children<class Button_Equip> Button_Equip{this, "Button_Equip", places};  // by ItemEquipPos_New
  Children<CardIcon> Icon_Mape{this, "Icon_Mape", int(tablets)};
  WIDGETS(Page_01, Page_02, Page_Mape, Image_Char, Text_KillCnt, Text_Elile)
  Widgets Text_Place{this, "Text_Place", places}, Button_Set{this, "Button_Set", 2};
  CLICKS(GoMapeTab, ClickMapaeSlot)
  CLICKS_EACH(2, SetClick)

  int CurrentTab = Equipment;
  void EquipOpen();
  void EquipUpdate();  // what he wears now; what is selected stays so
  void SetTab(int _Tab);
  void DeSelect() { select(0); }
  void GoMapeTab();
  void ClickMapaeSlot();                           // to his tablets
  void ClickEquipItem(class Button_Equip& place);  // of what he wears
  void SetClick(int iset);                         // wears the first set, or the second
  static constexpr bool fillsItsPlace = true;

 private:
  void SetEachItemSlot(size_t arr, uint64_t unique);
  void select(uint64_t unique);
  uint64_t SelectUnique = 0;
};
