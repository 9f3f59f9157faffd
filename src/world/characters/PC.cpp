// Who he is, and what he looks and sounds like.
#include "world/characters/PC.h"

#include "core/DeveloperTools.h"
#include "core/Dungeons.h"
#include "core/GameOption.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/components/SpeechBubble.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/growth/TextData_AwakeTrans.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "startup/definitions/MapManage.h"
#include "ui/services/TextManage.h"
#include "world/RoomHooks.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/effects/SimpleShaker.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"
#include "world/objects/Pet.h"

namespace {
constexpr int firstOtherBody = 100;  // rows before it are the players' own, by job and sex
}  // namespace

// --- which body

int GameMain::FindPcIndex(PCSex sex, int origin, int transform, int awakening) {
  if (const auto* row = TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans.find(awakening);
      row && awakening != 0)
    return sex == PCSex::Man ? row->_i32PCIndex_Man : row->_i32PCIndex_WoMan;
  const auto& transforms = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo;
  const auto* row = transform != 0 ? transforms.find(transform) : nullptr;
  return row ? row->strTransform_PcInfoID : origin;
}
int GameMain::FindPcIndex(PCSex sex, int origin, int transform, bool hideTransform, int awakening, bool hideAwakening,
                          bool awakeningComplete) {
  return FindPcIndex(sex, origin, hideTransform ? 0 : transform, awakeningComplete && !hideAwakening ? awakening : 0);
}
State<PC_Info_New> GameMain::T_pCInfo = fresh;
void GameMain::FindPcIndexTest() {
  const PC_Info_New again = T_pCInfo;
  Log::log("FindPcIndex : {}", FindPcIndex(again));
}
int GameMain::FindPcIndex(const PC_Info_New& info) {
  T_pCInfo = info;
  using Bit = PC_Info_New::Bit_Value;
  const auto bits = [&](Bit value) { return int(info.GetValue_Bit(value)); };
  return FindPcIndex(PCSex(bits(Bit::PCSex)), bits(Bit::PCIndex), bits(Bit::TransformIndex),
                     bits(Bit::NoShowTransform) != 0, bits(Bit::AwakeTransIndex), bits(Bit::HideAwakeTrans) == 1,
                     bits(Bit::AwakeTransAble_NodeOpen) != 0);
}

const _TextData_PCInfo* PC::row() const {
  return TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.find(pcIndex);
}

// --- who he is

void PC::InitLiveData() {
  Character::InitLiveData();
  userName = "undefined";
  sex = PCSex::Man;
  Level = 0;
}

void PC::SetPCInfo(const PC_Info_New& info, FieldId fieldUnique) {
  using GameMain::BitSplitter_Right;
  const auto part = [&](int first, int width) { return int(BitSplitter_Right(info.dwDetail, first, width)); };
  userName = std::string(info.name);
  currentHP = info._Character_Info.currentHP;
  currentMP = info._Character_Info.currentMP;
  unique = fieldUnique;
  sex = PCSex(part(0, 1));
  partisan_4725K = PCPartisan_4725K(part(1, 2));
  groupJob_4725K = part(3, 2);
  _Job = JOB_TYPE(part(5, 4));
  grade_4725K = PCGrade_4725K(part(9, 8));
  myunghoindex = part(17, 8);
  showTrans = part(28, 1) != 0;
  showSinsu = part(29, 1) != 0;
  castleteam = part(30, 2);
  Arr_summonSinSu[0].iSinSuID = int(BitSplitter_Right(info._iDetail6, 0, 16));

  transformInfo.iTransformID = int(BitSplitter_Right(info.dwDetail3, 16, 16));
  transformInfo.i32AwakeTransIndex = int(BitSplitter_Right(info.dwDetail4, 2, 8));
  transformInfo.i32AwakeTransPageEnd = BitSplitter_Right(info.dwDetail4, 10, 1) != 0;
  pcOriginIndex = info.GetOriginPCIndex();
  pcIndex = transformInfo.i32AwakeTransPCIndex = GameMain::FindPcIndex(info);
  SetAwakeEffect(transformInfo.i32AwakeTransIndex, false);

  setGuild(info._Munpa_Info);
  setTendecy(part(25, 3));
  SetName();
}
void PC::setGuild(const Munpa_Info& guild) {
  if (guild.munpaUnique != 0) munpaInfo.MunpaCamp = partisan_4725K;
  munpaInfo.MunpaUnique = guild.munpaUnique;
  munpaInfo.MunpaSymbolInfo = guild._stMunpaSYMBOLInfo;
  munpaInfo.MunpaName = std::string(guild.munpaName);
  munpaInfo.iClass = guild.iclass;
  SetMunpaMark();
}

