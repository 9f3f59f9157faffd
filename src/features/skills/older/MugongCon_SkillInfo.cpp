#include "features/skills/older/MugongCon_SkillInfo.h"

#include "core/DEFINE.h"
#include "core/Skills.h"
#include "features/inventory/QuickSlots.h"
#include "features/skills/SkillTexts.h"
#include "features/skills/older/UICon_Mugong.h"
#include "net/packets/Inventory.h"

namespace {
const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }
int placed(int slot) {
  const QuickSlot_Info* const its = GameMain::quickSlotItem.find(slot);
  return its && its->iType == 2 ? its->iIndex : 0;
}
void ask(int skill, int slot, CP_QuickSlot::Type what) { NetworkProcess::SendRegistQuickSlot(skill, slot, 0, what); }
void Remove_PassiveSkill(int slot) {
  if (const int skill = GameMain::quickSlotPassiveSkill.get(slot)) ask(skill, slot, CP_QuickSlot::Delete_PassiveSkill);
}
int kindOf(int skill) { return int(older::placeKindOf(skills::mine(skill))); }
}  // namespace

void SkillInfo_Single::Set(int iSkillIndex) {
  const auto* const row = table().GetMyBasicSkillData(iSkillIndex, true);
  const SkillData* const held = row ? GameMain::holdSkill.find(iSkillIndex) : nullptr;
  held ? skillIcon->SetSkill(iSkillIndex, 1) : skillIcon->Init();
  Text_SkillName = held ? row->Skill_Name : "";
  Text_SkillLV = held ? "Lv. " + (held->iSkillLevel ? std::to_string(held->iSkillLevel) : "") : "";
  Image_Gauge.fill(held ? skills::practised(*held) : 0);
}

void MugongCon_SkillInfo::ClickSkillListItem(int SkillIndex) {
  MugongCon_Detail_Info->Open(SkillIndex);
  if (!MugongCon_Detail_Info->Selected_SkillID()) return;
  for (Widget& choice : _obj_PassiveBonus_Select) choice.hide();
  mark(kindOf(SkillIndex));
}
void MugongCon_SkillInfo::MugongCon_Detail_InfoClosed() {
  mark(0);
  for (Widget& choice : _obj_PassiveBonus_Select) choice.show();
  above<UICon_Mugong>(*this).InfinitScroll.choose({});
}
void MugongCon_SkillInfo::mark(int kind) {
  const SkillData* const held = GameMain::holdSkill.find(MugongCon_Detail_Info->Selected_SkillID());
  const bool lasts = held && held->iSkillLevel >= DEFINE::SKILL_LV_CAN_PASSIVLIZE;
  for (int i = 0; i < perSet; ++i) SkillInfo[size_t(i)].Image_Eff.shown(i == kind - 1);
  for (int i = 0; i < passive; ++i) Image_PassiveSeleted[size_t(i)].shown(lasts && i / 2 == kind - 1);
}

void MugongCon_SkillInfo::UpdateInfo() {
  const int set = GameMain::selectedQuickSlot_Skill;
  const auto& lasting = GameMain::quickSlotPassiveSkill;
  Tabs(Text_PreSetTab, Image_Selelted_PreSetTab).pick(set);
  Tabs(Text_PassiveBonus).pick(GameMain::selectedQuickSlot_PassiveSkill);
  for (int i = 0; i < perSet; ++i) SkillInfo[size_t(i)].Set(placed(i + perSet * set));
  for (int i = 0; i < passive; ++i) {
    const int skill = lasting.get(i);
    skill ? SkillIcon_Passive[size_t(i)].SetSkill(skill, 1) : SkillIcon_Passive[size_t(i)].Init();
  }
  for (int pair = 0; pair < passive / 2; ++pair)
    Text_PassiveEffect[size_t(pair)] =
        table().GetStringPassiveEffect(lasting.get(2 * pair), lasting.get(2 * pair + 1), pair + 1);
  if (const int skill = MugongCon_Detail_Info->Selected_SkillID()) ClickSkillListItem(skill);
}

// --- the quick slots

void MugongCon_SkillInfo::ClickPreSetTab(int set) { NetworkProcess::SendSelectSkillPreSet(set, skills::activeSet); }
bool MugongCon_SkillInfo::NeedInteract_QuickSlotSkill(int slot) const {
  const int skill = MugongCon_Detail_Info->Selected_SkillID();
  if (skill == 0 || kindOf(skill) == slot % perSet + 1) return true;
  toast("동일한 속성의 무공을 등록해야합니다");
  return false;
}
void MugongCon_SkillInfo::Click_PreSetSkill(int place) {
  const int slot = place + perSet * GameMain::selectedQuickSlot_Skill, there = placed(slot);
  const int skill = MugongCon_Detail_Info->Selected_SkillID();
  if (!NeedInteract_QuickSlotSkill(slot)) return;
  if (there) ask(there, slot, CP_QuickSlot::Delete);
  if (skill && skill != there) ask(skill, slot, CP_QuickSlot::Regist_ActiveSkill);
}

// --- what works by itself

void MugongCon_SkillInfo::Click_PassiveSkillBonus(int set) {
  if (set != GameMain::selectedQuickSlot_PassiveSkill) NetworkProcess::SendSelectSkillPreSet(set, skills::passiveSet);
}
void MugongCon_SkillInfo::Click_PassiveSkill(int place) {
  const int there = GameMain::quickSlotPassiveSkill.get(place), skill = MugongCon_Detail_Info->Selected_SkillID();
  if (skill == 0 || skill == there) return Remove_PassiveSkill(place);
  if (kindOf(skill) != place / 2 + 1) return Log::log("잘못된 타입 선택");
  if (GameMain::holdSkill.at(skill).iSkillLevel < DEFINE::SKILL_LV_CAN_PASSIVLIZE)
    return toast(tr("UI.SKILL.NotEnoughLevel"));
  Remove_PassiveSkill(place);
  Regist_PassiveSkill(place, skill);
}
void MugongCon_SkillInfo::Regist_PassiveSkill(int slot, int skill) {
  const int besideIt = slot ^ 1;
  if (GameMain::quickSlotPassiveSkill.get(besideIt) == skill) Remove_PassiveSkill(besideIt);
  Log::log("패시브 스킬 등록 시도 Slot : {}   Index :  {}", slot, skill);
  ask(skill, slot, CP_QuickSlot::Regist_PassiveSkill);
}
