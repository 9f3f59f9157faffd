#pragma once
#include <string>
#include <string_view>

#include "engine/base/Listeners.h"
#include "engine/media/Curve.h"
#include "engine/media/Timeline.h"
#include "engine/scene/Component.h"

// Plays one clip at a time. Hiding it stops it: a step that hangs on an event must not come true when the window is
// opened again.
//   anim.clip("Progress", 1.5f, {{1.2f, 0}});
//   anim.happened.add([this](const TimelineEvent& e) { if (e.number == 0) Send(); });
class AnimationPlayer : public Component {
 public:
  AnimationPlayer& clip(std::string name, float length, std::vector<TimelineEvent> events = {}, bool loop = false);
  // While the clip plays, `apply` is given the curve's value.
  AnimationPlayer& curve(std::string_view clip, Curve curve, std::function<void(float)> apply);

  void play(std::string_view name = {});  // from its start; the first clip when none is named
  void stop();
  void rewind();
  bool playing() const { return head_.playing(); }
  bool playing(std::string_view name) const { return playing() && name == playing_; }
  const std::string& current() const { return playing_; }  // played last
  float time() const { return head_.time(); }
  float length(std::string_view name = {}) const;  // of the current or the first clip when none is named
  size_t clips() const { return clips_.size(); }

  float speed = 1;
  bool playsWhenShown = false;  // the first clip, each time
  Listeners<TimelineEvent> happened;
  Listeners<std::string> ended;  // a clip's name, at the end of each pass

  void advance(float seconds);
  void onAnimate(float seconds) override { advance(seconds); }
  void onEnabled() override;
  void onDisabled() override { stop(); }
  void onCopied(const Component& original) override;  // what curves drive belongs to the original

 private:
  struct Clip {
    Timeline timeline;
    std::vector<std::pair<Curve, std::function<void(float)>>> curves;
  };
  std::string orDefault(std::string_view name) const;
  void applyCurves() const;

  OrderedMap<std::string, Clip> clips_;
  std::string playing_;
  Playhead head_;
};
