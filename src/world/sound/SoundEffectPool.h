#pragma once
#include <optional>
#include <string_view>

#include "engine/base/Math.h"
#include "engine/media/AudioSource.h"

// One-shot sounds share a few sources. Where all are busy, a new sound is dropped.
class SoundEffectPool : public Component {
 public:
  static constexpr size_t poolSize = 24;  // even beside forty fighters one is free for the player's next tap
  // What happens far from the player is heard less, or not at all.
  void PlaySoundClip(const Clip& clip, std::optional<Vec3> place, float volume);

 private:
  std::vector<Ref<AudioSource>> soundPool;
};

float nearness(Vec3 place);  // how much of it is heard: 1 around the player, 0 where he no longer sees anybody

// Two screens keep all other sounds out: the attempt to upgrade an item, and the draw.
bool stageSilences(std::string_view clip);  // an empty name: all that plays on and on
