#include "engine/media/Particles.h"

#include "engine/base/Random.h"
#include "engine/draw/InkSheet.h"
#include "engine/draw/Painter.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Authored.h"
#include "engine/ui/Canvas.h"
#include "engine/world/Camera.h"

AUTHORED(Particles, duration, loop, rate, burst, lifetime, velocity, gravity, size, speed, color, playsWhenShown)

namespace {
constexpr float canvasUnit = 100;

Vec2 fromTop(Vec3 screen) { return {screen.x, Screen::size().y - screen.y}; }

// One soft spark for all of them: thousands are drawn in one go. Each size has its own picture: in memory a copy that
// is stretched costs several times as much.
const Sprite& spark(int size) {
  constexpr int largest = 64;
  static std::array<Sprite, largest + 1> sizes;
  const int pixels = std::clamp(size, 1, largest);
  Sprite& one = sizes[size_t(pixels)];
  if (!one.picture) {
    InkSheet sheet(pixels, pixels);
    for (int i = 0; i < 2; ++i) sheet.glow({0.5f, 0.5f}, 0.5f, colors::white);
    one.picture = sheet.picture();
  }
  return one;
}
void draw(Painter& painter, const Particle& particle, Vec2 at, float radius, float alpha = 1) {
  const float left = 1 - clamp01(particle.age / std::max(particle.lifetime, 0.001f));
  const Color color = particle.color.withAlpha(particle.color.a * left * alpha);
  const float out = radius * (1.2f + 1.8f * left);
  const float size = std::max(std::round(2 * out), 1.0f);
  painter.sprite(spark(int(size)), {std::round(at.x - out), std::round(at.y - out), size, size}, color);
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

State<float> Particles::share = starts(1);

void Particles::emit(int count) {
  for (; count > 0 && particles.size() < most; --count) {
    const float turn = Random::between(0.0f, 360.0f) * degreesToRadians, up = Random::between(0.2f, 1.0f);
    const Vec3 direction{std::cos(turn) * (1 - up * 0.5f), up, std::sin(turn) * (1 - up * 0.5f)};
    particles.push_back({{}, direction * (velocity * Random::between(0.6f, 1.0f)), 0, lifetime, color});
  }
}

void Particles::advance(float seconds) {
  seconds *= speed;
  if (emitting_ && !std::exchange(begun_, true)) emit(int(std::ceil(float(burst) * share)));
  for (Particle& one : particles) {
    one.age += seconds;
    one.velocity.y -= gravity * seconds;
    one.position += one.velocity * seconds;
  }
  std::erase_if(particles, [](const Particle& one) { return one.age >= one.lifetime; });
  if (!emitting_) return;
  due_ += std::max(0.0f, loop ? seconds : std::min(seconds, duration - emittedFor_)) * rate * share;
  emittedFor_ += seconds;
  emit(int(std::min(due_, float(most))));
  due_ -= std::floor(due_);
  if (emittedFor_ < duration) return;
  emitting_ = loop;
  emittedFor_ = 0;
  if (loop) emit(int(std::ceil(float(burst) * share)));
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
    if (one->particles.empty()) continue;
    const Vec3 middle = one->object().position(), beside = middle + camera->object().right() * one->size;
    const float radius = (camera->toScreen(beside) - camera->toScreen(middle)).xy().length() / 2;
    for (const Particle& particle : one->particles) {
      const Vec3 screen = camera->toScreen(one->object().toWorld(particle.position));
      if (screen.z >= 0) draw(painter, particle, fromTop(screen), radius);
    }
  }
}

void Particles::drawOnCanvas(Painter& painter, Vec2 center, float scale, float alpha) const {
  const float unit = canvasUnit * scale;
  for (const Particle& particle : particles)
    draw(painter, particle, center + Vec2{particle.position.x, -particle.position.y} * unit, size * unit / 2, alpha);
}
