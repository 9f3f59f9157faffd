#include "world/effects/ParticleControls.h"

#include "engine/InputState.h"
#include "engine/base/Clock.h"
#include "engine/ui/Authored.h"
#include "startup/BuildSettings.h"

AUTHORED(ParticlePlayer, rateoverTime, rateValuechageSpeed)
AUTHORED(ParticleRateController, rateoverTime, rateValuechageSpeed)

void ParticlePlayer::Play() {
  const Ref<Particles> system = object().getBelow<Particles>();
  if (!system) return;
  rateCoroutine.stop();
  system->loop = true;
  system->rate = 0;
  system->play();
}
void ParticlePlayer::Stop() {
  rateCoroutine.stop();
  const Ref<Particles> system = object().getBelow<Particles>();
  if (!system) return;
  system->rate = 0;
  system->stop();
}
void ParticlePlayer::turnTo(float rate) {
  rateCoroutine.stop();
  if (const Ref<Particles> system = object().getBelow<Particles>())
    rateCoroutine = start(ChangeRateOverTime(system, rate));
}
Routine ParticlePlayer::ChangeRateOverTime(Ref<Particles> system, float target) {
  while (std::abs(system->rate - target) > 0.01f) {
    system->rate += (target - system->rate) * clamp01(Clock::frameTime() * rateValuechageSpeed);
    co_await nextFrame;
  }
  if (target <= 0.01f) system->stop();
}

void ParticleRateController::onEnabled() {
  const Ref<Particles> system = object().getBelow<Particles>();
  if (!system) return;
  system->loop = true;
  system->play();
  turnTo(rateoverTime);
}
void ParticleRateController::onFrame() {  // developers try out the end
  if (InputState::wentDown(Key::Space) && !BuildSettings::current().developerServers.empty()) turnTo(0);
}
