#pragma once
#include "features/books/CollectionRows.h"
#include "ui/framework/UICon.h"

// All collections that take an item of the player's.
class UICon_ConfirmWin_CollectionList : public UICon {
 public:
  WIDGETS(_Text_Title, Obj_NoneList)
  Rows<ListItem_Book_Item> infinitScroll{this, "infinitScroll"};
  CLICKS(ClickUpgradeButton, ClickSujibButton)

  using UICon::Open;
  void Open(const ItemLiveData_New& liveData);
  void ClickUpgradeButton();
  void ClickSujibButton();
  void OnItemsChanged() override { infinitScroll.refresh(); }
  void onBuilt() override;

 private:
  bool mayLeave() const;  // tells the player why not
  ItemLiveData_New _LiveData;
  std::vector<int> sujibIndex;
};
