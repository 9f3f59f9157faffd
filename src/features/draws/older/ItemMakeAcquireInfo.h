#pragma once
#include "features/draws/CardIcon.h"
#include "features/inventory/older/ItemIcon.h"
#include "ui/Helpers.h"
#include "ui/items/SmallCells.h"

class ListItem_PieceAcquire : public ListItem {
 public:
  Child<CardIcon> Icon{this, "CardIcon", {170, 240}};
  Vec2 ownSize() const override { return {190, 256}; }
};

// Tells where an item is found, or which pieces a synthesis can bring.
class ItemMakeAcquireInfo : public UICon {
 public:
  WIDGETS(Text_Title, Text_Name, Text_OtherExplain)
  Child<::ItemIcon> ItemIcon{this, "ItemIcon", {124, 124}};
  Rows<::ListItem_Acquire> ListItem_Acquire{this, "ListItem_Acquire", {.size = {900, 200}}};
  using Pieces = Rows<ListItem_PieceAcquire>;
  Pieces ListItem_SinSuAcquire{this, "ListItem_SinSuAcquire", {.perLine = 4, .size = {900, 560}, .row = {190, 256}}};
  Pieces ListItem_ESAcquire{this, "ListItem_ESAcquire", {.perLine = 4, .size = {900, 560}, .row = {190, 256}}};

  static bool knows(int item);  // any way to it
  static std::string drawOrCraft(const _TextData_ItemInfo_New& item);
  void Open(int idx, const std::string& title);
  void SinSuAcquireOpen(int grade) { open(GachaType::SUHO, grade, "신수 합성 예상결과"); }
  void EightStoneAcquireOpen(int grade) { open(GachaType::EIGHTSTONE, grade, "합성 예상결과"); }

 private:
  using UICon::Open;
  void open(GachaType type, int grade, const char* title);
  void begin(const std::string& title, const Component& view);
};
