#include "startup/definitions/SkillManage.h"

#include "core/AppHooks.h"
#include "core/GameOption.h"
#include "core/PlayData.h"
#include "core/TableHooks.h"
#include "data/skills/TextData_SKillInfo.h"
#include "data/skills/TextData_SpecialSkill.h"
#include "engine/base/Clock.h"
#include "startup/DataHolder.h"
#include "startup/definitions/Packages.h"
#include "startup/definitions/SkillHooks.h"

State<Ref<::SkillManage>> GameMain::SkillManage = freshPerRun;

namespace {
constexpr int firstMonsterSkill = 100'000'001;
}  // namespace

void SkillManage::onCreated() { GameMain::SkillManage = this; }

// --- what a skill looks like

std::shared_ptr<const SkillInfo> SkillManage::GetSkillInfo(int skillID, int iSkillLevel) {
  const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
  if (!skills.m_dicTextData_SKillInfo_New.contains(skillID)) {
    Log::warning("SkillManage -  GetSkillInfo : 없는 스킬 인덱스요청 {}", skillID);
    return nullptr;
  }
  const auto* row = skills.GetBasicSkillData(skillID, iSkillLevel);
  if (!row) {
    Log::warning("SkillManage -  GetSkillInfo : 없는 스킬 인덱스 레벨요청 {} / {}", skillID, iSkillLevel);
    return nullptr;
  }
  DataHolder& packages = DataHolder::Instance();
  const bool monster = skillID >= firstMonsterSkill;
  if (monster && !packages.AssetBundle_NPCSkillInfo && GameMain::sceneProcess) GameMain::sceneProcess->openNpcSkills();
  const Package& package = monster ? packages.AssetBundle_NPCSkillInfo : packages.AssetBundle_SkillInfo;
  const std::string& name = row->SkillInfo_Name;
  const auto info = Str_skillEffInfoDic.load(name, withoutPackages() ? nullptr : package, name);
  if (!info) {
    app::SetLog(name + "파일이 없습니다.");
    Log::error("{}파일이 없습니다.", name);
  }
  return info;
}

std::shared_ptr<const SkillInfo> SkillManage::GetSkillInfo(const std::string& Name) {
  const auto info = Str_skillEffInfoDic.load(Name, DataHolder::Instance().AssetBundle_SkillInfo, Name);
  if (!info) app::SetLog(Name + "파일이 없습니다.");
  return info;
}

std::shared_ptr<const SpecialSkillInfo> SkillManage::GetSpecialSkillInfo(int skillID) {
  const auto* row = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.find(skillID);
  if (!row) {
    Log::warning("SkillManage -  GetSpecialSkillInfo : 없는 스킬 인덱스요청 {}", skillID);
    return nullptr;
  }
  const std::string& name = row->_strSkillInfo_Name;
  const auto info = SpecialSkillEffInfoDic.load(name, DataHolder::Instance().AssetBundle_SkillInfo, name);
  if (!info) app::SetLog(name + " 파일이 없습니다. / DataInfo/SkillInfo/" + name);
  return info;
}

// --- one use of a skill

void SkillManage::SkillEff(int sid, int slv, int Proficiency, int tpye, FieldId who, FieldId target, float fAnimT,
                           float fMoveT, float fFlyDistance) {
  if (!skillfx::figure(target)) return;
  if (const auto info = GetSkillInfo(sid, slv))
    SkillEff(info, slv, Proficiency, tpye, who, target, fAnimT, fMoveT, fFlyDistance);
}
void SkillManage::SpecialSkillEff(int sid, int slv, int Proficiency, int tpye, FieldId who, FieldId target,
                                  float fAnimT, float fMoveT, float fFlyDistance) {
  if (!skillfx::figure(target)) return;
  if (const auto info = GetSpecialSkillInfo(sid))
    SkillEff(info, slv, Proficiency, tpye, who, target, fAnimT, fMoveT, fFlyDistance);
}

