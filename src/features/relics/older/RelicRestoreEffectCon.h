#pragma once
#include "engine/ui/Pointer.h"
#include "features/inventory/older/ItemIcon.h"
#include "features/relics/Relics.h"
#include "ui/Helpers.h"

// Small; while a finger rests on it, it tells a part's chances.
class RelicRestorePercentage : public View, public PointerTarget {
 public:
  WIDGETS(PercentageText)
  void SetPercentInfo(const relics::Part* _RelicPartsInfo, bool _Restore);  // _Restore: it may fail; none: hidden
  void Open();
  void Close();
  bool onPointerDown(PointerEvent&) override { return Open(), true; }
  bool onPointerUp(PointerEvent&) override { return Close(), true; }

 private:
  void tell(const std::string& text, float width);
  const relics::Part* RelicPartsInfo = nullptr;
  bool bRestore = false;
};

// What all relics have brought, or what one of them takes, or one of its parts. It explains a restoring; today's screen
// does it.
class RelicRestoreEffectCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  WIDGETS(RelicStatContents, RelicStatText, ComplateBar, ComplateText)
  WIDGETS(RelicInfoContents, TitleText, EffectText, PercentageButton, CloseButton, RestoreSkipButton)
  WIDGETS(MaterialObject, MaterialTitleText, MaterialText, DefaultMaterialText)
  WIDGETS(ReicOpenButton, RestoreButton, RestoreBackButton)
  Child<ItemIcon> MaterialIcon{this, "MaterialIcon"};
  Child<RelicRestorePercentage> RestorePercentage{this, "RestorePercentage"};
  CLICKS(PercentageButtonClick, CloseButtonClick, RestoreSkipButtonClick)
  CLICKS(ClickRelicOpenButton, ClickRestoreButton, ClickRestoreBackButton, TestRelicRestore)

  void SetStat();
  void SetRelic(int _RelicIndex);
  void SetRelicParts(int _RelicPartsIndex);
  void refresh();                // energy, materials or grades have changed
  void PercentageButtonClick();  // the chances, in place of the effects
  void CloseButtonClick();
  void ClickRelicOpenButton();
  void ClickRestoreButton();
  void ClickRestoreBackButton();
  void RestoreSkipButtonClick() { RestoreSkipButton.shown(!RestoreSkipButton.shown()); }  // explains nothing any more
  void TestRelicRestore();  // for developers: any grade, and the server hears nothing
  void onEnabled() override { RestoreSkipButton.hide(); }

 private:
  void begin(bool ofAll);
  bool showMaterial(int item, int needed);  // whether he has enough
  void SetEffectText(const relics::Part& part);
  int RelicIndex = 0, RelicPartsIndex = 0;  // 0: none
};
