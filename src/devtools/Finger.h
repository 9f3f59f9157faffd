#pragma once
#include <functional>
#include <stdexcept>
#include <string>

#include "engine/scene/SceneObject.h"

class Control;

// Plays the client by itself, as one finger would: it reaches only what is shown and free. Widgets are named by their
// object, or by the operation that their tap calls:
//   finger.tap("Click_MainMenu");  finger.wait("the menu", [&] { return finger.free("UIOpen:4"); });
class Finger {
 public:
  // What can't be gone on with. It says what the finger looked or waited for, and what the game says meanwhile.
  struct Stuck : std::runtime_error {
    using std::runtime_error::runtime_error;
  };

  // `frame` lets the game go on for so many seconds.
  Finger(std::function<void()> frame, double frameLength) : frame_(std::move(frame)), frameLength_(frameLength) {}
  double patience = 60;  // seconds of the game's time, before a wait fails

  void frame();
  void rest(double seconds);
  void wait(const std::string& what, const std::function<bool()>& met);
  void waitFor(const std::string& name);  // until it can be tapped

  SceneObject* find(const std::string& name) const;  // shown, free ones first; none: null
  bool free(const std::string& name) const;          // shown, and nothing lies over it
  static bool free(const SceneObject& object);
  std::string text(const std::string& name) const;  // fails when it is empty

  void tap(const std::string& name);
  void tap(SceneObject& object);  // or what around it takes taps
  void tapAt(Vec2 place);         // in pixels from the lower left corner, on the field too
  void drag(Vec2 from, Vec2 to, double seconds);
  void type(const std::string& input, const std::string& text);  // in place of what stood there
  void back();                                                   // the device's button

  static std::string whatTheGameSays();  // windows and toasts

 private:
  void waitForReach(const std::function<bool()>& reached);
  std::function<void()> frame_;
  double frameLength_;
};
