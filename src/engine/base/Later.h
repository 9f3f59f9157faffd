#pragma once
#include <memory>
#include <optional>
#include <utility>

#include "engine/base/Failure.h"

// The result of something that takes time: a download, a package, the device's answer. Handles are copies of one
// result. Finished on the main thread; a routine waits with `co_await later`, then reads `later.get()`.
template <class T>
class Later {
 public:
  bool done() const { return result_->value.has_value(); }
  T& get() const {
    if (!done()) throw Failure("a result was read before it had come");
    return *result_->value;
  }
  float progress() const { return done() ? 1 : result_->progress; }  // 0 to 1

  void finish(T value) const { result_->value = std::move(value); }
  void setProgress(float progress) const { result_->progress = progress; }

 private:
  struct Result {
    std::optional<T> value;
    float progress = 0;
  };
  std::shared_ptr<Result> result_ = std::make_shared<Result>();
};
