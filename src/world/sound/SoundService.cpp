#include "world/sound/SoundService.h"

#include "core/GameOption.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "data/PlayerEnums.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Preferences.h"
#include "engine/world/Collider.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/MapManage.h"
#include "world/characters/Character.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/Interlude.h"
#include "world/sound/SoundComponents.h"
#include "world/sound/SoundEffectPool.h"

namespace {
constexpr float behindWindow = 0.3f, musicPart = 0.5f;

// --- the four channels

enum Channel { Music, Effects, Alarms, Others };
constexpr SettingField switches[] = {Setting::Music, Setting::Effects, Setting::AlarmSound, Setting::OthersSound},
                       levels[] = {Setting::MusicVolume, Setting::EffectsVolume, Setting::AlarmVolume,
                                   Setting::OthersVolume};
std::string key(const char* name, Channel channel) { return name + std::to_string(channel); }

// Until the player's settings have come those hold that this device knew last.
float volumeOf(Channel channel) {
  const bool known = GameMain::settingsReceived;
  const bool on = known ? switches[channel] != 0 : Preferences::number(key("VolOnOff_", channel)) == 0;
  if (!on) return 0;
  return clamp01(float(known ? int(levels[channel]) : Preferences::number(key("fVolum_", channel), 100)) / 100);
}
void remember(Channel channel) {
  Preferences::set(key("fVolum_", channel), int(levels[channel]));
  Preferences::set(key("VolOnOff_", channel), int(switches[channel] == 0));
}

// --- the sources. They live on in all scenes.

class SoundService : public Component {
 public:
  Ref<AudioSource> music, voice;
  Ref<SoundEffectPool> effects;
  float factor = 1;                        // of the world, behind a full window
  std::optional<std::string> interrupted;  // the music that comes back; an empty name: there was none

  void onAttached() override {
    music = object().add<AudioSource>();
    music->setLoop(true);
    music->music = true;
    voice = object().add<AudioSource>();
    voice->alarm = true;  // it reaches the player whose screen sleeps
    effects = object().add<SoundEffectPool>();
  }
  float musicVolume() const { return musicPart * volumeOf(Music) * factor; }
  bool plays(std::string_view clip) const { return music->playing() && music->clip()->name == clip; }

  std::string heard() const {
    return change_.running() ? coming_->name : music->playing() ? music->clip()->name : std::string();
  }

  void begin(const Clip& clip, float volume) const {
    music->setClip(clip);
    music->setVolume(volume);
    music->play();
  }
  void changeTo(const Clip& clip) {
    if (change_.running() && coming_ == clip) return;
    change_.stop();
    coming_ = clip;
    change_ = start(fadeTo(clip));
  }
  void stopMusic() {
    change_.stop();
    music->setClip(Clip());
  }
  void standBehind(bool window) { window_.stop(), window_ = start(changeFactor(window)); }

 private:
  Routine fadeTo(Clip clip) {
    constexpr float fades = 1;
    constexpr double silence = 0.5;
    const float before = music->playing() ? music->volume() : 0;
    for (float passed = 0; before > 0 && passed < fades;) {
      passed += Clock::frameTime();
      music->setVolume(before * (1 - clamp01(passed / fades)));
      co_await nextFrame;
    }
    music->setClip(Clip());
    co_await seconds(silence);
    begin(clip, 0);
    for (float passed = 0; passed < fades;) {
      co_await nextFrame;
      passed += Clock::frameTime();
      music->setVolume(musicVolume() * clamp01(passed / fades));  // as it is now: the player may turn it down
    }
  }
  Routine changeFactor(bool window) {
    co_await nextFrame;
    factor = window ? behindWindow : 1;
    GameMain::VolumeUpdate();
  }
  Clip coming_;
  RoutineHandle change_, window_;
};

SoundService& service() {
  static State<Ref<SoundService>> one = freshPerRun;
  if (!one) {
    SceneObject& object = SceneObject::create("SoundService");
    Scenes::keep(object);
    one = object.add<SoundService>();
  }
  return *one;
}

void play(std::string_view clip, std::optional<Vec3> place, float volume) {
  if (clip.empty()) return Log::warning("clipName Is Empty");
  if (!GameMain::gameOption.bSFX) return Log::warning("gameOption.bSFX is False");
  service().effects->PlaySoundClip(Sounds::clip(clip), place, volume);
}
}  // namespace

// --- effects

