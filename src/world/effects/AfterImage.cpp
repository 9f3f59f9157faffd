#include "world/effects/AfterImage.h"

#include "engine/scene/Tween.h"

State<Color> AfterImage::_Color32 = starts(Color{0.6f, 0.6f, 0.8f, 1}, ::Life::Run);

void AfterImage::StartAfterImage(std::string_view sprite, Vec3 Vec3Pos, float fRamainTime) {
  SceneObject& object = SceneObject::create("AfterImage");
  object.setPosition(Vec3Pos);
  AfterImage& one = object.add<AfterImage>();
  one.look_ = &lookOf(MODEL_TYPE::ITEM, sprite);
  tween(object, _Color32.a, 0, fRamainTime, [&one](float alpha) { one.alpha_ = alpha; })
      .ease(Ease::Linear)
      .then([&object] { object.destroy(); });
}
