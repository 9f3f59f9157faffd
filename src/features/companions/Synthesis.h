#pragma once
#include "features/draws/synthesis/SynthesisPanel.h"

class SuhoSynthesisCon : public SynthesisPanel {
 public:
  SuhoSynthesisCon() : SynthesisPanel(GachaType::SUHO) {}
  void send(std::span<const int> order) override;
  bool takes(int beast) const override;
};
class TransformSynthesisCon : public SynthesisPanel {
 public:
  TransformSynthesisCon() : SynthesisPanel(GachaType::TRANSFORM) {}
  void send(std::span<const int> order) override;
  bool takes(int form) const override;
};
