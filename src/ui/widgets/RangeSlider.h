#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"
#include "engine/ui/View.h"

// Two handles on one track choose a part of it. A press beside them moves the nearer end, a drag of the bar between
// them moves both. Whole numbers stand on the handles.
class RangeSlider : public View, public PointerTarget {
 public:
  WIDGETS(BackGround, fillRect, MinHandle, MaxHandle)
  Listeners<float> onMinValueChanged, onMaxValueChanged;
  enum class Axis { Horizontal = 0, Vertical = 1 } axis = Axis::Horizontal;  // Vertical: from the bottom up
  bool interactable = true, m_WholeNumbers = false;
  float HandleOffset = 0.045f;  // of the track: so far ends that meet stand apart, so that both can be taken

  float MinValue() const { return m_f_MinValue; }
  float MaxValue() const { return m_f_MaxValue; }
  void MinValue(float bound);
  void MaxValue(float bound);
  float CurMinValue() const { return whole(curMinValue); }
  float CurMaxValue() const { return whole(curMaxValue); }
  float NomalizedCurMinValue() const { return part(CurMinValue()); }  // 0 to 1
  float NomalizedCurMaxValue() const { return part(CurMaxValue()); }
  void NomalizedCurMinValue(float part) { SetMin(at(part), true); }
  void NomalizedCurMaxValue(float part) { SetMax(at(part), true); }
  void SetMin(float input, bool sendCallback);
  void SetMax(float input, bool sendCallback);
  void SetMinValueWithoutNotify(float Input) { SetMin(Input, false); }
  void SetMaxValueWithoutNotify(float Input) { SetMax(Input, false); }

  void onBuilt() override { UpdateVisuals(); }
  void onEnabled() override;
  bool onPointerDown(PointerEvent&) override;
  bool onBeginDrag(PointerEvent&) override { return interactable; }
  bool onDrag(PointerEvent&) override;
  Vec2 ownSize() const override { return {520, 56}; }

 private:
  float whole(float value) const { return m_WholeNumbers ? std::nearbyint(value) : value; }
  float ClampValue(float input) const;
  float part(float value) const;
  float at(float part) const { return m_f_MinValue + (m_f_MaxValue - m_f_MinValue) * clamp01(part); }
  void UpdateVisuals();
  void UpdateDrag(const PointerEvent& event);
  float m_f_MinValue = 0, m_f_MaxValue = 1, curMinValue = 0, curMaxValue = 1;
};
