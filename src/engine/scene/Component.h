#pragma once
#include <functional>
#include <string_view>

#include "engine/scene/Ref.h"
#include "engine/scene/Routine.h"

class SceneObject;

// What a scene object can do. The engine calls the hooks that a class overrides, and only those; a failure in one is
// logged and costs nothing else.
class Component : public Tracked {
 public:
  virtual ~Component() = default;
  static void* operator new(size_t size) { return Pool::take(size); }
  static void operator delete(void* component, size_t size) { Pool::give(component, size); }
  SceneObject& object() const { return *object_; }

  virtual void onAttached() {}  // belongs to its object now; inside add(), whether the object is shown or not
  virtual void onCreated() {}   // once, when first shown
  virtual void onEnabled() {}   // each time it is shown or enabled, inside that call
  virtual void onDisabled() {}  // each time it is hidden or disabled, inside that call
  virtual void onStarted() {}   // once, before its first frame
  virtual void onFixedStep() {}
  virtual void onFrame() {}
  virtual void onAnimate(float seconds) {}  // after the routines: animations move on
  // After all other steps. A class that moves the camera says `static constexpr bool movesCamera = true;` and comes
  // before those that follow it, such as name plates.
  virtual void onLateFrame() {}
  virtual void onDestroyed() {}          // at the end of the frame in which it was destroyed
  virtual void onPaused(bool paused) {}  // the player has turned to something else, or is back; only while shown
  // Its object was copied from another one: what this fresh component takes over from the one there.
  virtual void onCopied(const Component& original) {}

  bool enabled() const { return enabled_; }
  bool enabledInScene() const { return running_; }  // and its object shows
  void setEnabled(bool enabled);

  // The object's own, for short.
  bool activeSelf() const;
  bool activeInScene() const;
  void setActive(bool active) const;
  void show() const { setActive(true); }
  void hide() const { setActive(false); }
  template <class T>
  Ref<T> get() const;

  RoutineHandle start(Routine routine) const;
  void stopRoutines() const;

  // Calls by name: a new one never replaces an older one of its name, they go on while the object is hidden, and end
  // with it. A delay of 0 means still in this frame, but not inside this call.
  void callLater(std::string_view name, double delay, std::function<void()> call) const;
  void callEvery(std::string_view name, double delay, double period, std::function<void()> call) const;
  void cancelCalls(std::string_view name) const;  // all of that name
  void cancelAllCalls() const;
  bool callPending(std::string_view name) const;

 private:
  friend class SceneObject;
  friend class FrameCalls;
  SceneObject* object_ = nullptr;
  Component& (*addAnother_)(SceneObject&) = nullptr;  // of the same class; none when it needs arguments
  bool enabled_ = true, created_ = false, started_ = false;
  bool running_ = false;  // created, enabled and visible: its frame hooks are called
  uint8_t hooks_ = 0;
};

// Who wants to be called in a frame. The scene tells it; the frame loop runs it.
class FrameCalls {
 public:
  enum Hook : uint8_t { FixedStep, Frame, Animate, Cameras, Late, Hooks };

  template <class T>
  static void add(T& component) {
    join(component, FixedStep, overrides(&T::onFixedStep, &Component::onFixedStep));
    join(component, Frame, overrides(&T::onFrame, &Component::onFrame));
    join(component, Animate, overrides(&T::onAnimate, &Component::onAnimate));
    constexpr bool movesCamera = requires { T::movesCamera; };
    join(component, movesCamera ? Cameras : Late, overrides(&T::onLateFrame, &Component::onLateFrame));
  }
  static void remove(Component& component);
  static void run(Hook hook);  // whoever is new is started first
  static void willStart(Component& component);
  static void startNew();  // "started" of all that were shown since the last call
  static void namedCalls();
  static void forgetCalls(const Component& component);
  static void tidy();  // before the memory of removed ones is used again

 private:
  // A member pointer's type names the class that declares it last.
  template <class A, class B>
  static constexpr bool overrides(A, B) {
    return !std::is_same_v<A, B>;
  }
  static void join(Component& component, Hook hook, bool wanted);
  template <class Call>
  static void runAll(Hook hook, Call call);
};
