#include "world/effects/ParticleToTarget.h"

#include "engine/media/Particles.h"

void ParticleToTarget::onLateFrame() {
  if (!Target) return;
  Vec3 goal = Target->position();
  goal.y += targetYAddition;
  for (Particles* system : object().allBelow<Particles>()) {
    const Vec3 at = system->object().toLocal(goal);
    for (Particle& one : system->particles)
      one.position = lerp(at, one.position, std::clamp(1 - one.age / one.lifetime, 0.0f, 1.0f));
  }
}
