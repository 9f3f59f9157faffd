#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"
#include "engine/ui/View.h"

// Two handles on one track choose a part of it. A press beside them moves the nearer end, a drag of the bar between
// them moves both.
class RangeSlider : public View, public PointerTarget {
 public:
  WIDGETS(BackGround, Fill, MinHandle, MaxHandle)
  Listeners<float> onMinValueChanged, onMaxValueChanged;
  bool interactable = true, m_WholeNumbers = false;

  float MinValue() const { return m_f_MinValue; }
  float MaxValue() const { return m_f_MaxValue; }
  void MinValue(float bound);
  void MaxValue(float bound);
  float CurMinValue() const { return curMinValue; }
  float CurMaxValue() const { return curMaxValue; }
  void SetMin(float input, bool sendCallback);
  void SetMax(float input, bool sendCallback);
  void SetMinValueWithoutNotify(float Input) { SetMin(Input, false); }
  void SetMaxValueWithoutNotify(float Input) { SetMax(Input, false); }

  void onBuilt() override { UpdateVisuals(); }
  bool onPointerDown(PointerEvent&) override;
  bool onBeginDrag(PointerEvent&) override { return interactable; }
  bool onDrag(PointerEvent&) override;
  Vec2 ownSize() const override { return {520, 56}; }

 private:
  float ClampValue(float input) const;
  float part(float value) const;  // 0 to 1
  void UpdateVisuals();
  void UpdateDrag(const PointerEvent& event);
  float m_f_MinValue = 0, m_f_MaxValue = 1, curMinValue = 0, curMaxValue = 1;
};
