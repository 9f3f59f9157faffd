#pragma once
#include "engine/media/AudioSource.h"
#include "engine/media/Skeleton2D.h"
#include "engine/scene/Listed.h"
#include "engine/scene/SceneObject.h"

// A thing that sounds by itself while it shows: once, again and again, or on and on as the music does.
class Object_SoundPlay : public Component, public Listed<Object_SoundPlay> {
 public:
  enum class PlayType { DELAY_LOOP = 0, DELAY_ONE = 1, LOOP = 2 };
  Ref<AudioSource> _AudioSource;
  PlayType _PlayType{};
  float _DelayTime = 0;
  std::string _AudioName;

  void PlaySound();
  void SetBGMSound();  // the volume of music has changed; only of what goes on and on
  void onEnabled() override;
  void onDisabled() override;

 private:
  Routine play();
};

// A part of the map with music of its own, for the player's character alone.
class SoundTrigger : public Component {
 public:
  std::string _str_BGMName, _str_PlayClipName;  // outside and inside
  Vec2 size{10, 10};                            // on the ground, x and z
  Ref<SceneObject> parent;                      // in whose middle it lies
  void onEnabled() override;
  void onFrame() override;

 private:
  bool inside_ = false;
};

// Music by its title, on a source of its own beside the map's.
class SoundManage : public Component {
 public:
  float masterVolume = 1, fadeSec = 1;
  std::map<std::string, std::string> bgmSounds;                         // title to clip
  void SetBGM(const std::string& bgmTitle, bool bLoop, bool bFadeOut);  // fading out: what plays until then
  void StopBGM(bool bFade);

 private:
  void change(bool fades);
  void PlayBGM();
  std::string nowPlaying_;
  bool loop_ = true;
};

// A sound at one moment of a skeleton's animation.
class Spine_AudioManager : public Component {
 public:
  Ref<Skeleton2D> skeletonAnimation;
  std::string SpineEvent, SoundClipFileName;
  void onStarted() override;
};
