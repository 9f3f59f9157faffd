#pragma once
#include "engine/scene/SceneObject.h"
#include "net/Unique.h"
#include "startup/definitions/EffectData.h"

// How a skill looks and sounds. Times in seconds.
class BaseSkillInfo {
 public:
  struct Effect {
    std::string Obj;
    float DelayTime = 0, LifeTime = 0;
    std::string Sound_Clip;
    float Sound_Delay = 0;
  };
  // What grows with the skill.
  struct Level {
    Effect Casting, Projectile, Shot, Target;
    float _SkillDamage_DelayTime = 0;
    SKILL_SHAKE _CameraShake{};
    float _ShakeDelay = 0, _ShakeRange = 0;
    void fields(RecordReader& r);
  };
  virtual ~BaseSkillInfo() = default;

  int _Skill_Index = 0;
  SKILL_EFFECT_TYPE2 _CastingEff_Type{}, _ShotEff_Type{}, _TargetEff_Type{};
  SKILL_EFFECT_POS _CastingEff_Pos{}, _ShotEff_Pos{}, _TargetEff_Pos{};
  SKILL_EFFECT_TYPE1 _ProjectileEff_Type{};
  SKILL_ANIMATION _SkillAnimation{};
  std::array<Level, 3> levels;

  const Level& level(int slv, int Proficiency) const { return levels[slv < 10 ? 0 : Proficiency >= 10 ? 2 : 1]; }
  virtual bool CheckAlreadyHasEff(FieldId) const { return false; }
  virtual bool CheckNeedCharacterManaged() const { return false; }  // the target keeps the effect
  virtual void giveTo(FieldId, SceneObject&) const {}
  void fields(RecordReader& r);
};

class SkillInfo : public BaseSkillInfo {
 public:
  static constexpr const char* type = "SkillInfo";
  SKILL_TARGET _Skill_Target{};
  bool CheckNeedCharacterManaged() const override;
  void giveTo(FieldId target, SceneObject& effect) const override;
  void fields(RecordReader& r) {
    BaseSkillInfo::fields(r);
    r("_Skill_Target", _Skill_Target);
  }
};

class SpecialSkillInfo : public BaseSkillInfo {
 public:
  static constexpr const char* type = "SpecialSkillInfo";
  bool CheckAlreadyHasEff(FieldId target) const override;
  bool CheckNeedCharacterManaged() const override;
  void giveTo(FieldId target, SceneObject& effect) const override;
};
