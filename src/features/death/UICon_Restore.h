#pragma once
#include "core/Restores.h"
#include "features/death/Losses.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_Restore_New : public ListItem {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_TypeName, Text_Name, Text_Time, Image_CostIcon, Text_Cost)
  CLICKS(ClickRestoreItem)
  void SetItem(const RestoreItemData& lost, bool ruby);
  void SetExp(const RestoreExpData& lost, bool ruby);
  void ClickRestoreItem();

 private:
  void showCost(int cost, bool ruby);
  void runs(uint32_t end);  // the list goes on without it then
};

// What deaths have taken, to be bought back before it is gone for good.
class UICon_Restore : public UICon {
 public:
  WIDGETS(Text_ExpCnt, Text_ItemCnt, Text_FreeRestoreCnt, Text_Restore, Button_Restore, Toggle_Silver, Toggle_Goods,
          Text_LessForCoins, _Obj_NoneList)
  Widgets Image_Tab{this, "Image_Tab", 2}, list_tabSelected{this, "list_tabSelected", 2};
  Children<ListItem_Restore_New> list_RestoreEXP{this, "list_RestoreEXP", 5},
      list_RestoreITEM{this, "list_RestoreITEM", 5};
  CLICKS(ClickRestore)
  CLICKS_EACH(2, ClickTabBtn, Toggle_CostChange)

  void fill() override;
  void ReceiveRestoreList();
  void ClickTabBtn(RestoreType_New tab);
  void Toggle_CostChange(int coins);
  void choose(uint64_t key);
  void draw();
  void ClickRestore();

 private:
  size_t drawRows();  // so many
  void drawTabs();
  void drawCost();
  RestoreType_New tab_ = RestoreType_New::EXP, asked_ = RestoreType_New::EXP;  // asked_: what was restored last
  bool bRuby = true;
  std::optional<uint64_t> chosen_;
};
