#include "devtools/scenes/CharSpineScene.h"

#include "devtools/scenes/Stage.h"
#include "login/LoginLooks.h"
#include "login/select/JobLook.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

TOOL("Tool_Portrait", "초상") {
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
  skeleton.completed.add([this](const Skeleton2D::News&) { AnimEndFunc(); });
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
  for (const char* kind : {_Spine_Type ? "Create" : "Change", "Fade"})
    if (EffectEndEvent* effect = GameMain::OutPoolEffect_UI(look.effect(kind, _Gender), *stage))
      effects_.push_back(effect->object());
}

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