void SkillManage::SkillEff(Info sid, int slv, int Proficiency, int tpye, FieldId who, FieldId target, float fAnimT,
                           float fMoveT, float fFlyDistance) {
  const auto user = skillfx::figure(who);
  const bool isMyPc = user && user->isMine;
  const bool shoots = sid->_ShotEff_Type != SKILL_EFFECT_TYPE2::NONE;
  const BaseSkillInfo::Level& level = sid->level(slv, Proficiency);
  const auto simplified = [&] { return skillfx::isSimplified(who, sid->_Skill_Index); };

  if (tpye == 1 && shoots) {  // it hits
    const Vec3 angle = user ? user->angles : Vec3{};
    if (simplified())
      TargetEff_Base_New(sid, slv, Proficiency, fAnimT + fMoveT, target, angle, isMyPc);
    else
      TargetEff(sid->_TargetEff_Type == SKILL_EFFECT_TYPE2::USE_ATTACH, sid, slv, Proficiency, fAnimT + fMoveT, target,
                angle, isMyPc, isMyPc);
  }
  if (tpye == 0) {  // it is on its way
    const bool flies = sid->_ProjectileEff_Type == SKILL_EFFECT_TYPE1::USE;
    if (flies && fFlyDistance > 1 && user)
      ProjectileEff(level.Projectile.Obj, level.Projectile.Sound_Clip, level.Projectile.Sound_Delay,
                    level.Projectile.DelayTime + fAnimT, fMoveT, who, target, isMyPc);
    if ((flies || shoots) && !simplified())
      ShotEff(sid->_ShotEff_Type == SKILL_EFFECT_TYPE2::USE_ATTACH, sid, slv, Proficiency,
              fAnimT + (flies ? fMoveT : 0), target, who, isMyPc);
  }
  if (tpye == 0 || tpye == 1) CastEff(sid, slv, Proficiency, fAnimT, level.Casting.Sound_Delay, who, isMyPc);
}

// An effect of a use: it looks where its user looks, and shakes only the user's own camera.
SkillManage::Coming SkillManage::comingFrom(FieldId who, const BaseSkillInfo::Level& level, SKILL_SHAKE shakesAt) {
  Coming coming;
  const auto user = skillfx::figure(who);
  if (user) coming.angle = user->angles;
  coming.shakes = user && user->isMine && level._CameraShake == shakesAt;
  coming.shakeDelay = level._ShakeDelay;
  coming.shakeRange = level._ShakeRange;
  return coming;
}

void SkillManage::CastEff(Info sid, int slv, int Proficiency, float fDelayT, float ShotSoundDeleay, FieldId who,
                          bool isMyPc) {
  if (sid->_CastingEff_Type == SKILL_EFFECT_TYPE2::NONE) return;
  const BaseSkillInfo::Level& level = sid->level(slv, Proficiency);
  Coming coming = comingFrom(who, level, SKILL_SHAKE::CASTING);
  coming.delay = level.Casting.DelayTime + fDelayT;
  coming.effect = level.Casting;
  coming.effect.Sound_Delay = ShotSoundDeleay;
  coming.pos = sid->_CastingEff_Pos;
  coming.attach = sid->_CastingEff_Type == SKILL_EFFECT_TYPE2::USE_ATTACH;
  coming.on = who;
  coming.mine = isMyPc;
  start(DelayEffect(std::move(coming)));
}

void SkillManage::ShotEff(bool bAttach, Info sid, int slv, int Proficiency, float fDelayT, FieldId target, FieldId who,
                          bool isMyPc) {
  if (sid->_ShotEff_Type == SKILL_EFFECT_TYPE2::NONE) return;
  const BaseSkillInfo::Level& level = sid->level(slv, Proficiency);
  Coming coming = comingFrom(who, level, SKILL_SHAKE::SHOT);
  coming.delay = level.Shot.DelayTime + fDelayT;
  coming.effect = level.Shot;
  coming.pos = sid->_ShotEff_Pos;
  coming.attach = bAttach;
  coming.on = target;
  coming.mine = isMyPc;
  start(DelayEffect(std::move(coming)));
}

void SkillManage::TargetEff(bool bAttach, Info sid, int slv, int Proficiency, float fDelayT, FieldId target, Vec3 angle,
                            bool CameraShake, bool isMyPcSound) {
  const BaseSkillInfo::Level& level = sid->level(slv, Proficiency);
  Coming coming{
      .delay = level.Target.DelayTime + fDelayT, .effect = level.Target, .pos = sid->_TargetEff_Pos, .attach = bAttach};
  coming.on = target;
  coming.angle = angle;
  coming.mine = isMyPcSound;
  if (CameraShake && level._CameraShake == SKILL_SHAKE::TARGET)
    SkillShake(coming.delay + level._ShakeDelay, level._ShakeRange);
  start(DelayTargetEffect(std::move(coming), sid));
}

// Skills of others, for those who want to see less: one plain hit, and nothing for skills that don't hurt.
void SkillManage::TargetEff_Base_New(Info sid, int slv, int Proficiency, float fDelayT, FieldId target, Vec3 angle,
                                     bool isMyPcSound) {
  const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(sid->_Skill_Index, 1);
  if (row && !row->IsAttackTypeSkill()) return;
  if (const auto plain = GetSkillInfo("BaseAttack"))
    TargetEff(plain->_TargetEff_Type == SKILL_EFFECT_TYPE2::USE_ATTACH, plain, slv, Proficiency, fDelayT, target, angle,
              false, isMyPcSound);
}

