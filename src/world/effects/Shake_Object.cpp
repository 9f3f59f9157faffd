#include "world/effects/Shake_Object.h"

void Shake_Object::StopShake() {
  if (run_.running()) run_.rewind();
}
void Shake_Object::shakeFor(int times) {
  if (!_ShakeTarget) return;
  StopShake();
  run_ =
      shake(*_ShakeTarget, _Prams_Shake.strength, double(_Prams_Shake.duration) * times, _Prams_Shake.vibrato * times);
}
