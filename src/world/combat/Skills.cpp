// Skills of everybody, and the player's own requests for them.
#include "core/Capacity.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Skills.h"
#include "core/Texts.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "net/packets/Combat.h"
#include "startup/definitions/MapManage.h"
#include "startup/definitions/SkillManage.h"
#include "ui/Toasts.h"
#include "ui/framework/Refresh.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NPC.h"
#include "world/characters/Persona.h"
#include "world/combat/Combat.h"
#include "world/combat/Refusals.h"
#include "world/control/PlayerControl.h"
#include "world/effects/SimpleShaker.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using Row = _TextData_SKillInfo_New;
const TextData_SKillInfo& skills() { return TextDataHolder::GetTextData_SKillInfo(); }

constexpr const char* peaceful = "안전지대에서는 공격 및 디버프 스킬 사용이 불가합니다.";

// The player fights nobody on safe ground, but for villains.
const char* whyNotHere(const Persona& target) {
  const bool duels = GameMain::GetCurrentTileType().find("PVP") != std::string::npos;
  if (GameMain::CurMapInfo_Zone == enum_PVP::SafeGround && !duels) return peaceful;
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* part = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
  const Cell tile = PlayerControl::RequestedTile;
  const bool safe = part && part->PVP == int(enum_PVP::SafeGround) && !GameMain::PVPTileCheck(tile.x, tile.y);
  return target.tendecy <= 6 && safe ? "SYSTEM.NOT.PVPAREA" : nullptr;
}

// What the player sees of a refusal; none: nothing stands in the way. An empty text refuses without a word.
std::optional<std::string> whyNot(const Row& skill, const Clickable& target, bool byHand) {
  const Ref<Character> me = FieldObjectManage::me<Character>();
  if (combat::isTooGoodFor(target)) {
    me->OnAttackFailed("AttackTryFailed : the training post is for beginners");
    return byHand ? tr("SYSTEM.CANT.USE.BASIC.TRANINGWOOD") : "";
  }
  if (!skill.CheckJob(player::job())) return tr("SYSTEM.MUGONG.ERROR.MSG.2");
  if (me->currentMP < skill.NeedMP()) return tr("SYSTEM.ERROR.SKILL.NEED_MANA");
  if (PlayerControl::IsStun()) return tr("SYSTEM.MUGONG.ERROR.MSG.4");
  if (!GameMain::CheckInvenWeight(0) || !GameMain::CheckInvenCnt()) return tr("SYSTEM.RETRY.REDUCE.WEIGHT");
  const auto* somebody = dynamic_cast<const Persona*>(&target);
  if (somebody && !target.isMine() && skill.IsAttackTypeSkill()) {
    if (!GameMain::bPkMode) return tr("SYSTEM.PKMODE.OFF");
    if (const char* why = whyNotHere(*somebody)) return tr(why);
    if (const char* why = combat::whyNotFight(target, false)) return byHand ? tr(why) : "";
    if (skill.iSkill_Target == 0 || skill.iSkill_Target == 2 || skill.iSkill_Target == 6)
      return tr("UI.SIEGE.ERROR.MSG.23");
  }
  if (dynamic_cast<const NPC*>(&target))
    if (const char* why = combat::whyNotFight(target, false)) return byHand ? tr(why) : "";
  if (const int state = me->IsCanUseSkill()) {
    Log::log("PC CanNot Use Skill {}", state);
    return tr("SYSTEM.MUGONG.ERROR.MSG.4");
  }
  return {};
}

void SkillCool(int sid) {
  const SkillData* used = GameMain::holdSkill.find(sid);
  if (!used) return;
  const Row* row = skills().GetBasicSkillData(sid, used->iSkillLevel);  // SkillCoolCheck takes off what items save
  if (!row || row->_SkillBaseType == SkillBaseType::Passive) return;
  const float now = float(Clock::realTime());
  for (auto& [index, skill] : GameMain::holdSkill) {
    const Row* other = skills().GetBasicSkillData(index, -1);
    if (index == sid) skill.fEndTime_OwnCool = now + float(row->Skill_Own_CoolTime) / 1000;
    if (other && other->iSkill_Target != 0) skill.fEndTime_WholeCool = now + 1;
    if (other && other->Skill_CoolType == row->Skill_CoolType)
      skill.fEndTime_TypeCool = now + float(row->Skill_Type_CoolTime) / 1000;
  }
  UIManager::UpdateSkill(false);
}

const net::Handler onSkill(&NetworkProcess::ReceiveSkill);
}  // namespace

bool NetworkProcess::CheckCanUseSkill(bool NeedMsg, int sid, bool bUserClick, int level) {
  const Row* skill = skills().GetBasicSkillData(sid, level);
  if (!skill) return false;
  const Clickable* target = skills().GetSkillTarget_New(PlayerControl::targetclickable.get(), *skill, bUserClick);
  if (!target) return false;
  const std::optional<std::string> why = whyNot(*skill, *target, bUserClick);
  if (!why) return true;
  const bool here = *why == peaceful;  // he hears of it whoever asked, and the skill waits for another place
  if ((NeedMsg || here) && !why->empty()) toast(*why);
  if (!here && skill->IsAttackTypeSkill()) GameMain::i32_ToBeUsedAtkSID = 0;
  return false;
}

bool NetworkProcess::SendSkill(Clickable* target, int sid, int level) {
  if (!target || !CheckCanUseSkill(true, sid, false, level)) return false;
  if (player::rides()) {
    toast("말을 타고 사용할 수 없습니다.");
    return false;
  }
  Log::log("CM_SKILL : {} / {}", sid, target->unique);
  NetworkMain::SendPacket(CP_Skill{.iSkillIndex = uint32_t(sid), .dwFieldUnique = target->unique});
  return true;
}

