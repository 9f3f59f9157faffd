#include <SDL_mixer.h>
#include <gtest/gtest.h>
#include <ogg/ogg.h>

#include <filesystem>
#include <fstream>

#include "engine/Engine.h"
#include "engine/NoMemory.h"
#include "engine/base/Clock.h"
#include "engine/base/MainThread.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Sprites.h"
#include "engine/media/AnimationController.h"
#include "engine/media/AnimationPlayer.h"
#include "engine/media/AudioSource.h"
#include "engine/media/Particles.h"
#include "engine/media/Skeleton2D.h"
#include "engine/media/Video.h"
#include "engine/scene/SceneObject.h"
#include "engine/services/Background.h"
#include "engine/services/Files.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "sandbox/web/SamplePackages.h"

namespace {
class MediaTest : public testing::Test {
 protected:
  MediaTest() {
    Clock::useVirtual({});
    Clock::restart();
  }
  ~MediaTest() override { Engine::stop(); }
  static void frames(int count) {
    for (int i = 0; i < count; ++i) Engine::frame(0.1);
  }
  std::string told() { return std::exchange(story, {}); }

  std::string story;
  SceneObject& object = SceneObject::create("thing");
};

TEST(Playhead, TellsEachEventOnceInOrderHoweverLongTheFramesAre) {
  for (float step : {0.01f, 0.1f, 0.7f, 10.0f}) {
    Playhead head;
    std::string told;
    head.start({1.5f, {{1.5f, 3}, {0, 1}, {1.2f, 2}, {9, 4}}});  // the last lies behind the end
    for (float at = 0; at < 2; at += step)
      head.advance(
          step, [&](const TimelineEvent& e) { told += std::to_string(e.number); }, [&] { told += "."; });
    EXPECT_EQ(told, "1234.") << step;
    EXPECT_FALSE(head.playing());
    EXPECT_EQ(head.progress(), 1);
  }
}

TEST(Playhead, ALoopTellsEveryPassAndAnEmptyOneLetsGoOfTheFrame) {
  Playhead head;
  int events = 0, passes = 0;
  head.start({0.5f, {{0.2f}}, true});
  head.advance(
      1.3f, [&](auto&) { ++events; }, [&] { ++passes; });
  EXPECT_EQ(events, 3);
  EXPECT_EQ(passes, 2);
  EXPECT_NEAR(head.time(), 0.3f, 1e-5);
  head.start({0, {{0}}, true});
  head.advance(
      1, [&](auto&) { ++events; }, [&] { ++passes; });
  EXPECT_EQ(passes, 3);
}

TEST_F(MediaTest, AClipSendsItsEventsAndAListenerMayStopOrRestartIt) {
  auto& anim = object.add<AnimationPlayer>();
  anim.clip("Progress", 1.5f, {{1.2f, 0}, {1.3f, 1}}).clip("Result", 1, {{0.5f, 101}});
  anim.happened.add([&](const TimelineEvent& e) {
    story += fmt::format("{} ", e.number);
    if (e.number == 0) anim.play("Result");
    if (e.number == 101) anim.stop();
  });
  anim.ended.add([&](const std::string& clip) { story += clip; });
  anim.play("Progress");
  frames(11);
  EXPECT_EQ(told(), "");
  frames(1);
  EXPECT_EQ(told(), "0 ");
  EXPECT_TRUE(anim.playing("Result"));
  frames(20);
  EXPECT_EQ(told(), "101 ");
  EXPECT_FALSE(anim.playing());
}

TEST_F(MediaTest, AnUnknownClipCountsAsPlayingForASecond) {
  auto& anim = object.add<AnimationPlayer>();
  anim.play("Nobody made this");
  frames(9);
  EXPECT_TRUE(anim.playing());
  frames(1);
  EXPECT_FALSE(anim.playing());
}

TEST_F(MediaTest, AHiddenWindowsAnimationDoesNotComeTrueWhenItIsOpenedAgain) {
  auto& anim = object.add<AnimationPlayer>();
  anim.clip("Progress", 1, {{0.5f, 0}});
  anim.happened.add([&](const TimelineEvent&) { story += "sent "; });
  anim.play();
  frames(3);
  object.hide();
  object.show();
  frames(20);
  EXPECT_EQ(told(), "");
}

TEST_F(MediaTest, ACurveDrivesAValueWhileItsClipPlays) {
  auto& anim = object.add<AnimationPlayer>();
  float x = -1;
  anim.curve("Slide", Curve({{0, 0, 0, 10}, {1, 10, 10, 0}, {2, 0}}), [&](float value) { x = value; });
  anim.play("Slide");
  EXPECT_EQ(x, 0);
  frames(5);
  EXPECT_NEAR(x, 5, 1e-3);
  frames(10);
  EXPECT_NEAR(x, 5, 1e-3);  // slow at both ends: half way at half time
  frames(10);
  EXPECT_EQ(x, 0);
}

TEST_F(MediaTest, AControllerIsReadableAtOnceAndFollowsItsParameters) {
  auto& control = object.add<AnimationController>();
  control.state("Idle", 2, {}, true).state("Progress", 1, {{0.4f, 0}}).state("Gold", 3).rule("Rank", 5, "Gold");
  control.happened.add([&](const TimelineEvent& e) { story += fmt::format("{} ", e.number); });
  EXPECT_EQ(control.current().name, "Idle");
  EXPECT_EQ(control.current().length, 2);
  EXPECT_TRUE(control.current().loop);

  control.setTrigger("Progress");
  EXPECT_TRUE(control.in("Progress"));
  frames(15);
  EXPECT_EQ(told(), "0 ");
  EXPECT_EQ(control.current().progress, 1);
  control.setInt("Rank", 4);
  EXPECT_TRUE(control.in("Progress"));
  control.setInt("Rank", 5);
  EXPECT_TRUE(control.in("Gold"));

  control.crossFade("Idle", 0.1f);  // 0.2 seconds
  EXPECT_TRUE(control.in("Gold"));
  EXPECT_EQ(control.next()->name, "Idle");
  frames(3);
  EXPECT_TRUE(control.in("Idle"));
  EXPECT_FALSE(control.next());
  control.play("No such state");
  frames(20);
  object.hide();
  EXPECT_TRUE(control.in("Idle"));
}

TEST_F(MediaTest, ASkeletonsHandlersMayLeaveFromInsideTheirOwnCall) {
  auto& jar = object.add<Skeleton2D>();
  jar.animation("4_play_F", 2, {{1.5f, 0, "AlchemyStart"}}).animation("idle", 0.5f);
  int onEvent = 0, onEnd = 0;
  onEvent = jar.happened.add([&](const Skeleton2D::News& news) {
    story += news.event.text + " ";
    jar.happened.stop(onEvent);
    jar.completed.stop(onEnd);
  });
  onEnd = jar.completed.add([&](const Skeleton2D::News& news) { story += news.animation; });
  jar.set(0, "4_play_F", false);
  jar.add(0, "idle", true);
  frames(19);
  EXPECT_EQ(told(), "AlchemyStart ");
  EXPECT_EQ(jar.current(), "4_play_F");
  frames(1);
  EXPECT_EQ(jar.current(), "idle");
  jar.completed.add([&](const Skeleton2D::News&) {
    story += "pass ";
    if (story == "pass pass ") jar.clearTracks();
  });
  frames(20);
  EXPECT_EQ(told(), "pass pass ");
  EXPECT_EQ(jar.current(), "");
  EXPECT_EQ(jar.duration("4_play_F"), 2);
}

TEST_F(MediaTest, StoppedParticlesPlayOutWithThoseBelow) {
  auto& sparks = object.add<Particles>();
  sparks.loop = true;
  auto& below = SceneObject::create("below", &object).add<Particles>();
  below.duration = 0.2f;
  frames(5);
  EXPECT_TRUE(below.anyAlive());
  EXPECT_GT(sparks.particles.size(), 5u);
  sparks.stop();
  EXPECT_TRUE(sparks.anyAlive());
  frames(9);
  EXPECT_FALSE(sparks.anyAlive());
  object.hide();
  object.show();  // begins anew
  frames(1);
  EXPECT_TRUE(sparks.anyAlive(false));
  sparks.rate = 1e9f;
  frames(1);
  EXPECT_EQ(sparks.particles.size(), Particles::most);
}

TEST_F(MediaTest, ParticlesBeginWithTheRulesThatTheyAreGivenAfterwards) {
  auto& sparks = object.add<Particles>();  // shown already
  sparks.burst = 7;
  sparks.rate = 0;
  sparks.color = {1, 0, 0, 1};
  EXPECT_TRUE(sparks.anyAlive());
  frames(1);
  ASSERT_EQ(sparks.particles.size(), 7u);
  EXPECT_EQ(sparks.particles[0].color, sparks.color);
}

TEST_F(MediaTest, ACopyKeepsTheSettingsButNotWhatGoesOn) {
  Particles& sparks = object.add<Particles>();
  sparks.burst = 3;
  sparks.rate = 0;
  AnimationPlayer& player = object.add<AnimationPlayer>();
  float driven = -1;
  player.clip("Fly", 2, {{1, 5}}).curve("Fly", Curve::linear(0, 0, 2, 2), [&](float at) { driven = at; });
  AnimationController& control = object.add<AnimationController>();
  control.state("Stand", 3, {}, true).state("Hit", 0.5f).rule("Hurt", "Hit");
  Skeleton2D& bones = object.add<Skeleton2D>();
  bones.animation("idle", 4);
  AudioSource& source = object.add<AudioSource>();
  source.setVolume(0.25f);
  source.setLoop(true);
  player.play();
  control.play("Hit");

  SceneObject& copy = object.copy();
  EXPECT_TRUE(copy.get<AnimationController>()->in("Stand"));
  copy.get<AnimationController>()->setTrigger("Hurt");
  EXPECT_EQ(copy.get<AnimationController>()->current().length, 0.5f);
  EXPECT_EQ(copy.get<Skeleton2D>()->duration("idle"), 4);
  EXPECT_EQ(copy.get<AudioSource>()->volume(), 0.25f);
  EXPECT_TRUE(copy.get<AudioSource>()->loops());
  AnimationPlayer& second = *copy.get<AnimationPlayer>();
  EXPECT_FALSE(second.playing());
  int told = 0;
  second.happened.add([&](const TimelineEvent& event) { told = event.number; });
  player.stop();
  driven = -1;
  second.play("Fly");
  frames(11);
  EXPECT_EQ(told, 5);
  EXPECT_EQ(driven, -1);  // the first one's matter
  EXPECT_EQ(copy.get<Particles>()->burst, 3);
}

TEST_F(MediaTest, AnEffectThatLeavesAWindowIsPartOfTheWorldAgain) {
  SceneObject& canvas = Canvas::create("Canvas", 0).object();
  SceneObject& effect = SceneObject::create("Sparks", &canvas);
  effect.add<Particles>();
  SceneObject& below = SceneObject::create("More", &effect);
  SceneObject& label = SceneObject::create("Label", &canvas);
  label.add<Control>();
  effect.setParent(&object);
  label.setParent(&object);
  EXPECT_FALSE(effect.onCanvas);
  EXPECT_FALSE(below.onCanvas);
  EXPECT_TRUE(label.onCanvas);  // waits for its next canvas
  effect.setPosition({1, 2, 3});
  EXPECT_EQ(effect.position(), (Vec3{1, 2, 3}));
  effect.setParent(&canvas);
  EXPECT_TRUE(effect.onCanvas);
}

TEST_F(MediaTest, AFilmIsPreparedThenPlaysToItsEnd) {
  auto& film = object.add<Video>();
  film.length = 1;
  film.readied.add([&] { story += "ready "; });
  film.ended.add([&] { story += "end "; });
  film.play();
  EXPECT_FALSE(film.playing());
  frames(1);
  EXPECT_TRUE(film.playing());
  frames(9);
  EXPECT_EQ(told(), "ready ");
  frames(3);
  EXPECT_EQ(told(), "end ");
  EXPECT_FALSE(film.playing());

  film.play();
  film.stop();  // skipped
  frames(20);
  EXPECT_EQ(told(), "");
}

class FilmTest : public MediaTest {
 protected:
  FilmTest() {
    Films::folder = SamplePackages::films();
    screen.add<Control>();
    film.clip = "Download";
    film.ended.add([this] { ++ends; });
  }
  ~FilmTest() override {
    Films::folder.clear();
    Films::package = nullptr;
  }
  // What is read beside the frames has time until the next one.
  void watch(double seconds) {
    for (double past = 0; past < seconds; past += 0.5) {
      Engine::frame(0.5);
      Background::finish();
    }
  }
  const Picture* shown() const {
    const Sprite* sprite = Sprites::toDraw(screen.control->spriteName, screen.control->spriteAtlas);
    return sprite ? sprite->picture.get() : nullptr;
  }
  static std::string sample() { return Files::read(SamplePackages::films() + "/Download.ogv").value(); }
  void playFile(const std::string& bytes) {
    Films::package = ContentPackage::open(ContentPackage::pack({{"Own", "film", bytes}}));
    film.clip = "Own";
    film.play();
  }

