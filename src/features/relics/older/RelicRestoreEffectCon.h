#pragma once
#include "features/relics/RelicPartsInfoCon.h"

// What a relic or one of its parts takes. It explains a restoring; the newer screen does it.
class RelicRestoreEffectCon : public RelicPartsInfoCon {
 public:
  CLICKS(ClickRestoreBtn, ClickSkipBtn, ClickCollectionEffCon)
  void SetRelic(int _RelicIndex);
  void SetRelicParts(int _RelicPartsIndex);
  void ClickRestoreBtn();
  void ClickSkipBtn() { Obj_SkipCheckMark.shown(!Obj_SkipCheckMark.shown()); }  // explains nothing any more
  void ClickCollectionEffCon();                                                 // back to what all have brought
  void onEnabled() override { Obj_SkipCheckMark.hide(); }
  std::string layoutName() const override { return "RelicPartsInfoCon"; }

 private:
  int part_ = 0;  // 0: the relic as a whole
};
