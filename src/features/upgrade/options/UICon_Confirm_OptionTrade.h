#pragma once
#include "core/Items.h"
#include "features/upgrade/rows/ListItem_EnchantMaterial.h"
#include "features/upgrade/rows/OptionRows.h"
#include "ui/Helpers.h"

// Changes the options of one item, again and again; the player locks those that he wants to keep.
class UICon_Confirm_OptionTrade : public UICon {
 public:
  Child<ItemIcon_New> _itemIcon_Equip{this, "_itemIcon_Equip"};
  Child<ListItem_EnchantMaterial> _ListItem_EnchantMaterial{this, "_ListItem_EnchantMaterial"};
  Children<ListItem_Trade> Listitem_Normal{this, "Listitem_Normal", 3};
  WIDGETS(_Text_Cost, _Btn_OptionTrade, _Btn_OptionTrade_Array, _Text_Times, _Obj_NonOption)
  CLICKS(OptionSave, MiniInvenOpen, ClickFuntion, ChangeRequest_Array, ClickProbabilityInfo)

  void onBuilt() override;
  using UICon::Open;
  void Open(uint64_t item);
  void OptionSave(int place);  // locks it, or no longer
  void MiniInvenOpen();        // another material
  void ClickFuntion();
  void ChangeRequest_Array();  // as often as the material allows; he chooses one of the results
  void ClickProbabilityInfo();
  void changed(uint64_t item, std::vector<int> before);  // the result is in the bag
  void OnItemsChanged() override { draw(); }

 private:
  void SetMaterialItem(uint64_t unique);
  void draw();
  bool canChange() const;
  void ChangeRequest();
  void ask(int type);
  int times() const;
  int price() const;  // of a request, however often it changes them
  uint64_t item_ = 0, material_ = 0;
  std::vector<int> _List_SaveIndex;  // the locked places, in the order in which the player chose them
  std::vector<int> before_;          // the options that the last change has replaced
  bool saves_ = false;               // how the server is asked: it keeps what is locked
};
