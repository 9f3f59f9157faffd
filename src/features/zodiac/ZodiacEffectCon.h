#pragma once
#include "features/zodiac/ZodiacGahoSelect.h"
#include "features/zodiac/ZodiacStoneIcon.h"
#include "ui/Helpers.h"

// The twelve places with their stones, what they give together, and the blessing.
class ZodiacEffectCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Children<ZodiacStoneIcon> List_Zodiac{this, "List_Zodiac", 12};
  Widgets Image_Select_SlotItem{this, "Image_Select_SlotItem", 12};
  WIDGETS(Text_ZodiacCollectEffect, Text_CurrentGaho, Text_CurrentGaho_Effect, Text_CurrentGaho_None, Button_ChangeGaho,
          Button_DequipAll, _ZodiacBgEff, Obj_GahoEff)
  Child<ZodiacGahoSelect> SelectGahoCon{this, "SelectGahoCon"};
  CLICKS(ClickAutoSet)

  void SetInfo();                 // as the stones are set now
  void ClickSlotItem(int stone);  // marks its place
  void shine(int place);          // a stone has just come there
  void ClickAutoSet();            // the rarest of each sign
  void onDisabled() override { _ZodiacBgEff.hide(), Obj_GahoEff.hide(); }
  void AllAutoEquipResult() { answered_ = true; }
  bool settles() const { return setting_.running(); }   // one after another
  OrderedMap<int, ZodiacEffectData> blessings() const;  // none before all places are filled

 private:
  Routine AutoSetting();
  void SetEffectText();
  void SetGahoInfo();
  void shineBehind();  // all places
  RoutineHandle setting_;
  bool answered_ = false, shownBefore_ = false;
};
