#include "world/characters/NPC.h"

#include "core/GameOption.h"
#include "core/components/SpeechBubble.h"
#include "core/Party.h"
#include "core/TextColors.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/hud/HudManage.h"
#include "world/RoomHooks.h"
#include "world/characters/Tasks.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/effects/SimpleShaker.h"
#include "world/objects/FieldObjectManage.h"
#include "world/objects/FieldMessages.h"
#include "world/sound/SoundService.h"

const SpecialNpc& specialNpc(int index) {
  static const std::map<int, SpecialNpc> all = [] {
    std::map<int, SpecialNpc> made;
    for (const auto& [gate, turn] : {std::pair{990, 0}, {991, 310}, {992, 120}, {993, 0}})
      made[gate] = {.barHidden = true, .vanishes = true, .gateOpens = float(turn), .siegeWeight = 7};
    for (const int besieged : {994, 995, 996, 997}) made[besieged] = {.siegeWeight = 6};
    made[998] = {.barHidden = true, .signboard = true};
    return made;
  }();
  static const SpecialNpc usual;
  const auto one = all.find(index);
  return one == all.end() ? usual : one->second;
}

int NpcKind::Index() const { return npcInfo ? npcInfo->Index : 0; }
const _TextData_NPCInfo_New* NpcKind::row() const {
  return npcInfo ? TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(npcInfo->Index) : nullptr;
}
void NPCPlate::ClickIcon() {
  if (const NPC* who = FieldObjectManage::as<NPC>(unique)) world::talk(who->Index(), unique);
}

// --- who it is

void NPC::NPCInfoSet(std::shared_ptr<const NPCInfo> info) {
  npcInfo = std::move(info);
  _CapsuleCollider->center = npcInfo->center;
  _CapsuleCollider->radius = npcInfo->radius;
  _CapsuleCollider->height = npcInfo->height;
  topPos->setLocalPosition(npcInfo->topPos);
  centerPos->setLocalPosition(npcInfo->centerPos);
  bottomPos->setLocalPosition(npcInfo->botPos);
  shaker->rest(npcInfo->offSet_BodyX, npcInfo->offSet_BodyY);
  attack_Timing = npcInfo->Attack_Timing;
  tileSize = npcInfo->TileSize, bodySize = npcInfo->BodySize;
}
void NPC::showNames() {
  const auto* its = row();
  if (!its) return;
  const bool monster = its->iNPC_Function == 0 || its->CheckType_ShowNPCNameAnyWay();
  plate->Text_Name = its->strNPC_Name;
  plate->Text_Role.shown(!monster && its->strNPC_Role != "0");
  plate->Text_Role = its->strNPC_Role;
  plate->Button_Icon.shown(!monster && its->strNPC_Icon != "0");
  plate->Button_Icon.sprite(its->strNPC_Icon);
  plate->Image_BossMonster.shown(its->IsBossType());
  plate->Image_BossMonster.object().placement.position.x = -plate->Text_Name.preferredWidth() / 2 - 8;
  plate->GridLayoutGroup.shown(monster ? its->CheckType_ShowNPCNameAnyWay() : its->iNPC_NameView == 0);
}

void NPC::SetLook() {
  const auto* its = row();
  if (!its) return;
  _ModelSocket->SetModel(MODEL_TYPE::NPC, its->strNPC_NPCModelName, false);
  if (_ModelSocket->_Model && its->fNPC_Scale > 0) _ModelSocket->_Model->size = its->fNPC_Scale;
}
void NPC::Init(Cell tile, FieldId fieldUnique, CharacterType type, DeadOrAlive state, uint32_t time,
               bool clearEffects) {
  SetLook();
  SetPlayer(false);
  Character::Init(tile, fieldUnique, type, state, time, clearEffects);
  liveMoveAniSpeed = 1;
  plate->unique = fieldUnique;
  ReserchMarkOnOff(false, -1);
  plate->HpMpContainer.hide();
  plate->Image_BossMonster.hide();
}
void NPC::OnRemove() {
  Character::OnRemove();
  npcInfo = nullptr;
}
void NPC::onDisabled() {
  for (Ref<EffectEndEvent>* effect : {&questEffect, &questPulse})
    if (EffectEndEvent* one = std::exchange(*effect, nullptr).get()) one->giveBack();
}
SceneObject& NPC::GetObjChildEffect(SKILL_EFFECT_POS pos) {
  switch (pos) {
    case SKILL_EFFECT_POS::BOTTOM: return *bottomPos;
    case SKILL_EFFECT_POS::CENTER: return *centerPos;
    case SKILL_EFFECT_POS::TOP: return *topPos;
  }
  return object();
}
std::string NPC::GetName() const { return row() ? row()->strNPC_Name : ""; }
std::string NPC::GetAttSound(int, bool) const { return row() ? row()->strNPC_AttSound : ""; }

