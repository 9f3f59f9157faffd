#include "engine/scene/Routine.h"

#include <algorithm>

#include "engine/base/Clock.h"
#include "engine/scene/SceneObject.h"

namespace {
// Compact, because the frame loop looks at each one: the run itself is touched only when its wait is over.
struct Place {
  Wait::Kind kind = Wait::Kind::Frame;
  double until = 0;
  std::shared_ptr<RoutineRun> run;

  void note() {
    kind = run->waitsFor;
    until = run->until;
  }
};
std::vector<Place>& places() {
  static auto* all = new std::vector<Place>;
  return *all;
}
uint64_t pass = 1;
bool someOver = false;
bool someWaitForStep = false, someWaitForEnd = false;  // others needn't be looked at for them
constexpr double sameMoment = 1e-6;

// Those that execute now, the innermost last: one may start or stop others.
struct Executing {
  const RoutineRun* run;
  const Executing* outer;
};
const Executing* executing = nullptr;
bool executes(const RoutineRun& run) {
  for (const Executing* one = executing; one; one = one->outer)
    if (one->run == &run) return true;
  return false;
}

// The innermost part goes; the one that waited for it is next.
void leave(RoutineRun& run) {
  const auto left = run.innermost;
  run.innermost = run.outer.empty() ? nullptr : run.outer.back();
  if (!run.outer.empty()) run.outer.pop_back();
  left.destroy();
}

void destroyFrames(RoutineRun& run) {
  while (run.innermost) leave(run);
}

void end(RoutineRun& run) {
  if (run.over) return;
  run.over = true;
  run.overInPass = pass;
  someOver = true;
  run.owner->forgetRoutine(run);
  if (!executes(run)) destroyFrames(run);  // one that executes is destroyed at its next wait
}

void finish(RoutineRun& run) {
  if (run.over) return destroyFrames(run);
  end(run);
  if (!run.failure) return;
  try {
    std::rethrow_exception(std::exchange(run.failure, nullptr));
  } catch (...) {
    logCurrentException("routine");
  }
}

// Runs to the next wait. A part that has ended hands on to the routine it belongs to.
inline void resume(RoutineRun& run) {
  const Executing here{&run, executing};
  executing = &here;
  do {
    const auto innermost = run.innermost;
    innermost.resume();
    if (innermost.done())
      leave(run);
    else if (innermost == run.innermost)
      break;
  } while (!run.over && run.innermost);
  executing = here.outer;
  if (run.over || !run.innermost) finish(run);
}

bool holds(RoutineRun& run) {
  bool ready = false;
  if (!run.over && !guarded("a routine's condition", [&] { ready = run.condition.ready(run.condition.subject); }))
    end(run);
  return ready;
}

bool due(const Place& place) {
  switch (place.kind) {
    case Wait::Kind::Frame: return true;
    case Wait::Kind::Seconds: return Clock::gameTime() >= place.until - sameMoment;
    case Wait::Kind::RealSeconds: return Clock::realTime() >= place.until - sameMoment;
    case Wait::Kind::Routine: return place.run->awaited->over && place.run->awaited->overInPass < pass;
    case Wait::Kind::Condition: return holds(*place.run);
    default: return false;
  }
}

template <class IsDue>
void resumeAll(IsDue isDue) {
  auto& all = places();
  for (size_t i = 0, count = all.size(); i < count; ++i) {
    // They lie all over the memory, and so do their coroutines.
    __builtin_prefetch(all[std::min(i + 12, count - 1)].run.get());
    __builtin_prefetch(all[std::min(i + 6, count - 1)].run->innermost.address());
    if (!isDue(all[i]) || all[i].run->over) continue;
    RoutineRun& run = *all[i].run;  // places only move; they go after the pass
    resume(run);
    if (run.waitsFor != all[i].kind || run.waitsFor != Wait::Kind::Frame) all[i].note();
  }
}
}  // namespace

void RoutineRun::waitFor(const Wait& wait) {
  if (wait.kind == Wait::Kind::Condition) condition = wait;
  someWaitForStep |= wait.kind == Wait::Kind::FixedStep;
  someWaitForEnd |= wait.kind == Wait::Kind::EndOfFrame;
  if (wait.kind == Wait::Kind::Seconds) until = Clock::gameTime() + wait.time;
  if (wait.kind == Wait::Kind::RealSeconds) until = Clock::realTime() + wait.time;
}

Routine::promise_type::Suspended Routine::promise_type::await_transform(Routine&& part) {
  const auto coroutine = part.release();
  coroutine.promise().run = run;
  run->outer.push_back(run->innermost);
  run->innermost = coroutine;
  return {run};
}
Routine::promise_type::Suspended Routine::promise_type::await_transform(const RoutineHandle& other) {
  if (!other) return await_transform(nextFrame);
  run->awaited = other.run_;
  return await_transform(Wait{Wait::Kind::Routine});
}

void RoutineHandle::stop() {
  if (run_) end(*run_);
}

RoutineHandle Routines::start(SceneObject& owner, Routine routine) {
  if (!owner.activeInScene()) return {};
  RoutineHandle handle;
  handle.run_ = std::allocate_shared<RoutineRun>(Pool::Allocator<RoutineRun>());
  RoutineRun& run = *handle.run_;
  run.owner = &owner;
  const auto coroutine = routine.release();
  coroutine.promise().run = &run;
  run.innermost = coroutine;
  owner.keepRoutine(run);
  const size_t place = places().size();
  places().push_back({.run = handle.run_});
  resume(run);
  places()[place].note();
  return handle;
}

void Routines::stopAll(SceneObject& owner) {
  while (RoutineRun* run = owner.anyRoutine()) end(*run);
}

void Routines::frame() {
  ++pass;
  resumeAll(due);
  if (std::exchange(someOver, false)) std::erase_if(places(), [](const Place& place) { return place.run->over; });
}
void Routines::fixedFrame() {
  if (!std::exchange(someWaitForStep, false)) return;
  resumeAll([](const Place& place) { return place.kind == Wait::Kind::FixedStep; });
}
void Routines::endOfFrame() {
  if (!std::exchange(someWaitForEnd, false)) return;
  resumeAll([](const Place& place) { return place.kind == Wait::Kind::EndOfFrame; });
}
size_t Routines::count() {
  return std::count_if(places().begin(), places().end(), [](const Place& place) { return !place.run->over; });
}
