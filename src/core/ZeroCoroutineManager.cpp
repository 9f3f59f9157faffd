#include "core/ZeroCoroutineManager.h"

#include "engine/base/Clock.h"

namespace {
uint64_t nextUnique() {
  static uint64_t last = 0;  // shared by all managers
  if (++last == 0) last = 1;
  return last;
}
void resume(TimedSteps::Handle handle) {
  guarded("a timed routine", [&] { handle.resume(); });
}
}  // namespace

double ZeroCoroutineManager::WaitForSeconds(double seconds) { return Clock::gameTime() + seconds; }

uint64_t ZeroCoroutineManager::StartCoroutine(TimedSteps routine) {
  const uint64_t unique = nextUnique();
  resume(routine.handle());
  _List_RunningCoroutines.push_back({unique, std::move(routine)});
  return unique;
}

void ZeroCoroutineManager::StopThisCoroutine(uint64_t Unique) {
  for (Running& running : _List_RunningCoroutines)
    if (running.unique == Unique) running.stopped = true;
}

void ZeroCoroutineManager::Update() {
  updating_ = true;
  // By index: a step may start others, which are reached in the same walk.
  for (size_t i = 0; i < _List_RunningCoroutines.size(); ++i) {
    const Running& running = _List_RunningCoroutines[i];
    const TimedSteps::Handle handle = running.steps.handle();
    if (!running.stopped && !handle.done() && Clock::gameTime() >= handle.promise().due) resume(handle);
  }
  updating_ = false;
  std::erase_if(_List_RunningCoroutines,
                [](const Running& running) { return running.stopped || running.steps.handle().done(); });
}

void ZeroCoroutineManager::AllStopCoroutine() {
  // A routine that switches its owner off is still running: it goes with the end of the walk.
  for (Running& running : _List_RunningCoroutines) running.stopped = true;
  if (!updating_) _List_RunningCoroutines.clear();
}
