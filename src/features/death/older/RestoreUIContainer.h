#pragma once
#include "core/Restores.h"
#include "features/death/Losses.h"
#include "features/inventory/older/ItemIcon.h"
#include "ui/Helpers.h"

// Something that a death took. Its place stays when its time is over.
class ListItem_Restore : public ListItem {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Name, Image_CostIcon, Text_Cost, Text_Time)
  CLICKS(ClickRestoreItem)
  void SetListItem(const RestoreExpData& lost, bool bRuby);
  void SetListItem(const RestoreItemData& lost);
  void NoneListItem();
  void ClickRestoreItem();

 private:
  void Set(uint64_t key, const std::string& name, bool bRuby, int cost, uint32_t end);
};

// The older list of what deaths have taken: experience comes back for either money, items for coins alone.
class RestoreUIContainer : public UICon {
 public:
  Widgets Text_Tab{this, "Text_Tab", 2}, Image_Tab{this, "Image_Tab", 2};
  Children<::ListItem_Restore> ListItem_Restore{this, "ListItem_Restore", 5};
  WIDGETS(Losses, Obj_NoLosses, Image_CostCon, Text_Cost, Button_Type1_CChange, Button_Restore, Text_Restore)
  CLICKS(ClickCostChange, ClickRestore)
  CLICKS_EACH(2, ClickTabBtn)

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void ReceiveRestoreList();  // the server has told of changes
  void ClickTabBtn(RestoreType_New tab);
  void ClickCostChange();
  void choose(uint64_t key);  // 0: none
  uint64_t chosen() const { return ClickedKey; }
  void showLosses();  // or that there are none
  void ClickRestore();
  static bool newItems();  // were lost, and he hasn't looked at them

 private:
  void SetCost();
  bool isFree() const;  // as the server gives some experience back for nothing
  RestoreType_New tab_ = RestoreType_New::EXP;
  Tabs tabs_{Text_Tab, Image_Tab};
  Ref<SceneObject> Image_Badge_RestoreItemTab_Icon;
  uint64_t ClickedKey = 0;
  bool bRuby = true;
};
