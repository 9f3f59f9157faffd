#include "ui/widgets/RangeSlider.h"

float RangeSlider::ClampValue(float input) const {
  return whole(std::clamp(finite(input), m_f_MinValue, m_f_MaxValue));
}
float RangeSlider::part(float value) const {
  const float range = m_f_MaxValue - m_f_MinValue;
  return range > 1e-6f ? clamp01((value - m_f_MinValue) / range) : 0;
}

void RangeSlider::SetMax(float input, bool sendCallback) {
  const float value = std::max(ClampValue(input), curMinValue);
  if (value == curMaxValue) return;
  curMaxValue = value;
  UpdateVisuals();
  if (sendCallback) onMaxValueChanged.tell(value);
}
void RangeSlider::SetMin(float input, bool sendCallback) {
  const float value = std::min(ClampValue(input), curMaxValue);
  if (value == curMinValue) return;
  curMinValue = value;
  UpdateVisuals();
  if (sendCallback) onMinValueChanged.tell(value);
}
void RangeSlider::MaxValue(float bound) {
  m_f_MaxValue = std::max(whole(finite(bound)), m_f_MinValue);
  SetMin(curMinValue, true);
  SetMax(curMaxValue, true);
  UpdateVisuals();
}
void RangeSlider::MinValue(float bound) {
  m_f_MinValue = std::min(whole(finite(bound)), m_f_MaxValue);
  SetMax(curMaxValue, true);
  SetMin(curMinValue, true);
  UpdateVisuals();
}

// Whoever set the rules after the values has them kept from here on.
void RangeSlider::onEnabled() {
  MaxValue(m_f_MaxValue);
  MinValue(m_f_MinValue);
}

void RangeSlider::UpdateVisuals() {
  if (!fillRect) return;
  const bool upright = axis == Axis::Vertical;
  auto turned = [&](Vec2 place) { return upright ? Vec2{place.y, place.x} : place; };
  auto stand = [&](Widget& widget, float from, float to, Vec2 size) {
    widget.object().placement = {turned({from, 0.5f}), turned({to, 0.5f}), {0.5f, 0.5f}, {}, turned(size)};
  };
  const float from = NomalizedCurMinValue(), to = NomalizedCurMaxValue(), apart = from == to ? HandleOffset : 0;
  constexpr Vec2 handle{44, 48};
  stand(BackGround, 0, 1, {0, 16});
  stand(fillRect, from - apart, to + apart, {0, 16});
  stand(MinHandle, from - apart, from - apart, handle);
  stand(MaxHandle, to + apart, to + apart, handle);
  if (!m_WholeNumbers) return;
  MinHandle = int(CurMinValue());
  MaxHandle = int(CurMaxValue());
}

bool RangeSlider::onPointerDown(PointerEvent& event) {
  if (!interactable) return false;
  const bool onHandle = event.pressed == &MaxHandle.object() || event.pressed == &MinHandle.object();
  if (!onHandle || !event.pressed->screenRect().contains(event.position)) UpdateDrag(event);  // beside one, it comes
  return true;
}
bool RangeSlider::onDrag(PointerEvent& event) {
  if (interactable) UpdateDrag(event);
  return interactable;
}

void RangeSlider::UpdateDrag(const PointerEvent& event) {
  const Rect track = object().rect();
  const Vec3 pointer = object().toLocal(event.position);
  const bool upright = axis == Axis::Vertical;
  const float length = upright ? track.height : track.width;
  if (length <= 0) return;
  const float t = clamp01((upright ? pointer.y - track.y : pointer.x - track.x) / length);
  const float from = NomalizedCurMinValue(), to = NomalizedCurMaxValue();
  const bool beside = event.pressed == &BackGround.object();
  if (event.pressed == &MaxHandle.object() || (beside && t > to)) return NomalizedCurMaxValue(t);
  if (event.pressed == &MinHandle.object() || (beside && t < from)) return NomalizedCurMinValue(t);
  if (event.pressed != &fillRect.object()) return;
  // Its length is kept in values: two ends that are rounded each for itself would change it.
  const float width = CurMaxValue() - CurMinValue();
  const float low = ClampValue(at(std::clamp(t - (to - from) / 2, 0.0f, 1 - (to - from))));
  // The end that leads moves first, so that the other one doesn't stop it.
  if (low > CurMinValue()) {
    SetMax(low + width, true);
    SetMin(low, true);
  } else {
    SetMin(low, true);
    SetMax(low + width, true);
  }
}
