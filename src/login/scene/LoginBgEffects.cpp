#include "login/scene/LoginBgEffects.h"

#include "core/Settings.h"
#include "engine/Engine.h"
#include "engine/draw/Sprites.h"
#include "engine/scene/Tween.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Authored.h"
#include "login/LoginLooks.h"
#include "startup/CoversWall.h"
#include "login/scene/LoginUIMnanger.h"
#include "startup/SceneProcess.h"
#include "world/sound/SoundService.h"

AUTHORED(LoginBgEffects, _SelectInfoBGM, _StartAniTime, _ChangeLoopTime, _CharSelectInfoTime, Image_Title_Color)

namespace {
Ref<AudioSource> sourceOf(const char* clip, bool always, SceneObject& place) {
  if (!Sounds::has(clip)) return nullptr;
  AudioSource& source = SceneObject::create(clip, &place).add<AudioSource>();
  source.setClip(clip);
  source.music = clip == std::string_view("BGM_Login");
  source.setLoop(always);
  source.playsWhenShown = always;
  if (always && place.activeInScene()) source.play();
  return source;
}
}  // namespace

void LoginBgEffects::onBuilt() {
  _MainAudios = sourceOf("BGM_Login", true, object());
  if (_MainAudios) _MainAudios->music = true;
  SceneObject* const wall = object().parent();  // the door falls shut when the scene behind it has gone
  _DoorAudios = sourceOf("EFF_Login_Door", false, wall ? *wall : object());
  _fFireSmallAudio = sourceOf("EFF_Login_FireSmall", true, object());
  _fFireLargeAudio = sourceOf("EFF_Login_FireLarge", true, object());
  VolumeUpdate();
  drawLoginPictures();
  if (const Ref<SceneObject> mountains = object().descendant("Mountains")) mountains->add<CoversWall>();
  _SkipCanvas.hide();
}

// Mist passes before the mountains, near and far at their own pace.
void LoginBgEffects::onAnimate(float seconds) {
  VolumeUpdate();
  drift_ += seconds;
  const float width = object().width();
  Image_Mist0.object().placement.position.x = std::sin(drift_ * 0.05f) * width * 0.14f;
  Image_Mist1.object().placement.position.x = std::sin(drift_ * 0.083f + 2) * width * 0.2f;
}

void LoginBgEffects::VolumeUpdate() {
  const float effects = GameMain::GetVolume(SettingBit_Environment::Sound_EffectVolum, false);
  const float music = GameMain::GetVolume(SettingBit_Environment::Sound_BgmVolum, false);
  const float open = 1 - Image_Veil.alpha();  // the music comes and goes with the picture
  if (_MainAudios) _MainAudios->setVolume(music * 0.5f * open);
  if (_DoorAudios) _DoorAudios->setVolume(effects);
  for (const Ref<AudioSource>& fire : {_fFireSmallAudio, _fFireLargeAudio})
    if (fire) fire->setVolume(effects * 0.5f);
}

void LoginBgEffects::loop() {
  selecting_.stop();
  for (Widget* part : {&Image_Landscape, &Image_Veil}) Tween::stopAll(part->object());
  Image_Landscape.object().localScale = {1, 1, 1};
  Image_Veil.alpha(0);
  _SkipCanvas.hide();
}

void LoginBgEffects::appear(bool stood) {
  const float dark = stood ? Image_Veil.alpha() : 1;
  loop();
  if (dark > 0) tween(Image_Veil.object(), dark, 0, 0.6, [this](float alpha) { Image_Veil.alpha(alpha); });
}

float LoginBgEffects::GameStart(bool IsFirst) {
  _DelayLoopCo.stop();
  if (!IsFirst) {
    loop();
    if (const Ref<SceneProcess> start = GameMain::sceneProcess) start->UpdateAndLogin_AudioPlay(false);
    return 0;
  }
  _DelayLoopCo = start(delayedLoop());
  const bool seenBefore = Preferences::number("FirstTake") == 2;  // nobody skips what he hasn't seen
  _SkipCanvas.shown(seenBefore);
  if (!seenBefore) Preferences::set("FirstTake", 2);
  SceneObject& picture = Image_Landscape.object();
  tween(picture, 1.12f, 1, _StartAniTime, [&picture](float size) {
    picture.localScale = {size, size, 1};
  }).ease(Ease::OutCubic);
  tween(Image_Veil.object(), 1, 0, _StartAniTime * 0.7f, [this](float alpha) { Image_Veil.alpha(alpha); });
  return _StartAniTime;
}

Routine LoginBgEffects::delayedLoop() {
  if (_ChangeLoopTime > 0) co_await seconds(_ChangeLoopTime);
  loop();
}

void LoginBgEffects::ClickSkip() {
  _DelayLoopCo.stop();
  _SkipCanvas.hide();
  if (GameMain::LoginUIMnanger) GameMain::LoginUIMnanger->SetLoginBGEffects(true, true);
}

void LoginBgEffects::ServerSelect(Dele_CharSelectInfo dele) {
  if (_DoorAudios) _DoorAudios->play();
  if (!_SelectInfoBGM.empty()) GameMain::BGMProcess(_SelectInfoBGM, false);
  _DelayLoopCo.stop();
  selecting_.stop();  // a list that comes twice opens its screen once
  selecting_ = start(select(std::move(dele)));
  SceneObject& picture = Image_Landscape.object();
  Tween::stopAll(picture);
  tween(picture, 1, 1.4f, _CharSelectInfoTime, [&picture](float size) {
    picture.localScale = {size, size, 1};
  }).ease(Ease::InQuad);
  tween(Image_Veil.object(), Image_Veil.alpha(), 1, _CharSelectInfoTime, [this](float alpha) {
    Image_Veil.alpha(alpha);
  }).ease(Ease::InCubic);
}
Routine LoginBgEffects::select(Dele_CharSelectInfo dele) {
  co_await seconds(_CharSelectInfoTime);
  if (dele) dele(true);
}
