#pragma once
#include "features/draws/synthesis/SynthesisPanel.h"

class ZodiacSynthesisCon : public SynthesisPanel {
 public:
  ZodiacSynthesisCon() : SynthesisPanel(GachaType::ZODIAC) {
    rarestFilled = 6;
    rests = 0;
    waitsForMoney = false;
    keepsRefused = true;
  }
  WIDGETS(Obj_SkipCheckMark)
  CLICKS(ClickSkipBtn)
  void ClickSkipBtn() { Obj_SkipCheckMark.shown(!Obj_SkipCheckMark.shown()); }  // combines without a question
  void ClickSynthesis() override;
  void onBuilt() override;
  void send(std::span<const int> order) override;
};