void PC::SetCharacteInfo(JOB_TYPE Job, GENDER_TYPE Gender) {
  _Job = Job, _Gender = Gender;
  if (pcIndex < firstOtherBody) pcIndex = baseIndex();
  SetAttackPos();
}
void PC::SetAttackPos() {
  const bool close = _Job == JOB_TYPE::MAGICIAN || _Job == JOB_TYPE::MONK;
  const bool low = _Job == JOB_TYPE::DOCTOR && _Gender == GENDER_TYPE::FEMALE;
  attackPos->setLocalPosition(close ? Vec3{0, 1.3f, 0.7f} : Vec3{0.1f, low ? 1.05f : 1.35f, 1.4f});
}
bool PC::isStunned() const { return isMine() && PlayerControl::IsStun(); }
int Persona::GetAttackRange() const {
  switch (_Job) {
    case JOB_TYPE::ARCHER: return 4;
    case JOB_TYPE::MAGICIAN:
    case JOB_TYPE::MONK:
    case JOB_TYPE::DOCTOR: return 3;
    default: return 2;
  }
}

static std::string bodyOf(const PC& who) {
  const auto& its = who.transformInfo;
  if (who.pcIndex >= firstOtherBody && !who.showTrans && its.iSkinID != ownBody && !PlayData::_IsTransformModel)
    if (const auto* row = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.find(
            its.iSkinID != 0 ? its.iSkinID : its.iTransformID))
      return row->strTransform_Model;
  return TextManage::GetModelName(int(who._Job), int(who._Gender));
}
void PC::SetModel() {
  if (IsHorse()) return;
  const bool lies = _ModelSocket->_Model && !_ModelSocket->_Model->alive;
  _ModelSocket->SetModel(MODEL_TYPE::PC, bodyOf(*this), false);
  _ModelSocket->SetPlayer(isMine());
  _ModelSocket->ClickObject(outlined, true);
  if (pcInfo && _ModelSocket->_Model) _ModelSocket->_Model->size = pcInfo->UpScale;
  if (lies) AlreadyDead(0);  // in whichever body
  StopMoveSound();
}
void PC::ClearModel() {
  pcIndex = baseIndex();
  transformReady.TransformIndex = 0;
  transformReady._b_Ready_Transform = true;
  transformReady._b_Ready_Revert = transformReady._b_Ready_Awake = transformReady._b_Ready_AwakeRevert = false;
  _ModelSocket->SetModel(MODEL_TYPE::PC, TextManage::GetModelName(int(_Job), int(_Gender)), false);
  _ModelSocket->SetPlayer(isMine());
}

void PC::SetPlayerController() {
  const bool known = bool(pcInfo);  // he had another body until now
  if (IsActing() || (known && pcIndex == 0)) return;
  pcInfo =
      GameMain::pcManage.GetPcInfo(GameMain::GetControllerName(pcIndex), sex, isMine() ? Whose::Mine : Whose::Others);
  if (!pcInfo) return Log::error("pcInfo null");
  SetModel();
  placeHead();
  centerPos->setLocalPosition(pcInfo->centerPos);
  bottomPos->setLocalPosition(pcInfo->botPos);
  shaker->rest(pcInfo->offSet_BodyX, pcInfo->offSet_BodyY);
  attack_Timing = pcInfo->Attack_Timing;
  HandleAniLayers();
  const bool transformed = pcIndex >= firstOtherBody;
  if ((!transformed && !known) || PlayData::_IsTransformModel || !activeInScene()) return;
  if (transformed) sound("EFF_Sound_Summon");
  // Made after the new body, it is drawn over it.
  show(transformed ? "EFF_Form_Change" : "EFF_Form_Change_Cancle", SKILL_EFFECT_POS::BOTTOM, false);
}
void PC::placeHead() {
  standType = IsHorse() ? PCStandType::Horse : PCStandType::Normal;
  topPos->setLocalPosition((pcInfo ? pcInfo->topPos : Vec3{0, 2, 0}) + Vec3{0, IsHorse() ? 1.1f : 0, 0});
}