void SkillManage::ProjectileEff(std::string strProjectile, std::string strAudio, float AudioDelayTime, float fAnimT,
                                float fMoveT, FieldId who, FieldId target, bool isMyPc) {
  BaseSkillInfo::Effect effect{
      .Obj = std::move(strProjectile), .Sound_Clip = std::move(strAudio), .Sound_Delay = AudioDelayTime};
  start(DeleyProjectileEffect(std::move(effect), fAnimT, fMoveT, who, target, isMyPc));
}

void SkillManage::SkillShake(float Delay, float Range) {
  if (Delay > 0)
    start(DelayShake(Delay, Range));
  else
    skillfx::shakeCamera(Range);
}

SceneObject* SkillManage::CreateEffect(const std::string& strEffectName, const std::string& audioclip, float SoundDelay,
                                       Vec3 effpos, Vec3 effangles, float lifeTime, FieldId character, bool noneSkip,
                                       bool isMyPc) {
  if (strEffectName.empty()) return nullptr;
  if (!audioclip.empty()) skillfx::sound(audioclip, effpos, SoundDelay, isMyPc);
  if (!noneSkip && skillfx::poolIsFull()) return nullptr;
  return skillfx::create(strEffectName, effpos, effangles, character, lifeTime);
}

// --- in its time

Routine SkillManage::DelayEffect(Coming coming) {
  co_await seconds(coming.delay);
  const auto figure = skillfx::figure(coming.on);
  const BaseSkillInfo::Effect& effect = coming.effect;
  if (figure && !PlayData::_IsSkillEffect)
    CreateEffect(effect.Obj, effect.Sound_Clip, effect.Sound_Delay, figure->at(int(coming.pos)), coming.angle,
                 effect.LifeTime, coming.attach ? coming.on : 0, false, coming.mine);
  if (coming.shakes) SkillShake(coming.shakeDelay, coming.shakeRange);
}

Routine SkillManage::DelayTargetEffect(Coming coming, Info sid) {
  co_await seconds(coming.delay);
  const auto figure = skillfx::figure(coming.on);
  const BaseSkillInfo::Effect& effect = coming.effect;
  if (!figure || effect.Obj.empty() || sid->CheckAlreadyHasEff(coming.on) || PlayData::_IsSkillEffect) co_return;
  SceneObject* made = CreateEffect(effect.Obj, effect.Sound_Clip, effect.Sound_Delay, figure->at(int(coming.pos)),
                                   coming.angle, effect.LifeTime, coming.attach ? coming.on : 0, true, coming.mine);
  if (made && sid->CheckNeedCharacterManaged()) sid->giveTo(coming.on, *made);
}

Routine SkillManage::DeleyProjectileEffect(BaseSkillInfo::Effect effect, float fAnimT, float fMoveT, FieldId who,
                                           FieldId target, bool isMyPc) {
  co_await seconds(fAnimT);
  const auto from = skillfx::figure(who), to = skillfx::figure(target);
  if (!from || !to || PlayData::_IsSkillEffect) co_return;
  const bool fromHand = from->isPlayer && !GameMain::gameOption.b_UseMiddlePos;
  const Vec3 end = to->center;
  const Ref<SceneObject> flying =
      CreateEffect(effect.Obj, effect.Sound_Clip, effect.Sound_Delay, fromHand ? from->attack : from->center, {},
                   fMoveT + 1, 0, false, isMyPc);
  if (!flying) {
    Log::error("{} Effect Not Found!", effect.Obj);
    co_return;
  }
  const Vec3 begin = flying->position();
  flying->lookAt({end.x, begin.y, end.z});
  skillfx::fliesFor(*flying, fMoveT);
  for (float elapsed = 0; elapsed < fMoveT; elapsed += Clock::frameTime()) {
    if (!flying) co_return;
    flying->setPosition(lerp(begin, end, clamp01(elapsed / fMoveT)));
    co_await nextFrame;
  }
  if (!flying) co_return;
  flying->setPosition(end);
  skillfx::stopParticles(*flying);
}

Routine SkillManage::DelayShake(float Delay, float Range) {
  co_await seconds(Delay);
  skillfx::shakeCamera(Range);
}

// What the tables say about a skill's looks.
static const Attach effectNames(field::GetSkillInfo, [](int skill, int level) -> std::optional<SkillEffectNames> {
  const auto info = GameMain::SkillManage ? GameMain::SkillManage->GetSkillInfo(skill, level) : nullptr;
  if (!info) return {};
  const BaseSkillInfo::Level& looks = info->level(level, 0);
  return SkillEffectNames{looks.Shot.Obj, looks.Target.Obj};
});
