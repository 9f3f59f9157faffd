#include "core/HudHooks.h"
#include "core/Party.h"
#include "core/PlayerState.h"
#include "data/combat/TextData_AttackInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "net/Handler.h"
#include "net/session/Notices.h"
#include "startup/definitions/SkillManage.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NPC.h"
#include "world/control/PlayerControl.h"
#include "world/effects/Effects.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"
#include "world/render/PostProcessManage.h"

State<float> NetworkProcess::fDieTime = fresh;

namespace {
const net::Handler onDisappear(&NetworkProcess::ReceiveDisappear), onDie(&NetworkProcess::ReceiveDie);

// The blow that kills arrives first.
float delayOf(const SP_Die& death, const Character& victim) {
  constexpr float unknown = 0.6f;
  const auto* killer = FieldObjectManage::as<Character>(death.dwFieldUnique_kill);
  if (!killer) return unknown;
  const float flies = distance(killer->centerPos->position(), victim.centerPos->position()) / 60;
  const uint32_t index = death._ui32AttackIndex, detail = death._ui32AttackAttackDetail;
  if (death._ui32AttackType != 0) {
    const auto skill = GameMain::SkillManage->GetSkillInfo(int(index), 1);
    if (!skill) return unknown;
    const BaseSkillInfo::Level& looks = skill->level(1, 0);
    if (looks.Projectile.Obj.empty()) return looks.Shot.DelayTime;
    return TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.contains(int(index))
               ? flies + looks.Projectile.DelayTime
               : 0;
  }
  const auto* attack = TextDataHolder::GetTextData_AttackInfo()._dicTextData_AttackInfo.find(index);
  if (!attack) return unknown;
  if (!attack->_bAttack_Shot) return attack->_strAttack_HitEffectDelay;
  const float speed = std::max(float(detail & 0xFFFF) / 100, 0.8f);
  const float steps = float(std::clamp(int(detail >> 16) - 1, 0, 4));
  return flies + (steps + attack->_strAttack_EffectDelay) / speed + attack->_strAttack_HitEffectDelay;
}

void iDie() {
  PostProcessManage::SetDie(true);
  AutoPlay::StopAutoPlay();
  const float now = float(Clock::realTime());
  if (NetworkProcess::fDieTime != 0 && now - NetworkProcess::fDieTime < 5)
    NetworkProcess::SendServerLog("Die 5Sec Error",
                                  fmt::format(" / UserInfo : {} / MyMapIndex : {} / MyMapNum : {}",
                                              GameMain::GetUserInfo(), GameMain::MyMapIndex, GameMain::MyMapNum),
                                  1100);
  NetworkProcess::fDieTime = now;
  PlayerControl::Lock(true, "Lock from Die");
  hud::ReleaseAllToggle();
  PlayerControl::StunNow(STUN::NONE);
  PlayerControl::movestun = STUN::NONE;
  world::stopCameraAct();
}
}  // namespace

void NetworkProcess::ReceiveDisappear(const SP_DisAppear& who) { Disappearf(who.dwFieldUnique, who._detail, false); }

void NetworkProcess::Disappearf(FieldId unique, int detail, bool Byforced) {
  Clickable* const one = FieldObjectManage::find(unique);
  if (!one) return Log::error("Unknown disappear character:{}", unique);
  auto* who = dynamic_cast<Character*>(one);
  if (Byforced || (who && who->isAlive() && !who->isMine()))
    FieldObjectManage::_OccupiedManage.RemoveOccupiedBlocks(unique, one->finaltilexy, one->tileSize);
  auto* npc = dynamic_cast<NPC*>(one);
  const int way = detail & 0xF0;
  const bool dead = one->deadOrAlive == DeadOrAlive::DEAD;
  if (who && !dead && (way == 0x10 || way == 0x30) && !(npc && npc->Index() == 1)) return who->DoFadeOut();
  if (npc && npc->Index() == 1)
    npc->ShowLeaving();
  else if (npc && !dead && way == 0x50)
    npc->show("EFF_summon", SKILL_EFFECT_POS::TOP, false);
  else if (!dead)
    Log::error("Disappear 인데 뭐지  :{}  detail :{}", unique, detail);
  FieldObjectManage::RemoveFieldObject(unique);
}

void NetworkProcess::ReceiveDie(const SP_Die& death) {
  const FieldId unique = death.dwFieldUnique_die;
  auto* victim = FieldObjectManage::as<Character>(unique);
  if (victim && !victim->isMine() && victim->deadOrAlive == DeadOrAlive::DEAD) return;  // told twice
  if (victim) {
    victim->ClearApplyBuff();
    victim->ClearApplyBujeog();
    victim->ClearApplyShort();
    victim->ClearApplyItemBuff();
    victim->ClearDebuffProcess();
    if (victim->isMine())
      iDie();
    else
      FieldObjectManage::_OccupiedManage.RemoveOccupiedBlocks(unique, victim->finaltilexy, victim->tileSize);
    victim->liveSpeed = 1;
    const Clickable* killer = FieldObjectManage::find(death.dwFieldUnique_kill);
    victim->Die(delayOf(death, *victim), !killer || killer->isMine());
  } else {
    Log::error("Unknown Die :{}", unique);
  }
  PlayerControl::CheckAndRemoveTarget(unique);
}
