#pragma once
#include "features/crafting/UICon_Make.h"
#include "features/crafting/older/ItemMakeDetailView.h"
#include "features/crafting/older/ItemMakeResultContainer.h"
#include "features/crafting/older/OlderRecipes.h"

class OlderRecipeRow : public ListItem_MakeItem {
 public:
  void ClickItem() override;
  void ClickInfo() override;
  std::string layoutName() const override { return "ListItem_MakeItem"; }
};

// A material: how much of it he has, where more is found, and the recipe that makes it.
class ListItem_MakeItemMat : public View {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon", {92, 92}};
  WIDGETS(Text_Name, Text_Cnt, Button_Type1_AcquireInfo, Button_Type1_GoMake)
  CLICKS(Click_AcquireInfo, Click_GoMake, ClickInfo)
  bool show(int item, const ItemMakeMaterial& needed, int pieces, bool canBeMade);  // true: he has enough
  void Click_AcquireInfo();
  void Click_GoMake();
  void ClickInfo();
  Vec2 ownSize() const override { return {1030, 104}; }
};

// The older workshop. It sorts what it makes by kind and job, and shows what came of an order try by try.
class ItemMakeUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  WIDGETS(Dropdown, Text_TryMakeItem, Text_FailExplain, Text_MakeCnt, Text_Coin, Button_Type1_MakeTry, Text_MakeTry,
          MakeEffObj, ItemMakingCon, Slider_Progress, Image_Handle, Obj_NoneList, Obj_NoneItem, Amount)
  Widgets Text_MainTab{this, "Text_MainTab", 5}, MainTabCheckmark{this, "MainTabCheckmark", 5};
  Widgets Button_Type1_DetailTab{this, "Button_Type1_DetailTab", 5}, Text_DetailTab{this, "Text_DetailTab", 5},
      Image_Active{this, "Image_Active", 5};
  Rows<OlderRecipeRow> ScrollRect_ItemMake{this, "ScrollRect_ItemMake"};
  Child<ItemIcon> ItemIcon_TryMake{this, "ItemIcon_TryMake", {116, 116}};
  Children<::ListItem_MakeItemMat> ListItem_MakeItemMat{this, "ListItem_MakeItemMat", int(crafting::mostKinds)};
  Child<::ItemMakeDetailView> ItemMakeDetailView{this, "ItemMakeDetailView"};
  Child<::ItemMakeResultContainer> ItemMakeResultContainer{this, "ItemMakeResultContainer"};
  CLICKS(ChangeJob, ClickMatCntControl, ClickMakeTry)
  CLICKS_EACH(5, ClickMainTab, ClickDetailTab)

  using UICon::Open;
  void Open() override;  // unless the server has closed all workshops
  void fill() override;
  void Close() override;
  void onBuilt() override;
  void OnItemsChanged() override;

  // --- recipes
  void ClickMainTab(int iTab);
  void ClickDetailTab(int iTab);
  void ChangeJob() { SetMakeItemList(); }
  void ClickMakeItem(int idx);
  void ClickGoMake(int idx);  // to the recipe of a material
  void ClickAcquireInfo(int idx);
  void ItemMakeDetailViewOpen(int idx) { ItemMakeDetailView->Open(idx); }
  void UIReset();  // lists all anew and keeps what is chosen
  const _TextData_ItemMakeInfo* recipe(int item) const { return recipes_.find(item); }

  // --- making
  void ClickMatCntControl(int iCnt);  // so many more; 0: one
  void ClickMakeTry(bool test);       // begins, or stops; a test orders nothing and shows one that succeeds
  void ItemMakeNetworkResult(int idx, int cnt, int sucCnt, int great = 0);

 private:
  void GoMainTab(int iTab);
  void SetMakeItemList();
  void RightConInit();
  void draw();
  Routine make(bool test);
  void showMaking(bool on);
  void showProgress(float part);
  OrderedMap<int, _TextData_ItemMakeInfo> recipes_;  // by what they make
  std::vector<int> listed_;
  int MainTab = 0, DetailTab = 0, TargetItemIDX = 0, MakeCnt = 0;
  RoutineHandle making_;
};