  SceneObject& screen = SceneObject::create("screen");
  Video& film = screen.add<Video>();
  int ends = 0;
};

TEST_F(FilmTest, ShowsItsPicturesUntilItsEndAndAgainInALoop) {
  film.play();
  watch(2);
  ASSERT_TRUE(film.playing());
  EXPECT_FLOAT_EQ(film.length, 6);
  ASSERT_TRUE(shown());
  EXPECT_EQ(pictureSize(*shown()), (Vec2{960, 540}));
  const uint64_t early = shown()->number;
  watch(3);
  EXPECT_NE(shown()->number, early);
  watch(3);
  EXPECT_EQ(ends, 1);
  EXPECT_FALSE(film.underway());

  film.loop = true;
  film.play();
  watch(14);
  EXPECT_EQ(ends, 3);
  const uint64_t before = shown()->number;
  watch(1);
  EXPECT_NE(shown()->number, before);
  screen.hide();
  EXPECT_EQ(shown(), nullptr);
}

// Whatever an operator publishes or a player picks: it ends, with a word in the log.
TEST_F(FilmTest, WhatIsNoWholeFilmEnds) {
  const std::string whole = sample();
  std::string holed = whole, vast = whole;
  std::fill_n(holed.begin() + long(whole.size() / 2), 9000, 'x');
  ogg_page first{reinterpret_cast<uint8_t*>(vast.data()), 28, reinterpret_cast<uint8_t*>(vast.data()) + 28, 42};
  std::fill_n(first.body + 10, 4, uint8_t(0xFF));  // a million points wide and high
  ogg_page_checksum_set(&first);
  const std::pair<const char*, std::string> cases[] = {{"nothing", ""},
                                                       {"a text", std::string(100000, 'x')},
                                                       {"its first page", whole.substr(0, 70)},
                                                       {"a half", whole.substr(0, whole.size() / 2)},
                                                       {"one with a hole", holed},
                                                       {"one that claims to be vast", vast}};
  for (const auto& [what, bytes] : cases) {
    SCOPED_TRACE(what);
    Log::forget();
    ends = 0;
    playFile(bytes);
    watch(7);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(film.underway());
    EXPECT_EQ(Log::recent().size(), 1u);
  }
}

TEST_F(FilmTest, IsHeardThroughADeviceAndKeepsUpWithIt) {
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  ASSERT_TRUE(Sounds::open());
  film.play();
  watch(4);  // which takes the device no time at all
  EXPECT_TRUE(Mix_PlayingMusic());
  EXPECT_GT(Mix_GetMusicPosition(nullptr), 1.8);
  film.stop();
  EXPECT_FALSE(Mix_PlayingMusic());
  Sounds::close();
}

class SoundTest : public MediaTest {
 protected:
  ~SoundTest() override {
    Sounds::pause(false);
    Sounds::forgetAll();
  }
  // Silence of so many seconds.
  static std::string wav(float seconds) {
    const uint32_t size = uint32_t(8000 * seconds), whole = size + 36;
    auto number = [](uint32_t n, int bytes) { return std::string(reinterpret_cast<const char*>(&n), size_t(bytes)); };
    return "RIFF" + number(whole, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) + number(1, 2) + number(8000, 4) +
           number(8000, 4) + number(1, 2) + number(8, 2) + "data" + number(size, 4) + std::string(size, '\x80');
  }
  static Package package(const std::string& name, const std::string& bytes) {
    return ContentPackage::open(ContentPackage::pack({{name, "sound", bytes}}));
  }
  AudioSource& source = object.add<AudioSource>();
};

TEST_F(SoundTest, ASourcePlaysForItsClipsLengthInGameTime) {
  Sounds::addPackage(package("Sound_UI_Open", wav(0.5f)));
  Sounds::forgetPlayed();
  source.play("Sound_UI_Open");
  frames(4);
  EXPECT_TRUE(source.playing());
  Sounds::pause(true);
  frames(20);
  EXPECT_TRUE(source.playing());
  Sounds::pause(false);
  frames(1);
  EXPECT_FALSE(source.playing());
  source.setLoop(true);
  source.play();
  frames(100);
  EXPECT_TRUE(source.playing());
  object.hide();
  EXPECT_FALSE(source.playing());
  EXPECT_EQ(Sounds::played(), (std::vector<std::string>{"Sound_UI_Open", "Sound_UI_Open"}));
}

TEST_F(SoundTest, AMissingOneIsSilentForASecondAndLoggedOnce) {
  Log::forget();
  source.play("Sound_Gone");
  EXPECT_TRUE(Log::recent().empty()) << "its content may still come";
  Sounds::addPackage(package("Sound_UI_Open", wav(0.5f)));
  for (int i = 0; i < 3; ++i) source.play("Sound_Gone");
  EXPECT_EQ(Log::recent().size(), 1u);
  frames(9);
  EXPECT_TRUE(source.playing());
  frames(1);
  EXPECT_FALSE(source.playing());
  EXPECT_FALSE(Sounds::has("Sound_Gone"));

  Sounds::addPackage(package("Sound_Gone", wav(3)));
  EXPECT_TRUE(Sounds::has("Sound_Gone"));
  EXPECT_FLOAT_EQ(Sounds::clip("Sound_Gone")->length, 3);
  for (const std::string& damaged : {std::string("RIFF"), wav(1).substr(0, 30), std::string("OggS")}) {
    Sounds::forgetAll();
    Sounds::addPackage(package("Damaged", damaged));
    EXPECT_TRUE(Sounds::clip("Damaged")->missing);
  }
}

TEST_F(SoundTest, IsHeardThroughADevice) {
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  ASSERT_TRUE(Sounds::open());
  Sounds::addPackage(package("Blow", wav(60)));  // the device takes real time, and none may end meanwhile
  Sounds::addPackage(package("Music", wav(100)));
  auto& music = object.add<AudioSource>();
  music.music = true;
  music.setLoop(true);
  music.play("Music");
  auto& wind = object.add<AudioSource>();  // as long, and heard beside it
  wind.play("Music");
  source.play("Blow");
  Background::finish();  // a sound's first time waits until it is unpacked
  MainThread::run();
  EXPECT_EQ(Mix_Playing(-1), 2);
  for (int i = 0; i < 70; ++i) source.play("Blow");  // more than there are channels
  source.setVolume(0.5f);
  music.setVolume(0);
  for (int i = 0; i < 40; ++i) {
    auto& steps = object.add<AudioSource>();
    steps.setLoop(true);
    steps.play("Blow");
  }
  source.stop();
  const int others = Mix_Playing(-1);
  source.play("Blow");
  EXPECT_EQ(Mix_Playing(-1), others + 1) << "a running crowd leaves room for a tap";

  Sounds::pause(true);
  music.play();
  wind.play();
  EXPECT_TRUE(Mix_PausedMusic());
  EXPECT_EQ(Mix_Paused(-1), Mix_Playing(-1)) << "what begins in a pause is heard after it";
  source.alarm = true;
  source.play("Blow");
  EXPECT_EQ(Mix_Playing(-1) - Mix_Paused(-1), 1);
  Sounds::pause(false);
  EXPECT_FALSE(Mix_PausedMusic());
  EXPECT_EQ(Mix_Paused(-1), 0);

  Mix_HaltChannel(-1);
  Sounds::addPackage(package("Late", wav(60)));
  const auto heard = [&] {
    source.play("Late");
    Background::finish();
    MainThread::run();
    return Mix_Playing(-1) == 1;
  };
  {
    const NoMemory now;
    EXPECT_FALSE(heard());
  }
  EXPECT_TRUE(heard()) << "there is memory for it again";

  Sounds::forgetAll();  // the sources still hold theirs
  music.stop();
  source.stop();
  Sounds::close();
  source.play("Blow");
}
}  // namespace
