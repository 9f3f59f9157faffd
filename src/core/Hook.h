#pragma once
#include "engine/Precompiled.h"

void noteMissing(const char* hook);  // one line in the log for each

// A call upwards that a test answers in place of the room above: a seam. All others are plain functions. The room says:
//   static const Attach mine(field::GetMyPC, [] { … });
// What nobody answers does nothing, but for what the hook itself brings, and gives none, 0 or false.
template <class Signature>
class Hook;
template <class Result, class... Args>
class Hook<Result(Args...)> {
 public:
  using Function = Result (*)(Args...);

  constexpr explicit Hook(const char* name, Function otherwise = nullptr) : name_(name), function_(otherwise) {}
  Hook(const Hook&) = delete;

  Function attach(Function function) { return std::exchange(function_, function); }  // gives the former one

  Result operator()(Args... args) const {
    if (function_) return function_(std::forward<Args>(args)...);
    noteMissing(name_);
    return Result();
  }

 private:
  const char* name_;
  Function function_;
};

template <class Signature>
class Attach {
 public:
  Attach(Hook<Signature>& hook, typename Hook<Signature>::Function function)
      : hook_(hook), before_(hook.attach(function)) {}
  ~Attach() { hook_.attach(before_); }
  Attach(const Attach&) = delete;

 private:
  Hook<Signature>& hook_;
  typename Hook<Signature>::Function before_;
};
template <class Signature, class Function>
Attach(Hook<Signature>&, Function) -> Attach<Signature>;
