#include "devtools/scenes/CharSpineScene.h"

#include "devtools/scenes/Stage.h"
#include "engine/base/Random.h"
#include "engine/scene/Tween.h"
#include "login/LoginLooks.h"
#include "login/select/JobLook.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

TOOL("Tool_Portrait", "초상", Figures) {
  drawLoginPictures();
  SceneObject& canvas = devtools::stage(devtools::meadow);
  SceneObject& place = SceneObject::create("CharCon", &canvas);
  place.stretch();
  devtools::panel<CharSpineSceneControl>(canvas).stage = place;
}

void CharSpineSceneControl::ResetBtn() {
  for (const auto& old : stage->children()) old->destroy();
  for (const Ref<SceneObject>& effect : effects_)
    if (effect) effect->get<EffectEndEvent>()->PoolMe();
  effects_.clear();
  entering_ = false;
  SceneObject& wall = SceneObject::create("Bg", stage.get());
  wall.stretch();
  hangLandscape(wall, _Job);
  SceneObject& portrait = SceneObject::create("Portrait", stage.get());
  portrait.placement.position = {0, -1340};
  _SpineObj = portrait.add<HeroFigure>();
  _SpineObj->dress(_Job, _Gender);
  Skeleton2D& skeleton = _SpineObj->skeleton();
  skeleton.animation("speak", 3).set(0, "speak", true);
  skeleton.happened.add([this](const Skeleton2D::News& news) {
    if (news.event.text == "GameStart") AnimEndFunc();
  });
  skeleton.completed.add([this](const Skeleton2D::News& news) {
    if (news.track == 0) AnimEndFunc();
  });
  Text_Portrait = fmt::format("{} {} {}", JobLook::orSwordsman(_Job).effects, _Gender ? "Woman" : "Man",
                              _Spine_Type ? "Create" : "Select");
}
void CharSpineSceneControl::AnimStart() {
  entering_ = true;
  _SpineObj->skeleton().set(0, "idle2", false);
}
void CharSpineSceneControl::AnimEndFunc() {  // at the animation's own sign, or at its end
  if (!std::exchange(entering_, false)) return;
  const JobLook& look = JobLook::orSwordsman(_Job);
  GameMain::SoundEffect(_Gender ? look.soundWoman : look.soundMan, false, true);
  for (const char* kind : {_Spine_Type ? "Create" : "Change", "Fade"}) {
    EffectEndEvent* const effect = GameMain::OutPoolEffect_UI(look.effect(kind, _Gender), *stage);
    if (!effect) continue;
    effect->object().stretch();
    effects_.push_back(effect->object());
    if (kind == std::string_view("Fade")) {  // all as at the login: it comes up softly
      Control& whole = effect->object().need<Control>();
      tween(effect->object(), 0, 1, effect->WaitTime * 0.8, [&whole](float alpha) { whole.groupAlpha = alpha; });
    } else if (!effect->object().children().empty()) {
      effect->object().children().front()->placement.position = {90, -600};
    }
  }
}

void CharSpineSceneControl::ClickRandom() { _SpineObj->object().need<testAnimation>(); }
void CharSpineSceneControl::ClickJob() {
  _Job = _Job % 5 + 1;
  ResetBtn();
}
void CharSpineSceneControl::ClickGender() {
  _Gender = !_Gender;
  ResetBtn();
}
void CharSpineSceneControl::ClickSpine_Type() {
  _Spine_Type = !_Spine_Type;
  ResetBtn();
}

// --- by chance

void testAnimation::onStarted() {
  skeleton_ = object().get<Skeleton2D>();
  skeleton_->animation("random1", 1.2f).animation("random2", 0.6f).animation("random3", 2);
  stands_ = object().placement.position;
  start(RandomAnim(1));
}
Routine testAnimation::RandomAnim(float fTime) {
  for (;;) {
    co_await seconds(fTime);
    const int drawn = Random::below(4);  // 0: none
    fTime = 1;
    if (drawn == 0) continue;
    const std::string name = "random" + std::to_string(drawn);
    skeleton_->set(1, name, false);
    fTime += skeleton_->duration(name);
  }
}
// He sways, hops or bows.
void testAnimation::onFrame() {
  const std::string now = skeleton_->current(1);
  if (now.empty()) return;
  const float swing = std::sin(clamp01(skeleton_->time(1) / skeleton_->duration(now)) * 360 * degreesToRadians);
  const Vec2 moved =
      now == "random1" ? Vec2{26 * swing, 0} : Vec2{0, now == "random2" ? 40 * std::abs(swing) : -30 * std::abs(swing)};
  object().placement.position = stands_ + moved;
}
