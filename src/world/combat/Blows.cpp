// Blows of everybody, and the player's own requests for them.
#include "core/Capacity.h"
#include "core/Castles.h"
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/combat/TextData_AttackInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "net/DetailWords.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "startup/definitions/MapManage.h"
#include "startup/definitions/SkillManage.h"
#include "ui/Toasts.h"
#include "world/RoomHooks.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NPC.h"
#include "world/characters/Persona.h"
#include "world/combat/Combat.h"
#include "world/combat/Hits.h"
#include "world/combat/Refusals.h"
#include "world/combat/Shots.h"
#include "world/control/PlayerControl.h"
#include "world/effects/SimpleShaker.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldItem.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"
#include "world/objects/Pet.h"
#include "world/sound/SoundService.h"

// --- the player strikes

void NetworkMain::Attack(Clickable& target) {
  const Ref<Character> me = FieldObjectManage::me<Character>();
  if (auto* const item = dynamic_cast<FieldItem*>(&target)) {
    if (!GameMain::CheckInvenCnt()) return PlayerControl::Init();
    PlayerControl::awaitAnswer();
    constexpr double longest = 10;
    if (Clock::realTime() < item->askedUntil) return;
    item->askedUntil = Clock::realTime() + longest;
    return NetworkProcess::SendFieldItemPickup(target.unique);
  }
  if (combat::isTooGoodFor(target)) {
    toast(tr("SYSTEM.CANT.USE.BASIC.TRANINGWOOD"));
    return me->OnAttackFailed("AttackTryFailed : the training post is for beginners");
  }
  if (const int state = me->IsCanAttack())
    return me->OnAttackFailed(fmt::format("AttackTryFailed : 공격 불가능 상태 {}", state));
  if (me->IsHorse()) return PlayerControl::SetActButton(false);  // or he would strike as soon as he gets off
  if (!GameMain::CheckInvenWeight(0) || !GameMain::CheckInvenCnt())
    return me->OnAttackFailed("AttackTryFailed : the bag");
  if (const char* why = combat::whyNotFight(target, true)) return combat::refuse(target, why);
  me->count(&Character::Counts::askedAttacks, 1);
  PlayerControl::networkLock = true;
  PlayerControl::awaitAnswer();
  SendPacket(CP_Attack{.dwFieldUnique = target.unique});
  knockBackToo(target.unique);
}

// --- what came of it, of everybody's

std::vector<OneHit> hitsOf(const SP_Attack& attack, int hpNow) {
  const int most = std::clamp(attack._i32AttackCount & 15, 1, 5), bound = attack._i32AttackCount >> 4;
  const int count = bound == 0 ? 1 : std::min(most, bound), last = int(attack.GetValue_Bit(SP_Attack::HpPer));
  int left = 0;  // hits that still do harm
  for (int i = 0; i < count; ++i) left += attack._ui32Damage[size_t(i)] != 0;
  const float step = left != 0 ? float(hpNow - last) / float(left) : 0;
  std::vector<OneHit> hits;
  for (int i = 0; i < count; ++i) {
    left -= attack._ui32Damage[size_t(i)] != 0;
    hits.push_back({attack._ui32Damage[size_t(i)], attack.AttackType[size_t(i)], (attack.Critical >> i & 1) != 0,
                    last + int(step * float(left))});
  }
  return hits;
}

namespace {
struct Fight {  // who strikes whom
  Character& who;
  Character* target;
  bool mine;  // the player's own doing, or his clone's
  bool shows() const { return mine || target->isMine(); }
};

// What else a blow brings about for the player.
void react(const Fight& fight) {
  const auto* const player = dynamic_cast<const Persona*>(&fight.who);
  const auto* const hitPlayer = dynamic_cast<const Persona*>(fight.target);
  if (fight.who.isMine()) {
    PlayerControl::networkLock = false;
    AutoPlay::_Tooktime = 0;
    if (hitPlayer) GameMain::m_LogoutLimit = 10;
  } else if (hitPlayer && fight.target->isMine() && player && Setting::AutoPK) {
    GameMain::m_LogoutLimit = 10;
    const bool duels = GameMain::GetCurrentTileType().find("PVP") != std::string::npos;
    if (!hitPlayer->IsPkOn && ((GameMain::CurMapInfo_Zone != enum_PVP::SafeGround && duels) ||
                               GameMain::CurMapInfo_Zone == enum_PVP::DangerGround))
      hud::fightBack();
  }
  const auto* npc = dynamic_cast<NPC*>(&fight.who);
  if (!npc || !hitPlayer || !npc->row()) return;
  if (fight.target->isMine()) fight.who.SetPlayerTarget();
  GameMain::SoundEffect(npc->row()->strNPC_AttSound, npc->object().position(),
                        {.others = !fight.target->isMine(), .delay = npc->row()->fNPC_AttackSoundDelay});
}

// Some blows look like a skill.
void showSkillOf(Character& who, const Character& target, int animation, float lands) {
  const auto* pc = dynamic_cast<const Persona*>(&who);
  const auto* row = pc ? TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo.find(pc->pcIndex) : nullptr;
  const int skill = row ? row->Arr_int_SkillIndex_For_Eff[size_t(animation)] : 0;
  const auto* basic = skill != 0 ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, -1) : nullptr;
  if (basic && GameMain::SkillManage)
    GameMain::SkillManage->SkillEff(skill, basic->iSkill_Level, 1, 0, who.unique, target.unique, lands, 0, 0);
}

