#include "engine/scene/Tween.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"

struct Tween::Motion {
  Ref<SceneObject> target;
  float from, to;
  double length, started, wait = 0;
  std::function<void(float)> set;
  std::function<void()> done;
  Ease ease = Ease::OutQuad;
  int loops = 1;
  bool backAndForth = false, over = false;
  uint64_t frame = Clock::frame();
  std::optional<Vec3> rest{};  // where it stood before it was shaken
};

namespace {
std::vector<std::shared_ptr<Tween::Motion>>& motions() {
  static auto* all = new std::vector<std::shared_ptr<Tween::Motion>>;
  return *all;
}
}  // namespace

float eased(Ease ease, float t) {
  constexpr float pi = 3.14159265f;
  const float u = 1 - t;
  switch (ease) {
    case Ease::Linear: return t;
    case Ease::InQuad: return t * t;
    case Ease::OutQuad: return 1 - u * u;
    case Ease::InOutQuad: return t < 0.5f ? 2 * t * t : 1 - 2 * u * u;
    case Ease::InCubic: return t * t * t;
    case Ease::OutCubic: return 1 - u * u * u;
    case Ease::InOutCubic: return t < 0.5f ? 4 * t * t * t : 1 - 4 * u * u * u;
    case Ease::InSine: return 1 - std::cos(t * pi / 2);
    case Ease::OutSine: return std::sin(t * pi / 2);
    case Ease::InOutSine: return (1 - std::cos(t * pi)) / 2;
    case Ease::OutBack: return 1 + 2.70158f * -u * u * u + 1.70158f * u * u;
    case Ease::OutBounce: {
      float s = t;
      if (s < 1 / 2.75f) return 7.5625f * s * s;
      if (s < 2 / 2.75f) return s -= 1.5f / 2.75f, 7.5625f * s * s + 0.75f;
      if (s < 2.5f / 2.75f) return s -= 2.25f / 2.75f, 7.5625f * s * s + 0.9375f;
      return s -= 2.625f / 2.75f, 7.5625f * s * s + 0.984375f;
    }
  }
  return t;
}

Tween tween(SceneObject& target, float from, float to, double seconds, std::function<void(float)> set) {
  auto motion = std::make_shared<Tween::Motion>();
  motion->target = target;
  motion->from = from;
  motion->to = to;
  motion->length = std::max(seconds, 0.0);
  motion->started = Clock::gameTime();
  motion->set = std::move(set);
  motion->set(from);
  motions().push_back(motion);
  return Tween(motion);
}

Tween shake(SceneObject& target, float strength, double seconds, int times) {
  Vec3 rest = target.localPosition();
  for (const auto& motion : motions())  // blow upon blow
    if (motion->target == &target && motion->rest && !motion->over) rest = *motion->rest, motion->over = true;
  auto last = std::make_shared<int>(-1);
  Tween quake = tween(target, 0, 1, seconds, [object = Ref<SceneObject>(target), rest, strength, times, last](float t) {
    const int step = int(t * float(times));
    if (t <= 0 || t >= 1) return object->setLocalPosition(rest);
    if (std::exchange(*last, step) == step) return;
    const float reach = strength * (1 - t);
    object->setLocalPosition(rest + Vec3{Random::between(-reach, reach), Random::between(-reach, reach), 0});
  });
  motions().back()->rest = rest;
  return quake.ease(Ease::Linear);
}

Tween& Tween::ease(Ease ease) { return motion_->ease = ease, *this; }
Tween& Tween::delay(double seconds) { return motion_->wait = seconds, *this; }
Tween& Tween::loop(int times, bool backAndForth) {
  motion_->loops = times;
  motion_->backAndForth = backAndForth;
  return *this;
}
Tween& Tween::then(std::function<void()> done) { return motion_->done = std::move(done), *this; }
void Tween::stop() {
  if (motion_) motion_->over = true;
}
void Tween::rewind() {
  if (!motion_) return;
  motion_->over = true;
  if (motion_->target) motion_->set(motion_->from);
}
bool Tween::running() const { return motion_ && !motion_->over; }

void Tween::stopAll(const SceneObject& target) {
  for (auto& motion : motions())
    if (motion->target == &target) motion->over = true;
}

void Tween::frame() {
  std::vector<std::shared_ptr<Motion>> finished;
  for (size_t i = 0, count = motions().size(); i < count; ++i) {
    const std::shared_ptr<Motion> motion = motions()[i];
    if (!motion->target) motion->over = true;
    if (motion->over || motion->frame == Clock::frame()) continue;
    const double passed = Clock::gameTime() - motion->started - motion->wait + 1e-6;
    if (passed < 0) continue;
    const double rounds = motion->length > 0 ? passed / motion->length : 1;
    const bool last = motion->loops >= 0 && rounds >= motion->loops;
    const int round = last ? motion->loops - 1 : int(rounds);
    float t = last ? 1 : float(rounds - round);
    if (motion->backAndForth && round % 2 == 1) t = 1 - t;
    const bool set = guarded("a tween", [&] { motion->set(lerp(motion->from, motion->to, eased(motion->ease, t))); });
    if (!last && set) continue;
    motion->over = true;
    if (last) finished.push_back(motion);
  }
  std::erase_if(motions(), [](auto& motion) { return motion->over; });
  for (auto& motion : finished)
    if (motion->done) guarded("the end of a tween", motion->done);
}
void Tween::clear() { motions().clear(); }
