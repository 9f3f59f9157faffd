#include "engine/media/AnimationController.h"

#include "engine/base/Math.h"

AnimationController& AnimationController::state(std::string name, float length, std::vector<TimelineEvent> events,
                                                bool loop) {
  states_.set(name, {length, std::move(events), loop});
  if (layers_[0].current.name.empty()) play(name);
  return *this;
}

AnimationController& AnimationController::rule(std::string parameter, float value, std::string state) {
  rules_.push_back({{std::move(parameter), value}, std::move(state)});
  return *this;
}

AnimationController::Layer& AnimationController::layer(int index) {
  constexpr int most = 32;
  if (index < 0 || index >= most) throw Failure(fmt::format("an animation has no layer {}", index));
  if (size_t(index) >= layers_.size()) layers_.resize(size_t(index) + 1);
  return layers_[size_t(index)];
}

AnimationController::Running AnimationController::begin(std::string_view state, float progress) {
  Running running{std::string(state), {}, ++begun_};
  const Timeline* known = states_.find(running.name);
  const Timeline timeline = known ? *known : Timeline{};
  running.head.start(timeline, timeline.length * clamp01(progress));
  return running;
}

void AnimationController::play(std::string_view state, int index, float progress) {
  Layer& on = layer(index);
  on.current = begin(state, progress);
  on.next = {};
  on.fadeLeft = 0;
}

void AnimationController::crossFade(std::string_view state, float part, int index) {
  Layer& on = layer(index);
  if (on.current.name.empty() || part <= 0) return play(state, index);
  on.next = begin(state, 0);
  on.fadeLeft = on.next.head.length() * part;
}

void AnimationController::setTrigger(std::string_view name) {
  for (const auto& [condition, state] : rules_)
    if (condition.first == name) return play(state);
  play(name);
}

void AnimationController::setFloat(std::string_view name, float value) {
  const std::string key(name);
  const float* old = parameters_.find(key);
  if (old && *old == value) return;
  parameters_[key] = value;
  for (const auto& [condition, state] : rules_)
    if (condition.first == name && condition.second == value) return play(state);
}

AnimationController::StateInfo AnimationController::info(const Running& running) {
  const Playhead& head = running.head;
  if (running.name.empty()) return {};
  return {running.name, head.length(), head.loops(),
          head.loops() ? float(head.passes()) + head.progress() : head.progress()};
}
AnimationController::StateInfo AnimationController::current(int index) const {
  return index >= 0 && index < layers() ? info(layers_[size_t(index)].current) : StateInfo{};
}
std::optional<AnimationController::StateInfo> AnimationController::next(int index) const {
  if (index < 0 || index >= layers() || layers_[size_t(index)].next.name.empty()) return std::nullopt;
  return info(layers_[size_t(index)].next);
}

// Listeners may change states and add layers: nothing is held across a call.
void AnimationController::run(int index, bool next, float seconds) {
  auto running = [&]() -> Running& { return next ? layers_[size_t(index)].next : layers_[size_t(index)].current; };
  Playhead head = running().head;
  const std::string name = running().name;
  const int number = running().number;
  std::vector<std::function<void()>> news;
  head.advance(
      seconds, [&](const TimelineEvent& event) { news.push_back([this, event] { happened.tell(event); }); },
      [&] { news.push_back([this, name] { ended.tell(name); }); });
  running().head = head;
  for (auto& tell : news) {
    if (size_t(index) >= layers_.size() || running().number != number) return;
    tell();
  }
}

void AnimationController::advance(float seconds) {
  seconds *= speed;
  for (int i = 0; i < layers(); ++i) {
    run(i, false, seconds);
    if (i >= layers() || layers_[size_t(i)].next.name.empty()) continue;
    run(i, true, seconds);
    if (i >= layers()) return;
    Layer& on = layers_[size_t(i)];
    if (on.next.name.empty() || (on.fadeLeft -= seconds) > 0) continue;
    on.current = std::exchange(on.next, {});
  }
}

void AnimationController::onDisabled() {
  layers_ = std::vector<Layer>(1);
  if (!states_.empty()) play(states_.begin()->first);
}

void AnimationController::onCopied(const Component& original) {
  const auto& other = static_cast<const AnimationController&>(original);
  states_ = other.states_;
  rules_ = other.rules_;
  speed = other.speed;
  if (!states_.empty()) play(states_.begin()->first);
}
