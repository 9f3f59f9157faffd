#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Listeners.h"
#include "engine/media/Timeline.h"
#include "engine/scene/Component.h"

// Is always in one state on each layer, and changes it when it is told to or when a parameter takes a value. A state
// that nobody described lasts a second and tells nothing. Hidden, it falls back to its first state.
//   control.state("Progress", 1.5f, {{1.2f, 0}});
//   control.setTrigger("Progress");
class AnimationController : public Component {
 public:
  struct StateInfo {
    std::string name;
    float length = 0;
    bool loop = false;
    float progress = 0;  // finished passes and the part of this one; stays at 1 when it doesn't loop
  };

  AnimationController& state(std::string name, float length, std::vector<TimelineEvent> events = {}, bool loop = false);
  // The state starts when the parameter becomes this value; without a rule a trigger starts the state of its own name.
  AnimationController& rule(std::string parameter, float value, std::string state);
  AnimationController& rule(std::string trigger, std::string state) {
    return rule(std::move(trigger), 1, std::move(state));
  }

  void play(std::string_view state, int layer = 0, float progress = 0);
  void crossFade(std::string_view state, float part, int layer = 0);  // `part` of the new state's length

  void setTrigger(std::string_view name);
  void setInt(std::string_view name, int value) { setFloat(name, float(value)); }
  void setFloat(std::string_view name, float value);
  float getFloat(std::string_view name) const { return parameters_.get(std::string(name)); }

  StateInfo current(int layer = 0) const;
  std::optional<StateInfo> next(int layer = 0) const;  // while one state fades into the other
  bool in(std::string_view state, int layer = 0) const { return current(layer).name == state; }
  int layers() const { return int(layers_.size()); }

  float speed = 1;
  Listeners<TimelineEvent> happened;
  Listeners<std::string> ended;  // a state's name, at the end of each pass

  void advance(float seconds);
  void onAnimate(float seconds) override { advance(seconds); }
  void onDisabled() override;
  void onCopied(const Component& original) override;

 private:
  struct Running {
    std::string name;
    Playhead head;
    int number = 0;  // never given twice
  };
  struct Layer {
    Running current, next;
    float fadeLeft = 0;  // seconds
  };
  Layer& layer(int index);
  Running begin(std::string_view state, float progress);
  void run(int layer, bool next, float seconds);
  static StateInfo info(const Running& running);

  OrderedMap<std::string, Timeline> states_;
  std::vector<std::pair<std::pair<std::string, float>, std::string>> rules_;
  OrderedMap<std::string, float> parameters_;
  std::vector<Layer> layers_ = std::vector<Layer>(1);
  int begun_ = 0;
};
