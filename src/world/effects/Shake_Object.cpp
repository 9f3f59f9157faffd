#include "world/effects/Shake_Object.h"

void Shake_Object::StopShake() {
  if (!run_.running()) return;
  run_.stop();
  if (_ShakeTarget) _ShakeTarget->setLocalPosition(rest_);
}
void Shake_Object::shakeFor(int times) {
  if (!_ShakeTarget) return;
  StopShake();
  rest_ = _ShakeTarget->localPosition();
  run_ =
      shake(*_ShakeTarget, _Prams_Shake.strength, double(_Prams_Shake.duration) * times, _Prams_Shake.vibrato * times);
}