void GameMain::SoundEffect(std::string_view clip, bool bBGMStop, bool uiVolume) {
  if (bBGMStop) StopBGM();
  play(clip, {}, GetVolumeByCharacterType(CharacterType::YOU, uiVolume));
}
void GameMain::SoundEffect(std::string_view clip, float delay, bool uiVolume) {
  if (clip.empty()) return;
  if (delay == 0) return SoundEffect(clip, false, uiVolume);
  service().callLater("SoundEffect", delay,
                      [name = std::string(clip), uiVolume] { SoundEffect(name, false, uiVolume); });
}
void GameMain::SoundEffect(std::string_view clip, Vec3 place, SoundAt how) {
  if (clip.empty()) return;
  if (how.delay != 0) {
    const float delay = std::exchange(how.delay, 0);
    return service().callLater("SoundEffect", delay,
                               [name = std::string(clip), place, how] { SoundEffect(name, place, how); });
  }
  const CharacterType whose = how.others ? CharacterType::PC : GetCharacterTypeFromPosition(place);
  play(clip, place, GetVolumeByCharacterType(whose, how.uiVolume));
}

void GameMain::AlarmSound(std::string_view clip) {
  play(clip, {}, GetVolume(SettingBit_Environment::Sound_AlarmVolum, false));
}

// --- music

void GameMain::BGMProcess(std::string_view clip, bool quick) {
  service().interrupted.reset();
  if (!gameOption.bBGM || service().plays(clip)) return;
  const Clip next = clip.empty() ? nullptr : Sounds::clip(clip);
  if (!next || next->missing) return StopBGM();
  if (sceneProcess) sceneProcess->UpdateAndLogin_AudioPlay(false);
  if (!quick) return service().changeTo(next);
  StopBGM();
  service().begin(next, service().musicVolume());
}
void GameMain::StopBGM() { service().stopMusic(); }
void GameMain::interruptMusic(std::string_view clip) {
  const std::string before = service().interrupted.value_or(service().heard());
  BGMProcess(clip, true);
  service().interrupted = before;
}
void GameMain::resumeMusic() {
  const auto before = std::exchange(service().interrupted, {});
  if (before) before->empty() ? playMapMusic() : BGMProcess(*before, false);
}

void GameMain::playMapMusic(int map, int x, int y) {
  const MapInfo* const its = mapManage.GetMapInfo(map);
  const InnerMapInfo* const part = its ? its->innerMap(its->innerMapNumber(x, y)) : nullptr;
  if (part) BGMProcess(part->AudioClipName, false);
}
void GameMain::playMapMusic() {
  const Cell me = myTile();
  playMapMusic(MyMapIndex, me.x, me.y);
}

// --- voices

static void speak(std::string_view name, bool interrupts, bool uiVolume) {
  if (!GameMain::gameOption.bSFX || name.empty()) return;
  AudioSource& voice = *service().voice;
  if (interrupts ? Sounds::paused() : voice.playing()) return;
  GameMain::StropVoice();
  const Clip clip = Sounds::clip(name);
  if (clip->missing) return Sounds::notePlayed(clip->name);
  voice.setClip(clip);
  voice.setVolume(GameMain::GetVolume(SettingBit_Environment::Sound_AlarmVolum, uiVolume));
  voice.play();
}
void GameMain::PlayVoice(std::string_view clip) { speak(clip, true, true); }
void GameMain::PlayVoice_Alarm(std::string_view clip) { speak(clip, false, false); }
void GameMain::StropVoice() { service().voice->setClip(Clip()); }

// --- volumes

float GameMain::GetVolume(SettingBit_Environment channel, bool uiVolume) {
  using enum SettingBit_Environment;
  const Channel which = channel == Sound_EffectVolum ? Effects : channel == Sound_AlarmVolum ? Alarms : Music;
  return volumeOf(which) * (which == Music || !uiVolume ? service().factor : 1);
}
float GameMain::GetVolume(SettingBit_Environment_2, bool uiVolume) {
  return volumeOf(Others) * GetVolume(SettingBit_Environment::Sound_EffectVolum, uiVolume);
}
float GameMain::GetVolumeByCharacterType(CharacterType type, bool uiVolume) {
  const bool own = type == CharacterType::NPC || type == CharacterType::YOU;
  return own ? GetVolume(SettingBit_Environment::Sound_EffectVolum, uiVolume)
             : GetVolume(SettingBit_Environment_2::Sound_Effect_DistinctionVolume, uiVolume);
}

CharacterType GameMain::GetCharacterTypeFromPosition(Vec3 place) {
  constexpr float above = 10, farthest = 1000;
  const auto hits = castRay({place + Vec3{0, above, 0}, {0, -1, 0}}, farthest);
  const Ref<Character> who = hits.empty() || !hits.front().object ? nullptr : hits.front().object->get<Character>();
  return who ? who->myType : CharacterType::NPC;
}

void GameMain::SetVolume() {
  if (settingsReceived)
    for (const Channel channel : {Music, Effects, Alarms, Others}) remember(channel);
  VolumeUpdate();
  FieldObjectManage::SetVolume();
}
void GameMain::VolumeUpdate() {
  service().music->setVolume(service().musicVolume());
  for (Object_SoundPlay* one : Listed<Object_SoundPlay>::all()) one->SetBGMSound();
}
void GameMain::UIOpenSoundControl(bool bOpen) { service().standBehind(bOpen); }
