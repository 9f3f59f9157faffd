#include "ui/widgets/SimpleTimed.h"

#include "engine/base/Clock.h"
#include "engine/ui/Control.h"
#include "ui/framework/Hooks.h"
#include "world/sound/SoundService.h"

namespace {
void showThose(std::vector<Ref<SceneObject>> childs, const SceneObject& owner, bool shown) {
  if (childs.empty())
    for (auto& child : owner.children()) childs.push_back(child.get());
  for (const Ref<SceneObject>& child : childs)
    if (child) child->setActive(shown);
}
}  // namespace

void SimpleFadeIn::onEnabled() {
  object().need<Control>().color = colors::white;  // the last fade left it clear
  start(fade());
}
Routine SimpleFadeIn::fade() {
  Control& picture = object().need<Control>();
  co_await seconds(fadeInHold);
  for (float alpha = 1; alpha > 0;) {
    alpha = std::max(alpha - fadeInSpeed * Clock::frameTime(), 0.0f);
    picture.color = colors::white.withAlpha(alpha);
    co_await nextFrame;
  }
}

void SimpleImageFadeIn::onEnabled() {
  showThose(childs, object(), false);
  object().need<Control>().color = colors::white.withAlpha(0);
  start(fade());
}
Routine SimpleImageFadeIn::fade() {
  Control& picture = object().need<Control>();
  co_await seconds(fadeInHold);
  for (float alpha = 0; alpha < 1;) {
    alpha = std::min(alpha + fadeInSpeed * Clock::frameTime(), 1.0f);
    picture.color = colors::white.withAlpha(alpha);
    co_await nextFrame;
  }
  showThose(childs, object(), true);
}

void Breathes::onFrame() {  // all of them in step
  const double part = std::fmod(Clock::realTime() / double(seconds), 1.0);
  object().control->groupAlpha = lerp(1.0f, faintest, 0.5f - 0.5f * std::cos(float(part) * fullTurn));
}

void RunsAlong::onFrame() {  // all of them in step
  constexpr double once = 1.6;
  object().placement.position = way * float(std::fmod(Clock::realTime() / once, 1.0) - 0.5);
}

void SimpleWait::onEnabled() {
  showThose(childs, object(), false);
  start(wait());
}
Routine SimpleWait::wait() {
  co_await seconds(fWait);
  showThose(childs, object(), true);
}

void DelayOff::onFrame() {
  _PlayTime += Clock::frameTime();
  if (_DelayTime <= _PlayTime) hide();
}

void SimpleAnimatorPlay::MemberDataSet() {
  if (!_animation) _animation = get<AnimationPlayer>();
}
void SimpleAnimatorPlay::Playanimation() {
  MemberDataSet();
  Playanimation(_animation.get());
}
void SimpleAnimatorPlay::Playanimation(AnimationPlayer* animation) {
  if (animation) animation->play();
}

void SimpleSoundPlay::PlaySound() { GameMain::SoundEffect(soundname, Delay, true); }
void SimpleSoundPlay::PlaySound_String(const std::string& TempSoundName) {
  GameMain::SoundEffect(TempSoundName, false, false);
}
void SimpleSoundPlay::onEnabled() {
  if (PlayOnWake) PlaySound();
}
void SimpleSoundPlay::onDisabled() {
  if (PlayOnDisable) PlaySound();
}

void ObjectRotatePlay::onFrame() {
  _Angle = _Angle + _RotateVector3 * Clock::frameTime();
  for (float* angle : {&_Angle.x, &_Angle.y, &_Angle.z}) *angle = std::fmod(*angle, 360.0f);
  object().setRotation(Quat::euler(_Angle));
}

void LoadingScript::onStarted() { startTime = Clock::gameTime(); }
void LoadingScript::onFrame() {
  if (Clock::gameTime() - startTime < timeStep) return;
  startTime = Clock::gameTime();
  SceneObject& icon = image ? *image : object();
  icon.localRotation = icon.localRotation * Quat::euler({0, 0, oneStepAngle});
}
