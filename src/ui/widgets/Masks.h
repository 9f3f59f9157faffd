#pragma once
#include "engine/Precompiled.h"
#include "engine/media/AnimationController.h"
#include "engine/scene/SceneObject.h"

// What keeps a cover or a stencil as large as what it lies over.

// Fills its parent, also when that changes its size.
class SpriteMaskSetter : public Component {
 public:
  void MaskSetting() {
    if (object().parent() && object().parent()->onCanvas) object().stretch();
  }
  void onEnabled() override { MaskSetting(); }
};

// Lies over a list, so that effects of its rows end at its edge.
class EffectMaskSetting : public Component {
 public:
  Ref<SceneObject> _List_RectTr;  // none is named: its parent
  float delayTime = 0;            // until the list has its place
  void MaskSetting() {
    cancelCalls("MaskSetting");
    callLater("MaskSetting", std::max(delayTime, 0.001f), [this] {
      const SceneObject* list = _List_RectTr ? _List_RectTr.get() : object().parent();
      if (!list) return;
      object().setSize(list->size());
      object().placement.pivot = list->placement.pivot;
      object().setPosition(list->position());
    });
  }
  void onEnabled() override { MaskSetting(); }
};

// Grows in height with what it watches.
class SpriteSizeCorrect : public Component {
 public:
  Ref<SceneObject> m_RectTransform_Target, m_Transform_Mask;  // none is named: its parent, and itself
  float m_fTargetSizeY = 0;  // the height for which it was drawn; 0: the first one seen
  void SetSize() {
    const SceneObject* target = m_RectTransform_Target ? m_RectTransform_Target.get() : object().parent();
    const float height = target ? target->height() : 0;
    if (height <= 0 || height == m_fTargetSizeY) return;
    if (m_fTargetSizeY > 0) (m_Transform_Mask ? *m_Transform_Mask : object()).localScale.y *= height / m_fTargetSizeY;
    m_fTargetSizeY = height;
  }
  void onFrame() override { SetSize(); }
};

// Begins with the look of its rank.
class SetClassAniController : public Component {
 public:
  int Rank = 0;
  void onStarted() override {
    if (const auto looks = get<AnimationController>()) looks->setInt("Rank", Rank);
  }
};
