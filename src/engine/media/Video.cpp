#include "engine/media/Video.h"

void Video::prepare() {
  if (state_ == Idle) state_ = Preparing;
}

void Video::play() {
  prepare();
  wanted_ = true;
  if (state_ == Ready && !head_.playing()) seek(0);
}

void Video::stop() {
  state_ = Idle;
  wanted_ = false;
  head_.stop();
  head_.rewind();
}

void Video::seek(float seconds) { head_.start({length, {}, loop}, seconds); }

void Video::advance(float seconds) {
  if (state_ == Preparing) {
    state_ = Ready;
    seek(0);
    return readied.tell();
  }
  if (!playing()) return;
  head_.advance(seconds, {}, [this] {
    if (!head_.playing()) wanted_ = false;
    ended.tell();
  });
}

void Video::onEnabled() {
  if (playsWhenShown) play();
}

void Video::onCopied(const Component& original) {
  const auto& other = static_cast<const Video&>(original);
  clip = other.clip;
  length = other.length;
  loop = other.loop;
  volume = other.volume;
  playsWhenShown = other.playsWhenShown;
}