// What is heard of a player's blow that meets nobody.
std::string weaponSound(const Character& who) {
  const auto* const player = dynamic_cast<const Persona*>(&who);
  const JOB_TYPE job = player ? player->_Job : JOB_TYPE::COMMON;
  return job == JOB_TYPE::SWORDMAN ? "sword" : job == JOB_TYPE::ARCHER ? "archery" : "normal";
}

void show(const Fight& fight, const OneHit& hit, int animation, Cell tile, float delay) {
  Character &who = fight.who, &target = *fight.target;
  const auto* looks = TextDataHolder::GetTextData_AttackInfo()._dicTextData_AttackInfo.find(hit.type);
  const float lands = who.GetAnimTiming(animation, who.GetNdirFromTile(tile)) + delay, speed = who.AtkSpeed();
  const auto* npcWho = dynamic_cast<NPC*>(&who);
  const bool heard = !npcWho || !npcWho->row() || npcWho->row()->strNPC_AttSound_Percent >= float(Random::below(10));
  who.Attack({.tile = tile,
              .target = target.unique,
              .timing = lands,
              .critical = hit.critical,
              .withSound = heard,
              .sound = who.GetAttSound(animation, hit.critical),
              .info = looks});

  float flies = 0, after = lands;
  if (looks && looks->_bAttack_Shot) {
    flies = distance(who.centerPos->position(), target.centerPos->position()) / 60;
    GameMain::Shot(who, target, looks->_strAttack_EffectDelay / speed + delay, flies, looks->_strAttack_EffectName);
    after += flies + (looks->_strAttack_EffectDelay + looks->_strAttack_HitEffectDelay) / speed;
  } else if (looks) {
    after += looks->_strAttack_HitEffectDelay / speed;
  }
  target.SetNPCHp(hit.hp, delay);
  showSkillOf(who, target, animation, after);
  if (!target.shaker) return;
  const auto* npc = dynamic_cast<NPC*>(&target);
  const bool works = npc && npc->row() && npc->row()->bIsLifeNPCType();  // what is gathered shows no numbers
  const bool missed = hit.damage == 0 && who.Equipable();
  const int report = works ? -1 : hit.damage == 0 ? 2 : fight.shows() ? 1 : 0;
  const SimpleShaker::Blow blow{.wait = after,
                                .hitSound = works    ? npc->row()->strNPC_HitSound
                                            : missed ? weaponSound(who)
                                            : looks  ? looks->_strAttack_HitSoundName
                                                     : "",
                                .DamageReport = report,
                                .damage = hit.damage,
                                .nHP = hit.hp,
                                .attacker = who.unique,
                                .critical = hit.critical,
                                .AttackInfo = looks};
  if (hit.damage == 0 && !fight.shows())
    target.shaker->ShakeMe_On_Miss_NotPlayer(blow);
  else
    target.shaker->ShakeMe(blow);
}

const net::Handler onAttack(&NetworkProcess::ReceiveAttack);
}  // namespace

void NetworkProcess::ReceiveAttack(const SP_Attack& attack) {
  constexpr int refused = 1;
  auto* who = FieldObjectManage::as<Character>(attack.dwFieldUnique);
  auto* target = FieldObjectManage::as<Character>(attack.dwFieldUnique_Target);
  if (!who) return Log::log("attack out of range & unkown PC(who) : {}", attack.dwFieldUnique);
  const bool clone = GameMain::isMyClone(who->unique);
  if (who->isMine()) PlayData::_MoveCool = float(Clock::realTime()) + 0.5f;
  who->count(&Character::Counts::toldAttacks, 1);
  if (int(attack.GetValue_Bit(SP_Attack::IsMiss)) == refused) {
    Log::warning("SM_ATTACK Fail : {}", attack._result);
    Log::log("DeAttackAble : target : {} / {}", attack.dwFieldUnique_Target, attack.dwFieldUnique);
    if (!who->isMine()) return;
    PlayerControl::networkLock = false;
    return who->OnAttackFailed("OnAttackFailed : Attack 스킬 실패");
  }
  const Fight fight{*who, target, who->isMine() || clone};
  react(fight);
  if (!target || !target->isAlive()) {
    if (who->isMine()) PlayerControl::DelayedContinueAct_Delay(0.5f);  // no blow is played whose end would lead on
    return target ? Log::error("Dead NPC or PC attacked : {}", target->unique)
                  : Log::log("attack out of range & unkown target : {}", attack.dwFieldUnique_Target);
  }
  const int animation = std::min(int(attack.GetValue_Bit(SP_Attack::AnimNum)), 9);
  const Cell tile{int(NetworkMain::UncombineX(attack._position)), int(NetworkMain::UncombineY(attack._position))};
  const std::vector<OneHit> hits = hitsOf(attack, target->GetHPPer());
  if (target->isMine() && std::ranges::any_of(hits, &OneHit::damage)) {
    FieldObjectManage::SetAttackerList(who->unique);
    if (who->myType == CharacterType::PC) world::hitByPlayer();
  }
  const float step = 1 / who->AtkSpeed();
  float delay = 0;
  for (const OneHit& hit : hits) {
    show(fight, hit, animation, tile, delay);
    delay += step;
  }
  Pet::sendAll(*who, target->unique);  // now: a blow that begins calls them back
  if (delay < 0.25f) who->AttackDelay(0.25f - delay);
}
