#pragma once
#include <coroutine>
#include <cstdint>
#include <exception>
#include <functional>
#include <memory>
#include <vector>

#include "engine/base/Later.h"
#include "engine/base/Pool.h"

class SceneObject;
class RoutineHandle;

// What a routine may wait for. Between `co_await` and its `;` stand only names, literals and plain calls.
struct Wait {
  enum class Kind : uint8_t { Frame, Seconds, RealSeconds, FixedStep, EndOfFrame, Routine, Condition };
  Kind kind = Kind::Frame;
  double time = 0;
  const void* subject = nullptr;  // Condition: what `ready` is asked about; it lives in the routine's frame
  bool (*ready)(const void*) = nullptr;
};
inline constexpr Wait nextFrame{Wait::Kind::Frame}, nextFixedStep{Wait::Kind::FixedStep},
    endOfFrame{Wait::Kind::EndOfFrame};
// Both end in the first frame at or after their time; 0 still passes one frame.
constexpr Wait seconds(double time) { return {Wait::Kind::Seconds, time}; }          // of game time
constexpr Wait realSeconds(double time) { return {Wait::Kind::RealSeconds, time}; }  // since the program started
// Asked once a frame. `condition` has a name: `auto come = [&] { … }; co_await until(come);`
template <class Condition>
Wait until(Condition& condition) {
  return {Wait::Kind::Condition, 0, &condition,
          [](const void* c) -> bool { return (*static_cast<Condition*>(const_cast<void*>(c)))(); }};
}

// One start of a routine, on the object that owns it. What each frame reads stands first, on one cache line.
struct RoutineRun {
  std::coroutine_handle<> innermost;
  bool over = false;
  Wait::Kind waitsFor = Wait::Kind::Frame;
  double until = 0;
  std::exception_ptr failure;

  std::vector<std::coroutine_handle<>> outer;  // parts that wait for their inner part
  SceneObject* owner = nullptr;
  uint64_t overInPass = 0;
  Wait condition;
  std::shared_ptr<RoutineRun> awaited;
  std::shared_ptr<void> result;  // that it waits for

  void waitFor(const Wait& wait);
};

// An operation that takes time, written from top to bottom:
//   Routine Chest::open() { lid.play("Open"); co_await seconds(0.5); light.show(); }
//   start(open());
// Its first stretch runs inside start(). It ends with its object, and when the object is hidden. Parameters by value:
// what the caller passes is gone after the first wait.
class [[nodiscard]] Routine {
 public:
  struct promise_type;
  using Coroutine = std::coroutine_handle<promise_type>;

  Routine(Routine&& other) noexcept : coroutine_(std::exchange(other.coroutine_, nullptr)) {}
  ~Routine() {
    if (coroutine_) coroutine_.destroy();
  }
  Coroutine release() { return std::exchange(coroutine_, nullptr); }

  struct promise_type {
    RoutineRun* run = nullptr;

    static void* operator new(size_t size) { return Pool::take(size); }
    static void operator delete(void* frame, size_t size) { Pool::give(frame, size); }

    Routine get_return_object() { return Routine(Coroutine::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { run->failure = std::current_exception(); }

    struct Suspended {
      RoutineRun* run;
      bool await_ready() const noexcept { return false; }
      void await_suspend(std::coroutine_handle<>) const noexcept {}
      void await_resume() const {
        if (run->failure) std::rethrow_exception(std::exchange(run->failure, nullptr));
      }
    };
    Suspended await_transform(const Wait& wait) {
      if (run->waitsFor != wait.kind) run->waitsFor = wait.kind;  // a line of memory that stays clean is cheap
      if (wait.kind != Wait::Kind::Frame) run->waitFor(wait);
      return {run};
    }
    Suspended await_transform(Routine&& part);              // runs as part of this one and stops with it
    Suspended await_transform(const RoutineHandle& other);  // goes on in the pass after the other is over or stopped
    template <class T>
    Suspended await_transform(const Later<T>& later) {  // then read later.get()
      run->result = std::make_shared<Later<T>>(later);
      return await_transform(Wait{Wait::Kind::Condition, 0, run->result.get(),
                                  [](const void* l) { return static_cast<const Later<T>*>(l)->done(); }});
    }
  };

 private:
  explicit Routine(Coroutine coroutine) : coroutine_(coroutine) {}
  Coroutine coroutine_;
};

// Empty, held but over, or running.
class RoutineHandle {
 public:
  RoutineHandle() = default;
  explicit operator bool() const { return run_ != nullptr; }
  bool running() const { return run_ && !run_->over; }
  void stop();  // nothing after its present wait runs; stopped from inside, it goes on to its next wait
  void reset() { run_ = nullptr; }
  bool operator==(const RoutineHandle&) const = default;

 private:
  friend class Routines;
  friend struct Routine::promise_type;
  std::shared_ptr<RoutineRun> run_;
};

// All that run, in the order they were started.
class Routines {
 public:
  static RoutineHandle start(SceneObject& owner, Routine routine);  // empty when the owner is hidden
  static void stopAll(SceneObject& owner);

  static void frame();       // once a frame, after the named calls
  static void fixedFrame();  // after each fixed step
  static void endOfFrame();
  static size_t count();
};
