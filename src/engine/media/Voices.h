#pragma once
#include "engine/media/Sound.h"

// What is really heard. A voice is a number, 0 for none; one whose sound is over, or was pushed out, is silently gone.
namespace Voices {
int start(const Clip& clip, float volume, bool loop, bool music);
void stop(int voice);
void setVolume(int voice, float volume);
void pause(int voice);  // until all go on
void pauseAll(bool pause);
void keepUp(int voice, double seconds, double allowed);  // with pictures that have come so far; only music can
}  // namespace Voices
