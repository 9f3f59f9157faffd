#include "engine/scene/Component.h"

#include <cxxabi.h>

#include "engine/base/Clock.h"
#include "engine/scene/SceneObject.h"

std::string readableTypeName(const std::type_info& type) {
  int status = 0;
  char* plain = abi::__cxa_demangle(type.name(), nullptr, nullptr, &status);
  std::string name = plain ? plain : type.name();
  std::free(plain);
  return name;
}

bool Component::activeSelf() const { return object_->activeSelf(); }
bool Component::activeInScene() const { return object_->activeInScene(); }
void Component::setActive(bool active) const { object_->setActive(active); }
RoutineHandle Component::start(Routine routine) const { return Routines::start(*object_, std::move(routine)); }
void Component::stopRoutines() const { Routines::stopAll(*object_); }

void Component::setEnabled(bool enabled) {
  if (enabled_ == enabled) return;
  enabled_ = enabled;
  if (object_) object_->settle(*this);
}

namespace {
struct Lists {
  std::vector<Component*> hooks[FrameCalls::Hooks];
  std::vector<Component*>
      fresh[FrameCalls::Hooks];  // join before the next run: a list stays as it is while it is called
  std::vector<Ref<Component>> toStart;
  std::vector<const Component*> gone;
};
Lists& lists() {
  static auto* one = new Lists;
  return *one;
}

struct NamedCall {
  const Component* owner;
  std::string name;
  double due, period;  // period below 0: once
  std::function<void()> call;
  uint64_t number;
};
std::vector<NamedCall>& calls() {
  static auto* all = new std::vector<NamedCall>;
  return *all;
}
uint64_t nextCall = 1;

std::string whoAndWhat(const Component& component, const char* what) {
  return fmt::format("{} of {} \"{}\"", what, readableTypeName(typeid(component)), component.object().name);
}
}  // namespace

void FrameCalls::join(Component& component, Hook hook, bool wanted) {
  if (!wanted) return;
  component.hooks_ |= 1 << hook;
  lists().fresh[hook].push_back(&component);
}

void FrameCalls::remove(Component& component) {
  component.running_ = false;
  if (component.hooks_) lists().gone.push_back(&component);
  forgetCalls(component);
}

template <class Call>
void FrameCalls::runAll(Hook hook, Call call) {
  static const char* const names[] = {"fixed step", "frame", "animation", "late frame", "late frame"};
  auto& list = lists().hooks[hook];
  auto& fresh = lists().fresh[hook];
  list.insert(list.end(), fresh.begin(), fresh.end());
  fresh.clear();
  Component* const* at = list.data();
  Component* const* const end = at + list.size();
  for (; at != end; ++at) {
    try {
      for (; at != end; ++at)
        if ((*at)->running_) call(**at);
      return;
    } catch (...) {
      logCurrentException(whoAndWhat(**at, names[hook]));
    }
  }
}

void FrameCalls::run(Hook hook) {
  startNew();
  switch (hook) {
    case FixedStep: return runAll(hook, [](Component& c) { c.onFixedStep(); });
    case Frame: return runAll(hook, [](Component& c) { c.onFrame(); });
    case Animate: return runAll(hook, [frame = Clock::frameTime()](Component& c) { c.onAnimate(frame); });
    case Cameras:
    case Late: return runAll(hook, [](Component& c) { c.onLateFrame(); });
    case Hooks: return;
  }
}

void FrameCalls::willStart(Component& component) { lists().toStart.push_back(component); }

void FrameCalls::startNew() {
  while (!lists().toStart.empty()) {
    auto components = std::exchange(lists().toStart, {});
    for (auto& component : components) {
      if (!component || component->started_) continue;
      if (!component->running_) continue;  // hidden again: when it is shown next
      component->started_ = true;
      if (!guarded("started", [&] { component->onStarted(); }))
        Log::error("{} failed", whoAndWhat(*component, "start"));
    }
  }
}

void FrameCalls::tidy() {
  auto gone = std::exchange(lists().gone, {});
  if (gone.empty()) return;
  std::sort(gone.begin(), gone.end());
  for (auto* kind : {&lists().hooks, &lists().fresh})
    for (auto& list : *kind)
      std::erase_if(list, [&](Component* one) { return std::binary_search(gone.begin(), gone.end(), one); });
}

void Component::callLater(std::string_view name, double delay, std::function<void()> call) const {
  calls().push_back({this, std::string(name), Clock::gameTime() + delay, -1, std::move(call), nextCall++});
}
void Component::callEvery(std::string_view name, double delay, double period, std::function<void()> call) const {
  calls().push_back(
      {this, std::string(name), Clock::gameTime() + delay, std::max(period, 1e-4), std::move(call), nextCall++});
}
void Component::cancelCalls(std::string_view name) const {
  std::erase_if(calls(), [&](const NamedCall& c) { return c.owner == this && c.name == name; });
}
void Component::cancelAllCalls() const { FrameCalls::forgetCalls(*this); }
bool Component::callPending(std::string_view name) const {
  return std::any_of(calls().begin(), calls().end(),
                     [&](const NamedCall& c) { return c.owner == this && c.name == name; });
}
void FrameCalls::forgetCalls(const Component& component) {
  if (calls().empty()) return;
  std::erase_if(calls(), [&](const NamedCall& c) { return c.owner == &component; });
}

void FrameCalls::namedCalls() {
  const double now = Clock::gameTime() + 1e-6;
  std::vector<std::pair<double, uint64_t>> due;
  for (const NamedCall& c : calls())
    if (c.due <= now) due.emplace_back(c.due, c.number);
  std::sort(due.begin(), due.end());
  for (auto [time, number] : due) {
    auto at = std::find_if(calls().begin(), calls().end(), [n = number](const NamedCall& c) { return c.number == n; });
    if (at == calls().end()) continue;  // cancelled by one before it
    const auto call = at->call;
    const std::string name = at->name;
    if (at->period < 0)
      calls().erase(at);
    else  // in its rhythm, but what a long pause has left out is not made up for
      at->due += at->period * (1 + std::floor((now - at->due) / at->period));
    guarded(name, call);
  }
}