// --- moving, looking, talking

void NPC::OnMove(Cell, float speed) {
  eachBody([&](ModelSocket& body) { body.SetRunType(speed < 1.5f ? 0 : 1); });
}
void NPC::SetWalkAnimationSpeed() { SetAnimationSpeed(liveMoveAniSpeed * (npcInfo ? npcInfo->Walking_Timing : 1)); }
void NPC::SetMoveAnimationSpeed() { SetAnimationSpeed(liveMoveAniSpeed * (npcInfo ? npcInfo->Move_Timing : 1)); }
void NPC::OnAttack(std::string_view animation) {
  if (isAlive()) _ModelSocket->SetAnimation(animation, 0.1f);
}
void NPC::OnSpeechBubble(const std::string& text) {
  if (!speechBubble) return;
  const NPCPlate& its = *plate;
  const bool marked = its.Button_Icon.shown() || its.QuestContainer.shown() || its.PartyTarget.shown(),
             twoLines = its.Text_Role.shown() || its.Text_Order.shown();
  speechBubble->object().placement.position.y = marked ? 48 : twoLines ? 30 : 20;  // over what stands above its head
  speechBubble->Show(text);
}
void NPC::OnIdle() {
  const auto* its = row();
  if (!its || !speechBubble || speechBubble->activeSelf() || Random::below(10) != 0) return;
  const std::string& line = Random::below(2) == 0 ? its->strNPC_IdleTalk1 : its->strNPC_IdleTalk2;
  if (!line.empty() && line != "0") OnSpeechBubble(line);
}
float NPC::LookAtFunction(Vec3 place) {
  float takes = 0;
  _ModelSocket->MoveNonTimeDirection(place, takes);
  return takes;
}
void NPC::OldLookAt() {
  if (activeInScene()) _ModelSocket->MoveOldAtDirection(OldRotate.euler().y);
}
void NPC::AppearEff() {
  if (!npcInfo) return;
  if (EffectEndEvent* effect = show(npcInfo->respawnEffectName, SKILL_EFFECT_POS::BOTTOM, false))
    effect->object().localScale = Vec3{1, 1, 1} * npcInfo->respawnEffectSize;
}
void NPC::CastleSignBoardEff() { CastleEffect = show("EFF_Signboard"); }
void NPC::ShowLeaving() {
  if (Index() == 1)
    AppearEff();
  else
    Character::ShowLeaving();
}
void NPC::ReserchMarkOnOff(bool on, int order) {
  plate->Text_Order.shown(on);
  plate->GridLayoutGroup.object().placement.position.y = on ? 19 : 7;  // its name, when that shows
  if (on) plate->Text_Order = order;
}
void NPC::NameEdit() { plate->Text_Name = measuredName(); }

// --- being hit

void NPC::Hit(const HitLook& hit) {
  Character::Hit(hit);
  if (IsStandby() && isAlive()) StopIdling();
}
void NPC::Play_DamagedSound() {
  if (row() && isAlive()) sound(row()->strNPC_HitSound);
}
// A blow stops its step for a moment; what it does itself goes on.
void NPC::Stiffness() {
  if (!isAlive() || !plays(TaskType::Move)) return Character::Stiffness();
  stiffFor = 0.5f;
  HudManage::SetStiffness(topPos->position() + Vec3{0.7f, -0.5f, 0});
  pose("Hit", 0.1f);
}

// --- the player looks at it

