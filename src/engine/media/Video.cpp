#include "engine/media/Video.h"

#include "engine/draw/Sprites.h"
#include "engine/media/Voices.h"
#include "engine/services/Background.h"
#include "engine/ui/Control.h"

namespace {
std::string atlasOf(const std::string& clip) { return "film " + clip; }
}  // namespace

// What is read beside the frames, one picture after the other: they look at it only in between.
struct Video::Reel {
  std::function<std::string()> file;
  std::string name;
  Clip sound{};
  std::unique_ptr<FilmReader> film{};
  double passed = 0;  // seconds of whole passes
  FilmReader::Shot shot{};
  std::string failure{};

  void read(double now, bool loops) {
    try {
      if (!film) {
        sound = std::make_shared<AudioClip>(AudioClip{.name = name, .bytes = file()});
        film = std::make_unique<FilmReader>(sound);
      }
      shot = film->next(now - passed);
      if (!shot.picture && loops) {
        film->rewind();
        passed += film->length();
        shot = film->next(now - passed);
      }
      shot.from += passed;
    } catch (const std::exception& e) {
      failure = e.what();
    }
  }
};

Video::~Video() {
  Voices::stop(voice_);
  if (reel_) Sprites::removeAtlas(atlasOf(clip));
}

void Video::prepare() {
  if (state_ != Idle) return;
  state_ = Preparing;
  auto file = Films::find(clip);
  if (!file) return;
  reel_ = std::make_shared<Reel>(Reel{std::move(file), clip});
  readOn(0);
}

void Video::play() {
  if (prepared() && !head_.playing() && head_.passes() > 0) stop();
  prepare();
  wanted_ = true;
  if (prepared() && !head_.playing()) begin();
}

void Video::begin() {
  head_.start({length, {}, loop});
  if (reel_) voice_ = Voices::start(reel_->sound, heard_ = volume, loop, true);
}

void Video::stop() {
  state_ = Idle;
  wanted_ = reading_ = readAll_ = false;
  head_.stop();
  head_.rewind();
  Voices::stop(std::exchange(voice_, 0));
  ahead_.clear();
  if (!std::exchange(reel_, nullptr)) return;
  Sprites::removeAtlas(atlasOf(clip));
  if (object().control) object().control->spriteName.clear();
}

void Video::advance(float seconds) {
  if (state_ == Preparing && !reading_) {
    state_ = Ready;
    if (wanted_) begin();
    return readied.tell();
  }
  if (!playing()) return;
  head_.advance(seconds, {}, [this] {
    if (!head_.playing()) wanted_ = false;
    ended.tell();
  });
  if (!reel_ || !playing()) return;
  if (heard_ != volume) Voices::setVolume(voice_, heard_ = volume);
  constexpr double unnoticed = 0.1;  // and slow frames lag behind by their own length
  Voices::keepUp(voice_, double(head_.time()), unnoticed + 2 * double(seconds));
  const double now = head_.passes() * reel_->film->length() + double(head_.time());
  showAt(now);
  readOn(now);
}

void Video::showAt(double now) {
  while (ahead_.size() > 1 && ahead_[1].from <= now) ahead_.pop_front();
  if (ahead_.empty() || ahead_.front().from > now) return;
  if (Control* const screen = object().control) {
    Sprites::add(atlasOf(clip), {clip, std::move(ahead_.front().picture)});
    screen->spriteName = clip;
    screen->spriteAtlas = atlasOf(clip);
  }
  ahead_.pop_front();
}

void Video::readOn(double now) {
  constexpr size_t most = 3;
  if (reading_ || readAll_ || ahead_.size() >= most) return;
  reading_ = true;
  Background::runSoon([reel = reel_, now, loops = loop] { reel->read(now, loops); },
                      [self = Ref<Video>(this), reel = reel_] {
                        if (self && self->reel_ == reel) self->take();
                      });
}

void Video::take() {
  reading_ = false;
  if (!reel_->failure.empty()) {
    Log::warning("the film {} can't be played: {}", clip, reel_->failure);
    stop();
    return ended.tell();
  }
  if (state_ == Preparing) length = float(reel_->film->length());
  readAll_ = !reel_->shot.picture;
  if (!readAll_) ahead_.push_back(std::exchange(reel_->shot, {}));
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
