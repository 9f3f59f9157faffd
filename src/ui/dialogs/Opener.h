#pragma once
#include "core/Hook.h"
#include "ui/framework/UIManager.h"

// Loads the window if need be and fills it, in a later frame, so that a question asked by the answer of another finds
// that one closed. `Front` draws it above its neighbours. Where the window can't be had nothing happens.
enum class Place { Front, Stays };
RoutineHandle fillWindow(enum_UICon key, Place place, std::function<void(UICon&)> fill);

template <class Window>
RoutineHandle fillWindow(std::function<void(Window&)> fill) {
  return fillWindow(keyOf<Window>, Place::Front, [fill](UICon& screen) { fill(dynamic_cast<Window&>(screen)); });
}

// The operation that opens the window of a feature: UIManager::Confirm_DropItem(dungeon). Callers need no more than
// this; the feature says in its .cpp how the window is filled:
//   OPENS(Confirm_DropItem, Control_DropItem, Open)
template <class Signature>
class Opener;
template <class... Args>
class Opener<void(Args...)> {
 public:
  constexpr explicit Opener(enum_UICon key, const char* name, Place place = Place::Front,
                            void (*otherwise)(UICon&, Args...) = nullptr)
      : fill(name, otherwise), key_(key), place_(place) {}

  RoutineHandle operator()(Args... args) const {  // over when the window is filled
    return fillWindow(key_, place_, [this, args...](UICon& window) { fill(window, args...); });
  }
  Hook<void(UICon& window, Args...)> fill;

 private:
  enum_UICon key_;
  Place place_;
};
#define OPENS(opener, Window, entry)  \
  static const Attach opens_##opener( \
      UIManager::opener.fill, [](UICon& window, auto... args) { dynamic_cast<Window&>(window).entry(args...); });
