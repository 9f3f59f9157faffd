#pragma once
#include <coroutine>
#include <exception>
#include <utility>

// A routine that says itself when it wants to go on, for objects that are no part of a scene:
//   TimedSteps shake() { for (…) { …; co_yield ZeroCoroutineManager::WaitForSeconds(0.05); } }
// Parameters by value, as for every routine.
class [[nodiscard]] TimedSteps {
 public:
  struct promise_type {
    double due = 0;
    TimedSteps get_return_object() { return TimedSteps(Handle::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    std::suspend_always yield_value(double time) noexcept {
      due = time;
      return {};
    }
    void return_void() {}
    void unhandled_exception() { throw; }
  };
  using Handle = std::coroutine_handle<promise_type>;

  TimedSteps(TimedSteps&& other) noexcept : handle_(std::exchange(other.handle_, nullptr)) {}
  TimedSteps& operator=(TimedSteps&& other) noexcept {
    std::swap(handle_, other.handle_);
    return *this;
  }
  ~TimedSteps() {
    if (handle_) handle_.destroy();
  }
  Handle handle() const { return handle_; }

 private:
  explicit TimedSteps(Handle handle) : handle_(handle) {}
  Handle handle_;
};
