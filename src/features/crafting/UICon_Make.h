#pragma once
#include "features/crafting/Recipes.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

class ListItem_MakeItem : public ListItem {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Name, _Image_Filter)
  CLICKS(ClickItem, ClickInfo)
  virtual void ClickItem();
  virtual void ClickInfo() { ItemIcon->ClickItemIcon(); }
};
class ListItem_MakeSubTab : public ListItem {
 public:
  WIDGETS(Text_SubTab)
  CLICKS(ClickListItem)
  void ClickListItem() override;
};

// One of the materials. A tap opens its ways: to the exchange, or to the recipe that makes it.
class MakeMaterial : public View {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Material_Name, Text_Name, _Image_Arrow_NonSelect, Btn_TempMaterial, _Obj_UtillCon, _Image_ExchageIcon,
          _Image_MakeIcon)
  CLICKS(ClickInfo, ClickNonSelectArrow, ClickSelectArrow, ClickUtillIcon, ClickMakeIcon)

  void SetItem(const crafting::Material& material, bool bound, int pieces, bool hasOthers);
  void ClickInfo();
  void ClickNonSelectArrow();
  void ClickSelectArrow() { openWays(false); }
  void ClickUtillIcon(int screen);
  void ClickMakeIcon();
  Vec2 ownSize() const override { return {514, 104}; }

 private:
  void openWays(bool open);
};

// Things are made here, and dishes cooked: recipes at the left; at the right what the chosen one takes, how many, and
// what that costs. Making takes a while, and the player may think better of it until the order has left.
//   UIManager::UIOpen(enum_UICon::UICon_Make, int(MakeType::Cook));
class UICon_Make : public UICon {
 public:
  WIDGETS(Text_Title, _JobViewCon, _JobDropBox, Obj_NoneList, Text_ItemName, Text_SuccessRate, Text_Value, Text_Goods,
          Btn_Minus, Btn_Before)
  WIDGETS(_MakeDelayLock, _MakeDelayCon, Text_Making, _MakeProgressBar, _MakeProgressMask, _MakeProgressGlow,
          _MakeReadyEff, _MakeReadyEnergyEff, _MakeHuseSuccessEff, _MakeBackEff, _MakeSuccessEff, _MakeFailEff,
          Buttons_Making)
  Widgets MainTabList{this, "MainTabList", 8}, Text_MainTab{this, "Text_MainTab", 8},
      _MainTabLine{this, "_MainTabLine", 8};
  Rows<ListItem_MakeSubTab> SubTabList{this, "SubTabList"};
  Rows<ListItem_MakeItem> infinitScroll{this, "infinitScroll"};
  Child<ItemIcon_New> Icon_ItemIcon{this, "Icon_ItemIcon"}, Icon_Making{this, "Icon_Making"};
  Children<MakeMaterial> Material_List{this, "Material_List", int(crafting::mostKinds)};
  CLICKS(ClickJobDropBox, TempMaterialSave, Plus, Minus, Min, Before, ClickMakeCancel, DelayEndCall)
  CLICKS_EACH(8, ClickMainTab)

  void onBuilt() override;
  using UICon::Open;
  void Open(MakeType _Type);
  void OpenBy(uint64_t, int index, bool) override { Open(MakeType(index)); }
  void fill() override;
  void OnItemsChanged() override;
  void OnWeightChanged() override { draw(); }

  // --- recipes
  void ClickMainTab(int tab);
  void ClickSubTab(int tab);
  void ClickJobDropBox() { ClickSubTab(curSubtabNum); }
  void Sort_MakeItemList(bool scrollInit);
  void pick(int recipe);
  void showRecipe(int item);  // the one that makes it, wherever it stands

  // --- materials
  void TempMaterialSave(int place);  // the player chooses another of those that serve
  void closeWays();

  // --- how many
  void Plus(int iPlus);
  void Minus();
  void Min() { ValueUpdate(1); }
  void ValueUpdate(int count);

  // --- making
  struct Made {
    int recipe = 0, great = 0, good = 0, failed = 0;
  };
  void Before();
  void ClickMakeCancel();
  void DelayEndCall() { atOnce_ = true; }
  void ItemMakeResultProcess(const Made& made);

 private:
  struct Order {
    int recipe = 0, count = 0;
    std::vector<int> materials;
  };
  struct Choice {  // what serves as one of the materials
    int item = 0;
    bool bound = false;
  };
  void showUseOf(int item);
  void useOnlyOnes();
  void draw();
  int GetMaxCreateCount() const;  // as far as the materials go, at least 1
  int64_t price() const;
  bool isTooHeavy() const;       // what is to be made, for him to carry
  void tellIfTooHeavy() const;   // where only that is in the way
  const char* obstacle() const;  // why no order can be given beside lacking materials; none: null
  Routine make(Order order);
  Routine finish(Made made);
  void showProgress(float part);
  void rest();  // nothing is being made

  MakeType makeType{};
  int iMakeIndex = 0, iMakeCount = 1;  // the chosen recipe, and how many
  int iMainTab = 0, curSubtabNum = 0;
  std::vector<int> iTabIndex, list_MakeItemID;
  std::vector<Choice> TempMaterialList;
  RoutineHandle making_;
  bool atOnce_ = false;
};
