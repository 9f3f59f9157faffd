#pragma once
#include "engine/scene/Component.h"
#include "net/Unique.h"
#include "startup/definitions/SkillInfo.h"

// Plays what a skill looks and sounds like, from the server's word that it was used. `who` and `target` are numbers on
// the field. Times in seconds: `fAnimT` until the blow, `fMoveT` until it arrives.
class SkillManage : public Component {
 public:
  std::shared_ptr<const SkillInfo> GetSkillInfo(int skillID, int iSkillLevel);
  std::shared_ptr<const SkillInfo> GetSkillInfo(const std::string& Name);
  std::shared_ptr<const SpecialSkillInfo> GetSpecialSkillInfo(int skillID);

  void SkillEff(int sid, int slv, int Proficiency, int tpye, FieldId who, FieldId target, float fAnimT, float fMoveT,
                float fFlyDistance);
  void SpecialSkillEff(int sid, int slv, int Proficiency, int tpye, FieldId who, FieldId target, float fAnimT,
                       float fMoveT, float fFlyDistance);

  // One use of one skill.
  using Info = std::shared_ptr<const BaseSkillInfo>;
  void SkillEff(Info sid, int slv, int Proficiency, int tpye, FieldId who, FieldId target, float fAnimT, float fMoveT,
                float fFlyDistance);
  void CastEff(Info sid, int slv, int Proficiency, float fDelayT, float ShotSoundDeleay, FieldId who, bool isMyPc);
  void ShotEff(bool bAttach, Info sid, int slv, int Proficiency, float fDelayT, FieldId target, FieldId who,
               bool isMyPc);
  void TargetEff(bool bAttach, Info sid, int slv, int Proficiency, float fDelayT, FieldId target, Vec3 angle,
                 bool CameraShake, bool isMyPcSound);
  void TargetEff_Base_New(Info sid, int slv, int Proficiency, float fDelayT, FieldId target, Vec3 angle,
                          bool isMyPcSound);
  void ProjectileEff(std::string strProjectile, std::string strAudio, float AudioDelayTime, float fAnimT, float fMoveT,
                     FieldId who, FieldId target, bool isMyPc);
  void SkillShake(float Delay, float Range);
  SceneObject* CreateEffect(const std::string& strEffectName, const std::string& audioclip, float SoundDelay,
                            Vec3 effpos, Vec3 effangles, float lifeTime, FieldId character, bool noneSkip, bool isMyPc);

  void onCreated() override;
  void onDisabled() override { stopRoutines(); }

 private:
  // An effect that is still to come.
  struct Coming {
    float delay = 0;
    BaseSkillInfo::Effect effect;
    SKILL_EFFECT_POS pos{};
    bool attach = false;
    FieldId on;
    Vec3 angle;
    bool mine = false, shakes = false;
    float shakeDelay = 0, shakeRange = 0;
  };
  static Coming comingFrom(FieldId who, const BaseSkillInfo::Level& level, SKILL_SHAKE shakesAt);
  Routine DelayEffect(Coming coming);  // of casting and of the shot
  Routine DelayTargetEffect(Coming coming, Info sid);
  Routine DeleyProjectileEffect(BaseSkillInfo::Effect effect, float fAnimT, float fMoveT, FieldId who, FieldId target,
                                bool isMyPc);
  Routine DelayShake(float Delay, float Range);

  RecordCache<std::string, SkillInfo> Str_skillEffInfoDic;
  RecordCache<std::string, SpecialSkillInfo> SpecialSkillEffInfoDic;
};

namespace GameMain {
extern State<Ref<::SkillManage>> SkillManage;
}
