#pragma once
#include "startup/definitions/CharacterManage.h"
#include "world/characters/Character.h"
#include "world/characters/NPCPlate.h"
#include "world/characters/NpcKind.h"

// Everybody who is no player: people, monsters, what is besieged.
class NPC : public Character, public NpcKind {
 public:
  enum class QuestType { YellowQuest = 0, BlueQuest = 1, YellowQuestion = 2, BlueQuestion = 3, Max = 4 };

  Ref<NPCPlate> plate;
  Quat OldRotate;  // to which it turns back after a talk
  float liveMoveAniSpeed = 1;

  void NPCInfoSet(std::shared_ptr<const NPCInfo> info);
  void SetLook();
  void showNames();
  void AppearEff();
  void CastleSignBoardEff();
  void ReserchMarkOnOff(bool on, int order);
  float LookAtFunction(Vec3 place);  // gives how long the turn takes
  void OldLookAt();

  // --- health: per cent, shown by the bar
  void SetNPCHp(int percent, float delay) override;
  int GetHPPer() const override { return hp(); }
  void SetHPMP(int64_t points);
  void ResetHPProcess();
  void SetHPMP_Percent();  // the bar's trail runs after it

  // --- quests (NPCQuests.cpp)
  void SetNpcQuestUI_New();
  void SetNameColor(std::string_view marker);  // empty: none

  void Init(Cell tile, FieldId fieldUnique, CharacterType type, DeadOrAlive state, uint32_t time,
            bool clearEffects) override;
  void OnRemove() override;
  using Character::GetObjChildEffect;
  SceneObject& GetObjChildEffect(SKILL_EFFECT_POS pos) override;
  std::string GetName() const override;
  std::string GetAttSound(int anim, bool cri) const override;
  void ShowOutLine() override;
  void HideOutLine() override;
  void SetWorldTeam(int team) override { iworldTeam = team; }
  void ShowLeaving() override;
  void OnSpeechBubble(const std::string& text) override;
  void Stiffness() override;
  void Hit(const HitLook& hit) override;
  void Play_DamagedSound() override;
  void StopHit() override {}
  void OnMove(Cell from, float speed) override;
  void SetWalkAnimationSpeed() override;
  void SetMoveAnimationSpeed() override;
  void NameEdit() override;
  void OnAttack(std::string_view animation) override;
  void OnIdle() override;
  void DieNow(bool b_DieSound) override;
  void OnDieFinished() override;
  void AlreadyDead(uint32_t time) override;
  void onDisabled() override;

 protected:
  int timingIndex() const override { return Index(); }

 private:
  void apply(int percent);
  void showBar();
  Routine trail();
  Routine DisAppear();
  Routine QuestEffCor(std::string effect, std::string clip);
  RoutineHandle barTrail, effCoroutine;
  Ref<EffectEndEvent> CastleEffect, questEffect, questPulse;
};
