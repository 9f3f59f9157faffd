#pragma once
#include "engine/media/Sound.h"
#include "engine/scene/Component.h"

// Plays one clip at a time, for as long as the clip lasts in game time, heard or not. Hiding it stops it.
class AudioSource : public Component {
 public:
  ~AudioSource() override { stop(); }

  void setClip(Clip clip);  // stops what plays; none is allowed
  void setClip(std::string_view name) { setClip(name.empty() ? nullptr : Sounds::clip(name)); }
  const Clip& clip() const { return clip_; }

  void play();  // from the start; without a clip nothing happens
  void play(std::string_view name) { setClip(name), play(); }
  void stop();
  bool playing() const;
  float time() const;

  float volume() const { return volume_; }
  void setVolume(float volume);  // 0 to 1
  bool loops() const { return loop_; }
  void setLoop(bool loop);  // also of what plays
  bool playsWhenShown = false;
  bool music = false;  // unpacked as it plays, however long; only one is heard at a time
  bool alarm = false;  // heard also while all else is paused

  void onEnabled() override;
  void onDisabled() override { stop(); }
  void onCopied(const Component& original) override;

 private:
  void speak();
  double now() const;
  Clip clip_;
  float volume_ = 1;
  bool loop_ = false, started_ = false;
  double startedAt_ = 0;
  int voice_ = 0;
};
