#pragma once
#include <functional>
#include <map>
#include <memory>

#include "engine/base/Failure.h"

// Those who want to hear of something. They may come and go while it is told, and so may the one who tells it.
template <class... News>
class Listeners {
 public:
  Listeners() = default;
  Listeners(const Listeners&) = delete;
  ~Listeners() { all_->clear(); }

  int add(std::function<void(const News&...)> listener) {  // gives the number to stop it with
    (*all_)[next_] = std::move(listener);
    return next_++;
  }
  void stop(int number) { all_->erase(number); }
  void tell(const News&... news) const {
    const auto all = all_;
    const auto now = *all;
    for (const auto& [number, listener] : now)
      if (all->count(number)) guarded("telling a listener", [&, &listener = listener] { listener(news...); });
  }

 private:
  const std::shared_ptr<std::map<int, std::function<void(const News&...)>>> all_ =
      std::make_shared<std::map<int, std::function<void(const News&...)>>>();
  int next_ = 1;
};