void NPC::ShowOutLine() {
  if (npcInfo && npcInfo->bOutLine) return;
  Character::ShowOutLine();
  const auto* its = row();
  if (!its) return;
  if (its->iNPC_Function == 0) plate->GridLayoutGroup.show();
  if (ownerUnique != 0 && (FieldObjectManage::isMe(ownerUnique) || GameMain::CheckPartyFieldUnique(ownerUnique)))
    NetworkProcess::SendRequestNPCHP(unique);
  if (its->iNPC_HP_BossUI == 0) return;
  UIManager::Confirm_BossHPUICon(its->strNPC_Name, float(GetHPPer()), unique);
  plate->GridLayoutGroup.hide();
}
void NPC::HideOutLine() {
  Character::HideOutLine();
  if (deadOrAlive == DeadOrAlive::DEAD) return plate->HpMpContainer.show();
  const auto* its = row();
  if (its && its->iNPC_Function == 0)  // a boss's name stood at the top of the screen
    plate->GridLayoutGroup.shown(its->CheckType_ShowNPCNameAnyWay() || plate->Text_Name.textColor() == colors::green);
}

// --- health

void NPC::SetNPCHp(int percent, float delay) {
  if (delay <= 0) return apply(percent);
  const auto then = [this, percent] { apply(percent); };
  start(later(delay, then));
}
void NPC::apply(int percent) {
  health = clamp01(float(percent) * 0.01f);
  plate->Fill_Hp.fill(health);
  plate->delayHPBar.show();
  if (PlayerControl::targetclickable == this) showBar();
}
void NPC::showBar() {
  const auto* its = row();
  const bool boss = its && its->iNPC_HP_BossUI == 1;
  plate->HpMpContainer.shown(!boss && !special().barHidden);
  if (boss) UIManager::Confirm_BossHPUICon(its->strNPC_Name, float(hp()), unique);
}
void NPC::SetHPMP(int64_t points) {
  const auto* its = row();
  if (!its || its->iNPC_HP <= 0) return;
  health = clamp01(float(points) / float(its->iNPC_HP));
  plate->Fill_Hp.fill(health);
  showBar();
}
void NPC::ResetHPProcess() {
  plate->delayHPBar.fill(health);
  plate->delayHPBar.hide();
}
void NPC::SetHPMP_Percent() {
  barTrail.stop();
  barTrail = start(trail());
}
// A second bar runs after the first, so that a blow leaves a trace.
Routine NPC::trail() {
  for (float shown = plate->delayHPBar.fill(); std::abs(shown - health) > 0.01f;) {
    const float step = float(Clock::fixedStep()) * 1.25f;
    shown = shown > health ? std::max(shown - step, health) : std::min(shown + step, health);
    plate->delayHPBar.fill(shown);
    co_await nextFrame;
  }
  ResetHPProcess();
  if (health <= 0) plate->HpMpContainer.hide();
}

// --- death

void NPC::DieNow(bool b_DieSound) {
  Character::DieNow(b_DieSound);
  SetHPMP_Percent();
  if (row()) GameMain::SoundEffect(row()->strNPC_DieSound, object().position(), {.others = !b_DieSound});
  if (special().gateOpens)
    if (EffectEndEvent* gate = show("npc_0801_castlegate_Open_EFF"))
      gate->object().setRotation(Quat::euler({0, 0, *special().gateOpens}));
  if (EffectEndEvent* sign = std::exchange(CastleEffect, nullptr).get()) sign->giveBack();
  deadOrAlive = DeadOrAlive::DEAD;
}
void NPC::OnDieFinished() {
  Character::OnDieFinished();
  DisAppearRoutine.stop();
  DisAppearRoutine = start(DisAppear());
}
// Whoever comes as a corpse lies as long as one that fell here.
void NPC::AlreadyDead(uint32_t time) {
  Character::AlreadyDead(time);
  if (!special().vanishes) OnDieFinished();
}
Routine NPC::DisAppear() {
  co_await seconds(1);
  plate->GridLayoutGroup.hide();
  co_await seconds(2);
  if (npcInfo)
    if (EffectEndEvent* effect = show(npcInfo->dieEffectName, SKILL_EFFECT_POS::BOTTOM, false))
      effect->object().localScale = Vec3{1, 1, 1} * npcInfo->dieEffectSize;
  _ModelSocket->CutOutOnOff(true);
  _ModelSocket->SetDissolveColor(colors::black);
  constexpr float dissolves = 2.5f;
  for (float passed = 0; passed < dissolves; passed += Clock::frameTime()) {
    _ModelSocket->SetDissolveAmount(passed / dissolves);
    co_await nextFrame;
  }
  if (FieldObjectManage::find(unique) == this) FieldObjectManage::RemoveFieldObject(unique);  // else the map goes
}
