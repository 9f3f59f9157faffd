#pragma once
#include "core/Hook.h"
#include "ui/framework/UIManager.h"

// The operation that opens the window of a feature: UIManager::Confirm_DropItem(dungeon). Callers need no more than
// this; the feature says in its .cpp how the window is filled:
//   OPENS(Confirm_DropItem, Control_DropItem, Open)
template <class Signature>
class Opener;
template <class... Args>
class Opener<void(Args...)> {
 public:
  constexpr explicit Opener(enum_UICon key, const char* name, void (*otherwise)(UICon&, Args...) = nullptr)
      : fill(name, otherwise), key_(key) {}

  RoutineHandle operator()(Args... args) const {  // over when the window is filled
    return withScreen(key_, [this, args...](UICon& window) { fill(window, args...); });
  }
  Hook<void(UICon& window, Args...)> fill;

 private:
  enum_UICon key_;
};
#define OPENS(opener, Window, entry)  \
  static const Attach opens_##opener( \
      UIManager::opener.fill, [](UICon& window, auto... args) { dynamic_cast<Window&>(window).entry(args...); });
