#pragma once
#include "features/draws/synthesis/SynthesisPanel.h"

// Four stones of one colour and grade become a new one.
class Control_EightStone_Synthesis : public SynthesisPanel {
 public:
  Control_EightStone_Synthesis() : SynthesisPanel(GachaType::EIGHTSTONE) {
    rests = 0;
    shines = false;
  }
  void onBuilt() override {
    SynthesisPanel::onBuilt();
    Control_SynthesisBouns->tellsUnfilled = true;
  }
  void send(std::span<const int> order) override;
  bool takes(int stone) const override;
  std::string ofGrade(int grade, int results) const override;
};
