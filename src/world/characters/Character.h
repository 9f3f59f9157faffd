#pragma once
#include <deque>
#include <memory>

#include "data/skills/TextData_SKillInfo.h"
#include "engine/media/AudioSource.h"
#include "startup/definitions/EffectData.h"
#include "world/characters/CharacterTask.h"
#include "world/characters/Condition.h"
#include "world/objects/Clickable.h"

class SimpleShaker;
class SpeechBubble;
struct _TextData_AttackInfo;
class EffectEndEvent;

enum class MovementStep { StandBy = 0, Moving = 1, Acting = 2, Pushing = 3, Stiffen = 4 };
enum class PCStandType { Normal = 0, Horse = 1 };

// Somebody who acts: the player, other players, monsters and people. What he visibly does comes from his queue of
// tasks; with nothing to do he stands, and after a while falls into an idle pose.
class Character : public Clickable, public Condition {
 public:
  // --- his body: anchors for effects and texts, holders of the model
  Ref<SceneObject> topPos, centerPos, bottomPos, attackPos, bodyTr, bodyTr2;
  Ref<ModelSocket> _HorseModelSocket, _FlagModelSocket;  // none: can't ride
  Ref<AudioSource> _AudioSource;                         // steps and hooves
  Ref<SpeechBubble> speechBubble;
  Ref<SimpleShaker> shaker;
  template <class Use>
  void eachBody(Use use) const {  // his own, his horse's, his flag's
    for (ModelSocket* body : {_ModelSocket.get(), _HorseModelSocket.get(), _FlagModelSocket.get()})
      if (body) use(*body);
  }
  void pose(std::string_view name, float crossTime);  // "Hit"; on a horse "HorseHit", on all bodies

  // --- live values, as the server tells them
  float liveSpeed = 1;
  float AtkSpeed() const { return atkSpeed; }
  void setAtkSpeed(float speed);  // 0.27 to 10
  float normalAttackSpd = 1;      // seconds of one blow at speed 1
  std::array<float, 10> attack_Timing{.5f, .5f, .5f, .5f, .5f, .5f, .5f, .5f, .5f, .5f};
  int iworldTeam = 0;
  Cell curtilexy;  // where the queue has played him to; finaltilexy is what the server said last

  // --- what he does
  MovementStep CurMovementStep() const { return myMovementstep; }
  void setCurMovementStep(MovementStep step);
  MovementType CurMovementType() const { return myMovementType; }
  void setCurMovementType(MovementType type) { myMovementType = type, HandleAniLayers(); }
  PCStandType standType{};
  int _HorseIndex = 0;  // 0: on foot
  bool IsStandby() const { return myMovementstep == MovementStep::StandBy; }
  bool IsMoving() const { return myMovementstep == MovementStep::Moving; }
  bool IsActing() const { return myMovementstep == MovementStep::Acting; }
  bool IsStiffen() const { return myMovementstep == MovementStep::Stiffen; }
  bool IsHorse() const { return _HorseIndex != 0; }
  bool IsFading() const { return fade == Fade::Out; }  // leaves

  void InitLiveData() override;
  void Init(Cell tile, FieldId fieldUnique, CharacterType type, DeadOrAlive state, uint32_t time,
            bool clearEffects) override;
  void OnRemove() override;
  void PoolAllEffects() override;
  void onFrame() override;

  // --- orders; each may start the next task at once
  void Move(Cell DestTile, Cell TargetTile, bool bFromServer);
  void PushMove(Cell DestTile);
  struct Blow {
    Cell tile;
    FieldId target;    // 0 or gone: the tile counts
    float timing = 0;  // part of the blow after which it lands
    bool critical = false, withSound = true;
    std::string sound;
    const _TextData_AttackInfo* info = nullptr;  // its looks and sounds
  };
  void Attack(const Blow& blow);
  void Skill(const Blow& blow, SKILL_ANIMATION animation);
  void AttackDelay(float seconds);  // a pause after the blow that is being played
  virtual void Stiffness();
  void StiffnessSkip();
  void ClearTask();
  void SkillMove(Cell tile);                          // a dash, beside the queue
  void MoveFail(Cell tile);                           // the server refused: he is put back
  void AddTask(std::shared_ptr<CharacterTask> task);  // behind the others; started when it is alone
  void AddBuffTask(std::shared_ptr<CharacterTask> task);
  virtual bool OnNextTask();
  void finishTask();  // the first one is over: he stands, arrives, and begins the next
  void land();        // the same, for who was thrown or leapt
  std::deque<std::shared_ptr<CharacterTask>> taskQueue;
  bool plays(TaskType type) const { return !taskQueue.empty() && taskQueue.front()->taskType == type; }

  // --- places
  void SetServerPosition(Cell tile) { finaltilexy = tile; }
  void ForceMove(Vec3 place) { object().setPosition(ComputePosition(place)); }
  void glideTo(Vec3 place);  // he is there at once, his body closes the rest within a moment
  void InitTileLocation();
  static int DirectionTo8(Vec2 direction, int slices);  // against the clock from up; -1: none
  int GetNdirFromTile(Cell tile) const;
  static Cell GetNextTileofDir(Cell tile, int direction);
  virtual float GetMovementSpeed() const { return liveSpeed; }  // tiles a second
  void LookAt(Vec3 place) const;
  virtual void ForceDirection(int direction);

  // --- looks and sounds of moving
  virtual void SetAnimationSpeed(float speed);
  virtual void SetWalkAnimationSpeed() { SetAnimationSpeed(liveSpeed); }
  virtual void SetMoveAnimationSpeed() { SetAnimationSpeed(liveSpeed); }
  void MoveSound();
  void StopMoveSound() const;
  void DelayStop();
  void StanbyDelay();
  void StopIdle();
  void StopIdling();
  void StopAttackCoroutine();
  void StopSkillMove();
  void SetPlayer(bool mine);

