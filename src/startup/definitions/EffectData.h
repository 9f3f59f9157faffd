#pragma once
#include "startup/definitions/RecordReader.h"

enum class SKILL_EFFECT_TYPE1 { NONE = 0, USE = 1 };
enum class SKILL_EFFECT_TYPE2 { NONE = 0, USE_WORLD = 1, USE_ATTACH = 2 };
enum class SKILL_EFFECT_POS { BOTTOM = 0, CENTER = 1, TOP = 2 };
enum class SKILL_ANIMATION { SKILL1 = 0, SKILL2 = 1, ATTACK1 = 2, ATTACK2 = 3 };
enum class SKILL_SHAKE { NONE = 0, CASTING = 1, SHOT = 2, TARGET = 3 };
enum class SKILL_TARGET {
  NONE = 0,
  MYSELF = 1,
  MYSELF_AROUND_TILE1 = 2,
  MYSELF_AROUND_TILE2 = 3,
  ASSIGNTARGET_ONE = 4,
  TARGET_AROUND_TILE1 = 5,
  TARGET_AROUND_TILE2 = 6
};

// One effect with its sound. Times in seconds.
struct EffectData {
  std::string ShotEff_Obj;
  bool bShotEff_Attach = false;  // goes along with the character
  SKILL_EFFECT_POS ShotEff_Pos{};
  float ShotEfff_DelayTime = 0, ShotEff_LifeTime = 0;
  std::string ShotSound_Clip;
  float ShotSound_Delay = 0;
  bool bShotEff_Rotation = false;
  SKILL_TARGET Skill_Target{};

  void fields(RecordReader& r) {
    r("ShotEff_Obj", ShotEff_Obj);
    r("bShotEff_Attach", bShotEff_Attach);
    r("ShotEff_Pos", ShotEff_Pos);
    r("ShotEfff_DelayTime", ShotEfff_DelayTime);
    r("ShotEff_LifeTime", ShotEff_LifeTime);
    r("ShotSound_Clip", ShotSound_Clip);
    r("ShotSound_Delay", ShotSound_Delay);
    r("bShotEff_Rotation", bShotEff_Rotation);
    r("Skill_Target", Skill_Target);
  }
};
struct TargetEffectData : EffectData {
  float TargetEfff_DelayTime_After_EffectOn = 0;
  void fields(RecordReader& r) {
    EffectData::fields(r);
    r("TargetEfff_DelayTime_After_EffectOn", TargetEfff_DelayTime_After_EffectOn);
  }
};

// How a buff looks, in three levels.
struct BuffInfo {
  static constexpr const char* type = "BuffInfo";
  struct Level {
    EffectData _effectData;
    TargetEffectData _TargeteffectData;
    bool _IsShake = false;
    float _ShakeDelay = 0, _ShakeRange = 0;
    void fields(RecordReader& r) {
      r("_effectData", _effectData);
      r("_TargeteffectData", _TargeteffectData);
      r("_IsShake", _IsShake);
      r("_ShakeDelay", _ShakeDelay);
      r("_ShakeRange", _ShakeRange);
    }
  };
  std::array<Level, 3> levels;
  void fields(RecordReader& r) { r.levels(levels); }
};
