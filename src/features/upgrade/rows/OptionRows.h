#pragma once
#include "ui/framework/ListItem.h"
#include "ui/items/ItemTexts.h"

// An option of an item in one line.
class ListItem_OptionSave : public ListItem {
 public:
  WIDGETS(_Text_Option, _ChekcCon, _Image_Lock, _Image_UnLock, _OptionChangeEff)
  void SetOption(const ui::UniqueOption& option);  // none: "no option"
  void Check_On_Off(bool bOnOff);                  // is it locked?
  Vec2 ownSize() const override { return {536, 46}; }
};

// One that can be locked, so that it stays when the others change. A tap goes to the view around it, with the row's
// place: OptionSave.
class ListItem_Trade : public ListItem {
 public:
  WIDGETS(Text_Stat, Text_StatValue, _Obj_LockCon, _Image_Lock, _Image_UnLock, _NewStatCon)
  CLICKS(ClickListItem)
  int iTransIndex = 0;  // the option's number in its table
  bool isLock = false;

  void Setting(const ui::UniqueOption& option, bool isNew = false);  // none: the row hides
  void showEmpty();                                                  // an option may still come here
  void Check_On_Off(bool bOnOff);
  void ClickListItem() override;
  Vec2 ownSize() const override { return {640, 96}; }
};

// A stat by its name, before an upgrade and after.
class UpgradeEffectText : public View {
 public:
  WIDGETS(Text_Name, Text_Before, Text_After)
  Vec2 ownSize() const override { return {480, 46}; }
};
