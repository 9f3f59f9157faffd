// What he does with who is in reach.
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Settings.h"
#include "core/Skills.h"
#include "core/Texts.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "startup/definitions/MapManage.h"
#include "ui/Toasts.h"
#include "world/auto/AutoPlay.h"
#include "world/characters/NpcKind.h"
#include "world/characters/Persona.h"
#include "world/combat/Combat.h"
#include "world/combat/Refusals.h"
#include "world/control/PlayerControl.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldObjectManage.h"

namespace {
// Some can only be fought by whom a quest sends.
bool questAsksFor(const NpcKind& npc) {
  const auto* quest =
      TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(GameMain::mainQuest.iQuestIndex);
  if (!quest) return true;
  constexpr int fightsThis = 13;
  return std::ranges::any_of(quest->List_QuestTarget, [&](const auto& goal) {
    return goal.iQuest_Goal_Type == fightsThis && goal.targetFor(player::jobColumn()) == npc.Index();
  });
}

bool refusedGuildMate(const Clickable& target) {
  const auto* other = dynamic_cast<const Persona*>(&target);
  const uint32_t guild = player::guild().MunpaUnique;
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const Cell tile = PlayerControl::RequestedTile;
  if (!other || guild == 0 || other->munpaInfo.MunpaUnique != guild || GameMain::PVPTileCheck(tile.x, tile.y) ||
      (map && map->MapType == enum_MapType::LawnesslessDungeon))
    return false;
  combat::refuse(target, "UI.PlayerControl.ERROR.MSG.3");
  if (AutoPlay::autoPlaytoggle) AutoPlay::PathFailed();  // the hunt goes on without him
  return true;
}

// True: the skill that was reserved for this blow is on its way.
bool useReserved(Clickable* target) {
  const int sid = GameMain::i32_ToBeUsedAtkSID;
  if (!NetworkProcess::CheckCanUseSkill(false, sid, false, 1)) {
    GameMain::i32_ToBeUsedAtkSID = 0;
    return false;
  }
  const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
  const auto* row = skills.GetBasicSkillData(sid, -1);
  if (row && NetworkProcess::SendSkill(skills.GetSkillTarget_New(target, *row, false), sid, -1))
    PlayerControl::awaitAnswer();
  return true;
}

// Who hunts by himself may leave it to his skills, unless he lives by his blows.
bool strikesBetweenSkills() {
  const JOB_TYPE job = player::job();
  return !AutoPlay::autoPlaytoggle || !Setting::NormalAttack_Off || job == JOB_TYPE::SWORDMAN ||
         job == JOB_TYPE::ARCHER;
}
}  // namespace

void PlayerControl::Attack_new() {
  Clickable* const target = targetclickable.get();
  if (!target || GameMain::bInvisibleMode) return;
  const auto* npc = dynamic_cast<const NpcKind*>(target);
  if (const auto* row = npc ? npc->row() : nullptr) {
    if (onMySide(*target)) return;
    if (row->iNPC_Type == 0) return Log::warning("try to attack not attackable NPC");
    if (row->bIsLifeNPCType()) return SetActButton(false), toast(tr("UI.PlayerControl.ERROR.MSG.2"));
    constexpr int forQuestsOnly = 17;
    if (row->iNPC_Type == forQuestsOnly && !questAsksFor(*npc)) return;
  }
  if (combat::isOnSafeGround())  // a hunt leaves it by itself
    return AutoPlay::autoPlaytoggle ? void() : combat::refuse(*target, "SYSTEM.PK.SAFETILE");
  if (target->myType != CharacterType::FIELDITEM) {
    if (GameMain::i32_ToBeUsedAtkSID == 0) {
      GameMain::i32_ToBeUsedAtkSID = AutoPlay::SkillCheck();
      if (GameMain::i32_ToBeUsedAtkSID != 0 && !CheckDistance(*target, GetToBeUsedAtkSkillRange()))
        return ContinueAct();
    }
    if (GameMain::i32_ToBeUsedAtkSID != 0 && (refusedGuildMate(*target) || useReserved(target))) return;
    if (!strikesBetweenSkills()) return DelayedContinueAct_Delay(0.5f);
  }
  NetworkMain::Attack(*target);
}

void PlayerControl::AttackToggle_New(bool on) {
  byTap = false;
  if (!on) return SetActButton(false);
  if (player::rides()) return toast("말을 타고 공격할 수 없습니다.");
  if (!targetclickable && GameMain::i32_ToBeUsedAtkSID != 0 && useReserved(nullptr)) return;
  SetActButton(true);
  ContinueAct();
}

void PlayerControl::ItemPickUpToggle(bool on) {
  if (!on) return SetActButton(false);
  if (GetTargetType() != Order::PickUp) {
    if (!AutoPlay::AppointItem()) {
      Log::log("can't find any item near by");
      SetActButton(false);
      return toast(tr("UI.PlayerControl.ERROR.MSG.4"));
    }
    ClearTargetTile();
  }
  byTap = false;
  SetActButton(true);
  ContinueAct();
}

int PlayerControl::GetToBeUsedAtkSkillRange() {
  constexpr int anywhere = 100'000, needsNoTarget = 2;
  const int sid = GameMain::i32_ToBeUsedAtkSID;
  if (sid != 0 && TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.contains(sid)) {
    const SkillData* held = GameMain::holdSkill.find(sid);
    const auto* row =
        held ? TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(sid, held->iSkillLevel) : nullptr;
    return !row ? 0 : row->iSkill_Target == needsNoTarget ? anywhere : row->Skill_RangeTile;
  }
  const auto* me = FieldObjectManage::me<Persona>();
  return me ? me->GetAttackRange() : 1;
}

bool GameMain::SkillCoolCheck(int sid) {
  const SkillData* skill = holdSkill.find(sid);
  if (!skill) return false;
  const TextData_SKillInfo& skills = TextDataHolder::GetTextData_SKillInfo();
  const auto* own = skills.GetBasicSkillData(sid, skill->iSkillLevel);
  const auto* raised = skills.GetBasicSkillData(sid, skill->iSkillLevel + skill->iSkillAddLevel);
  const float sooner = own && raised ? float(own->Skill_Own_CoolTime - raised->Skill_Own_CoolTime) / 1000 : 0;
  const float now = float(Clock::realTime());
  return now >= skill->fEndTime_OwnCool - sooner && now >= skill->fEndTime_TypeCool && now >= skill->fEndTime_WholeCool;
}
