#include "ui/widgets/Sliders.h"

#include <charconv>

#include "engine/base/Clock.h"

void Slider_Animation::onAttached() { slider = object().need<Control>(); }
void Slider_Animation::AddValue(float Value) {
  SliderAnimStop();
  const float wanted = slider->value + Value;
  if (!activeInScene()) return slider->setValue(wanted, false);
  SliderAnimValue = within(wanted);
  slider->setValue(SliderAnimValue, false);
  SliderEvent_On_Corutine(slider->value);
}
void Slider_Animation::SetValue(float Value) {
  if (Value != slider->value) AddValue(Value - slider->value);
}

void Slider_Animation::SliderAnimStop_Immediately(float NewValue) {
  SliderAnimStop();
  slider->setValue(NewValue, true);
}
Routine Slider_Animation::IE_SliderChangeAnim(float Value) {
  SliderAnimValue = within(Value);
  for (int step = 1; step <= 10; ++step) {
    slider->setValue(lerp(slider->value, SliderAnimValue, 0.1f * float(step)), false);
    SliderEvent_On_Corutine(slider->value);
    co_await seconds(0.02);
  }
}

void SmoothSlider::onAttached() { Slider = object().control; }
void SmoothSlider::SetSlider(float value) {
  if (!Slider) return;
  from = clamp01(Slider->value);
  to = clamp01(value);
  fTime = 0;
}
void SmoothSlider::onFixedStep() {
  if (fTime >= 1) return;
  fTime = std::min(fTime + 2 * Clock::frameTime(), 1.0f);
  Slider->setValue(lerp(from, to, fTime), true);
}

bool SliderDragEnd::onPointerUp(PointerEvent&) {
  EndDrag.tell(SliderValue());
  return false;
}

void AmountPicker::onBuilt() {
  Slider_Amount.onChange([this](float value) {
    amount_ = value >= Slider_Amount.control().maximum ? most_ : std::clamp(int(value), least_, most_);
    tell();
  });
  Input_Amount.control().digitsOnly = true;
  Input_Amount.limit(10);
  Input_Amount.onEndEdit([this](const std::string& text) {
    int64_t typed = 0;
    std::from_chars(text.data(), text.data() + text.size(), typed);
    set(typed);
    tell();  // the field shows what was made of it
  });
}
void AmountPicker::ask(int least, int most, std::function<void(int amount)> changed) {
  changed_ = nullptr;
  amount_ = least_ = least;
  most_ = std::max(least, most);
  Slider_Amount.range(float(least_), float(most_), true);
  Slider_Amount.setQuietly(float(least_));
  changed_ = std::move(changed);
  tell();
}
void AmountPicker::set(int64_t amount) {
  const int wanted = int(std::clamp<int64_t>(amount, least_, most_));
  if (wanted == amount_) return;
  amount_ = wanted;
  Slider_Amount.setQuietly(float(amount_));
  tell();
}
void AmountPicker::tell() {
  Input_Amount.setQuietly(std::string_view(std::to_string(amount_)));
  if (changed_) changed_(amount_);
}
