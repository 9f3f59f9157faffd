#include "ui/widgets/RangeSlider.h"

float RangeSlider::ClampValue(float input) const {
  const float inside = std::clamp(finite(input), m_f_MinValue, m_f_MaxValue);
  return m_WholeNumbers ? std::nearbyint(inside) : inside;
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
  m_f_MaxValue = std::max(m_WholeNumbers ? std::nearbyint(bound) : bound, m_f_MinValue);
  SetMin(curMinValue, true);
  SetMax(curMaxValue, true);
  UpdateVisuals();
}
void RangeSlider::MinValue(float bound) {
  m_f_MinValue = std::min(m_WholeNumbers ? std::nearbyint(bound) : bound, m_f_MaxValue);
  SetMax(curMaxValue, true);
  SetMin(curMinValue, true);
  UpdateVisuals();
}

void RangeSlider::UpdateVisuals() {
  if (!Fill) return;
  const float from = part(curMinValue), to = part(curMaxValue);
  Fill.object().placement = {{from, 0.5f}, {to, 0.5f}, {0.5f, 0.5f}, {}, {0, 16}};
  // Ends that meet stand side by side, so that both can be taken.
  const float apart = from == to ? 18 : 0;
  MinHandle.object().placement = {{from, 0.5f}, {from, 0.5f}, {0.5f, 0.5f}, {-apart, 0}, {34, 48}};
  MaxHandle.object().placement = {{to, 0.5f}, {to, 0.5f}, {0.5f, 0.5f}, {apart, 0}, {34, 48}};
}

bool RangeSlider::onPointerDown(PointerEvent& event) {
  if (!interactable || event.id < -1) return interactable;  // the right button
  const bool onHandle = event.pressed == &MaxHandle.object() || event.pressed == &MinHandle.object();
  if (!onHandle) UpdateDrag(event);
  return true;
}
bool RangeSlider::onDrag(PointerEvent& event) {
  if (interactable) UpdateDrag(event);
  return interactable;
}

void RangeSlider::UpdateDrag(const PointerEvent& event) {
  const Rect track = object().rect();
  if (track.width <= 0) return;
  const float at = clamp01((object().toLocal(event.position).x - track.x) / track.width);
  auto value = [&](float part) { return m_f_MinValue + (m_f_MaxValue - m_f_MinValue) * clamp01(part); };
  const float from = part(curMinValue), to = part(curMaxValue);
  if (event.pressed == &MaxHandle.object() || (event.pressed == &BackGround.object() && at > to))
    return SetMax(value(at), true);
  if (event.pressed == &MinHandle.object() || (event.pressed == &BackGround.object() && at < from))
    return SetMin(value(at), true);
  if (event.pressed != &Fill.object()) return;
  const float width = to - from, start = std::clamp(at - width / 2, 0.0f, 1 - width);
  // The end that leads moves first, so that the other one doesn't stop it.
  if (start > from) {
    SetMax(value(start + width), true);
    SetMin(value(start), true);
  } else {
    SetMin(value(start), true);
    SetMax(value(start + width), true);
  }
}
