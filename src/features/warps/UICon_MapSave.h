#pragma once
#include "ui/framework/UICon.h"
#include "ui/lists/Rows.h"

class ListItem_MapSave : public ListItem {
 public:
  WIDGETS(_Text_Name, _Image_Seleted)
  CLICKS(ClickListItem, Click_Warp)
  void ClickListItem() override;
  void Click_Warp();
};

// The places that the player has stored. DataKey of a row is the place's slot.
class UICon_MapSave : public UICon {
 public:
  WIDGETS(_Text_Title, _Text_MoveItemNum, _Text_CurruntSavedPos, _Obj_NoneList, Button_Save, Button_Delete,
          Button_Rename)
  Children<ListItem_MapSave> _List_listItem_MapSaves{this, "_List_listItem_MapSaves", 10};
  CLICKS(Click_Delete, ClickNameChange, Click_SaveCurruntPos)

  void Open() override;
  void fill() override { UpdateUI(true); }
  void UpdateUI(bool bIsOpen);  // an opening chooses the first place
  void OnItemsChanged() override { UpdateUi_CharmItem(); }
  void UpdateUi_CharmItem();
  void select(int slot);

  void Click_WarpTry(int slot);
  void Click_Delete();
  void ClickNameChange();
  void Click_SaveCurruntPos();

 private:
  int _i32_SeletedKey = -1;
};

// Asks for a new name.
class UICon_Confirm_MapNameEdit : public UICon {
 public:
  using Dele_CallBack = std::function<void(const std::string& name)>;
  WIDGETS(_Text_Title, _Text_Explain, _InputField)
  CLICKS(ClickConfirm, ClickCancle)
  void Set(Dele_CallBack dele, std::string_view name);
  void ClickConfirm();
  void ClickCancle() { Close(); }

 private:
  Dele_CallBack dele_CallBack;
};
