#include "engine/media/Particles.h"

#include "engine/base/Random.h"
#include "engine/draw/InkSheet.h"
#include "engine/draw/Painter.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Camera.h"

namespace {
constexpr float canvasUnit = 100;

Vec2 fromTop(Vec3 screen) { return {screen.x, Screen::size().y - screen.y}; }

// One soft spark for all of them: thousands are drawn in one go.
const Sprite& spark() {
  static const Sprite one = [] {
    InkSheet sheet(32, 32);
    for (int i = 0; i < 2; ++i) sheet.glow({0.5f, 0.5f}, 0.5f, colors::white);
    return Sprite{.name = "", .picture = sheet.picture()};
  }();
  return one;
}
void draw(Painter& painter, const Particle& particle, Vec2 at, float radius, float alpha = 1) {
  const float left = 1 - clamp01(particle.age / std::max(particle.lifetime, 0.001f));
  const Color color = particle.color.withAlpha(particle.color.a * left * alpha);
  const float out = radius * (1.2f + 1.8f * left);
  painter.sprite(spark(), {at.x - out, at.y - out, 2 * out, 2 * out}, color);
}
}  // namespace

template <class Do>
void Particles::each(bool below, Do act) const {
  if (!below || !attached_) return act(const_cast<Particles&>(*this));
  for (Particles* one : object().allBelow<Particles>()) act(*one);
}

void Particles::play(bool below) {
  each(below, [](Particles& one) {
    one.emitting_ = true;
    one.begun_ = false;
    one.emittedFor_ = one.due_ = 0;
  });
}
void Particles::stop(bool below) {
  each(below, [](Particles& one) { one.emitting_ = false; });
}
void Particles::clear(bool below) {
  each(below, [](Particles& one) {
    one.emitting_ = false;
    one.particles.clear();
  });
}
bool Particles::anyAlive(bool below) const {
  bool any = false;
  each(below, [&](const Particles& one) { any |= one.emitting_ || !one.particles.empty(); });
  return any;
}

void Particles::emit(int count) {
  for (; count > 0 && particles.size() < most; --count) {
    const float turn = Random::between(0.0f, 360.0f) * degreesToRadians, up = Random::between(0.2f, 1.0f);
    const Vec3 direction{std::cos(turn) * (1 - up * 0.5f), up, std::sin(turn) * (1 - up * 0.5f)};
    particles.push_back({{}, direction * (velocity * Random::between(0.6f, 1.0f)), 0, lifetime, color});
  }
}

void Particles::advance(float seconds) {
  seconds *= speed;
  if (emitting_ && !std::exchange(begun_, true)) emit(burst);
  for (Particle& one : particles) {
    one.age += seconds;
    one.velocity.y -= gravity * seconds;
    one.position += one.velocity * seconds;
  }
  std::erase_if(particles, [](const Particle& one) { return one.age >= one.lifetime; });
  if (!emitting_) return;
  due_ += std::max(0.0f, loop ? seconds : std::min(seconds, duration - emittedFor_)) * rate;
  emittedFor_ += seconds;
  emit(int(std::min(due_, float(most))));
  due_ -= std::floor(due_);
  if (emittedFor_ < duration) return;
  emitting_ = loop;
  emittedFor_ = 0;
  if (loop) emit(burst);
}

void Particles::onEnabled() {
  if (playsWhenShown) play(false);
}

void Particles::onCopied(const Component& original) {
  static_cast<ParticleRules&>(*this) = static_cast<const Particles&>(original);
}

void Particles::drawWorld(Painter& painter) {
  const Camera* camera = Camera::main();
  if (!camera) return;
  for (const Particles* one : Listed<Particles>::all()) {
    if (!one->enabledInScene() || one->object().onCanvas || !camera->shows(one->object())) continue;
    for (const Particle& particle : one->particles) {
      const Vec3 at = one->object().toWorld(particle.position), screen = camera->toScreen(at);
      if (screen.z < 0) continue;
      const float radius = (camera->toScreen(at + camera->object().right() * one->size) - screen).xy().length() / 2;
      draw(painter, particle, fromTop(screen), radius);
    }
  }
}

void Particles::drawOnCanvas(Painter& painter, Vec2 center, float scale, float alpha) const {
  const float unit = canvasUnit * scale;
  for (const Particle& particle : particles)
    draw(painter, particle, center + Vec2{particle.position.x, -particle.position.y} * unit, size * unit / 2, alpha);
}
