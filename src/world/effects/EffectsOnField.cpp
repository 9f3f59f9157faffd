#include "world/effects/EffectsOnField.h"

#include "core/Hub.h"
#include "core/MapState.h"
#include "world/characters/Character.h"
#include "world/effects/Effects.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

static Routine makeLater(EffectData effect, float wait, FieldId who, FieldId target,
                         std::function<void(SceneObject&)> then) {
  co_await seconds(wait);
  Clickable *const from = FieldObjectManage::find(who), *const to = FieldObjectManage::find(target);
  if (!from || !to || effect.ShotEff_Obj.empty()) co_return;
  GameMain::SoundEffect(effect.ShotSound_Clip, to->object().position());
  EffectEndEvent* const made = to->show(effect.ShotEff_Obj, effect.ShotEff_Pos, effect.bShotEff_Attach);
  if (!made) co_return;
  if (effect.bShotEff_Rotation) made->object().setRotation(from->_ModelSocket->object().rotation());
  made->WaitTime = effect.ShotEff_LifeTime;
  if (then) then(made->object());
}
void GameMain::MakeEffect(const EffectData& effect, FieldId who, FieldId target, float delay,
                          std::function<void(SceneObject&)> then) {
  instance->start(makeLater(effect, effect.ShotEfff_DelayTime + delay, who, target, std::move(then)));
}

void GameMain::Set_WeatherEff(std::string_view effName, enum_Weather weatherType, Character& effPos) {
  Ref<SceneObject>& weather = dic_WeatherEff[std::string(effName)];
  const bool shown = weather && weather->activeSelf();
  if (weatherType == enum_Weather::None) {
    if (shown) weather->get<EffectEndEvent>()->DelayPool();
    weather = nullptr;
  } else if (EffectEndEvent* const effect = shown ? nullptr : effPos.show(effName)) {
    effect->WaitTime = 0;
    weather = effect->object();
  }
}
