#pragma once
#include "ui/framework/UICon.h"

// How many steps of a price? The sums stand in `changed`, which is called for each step that the slider shows.
class AmountPanel : public UICon {
 public:
  WIDGETS(_slider, Text_CurValue)
  CLICKS(ClickPlus, ClickMax)
  void onBuilt() override {
    _slider.onChange([this](float steps) { changed(int(steps)); });
  }
  void ClickPlus(int steps) { _slider.value(_slider.value() + float(steps)); }
  void ClickMax() { _slider.value(_slider.control().maximum); }

 protected:
  virtual void changed(int steps) = 0;
  int steps() const { return int(_slider.value()); }
  void askUpTo(int64_t most) {  // begins at one step, also where there is none to give
    _slider.range(1, float(std::max<int64_t>(most, 1)), true);
    _slider.setQuietly(1);
    changed(1);
  }
};
