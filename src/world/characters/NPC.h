#pragma once
#include "data/npcs/TextData_NPCInfo.h"
#include "startup/definitions/CharacterManage.h"
#include "world/characters/Character.h"
#include "world/characters/NPCPlate.h"

// How the few monsters that are special differ from all others.
struct SpecialNpc {
  bool barHidden = false;
  bool vanishes = false;           // a gate: appears dead, and is gone at once
  std::optional<float> gateOpens;  // turned by so many degrees
  int siegeWeight = 1000;          // automatic hunting on siege maps prefers the highest
  bool signboard = false;
};
const SpecialNpc& specialNpc(int index);

// Everybody who is no player: people, monsters, what is besieged.
class NPC : public Character {
 public:
  enum class QuestType { YellowQuest = 0, BlueQuest = 1, YellowQuestion = 2, BlueQuestion = 3, Max = 4 };

  std::shared_ptr<const NPCInfo> npcInfo;
  int Index() const { return npcInfo ? npcInfo->Index : 0; }
  const _TextData_NPCInfo_New* row() const;  // none: no table knows it
  const SpecialNpc& special() const { return specialNpc(Index()); }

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
  bool SiegeNPC_Check() const { return special().siegeWeight < 1000; }
  int SiegeNPC_ArrayCheck() const { return special().siegeWeight; }

  // --- health: per cent, shown by the bar
  int hp() const { return int(health * 100 + 0.001f); }
  void SetNPCHp(int percent, float delay) override;
  int GetHPPer() const override { return hp(); }
  void SetHPMP(int64_t points);
  void ResetHPProcess();
  void SetHPMP_Percent();  // the bar's trail runs after it

  // --- quests (NPCQuests.cpp)
  void SetNpcQuestUI_New();
  void SetNameColor(std::string_view marker);  // empty: none
  bool CheckMainQuestTarget_New() const;

  void Init(Cell tile, uint32_t fieldUnique, CharacterType type, DeadOrAlive state, uint32_t time,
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
  float health = 1;
  RoutineHandle barTrail, effCoroutine;
  Ref<EffectEndEvent> CastleEffect, questEffect, questPulse;
};