// --- on the field

void PC::Init(Cell tile, FieldId fieldUnique, CharacterType type, DeadOrAlive state, uint32_t time, bool clearEffects) {
  plate->AttackerMark.hide();
  ReserchMarkOnOff(false, -1);
  plate->PartyMark.hide();
  myType = type;
  _HorseIndex = 0;
  horseModelName.clear();
  _ModelSocket->Release();  // his new one stands
  SetModel();
  Character::Init(tile, fieldUnique, type, state, time, clearEffects);
  placeHead();
  moveSkillIndex = moveSkillLevel = 0;
  SetSelfDefenseICon();
  Slider_Hp_Mp_Set_OnOff();
}
void PC::OnRemove() {
  Character::OnRemove();
  PetRemove();
  pcInfo = nullptr;
  transformReady = {};
}
SceneObject& PC::GetObjChildEffect(SKILL_EFFECT_POS pos) {
  switch (pos) {
    case SKILL_EFFECT_POS::BOTTOM: return *bottomPos;
    case SKILL_EFFECT_POS::CENTER: return *centerPos;
    case SKILL_EFFECT_POS::TOP: return *topPos;
  }
  return object();
}
void PC::SetWorldTeam(int team) {
  iworldTeam = team;
  if (team == 0) plate->TeamIcon.hide();
}
void PC::ComputeCurrentHeight() {
  Character::ComputeCurrentHeight();
  for (const Ref<Pet>& pet : list_myPet)
    if (pet) pet->ComputeCurrentHeight();
}
void PC::OnSpeechBubble(const std::string& text) {
  if (!speechBubble) return;
  // Over the marks that he has above his name: in a siege also his side's.
  const PCPlate& its = *plate;
  const bool marked = its.MunpaParent.shown() || its.PartyMark.shown() || castleteam != 0;
  speechBubble->object().placement.position.y = its.PartyTarget.shown()  ? 74
                                                : its.Text_Order.shown() ? 57
                                                : marked                 ? 48
                                                                         : 30;
  speechBubble->Show(text);
}
void PC::SetRide(int Horseindex, int horseSkinIdx) {
  Character::SetRide(Horseindex, horseSkinIdx);
  if (_ModelSocket->_Model && _ModelSocket->_Model->name != bodyOf(*this)) SetModel();  // it changed on horseback
  placeHead();
  HandleAniLayers();
}

void PC::ShowOutLine() {
  eachBody([&](ModelSocket& body) { body.ClickObject(true, isOurSide); });
  outlined = true;
  const PC* me = FieldObjectManage::GetMyPC();
  if (me && !me->IsPkOn && GameMain::MapType_ActionLimit()) world::openQuickMenu(unique);
}
void PC::HideOutLine() {
  eachBody([&](ModelSocket& body) { body.ClickObject(false, isOurSide); });
  outlined = false;
  world::closeQuickMenu();
}

// --- sounds

std::string PC::GetAttSound(int anim, bool cri) const {
  const _TextData_PCInfo* look = row();
  if (!look) return {};
  if (cri) return look->strCriticalAttackSound;
  const std::string* sound = look->dic_AttackSound.find(anim);
  return sound ? *sound : std::string();
}
void PC::Play_DamagedSound() {
  if (const _TextData_PCInfo* look = row()) sound(look->strHitSound);
}

// --- what happens to him

