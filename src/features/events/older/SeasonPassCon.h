#pragma once
#include "features/events/pass/UICon_SeasonPass.h"

// The older pass: one line says when it runs, a bar shows the steps that are done, and no stamps fall.
class SeasonPassCon : public UICon_SeasonPass {
 public:
  static constexpr bool coversAll = true;
  SeasonPassCon() { stamps = false, ahead = 1; }
  WIDGETS(Img_StepProgress)
  void refresh() override;
  std::string layoutName() const override { return "UICon_SeasonPass"; }
};
