#include "startup/definitions/SkillInfo.h"

#include "data/skills/TextData_SKillInfo.h"
#include "data/skills/TextData_SpecialSkill.h"
#include "startup/definitions/SkillHooks.h"

void BaseSkillInfo::Level::fields(RecordReader& r) {
  r("_CastingEff_Obj", Casting.Obj), r("_CastingEff_DelayTime", Casting.DelayTime),
      r("_CastingEff_LifeTime", Casting.LifeTime);
  r("_CastingSound_Clip", Casting.Sound_Clip), r("_CastingSound_Delay", Casting.Sound_Delay);
  r("_ProjectileEff_Obj", Projectile.Obj), r("_ProjectileEff_DelayTime", Projectile.DelayTime);
  r("_ProjectileSound_Clip", Projectile.Sound_Clip), r("_ProjectileSound_Delay", Projectile.Sound_Delay);
  r("_ShotEff_Obj", Shot.Obj), r("_ShotEff_DelayTime", Shot.DelayTime), r("_ShotEff_LifeTime", Shot.LifeTime);
  r("_ShotSound_Clip", Shot.Sound_Clip), r("_ShotSound_Delay", Shot.Sound_Delay);
  r("_TargetEff_Obj", Target.Obj), r("_TargetEff_DelayTime", Target.DelayTime),
      r("_TargetEff_LifeTime", Target.LifeTime);
  r("_TargetSound_Clip", Target.Sound_Clip), r("_TargetSound_Delay", Target.Sound_Delay);
  r("_SkillDamage_DelayTime", _SkillDamage_DelayTime);
  r("_CameraShake", _CameraShake), r("_ShakeDelay", _ShakeDelay), r("_ShakeRange", _ShakeRange);
}

void BaseSkillInfo::fields(RecordReader& r) {
  r("_Skill_Index", _Skill_Index);
  r("_CastingEff_Type", _CastingEff_Type), r("_CastingEff_Pos", _CastingEff_Pos);
  r("_ProjectileEff_Type", _ProjectileEff_Type);
  r("_ShotEff_Type", _ShotEff_Type), r("_ShotEff_Pos", _ShotEff_Pos);
  r("_TargetEff_Type", _TargetEff_Type), r("_TargetEff_Pos", _TargetEff_Pos);
  r("_SkillAnimation", _SkillAnimation);
  r.levels(levels);
}

bool SkillInfo::CheckNeedCharacterManaged() const {
  const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(_Skill_Index, 1);
  return row && row->IsBuffTypeSkill();
}
void SkillInfo::giveTo(FieldId target, SceneObject& effect) const {
  skillfx::keepForBuff(target, _Skill_Index, effect);
}

bool SpecialSkillInfo::CheckAlreadyHasEff(FieldId target) const {
  return !TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.find(_Skill_Index) ||
         !skillfx::lacksSpecialEffect(target, _Skill_Index);
}
bool SpecialSkillInfo::CheckNeedCharacterManaged() const {
  const auto* row = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.find(_Skill_Index);
  return row && row->_i32Duration > 0;
}
void SpecialSkillInfo::giveTo(FieldId target, SceneObject& effect) const {
  skillfx::keepForSpecial(target, _Skill_Index, effect);
}
