#pragma once
#include "features/relics/Relics.h"
#include "ui/Helpers.h"
#include "ui/items/ItemIcon_New.h"

// The chosen part: what it can give, what restoring it takes, and whether it can be done now.
class RelicPartsInfoCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  enum class Enum_RelicCondition {
    NeedMoreCash,  // energy or material is short
    Completed,
    Unopened,               // the part before it comes first
    RestorePossible,        // once more, for a better grade
    Possible,               // for the first time
    AutoRestoreActivating,  // it goes on by itself, and can be stopped
  };
  WIDGETS(Text_Title, Text_SuccessPercent, Text_CurrentEff, Text_Percent, EffectListCon, PercentageButton, CloseButton,
          Text_MaterialTitle, Text_MaterialCnt, Power, Text_PowerCnt, OpenBtn, AutoOpenBtn, Text_BtnRestore,
          Text_BtnAutoRestore, Btn_CollectionEff, Obj_SkipCheckMark)
  Child<ItemIcon_New> Material{this, "Material"};
  CLICKS(PercentageButtonClick, CloseButtonClick, MiniInvenOpen)

  Enum_RelicCondition currentBtnCondition = Enum_RelicCondition::NeedMoreCash;
  void SelectRelicInfo(int partIdx, bool isAutoActivating);
  int material() const;                             // the item that a restoring is to use
  bool isSupplied(const relics::Part& part) const;  // with the chosen material
  void PercentageButtonClick();                     // the chance of each grade
  void CloseButtonClick();
  void MiniInvenOpen();  // the player chooses the material
  void onDisabled() override { leavePart(); }

 private:
  const relics::Part& part() const { return *relics::part(PartIdx); }
  size_t choice(const relics::Part& part) const;
  void leavePart();
  void SetText();
  void SetItem();
  void SetButton();
  int PartIdx = 0;
  size_t SelectedID = 0;  // of two materials; it stays from part to part
  bool goesOn_ = false;
};

// What the relics have brought: one of them, or all.
class RelicCollectionCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(Text_CollectionTitle, Text_TotalEff, Obj_Complete, Obj_CompleteReward, Text_CompleteEff, ExitButton)
  void SetAllEff();
  void SetEachRelicEff(int relicIdx);
};
