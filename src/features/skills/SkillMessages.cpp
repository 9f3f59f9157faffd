#include "features/skills/SkillMessages.h"

#include "core/Buffs.h"
#include "core/Counts.h"
#include "core/DEFINE.h"
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/growth/TextData_GyeongMaekInfo.h"
#include "engine/ui/Taps.h"
#include "features/inventory/QuickSlots.h"
#include "features/skills/SkillTexts.h"
#include "features/skills/UICon_Mugong_New.h"
#include "features/skills/UICon_Skill.h"
#include "features/skills/older/SkillUIContainer.h"
#include "features/skills/older/UICon_Mugong.h"
#include "features/skills/practice/UICon_SkillUpgrade.h"
#include "net/Handler.h"
#include "net/packets/Inventory.h"
#include "ui/Helpers.h"
#include "ui/badges/SocialBadges.h"
#include "ui/framework/OlderWindows.h"
#include "ui/framework/Refresh.h"
#include "world/sound/SoundService.h"

namespace {
using Row = _TextData_SKillInfo_New;

// What the player spends points on, until the server answers.
struct Raise {
  int skill = 0, level = 0;
};
State<Raise> asked = fresh;

const net::Reply onLearn(&NetworkProcess::ReceiveSkillLearn), onUpgrade(&NetworkProcess::ReceiveSkillUpgrade),
    onExp(&NetworkProcess::ReceiveSkillExp), onExpUp(&NetworkProcess::ReceiveSkillExpUp),
    onReset(&NetworkProcess::ReceiveSkillProficiencyExpReset),
    onSet(+[](const SP_SKILL_SET&m) { NetworkProcess::SetSkillPreset(m._iResult, m._iType, m._iPreset); });
const net::Handler onPool(&NetworkProcess::ReceiveSkillProficiencyExpUp),
    onPointInit(&NetworkProcess::ReceiveSkillPointInit), onLevels(&NetworkProcess::ReceiveSkillLevelUpdate);

// Both keep the skill picked: a second tap on its place would undo the first.
const net::After onPlaced(+[](const SP_QuickSlot&) {
  for (UICon* const screen : std::initializer_list<UICon*>{shown<UICon_Mugong>(), shown<UICon_Skill>()})
    if (screen) Taps::changes(screen->object());
});

const net::Before learnWords(+[](const SP_Skill_Learn& m) { Log::log("SM_SKILL_LEARN ({})", m.iResult); });
const net::Before upgradeWords(+[](const SP_Skill_Upgrade& m) {
  Log::log("SM_SKILL_UPGRADE ({} / {} / {})", m.iResult, m.iResultSkillLevel,
           nameOf(SP_Skill_Upgrade_Result(m.iResult)));
});
const net::Before expWords(+[](const SP_SKILL_EXP& m) {
  Log::log("SP_SKILL_EXP ({}  /  {})", m.i32SkillIndex, m.i32Exp);
});

bool isPassive(const Row& skill) { return skill._SkillDetailType == SkillType_New::Passive; }

void raise(SkillData& skill, const Row& row, bool byPoints) {
  const int before = std::exchange(skill.iSkillLevel, row.iSkill_Level);
  if (byPoints) {  // the server's balance may follow later
    int& points = PlayData::_Stat.BonusSkillPoint;
    points = std::max(0, points - std::max(0, row.iSkill_Level - before));
  }
  BadgeManager_New::SkillChange(1, row.iSkill_Index);
  if (auto* screen = shown<UICon_Mugong_New>()) screen->On_Eff_SkillLevelUp(row.iSkill_Index);
  const bool ofMeridian =
      TextDataHolder::GetTextData_GyeongMaekInfo().m_dicSkillIndexGyeongMaekInfoIndex.contains(row.iSkill_Index);
  if (row._SkillDetailType != SkillType_New::Tranning && !ofMeridian &&
      (isPassive(row) || before >= DEFINE::SKILL_LV_CAN_PASSIVLIZE))
    toastGood(tr("UI.SKILL.RESULT.UP.SUCCESS", {{"<SKILL_NAME>", row.Skill_Name}}));
}

void learn(const Row& row) {
  GameMain::holdSkill.add(row.iSkill_Index, {.iSkillIndex = row.iSkill_Index, .iSkillLevel = row.iSkill_Level});
  if (!row.IsGradePassiveSkill() && !row.IsSecondGradePassiveSkill())
    toastGood(row.Skill_Name + " " + skills::inHisWords(tr("UI.SKILL.GETSKILL")));
  PlayData::buffsChanged.tell();
  UIManager::UpdateSkill(true);
  BadgeManager_New::SkillChange(0, row.iSkill_Index);
}

void loseIt(const SkillData& skill) {
  const Row* row = skills::rowAt(skill.iSkillIndex, skill.iSkillLevel);
  BadgeManager_New::SkillChange(2, skill.iSkillIndex);
  skills::forget(skill.iSkillIndex);
  if (row && row->_SkillDetailType == SkillType_New::Tranning)
    toast(skills::inHisWords(tr("UI.SKILL.RESULT.DISAPPEAR", {{"<SKILL_NAME>", skills::named(*row)}})));
}
}  // namespace

