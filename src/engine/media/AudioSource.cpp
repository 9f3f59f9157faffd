#include "engine/media/AudioSource.h"

#include "engine/base/Clock.h"
#include "engine/base/Math.h"
#include "engine/media/Voices.h"

void AudioSource::setClip(Clip clip) {
  stop();
  clip_ = std::move(clip);
}

void AudioSource::play() {
  stop();
  if (!clip_) return;
  started_ = true;
  startedAt_ = now();
  Sounds::notePlayed(clip_->name);
  speak();
}
void AudioSource::speak() {
  voice_ = Voices::start(clip_, volume_, loop_, music);
  if (Sounds::paused() && !alarm) Voices::pause(voice_);
}
double AudioSource::now() const { return alarm ? Clock::gameTime() : Sounds::time(); }

void AudioSource::stop() {
  started_ = false;
  Voices::stop(std::exchange(voice_, 0));
}

bool AudioSource::playing() const {
  constexpr double forgiven = 1e-5;  // seconds that adding up frames may lose
  return started_ && (loop_ || now() + forgiven < startedAt_ + double(clip_->length));
}
float AudioSource::time() const {
  if (!playing()) return 0;
  return std::fmod(float(now() - startedAt_), clip_->length);
}

void AudioSource::setVolume(float volume) {
  volume_ = clamp01(volume);
  Voices::setVolume(voice_, volume_);
}

void AudioSource::setLoop(bool loop) {
  if (loop == loop_) return;
  const bool wasPlaying = playing();
  // What has gone round already ends with this pass.
  if (wasPlaying && !loop) startedAt_ = now() - double(time());
  loop_ = loop;
  if (!wasPlaying || voice_ == 0) return;
  Voices::stop(voice_);
  speak();
}

void AudioSource::onEnabled() {
  if (playsWhenShown) play();
}

void AudioSource::onCopied(const Component& original) {
  const auto& other = static_cast<const AudioSource&>(original);
  clip_ = other.clip_;
  volume_ = other.volume_;
  loop_ = other.loop_;
  playsWhenShown = other.playsWhenShown;
  music = other.music;
  alarm = other.alarm;
}
