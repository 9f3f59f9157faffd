// Blows that he deals and that meet him, and his death.
#include "core/GameOption.h"
#include "core/PlayData.h"
#include "core/Texts.h"
#include "data/combat/TextData_AttackInfo.h"
#include "data/combat/TextData_AttackTime.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "startup/Constants.h"
#include "ui/hud/HudManage.h"
#include "world/auto/TargetSearch.h"
#include "world/characters/Character.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/effects/SimpleShaker.h"
#include "world/sound/SoundService.h"
#include "world/objects/FieldObjectManage.h"

// --- dealing one

Routine Character::later(float delay, std::function<void()> what) {
  co_await seconds(delay);
  what();
}

Routine Character::AttackCo(std::string animation, MODEL_EFFECT_TYPE modelEffect, Blow blow) {
  pace_.strike(Clock::realTime());
  StopHit();
  SetAnimationSpeed(atkSpeed);
  _ModelSocket->EffectOn(modelEffect);
  OnAttack(animation);

  const float whole = normalAttackSpd / atkSpeed;
  const float timing = blow.info ? blow.info->_strAttack_EffectDelay : blow.timing;
  const auto showAt = [&](const std::string& effect, SceneObject& place) {
    if (effect.empty() || effect == "NONE") return;
    const auto play = [effect, at = Ref<SceneObject>(place), this] {
      GameMain::OutPoolEffect(nullptr, effect, at->position(), _ModelSocket->GetModelAngle());
    };
    start(later(timing / atkSpeed, play));
  };
  if (blow.info) {
    showAt(blow.info->_strAttack_ShotEffect, *attackPos);
    if (!blow.info->_bAttack_Shot) showAt(blow.info->_strAttack_EffectName, GetObjChildEffect());
  }
  std::string noise = blow.sound;
  if (blow.info) noise = blow.critical ? blow.info->_strAttack_CriSoundName : blow.info->_strAttack_SoundName;
  const float heard = std::min(whole * (timing + GameMain::gameOption.fAttackTimingSoundValue), whole - 0.01f);
  const auto strike = [noise, this] { sound(noise); };
  if (blow.withSound && !noise.empty()) start(later(heard, strike));

  co_await seconds(whole);
  if (plays(TaskType::Attack) || plays(TaskType::UseSkill)) {
    taskQueue.pop_front();
    count(&Counts::queuedAttacks, -1);
  }
  SetAnimationSpeed(1);
  _AttackRoutine.reset();  // the next one starts in here
  _ModelSocket->EffectAllOff();
  OnNextTask();
  OnAttackFinished();
}
void Character::StopAttackCoroutine() {
  if (!_AttackRoutine) return;
  _AttackRoutine.stop();
  _AttackRoutine.reset();
  _ModelSocket->EffectAllOff();
}

float Character::GetAnimTiming(int animation, int direction, float more) const {
  const float part = TextDataHolder::GetTextData_AttackTime().GetAttackTiming(timingIndex(), int(myType),
                                                                              std::clamp(animation, 0, 9), direction);
  return (more != 0 ? clamp01(part + more) : part) / atkSpeed;
}

void Character::OnAttackFailed(std::string_view message) {
  Log::log("{}", message);
  PlayerControl::DelayedContinueAct_Delay(0.5f);
}

void Character::SetPlayerTarget() {
  _PlayerTargetCoroutine.stop();
  if (!_PlayerTargetEffect) {
    _PlayerTargetEffect = GameMain::OutPoolEffect(nullptr, "UI_arrow", _ModelSocket->object().position());
    if (!_PlayerTargetEffect) return;
    _PlayerTargetEffect->object().setParent(&object());
    _PlayerTargetEffect->object().setLocalPosition({});
    _PlayerTargetEffect->object().localScale = Vec3{1, 1, 1} * std::max(1.0f, topPos->localPosition().y / 2);
  }
  const auto over = [this] { ClearPlayerTarget(); };
  _PlayerTargetCoroutine = start(later(2, over));
}
void Character::ClearPlayerTarget() {
  _PlayerTargetCoroutine.stop();
  if (_PlayerTargetEffect) _PlayerTargetEffect->giveBack();
  _PlayerTargetEffect = nullptr;
}

// --- being hit