// --- requests

void NetworkMain::SkillLearn(int index) {
  Log::log("CM_SKILL_LEARN : {}", index);
  request(UILock::SkillLearn, CP_Skill_Learn{.iSkillID = index});
}
void NetworkMain::SkillUpgrade(int index, uint64_t Material_Unique, int afterLevel) {
  Log::log("CM_SKILL_UPGRADE2 : {} / {}", index, Material_Unique);
  asked = Material_Unique == 0 ? Raise{index, afterLevel} : Raise{};  // a stone costs no points
  request(UILock::SkillUpgrade, CP_Skill_Upgrade2{.iSkillID = index, .iUpgradeSkillLevel = afterLevel});
}
void NetworkMain::SkillGrowUp(int index, int useExp) {
  Log::log("CM_SKILL_EXP_UP : {}, {}", index, useExp);
  request(UILock::SkillExpUp, CP_SKILL_EXP_UP{.i32SkillID = index, .i32SkillExp = useExp});
}
void NetworkMain::SkillReset(int index) {
  Log::log("CM_SKILL_PROFICIENCY_RESET : {}", index);
  request(UILock::SkillProficiencyReset, CP_SKILL_PROFICIENCY_RESET{.i32SkillID = index});
}
void NetworkProcess::SendSelectSkillPreSet(int iPreset, int iType) {
  request(UILock::RegistQuickSlot, CP_SKILL_SET{._iPreset = iPreset, ._iType = iType});
}

// --- what the player has learnt

void NetworkProcess::ReceiveSkillLearn(const SP_Skill_Learn& skill_Learn) {
  const int skill = skill_Learn.iSkillID;
  if (skill_Learn.iResult != 0 || !GameMain::holdSkill.add(skill, {.iSkillIndex = skill, .iSkillLevel = 1})) return;
  PlayData::buffsChanged.tell();
  UIManager::UpdateSkill(true);
}

void NetworkProcess::ReceiveSkillUpgrade(const SP_Skill_Upgrade& skill_Upgrade) {
  const int index = skill_Upgrade.iSkillID, level = skill_Upgrade.iResultSkillLevel;
  constexpr int gone = -1;
  const bool refused = failed(skill_Upgrade.iResult);
  const bool answers = asked.skill == index, byPoints = answers && asked.level == level;
  if (answers) asked = {};
  const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
  if (!table.m_dicTextData_SKillInfo_New.contains(index)) return Log::error("없는 스킬인덱스 받음{}", index);
  SkillData* held = GameMain::holdSkill.find(index);
  if (level == gone) {
    if (!held) return;
    loseIt(SkillData(*held));
  } else {
    const Row* row = table.GetBasicSkillData(index, level);
    if (!row) return Log::error("없는 스킬 레벨 받음{} / {}", index, level);
    if (!refused) held ? raise(*held, *row, byPoints) : learn(*row);
  }
  UIManager::UpdateSkill(level == gone);
  auto* screen = shown<UICon_Mugong_New>();
  if (refused && answers && screen) screen->choose(index);  // he adds his points anew
}

void NetworkProcess::ReceiveSkillPointInit(const SP_SkillPointInit& receive) {
  for (auto& [index, skill] : GameMain::holdSkill) skill.iSkillLevel = 1;
  StatUpdate(receive.balanceInfo);
  UIManager::UpdateSkill(true);
}

void NetworkProcess::ReceiveSkillLevelUpdate(const SP_SKILL_LEVEL_UPDATE& receive) {
  for (auto& [index, skill] : GameMain::holdSkill) skill.iSkillAddLevel = 0;
  for (const stSkill_Info& changed : receive._stSkillInfo)
    if (SkillData* skill = GameMain::holdSkill.find(changed.i32SKillIndex))
      skill->iSkillLevel = countOf(changed.i32SkillLevel), skill->iSkillAddLevel = countOf(changed.i32AddLevel);
  UIManager::UpdateSkill(true);
}

void skills::forget(int skill) {
  GameMain::holdSkill.erase(skill);
  for (auto& [number, slot] : GameMain::quickSlotItem)
    if (slot.iType == 2 && slot.iIndex == skill) slot.ToNone();
  for (auto& [number, placed] : GameMain::quickSlotPassiveSkill)
    if (placed == skill) placed = 0;
  if (GameMain::i32_ToBeUsedAtkSID == skill) GameMain::i32_ToBeUsedAtkSID = 0;
  PlayData::buffsChanged.tell();
  hud::SetSlot();
}

// --- practice

void NetworkProcess::ReceiveSkillExp(const SP_SKILL_EXP& receive) {
  SkillData* skill = GameMain::holdSkill.find(receive.i32SkillIndex);
  const Row* row = skill ? skills::rowAt(skill->iSkillIndex, skill->iSkillLevel) : nullptr;
  if (row)
    skill->iSkillExp = uint32_t(std::clamp(receive.i32Exp, 0, row->iSkill_Exp > 0 ? row->iSkill_Exp : INT_MAX));
  else
    Log::error("NetworkProcess - SkillExpUp Setting Error - receive.i32SkillIndex : {} / receive.i32Exp : {}",
               receive.i32SkillIndex, receive.i32Exp);
  UIManager::UpdateSkill(false);
}