  // --- blows that meet him
  struct HitLook {
    std::string sound;
    bool effect = true, damagedSound = true, critical = false;
    int effectNum = 0;
    std::optional<Vec3> attacker;
    const _TextData_AttackInfo* info = nullptr;
    bool mine = false;  // dealt by the player
  };
  virtual void Hit(const HitLook& hit);
  virtual void PlayDamagedAnim();
  virtual void Play_DamagedSound() {}
  virtual void Registance();
  virtual void Miss();
  // A floating text; `by` is who gets it: the player's own damage has another colour.
  virtual void DamageReport(bool critical, const std::string& text, CharacterType by, Vec3 aside = {},
                            Color color = colors::clear);
  virtual void StopHit();
  virtual void Die(float fDelay, bool b_DieSound);
  virtual void ClearModel() {}
  virtual void SetNPCHp(int percent, float delay) {}
  virtual int GetHPPer() const { return 100; }
  virtual void AlreadyDead(uint32_t time);
  virtual void OnDie();
  virtual void DieNow(bool b_DieSound);
  virtual float GetDieTime() const { return 0.8f; }
  virtual void OnDieFinished() {}
  void SetPlayerTarget();  // the arrow under whom the player attacks
  void ClearPlayerTarget();
  void OnAttackFailed(std::string_view message);                                // by the server, or before it was asked
  float GetAnimTiming(int animation, int direction = 0, float more = 0) const;  // seconds until a blow lands

  // --- coming and going
  virtual void DoFadeIn();
  virtual void DoFadeOut();
  virtual void SetWorldTeam(int team);
  virtual void ShowLeaving();
  virtual void ChangeEightStone(int type);
  virtual void OnSpeechBubble(const std::string& text) {}
  virtual void SetRide(int Horseindex, int horseSkinIdx);
  void SetHorse(int Horseindex, int pcHorseIdx, int ridedHordeIndex, int SkinIndex);
  void GetHorseModel(int pcHorseIdx);
  void FlagAppear();
  void FlagModelSet();
  std::string horseModelName;

  // --- what happened to him, for his own kind
  virtual void OnStandby() {}
  virtual void OnMove(Cell from, float speed) {}
  virtual void OnAttack(std::string_view animation) {}
  virtual void OnAttackFinished() {}
  virtual void OnIdle() {}
  virtual void OnIdleFinished() {}
  virtual void OnAlmostArrived() {}
  virtual void OnArrived(bool failed) {}
  virtual void HandleAniLayers() {}
  virtual void MoveEffectPool() {}  // the dust at his feet settles

  // --- buffs (CharacterBuffs.cpp)
  void DicAddApplyBuff(int sid, int Realid, int slv, float fStartT, float fEndT);
  void DicRemoveApplyBuff(int sid, int Realid);
  void Dic_RemoveOverLapBuff(int sid);
  void ClearApplyBuff();
  void BuffEffectObjAdd(int sid, SceneObject* effect);
  bool BuffCheck() const override;
  bool BuffCheck(int sid) const;
  bool DebuffCheck(int CleansLv) const override;

  // --- states that skills put on him (CharacterStates.cpp)
  void DicAddSpecialSkill(int sid, float fEndT);
  void DicRemoveSpecialSkillBuff(int sid);
  void SpecialSkillEffectObjAdd(int sid, SceneObject* effect);
  void DebuffAnimProcess(e_StateModifiers state);
  void Debuff_UI_Update(e_StateModifiers state);
  void UpdateStateModifiersList();
  void ClearDebuffProcess();

  // --- for the name that developers can show instead (GameOption.b_MoveTest_On_Name)
  struct Counts {
    int askedMoves = 0, toldMoves = 0, askedAttacks = 0, toldAttacks = 0, queuedMoves = 0, queuedAttacks = 0;
  };
  void count(int Counts::*what, int more);
  void ResetCount();
  virtual void NameEdit() {}
  std::string measuredName() const;

 protected:
  friend class StepTask;
  friend class BlowTask;
  friend class PushTask;
  friend class StiffnessTask;
  friend class RideTask;
  Routine AttackCo(std::string animation, MODEL_EFFECT_TYPE modelEffect, Blow blow);
  Routine later(float delay, std::function<void()> what);
  Routine Idle();
  Routine DelayStopCoutine();
  Routine SkillMoveCoroutine(Cell tile);
  Routine HitCo();
  Routine DieProcess(float fDelay, bool b_DieSound);
  Routine FadeIn();
  Routine FadeOut();
  void stopFades();
  void closeUp();
  virtual int timingIndex() const { return -1; }  // its row among the attack timings
  MovementStep myMovementstep{};
  MovementType myMovementType{};
  enum class Fade { None, In, Out } fade{};
  float atkSpeed = 1;
  float slowed = 1, askedAnimationSpeed = 1;  // what slows him, and the speed without it
  float stiffFor = 0;                         // seconds
  bool idles = false, waitsOnArrival = false, glides = false;
  float lastDamaged = -1000;
  Ref<EffectEndEvent> _PlayerTargetEffect;
  RoutineHandle IdleRoutine, DieRoutine, _AttackRoutine, DisAppearRoutine, AppearRoutine, _HitRoutine,
      _DelayStopCoutine, _PlayerTargetCoroutine, _SkillMoveCoroutine;
  Counts counts_;
  struct Pace {  // of his blows
    double last = -1000;
    float between = 0, sum = 0;  // seconds
    int times = 0;
    void strike(double now);
  } pace_;
};
