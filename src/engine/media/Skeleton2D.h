#pragma once
#include <string>
#include <string_view>

#include "engine/base/Listeners.h"
#include "engine/base/Math.h"
#include "engine/media/Timeline.h"
#include "engine/scene/Component.h"

// A figure of bones, with one animation on each of its tracks.
//   jar.animation("4_play_F", 2, {{1.5f, 0, "AlchemyStart"}});
//   jar.set(0, "4_play_F", false);
class Skeleton2D : public Component {
 public:
  struct News {
    int track = 0;
    std::string animation;
    TimelineEvent event;  // of `happened` alone
  };

  Skeleton2D& animation(std::string name, float length, std::vector<TimelineEvent> events = {});
  float duration(std::string_view name) const;

  void set(int track, std::string_view animation, bool loop);
  // Follows what is on the track and waits there already: at the end of its pass, or so many seconds after it began.
  void add(int track, std::string_view animation, bool loop, float delay = 0);
  void setEmpty(int track);
  void clearTracks();
  std::string current(int track = 0) const;  // empty: nothing plays there
  float time(int track = 0) const;

  float timeScale = 1;
  Color color;
  Listeners<News> happened, completed;  // completed: at the end of each pass, loops too

  void advance(float seconds);
  void onAnimate(float seconds) override { advance(seconds); }
  void onCopied(const Component& original) override;

 private:
  struct Waiting {
    std::string animation;
    bool loop = false;
    float delay = 0;
  };
  struct Track {
    std::string animation;
    Playhead head;
    float played = 0;  // seconds since it began
    std::vector<Waiting> waiting;
    int run = 0;
  };
  void begin(Track& track, std::string_view animation, bool loop);
  void follow(Track& track);
  void advance(int number, float seconds);

  OrderedMap<std::string, Timeline> animations_;
  OrderedMap<int, std::shared_ptr<Track>> tracks_;  // a listener may clear them
};