// The server's answer to the player's wish to practise a skill, or to forget what he has practised.
static void practised(int index, int exp, int step) {
  SkillData* skill = GameMain::holdSkill.find(index);
  const int before = skill ? std::exchange(skill->iSkillProficiencyLevel, step) : step;
  if (skill) skill->iSkillExp = uint32_t(exp);
  UIManager::UpdateSkill(false);
  auto* screen = shown<UICon_SkillUpgrade>();
  if (!screen) return;
  screen->Obj_GrowUpCon->SkilInfoSet(index);  // at the step where he is now
  if (step > before) screen->SkillLevelUpEffect(index);
}
void NetworkProcess::ReceiveSkillExpUp(const SP_SKILL_EXP_UP& receive) {
  if (auto* screen = shown<UICon_SkillUpgrade>()) screen->Obj_GrowUpCon->Confirm_growUp->Close();
  if (receive.i32Result != 0) return;  // he chooses anew
  GameMain::skillExp = receive.i32UserSkillExp;
  practised(receive.i32SkillID, receive.i32SkillExp, receive.i32SkillProficiency);
}

void NetworkProcess::ReceiveSkillProficiencyExpUp(const SP_SKILL_PROFICIENCY_EXP& receive) {
  GameMain::skillExp = receive.i32SkillExp;
  UIManager::UpdateSkill(false);
}

void NetworkProcess::ReceiveSkillProficiencyExpReset(const SP_SKILL_PROFICIENCY_RESET& receive) {
  if (receive.i32Result != 0)
    return Log::error("스킬 초기화 실패. 스킬 인덱스: {} 결과: {}", receive.i32SkillID, receive.i32Result);
  practised(receive.i32SkillID, receive.i32SkillExp, receive.i32SkillProficiency);
}

// --- where they are placed

void skills::place(int slot, int skill) {
  const QuickSlot_Info* there = GameMain::quickSlotItem.find(slot);
  const int placed = there && there->iType == 2 ? there->iIndex : 0;
  if (placed != 0) NetworkProcess::SendRegistQuickSlot(placed, slot, 0, CP_QuickSlot::Delete);
  if (placed == skill) return GameMain::SoundEffect("EFF_QucikSlot_Exit", false, false);
  NetworkProcess::SendRegistQuickSlot(skill, slot, 0, CP_QuickSlot::Regist_ActiveSkill);
  GameMain::SoundEffect("EFF_QuickSlot", false, false);
}

void skills::placePassive(int slot, int skill) {
  const auto& slots = GameMain::quickSlotPassiveSkill;
  const SkillData* held = GameMain::holdSkill.find(skill);
  if (!held || !slots.contains(slot)) return;
  const bool here = slots.at(slot) == skill;
  if (!here && held->iSkillLevel < DEFINE::SKILL_LV_CAN_PASSIVLIZE) return toast(tr("UI.SKILL.NotEnoughLevel"));
  for (const auto& [number, placed] : slots) {
    if (placed != skill) continue;
    NetworkProcess::SendRegistQuickSlot(skill, here ? slot : number, 0, CP_QuickSlot::Delete_PassiveSkill);
    break;
  }
  if (!here) NetworkProcess::SendRegistQuickSlot(skill, slot, 0, CP_QuickSlot::Regist_PassiveSkill);
}

void skills::applySlot(int type, int slot, int skill) {
  QuickSlot_Info* active = GameMain::quickSlotItem.find(slot);
  int* passive = GameMain::quickSlotPassiveSkill.find(slot);
  switch (type) {
    case CP_QuickSlot::Regist_ActiveSkill:
      if (active) active->RegistSkill(skill, 0);
      break;
    case CP_QuickSlot::Delete_ActiveSkill:
      if (active) active->ToNone();
      break;
    case CP_QuickSlot::Regist_PassiveSkill:
      if (passive && GameMain::holdSkill.contains(skill)) *passive = skill;
      break;
    case CP_QuickSlot::Delete_PassiveSkill:
      if (passive) *passive = 0;
      break;
    default: return;
  }
  UIManager::UpdateSkill(false);
  if (auto* screen = shown<UICon_Mugong_New>()) screen->choose(0);
  if (auto* window = older::shown<SkillUIContainer>()) window->SkillDetailUIContainer->Close();
}

void NetworkProcess::SetSkillPreset(int iResult, int iType, int iPreset) {
  if (iResult != 0 || iPreset < 0 || iPreset >= skills::sets) return;
  (iType == skills::activeSet ? GameMain::selectedQuickSlot_Skill : GameMain::selectedQuickSlot_PassiveSkill) = iPreset;
  hud::SetSlot();
  UIManager::UpdateSkill(false);
}
