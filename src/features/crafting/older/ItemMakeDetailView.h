#pragma once
#include "features/itemdetail/older/ItemDetailUIContainer.h"

// All about an item that can be made, and about what is worn in its place.
class ItemMakeDetailView : public UICon {
 public:
  class MadeItem : public InnerDetailUIContainer {
    void Close() override;  // the whole view
  };
  Child<MadeItem> MakeItemDetailUIContainer{this, "MakeItemDetailUIContainer"};
  Child<InnerDetailUIContainer> EquipItemDetailUIContainer{this, "EquipItemDetailUIContainer"};
  WIDGETS(Button_Type1_Compare)
  CLICKS(Compare)
  void Open(int idx);
  void Compare();

 private:
  using UICon::Open;
  uint64_t compareUid = 0;  // worn in its place; 0: nothing
};
