#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"
#include "engine/ui/View.h"

// Changes a slider from code, for plus and minus buttons and typed amounts: within 0 and its maximum, without its own
// change event, but with the one here.
class Slider_Animation : public Component {
 public:
  Ref<Control> slider;
  Listeners<float> Event_SliderEvent_On_Corutine;
  void AddValue(float Value);
  void SetValue(float Value);
  void ClickMax() { AddValue(slider->maximum); }
  float TargetSliderValue() const { return slider->value; }
  void SliderEvent_On_Corutine(float Value) { Event_SliderEvent_On_Corutine.tell(Value); }

  float SliderAnimValue = 0;  // where the last change led

  // A change that is seen, in ten steps: `steps._IE_SliderChangeAnim = steps.start(steps.IE_SliderChangeAnim(5));`
  // Stopped, the slider stays where it is.
  Routine IE_SliderChangeAnim(float Value);
  RoutineHandle _IE_SliderChangeAnim;
  void SliderAnimStop(bool Need_AnimValue_Set = false) { _IE_SliderChangeAnim.stop(); }
  void SliderAnimStop_Immediately() { SliderAnimStop(); }
  void SliderAnimStop_Immediately(float NewValue);  // with the slider's own event
  void onAttached() override;

 private:
  float within(float value) const { return std::clamp(value, 0.0f, std::max(slider->maximum, 0.0f)); }
};

// Moves a slider whose range is 0 to 1 to a new value within half a second. Hidden on the way, it goes on when it is
// shown again.
class SmoothSlider : public Component {
 public:
  Ref<Control> Slider;
  void SetSlider(float value);
  void onAttached() override;
  void onFixedStep() override;

 private:
  float from = 0, to = 0, fTime = 1;  // 1: it is there
};

// Tells the value when the finger leaves the slider.
class SliderDragEnd : public Component, public PointerTarget {
 public:
  Listeners<float> EndDrag;
  float SliderValue() const { return object().control->value; }
  bool onPointerUp(PointerEvent&) override;
};

// How many? A slider, a figure that can be typed, and buttons around them:
//   Child<AmountPicker> Amount{this, "Amount"};
//   Amount->ask(1, held, [this](int n) { showPrice(Text_Price, Button_Buy, n * price, enum_CostType::Coin); });
//   … Amount->amount() …
class AmountPicker : public View {
 public:
  WIDGETS(Slider_Amount, Input_Amount)
  CLICKS(ClickMinus, ClickPlus, ClickPlus10, ClickMax)

  void ask(int least, int most, std::function<void(int amount)> changed);  // begins at the least and tells it
  int amount() const { return amount_; }
  void set(int64_t amount);  // clamped

  void ClickMinus() { set(int64_t(amount_) - 1); }
  void ClickPlus() { set(int64_t(amount_) + 1); }
  void ClickPlus10() { set(int64_t(amount_) + 10); }
  void ClickMax() { set(most_); }
  void onBuilt() override;
  Vec2 ownSize() const override { return {760, 130}; }

 private:
  void tell();
  int amount_ = 0, least_ = 0, most_ = 0;  // the slider only shows about where it is
  std::function<void(int)> changed_;
};
