#pragma once
#include "engine/Precompiled.h"
#include "engine/media/Skeleton2D.h"
#include "net/packets/Session.h"
#include "world/effects/Effects.h"

namespace GameMain {
extern State<Ref<EffectEndEvent>> CharacterEnterEff, CharacterFadeEff;  // of the last entry into the world
}

// From the server's "load this map" to the map itself: the character leaves its picture, an effect covers the screen,
// the login goes, and only then the map loads.
class EnterSequence {
 public:
  struct Parts {
    std::function<void(const char* animation, bool loop)> play;  // of the character that enters
    std::function<void()> leave;                                 // the animation is over: effects, then end()
  };
  bool running() const { return map_.has_value(); }
  void begin(const SP_MapLoad& map, Parts parts);
  // The names of the content's effects; without them the end follows at once.
  void playEffects(const std::string& character, const std::string& screen, const char* sound, Vec2 childAt);
  void end();

 private:
  void happened(const Skeleton2D::News& news);
  void leave();
  std::optional<SP_MapLoad> map_;
  Parts parts_;
  Ref<Skeleton2D> graphic_;
  int happened_ = 0, completed_ = 0;
  bool left_ = false;
};
