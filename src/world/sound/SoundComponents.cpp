#include "world/sound/SoundComponents.h"

#include <nlohmann/json.hpp>

#include "core/FieldCharacter.h"
#include "core/FieldHooks.h"
#include "core/Settings.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Authored.h"
#include "world/sound/SoundEffectPool.h"
#include "world/sound/SoundService.h"

namespace Authored {
static void read(const Values& values, const char* field, std::map<std::string, std::string>& out) {
  if (const auto given = values.find(field); given != values.end()) given->get_to(out);
}
}  // namespace Authored
AUTHORED(Object_SoundPlay, _PlayType, _DelayTime, _AudioName)
AUTHORED(SoundManage, masterVolume, fadeSec, bgmSounds)
AUTHORED(SoundTrigger, _str_BGMName, _str_PlayClipName, size)
AUTHORED(Spine_AudioManager, SpineEvent, SoundClipFileName)

void Object_SoundPlay::onEnabled() {
  if (!_AudioSource) _AudioSource = object().need<AudioSource>();
  const bool once = _PlayType == PlayType::DELAY_ONE;
  _AudioSource->setLoop(_PlayType == PlayType::LOOP || (!once && _DelayTime <= 0));
  if (_AudioSource->loops() || _DelayTime <= 0)
    PlaySound();
  else
    start(play());
}
void Object_SoundPlay::onDisabled() {
  if (_AudioSource) _AudioSource->stop();
}
Routine Object_SoundPlay::play() {
  do {
    co_await seconds(_DelayTime);
    PlaySound();
  } while (_PlayType == PlayType::DELAY_LOOP);
}

void Object_SoundPlay::PlaySound() {
  const Clip clip = Sounds::clip(_AudioName);
  if (clip->missing) return;
  _AudioSource->setClip(clip);
  _AudioSource->setVolume(GameMain::GetVolume(SettingBit_Environment::Sound_EffectVolum, false));
  SetBGMSound();
  _AudioSource->play();
}
void Object_SoundPlay::SetBGMSound() {
  if (!_AudioSource || !_AudioSource->loops()) return;
  _AudioSource->setVolume(stageSilences({}) ? 0 : GameMain::GetVolume(SettingBit_Environment::Sound_BgmVolum, false));
}

void SoundTrigger::onEnabled() {
  inside_ = false;
  if (!parent) return;
  object().setParent(parent.get());
  object().setLocalPosition({});
}
void SoundTrigger::onFrame() {
  const FieldCharacter* me = field::GetMyPC();
  if (!me) return;
  const Vec3 away = me->center() - object().position();
  const bool inside = std::abs(away.x) * 2 <= size.x && std::abs(away.z) * 2 <= size.y;
  if (inside == std::exchange(inside_, inside)) return;
  GameMain::StopBGM();
  GameMain::BGMProcess(inside ? _str_PlayClipName : _str_BGMName, inside);
}

void SoundManage::SetBGM(const std::string& bgmTitle, bool bLoop, bool bFadeOut) {
  if (bgmTitle == nowPlaying_) return;
  nowPlaying_ = bgmTitle;
  loop_ = bLoop;
  change(bFadeOut);
}
void SoundManage::StopBGM(bool bFade) {
  if (!nowPlaying_.empty()) SetBGM("", loop_, bFade);
}
void SoundManage::change(bool fades) {
  Tween::stopAll(object());
  if (!fades) return PlayBGM();
  const auto quieter = [this](float volume) { object().need<AudioSource>().setVolume(volume); };
  tween(object(), masterVolume, 0, fadeSec, quieter).ease(Ease::Linear).then([this] { PlayBGM(); });
}
void SoundManage::PlayBGM() {
  AudioSource& source = object().need<AudioSource>();
  const auto its = bgmSounds.find(nowPlaying_);
  if (nowPlaying_.empty()) return source.stop();
  if (its == bgmSounds.end()) return Log::error("Not found BGM : {}", nowPlaying_);
  source.setLoop(loop_);
  source.setVolume(masterVolume);
  source.play(its->second);
}

void Spine_AudioManager::onStarted() {
  if (!skeletonAnimation) skeletonAnimation = object().need<Skeleton2D>();
  skeletonAnimation->happened.add([this](const Skeleton2D::News& news) {
    if (news.event.text == SpineEvent) GameMain::SoundEffect(SoundClipFileName, false, false);
  });
}
