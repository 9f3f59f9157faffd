#pragma once
#include "core/Beasts.h"
#include "core/FieldCharacter.h"
#include "net/packets/Shared.h"
#include "startup/definitions/CharacterManage.h"
#include "world/characters/Character.h"
#include "world/characters/PCPlate.h"
#include "world/characters/Persona.h"

struct _TextData_PCInfo;

// A siege's sacred beasts lend their strength by these, two for each of the four.
constexpr int firstBeastBuff = 1201;
constexpr bool isBeastBuff(int buff) { return buff >= firstBeastBuff && buff < firstBeastBuff + 8; }

// A player's character: the own one, and those of others.
class PC : public Character, public Persona, public FieldCharacter {
 public:
  std::shared_ptr<const PCInfo> pcInfo;
  bool showTrans = false, showSinsu = false;  // set: they are not to be shown
  bool isVillain = false;
  std::string_view work;  // what he gathers, until he does something else: see Model
  void SetPCInfo(const PC_Info_New& info, FieldId unique);
  void SetCharacteInfo(JOB_TYPE Job, GENDER_TYPE Gender);
  void SetModel();
  void SetPlayerController();  // the definition of his body, and the body

  // --- over his head (PCPlate.cpp)
  Ref<PCPlate> plate;
  void SetName();
  void SetNameColor() override;
  void setTendecy(int tendency);
  void SetKWANGSALIcon(bool on);
  void SetHp();
  void SetShield();
  void SetMp();
  void Slider_Hp_Mp_Set_OnOff();
  void AttackerMarkOnOff(bool on) { plate->AttackerMark.shown(on); }
  void ReserchMarkOnOff(bool on, int order);
  void SetSelfDefenseICon();
  void SetPartyMark();
  void Castle_TeamCheck();
  void SetWorldBangPa_RankTitle();
  void Sinsu_Occupy_Icon(int iSkillIndex, bool bActive);
  void setGuild(const Munpa_Info& guild);
  void SetMunpaMark();
  void setPartisan(PCPartisan_4725K camp) { partisan_4725K = camp, SetNameColor(), SetMunpaMark(); }
  void markFlag();  // the mark on the horse's flag

  // --- another body (PCTransform.cpp)
  void CharTransform(int sid, int SkinId, FieldId target, int newPcIndex, PCGrade_4725K grade);
  void RevertCharTransform(FieldId target, int RevertPcindex);
  void CharTransform_Awake(bool bAwake, int i32AwakeIndex, bool bIsEnd, FieldId target, int newPcIndex);
  void TransformProcess();
  void TakeBodyAgain();  // the one whose time goes on: death has left him in his own
  // Past his queue: as soon as he has done what he does. Of the first one he changes after five seconds all the same.
  Routine Courtin_WaitPCAct_ForTrasnform(int sid, int SkinId, int newPcIndex, PCGrade_4725K newPCGrade);
  Routine Courtin_WaitPCAct_FoRevertCharTrasnform(int ReverPcindex);
  void SetAwakeEffect(int i32AwakeTransIndex, bool bNeedEffect_OnChange);

  // --- beasts that walk with him (PCBeasts.cpp)
  void SetSummonSinSu_New(int sid, int skinindex, int slot, SinsuType type);
  void ClearSetSummonSinSu();
  void ShowSinsuAppear();
  void PetRemove();
  void PetMoveMyAround(bool bInit);

  // --- told to who steers him
  std::function<void()> callOnAlmostArrived, callOnAttackFinished, callOnStandby;
  std::function<void(bool failed)> callOnArrived;

