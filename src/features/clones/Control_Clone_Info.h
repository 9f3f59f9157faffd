#pragma once
#include "features/clones/PositionButton.h"
#include "ui/items/PresetUI.h"
#include "ui/items/SmallCells.h"
#include "ui/lists/Rows.h"

struct CloneInfo;

// One clone: how it is, how long it stays, and what all of them have gathered.
class Control_Clone_Info : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(_Text_CloneName, _Text_SummonCoolTime, _Text_SummonTime, _Text_HP, _Image_HP, _Text_MP, _Image_MP,
          _Image_HPPotion, _HPPotinEmpty, _Text_HPPotionCnt, _Image_MPPotion, _MPPotinEmpty, _Text_MPPotionCnt,
          _Text_InvenCnt, _Text_Exp, _Text_Coin, _Button_Summon, _Button_Cancel, _Button_All_Get)
  Child<PresetUI> _PresetUI{this, "_PresetUI"};
  Children<PositionButton> _PositionButton{this, "_PositionButton", 3};
  Rows<ListItem_CloneInvenItem> _InfinitScroll{this, "_InfinitScroll", {.perLine = 6}};
  CLICKS(ClickSummonBtn, ClickCancelBtn, ClickAllGetBtn, ClickCheckInventory, ClickNameChange)

  void Open(int slot);
  void CloneInfoUpdate();
  void CloneNameSetting();
  void SetCloneInventory();     // all of it, from the top
  void CloneInvenItemInsert();  // one more item
  void SetCloneExpCoin();
  void showPotions();

  void ClickSummonBtn();
  void ClickCancelBtn();
  void ClickAllGetBtn();
  void ClickCheckInventory();
  void ClickNameChange();

  void onBuilt() override;
  void onFrame() override;

 private:
  const CloneInfo* clone() const;  // none: the slot isn't open
  void showTime(const CloneInfo& clone);
  int _iSlotIndex = 0;
};
