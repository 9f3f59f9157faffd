// Stunned, frozen, blind: states that skills put on him.
#include "core/Buffs.h"
#include "core/HudHooks.h"
#include "core/Skills.h"
#include "engine/base/Log.h"
#include "world/auto/TargetSearch.h"
#include "world/characters/Character.h"
#include "world/characters/Tasks.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/objects/FieldObjectManage.h"

using Modifier = e_StateModifiers;

namespace {
const _TextData_SpecialSkill* row(int skill) {
  return TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.find(skill);
}
uint32_t bitOf(Modifier state) { return 1u << (uint32_t(state) % 32); }
}  // namespace

// Whoever is slow still walks: the server goes on telling where he is.
int Condition::IsCanMove() const {
  return TextData_SpecialSkill::IsMakeCannotMove(Debuff_Bit & ~bitOf(Modifier::Slow));
}

void Character::DicAddSpecialSkill(int sid, float fEndT) {
  const auto* skill = row(sid);
  if (!skill) return;
  ApplySpecialSkill& applied = dicApplySpecialSkill[sid];
  applied._i32SpcialSkillIndex = sid, applied._fEndTime = fEndT;
  const Modifier state = skill->_eSpecialSkill_Effect;
  if (!_TextData_SpecialSkill::IsUiUpdateType(state)) return;
  Debuff_Bit |= bitOf(state);
  DebuffAnimProcess(state);
  Debuff_UI_Update(state);
}

void Character::DicRemoveSpecialSkillBuff(int sid) {
  if (!dicApplySpecialSkill.contains(sid)) return;
  dicApplySpecialSkill.erase(sid);
  if (const Ref<EffectEndEvent> effect = stateEffects.get(sid)) effect->giveBack();
  const auto* skill = row(sid);
  if (!skill) return;
  const Modifier state = skill->_eSpecialSkill_Effect;
  if (_TextData_SpecialSkill::IsUiUpdateType(state)) Debuff_Bit &= ~bitOf(state);
  DebuffAnimProcess(state);
  Debuff_UI_Update(state);
}

void Character::SpecialSkillEffectObjAdd(int sid, SceneObject* effect) {
  if (!effect) return Log::error("SpecialSkillEffectObjAdd obj Null Skill Index : {}", sid);
  const Ref<EffectEndEvent> one = effect->get<EffectEndEvent>();
  if (!one) return;
  if (!dicApplySpecialSkill.contains(sid) || stateEffects.contains(sid)) return one->giveBack();
  stateEffects[sid] = one;
  one->OnPool.push_back([who = Ref<Character>(*this), sid](EffectEndEvent&) {
    if (who) who->stateEffects.erase(sid);
  });
}

// Who can't move stands; who is frozen, stone or stunned doesn't even breathe.
void Character::DebuffAnimProcess(Modifier) {
  const bool still = HasDebuff(Modifier::Freeze) || HasDebuff(Modifier::Stone) || HasDebuff(Modifier::Stun);
  if (still && !HasDebuff(Modifier::Freeze))
    setCurMovementStep(MovementStep::StandBy);
  else if (!still && HasDebuff(Modifier::Sleep))
    myMovementstep = MovementStep::StandBy;
  if (HasDebuff(Modifier::Freeze)) MoveEffectPool(), StopMoveSound();  // in the middle of a step
  slowed = still ? 0 : TextData_SpecialSkill::GetSlowSpeed(*this, 1, true);
  eachBody([&](ModelSocket& body) { body.SetAnimationSpeed(askedAnimationSpeed * slowed); });
}

void Character::Debuff_UI_Update(Modifier state) {
  if (!HasDebuff(state)) return FieldObjectManage::changed.tell(*this);
  if (state == Modifier::Stone) {
    PlayerControl::CheckAndRemoveTarget(unique);
    Npc_Reserch::forget(*this);
  }
  const bool helpless = state == Modifier::Stone || state == Modifier::Stun || state == Modifier::Sleep;
  const bool frozen = state == Modifier::Freeze && PlayerControl::targetclickable;  // thawed, he walks on
  if (isMine() && (helpless || frozen)) PlayerControl::ClearAllAction();
  if (isMine() && state == Modifier::Curse) {
    for (auto& [slot, entry] : GameMain::quickSlotItem)
      if (constexpr int skill = 2; entry.iType == skill) entry.iAutoUse = 0;
    hud::SetSlot();
  }
  FieldObjectManage::changed.tell(*this);
}

void Character::UpdateStateModifiersList() { HashSet_BuffType.clear(); }  // no buff's row names a state

void Character::ClearDebuffProcess() {
  for (const auto& [skill, effect] : std::exchange(stateEffects, {}))
    if (effect) effect->giveBack();
  dicApplySpecialSkill.clear();
  if (std::exchange(Debuff_Bit, 0) == 0) return;
  DebuffAnimProcess(Modifier::None);
  FieldObjectManage::changed.tell(*this);
}
