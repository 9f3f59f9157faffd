#include "ui/widgets/Sliders.h"

#include <charconv>

#include "engine/base/Clock.h"

void Slider_Animation::onAttached() { slider = object().need<Control>(); }
void Slider_Animation::AddValue(float Value) {
  const float wanted = slider->value + Value;
  if (!activeInScene()) return slider->setValue(wanted, false);
  slider->setValue(std::clamp(wanted, 0.0f, std::max(slider->maximum, 0.0f)), false);
  Event_SliderEvent_On_Corutine.tell(slider->value);
}
void Slider_Animation::SetValue(float Value) {
  if (Value != slider->value) AddValue(Value - slider->value);
}

void SmoothSlider::onAttached() { Slider = object().control; }
void SmoothSlider::SetSlider(float value) {
  if (!Slider || value == Slider->value) return;
  corRoutine.stop();
  corRoutine = start(move(clamp01(Slider->value), clamp01(value)));
}
Routine SmoothSlider::move(float from, float to) {
  for (float time = 0; time < 1;) {
    time = std::min(time + 2 * Clock::frameTime(), 1.0f);
    Slider->setValue(lerp(from, to, time), true);
    co_await nextFixedStep;
  }
}

bool SliderDragEnd::onPointerUp(PointerEvent&) {
  EndDrag.tell(SliderValue());
  return false;
}

void AmountPicker::onBuilt() {
  Slider_Amount.onChange([this](float) { tell(); });
  Input_Amount.control().digitsOnly = true;
  Input_Amount.limit(9);
  Input_Amount.onEndEdit([this](const std::string& text) {
    int typed = 0;
    std::from_chars(text.data(), text.data() + text.size(), typed);
    set(typed);
    tell();  // the field shows what was made of it
  });
}
void AmountPicker::ask(int least, int most, std::function<void(int amount)> changed) {
  changed_ = nullptr;
  Slider_Amount.range(float(least), float(std::max(least, most)), true);
  Slider_Amount.setQuietly(float(least));
  changed_ = std::move(changed);
  tell();
}
void AmountPicker::set(int amount) { Slider_Amount.value(float(amount)); }
void AmountPicker::tell() {
  Input_Amount.setQuietly(std::string_view(std::to_string(amount())));
  if (changed_) changed_(amount());
}
