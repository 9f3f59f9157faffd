#include "world/objects/Clickable.h"

#include "core/Hook.h"
#include "engine/base/Log.h"
#include "world/effects/Effects.h"
#include "world/map/Tiles.h"
#include "world/sound/SoundService.h"

void Clickable::InitLiveData() { unique = 0, myType = CharacterType::UNINIT; }

void Clickable::Init(Cell tile, FieldId fieldUnique, CharacterType type, DeadOrAlive, uint32_t, bool clearEffects) {
  unique = fieldUnique, myType = type;
  if (clearEffects) PoolAllEffects();
  finaltilexy = tile;
  InitPosition(tile);
  ownerUnique = 0, atkFirst = false, isOurSide = false;
}
void Clickable::OnRemove() {}

void Clickable::ShowOutLine() { _ModelSocket->ClickObject(true, isOurSide); }
void Clickable::HideOutLine() { _ModelSocket->ClickObject(false, isOurSide); }

Vec3 Clickable::CelltoWorld(Cell tile) { return GameMain::CelltoWorld(tile); }
Cell Clickable::WorldToCell(Vec3 place) { return GameMain::WorldToCell(place); }
Vec3 Clickable::ComputePosition(Vec3 place) { return {place.x, groundHeight(place.x, place.z), place.z}; }

int Clickable::LinkEffect(EffectEndEvent& effect, SKILL_EFFECT_POS pos) {
  ++effectKey;
  liveEffectDic[effectKey] = effect;
  effect.object().setParent(&GetObjChildEffect(pos));
  effect.object().localScale = {1, 1, 1};
  effect.InitEffect(*this, effectKey, CelltoWorld_Center());
  return effectKey;
}
void Clickable::PoolEffect(int key, std::string_view name, std::string_view from) {
  const Ref<EffectEndEvent>* linked = liveEffectDic.find(key);
  if (!linked) return Log::error("unknown effects : {}({}) {}", name, key, from);
  const Ref<EffectEndEvent> effect = *linked;
  liveEffectDic.erase(key);
  if (effect) effect->giveBack();
}
void Clickable::PoolAllEffects() {
  const auto all = std::exchange(liveEffectDic, {});
  effectKey = 0;
  for (const auto& [key, effect] : all)
    if (effect) effect->giveBack();
}

EffectEndEvent* Clickable::show(std::string_view name, SKILL_EFFECT_POS pos, bool linked) {
  EffectEndEvent* effect = GameMain::OutPoolEffect(this, name, GetObjChildEffect(pos).position());
  if (effect && linked) LinkEffect(*effect, pos);
  return effect;
}
void Clickable::sound(std::string_view clip, bool uiVolume) {
  GameMain::SoundEffect(clip, object().position(), {.uiVolume = uiVolume});
}
