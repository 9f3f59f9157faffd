#pragma once
#include <vector>

#include "engine/scene/Tween.h"

// Shakes one thing for a while, or until it is stopped; then it stands again where it stood.
class Shake_Object : public Component {
 public:
  struct stc_Prams_Shake {
    float duration = 0.5f, strength = 3;
    int vibrato = 10;  // jolts in this time
  } _Prams_Shake;
  Ref<SceneObject> _ShakeTarget;

  void ShakeAsSettingTime() { shakeFor(1); }
  void Keep_Shake() { shakeFor(100'000); }
  void StopShake();

 private:
  void shakeFor(int times);  // its duration
  Tween run_;
};

// Several of them together, or one by its number.
class Manage_Shake_Object : public Component {
 public:
  std::vector<Ref<Shake_Object>> shake_Objects;
  void ShakeAll_AsSettingTime() { each(&Shake_Object::ShakeAsSettingTime); }
  void KeepShakeAll() { each(&Shake_Object::Keep_Shake); }
  void StopAllShake() { each(&Shake_Object::StopShake); }
  void Shake_Index_AsSettingTime(int i32Index) { one(i32Index, &Shake_Object::ShakeAsSettingTime); }
  void KeepShake_Index(int i32Index) { one(i32Index, &Shake_Object::Keep_Shake); }
  void Stop_Index_Shake(int i32Index) { one(i32Index, &Shake_Object::StopShake); }

 private:
  void one(int index, void (Shake_Object::*act)()) {
    if (index < 0 || size_t(index) >= shake_Objects.size()) return;
    if (Shake_Object* object = shake_Objects[size_t(index)].get()) (object->*act)();
  }
  void each(void (Shake_Object::*act)()) {
    for (size_t i = 0; i < shake_Objects.size(); ++i) one(int(i), act);
  }
};