namespace {
// Its way to the target, and when it is there, in seconds.
struct Flight {
  float far = 0, flies = 0, lands = 0;
};
Flight flightOf(const SP_Skill& message, const Character* who, const Character* target, const SkillInfo& looks) {
  const BaseSkillInfo::Level& shown = looks.level(message.iSkillLv, message._i32SkillProficiency);
  Flight its{.lands = shown._SkillDamage_DelayTime};
  if (!who || !target) return its;
  const int animation = std::min(int(message._result >> 16 & 0xFF), 9);
  its.lands += looks._ShotEff_Type != SKILL_EFFECT_TYPE2::NONE
                   ? who->GetAnimTiming(animation, who->GetNdirFromTile(target->finaltilexy))
                   : shown.Shot.DelayTime;
  if (shown.Projectile.Obj.empty()) return its;
  its.far = distance(who->centerPos->position(), target->centerPos->position());
  its.flies = its.far / 60;
  its.lands += shown.Projectile.DelayTime + its.flies;
  return its;
}

int hpAfter(const SP_Skill& message) { return int(message._result >> 4 & 0xFFF); }

void miss(const SP_Skill& message, Character& target, float lands) {
  target.SetNPCHp(hpAfter(message), 0);
  if (target.shaker)
    target.shaker->ShakeMe(
        {.wait = lands + 0.1f, .DamageReport = 2, .nHP = hpAfter(message), .attacker = message.dwFieldUnique1});
}
void hit(const SP_Skill& message, const Character* who, Character& target, float lands) {
  const bool mine = who && who->isMine(), shows = mine || target.isMine() || (who && GameMain::isMyClone(who->unique));
  if (message.uDamage != 0) {
    target.SetNPCHp(hpAfter(message), 0);
    if (target.shaker)
      target.shaker->ShakeMe({.wait = lands,
                              .DamageReport = shows ? 1 : 0,
                              .damage = message.uDamage,
                              .nHP = hpAfter(message),
                              .attacker = message.dwFieldUnique1,
                              .AddDamage = {message._ui32Damage.begin(), message._ui32Damage.end()},
                              .AddDamageWaitTime = 0.1f});
    if (who && who->Equipable() && target.Equipable() && who != &target && (mine || target.isMine()))
      GameMain::m_LogoutLimit = 10;
    if (who && !mine && who->Equipable() && target.isMine()) world::hitByPlayer();
  }
  if (who && !mine && target.isMine()) FieldObjectManage::SetAttackerList(who->unique);
}
}  // namespace

void NetworkProcess::ReceiveSkill(const SP_Skill& message) {
  constexpr int success = 0, missed = 10, own = 0, onTarget = 1, unsuitable = 17;
  const int sid = int(message.iSkillIndex), level = message.iSkillLv, result = int(message._result & 15);
  auto* who = FieldObjectManage::as<Character>(message.dwFieldUnique1);
  auto* target = FieldObjectManage::as<Character>(message.dwFieldUnique2);
  const bool mine = who && who->isMine();
  PlayerControl::networkLock = false;
  if ((mine || !who) && GameMain::i32_ToBeUsedAtkSID == sid) GameMain::i32_ToBeUsedAtkSID = 0;
  if (message._result == unsuitable) toast(tr("SYSTEM.MUGONG.ERROR.MSG.6"));
  if (result != success && result != missed) {
    Log::warning("SP_Skill Return 되야 하는경우! {} / {}", result, sid);
    if (mine) who->OnAttackFailed("OnAttackFailed : Skill 스킬 실패");
    return;
  }
  const Row* row = skills().GetBasicSkillData(sid, level);
  if (!row) {
    if (mine) PlayerControl::DelayedContinueAct_Delay(0.5f);
    return Log::error("unkown SkillIdx(sid) : {} / {}", sid, level);
  }
  const auto looks = GameMain::SkillManage ? GameMain::SkillManage->GetSkillInfo(sid, level) : nullptr;
  const Flight its = looks ? flightOf(message, who, target, *looks) : Flight{};

  constexpr int movesAllTheSame = 1503;
  if (message.Type == own && who && target && (!who->Equipable() || !row->IsBuffTypeSkill() || sid == movesAllTheSame))
    who->Skill({.tile = target->finaltilexy,
                .target = target->unique,
                .sound = who->Equipable() ? "" : who->GetAttSound(0, false)},
               looks ? looks->_SkillAnimation : SKILL_ANIMATION::SKILL1);

  const bool isSeen = result != missed || (message.Type == onTarget && target);  // else he only moves
  if (result == missed) {
    if (isSeen) miss(message, *target, its.lands);
  } else {
    if (!target) Log::log("skill out of range & unkown target : {}", message.dwFieldUnique2);
    if (mine && message.Type == own) SkillCool(sid);
    if (mine && message.Type == own && who != target) AutoPlay::_Tooktime = 0;
    if (target && target->isAlive() && message.Type != own && row->IsAttackTypeSkill())
      hit(message, who, *target, its.lands);
  }
  if (GameMain::SkillManage && isSeen)
    GameMain::SkillManage->SkillEff(sid, level, message._i32SkillProficiency, message.Type, message.dwFieldUnique1,
                                    message.dwFieldUnique2, 0, its.flies, its.far);
  if (mine && message.Type == own && who->IsStandby())
    PlayerControl::ContinueAct();  // it has no motion whose end would
}
