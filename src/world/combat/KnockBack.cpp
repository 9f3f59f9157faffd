// Who has been given a moment in which his blows knock back, sends this after the next one.
#include "core/Hub.h"
#include "core/ServerTime.h"
#include "engine/base/Log.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/packets/Combat.h"
#include "world/characters/Character.h"
#include "world/combat/Combat.h"
#include "world/objects/FieldObjectManage.h"

State<double> NetworkMain::TimeStampKnockback = fresh;

namespace {
State<RoutineHandle> KnowBackRoutine = fresh;

Routine KnockBackFire(FieldId target) {
  constexpr uint32_t knockBack = 0x80000013;  // no skill that is learnt
  co_await seconds(0.5);
  const auto* who = FieldObjectManage::as<Character>(target);
  if (!who)
    Log::warning("CM_SKILL KnockBack: Target disappeared  ({})  ", target);
  else if (!who->isAlive())
    Log::warning("CM_SKILL KnockBack: Target is already dead (not bug)  ({})  ", target);
  else {
    Log::log("CM_SKILL KnockBack: 19 ({}, {}, {})", knockBack, target, GameMain::GetTImestampNowRealTime());
    NetworkMain::SendPacket(CP_Skill{.iSkillIndex = knockBack, .dwFieldUnique = target});
  }
}

const net::Handler onRegistance(+[](const SP_REGIST_UI& resisted) {
  if (auto* who = FieldObjectManage::as<Character>(resisted._i32FieldUnique)) who->Registance();
});
}  // namespace

void NetworkMain::knockBackToo(FieldId target) {
  if (TimeStampKnockback <= double(GameMain::GetTImestampNowRealTime())) return;
  TimeStampKnockback = 0;
  if (KnowBackRoutine.running()) Log::error("KnowBackRoutine is still alive");
  KnowBackRoutine = GameMain::instance->start(KnockBackFire(target));
}
void NetworkMain::StopKnowBack() { KnowBackRoutine.stop(); }
