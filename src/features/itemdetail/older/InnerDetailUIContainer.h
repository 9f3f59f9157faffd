#pragma once
#include "features/inventory/older/ItemIcon.h"

// All about one item, without anything to do with it: beside what it is compared with, and in the older storage, shop
// and workshop.
class InnerDetailUIContainer : public View {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Name, Text_TopExplain)
  CLICKS(Close)
  void DetailOpen(int index);              // of one that nobody has
  void DetailOpen_Inven(uint64_t unique);  // in the bag
  void DetailOpen_Warehouse(uint64_t unique);
  virtual void Close() { hide(); }
  void onBuilt() override { hide(); }
  std::string layoutName() const override { return "InnerDetailUIContainer"; }
  Vec2 ownSize() const override { return {500, 760}; }

 private:
  void SetDetail(const _TextData_ItemInfo_New& row, const ItemLiveData_New* item);
};
