#include "world/combat/Shots.h"

#include "core/Hub.h"
#include "engine/base/Clock.h"
#include "world/characters/Character.h"
#include "world/effects/Effects.h"

namespace {
Routine fly(Ref<Character> who, Ref<Character> target, float delay, float time, std::string name) {
  co_await seconds(delay);
  if (!who || !target) co_return;
  const Vec3 from = who->attackPos->position(), to = target->centerPos->position();
  const Ref<EffectEndEvent> shot = GameMain::OutPoolEffect(nullptr, name, from);
  if (!shot) co_return;
  shot->WaitTime = std::max(shot->WaitTime, time + 1);
  shot->object().lookAt({to.x, from.y, to.z});
  for (float passed = 0; passed < time;) {
    co_await nextFrame;
    if (!shot) co_return;
    passed += Clock::frameTime();
    shot->object().setPosition(lerp(from, to, clamp01(passed / time)));
  }
  shot->Stop();
}
}  // namespace

void GameMain::Shot(Character& who, Character& target, float Delay, float Time, const std::string& EffectName) {
  if (EffectName.empty() || EffectName == "NONE") return;
  instance->start(fly(who, target, Delay, Time, EffectName));
}
