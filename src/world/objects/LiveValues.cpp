#include "core/Clones.h"
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "data/combat/TextData_BuffInfo.h"
#include "engine/base/Log.h"
#include "core/Hub.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/packets/Quests.h"
#include "startup/definitions/CharacterManage.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/EffectsOnField.h"
#include "world/effects/SimpleShaker.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"

namespace {
const net::Handler onMine(&NetworkProcess::ReceiveUpdateMyHP_MP_PC), onNpc(&NetworkProcess::ReceiveUpdateHP_MP_NPC),
    onDebuff(&NetworkProcess::ReceiveDebuffUpdateHP), onShield(&NetworkProcess::ReceiveShield),
    onMoveSpeed(&NetworkProcess::ReceiveMoveSpeed), onAttackSpeed(&NetworkProcess::ReceiveAttackSpeed),
    onStiffness(&NetworkProcess::ReceiveStiffness);

std::string nameOf(FieldId unique) {
  const PC* who = FieldObjectManage::as<PC>(unique);
  return who ? who->userName : "";
}
const net::Words moveSpeed(+[](const SP_MoveSpeed& p) {
  Log::log("SM_MOVE_SPEED ({}){}", p.iDetail, nameOf(p.uFieldUnique));
});
const net::Words attackSpeed(+[](const SP_AttackSpeed& p) {
  Log::log("SM_ATTACK_SPEED ({}){}", p.iDetail & 0xFF, nameOf(p.uFieldUnique));
});

void showMine(Character& who) {
  auto* me = who.isMine() ? dynamic_cast<PC*>(&who) : nullptr;
  if (!me) return;
  me->SetHp();
  me->SetMp();
  hud::UpdateInfo();
}
}  // namespace

void NetworkProcess::SendRequestNPCHP(FieldId unique) {
  Log::log("CM_CLICKNPC : {}", unique);
  NetworkMain::SendPacket(CP_ClickNPC{.dwFieldUnique = unique});
}

void NetworkProcess::SetHPMP(FieldId unique, int64_t hp, int64_t mp) {
  auto* who = FieldObjectManage::as<Character>(unique);
  if (!who) return Log::error("Unknown update HP MP :{}", unique);
  who->currentHP = hp, who->currentMP = mp;
  showMine(*who);
}
void NetworkProcess::ReceiveUpdateMyHP_MP_PC(const SP_UpdateMyHP_MP_PC& values) {
  const PC* me = FieldObjectManage::myPC.get();
  if (!me) return;
  if (values.iType == -1) return SetHPMP(me->unique, values.iCurHP, values.iCurMP);
  CloneInfo* clone = GameMain::_Dic_CloneInfo.find(values.iType);
  if (clone) clone->i32CloneCurHP = values.iCurHP, clone->i32CloneCurMP = values.iCurMP;
}
// The health of whom the player has selected: others may have hurt it.
void NetworkProcess::ReceiveUpdateHP_MP_NPC(const SP_UpdateHP_MP_NPC& values) {
  auto* who = FieldObjectManage::as<Character>(values.uFieldUnique);
  if (!who) return Log::error("SetHPMP_Npc :{}", values.uFieldUnique);
  who->currentHP = values.iCurHP;
  showMine(*who);
  if (auto* npc = dynamic_cast<NPC*>(who); npc && PlayerControl::targetclickable == npc) npc->SetHPMP(values.iCurHP);
}

void NetworkProcess::ReceiveDebuffUpdateHP(const SP_Debuff_UpdateHP& values) {
  const auto* buff = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.find(values.DebuffType);
  const std::string told =
      fmt::format("{}, {}, {} / {}", values.DebuffType, values.iCurHP, values.iDamage, values.Ui32_FieldUnique);
  if (!buff) return Log::error("SP_Debuff_UpdateHP Error: {} / TextdataNonHasIndex", told);
  Log::log("SP_Debuff_UpdateHP : {}", told);
  auto* who = FieldObjectManage::as<Character>(values.Ui32_FieldUnique);
  if (!who) return Log::error("SetHP_By_Debuff Dosent Had FieldUnique :{}", values.Ui32_FieldUnique);
  float wait = 0;
  if (const auto looks = GameMain::_DataInfoManage.GetBuffInfo(buff->strBuff_Datainfo)) {
    const TargetEffectData& effect = looks->levels[buff->iBuff_Level > 9 ? 1 : 0]._TargeteffectData;
    wait = effect.ShotEfff_DelayTime;
    GameMain::MakeEffect(effect, who->unique, who->unique);
  } else {
    Log::error("버프 인포 에셋 오류 : {}", buff->strBuff_Datainfo);
  }
  if (who->shaker) who->shaker->ShakeMe({.wait = wait, .damage = values.iDamage});  // nobody strikes him
  SetHPMP(who->unique, values.iCurHP, who->currentMP);
  if (auto* npc = dynamic_cast<NPC*>(who); npc && PlayerControl::targetclickable == npc) npc->SetHPMP(values.iCurHP);
}

void NetworkProcess::ReceiveShield(const SP_SHEILD_SET& shield) {
  constexpr int removed = 3;
  PC* me = FieldObjectManage::GetMyPC();
  if (!me) return;
  me->currentShield = shield.i32Type == removed ? 0 : shield.i32Sheild;
  showMine(*me);
}

void NetworkProcess::ReceiveMoveSpeed(const SP_MoveSpeed& speed) {
  if (!CheckFieldUnique(speed.uFieldUnique)) return;
  if (PC* who = FieldObjectManage::as<PC>(speed.uFieldUnique))
    who->_fMoveSpeedPer = float(speed.iDetail);
  else
    Log::error("Invalid field unique type:{}", speed.uFieldUnique);
}
void NetworkProcess::ReceiveAttackSpeed(const SP_AttackSpeed& speed) {
  if (!CheckFieldUnique(speed.uFieldUnique)) return;
  if (auto* who = FieldObjectManage::as<Character>(speed.uFieldUnique))
    who->setAtkSpeed(GameMain::GetAdjustedAtkSpeed(float(speed.iDetail)));
  else
    Log::error("Invalid field unique type:{}", speed.uFieldUnique);
}

// When the blow has arrived.
void NetworkProcess::ReceiveStiffness(const SP_STIFFNESS& message) {
  const auto* who = FieldObjectManage::as<Character>(message._dwFieldUnique);
  const auto* attacker = FieldObjectManage::as<Character>(message._dwAttackerFieldUnique);
  float delay = 0.35f;
  if (who && attacker) delay += distance(who->centerPos->position(), attacker->centerPos->position()) / 60;
  GameMain::instance->callLater("Stiffness", delay, [unique = message._dwFieldUnique] {
    if (auto* stiff = FieldObjectManage::as<Character>(unique)) stiff->Stiffness();
  });
}