  void InitLiveData() override;
  void Init(Cell tile, FieldId fieldUnique, CharacterType type, DeadOrAlive state, uint32_t time,
            bool clearEffects) override;
  void OnRemove() override;
  using Character::GetObjChildEffect;
  SceneObject& GetObjChildEffect(SKILL_EFFECT_POS pos) override;
  std::string GetName() const override { return userName; }
  std::string GetAttSound(int anim, bool cri) const override;
  void ShowOutLine() override;
  void HideOutLine() override;
  void ComputeCurrentHeight() override;
  void SetWorldTeam(int team) override;
  void OnStandby() override;
  void OnSpeechBubble(const std::string& text) override;
  void Hit(const HitLook& hit) override;
  void Play_DamagedSound() override;
  void ClearModel() override;
  float GetMovementSpeed() const override;
  void OnMove(Cell from, float speed) override;
  void SetWalkAnimationSpeed() override;
  void SetAnimationSpeed(float speed) override;
  void HandleAniLayers() override;
  void MoveEffectPool() override;
  void NameEdit() override;
  void DieNow(bool b_DieSound) override;
  void OnDieFinished() override;
  void OnAttack(std::string_view animation) override;
  void OnAttackFinished() override;
  void OnAlmostArrived() override;
  void OnArrived(bool failed) override;
  void SetRide(int Horseindex, int horseSkinIdx) override;

  // --- as the hub knows him
  bool isMine() const override { return Clickable::isMine(); }
  Vec3 center() const override { return centerPos->position(); }
  int level() const override { return Level; }
  void setLevel(int level) override { Level = level; }
  int originPcIndex() const override { return pcOriginIndex; }
  void setOriginPcIndex(int index) override { pcOriginIndex = index; }
  bool isDead() const override { return !isAlive(); }
  bool isStunned() const override;
  bool canUsePotions() const override { return IsCanUsePotion() == 0; }
  int tendency() const override { return tendecy; }
  void setTendency(int tendency) override { setTendecy(tendency); }
  bool pkMode() const override { return IsPkOn; }
  void setPkMode(bool on) override { IsPkOn = on, SetNameColor(); }
  bool lifeAction() const override { return bLifeAction; }
  void setLifeAction(bool on) override { bLifeAction = on; }
  void setCastleTeam(uint32_t unique) override { castleTeamUnique = unique; }
  bool onMySide() const override { return isOurSide; }
  void setNameTextColor(Color color) override { plate->Text_Name.textColor(color); }
  void ChangeChar() override {}

 protected:
  int timingIndex() const override { return pcIndex; }

 private:
  const _TextData_PCInfo* row() const;
  void changeNow();  // the body that he has now
  int baseIndex() const { return 2 * int(_Job) - 1 + (_Gender == GENDER_TYPE::MALE ? 0 : 1); }
  void SetAttackPos();
  void placeHead();  // higher on horseback
  void MoveEffectCheck();
  Routine gatherPets(bool bInit);
  bool outlined = false;
  Ref<EffectEndEvent> MoveEffect;
  int moveEffectKey = 0;
  std::vector<Cell> trail;  // where he went, the newest first; his pets follow it
  RoutineHandle petGathering;
  struct TransformReady {  // the change that his next turn brings
    FieldId _ReadyedUique;
    int TransformIndex = 0, SkinIndex = 0, Pcindex = 0;
    PCGrade_4725K PCGrade{};
    bool _b_Ready_Transform = false, _b_Ready_Revert = false;
    bool _b_Ready_Awake = false, _b_Ready_AwakeRevert = false;
    int _AwakeIndex = 0, _i32AwakePcIndex = 0;
    bool _bAwakeEnd = false;
  } transformReady;
};

namespace GameMain {
// Which body he shows: an awakening outranks a transformation, which outranks his own.
int FindPcIndex(PCSex sex, int origin, int transform, int awakening);
int FindPcIndex(PCSex sex, int origin, int transform, bool hideTransform, int awakening, bool hideAwakening,
                bool awakeningComplete);
int FindPcIndex(const PC_Info_New& info);
extern State<PC_Info_New> T_pCInfo;  // of whom that was asked last
void FindPcIndexTest();              // asks it again, for the log
}  // namespace GameMain
