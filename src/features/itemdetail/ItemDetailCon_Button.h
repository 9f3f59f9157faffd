#pragma once
#include "engine/base/NamedEnum.h"
#include "engine/ui/View.h"

class ItemDetailCon_Base;
enum class enum_UICon_Item_DetailOpenType : int;

// What a player may do with the item that a panel shows. The layout has a button of each name.
NAMED_ENUM(enum_DetailButton, int, Equip = 0, Use = 1, ItemInfo = 2, SetOption = 3, RegistPotion = 4, Sell = 6,
           ChangeNum_ForSell = 7, Buy_From_Shop = 8, Storage_From_Inven = 9, Storage_From_Warehouse = 10,
           Storage_Control_Num_From_Warehouse = 11, Storage_Control_Num_From_Inven = 12, Compare = 13,
           Show_MarketPrice = 14, Buy_MarketItem = 15, TakeBackMarketItem = 16, DetailButton_Enchant = 18,
           DetailButton_Ring_Enchant = 19, DetailButton_ScrapingItem = 20, DetailButton_DeleteItem = 21,
           DetailButton_Element_Enchant = 22, DetailButton_StatChange = 23, SkillPreview = 24,
           DetailButton_ItemReforge = 25, DetailButton_Make = 27, DetailButton_DogamCollection = 28,
           DetailButton_SoulFire = 29, DetailButton_Relic = 30, DetailButton_Exchange = 31,
           DetailButton_EquipSujib = 32)

struct DetailButton {
  using Panel = ItemDetailCon_Base;
  std::string (*label)(const Panel&);  // its text key
  bool (*shows)(const Panel&);
  bool (*can)(const Panel&, bool tell);  // may tell the player why not
  void (*click)(Panel&);
  enum { Anywhere, AtHome } where = Anywhere;  // not on the server where all servers meet
};
const DetailButton* detailButton(enum_DetailButton kind);  // none: another room will bring it

// The buttons below an item's sheet, in two rows.
class ItemDetailCon_Button : public View {
 public:
  CLICKS(ClickButton)
  void Open(enum_UICon_Item_DetailOpenType type);
  void SetButton();  // the same buttons anew
  void ChangeButton(enum_DetailButton Before, enum_DetailButton After);
  void ClickButton(enum_DetailButton kind);
  Vec2 ownSize() const override { return {552, 192}; }

 private:
  const ItemDetailCon_Base& panel() const;
  std::vector<enum_DetailButton> offered_;
};
