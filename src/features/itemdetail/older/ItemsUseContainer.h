#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "ui/framework/PopUp.h"

namespace older {
int mostUses(uint64_t unique);  // at once: no more than he has room for
}

// How many of a stack are used at once.
class ItemsUseContainer : public PopUp {
 public:
  Child<ItemIcon> Item{this, "Item"};
  WIDGETS(Text_Name, ItemCountSlider, Input_ItemCountField)
  CLICKS(AddItem, MaxItem, ConfirmButton, CloseButton)

  bool SetItem(int _ItemIndex, uint64_t _ItemUnique);  // false: one is all that he can use
  void AddItem(int _Count);
  void MaxItem();
  void SetItemCount();  // as it was typed
  void SliderChange();
  void ConfirmButton();
  void CloseButton() { Close(); }
  void onBuilt() override;

 private:
  void SetData(bool _bSlider);
  int ItemIndex = 0, ItemCount = 1, ItemMaxCount = 1, ItemAllCount = 1;  // the slider spans all of them
  uint64_t ItemUnique = 0;
};