void Character::Hit(const HitLook& hit) {
  const auto turned = [&](EffectEndEvent* effect) {
    if (!effect || !hit.attacker) return;
    SceneObject& one = effect->object();
    one.lookAt({hit.attacker->x, one.position().y, hit.attacker->z});
  };
  if (hit.effect) {
    const auto at = [&](std::string_view name) { return GameMain::OutPoolEffect(this, name, centerPos->position()); };
    EffectEndEvent* blow = nullptr;
    if (hit.info) blow = at(hit.critical ? hit.info->_strAttack_CriHitEffect : hit.info->_strAttack_HitEffect);
    if (EffectEndEvent* more = hit.effectNum != 0 ? at("ETC_EFF_NPC_Hit") : nullptr)
      LinkEffect(*more, SKILL_EFFECT_POS::BOTTOM);
    turned(blow);
    if (blow) LinkEffect(*blow, SKILL_EFFECT_POS::BOTTOM);
    _HitRoutine.stop();
    _HitRoutine = start(HitCo());
  }
  if (!hit.sound.empty()) GameMain::SoundEffect(hit.sound, object().position(), {.others = !hit.mine});
  if (DosimBuffCheck() && !PlayData::_IsSkillEffect) {
    turned(show("EFF_Skill_Dosim_Defence", SKILL_EFFECT_POS::CENTER));
    show("EFF_Skill_Dosim_Defence_Top", SKILL_EFFECT_POS::CENTER);
  }
  const float now = float(Clock::gameTime());
  if (!hit.damagedSound || now - lastDamaged <= GameMain::gameOption.F_CoolTime_Of_DamagedSound) return;
  if (IsStandby() && !HasDebuff(e_StateModifiers::Freeze) && !HasDebuff(e_StateModifiers::Stone))
    PlayDamagedAnim();
  else
    Play_DamagedSound();
}
void Character::PlayDamagedAnim() {
  lastDamaged = float(Clock::gameTime());
  Play_DamagedSound();
}
Routine Character::HitCo() {
  constexpr float time = 0.5f;
  for (float passed = 0; passed < time; passed += Clock::frameTime()) {
    eachBody([&](ModelSocket& body) { body.SetColorOpacity(1 - passed / time); });
    co_await nextFrame;
  }
  eachBody([](ModelSocket& body) { body.SetColorOpacity(0); });
}
void Character::StopHit() {
  if (plays(TaskType::Stiffness)) pose("Stand", 0);
}

void Character::Registance() {
  HudManage::SetDamage("ETC_EFF_UI_Registance", tr("UI.Battle.Display.Registance"), {1, 1, 0, 1},
                       topPos->position() + Vec3{0, 1, 0});
}
void Character::Miss() {
  HudManage::SetDamage("ETC_EFF_UI_MissReport", tr("UI.Battle.Display.Miss"), {1, 76 / 255.f, 76 / 255.f, 1},
                       topPos->position() + Vec3{0, 1, 0});
}
void Character::DamageReport(bool critical, const std::string& text, CharacterType by, Vec3 aside, Color color) {
  if (by == CharacterType::Null) return;
  const auto [kind, usual] = critical ? std::pair{"ETC_EFF_UI_CriticalReport", Color{1, 0.9215f, 0.0156f, 1}}
                             : by == CharacterType::YOU
                                 ? std::pair{"ETC_EFF_UI_MyDamageReport", Color{1, 65 / 255.f, 1, 1}}
                                 : std::pair{"ETC_EFF_UI_DamageReport", colors::white};
  const Vec3 head = topPos->position();
  HudManage::SetDamage(
      kind, text, color == colors::clear ? usual : color,
      {head.x + aside.x + Random::between(-0.1f, 0.1f), head.y + aside.y + 1 + Random::between(-0.1f, 0.1f), head.z});
}

// --- death

void Character::Die(float fDelay, bool b_DieSound) {
  StopHit();
  StopIdling();
  StopAttackCoroutine();
  DieRoutine.stop();
  stopFades();
  DieRoutine = start(DieProcess(fDelay, b_DieSound));
  ClearPlayerTarget();
  FieldObjectManage::died.tell(*this);
}
Routine Character::DieProcess(float fDelay, bool b_DieSound) {
  OnDie();
  co_await seconds(fDelay);
  eachBody([](ModelSocket& body) { body.SetRun(false); });
  SetAnimationSpeed(1);
  ClearTask();
  SetRide(0, 0);
  ClearModel();
  DieNow(b_DieSound);
  const float time = GetDieTime();
  co_await seconds(time);
  OnDieFinished();
  ResetCount();
}
void Character::OnDie() {
  ClearDebuffProcess();
  deadOrAlive = DeadOrAlive::DEAD;
  _CapsuleCollider->setEnabled(false);
}
void Character::DieNow(bool) {
  Npc_Reserch::forget(*this);
  _ModelSocket->SetAnimation("Die", 0.1f);
  _ModelSocket->SetAlive(false);
}
void Character::AlreadyDead(uint32_t) {
  _ModelSocket->SetAnimationPlayed("Die", 1);
  _ModelSocket->SetAlive(false);
}
