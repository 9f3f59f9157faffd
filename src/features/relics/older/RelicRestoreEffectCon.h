#pragma once
#include "engine/ui/Pointer.h"
#include "features/relics/RelicPartsInfoCon.h"

// Small; while a finger rests on it, it tells a part's chances.
class RelicRestorePercentage : public View, public PointerTarget {
 public:
  void SetPercentInfo(const relics::Part* part, bool restore);  // restore: it may fail; none: hidden
  void Open();
  void Close();
  bool onPointerDown(PointerEvent&) override { return Open(), true; }
  bool onPointerUp(PointerEvent&) override { return Close(), true; }

 private:
  void tell(const std::string& text);
  const relics::Part* part_ = nullptr;
  bool restore_ = false;
};

// What a relic or one of its parts takes. It explains a restoring; the newer screen does it.
class RelicRestoreEffectCon : public RelicPartsInfoCon {
 public:
  Child<RelicRestorePercentage> RestorePercentage{this, "RestorePercentage"};
  CLICKS(ClickRestoreBtn, ClickSkipBtn, ClickCollectionEffCon, PercentageButtonClick)
  void SetRelic(int _RelicIndex);
  void SetRelicParts(int _RelicPartsIndex);
  void ClickRestoreBtn();
  void ClickSkipBtn() { Obj_SkipCheckMark.shown(!Obj_SkipCheckMark.shown()); }  // explains nothing any more
  void ClickCollectionEffCon();                                                 // back to what all have brought
  void PercentageButtonClick();
  void onBuilt() override;
  void onEnabled() override { Obj_SkipCheckMark.hide(); }
  std::string layoutName() const override { return "RelicPartsInfoCon"; }

 private:
  int part_ = 0;  // 0: the relic as a whole
};
