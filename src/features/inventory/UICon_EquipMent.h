#pragma once
#include "core/Items.h"
#include "ui/framework/TabPanel.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/PresetUI.h"

// What the player wears, on his picture: a panel of the bag and of the character's screen.
//   Child<UICon_EquipMent> _Rect_Equip_Ment{this, "_Rect_Equip_Ment"};   // its host calls OnItemsChanged
class UICon_EquipMent : public TabPanel {
 public:
  WIDGETS(_SpineCon, Equipment, Accessories, Text_ExConvictCnt, _Obj_CloseBtn)
  Widgets TextMainTab{this, "TextMainTab", 2}, SelectedMainTab{this, "SelectedMainTab", 2};
  Widgets Base_EquipPosImage{this, "Base_EquipPosImage", 16};
  Widgets Image_Arr_PreSet{this, "Image_Arr_PreSet", 3},
      Image_Arr_PreSet_SelectedBar{this, "Image_Arr_PreSet_SelectedBar", 3};
  Widgets _CashItemEquipOutline{this, "_CashItemEquipOutline", 2};  // around the places for cash items
  Children<ListItem_Item_S> ArrayIcon{this, "ArrayIcon", 16};       // by ItemEquipPos_New
  Child<PresetUI> _PresetUI{this, "_PresetUI"};
  CLICKS(Click_InfoType)
  CLICKS_EACH(3, ClickPreSet)

  void InitUI() override;
  void fill() override;
  void Close() override;
  void Click_InfoType(int Input);                 // 1 equipment, 2 accessories
  void ClickPreSet(int iset);                     // the equipment alone changes
  void SetSelectIcon(ItemEquipPos_New equipPos);  // on its page, worn or free; ITEM_POS_MAX: none
  void DeSelect();                                // nor does a slot say any more what a second tap does
  void SetSipne();                                // the picture, after another model
  void ClickListItem(SceneObject& listItem) override;
  void OnItemsChanged() override { UpdateInfo(false); }
  void UpdateInfo(bool FromOpen);

 private:
  void turnTo(size_t place);  // to its page
  Routine appear();
  ItemEquipPos_New selected_ = ItemEquipPos_New::ITEM_POS_MAX;
  int set_ = 0, preset_ = 0;  // that it shows
  RoutineHandle appears_;
};