void PC::Hit(const HitLook& hit) {
  Character::Hit(hit);
  if (IsStandby() && isAlive()) StopIdling();
}
void PC::DieNow(bool b_DieSound) {
  sound(fmt::format("{}_die{}", sex == PCSex::Man ? "man" : "woman", 1 + Random::below(2)));
  Character::DieNow(b_DieSound);
  for (const Ref<Pet>& pet : list_myPet)
    if (pet) pet->OnDie();
  if (const _TextData_PCInfo* look = row()) sound(look->strDieSound);
  deadOrAlive = DeadOrAlive::DEAD;
}
void PC::OnDieFinished() {
  Character::OnDieFinished();
  if (isMine()) world::openDeathScreen();
}
void PC::OnAttack(std::string_view animation) {
  if (isAlive()) _ModelSocket->SetAnimationPlayed(animation, 0);
}
void PC::OnAttackFinished() {
  if (callOnAttackFinished) callOnAttackFinished();
}
void PC::OnAlmostArrived() {
  if (callOnAlmostArrived) callOnAlmostArrived();
}
void PC::OnArrived(bool failed) {
  if (callOnArrived) callOnArrived(failed);
}

// --- walking: his pets follow, dust or water at his feet

float PC::GetMovementSpeed() const {
  const GameOption& option = GameMain::gameOption;
  return (IsHorse() ? option.fHorseMoveSpeed : option.fMoveSpeed) * liveSpeed * _fMoveSpeedPer * 0.01f;
}
void PC::SetAnimationSpeed(float speed) { Character::SetAnimationSpeed(speed * (pcInfo ? pcInfo->move_Timing : 1)); }
void PC::SetWalkAnimationSpeed() { Character::SetAnimationSpeed(liveSpeed * (pcInfo ? pcInfo->Walking_Timing : 1)); }

void PC::OnMove(Cell from, float speed) {
  if (trail.empty() || trail.front() != from) {
    trail.insert(trail.begin(), from);
    if (trail.size() > list_myPet.size()) trail.pop_back();
  }
  SceneObject* ahead = centerPos.get();
  for (size_t i = 0; i < trail.size() && i < list_myPet.size(); ++i) {
    Pet* pet = list_myPet[i].get();
    if (!pet) continue;
    pet->Set_Attantion(ahead);
    pet->Move(trail[i], speed * 1.5f);
    ahead = pet->centerPos.get();
  }
}
void PC::OnStandby() {
  if (callOnStandby) callOnStandby();
  cancelCalls("PetMoveMyAroundNoInit");
  if (taskQueue.empty() && !list_myPet.empty())
    callLater("PetMoveMyAroundNoInit", GameMain::gameOption.finTime_PetAround, [this] { PetMoveMyAround(false); });
}
void PC::HandleAniLayers() {
  if (!bLifeAction || !(IsStandby() || IsStiffen())) work = {};
  if (_ModelSocket->_Model) _ModelSocket->_Model->work = work;
  cancelCalls("ActivateLayer_Invoke");
  if (IsMoving()) return MoveEffectCheck();
  if (MoveEffect || (_AudioSource && _AudioSource->playing()))
    callLater("ActivateLayer_Invoke", GameMain::gameOption.fAnimationLatency, [this] {
      MoveEffectPool();
      StopMoveSound();
    });
}
void PC::MoveEffectCheck() {
  if (MoveEffect) return;
  const std::string& tile = GameMain::GetCurrentBlock(finaltilexy.x, finaltilexy.y);
  const auto on = [&](const char* ground) { return tile.find(ground) != std::string::npos; };
  const char* name = on("Water") ? IsHorse() ? "EFF_PC_Move_Water2" : "EFF_PC_Move_Water"
                     : IsHorse() ? "EFF_Horse_Move_Dust"
                     : on("PVP") ? "EFF_PC_Move_PvP"
                                 : "EFF_PC_Move_Dust";
  MoveEffect = GameMain::OutPoolEffect(nullptr, name, bottomPos->position());  // the saddle is higher
  if (MoveEffect) moveEffectKey = LinkEffect(*MoveEffect, SKILL_EFFECT_POS::BOTTOM);
}
void PC::MoveEffectPool() {
  if (!MoveEffect) return;
  MoveEffect->Stop();  // what already flies settles
  const int key = moveEffectKey;
  const Ref<AnimationController> own = MoveEffect->object().get<AnimationController>();
  if (own) own->play("Fly_End");
  callLater("the dust settles", own ? 2 : 1, [this, key] {
    if (hasEffect(key)) PoolEffect(key, "movement", GetName());
  });
  MoveEffect = nullptr;
}

void PC::NameEdit() {
  plate->Text_MyungHo.hide();
  plate->Text_Name = measuredName();
}
